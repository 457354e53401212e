import { parse } from 'csv-parse/sync'
import { Refusal } from '#core/operations/refusal.ts'
import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { CARD_NAME_MAX, CARD_TEXT_MAX } from '#shopdesk/products/product-card.ts'
import { requireFact } from '#shopdesk/products/typed-facts.ts'
import type { CardInput } from './cards.ts'
import { isHttpsAddress } from './https-address.ts'
import { requireImportCount, requireImportSize } from './import-limits.ts'

// The file's columns and the block that shows these sentences are Turkish in both languages.
const FAULTS = {
  notCsv: 'Bu dosya CSV değil. Excel’de Farklı Kaydet’ten “CSV” türünü seçip yeniden yükle.',
  noHeader: 'İlk satırda “ad” ve “foto” başlıkları olmalı. Örnek dosyaya bak.',
  noProducts: 'Dosyada ürün satırı yok.',
  tooManyRows: 'Dosyada çok fazla boş satır var. Boş satırları silip dosyayı yeniden yükle.',
  openQuote: 'Açılan tırnak (") kapanmamış. Düzeltip dosyayı yeniden yükle.',
  tooManyCells: 'Başlıktan fazla hücre var.',
  noName: 'Ad eksik.',
  longName: `Ad en çok ${CARD_NAME_MAX} karakter olabilir.`,
  longText: `Bir hücre en çok ${CARD_TEXT_MAX} karakter olabilir.`,
  noPhoto: 'Foto bağlantısı eksik.',
  notHttps: 'Foto bağlantısı https değil.',
}

/** More than anybody reads, and an answer that stays small. */
const MOST_ERRORS = 100
/** With the empty ones, which cost as much time as the others. */
const MOST_ROWS = 50_000

interface Columns {
  count: number
  /** By name. Of two columns with the same name, the first one counts. */
  places: Map<string, number>
}

interface Row {
  /** As Excel counts: empty rows too, and a cell with line breaks once. */
  number: number
  cells: string[]
}

const inRow = (number: number, fault: string) =>
  `Satır ${number}: ${fault.charAt(0).toLocaleLowerCase('tr')}${fault.slice(1)}`

function readRows(csv: string): Row[] {
  // A workbook is a zip file, and no text holds a zero byte.
  if (csv.startsWith('PK\u0003\u0004') || csv.includes('\0')) throw new Refusal(FAULTS.notCsv)
  const rows: Row[] = []
  let number = 0
  try {
    parse(csv, {
      delimiter: /[;,]/.exec(csv)?.[0] ?? ';',
      record_delimiter: ['\r\n', '\n', '\r'],
      bom: true,
      relax_quotes: true,
      relax_column_count: true,
      on_record(record: string[]) {
        number++
        if (number > MOST_ROWS) throw new Refusal(FAULTS.tooManyRows)
        const cells = record.map((cell) => cell.trim())
        if (cells.some(Boolean)) rows.push({ number, cells })
        requireImportCount(rows.length - 1)
        return null
      },
    })
  } catch (error) {
    throw error instanceof Refusal ? error : new Refusal(inRow(number + 1, FAULTS.openQuote))
  }
  return rows
}

function readCard({ count, places }: Columns, { cells }: Row): CardInput {
  const cell = (column: string) => cells[places.get(column) ?? -1] ?? ''
  function text(column: string): string | undefined {
    if (cell(column).length > CARD_TEXT_MAX) throw new Refusal(FAULTS.longText)
    return cell(column) || undefined
  }

  const [name, photo] = [cell('ad').replace(/\s+/g, ' '), cell('foto')]
  if (cells.slice(count).some(Boolean)) throw new Refusal(FAULTS.tooManyCells)
  if (!name) throw new Refusal(FAULTS.noName)
  if (name.length > CARD_NAME_MAX) throw new Refusal(FAULTS.longName)
  if (!isHttpsAddress(photo)) throw new Refusal(photo ? FAULTS.notHttps : FAULTS.noPhoto)
  return {
    name,
    photo,
    priceTl: requireFact('priceTl', cell('fiyat')),
    // A 0 ends the discount that the card has.
    discountPercent:
      readNumber(cell('indirim')) === 0 ? null : requireFact('discountPercent', cell('indirim')),
    stockCount: requireFact('stockCount', cell('stok')),
    material: text('malzeme'),
    color: text('renk'),
    useInstruction: text('kullanim'),
    savedTags: text('etiketler'),
  }
}

function readTable(csv: string): { columns: Columns; rows: Row[] } {
  requireImportSize(csv)
  const [header, ...rows] = readRows(csv)
  const names = header?.cells.map(plainLetters) ?? []
  const places = new Map(names.map((name, place) => [name, place] as const).reverse())
  if (!places.has('ad') || !places.has('foto')) throw new Refusal(FAULTS.noHeader)
  if (rows.length === 0) throw new Refusal(FAULTS.noProducts)
  return { columns: { count: names.length, places }, rows }
}

export interface CsvProducts {
  /** Of the good rows. */
  products: CardInput[]
  /** One sentence for each bad row, or for a file that cannot be read. */
  errors: string[]
}

export function readCsv(csv: string): CsvProducts {
  const errors: string[] = []
  function attempt<Value>(read: () => Value, row?: Row): Value[] {
    try {
      return [read()]
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      errors.push(row ? inRow(row.number, error.message) : error.message)
      return []
    }
  }

  const products = attempt(() => readTable(csv)).flatMap(({ columns, rows }) =>
    rows.flatMap((row) => attempt(() => readCard(columns, row), row)),
  )
  return { products, errors: errors.slice(0, MOST_ERRORS) }
}
