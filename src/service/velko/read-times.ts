import {
  addDays,
  daysBetween,
  firstOfMonth,
  mondayOf,
  MONTHS,
  turkeyDay,
  WEEKDAYS,
  weekdayOf,
} from '#locale/dates.ts'
import { anyOf, beforeEnding, plainLetters } from '#locale/letters.ts'
import {
  NUMBER_WORD,
  NUMBERED,
  replacePlain,
  valueOf,
  withFiguresInDigits,
  withHoursInDigits,
} from '#service/words/number-words.ts'
import { daysText } from '#shopdesk/products/day-discounts.ts'

export const DAY_NAMES = WEEKDAYS.tr.map(plainLetters)
/** The longer names first: "pazartesi", "pazar". */
export const WEEKDAY = DAY_NAMES.toSorted((one, other) => other.length - one.length).join('|')
const MONTH = plainLetters(MONTHS.tr).split(' ').map(beforeEnding).join('|')
/** Of each month three letters tell which it is, in both languages. */
export const MONTH_STARTS = plainLetters(`${MONTHS.tr} ${MONTHS.en}`)
  .split(' ')
  .map((name) => name.slice(0, 3))
/** "Bu" as in "bu aksam". */
const DAYS_AHEAD: Record<string, number> = { dun: -1, bugun: 0, bu: 0, yarin: 1, obur: 2 }
const USUAL_HOURS: Record<string, number> = { sabah: 9, 'ogleden sonra': 15, ogle: 12, aksam: 19, gece: 22 }

// The patterns are for a text of `plainLetters`.

/** "Pazar kahvaltısı" and "öğle menüsü" are names, but not "cuma cumartesi". */
const NOT_IN_NAME = String.raw`(?! \p{L}+(?<!rte)s[iu](?:n\p{L}*)?(?!\p{L}))`
const AT = String.raw`(?='? ?[dt][ae](?!\p{L}))`
const YEAR = String.raw`20[2-9]\d(?!\d| tl)`

const WAYS_TO_NAME_A_DAY = [
  '(?:bu )?(?<end>ay|hafta|yil)(?: ?sonu|(?<=yil)basi)(?=na kadar)',
  '(?<near>obur)(?:su)? gun|(?<near>dun|bugun|bu(?= (?:sabah|aksam|gece))|yarin)',
  `(?<count>\\d{1,2}|${NUMBER_WORD}) (?<unit>gun|hafta) sonra(?:ya|ki)?`,
  `(?<!efsane )(?:(?<week>haftaya|(?:gelecek|onumuzdeki)(?: hafta)?|bu) )?(?<weekday>${WEEKDAY}|hafta ?sonu)${NOT_IN_NAME}`,
  `(?<!\\d ?[-–] ?)(?<date>[0-3]?\\d)(?: (?<month>${MONTH})(?: (?<year>${YEAR}))?(?: (?:${WEEKDAY}))?|(?= (?:ile|ve) \\d{1,2} (?<month>${MONTH})))`,
  // "15.04'te", but "9.10'da" may be an hour.
  `(?<date>[0-3]?\\d)[./](?:(?<month>0?[1-9]|1[0-2])[./](?<year>${YEAR})|(?<month>0?[1-46-9]|5|1[12]|(?<=[23]\\d[./])(?:05|10))'? ?[dt][ae])`,
  // "14.02'ye kadar" and "14/02 tarihine", but "%2.5'e kadar" is none.
  `(?<date>[0-3]?\\d)[./](?<month>0[1-46-9]|1[12]|(?<=[23]\\d[./])(?:05|10))(?=[' ]?y?[ae] kadar| tarihi)`,
  `(?<month>${MONTH})(?: ayi)? sonu(?=na kadar)`,
  `(?:(?:(?<week>gelecek|onumuzdeki|bu) )?ayin|(?<month>${MONTH})(?: ayin)?'?[iu]n) (?<date>[0-3]?\\d)(?:'? ?s?[iu]n?)?`,
  // The second of "ayın 10'unda ve 20'sinde".
  `(?<=(?:ay|${MONTH})'?[iu]n(?:in)? \\d{1,2}'?[iusndea]+ (?:(?:ve|ile) )?)(?<later>[0-3]?\\d)'?s?[iu]n?`,
  '(?:haftaya|(?:gelecek|onumuzdeki) hafta)(?<!%\\d.*)(?!.*%\\d)',
].join('|')
/** As in "cumaya", "15 mayis'ta", "yarinki" and "pazar gunune". */
const DAY_ENDING = "(?: gunu| tarihi(?=n))?(?:'?[yn]?(?<ending>[ae]|[dt][ae]n?|k[iu]))?(?! (?:sonra|once))"
export const DAY = new RegExp(`(?<![\\p{L}\\d.])(?:${WAYS_TO_NAME_A_DAY})${DAY_ENDING}(?!\\p{L})`, 'gu')

