// What is peculiar to the files that online stores export.
import type { Row, Table } from './read-table.ts'

const saysColour = (cell = '') => /^(?:renk|colou?r)$/i.test(cell)

/** An option's name stands in one cell and its value in the next: "Renk", "Siyah". */
export function optionColour(cells: string[]): string {
  const place = cells.findIndex(saysColour)
  return place < 0 ? '' : (cells[place + 1] ?? '')
}

const BEFORE_OPTIONS = ' - '

/** All photos of a product may stand in one cell. */
export const firstAddress = (cell: string) => cell.split(/[\s,;|]+(?=https?:)/i)[0] ?? ''

/**
 * The further rows of a product may leave out its name and what its options are called. The first row has them. One
 * without name, price and stock only holds another photo.
 */
export function fillDown({ columns: { places }, rows }: Table): Row[] {
  const [name, group] = [places.get('ad'), places.get('grup')]
  if (group === undefined) return rows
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
    const isShared = (place: number) => place === name || saysColour(first[place])
    return { ...row, cells: row.cells.map((cell, place) => cell || (isShared(place) ? first[place]! : '')) }
  })
}

/**
 * Some stores call each size of a product by its name and the option, "Elbise - S", where the product has a row of its
 * own and the option a cell. Such a row goes by the product's name.
 */
export function underProductName({ columns: { places }, rows }: Table): Row[] {
  const place = places.get('ad')
  if (place === undefined) return rows
  const names = new Set(rows.map(({ cells }) => cells[place]))
  return rows.map((row) => {
    const name = row.cells[place] ?? ''
    const end = name.lastIndexOf(BEFORE_OPTIONS)
    const product = name.slice(0, Math.max(0, end))
    if (!product || !names.has(product)) return row
    const cells = new Set(row.cells)
    const options = name.slice(end + BEFORE_OPTIONS.length).split(', ')
    return options.every((option) => cells.has(option))
      ? { ...row, cells: row.cells.with(place, product) }
      : row
  })
}
