import { parseXml, XmlElement } from '@rgrove/parse-xml'
import { Refusal } from '#core/operations/refusal.ts'
import { CARD_NAME_MAX, CARD_TEXT_MAX } from '#shopdesk/products/product-card.ts'
import { lookOf } from '#shopdesk/products/product-key.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'
import { SKU_MAX } from '#shopdesk/stores/store.ts'
import type { CardInput } from './cards.ts'
import { type Column, type Columns, readHeader } from './csv-columns.ts'
import {
  customerPrice,
  isForeignCurrency,
  saysNo,
  type UnusablePrice,
  vatPercentIn,
} from './customer-price.ts'
import { type AmountReader, amountReader, inWholePieces, usualPoint } from './feed-amounts.ts'
import { isHttpsAddress } from './https-address.ts'
import { requireImportCount, requireImportSize } from './import-limits.ts'
import { joinAlike, type Unpriced, whyUnpriced, withOwnSkus } from './join-rows.ts'
import { paidPrice } from './offers.ts'
import { optionColour } from './store-exports.ts'

const UNREADABLE = {
  tr: 'XML okunamadı. Akışın tamamını yapıştır ya da adresini kontrol et.',
  en: 'Couldn’t read the XML. Paste the whole feed, or check its address.',
}
const NO_PRODUCTS = {
  tr: 'XML’de ürün bulunamadı. Ürünler <urun> ya da <item> içinde olmalı.',
  en: 'The XML holds no products. They must stand in <urun> or <item>.',
}

const PRODUCT_NAMES = ['urun', 'item']
const AMOUNT_NAMES = /fiyat|price|^(?:stok(?:adedi)?|stockamount|quantity)$/
const CURRENCY_NAMES = ['parabirimi', 'parabirimikodu', 'doviz', 'currency', 'currencyabbr', 'currencycode']
const CODE_NAMES = ['stokkodu', 'sku', 'id']

/** `g:image_link`, `UrunAdi` and `urun_adi` are compared without prefix, case and underscores. */
const plainName = (name: string) => name.replace(/^.*:|_/g, '').toLowerCase()
const nameOf = ({ name }: XmlElement) => plainName(name)

const elementsIn = ({ children }: XmlElement) => children.filter((child) => child instanceof XmlElement)
const allIn = (element: XmlElement): XmlElement[] => [element, ...elementsIn(element).flatMap(allIn)]

function productsIn(element: XmlElement): XmlElement[] {
  return PRODUCT_NAMES.includes(nameOf(element)) ? [element] : elementsIn(element).flatMap(productsIn)
}

/** The first text of each name. A currency may also be an attribute of the price. */
type Fields = Map<string, string>

function fieldsOf(elements: XmlElement[]): Fields {
  const fields: Fields = new Map()
  function add(name: string, text: string): void {
    const plain = text.replace(/(?:\s|&nbsp;)+/g, ' ').trim()
    if (plain && !fields.has(name)) fields.set(name, plain)
  }
  for (const element of elements) {
    add(nameOf(element), element.text)
    for (const [name, value] of Object.entries(element.attributes))
      if (CURRENCY_NAMES.includes(plainName(name))) add(plainName(name), value)
  }
  return fields
}

/** An option is an element with a name and a value: `<Ozellik Tanim="Renk" Deger="Siyah">`. */
const colourOf = (size: XmlElement) =>
  optionColour(allIn(size).flatMap((each) => [...Object.values(each.attributes), each.text.trim()]))

interface FeedRow {
  /** Of the size alone, where the product has several, else of the product. */
  own: Fields
  product: Fields
  colour: string
}

/** One for each size with a price and a stock of its own, else one for the product. */
function rowsOf(element: XmlElement): FeedRow[] {
  const elements = elementsIn(element).flatMap((each) =>
    nameOf(each) === 'resimler' ? elementsIn(each) : each,
  )
  const sizes = elements.filter((each) => nameOf(each) === 'urunsecenek').flatMap(elementsIn)
  const product = fieldsOf(elements)
  if (sizes.length === 0) return [{ own: product, product, colour: '' }]
  return sizes.map((size) => ({ own: fieldsOf(elementsIn(size)), product, colour: colourOf(size) }))
}

/** Google's feed tells only whether there is any. */
function stockOf(availability: string): number | null | undefined {
  if (/^out.of.stock$/i.test(availability)) return 0
  return /^in.stock$/i.test(availability) ? null : undefined
}

const headings = new Map<string, Columns>()

/** The fields of a product are named as the columns of tables are. */
function headingsOf(fields: Fields): Columns {
  const names = [...fields.keys()]
  const known = headings.get(names.join(' ')) ?? readHeader(names)
  headings.set(names.join(' '), known)
  return known
}

