import { parse } from 'csv-parse/sync'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { readNumber } from '#locale/numbers.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { type Column, type Columns, readHeader } from './csv-columns.ts'
import { requireImportSize } from './import-limits.ts'

// A file's columns are Turkish in both languages.
const FAULTS = {
  notCsv: {
    tr: 'Bu dosya CSV değil. Excel’de Farklı Kaydet’ten “CSV UTF-8” türünü seçip yeniden yükle.',
    en: 'This file is no CSV. In Excel choose Save As and the type “CSV UTF-8”, then upload it again.',
  },
  noHeader: {
    tr: 'İlk satırda “ad” ve “foto” başlıkları olmalı. Örnek dosyaya bak.',
    en: 'The first row needs the headings “ad” (name) and “foto” (photo). See the sample file.',
  },
  noNames: {
    tr: 'Ürün adı sütunu yok. Ürünlerin adını “ad” başlığının altına yaz.',
    en: 'There is no column of names. Put the products’ names under the heading “ad”.',
  },
  noProducts: { tr: 'Dosyada ürün satırı yok.', en: 'The file has no rows with products.' },
  tooManyRows: {
    tr: 'Dosya en çok 50.000 satır olabilir. Sondaki boş satırları sil ya da dosyayı böl.',
    en: 'A file can have 50,000 rows at most. Delete the empty ones at its end, or split it.',
  },
  openQuote: {
    tr: 'Açılan tırnak (") kapanmamış. Düzeltip dosyayı yeniden yükle.',
    en: 'A quotation mark (") is opened and never closed. Correct it and upload the file again.',
  },
}

/** With the empty ones, which cost as much time as the others. */
const MOST_ROWS = 50_000
const SEPARATORS = [';', ',', '\t']
/** Where the header is looked for: a title or an empty row may stand above it. */
const START_LENGTH = 20_000
const START_ROWS = 10
const LONGEST_REMARK = 300

export interface Row {
  /** As Excel counts: empty rows too, and a cell with line breaks once. */
  number: number
  cells: string[]
  /** That of the whole product, for a colour none of whose rows has a photo. */
  productPhoto?: string
}

export interface Table {
  columns: Columns
  rows: Row[]
  /** What stands alone in a row, such as a title or a note on the prices. */
  remarks: string[]
}

export const cellIn = ({ places }: Columns, { cells }: Row, column: Column) =>
  cells[places.get(column) ?? -1] ?? ''

export const inRow = (number: number, { tr, en }: Bilingual): Bilingual => ({
  tr: `Satır ${number}: ${tr.charAt(0).toLocaleLowerCase('tr')}${tr.slice(1)}`,
  en: `Row ${number}: ${en.charAt(0).toLowerCase()}${en.slice(1)}`,
})

function readRows(csv: string, delimiter: string, take: (row: Row) => void): void {
  let number = 0
  try {
    parse(csv, {
      delimiter,
      record_delimiter: ['\r\n', '\n', '\r'],
      bom: true,
      relax_quotes: true,
      relax_column_count: true,
      on_record(record: string[]) {
        number++
        if (number > MOST_ROWS) throw new Refusal(FAULTS.tooManyRows)
        const cells = record.map((cell) => cell.trim())
        if (cells.some(Boolean)) take({ number, cells })
        return null
      },
    })
  } catch (error) {
    throw error instanceof Refusal ? error : new Refusal(inRow(number + 1, FAULTS.openQuote))
  }
}

function firstRows(csv: string, separator: string): Row[] {
  const rows: Row[] = []
  try {
    readRows(csv.slice(0, START_LENGTH), separator, (row) => rows.push(row))
  } catch {
    // What is wrong further down is told when the whole file is read.
  }
  return rows.slice(0, START_ROWS)
}

/** The row that names both, else the one that names more than others do. */
function findHeader(csv: string) {
  const candidates = SEPARATORS.flatMap((separator) =>
    firstRows(csv, separator).map(({ number, cells }) => {
      const { places, pair } = readHeader(cells)
      const has = (column: Column) => places.has(column)
      // "Güncel fiyatlar" alone is a title.
      const hasPrice = (has('fiyat') || pair !== undefined) && cells.slice(1).some(Boolean)
      return { separator, number, hasName: has('ad'), hasPhoto: has('foto'), hasPrice }
    }),
  )
  return (
    candidates.find(({ hasName, hasPhoto }) => hasName && hasPhoto) ??
    candidates.find(({ hasName, hasPhoto }) => hasName || hasPhoto) ??
    candidates.findLast(({ hasPrice }) => hasPrice)
  )
}

/** With what these columns hold, which their headings alone do not tell. */
function withPlace(columns: Columns, column: Column, place: number): Columns {
  const unread = new Map([...columns.unread].filter(([other]) => other !== place))
  return { ...columns, places: new Map([...columns.places, [column, place]]), unread }
}

/** A shop sells for more than it pays, and no more pieces than it has bought. */
function withPrices(columns: Columns, rows: Row[]): Columns {
  const { bought = -1, sold = -1 } = columns.pair ?? {}
  const pairs = rows.flatMap(({ cells }) => {
    const [paid, price] = [readNumber(cells[bought] ?? ''), readNumber(cells[sold] ?? '')]
    return paid && price ? { paid, price } : []
  })
  const arePrices = pairs.length > 0 && pairs.every(({ paid, price }) => price > paid)
  return arePrices ? withPlace(columns, 'fiyat', sold) : columns
}

/**
 * Where no heading says which column holds the names, as with "Oda adı", "Çeşit" or none at all, it is the first one of
 * words, if these tell the products apart, with their colours and scents.
 */
function withNames(columns: Columns, rows: Row[]): Columns {
  if (columns.places.has('ad')) return columns
  const unnamed = [...columns.unread.keys(), columns.places.get('cesit') ?? -1].sort((a, b) => a - b)
  const place = unnamed.find((each) => rows.some(({ cells }) => /\p{L}{2}/u.test(cells[each] ?? '')))
  const named = rows.filter(({ cells }) => cells[place ?? -1])
  const parts = [place, columns.places.get('renk'), columns.places.get('cesit')]
  const looks = named.map(({ cells }) => productKey(parts.map((part) => cells[part ?? -1]).join('\n')))
  if (place === undefined || new Set(looks).size < looks.length) throw new Refusal(FAULTS.noNames)
  return { ...withPlace(columns, 'ad', place), guessedName: columns.unread.get(place) }
}

export function readTable(file: string): Table {
  requireImportSize(file)
  // A workbook is a zip file, and no text holds a zero byte.
  if (file.startsWith('PK\u0003\u0004') || file.includes('\0')) throw new Refusal(FAULTS.notCsv)
  // Excel's own line about the separator is no row there.
  const csv = file.replace(/^\uFEFF?"?sep=.?"?\r?\n/i, '')
  const header = findHeader(csv)
  let columns: Columns | undefined
  const rows: Row[] = []
  const remarks: string[] = []
  readRows(csv, header?.separator ?? ';', (row) => {
    const [first = '', ...others] = row.cells.filter(Boolean)
    if (others.length === 0) remarks.push(first.slice(0, LONGEST_REMARK))
    if (row.number === header?.number) columns = readHeader(row.cells)
    else if (columns) rows.push(row)
  })

  if (!columns) throw new Refusal(FAULTS.noHeader)
  if (rows.length === 0) throw new Refusal(FAULTS.noProducts)
  return { columns: withNames(withPrices(columns, rows), rows), rows, remarks }
}