const ENGLISH_MONTH = MONTHS.en
  .toLowerCase()
  .replace(/(?<=\b\w{3})\w+/g, '(?:$&)?')
  .replaceAll(' ', '|')
const [IN_MONTH, NUMBER] = [`(?<month>${ENGLISH_MONTH}|sept)`, '(?<date>[0-3]?\\d)(?:st|nd|rd|th)?']
/** "14 February", "14th of Feb" and "Feb 14, 2027", but not "sizes 1 and 2 may vary" or "3 May Street". */
export const ENGLISH_DATE = new RegExp(
  `(?<![\\p{L}\\d.])(?:${NUMBER}(?: of)? ${IN_MONTH}|${IN_MONTH} ${NUMBER})(?:,? (?<year>${YEAR}))?(?![\\p{L}\\d]|(?<=may) \\p{L}| (?:street|avenue|square|(?:19|20)\\d\\d))`,
  'gu',
)

/** Nor a name that has one: "iphone 15 de". */
const NO_NUMBER_BEFORE = `(?<![\\p{L}\\d%.,/]|(?:${NUMBERED}) )`
const DAYTIMES = Object.keys(USUAL_HOURS).join('|')
const HOUR = '(?<hour>[01]?\\d|2[0-3])(?!\\d)'
const WAYS_TO_NAME_AN_HOUR = [
  `(?:saat |(?<=(?:${DAYTIMES}|${DAY_NAMES.join('|')}|bugun|yarin)n? ))${HOUR}(?:[:. ](?<minute>[0-5]\\d)(?!\\d)|(?= (?:gibi|paylas)))`,
  `${HOUR}(?::(?<minute>[0-5]\\d)|\\.(?<minute>00|15|[2-5][05])${AT}|\\.(?<minute>[03]0)(?= paylas))(?!\\d)`,
  `saat ${HOUR}|${HOUR}${AT}`,
].join('|')
export const CLOCK = new RegExp(
  `${NO_NUMBER_BEFORE}(?:${WAYS_TO_NAME_AN_HOUR})(?:'? ?[dt][ae](?!\\p{L})| gibi)?`,
  'gu',
)
/** Not "geçen". */
export const DAYTIME = new RegExp(
  `(?<!\\p{L})(?:bu )?(${DAYTIMES})(?:[ia](?: dogru)?|(?<=ogle)ne?|leyin| ?ustu)?(?: erken(?:den)?)?(?!\\p{L})${NOT_IN_NAME}`,
  'gu',
)
/** "İki günde", "5 iş günü", "ertesi gün". */
export const DURATION = anyOf(
  `(?:(?<!\\d)\\d+|${NUMBER_WORD}|birkac|yarim|ayni|ertesi) ?(?:is )?(?:(?:saat|gun|dakika|hafta|yil)\\p{L}*|(?:dk|ay)(?:l[iu]k|[dt]?[ae]|[iu])?)`,
)
/** Also "perşembe" and "19.00’da". */
export const TIME = anyOf(DURATION.source, ...[DAY, DAYTIME, CLOCK].map(({ source }) => source))

/** A time that is not surely understood: "ay sonunda", "bayramdan sonra", "anneler günü için", "9.10'da", "cmt". */
const UNCLEAR = new RegExp(
  [
    `(?<!\\p{L})(?:\\p{L}+l[ae]r gunu|\\p{L}+ bayrami|bayram|yilbasi(?: gecesi)?|efsane cuma|arife(?: gunu)?|yeni yil|(?:bayram|yeni yil)in \\p{L}+ gunu)(?:n?[dt][ae]n?|n?[ae]| icin|(?<=gecesi|gunu)(?= ?,| paylas))(?!\\p{L}| ozel)(?: (?:(?:${NUMBER_WORD}|\\d+) gun )?once)?`,
    `(?<!\\p{L})(?:(?:${NUMBER_WORD}|(?<!\\d)\\d+|yarim) )?(?:saat|dakika|gun|hafta|ay|yil)\\p{L}* (?:son|once|bas|orta|ic|ilk|boy)\\p{L}*`,
    String.raw`(?<!\p{L})(?:(?:gelecek|onumuzdeki) (?:ay|yil)|seneye|pzt|crs|prs|cmt|her(?: gun| hafta| ay|(?= ?,))|itibaren|baslayarak|(?:hemen|simdi)(?= paylas|$)|\p{L}+[dt][ae]n (?:sonra|once))(?!\p{L})`,
    String.raw`${NO_NUMBER_BEFORE}(?:\d+(?:[:./]\d+)?'? ?(?:[dt]|y?)[ae](?!\p{L})|\d+:\d+|\d+ ?[-–] ?\d+ (?:${MONTH})\p{L}*)`,
  ].join('|'),
  'gu',
)

