// What is peculiar to the files that online stores export.
import type { Column } from './csv-columns.ts'
import type { Row, Table } from './read-table.ts'

const saysColour = (cell = '') => /^(?:renk|colou?r)$/i.test(cell)

/** An option's name stands in one cell and its value in the next: "Renk", "Siyah". */
export function optionColour(cells: string[]): string {
  const place = cells.findIndex(saysColour)
  return place < 0 ? '' : (cells[place + 1] ?? '')
}

const BEFORE_OPTIONS = ' - '

/** All photos of a product may stand in one cell. One of many blanks is not read anew from each of them. */
export const firstAddress = (cell: string) => cell.split(/(?<![\s,;|])[\s,;|]+(?=https?:)/i)[0] ?? ''

/**
 * The further rows of a product may leave out its name, its photo, its status and what its options are called. The first
 * row has them. One without name, price and stock only holds another photo.
 */
export function fillDown({ columns: { places }, rows }: Table): Row[] {
  const [name, photo, group] = [places.get('ad'), places.get('foto'), places.get('grup')]
  if (group === undefined) return rows
  const ofProduct = [name, places.get('satista')]
  const sold = [places.get('fiyat'), places.get('stok')].filter((place) => place !== undefined)
  const firstRows = new Map<string, string[]>()
  return rows.flatMap((row) => {
    const key = row.cells[group] ?? ''
    const first = firstRows.get(key)
    if (!first) {
      firstRows.set(key, row.cells)
      return row
    }
    if (sold.length > 0 && ![name, ...sold].some((place) => row.cells[place!])) return []
    const isShared = (place: number) => ofProduct.includes(place) || saysColour(first[place])
    const cells = row.cells.map((cell, place) => cell || (isShared(place) ? first[place]! : ''))
    return { ...row, cells, productPhoto: first[photo ?? -1] }
  })
}

/** What only the product's own row says. */
const SHARED: Column[] = ['malzeme', 'kullanim', 'etiketler']

/**
 * Some stores call each variant of a product by its name and options, "Elbise - S", where the product has a row of its
 * own and each option a cell. Such a row goes by the product's name, whose own row is no product when nothing is sold
 * under it.
 */
export function underProductName({ columns: { places }, rows }: Table): Row[] {
  const place = places.get('ad')
  if (place === undefined) return rows
  const placesOf = (columns: Column[]) => columns.flatMap((column) => places.get(column) ?? [])
  const [shared, sold] = [placesOf(SHARED), placesOf(['fiyat', 'stok'])]
  const products = new Map(rows.map((row) => [row.cells[place], row]))
  const parents = new Set<Row>()

  const named = rows.map((row) => {
    const name = row.cells[place] ?? ''
    const end = name.lastIndexOf(BEFORE_OPTIONS)
    const parent = end > 0 && products.get(name.slice(0, end))
    if (!parent) return row
    const cells = new Set(row.cells)
    const options = name.slice(end + BEFORE_OPTIONS.length).split(', ')
    if (!options.every((option) => cells.has(option))) return row
    parents.add(parent)
    const isShared = (at: number) => at === place || (shared.includes(at) && !row.cells[at])
    return {
      ...row,
      cells: row.cells.map((cell, at) => (isShared(at) ? (parent.cells[at] ?? '') : cell)),
      productPhoto: parent.cells[places.get('foto') ?? -1],
    }
  })
  return named.filter((row) => !parents.has(row) || sold.some((at) => row.cells[at]))
}
