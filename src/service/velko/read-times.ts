import { addDays, formatDay, mondayOf, WEEKDAYS, weekdayOf } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'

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
