import { plainLetters } from '#locale/letters.ts'
import { readFact, requireFact } from '#shopdesk/products/typed-facts.ts'
import type { CardInput } from './cards.ts'
import type { Column } from './csv-columns.ts'
import {
  customerPrice,
  isForeignCurrency,
  isInForeignMoney,
  isSameWithVat,
  saysNo,
  type UnusablePrice,
  vatPercentIn,
} from './customer-price.ts'
import { type AmountReader, amountReader, inWholePieces, usualPoint } from './feed-amounts.ts'
import { isOffered, isSoldWithoutStock, paidPrice, stockInWords } from './offers.ts'
import { cellIn, type Row, type Table } from './read-table.ts'

/**
 * A number as Excel saves it, "?899,90" where its letters had no lira sign, or as people type it: "12 adet", "350,-",
 * "750 TL/kg". A dash stands for nothing. The looks back keep a cell of many blanks from being read anew from each of
 * them.
 */
const numberIn = (cell: string) =>
  cell
    .replace(/^[?₺\s]+|(?<![?₺\s])[?₺\s]+$/g, '')
    .replace(
      /(?: ?\/ ?|(?<![\s\p{L}])\s*)(?:ad(?:et|\.)?|tane|m(?:etre|t)?|kg|kilo|l(?:itre|t)|paket|kutu|top)$/iu,
      '',
    )
    .replace(/[.,]?[-–]$/, '')

const THREE_DECIMALS = /[.,]\d{3}\D*$/

/**
 * People write numbers their own way, so each is read by itself. Where all of a column have three decimals, a program
 * has written them: 12 pieces as "12,000", and those that have sold out as "0,000". So it has where the prices have a
 * decimal comma.
 */
function readersOf({ columns, rows }: Table): Record<'fiyat' | 'indirim' | 'stok', AmountReader> {
  const writtenIn = (column: Column) =>
    rows.map((row) => numberIn(cellIn(columns, row, column))).filter(Boolean)
  function pointIn(column: Column) {
    const written = writtenIn(column)
    return written.every((number) => THREE_DECIMALS.test(number)) ? usualPoint(written) : undefined
  }
  const isComma = usualPoint(writtenIn('fiyat')) === ','
  return {
    fiyat: amountReader(pointIn('fiyat')),
    indirim: amountReader(pointIn('indirim')),
    stok: amountReader(pointIn('stok') ?? (isComma ? ',' : undefined)),
  }
}

const LIST_WITHOUT_VAT = /kdv\s*(?:haric|dahil degil)|\+\s*kdv/
/** An amount in place of a percentage. */
const MONEY = /[?₺$€£]|tl|try|lira/i

export interface RowNumbers extends Pick<CardInput, 'priceTl' | 'discountPercent' | 'stockCount'> {
  unusablePrice?: UnusablePrice
  /** Its discount is one in money or words: "50 TL", "2 al 1 öde". */
  isNoPercentage: boolean
  /** What stands for its stock is no count. */
  isStockUnclear: boolean
}

/** Reads what a row says in numbers, as this table means them. What is no number is refused. */
export function numberReader(table: Table): (row: Row) => RowNumbers {
  const { columns, remarks } = table
  const readers = readersOf(table)
  // "Fiyatlarımız dolar üzerindendir", "KDV dahil değildir".
  const onPrices = remarks.filter((remark) => /fiyat|kdv/.test(plainLetters(remark)))
  const isForeign = columns.isForeign || onPrices.some(isInForeignMoney)
  const isListWithoutVat =
    columns.isWithoutVat ||
    (!columns.isWithVat && onPrices.some((remark) => LIST_WITHOUT_VAT.test(plainLetters(remark))))

  return (row) => {
    const cell = (column: Column) => cellIn(columns, row, column)
    function number(fact: keyof typeof readers, text = cell(fact)): number | string {
      const written = numberIn(text)
      return readers[fact](written) ?? written
    }

    function price(): number | UnusablePrice | undefined {
      const isRowForeign = isInForeignMoney(cell('fiyat')) || isForeignCurrency(cell('paraBirimi'))
      if (cell('fiyat') && (isForeign || isRowForeign)) return 'otherCurrency'
      if (/^\D+$/.test(numberIn(cell('fiyat')))) return 'noPrice'
      const listed = requireFact('priceTl', number('fiyat'))
      const withVat = readFact('priceTl', number('fiyat', cell('kdvDahil')))
      if (isSameWithVat(listed, withVat)) return withVat
      const reduced = percent ? undefined : readFact('priceTl', number('fiyat', cell('indirimliFiyat')))
      const amount = paidPrice(listed, reduced, cell('indirimTarihi'))
      return (
        amount &&
        customerPrice(amount, {
          isWithoutVat: isListWithoutVat || saysNo(cell('kdvDahil')),
          vatPercent: vatPercentIn(cell('kdv')),
        })
      )
    }

    /** That of all places together. */
    function stock(): { stockCount?: number | null; isStockUnclear: boolean } {
      if (!isOffered(columns, row)) return { stockCount: 0, isStockUnclear: false }
      const { places, stockPlaces } = columns
      const cells = (stockPlaces.length > 0 ? stockPlaces : [places.get('stok') ?? -1]).flatMap(
        (place) => numberIn(row.cells[place] ?? '') || [],
      )
      // What "bitti" has taken away there, "var" brings back.
      if (cells.length === 0) return { stockCount: stockInWords(cell('satista')), isStockUnclear: false }
      const counts = cells.map((text) => {
        const count = readers.stok(text)
        return count === undefined ? stockInWords(text) : readFact('stockCount', inWholePieces(count))
      })
      const known = counts.filter((count) => count !== undefined)
      const isStockUnclear = known.length < counts.length
      if (isStockUnclear) return { isStockUnclear }
      const count = known.includes(null) ? null : known.map(Number).reduce((sum, each) => sum + each)
      return { stockCount: count === 0 && isSoldWithoutStock(columns, row) ? null : count, isStockUnclear }
    }

    const discount = saysNo(cell('indirim')) ? 0 : number('indirim')
    const isNoPercentage = MONEY.test(cell('indirim')) || (typeof discount === 'string' && discount !== '')
    const percent = isNoPercentage ? undefined : discount
    const paid = price()
    const isUnusable = typeof paid === 'string'
    return {
      priceTl: isUnusable ? null : paid,
      unusablePrice: isUnusable ? paid : undefined,
      // A 0 ends the discount that the card has.
      discountPercent: percent === 0 ? null : requireFact('discountPercent', percent),
      isNoPercentage,
      ...stock(),
    }
  }
}
