import { addDays, daysBetween, firstOfMonth, mondayOf, MONTHS, WEEKDAYS, weekdayOf } from '#locale/dates.ts'
import { anyOf, beforeEnding, plainLetters } from '#locale/letters.ts'
import {
  NUMBER_WORD,
  NUMBERED,
  replacePlain,
  valueOf,
  withHoursInDigits,
} from '#service/words/number-words.ts'
import { daysText } from '#shopdesk/products/day-discounts.ts'

const DAY_NAMES = WEEKDAYS.tr.map(plainLetters)
/** The longer names first: "pazartesi", "pazar". */
const WEEKDAY = DAY_NAMES.toSorted((one, other) => other.length - one.length).join('|')
const MONTH_NAMES = plainLetters(MONTHS.tr).split(' ')
const MONTH = MONTH_NAMES.map(beforeEnding).join('|')
/** "Bu" as in "bu aksam". */
const DAYS_AHEAD: Record<string, number> = { bugun: 0, bu: 0, yarin: 1, 'obur gun': 2, 'yarindan sonra': 2 }
const USUAL_HOURS: Record<string, number> = { sabah: 9, 'ogleden sonra': 15, ogle: 12, aksam: 19, gece: 22 }

// The patterns are for a text of `plainLetters`.

/** "Pazar kahvaltısı" and "öğle menüsü" are names. */
const NOT_IN_NAME = String.raw`(?! \p{L}+s[iu](?:n\p{L}*)?(?!\p{L}))`
const AT = String.raw`(?='? ?[dt][ae](?!\p{L}))`

const WAYS_TO_NAME_A_DAY = [
  '(?<near>yarindan sonra|obur gun|bugun|bu(?= aksam)|yarin)|(?<near>bugun)lu[kg]\\p{L}*',
  `(?<count>\\d{1,2}|${NUMBER_WORD}) (?<unit>gun|hafta) sonra(?:ya|ki)?`,
  `(?:(?<week>haftaya|(?:gelecek|onumuzdeki)(?: hafta)?|bu) )?(?<weekday>${WEEKDAY}|hafta ?sonu)${NOT_IN_NAME}`,
  `(?<date>\\d{1,2}) (?<month>${MONTH})(?: (?:${WEEKDAY}))?`,
  // "15.04'te", but "9.10'da" may be an hour.
  `(?<date>\\d{1,2})[./](?<month>0?[1-46-9]|5|1[12]|(?<=[23]\\d[./])(?:05|10))(?:[./]20\\d\\d)?${AT}`,
  "ayin (?<date>\\d{1,2})(?:'? ?s?[iu]n)?",
  'haftaya|(?:gelecek|onumuzdeki) hafta',
].join('|')
/** As in "cumaya", "15 mayis'ta", "yarinki" and "pazar gunune". */
const DAY_ENDING = "(?: gunu)?(?:'?[yn]?(?<ending>[ae]|[dt][ae]n?|ki))?(?! (?:sonra|once))"
export const DAY = new RegExp(`(?<![\\p{L}\\d.])(?:${WAYS_TO_NAME_A_DAY})${DAY_ENDING}(?!\\p{L})`, 'gu')
/** A day that is named only to be ruled out: "yarin degil", "cuma yerine". */
export const REFUSED_DAY = new RegExp(`${DAY.source} (?:degil|yerine)`, 'gu')

