import {
  addDays,
  daysBetween,
  firstOfMonth,
  formatDay,
  mondayOf,
  WEEKDAYS,
  weekdayOf,
} from '#locale/dates.ts'
import { anyOf, plainLetters } from '#locale/letters.ts'
import { NUMBER_WORD } from '#service/words/number-words.ts'

const DAY_NAMES = WEEKDAYS.tr.map(plainLetters)
const MONTHS = 'ocak|subat|mart|nisan|mayis|haziran|temmuz|agustos|eylul|ekim|kasim|aralik'
const DAYS_AHEAD: Record<string, number> = {
  bugun: 0,
  // As in "bu aksam".
  bu: 0,
  yarin: 1,
  'obur gun': 2,
  'yarindan sonra': 2,
}
const USUAL_TIMES: Record<string, string> = { sabah: '09:00', ogle: '12:00', aksam: '19:00', gece: '22:00' }

// The patterns are for a text of `plainLetters`.

const WAYS_TO_NAME_A_DAY = [
  '(?<near>yarindan sonra|obur gun|bugun|bu(?= aksam)|yarin)',
  '(?:(?<week>haftaya|gelecek|bu) )?(?<weekday>pazartesi|cumartesi|sali|carsamba|persembe|cuma|pazar|hafta ?sonu)',
  `(?<date>\\d{1,2} (?:${MONTHS}))`,
  "ayin (?<dayOfMonth>\\d{1,2})(?:'?s?[iu]n)?",
  'haftaya',
].join('|')
/** As in "cumaya", "15 mayis'ta", "yarinki" and "pazar gunune". */
const DAY_ENDING = "(?:'?(?:y?[ae]|[dt][ae]|ki)| gunu(?:ne)?)?"
export const DAY = new RegExp(`(?<![\\p{L}\\d])(?:${WAYS_TO_NAME_A_DAY})${DAY_ENDING}(?!\\p{L})`, 'gu')
/** A day that is named only to be ruled out: "yarin degil", "cuma yerine". */
export const REFUSED_DAY = new RegExp(`${DAY.source} (?:degil|yerine)`, 'gu')

const WAYS_TO_NAME_AN_HOUR = [
  'saat (?<hour>\\d{1,2})(?:[:.](?<minute>\\d\\d))?',
  // "12.50 tl" is a price.
  '(?<hour>\\d{1,2})[:.](?<minute>\\d\\d)(?! tl|\\d)',
  "(?<hour>\\d{1,2})(?='?[dt][ae](?!\\p{L}))",
].join('|')
export const CLOCK = new RegExp(`(?<![\\p{L}\\d%.,])(?:${WAYS_TO_NAME_AN_HOUR})(?:'?[dt][ae])?`, 'gu')
/** Not "geçen". */
export const DAYTIME = /(?<!\p{L})(sabah|ogle|aksam|gece)(?:i|(?<=ogle)n|den sonra|leyin)?(?!\p{L})/gu

function nextDayThat(fits: (day: string) => boolean, today: string): string | undefined {
  return Array.from({ length: 366 }, (_, ahead) => addDays(today, ahead)).find(fits)
}

function dayOf({ groups = {} }: RegExpExecArray, today: string): string | undefined {
  const { near, week, weekday, date, dayOfMonth } = groups
  if (near) return addDays(today, DAYS_AHEAD[near]!)
  if (date) {
    const wanted = date.replace(/^0/, '')
    return nextDayThat((day) => plainLetters(formatDay(day, 'tr', 'long')) === wanted, today)
  }
  if (dayOfMonth) return nextDayThat((day) => Number(day.slice(-2)) === Number(dayOfMonth), today)
  // "Haftaya" alone is this day next week.
  if (!weekday) return addDays(today, 7)

  const place = DAY_NAMES.indexOf(weekday.startsWith('hafta') ? 'cumartesi' : weekday)
  if (week === 'haftaya') return addDays(mondayOf(today), 7 + place)
  const ahead = (place - weekdayOf(today) + 7) % 7
  // Said on a Friday, "gelecek cuma" is not today.
  return addDays(today, ahead === 0 && week === 'gelecek' ? 7 : ahead)
}

export function readDays(plain: string, today: string): string[] {
  return [...new Set([...plain.matchAll(DAY)].flatMap((found) => dayOf(found, today) ?? []))]
}

/** As in "sadece bugün", "bugüne özel", "3 gün boyunca", "pazara kadar". */
export const ONLY_THEN = anyOf(
  'sadece|yalniz(?:ca)?|ozel|boyunca|kadar|sureyle|surecek|gecerli|(?:bugun|gun|hafta)(?:luk|lugune|lik|ligina)',
)

