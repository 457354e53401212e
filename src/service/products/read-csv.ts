import type { Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { CARD_NAME_MAX, CARD_TEXT_MAX } from '#shopdesk/products/product-card.ts'
import { lookOf } from '#shopdesk/products/product-key.ts'
import { requireFact } from '#shopdesk/products/typed-facts.ts'
import type { CardInput } from './cards.ts'
import type { Column, Columns } from './csv-columns.ts'
import { type AmountReader, amountReader } from './feed-amounts.ts'
import { isHttpsAddress } from './https-address.ts'
import { requireImportCount } from './import-limits.ts'
import { joinRows, notesOn } from './join-rows.ts'
import { inRow, readTable, type Row, type Table } from './read-table.ts'
import { fillDown, firstAddress, optionColour, underProductName } from './store-exports.ts'

const FAULTS = {
  tooManyCells: { tr: 'Başlıktan fazla hücre var.', en: 'There are more cells than headings.' },
  noName: { tr: 'Ad eksik.', en: 'The name is missing.' },
  longName: {
    tr: `Ad en çok ${CARD_NAME_MAX} karakter olabilir.`,
    en: `A name can have ${CARD_NAME_MAX} characters at most.`,
  },
  longText: {
    tr: `Bir hücre en çok ${CARD_TEXT_MAX} karakter olabilir.`,
    en: `A cell can have ${CARD_TEXT_MAX} characters at most.`,
  },
  noPhoto: { tr: 'Foto bağlantısı eksik.', en: 'The photo link is missing.' },
  notHttps: { tr: 'Foto bağlantısı https değil.', en: 'The photo link does not begin with https.' },
}

/** More than anybody reads, and an answer that stays small. */
const MOST_ERRORS = 100

/**
 * A number as Excel saves it, "?899,90" where its letters had no lira sign, or as people type it: "12 adet". A dash
 * stands for nothing.
 */
const numberIn = (cell: string) =>
  cell.replace(/^[?₺\s]+|[?₺\s]+$|\s*(?:adet|ad\.?|tane)$/gi, '').replace(/^[-–]$/, '')

const cellIn = ({ places }: Columns, { cells }: Row, column: Column) => cells[places.get(column) ?? -1] ?? ''

const productIn = (columns: Columns, row: Row) => ({
  name: cellIn(columns, row, 'ad').replace(/\s+/g, ' '),
  color: cellIn(columns, row, 'renk') || optionColour(row.cells),
})

type NumberReaders = Record<'fiyat' | 'indirim' | 'stok', AmountReader>

const THREE_DECIMALS = /[.,]\d{3}\D*$/

/**
 * People write numbers their own way, so each is read by itself. Where all of a column have three decimals, a program
 * has written them: 12 pieces as "12,000", and those that have sold out as "0,000".
 */
function readersOf({ columns, rows }: Table): NumberReaders {
  function readerOf(column: Column): AmountReader {
    const written = rows.map((row) => numberIn(cellIn(columns, row, column))).filter(Boolean)
    return amountReader(written.every((number) => THREE_DECIMALS.test(number)) ? written : [])
  }
  return { fiyat: readerOf('fiyat'), indirim: readerOf('indirim'), stok: readerOf('stok') }
}

/** What a row says of its product. Its photo may stand in another row. */
function readRow(columns: Columns, row: Row, readers: NumberReaders): CardInput {
  const cell = (column: Column) => cellIn(columns, row, column)
  function short(text: string): string | undefined {
    if (text.length > CARD_TEXT_MAX) throw new Refusal(FAULTS.longText)
    return text || undefined
  }

  function number(column: keyof NumberReaders): number | string {
    const text = numberIn(cell(column))
    return readers[column](text) ?? text
  }

  const { name, color } = productIn(columns, row)
  const photo = firstAddress(cell('foto'))
  const discount = number('indirim')
  if (row.cells.slice(columns.count).some(Boolean)) throw new Refusal(FAULTS.tooManyCells)
  if (!name) throw new Refusal(FAULTS.noName)
  if (name.length > CARD_NAME_MAX) throw new Refusal(FAULTS.longName)
  if (photo && !isHttpsAddress(photo)) throw new Refusal(FAULTS.notHttps)
  return {
    name,
    photo: photo || undefined,
    priceTl: requireFact('priceTl', number('fiyat')),
    // A 0 ends the discount that the card has.
    discountPercent: discount === 0 ? null : requireFact('discountPercent', discount),
    stockCount: requireFact('stockCount', number('stok')),
    material: short(cell('malzeme')),
    color: short(color),
    useInstruction: short(cell('kullanim')),
    savedTags: short(cell('etiketler')),
  }
}

export interface CsvProducts {
  products: CardInput[]
  /** One sentence for each bad row, or for a file that cannot be read. */
  errors: string[]
  /** What else the shopkeeper should know of the file. */
  notes: string[]
}

/** The products of the good rows. A product is bad without a photo, and a file that cannot be read has none. */
export function readCsv(csv: string, locale: Locale = 'tr'): CsvProducts {
  const faults: { row: number; text: string }[] = []
  function attempt<Value>(read: () => Value, row = 0): Value[] {
    try {
      return [read()]
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      faults.push({ row, text: (row ? inRow(row, error.sentence) : error.sentence)[locale] })
      return []
    }
  }

  const [table] = attempt(() => readTable(csv))
  const readers = table && readersOf(table)
  const badRows = new Set<string>()
  const rows = (table ? underProductName({ ...table, rows: fillDown(table) }) : []).flatMap((row) => {
    const read = attempt(() => ({ ...row, input: readRow(table!.columns, row, readers!) }), row.number)
    if (read.length === 0) badRows.add(lookOf(productIn(table!.columns, row)))
    return read
  })
  const { products, repeated } = joinRows(rows, badRows)
  const complete = products.flatMap((product) => {
    const { number, productPhoto = '' } = product.rows[0]!
    const photo = product.input.photo ?? firstAddress(productPhoto)
    if (isHttpsAddress(photo)) return { ...product, input: { ...product.input, photo } }
    faults.push({ row: number, text: inRow(number, FAULTS.noPhoto)[locale] })
    return []
  })
  const taken = attempt(() => requireImportCount(complete.length)).length > 0 ? complete : []
  const errors = faults.sort((a, b) => a.row - b.row).map(({ text }) => text)
  const hasDiscounts = table?.columns.places.has('indirim')
  return {
    products: taken.map(({ input, isPartial }) => ({
      ...input,
      hasNoDiscount: hasDiscounts && !isPartial && input.discountPercent === undefined,
    })),
    errors: errors.slice(0, MOST_ERRORS),
    notes: notesOn({ products: taken, repeated }, table?.columns.unread ?? []),
  }
}