/** Nor a name that has one: "iphone 15 de". */
const NO_NUMBER_BEFORE = `(?<![\\p{L}\\d%.,/]|(?:${NUMBERED}) )`
const DAYTIMES = Object.keys(USUAL_HOURS).join('|')
const HOUR = '(?<hour>[01]?\\d|2[0-3])(?!\\d)'
const WAYS_TO_NAME_AN_HOUR = [
  `(?:saat |(?<=(?:${DAYTIMES}|${DAY_NAMES.join('|')}|bugun|yarin)n? ))${HOUR}[:.](?<minute>[0-5]\\d)(?!\\d)`,
  `${HOUR}(?::(?<minute>[0-5]\\d)|\\.(?<minute>00|15|[2-5][05])${AT})(?!\\d)`,
  `saat ${HOUR}|${HOUR}${AT}|(?<=(?:${DAYTIMES})n? )${HOUR}(?= (?:gibi|paylas))`,
].join('|')
export const CLOCK = new RegExp(
  `${NO_NUMBER_BEFORE}(?:${WAYS_TO_NAME_AN_HOUR})(?:'? ?[dt][ae](?!\\p{L})| gibi)?`,
  'gu',
)
/** Not "geçen". */
export const DAYTIME = new RegExp(
  `(?<!\\p{L})(?:bu )?(${DAYTIMES})(?:[ia]|(?<=ogle)n|leyin)?(?!\\p{L})${NOT_IN_NAME}`,
  'gu',
)
/** A time that is not surely understood: "ay sonunda", "bayramdan sonra", "9.10'da", "her cuma". */
const UNCLEAR = new RegExp(
  [
    `(?<!\\p{L})(?:(?:${NUMBER_WORD}|\\d+|yarim) )?(?:saat|dakika|gun|hafta|ay|yil)\\p{L}* (?:son|once|bas|orta|ic|ilk)\\p{L}*`,
    String.raw`(?<!\p{L})(?:her(?: gun| hafta| ay|(?= ?,))|itibaren|baslayarak|(?:hemen|simdi)(?= paylas)|\p{L}+[dt][ae]n (?:sonra|once))(?!\p{L})`,
    String.raw`${NO_NUMBER_BEFORE}(?:\d+(?:[:./]\d+)?'? ?(?:[dt]|y?)[ae](?!\p{L})|\d+:\d+)`,
  ].join('|'),
  'gu',
)

/** What else is said, and whether one of its times was unclear. */
export function withoutTimes(said: string): { rest: string; isUnclear: boolean } {
  const left = [CLOCK, DAY, DAYTIME].reduce(
    (some, words) => replacePlain(some, words, () => ','),
    withHoursInDigits(said),
  )
  const rest = replacePlain(left, UNCLEAR, () => ',')
  return { rest, isUnclear: rest !== left }
}

function dayOf({ groups = {} }: RegExpExecArray, today: string): string | undefined {
  const { near, count, unit, week, weekday, date, month } = groups
  if (count) return addDays(today, valueOf(count) * (unit === 'gun' ? 1 : 7))
  if (near) return addDays(today, DAYS_AHEAD[near]!)
  if (date) {
    const wanted =
      month && (MONTH_NAMES.findIndex((name) => name.slice(0, 3) === month.slice(0, 3)) + 1 || Number(month))
    return Array.from({ length: 366 }, (_, ahead) => addDays(today, ahead)).find(
      (day) => Number(day.slice(-2)) === Number(date) && (!wanted || Number(day.slice(5, 7)) === wanted),
    )
  }
  // "Haftaya" alone is this day next week.
  if (!weekday) return addDays(today, 7)

  const place = DAY_NAMES.indexOf(weekday.startsWith('hafta') ? 'cumartesi' : weekday)
  if (week?.includes('hafta')) return addDays(mondayOf(today), 7 + place)
  const ahead = (place - weekdayOf(today) + 7) % 7
  // Said on a Friday, "gelecek cuma" is not today.
  return addDays(today, ahead === 0 && week && week !== 'bu' ? 7 : ahead)
}

export function readDays(plain: string, today: string): string[] {
  return [...new Set([...plain.matchAll(DAY)].flatMap((found) => dayOf(found, today) ?? []))]
}

/** As in "sadece bugün", "bugüne özel", "3 gün boyunca", "pazara kadar". */
export const ONLY_THEN = anyOf(
  'sadece|yalniz(?:ca)?|ozel|boyunca|kadar|sureyle|surecek|gecerli|(?:bugun|gun|hafta)(?:luk|lugune|lik|ligina)',
)

