import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatCount, formatMoney } from '#locale/numbers.ts'
import type { ImportNote } from '#shopdesk/products/import-file.ts'
import { cardLabel } from '#shopdesk/products/product-card.ts'
import { lookOf } from '#shopdesk/products/product-key.ts'
import type { CardInput } from './cards.ts'
import type { Columns } from './csv-columns.ts'
import type { UnusablePrice } from './customer-price.ts'
import type { Row } from './read-table.ts'

export interface ReadRow extends Row {
  input: CardInput
  unusablePrice?: UnusablePrice
  /** Its discount is one in money or words: "50 TL", "2 al 1 öde". */
  isNoPercentage: boolean
  /** "Sipariş üzerine" is no count. */
  isStockUnclear: boolean
  isOffered: boolean
}

interface Joined<Each> {
  input: CardInput
  rows: Each[]
}

interface FileProduct extends Joined<ReadRow> {
  /** Another row of it is bad. */
  isPartial: boolean
  isStockUnknown: boolean
}

const givenIn = (input: CardInput) =>
  Object.fromEntries(Object.entries(input).filter(([, value]) => value !== undefined))

/** That of all rows together. One that is in stock without a count makes the whole so. */
function stockOf(inputs: CardInput[]): number | null | undefined {
  const counts = inputs.flatMap(({ stockCount }) => (stockCount === undefined ? [] : [stockCount]))
  if (counts.length === 0) return undefined
  return counts.reduce((sum, count) => (sum === null || count === null ? null : sum + count))
}

/**
 * Null where one size costs more than another, or its price is not known: whoever asks for that one would be told a
 * wrong one. A size that is said to cost nothing tells no price.
 */
export function commonPrice(prices: (number | null | undefined)[]): number | null | undefined {
  const [price, ...others] = new Set(prices.filter((each) => each !== undefined && each !== 0))
  return others.length > 0 ? null : (price ?? (prices.some((each) => each !== undefined) ? null : undefined))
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

export type Unpriced = UnusablePrice | 'severalPrices'

/** Why a product whose rows name a price is sold without one. */
export function whyUnpriced({
  input,
  rows,
}: Joined<{ input: CardInput; unusablePrice?: UnusablePrice }>): Unpriced | undefined {
  if (input.priceTl !== null) return undefined
  const unusable = rows.find(({ unusablePrice }) => unusablePrice)?.unusablePrice
  return unusable ?? (rows.some((row) => row.input.priceTl) ? 'severalPrices' : 'noPrice')
}

export const skusOf = ({ sku, sizeSkus = [] }: Pick<CardInput, 'sku' | 'sizeSkus'>) =>
  sku ? [sku, ...sizeSkus] : []

/** The colours of a model may all bear its code, which then tells none of them from the others. */
export function withOwnSkus(inputs: CardInput[]): CardInput[] {
  const bearers = Map.groupBy(inputs.flatMap(skusOf), (sku) => sku)
  return inputs.map((input) => {
    const [sku, ...sizeSkus] = skusOf(input).filter((each) => bearers.get(each)?.length === 1)
    return { ...input, sku, sizeSkus: sizeSkus.length > 0 ? sizeSkus : undefined }
  })
}

/** Of what its file lists and does not sell. */
export const isWithdrawn = ({ rows }: Joined<ReadRow>) => !rows.some(({ isOffered }) => isOffered)

/** Without the sizes that are no longer sold, unless none is. */
function offeredOf(rows: ReadRow[]): ReadRow[] {
  const offered = new Set(rows.flatMap(({ input, isOffered }) => (isOffered ? lookOf(input) : [])))
  return rows.filter(({ input, isOffered }) => isOffered || !offered.has(lookOf(input)))
}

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
  const products = joinAlike(offeredOf([...different.values()])).map(({ input, rows: same }) => {
    const isPartial = badRows.has(lookOf(input))
    const isStockUnknown = isPartial || same.some(({ isStockUnclear }) => isStockUnclear)
    const known = isStockUnknown ? { ...input, stockCount: undefined } : input
    return { input: known, isPartial, isStockUnknown, rows: same }
  })
  return { products, repeated }
}

const WORDS = defineTexts({
  tr: {
    row: (number: number) => `satır ${number}`,
    rows: (count: number) => `${count} satır`,
    stock: 'stok',
  },
  en: { row: (number) => `row ${number}`, rows: (count) => `${count} rows`, stock: 'stock' },
})

/** One for each thing that is true of some. */
export const importNotes = (named: Partial<Record<ImportNote['about'], string[]>>): ImportNote[] =>
  (Object.entries(named) as [ImportNote['about'], string[]][]).flatMap(([about, names]) =>
    names.length > 0 ? { about, names: [...new Set(names)] } : [],
  )

/** What there is to know of the file itself. */
export function notesOn(
  { products, repeated }: ReturnType<typeof joinRows>,
  columns: Columns | undefined,
  locale: Locale,
): ImportNote[] {
  const words = WORDS[locale]
  const nameOf = ({ input }: FileProduct) => cardLabel(input)
  const namesOf = (isMeant: (product: FileProduct) => boolean, tell = nameOf) =>
    products.filter(isMeant).map(tell)
  const unpriced = (why: Unpriced, tell = nameOf) => namesOf((product) => whyUnpriced(product) === why, tell)

  function withStock(product: FileProduct): string {
    const { stockCount } = product.input
    const stock = stockCount === undefined ? '' : `, ${words.stock} ${formatCount(stockCount ?? 0, locale)}`
    return `${nameOf(product)}: ${words.rows(product.rows.length)}${stock}`
  }

  function withPrices(product: FileProduct): string {
    const prices = new Set(product.rows.flatMap(({ input }) => input.priceTl || []))
    return `${nameOf(product)}: ${[...prices].map((price) => formatMoney(price, locale)).join(' / ')}`
  }

  return importNotes({
    notOffered: namesOf(isWithdrawn),
    otherCurrency: unpriced('otherCurrency'),
    withoutVat: unpriced('withoutVat'),
    noPrice: unpriced('noPrice'),
    severalPrices: unpriced('severalPrices', withPrices),
    moneyDiscount: namesOf(({ rows }) => rows.some(({ isNoPercentage }) => isNoPercentage)),
    severalDiscounts: namesOf(({ rows }) => !isDiscountCommon(rows.map(({ input }) => input))),
    partial: namesOf(({ isStockUnknown }) => isStockUnknown),
    joined: namesOf(({ rows }) => rows.length > 1, withStock),
    repeated: repeated.map(({ number }) => words.row(number)),
    guessedName: [columns?.guessedName ?? ''].filter(Boolean),
    unread: [...(columns?.unread.values() ?? [])].filter(Boolean),
  })
}
