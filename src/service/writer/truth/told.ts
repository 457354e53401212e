import { formatDay } from '#locale/dates.ts'
import type { Assignment } from '#service/writer/assignment.ts'
import { readNotes, splitName } from '#service/writer/own/read-notes.ts'

/** What a text may state: the product's facts, who and where the shop is, and the day. */
export function toldIn({ product, notes, shop, date }: Assignment): string {
  const { without, details } = readNotes(notes)
  const [name, facts] = without?.includes('price')
    ? [splitName(product).name, details.flat().join('\n')]
    : [product, notes]
  const day = (['tr', 'en'] as const).map((locale) => formatDay(date, locale, 'weekday'))
  return [name, facts, shop.name, shop.place, ...day].join('\n')
}