/** What tells how long a discount lasts, and is no part of a product's name. */
export const DAY_SPAN = new RegExp(
  `(?<!\\p{L})(?:${[
    `(?:${[...DAY_NAMES, ...Object.keys(DAYS_AHEAD)].join('|')}|\\d{1,2}(?: (?:${MONTHS}))?)'?[dt][ae]n`,
    `(?:${NUMBER_WORD}|\\d+|tek) (?:gun|hafta)(?:(?:lik|luk|ligin|lugun)\\p{L}*)?`,
    '(?:bu|tum|butun) (?:hafta|ay)(?! ?sonu)|(?:ay|hafta|yil) sonuna|(?:bu)?gune ozel|bugunlu[kg]\\p{L}*|aksama(?= kadar)',
    'kadar|boyunca|itibaren|baslayarak|sureyle|gecerli|olsun',
  ].join('|')})(?!\\p{L})`,
  'gu',
)

/** "Yarından sonra" is a day, and "bir gün önce" none that lasts. */
const NOT_APART = '(?!\\p{L})(?! (?:sonra|once))'
const FROM = new RegExp(`(?<=\\p{L})'?[dt][ae]n${NOT_APART}`, 'gu')
const DATES = new RegExp(`(\\d{1,2}) ?(?:[-–]|ile) ?(\\d{1,2} (${MONTHS}))`, 'gu')
const LENGTH = new RegExp(
  `(?<![\\d.,])(\\d{1,2}|bir|tek) (gun|hafta)(?:(?:lik|luk|ligin|lugun)\\p{L}*)?${NOT_APART}`,
  'u',
)

function daysFrom(first: string, last: string): string[] {
  const count = Math.min(366, daysBetween(first, last) + 1)
  // "Cumadan pazara" may be said on a Saturday.
  return count > 0
    ? Array.from({ length: count }, (_, ahead) => addDays(first, ahead))
    : daysFrom(first, addDays(last, 7))
}

/** Each day that something lasts: "cumadan pazara", "3 gün", "hafta sonu", "ay sonuna kadar". None where no end is told. */
export function readDaySpan(plain: string, today: string): string[] {
  const words = plain
    .replaceAll(FROM, '')
    .replaceAll(DATES, '$1 $3 $2')
    .replaceAll(/(?<=bugun)lu[kg]\p{L}*/gu, '')
  const isUntil = /(?<!\p{L})kadar(?!\p{L})/u.test(words)
  if (/itibaren|baslayarak/.test(words) && !isUntil) return []
  const days = readDays(words, today)
  const [first = today, last = first] = [days[0], days.at(-1)]
  const [, count, unit] = LENGTH.exec(words) ?? []
  if (unit) return daysFrom(first, addDays(first, (Number(count) || 1) * (unit === 'gun' ? 1 : 7) - 1))
  if (/hafta ?sonu/.test(words)) return daysFrom(isUntil ? today : last, addDays(last, 1))
  const isRange = words !== plain && days.length === 2
  if (days.length > 0 && (isUntil || isRange)) return daysFrom(days.length > 1 ? first : today, last)
  if (days.length > 0) return days
  if (/(?<!\p{L})(?:bu|tum|butun) hafta|hafta boyunca/u.test(words))
    return daysFrom(today, addDays(mondayOf(today), 6))
  if (/(?<!\p{L})bu ay|ay (?:sonu|boyunca)/u.test(words))
    return daysFrom(today, addDays(firstOfMonth(today, 1), -1))
  return []
}

/** "Akşam 7" is 19, "gece 12" is 0 and "gece 1" stays 1. */
function hourOf(said: string, daytime?: string): number {
  const hour = Number(said)
  if (daytime === 'gece' && (hour === 12 || hour < 6)) return hour % 12
  if (daytime === 'aksam' || daytime === 'gece') return hour < 12 ? hour + 12 : hour
  // Nobody means the small hours by "saat üçte".
  return daytime !== 'sabah' && hour < 7 && said[0] !== '0' ? hour + 12 : hour
}

/** As "19:30". */
export function readTimeOfDay(plain: string): string | undefined {
  const daytime = [...plain.matchAll(DAYTIME)][0]?.[1]
  const { hour: said, minute = '00' } = [...plain.matchAll(CLOCK)][0]?.groups ?? {}
  if (!said) return daytime && USUAL_TIMES[daytime]
  const hour = hourOf(said, daytime)
  const time = `${String(hour).padStart(2, '0')}:${minute}`
  return hour < 24 && Number(minute) < 60 ? time : undefined
}
