import type { Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { cutText, plainLetters } from '#locale/letters.ts'
import { digestOf } from '#service/secrets.ts'
import type { ImportNote } from '#shopdesk/products/import-file.ts'
import { CARD_NAME_MAX, CARD_TEXT_MAX } from '#shopdesk/products/product-card.ts'
import { lookOf } from '#shopdesk/products/product-key.ts'
import { SKU_MAX } from '#shopdesk/stores/store.ts'
import type { CardInput } from './cards.ts'
import type { Column, Columns } from './csv-columns.ts'
import { isHttpsAddress } from './https-address.ts'
import { requireImportCount } from './import-limits.ts'
import { isWithdrawn, joinRows, notesOn, type ReadRow, withOwnSkus } from './join-rows.ts'
import { isOffered } from './offers.ts'
import { cellIn, inRow, readTable, type Row } from './read-table.ts'
import { fillDown, firstAddress, optionColour, underProductName } from './store-exports.ts'
import { numberReader, type RowNumbers } from './table-numbers.ts'

const FAULTS = {
  tooManyCells: { tr: 'Başlıktan fazla hücre var.', en: 'There are more cells than headings.' },
  noName: { tr: 'Ad eksik.', en: 'The name is missing.' },
  longName: {
    tr: `Ad en çok ${CARD_NAME_MAX} karakter olabilir.`,
    en: `A name can have ${CARD_NAME_MAX} characters at most.`,
  },
  noPhotoColumn: {
    tr: 'Fotoğraf sütunu yok. Her ürünün https foto bağlantısını “foto” başlığının altına yaz. Bağlantı yoksa ürünü bir kez fotoğrafıyla ekle; sonra bu liste fiyatını yeniler.',
    en: 'There is no column of photos. Put each product’s https photo link under the heading “foto”. Without links, add each product once with its photo; then this list renews its price.',
  },
  noPhoto: { tr: 'Foto bağlantısı eksik.', en: 'The photo link is missing.' },
  notHttps: { tr: 'Foto bağlantısı https değil.', en: 'The photo link does not begin with https.' },
}

/** More than anybody reads, and an answer that stays small. */
const MOST_ERRORS = 100

/** "Soya mum" of "Lavanta" is the "Soya mum Lavanta", but "Lavanta sabunu" says so itself, and a mere 500 nothing. */
function productIn(columns: Columns, row: Row) {
  const [name, kind] = [cellIn(columns, row, 'ad'), cellIn(columns, row, 'cesit')]
  const isSaid = !/\p{L}/u.test(kind) || plainLetters(name).includes(plainLetters(kind))
  return {
    name: (name && !isSaid ? `${name} ${kind}` : name).replace(/\s+/g, ' '),
    color: cellIn(columns, row, 'renk') || optionColour(row.cells),
  }
}

/** What a row says of its product. Its photo may stand in another row. */
function readRow(columns: Columns, row: Row, numbersIn: (row: Row) => RowNumbers): ReadRow {
  const cell = (column: Column) => cellIn(columns, row, column)
  const short = (text: string) => cutText(text, CARD_TEXT_MAX) || undefined

  const { name, color } = productIn(columns, row)
  const photo = firstAddress(cell('foto'))
  if (row.cells.slice(columns.count).some(Boolean)) throw new Refusal(FAULTS.tooManyCells)
  if (!name) throw new Refusal(FAULTS.noName)
  if (name.length > CARD_NAME_MAX) throw new Refusal(FAULTS.longName)
  if (photo && !isHttpsAddress(photo)) throw new Refusal(FAULTS.notHttps)
  const { unusablePrice, isNoPercentage, isStockUnclear, ...numbers } = numbersIn(row)
  return {
    ...row,
    unusablePrice,
    isNoPercentage,
    isStockUnclear,
    isOffered: isOffered(columns, row),
    input: {
      ...numbers,
      name,
      photo: photo || undefined,
      sku: cell('kod').slice(0, SKU_MAX) || undefined,
      material: short(cell('malzeme')),
      color: short(color),
      useInstruction: short(cell('kullanim')),
      savedTags: short(cell('etiketler')),
    },
  }
}

export interface CsvProducts {
  products: CardInput[]
  /** One sentence for each bad row, or for a file that cannot be read. */
  errors: string[]
  /** What else the shopkeeper should know of the file. */
  notes: ImportNote[]
  /** A digest of the headings. */
  header: string
  /** The looks of products that are in the file and could not be read. */
  unreadable: string[]
}

/**
 * The products of the good rows. A file that cannot be read has none, and a product is bad without a photo, unless it
 * looks like one of the shop's: today's price list brings no photos.
 */
export function readCsv(csv: string, locale: Locale = 'tr', looks: string[] = []): CsvProducts {
  const known = new Set(looks)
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
  const numbersIn = table && numberReader(table)
  const badRows = new Set<string>()
  const rows = (table ? underProductName({ ...table, rows: fillDown(table) }) : []).flatMap((row) => {
    const read = attempt(() => readRow(table!.columns, row, numbersIn!), row.number)
    if (read.length === 0) badRows.add(lookOf(productIn(table!.columns, row)))
    return read
  })
  const { products, repeated } = joinRows(rows, badRows)
  const complete = products.flatMap((product) => {
    const { number, productPhoto = '' } = product.rows[0]!
    const photo = product.input.photo ?? firstAddress(productPhoto)
    if (isHttpsAddress(photo)) return { ...product, input: { ...product.input, photo } }
    if (known.has(lookOf(product.input))) return product
    faults.push({ row: number, text: inRow(number, FAULTS.noPhoto)[locale] })
    badRows.add(lookOf(product.input))
    return []
  })
  if (table && !table.columns.places.has('foto') && complete.length === 0)
    faults.splice(0, Infinity, { row: 0, text: FAULTS.noPhotoColumn[locale] })
  const taken = attempt(() => requireImportCount(complete.length)).length > 0 ? complete : []
  const errors = faults.sort((a, b) => a.row - b.row).map(({ text }) => text)
  const inputs = withOwnSkus(taken.map(({ input }) => input))
  return {
    products: inputs.map((input, place) => ({
      ...input,
      isWithdrawn: isWithdrawn(taken[place]!),
      hasNoDiscount:
        table?.columns.hasDiscounts && !taken[place]!.isPartial && input.discountPercent === undefined,
    })),
    errors: errors.slice(0, MOST_ERRORS),
    notes: notesOn({ products: taken, repeated }, table?.columns, locale).filter(
      // Known products show that the guess was right, and a list may come each morning.
      ({ about }) => about !== 'guessedName' || taken.some(({ input }) => !known.has(lookOf(input))),
    ),
    header: digestOf(table?.columns.header ?? ''),
    unreadable: [...badRows],
  }
}
