import { formatCount, formatMoney } from '#locale/numbers.ts'
import { lookOf } from '#shopdesk/products/product-key.ts'
import type { CardInput } from './cards.ts'
import type { Row } from './read-table.ts'

export interface ReadRow extends Row {
  input: CardInput
}

interface Joined<Each> {
  input: CardInput
  rows: Each[]
}

interface FileProduct extends Joined<ReadRow> {
  /** Another row of it is bad, so its stock is not known. */
  isPartial: boolean
}

const givenIn = (input: CardInput) =>
  Object.fromEntries(Object.entries(input).filter(([, value]) => value !== undefined))

/** That of all rows together. One that is in stock without a count makes the whole so. */
function stockOf(inputs: CardInput[]): number | null | undefined {
  const counts = inputs.flatMap(({ stockCount }) => (stockCount === undefined ? [] : [stockCount]))
  if (counts.length === 0) return undefined
  return counts.reduce((sum, count) => (sum === null || count === null ? null : sum + count))
}

/** Null where one size costs more than another: whoever asks for that one would be told a wrong price. */
export function commonPrice(prices: (number | null | undefined)[]): number | null | undefined {
  const [price, ...others] = new Set(prices.flatMap((each) => each ?? []))
  return others.length > 0 ? null : price
}

/** A size that has a price and no discount costs all of it. */
const isDiscountCommon = (inputs: CardInput[]) =>
  new Set(
    inputs.flatMap(({ priceTl, discountPercent }) =>
      priceTl || discountPercent !== undefined ? (discountPercent ?? 0) : [],
    ),
  ).size < 2

/** The first row that gives a fact gives it for all, but for the numbers. */
function joined(inputs: CardInput[]): CardInput {
  const [, ...sizeSkus] = new Set(inputs.flatMap(({ sku }) => sku || []))
  return {
    ...Object.assign({}, ...inputs.toReversed().map(givenIn)),
    priceTl: commonPrice(inputs.map(({ priceTl }) => priceTl)),
    ...(!isDiscountCommon(inputs) && { discountPercent: undefined }),
    stockCount: stockOf(inputs),
    ...(sizeSkus.length > 0 && { sizeSkus }),
  }
}

/** A shop's list often has a row for each size. Rows of one name and colour are one product. */
export const joinAlike = <Each extends { input: CardInput }>(
  rows: Each[],
  keyOf = ({ input }: Each) => lookOf(input),
): Joined<Each>[] =>
  [...Map.groupBy(rows, keyOf).values()].map((same) => ({
    input: joined(same.map(({ input }) => input)),
    rows: same,
  }))

/** `badRows` holds the looks of those that could not be read. */
export function joinRows(
  rows: ReadRow[],
  badRows: Set<string>,
): { products: FileProduct[]; repeated: ReadRow[] } {
  const different = new Map<string, ReadRow>()
  const repeated: ReadRow[] = []
  for (const row of rows) {
    const text = JSON.stringify(row.cells)
    if (different.has(text)) repeated.push(row)
    else different.set(text, row)
  }
  const products = joinAlike([...different.values()]).map(({ input, rows: same }) => {
    const isPartial = badRows.has(lookOf(input))
    return { input: isPartial ? { ...input, stockCount: undefined } : input, isPartial, rows: same }
  })
  return { products, repeated }
}

const MOST_NAMED = 12

/** The block that shows these sentences is Turkish in both languages. */
export function listed(items: string[]): string {
  const more = items.length - MOST_NAMED
  const named = items.slice(0, MOST_NAMED).join(', ')
  return more > 0 ? `${named} ve ${formatCount(more, 'tr')} tane daha` : named
}

const nameOf = ({ input }: FileProduct) => [input.name, input.color].filter(Boolean).join(', ')

function joinedNote(product: FileProduct): string {
  const { stockCount } = product.input
  const stock = stockCount === undefined ? '' : `, stok ${formatCount(stockCount ?? 0, 'tr')}`
  return `${nameOf(product)} (${product.rows.length} satır${stock})`
}

function pricedNote(product: FileProduct): string {
  const prices = new Set(product.rows.flatMap(({ input }) => input.priceTl ?? []))
  return `${nameOf(product)} (${[...prices].map((price) => formatMoney(price, 'tr')).join(' / ')})`
}

/** What the shopkeeper should know of a file that was read. */
export function notesOn({ products, repeated }: ReturnType<typeof joinRows>, unread: string[]): string[] {
  const severalRows = products.filter(({ rows }) => rows.length > 1)
  const notes: [what: string, items: string[], more?: string][] = [
    ['Aynı ürünün satırları tek kartta toplandı', severalRows.map(joinedNote)],
    [
      'Fiyatı satırdan satıra değişen ürünlerin fiyatı alınmadı',
      products.filter(({ input }) => input.priceTl === null).map(pricedNote),
      ' Her bedene ayrı kart açmak için bedeni ürün adına ekle.',
    ],
    [
      'İndirimi satırdan satıra değişen ürünlerin indirimi alınmadı',
      products.filter(({ rows }) => !isDiscountCommon(rows.map(({ input }) => input))).map(nameOf),
    ],
    [
      'Bir satırı okunamadığı için stoku değişmeyenler',
      products.filter(({ isPartial }) => isPartial).map(nameOf),
    ],
    ['Birebir aynı satırlar bir kez sayıldı', repeated.map(({ number }) => `satır ${number}`)],
    ['Okunmayan sütunlar', unread.map((header) => `“${header}”`)],
  ]
  return notes.flatMap(([what, items, more = '']) =>
    items.length > 0 ? `${what}: ${listed(items)}.${more}` : [],
  )
}