/** What else is said, and whether one of its times was unclear. */
export function withoutTimes(said: string): { rest: string; isUnclear: boolean } {
  const inDigits = withHoursInDigits(said)
  const left = [CLOCK, DAY, DAYTIME].reduce((some, words) => replacePlain(some, words, () => ','), inDigits)
  const rest = replacePlain(left, UNCLEAR, () => ',')
  return { rest, isUnclear: rest !== left }
}

/** The day that was found by `DAY`, or by a pattern with groups of the same names. */
export function dayOf({ groups = {} }: RegExpExecArray, today: string, before = today): string | undefined {
  const { end, near, count, unit, week, weekday, later, month, year } = groups
  const date = groups.date ?? later ?? (month && '31')
  if (end === 'hafta') return addDays(mondayOf(today), 6)
  if (end) return end === 'ay' ? addDays(firstOfMonth(today, 1), -1) : `${today.slice(0, 4)}-12-31`
  if (near) return addDays(today, DAYS_AHEAD[near]!)
  if (count) return addDays(today, valueOf(count) * (unit === 'gun' ? 1 : 7))
  if (date) {
    const named = (MONTH_STARTS.indexOf(month?.slice(0, 3) ?? '') % 12) + 1 || Number(month)
    const nextMonth = week && week !== 'bu' && firstOfMonth(today, 1)
    const from = year ? `${year}-01-01` : nextMonth || (later ? before : today)
    // "31 Nisan" is the last of April, and so is its end.
    const days = Array.from({ length: 13 }, (_, ahead) => {
      const [first, next] = [firstOfMonth(from, ahead), firstOfMonth(from, ahead + 1)]
      return [addDays(first, Number(date) - 1), addDays(next, -1)].toSorted()[0]!
    })
    return days.find((day) => day >= from && (!named || Number(day.slice(5, 7)) === named))
  }
  // "Haftaya" alone is this day next week. Only a discount may be for all of it.
  if (!weekday) return addDays(today, 7)

  const place = DAY_NAMES.indexOf(weekday.startsWith('hafta') ? 'cumartesi' : weekday)
  if (week?.includes('hafta')) return addDays(mondayOf(today), 7 + place)
  const ahead = (place - weekdayOf(before) + 7) % 7
  // Said on a Friday, "gelecek cuma" is not today.
  return addDays(before, ahead === 0 && week && week !== 'bu' ? 7 : ahead)
}

/** Takes the days of a text in their order. Of "pazartesi salı" the second comes after the first, on a Tuesday too. */
function dayReader(today: string) {
  let last = { day: today, end: 0 }
  return (found: RegExpExecArray) => {
    const day = dayOf(found, today, found.index - last.end <= ' hem '.length ? last.day : today)
    last = { day: day ?? today, end: found.index + found[0].length }
    return day
  }
}

export function readDays(plain: string, today: string): string[] {
  const read = dayReader(today)
  return [...new Set([...plain.matchAll(DAY)].flatMap((found) => read(found) ?? []))]
}

/** "Salı-cumartesi", "salıdan pazara". */
const FROM_TO = new RegExp(`(${WEEKDAY})(?:'?d[ae]n ?| ?[-–] ?)(${WEEKDAY})`, 'g')

/** In `plainLetters`, with the names of all days that are meant each week, and "9.30" for "9:30". */
export function withDaysNamed(text: string): string {
  const letters = plainLetters(withFiguresInDigits(text))
  const named = letters.match(new RegExp(WEEKDAY, 'g')) ?? ([] as string[])
  const today = weekdayOf(turkeyDay(Date.now()))
  return letters
    .replace(/haric(?: her gun)?/g, 'kapali, diger gunler')
    .replace(/diger gun\p{L}*/gu, DAY_NAMES.filter((name) => !named.includes(name)).join(' '))
    .replace(/hafta ?ici(?: her gun)?/g, 'pazartesi-cuma')
    .replace(/her gun/g, 'pazartesi-pazar')
    .replace(/hafta ?sonu/g, 'cumartesi-pazar')
    .replace(/(?<!\p{L})bugun/gu, DAY_NAMES[today]!)
    .replace(/(?<!\p{L})yarin/gu, DAY_NAMES[(today + 1) % 7]!)
    .replace(FROM_TO, (_, first: string, last: string) => {
      const [start, end] = [DAY_NAMES.indexOf(first), DAY_NAMES.indexOf(last)]
      return DAY_NAMES.filter((_name, day) => (day - start + 7) % 7 <= (end - start + 7) % 7).join(' ')
    })
    .replace(/(?<=\d):(?=\d\d)/g, '.')
}

