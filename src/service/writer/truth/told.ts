import { formatDay } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import type { Assignment } from '#service/writer/assignment.ts'
import { refuses, sortNotes } from '#service/writer/notes/sort-notes.ts'

/** What a writer may know of the shopkeeper's words: the wishes too, but nothing that customers are not to read. */
export const withoutSecrets = (words: string) => sortNotes(words).asked

/** Nobody names a product just to ask for something: an "el baskısı yazma" is a scarf, and stays a "yazma". */
export function nameWithoutSecrets(name: string): string {
  const [thing = ''] = /\S+$/.exec(name.trim()) ?? []
  return withoutSecrets(name) || (refuses(plainLetters(thing)) ? thing : '')
}

/** What a text may state: the product's facts, who and where the shop is, and the day. */
export function toldIn({ product, notes, shop, date }: Assignment): string {
  const facts = withoutSecrets([product, notes].join('\n'))
  const day = (['tr', 'en'] as const).map((locale) => formatDay(date, locale, 'weekday'))
  return [facts, shop.name, shop.place, ...day].join('\n')
}
