// What can be bought at a source, and for how much: a store also keeps drafts, and products that it has stopped selling.
import { plainLetters } from '#locale/letters.ts'
import { saysNo } from './customer-price.ts'
import { cellIn, type Row, type Table } from './read-table.ts'

/** "Durum" may also hold "Yeni" or "Onaylandı". */
const WITHDRAWN = /^(?:-1|draft|taslak|archived?|arsiv\p{L}*|inactive|passive|pasif|(?:satisa )?kapali)$/u

const SOLD_OUT =
  /^(?:(?:stok(?:ta)?|urun|seri) )?(?:yok|bitti|tukendi|kalmadi|satildi|dolu|sold(?: out)?|full)$/
const IN_STOCK = /^(?:(?:stokta|elde) )?(?:var|mevcut|stokta|in stock|available)$/

/** "Bitti" is 0, and "var" any number. Whatever else is no number says nothing for sure. */
export function stockInWords(cell: string): 0 | null | undefined {
  const words = plainLetters(cell)
  if (SOLD_OUT.test(words)) return 0
  return IN_STOCK.test(words) ? null : undefined
}

/** Of what a source says on whether it sells a product: "active", "Yayında", "0", "tükendi". */
export const isOnSale = (status: string) =>
  !saysNo(status) && !WITHDRAWN.test(plainLetters(status)) && stockInWords(status) !== 0

export function isOffered(columns: Table['columns'], row: Row): boolean {
  const deleted = cellIn(columns, row, 'silindi')
  return (!deleted || saysNo(deleted)) && isOnSale(cellIn(columns, row, 'satista'))
}

/** What a store does not count has 0 there, as has what it goes on selling when there is none. */
export function isSoldWithoutStock(columns: Table['columns'], row: Row): boolean {
  const policy = cellIn(columns, row, 'stoksuzSatis')
  const isCounted = !columns.places.has('stokSayan') || cellIn(columns, row, 'stokSayan') !== ''
  return !isCounted || (policy !== '' && policy !== 'deny' && !saysNo(policy))
}

/** What customers pay today. A discounted price that ends by itself is left to the store. */
export const paidPrice = (listed: number | undefined, reduced: number | undefined, date: string) =>
  reduced && !date && (!listed || reduced < listed) ? reduced : listed