/** What else tells how long a discount lasts, and is no part of a product's name. */
export const DAY_SPAN = new RegExp(
  `(?<!\\p{L})(?:${[
    `(?:${NUMBER_WORD}|\\d+|tek) (?:gun|hafta)(?:(?:lik|luk|ligin|lugun)\\p{L}*)?`,
    '(?:bu|tum|butun) (?:hafta|ay)(?! ?sonu)|(?:ay|hafta|yil) sonuna',
    'bugunden itibaren|ozel|arasi(?:nda)?|kadar|boyunca|sureyle|gecerli|olsun',
  ].join('|')})(?!\\p{L})`,
  'gu',
)
const DATES = new RegExp(`(\\d{1,2}) ?(?:[-–]|ile) ?(\\d{1,2} (${MONTH}))`, 'gu')
/** Not as in "bir gün önce". */
const LENGTH =
  /(?<![\d.,])(\d{1,2}|bir|tek) (gun|hafta)(?:(?:lik|luk|ligin|lugun)\p{L}*)?(?!\p{L}| (?:sonra|once))/u

function daysFrom(first: string, last: string): string[] {
  // "Cumadan pazara" may be said on a Saturday.
  if (last < first) return daysFrom(first, addDays(last, 7))
  return Array.from({ length: Math.min(366, daysBetween(first, last) + 1) }, (_, ahead) =>
    addDays(first, ahead),
  )
}

/** Each day that something lasts: "cumadan pazara", "3 gün", "hafta sonu", "ay sonuna kadar". None where no end is told. */
export function readDaySpan(plain: string, today: string): string[] {
  const isUntil = /(?<!\p{L})kadar(?!\p{L})/u.test(plain)
  if (/itibaren|baslayarak/.test(plain) && !isUntil) return []
  const dates = plain.replaceAll(DATES, '$1 $3 $2')
  const days = readDays(dates, today)
  const [first = today, last = first] = [days[0], days.at(-1)]
  const [, count, unit] = LENGTH.exec(dates) ?? []
  if (unit) return daysFrom(first, addDays(first, (Number(count) || 1) * (unit === 'gun' ? 1 : 7) - 1))
  if (/hafta ?sonu/.test(plain)) return daysFrom(isUntil ? today : last, addDays(last, 1))
  const isRange = isUntil || dates !== plain || /\p{L}'?[dt][ae]n /u.test(plain)
  if (days.length > 0) return isRange ? daysFrom(days.length > 1 ? first : today, last) : days
  const isWeek = /(?<!\p{L})(?:bu|tum|butun) hafta|hafta boyunca/u.test(plain)
  if (!isWeek && !/(?<!\p{L})bu ay|ay (?:sonu|boyunca)/u.test(plain)) return []
  return daysFrom(today, isWeek ? addDays(mondayOf(today), 6) : addDays(firstOfMonth(today, 1), -1))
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
  const hour = said ? hourOf(said, daytime) : USUAL_HOURS[daytime ?? '']
  return hour === undefined ? undefined : `${String(hour).padStart(2, '0')}:${minute}`
}

export interface When {
  day?: string
  time?: string
  /** A time was named that is not surely understood. */
  isOpen?: boolean
}

/** When something is wanted, by the first of the texts that tells the day, and the first that tells the hour. */
export function readWhen(texts: string[], today: string): When[] {
  const plain = texts.map((text) => plainLetters(withHoursInDigits(text)))
  const days = plain.map((text) => readDays(text, today)).find(({ length }) => length > 0)
  const time = plain.map(readTimeOfDay).find(Boolean)
  const isOpen = withoutTimes(days ? texts[0]! : texts.join(', ')).isUnclear
  return days || time || isOpen ? (days ?? [undefined]).map((day) => ({ day, time, isOpen })) : []
}

const ENDINGS: Record<string, string> = { e: ' gününe', den: ' gününden' }
const TOLD_DAY = new RegExp(`(?<!her )${DAY.source}(?!(?: ve (?:${WEEKDAY}))* gunleri)`, 'gu')

/** A post is read later, so it names the date for "yarın". What comes each week stays: "Pazar günleri kapalıyız". */
export function withDates(said: string, today: string): string {
  return replacePlain(said, TOLD_DAY, (found) => {
    const { weekday = '', ending = '', ...others } = found.groups!
    const day = dayOf(found, today)
    // "Haftaya kapalıyız" is no one day.
    if (!day || !(weekday || Object.values(others).some(Boolean)))
      return said.slice(found.index).slice(0, found[0].length)
    const days = weekday.startsWith('hafta') ? [day, addDays(day, 1)] : [day]
    return daysText(days, 'tr') + (ENDINGS[ending.replace('a', 'e').replace('t', 'd')] ?? '')
  })
}
