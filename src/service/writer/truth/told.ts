import { formatDay } from '#locale/dates.ts'
import type { Assignment } from '#service/writer/assignment.ts'
import { readNotes } from '#service/writer/own/read-notes.ts'

/** What a text may state: the product's facts, who and where the shop is, and the day. */
export function toldIn({ product, notes, shop: { name, place }, date }: Assignment): string {
  const { without, details } = readNotes(notes)
  const facts = without?.includes('price') ? details.flat().join('\n') : notes
  const day = (['tr', 'en'] as const).map((locale) => formatDay(date, locale, 'weekday'))
  return [product, facts, name, place, ...day].join('\n')
}
