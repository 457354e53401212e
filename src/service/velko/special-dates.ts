import { addDays, formatDay } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import type { SpecialDay } from '#planning/special-days/special-day.ts'
import { replacePlain, valueOf } from '#service/words/number-words.ts'
import { DAY } from './read-times.ts'

// The patterns are for a text of `plainLetters`.
/** Without one of these the day belongs to the product: "Anneler Günü buketi". */
const ENDING = '(?:n?d[ae]n (?:(?<before>bir|iki|uc|\\d) gun )?(?<eve>once)|n?d[ae]|n[ae]| icin)'

/** "Dünya Kadınlar Günü" and "29 Ekim Cumhuriyet Bayramı" as people call them. */
const shortName = (name: string) => plainLetters(name).replace(/^(?:dunya|\d+ \p{L}+) /u, '')

/**
 * Puts its date in the place of a special day, so that it is read like any other: "sevgililer gününde gül paylaş". An
 * order that names a day itself keeps its words.
 */
export function withSpecialDates(said: string, days: SpecialDay[]): string {
  if (plainLetters(said).search(DAY) >= 0) return said
  const dates = new Map(days.toReversed().map(({ tr, date }) => [shortName(tr), date]))
  const names = [...dates.keys()]
    .filter(Boolean)
    .sort((one, other) => other.length - one.length)
    .map((name) => RegExp.escape(name))
  const named = new RegExp(`(?<!\\p{L})(?:dunya )?(?<name>${names.join('|')})'?${ENDING}(?!\\p{L})`, 'gu')
  return replacePlain(said, named, ({ groups: { name = '', before = 'bir', eve } = {} }) => {
    const ahead = eve ? valueOf(before) : 0
    return formatDay(addDays(dates.get(name)!, -ahead), 'tr', 'long')
  })
}
