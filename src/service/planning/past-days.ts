import { addDays } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { DAY, readDays } from '#service/velko/read-times.ts'

/**
 * "Cuma akşamına kadar", "6 Aralık'ta bitiyor" and "son gün 6 Aralık", but not what is so each week: "salıdan pazara
 * kadar", "cumaya kadar verilen siparişler".
 */
export const LAST_DAY = new RegExp(
  [
    String.raw`(?<!(?:[dt][ae]n|her) )${DAY.source}(?=(?<after>(?: aksam\p{L}*)? kadar)(?! (?:aci|hizmet)|[^.!?\n]* siparis)|(?<after> (?:bitiyor|sona eriyor|son gun(?!\p{L}))))`,
    `(?<=(?<!\\p{L})(?<before>son gun:? ))${DAY.source}`,
  ].join('|'),
  'gu',
)
const MAY_NAME_ONE = /kadar|son gün|bitiyor|sona eriyor/i

/** "16 Nisan" names no year. In an old text that is used again it is this long ago, and not in nine months. */
const DAYS_BACK = 90

function isPast(found: RegExpExecArray, readOn: string, today: string): boolean {
  const from = found.groups!.month ? addDays(readOn, -DAYS_BACK) : readOn
  return readDays(found[0], from).some((day) => day < today)
}

/**
 * The words of a text that customers read on one day with which it promises something until a day that has passed by
 * another: "14 Şubat’a kadar".
 */
export function endedIn(text: string, readOn: string, today = readOn): string | undefined {
  if (!MAY_NAME_ONE.test(text)) return undefined
  const last = [...plainLetters(text).matchAll(LAST_DAY)].find((found) => isPast(found, readOn, today))
  if (!last) return undefined
  const { before = '', after = '' } = last.groups!
  return text.slice(last.index - before.length, last.index + last[0].length + after.length)
}

/** Notes with their dates written out, for a post of this day: without the pieces whose dates have all passed. */
export function withoutPast(notes: string, day: string): string {
  const isOver = (piece: string) => {
    const dated = [...plainLetters(piece).matchAll(DAY)].filter(({ groups }) => groups!.month)
    return dated.length > 0 && dated.every((found) => isPast(found, day, day))
  }
  const pieces = notes.split(/(?<=[.,;!?\n])(?!\d)/)
  return pieces.filter((piece) => !isOver(piece)).join('')
}