/** How long a discount lasts, as in "bugüne özel", "3 günlüğüne", "pazara kadar". It is no part of a product's name. */
export const SPAN = new RegExp(
  `(?<![\\p{L}\\d])(?:(?<count>\\d{1,2}|${NUMBER_WORD}) gun(?:lu[kg]\\p{L}*)?(?! (?:sonra|once))|bu (?:hafta|ay)(?! ?son)|(?:bu )?(?:ay sonu|yilbasi)na(?= kadar)|\\d+ ?[-–] ?\\d+ (?:${MONTH})|ile|arasi(?:nda)?|bugunden itibaren|sadece|yalniz(?:ca)?|ozel|kadar|boyunca|gecerli)(?!\\p{L})`,
  'gu',
)
const RANGE = new RegExp(`kadar|(?:[-–]|ile) ?\\d{1,2}(?:'| (?:${MONTH}))|[dt][ae]n (?:${WEEKDAY}|\\d)`)

/** Each day that something lasts: "cuma ve cumartesi", "cumadan pazara", "3 gün", "bu hafta", "hafta sonuna kadar". */
export function readDaySpan(said: string, today: string): string[] {
  const plain = plainLetters(said).replace(/(?<!\d)(\d+) ?[-–] ?(?=\d+ (\p{L}+))/u, '$1 $2 ile ')
  const days = readDays(plain.replace('bugunden itibaren', ''), today)
  const [count = ''] = [...plain.matchAll(SPAN)].flatMap(({ groups }) => groups!.count ?? [])
  const length = /hafta ?sonu(?!na kadar)/.test(plain) ? 2 : valueOf(count)
  if (!length && !RANGE.test(plain)) return days
  const start = days.length === 1 && RANGE.test(plain) ? today : (days[0] ?? today)
  const last = addDays(days.at(-1) ?? today, Math.max(0, length - 1))
  // On 10 March, "8–12 Mart" has begun. What names a year may be over.
  const first = [start, today].find((day) => day <= last) ?? last
  return Array.from({ length: daysBetween(first, last) + 1 }, (_, ahead) => addDays(first, ahead))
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
function readTimeOfDay(plain: string): string | undefined {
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
  // What is offered "cumaya kadar" is told before.
  const plain = texts.map((text) => plainLetters(withHoursInDigits(text)).replace(/(?<!\S)\S+ kadar/g, ''))
  const days = plain.map((text) => readDays(text, today)).find(({ length }) => length > 0)
  const time = plain.map(readTimeOfDay).find(Boolean)
  const hasTwoHours = [CLOCK, DAYTIME].some((hours) => (plain[0]?.match(hours) ?? []).length > 1)
  const isOpen = hasTwoHours || withoutTimes(days ? texts[0]! : texts.join(', ')).isUnclear
  return days || time || isOpen ? (days ?? [undefined]).map((day) => ({ day, time, isOpen })) : []
}

const ENDINGS: Record<string, string> = { e: ' gününe', den: ' gününden', ki: ' günkü', ku: ' günkü' }
const TOLD_DAY = new RegExp(`(?<!her )${DAY.source}(?!(?: ve (?:${WEEKDAY}))* gunleri)`, 'gu')
/** "Bugün", "yarına" and "bu sabah": in the notes of a product other days may mean each week. */
export const NEAR_DAY = new RegExp(`(?=dun|bugun|yarin|bu (?:sabah|aksam|gece))${DAY.source}`, 'gu')

/** A post is read later, so it names the date for "yarın". What comes each week stays: "Pazar günleri kapalıyız". */
export function withDates(said: string, today: string, named = TOLD_DAY): string {
  const read = dayReader(today)
  return replacePlain(said, named, (found) => {
    const { end, near, count, later, date = later, weekday, year, ending = '' } = found.groups!
    const day = read(found)
    // "Haftaya kapalıyız" is no one day, and a date with its year says all.
    const isOneDay = end ?? near ?? count ?? date ?? weekday
    if (!day || !isOneDay || year) return said.slice(found.index).slice(0, found[0].length)
    const told = weekday?.startsWith('hafta') ? [day, addDays(day, 1)] : [day]
    return daysText(told, 'tr') + (ENDINGS[ending.replace('a', 'e').replace('t', 'd')] ?? '')
  })
}
