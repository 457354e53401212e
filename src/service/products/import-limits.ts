/*
 * Guards that throw a refusal when an import is too large or holds too many products. Exactly 5000
 * products still pass.
 */
import { Refusal } from '#core/operations/refusal.ts'
import { IMPORT_MAX_BYTES, IMPORT_TOO_LARGE } from '#shopdesk/products/import-file.ts'

const MOST_PRODUCTS = 5000

const TOO_MANY = {
  tr: 'Bir seferde en çok 5.000 ürün alınır. Dosyayı böl ve parça parça yükle.',
  en: 'At most 5,000 products are taken at a time. Split the file and send it in parts.',
}

export function requireImportSize(text: string): void {
  // Counts UTF-8 bytes, not characters: ş takes two.
  if (Buffer.byteLength(text) > IMPORT_MAX_BYTES) throw new Refusal(IMPORT_TOO_LARGE)
}

export function requireImportCount(products: number): void {
  if (products > MOST_PRODUCTS) throw new Refusal(TOO_MANY)
}
