import { formatDay } from '#locale/dates.ts'
import type { Assignment } from '#service/writer/assignment.ts'
import { readNotes } from '#service/writer/own/read-notes.ts'

/** The shopkeeper's words without their prices, where they ask to leave those out. */
export function withoutHiddenPrice(words: string): string {
  const { without, details } = readNotes(words)
  return without?.includes('price') ? details.flat().join('\n') : words
}

/** What a text may state: the product's facts, who and where the shop is, and the day. */
export function toldIn({ product, notes, shop, date }: Assignment): string {
  const facts = withoutHiddenPrice([product, notes].join('\n'))
  const day = (['tr', 'en'] as const).map((locale) => formatDay(date, locale, 'weekday'))
  return [facts, shop.name, shop.place, ...day].join('\n')
}