/** What customers pay for it, from the fields of the size where these have a price. */
function priceIn({ own, product }: FeedRow, amountIn: AmountReader): number | UnusablePrice | undefined {
  const textIn = (fields: Fields, column: Column) =>
    [...fields.values()][headingsOf(fields).places.get(column) ?? -1]
  const text = (column: Column) => textIn(own, column) ?? textIn(product, column) ?? ''
  const price = text('fiyat')
  // "49.90 USD", or the currency beside it. A number alone is in lira.
  const currency = price.replace(/[\d.,-]/g, ' ').trim() || text('paraBirimi')
  const { isForeign, isWithVat } = headingsOf(textIn(own, 'fiyat') === undefined ? product : own)
  if (price && (isForeign || isForeignCurrency(currency))) return 'otherCurrency'
  const listed = readFact('priceTl', amountIn(price))
  const reduced = readFact('priceTl', amountIn(text('indirimliFiyat')))
  const amount = paidPrice(listed, reduced, text('indirimTarihi'))
  if (!amount) return amount
  return customerPrice(amount, {
    isWithoutVat: !isWithVat && saysNo(text('kdvDahil')),
    vatPercent: vatPercentIn(text('kdv')),
  })
}

/** Google's feed gives each size a title of its own, "Elbise - M", in one group. */
const withoutSize = (title: string, size: string) =>
  title.replace(new RegExp(`[\\s,/|(–-]+${RegExp.escape(size)}\\)?(?![\\p{L}\\d])`, 'iu'), '')

function readRow(row: FeedRow, amountIn: AmountReader) {
  const { own, product, colour } = row
  const textIn = (fields: Fields, names: string[]) =>
    names.map((name) => fields.get(name)).find((text) => text !== undefined)
  const text = (...names: string[]) => textIn(own, names) ?? textIn(product, names) ?? ''
  const address = (...names: string[]) => [text(...names)].find(isHttpsAddress)

  const title = text('urunadi', 'title', 'label').slice(0, CARD_NAME_MAX)
  const price = priceIn(row, amountIn)
  const isUnusable = typeof price === 'string'
  const stock = amountIn(textIn(own, ['stok', 'stokadedi', 'stockamount', 'quantity']) ?? '')
  // Cards know their product by whichever of these comes first.
  const [codeName, code] =
    [...own].find(([name]) => name === 'stockcode') ??
    [...own, ...product].find(([name]) => CODE_NAMES.includes(name)) ??
    []
  const input: CardInput = {
    name: text('itemgroupid') && text('size') ? withoutSize(title, text('size')) : title,
    photo: address('resim', 'imagelink', 'picture1path'),
    sku: code?.slice(0, SKU_MAX),
    storeUrl: address('url', 'urunurl', 'link'),
    priceTl: isUnusable ? null : price,
    stockCount: readFact('stockCount', stock && inWholePieces(stock)) ?? stockOf(text('availability')),
    color: (text('renk', 'color') || colour).slice(0, CARD_TEXT_MAX) || undefined,
    material: text('malzeme', 'material').slice(0, CARD_TEXT_MAX) || undefined,
  }
  return {
    input,
    unusablePrice: isUnusable ? price : undefined,
    isSize: own !== product || text('size', 'beden', 'itemgroupid') !== '',
    codeName,
  }
}

/** Two necklaces may have one name. What has a code and a photo of its own, and no size, is a product of its own. */
const productOf = ({ input, isSize }: ReturnType<typeof readRow>) =>
  isSize || !input.sku ? lookOf(input) : `${lookOf(input)}\n${input.photo}`

export interface FeedProduct {
  /** With or without a photo. */
  input: CardInput
  /** Why its price was left out. */
  unpriced: Unpriced | undefined
  /** What the feed calls its code. One site may have two feeds, with codes of their own. */
  codeName: string | undefined
}

/** The parser expands no entity that a feed declares, and reads no file. */
function parseRows(xml: string): ReturnType<typeof readRow>[] {
  try {
    const { root } = parseXml(xml.trim(), { ignoreUndefinedEntities: true })
    // A feed may name a product under each of its categories.
    const products = new Map((root ? productsIn(root) : []).map((product) => [product.text, product]))
    const elements = [...products.values()]
    const amounts = elements.flatMap(allIn).filter((each) => AMOUNT_NAMES.test(nameOf(each)))
    const amountIn = amountReader(usualPoint(amounts.map(({ text }) => text)))
    return elements.flatMap(rowsOf).map((row) => readRow(row, amountIn))
  } catch {
    throw new Refusal(UNREADABLE)
  }
}

export function readFeed(xml: string): FeedProduct[] {
  requireImportSize(xml)
  const products = joinAlike(
    parseRows(xml).filter(({ input }) => input.name),
    productOf,
  )
  if (products.length === 0) throw new Refusal(NO_PRODUCTS)
  requireImportCount(products.length)
  const inputs = withOwnSkus(products.map(({ input }) => input))
  return products.map((product, place) => ({
    input: inputs[place]!,
    unpriced: whyUnpriced(product),
    codeName: product.rows[0]!.codeName,
  }))
}
