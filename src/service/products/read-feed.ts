import { parseXml, XmlElement } from '@rgrove/parse-xml'
import { Refusal } from '#core/operations/refusal.ts'
import { readNumber, showDecimalDots } from '#locale/numbers.ts'
import { CARD_NAME_MAX, CARD_TEXT_MAX } from '#shopdesk/products/product-card.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'
import { SKU_MAX } from '#shopdesk/stores/store.ts'
import type { CardInput } from './cards.ts'
import { isHttpsAddress } from './https-address.ts'
import { requireImportCount, requireImportSize } from './import-limits.ts'

const UNREADABLE = {
  tr: 'XML okunamadı. Akışın tamamını yapıştır ya da adresini kontrol et.',
  en: 'Couldn’t read the XML. Paste the whole feed, or check its address.',
}
const NO_PRODUCTS = {
  tr: 'XML’de ürün bulunamadı. Ürünler <urun> ya da <item> içinde olmalı.',
  en: 'The XML holds no products. They must stand in <urun> or <item>.',
}

const PRODUCT_NAMES = ['urun', 'item']
/** One program has written them all, so each tells how the others are meant. */
const AMOUNT_NAMES = /fiyat|price|^(?:stok|quantity)$/

/** `g:image_link`, `UrunAdi` and `urun_adi` are compared without prefix, case and underscores. */
const nameOf = ({ name }: XmlElement) => name.replace(/^.*:|_/g, '').toLowerCase()

const elementsIn = ({ children }: XmlElement) => children.filter((child) => child instanceof XmlElement)

function productsIn(element: XmlElement): XmlElement[] {
  return PRODUCT_NAMES.includes(nameOf(element)) ? [element] : elementsIn(element).flatMap(productsIn)
}

/** Google's feed tells only whether there is any. */
function stockOf(availability: string): number | null | undefined {
  if (/^out.of.stock$/i.test(availability)) return 0
  return /^in.stock$/i.test(availability) ? null : undefined
}

function readProduct(product: XmlElement, hasDecimalDots: boolean): CardInput {
  const fields = elementsIn(product)
  function text(...names: string[]): string {
    const field = fields.find((each) => names.includes(nameOf(each)) && each.text.trim())
    return field?.text.replace(/(?:\s|&nbsp;)+/g, ' ').trim() ?? ''
  }
  const address = (...names: string[]) => [text(...names)].find(isHttpsAddress)
  const number = (...names: string[]) => readNumber(text(...names), hasDecimalDots)

  return {
    name: text('urunadi', 'title').slice(0, CARD_NAME_MAX),
    photo: address('resim', 'imagelink'),
    sku: text('stokkodu', 'sku', 'id').slice(0, SKU_MAX),
    storeUrl: address('url', 'link'),
    priceTl: readFact('priceTl', number('fiyat', 'price')),
    stockCount: readFact('stockCount', number('stok', 'quantity')) ?? stockOf(text('availability')),
    color: text('renk', 'color').slice(0, CARD_TEXT_MAX) || undefined,
    material: text('malzeme', 'material').slice(0, CARD_TEXT_MAX) || undefined,
  }
}

/** The parser expands no entity that a feed declares, and reads no file. */
function parseProducts(xml: string): CardInput[] {
  try {
    const { root } = parseXml(xml.trim(), { ignoreUndefinedEntities: true })
    const products = root ? productsIn(root) : []
    const amounts = products.flatMap(elementsIn).filter((field) => AMOUNT_NAMES.test(nameOf(field)))
    const hasDecimalDots = showDecimalDots(amounts.map((field) => field.text))
    return products.map((product) => readProduct(product, hasDecimalDots))
  } catch {
    throw new Refusal(UNREADABLE)
  }
}

/** The feed's products that have a name, with or without a photo. */
export function readFeed(xml: string): CardInput[] {
  requireImportSize(xml)
  const products = parseProducts(xml).filter(({ name }) => name)
  if (products.length === 0) throw new Refusal(NO_PRODUCTS)
  requireImportCount(products.length)
  return products
}
