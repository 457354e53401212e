import { addDays, formatDay, mondayOf, WEEKDAYS, weekdayOf } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'

const DAY_NAMES = WEEKDAYS.tr.map(plainLetters)
const MONTHS = 'ocak|subat|mart|nisan|mayis|haziran|temmuz|agustos|eylul|ekim|kasim|aralik'
const DAYS_AHEAD: Record<string, number> = {
  bugun: 0,
  'bu aksam': 0,
  yarin: 1,
  'obur gun': 2,
  'yarindan sonra': 2,
}
const USUAL_TIMES: Record<string, string> = { sabah: '09:00', ogle: '12:00', aksam: '19:00', gece: '22:00' }

/** The patterns are for a text of `plainLetters`. */
export const DAY = new RegExp(
  String.raw`(?<![\p{L}\d])(?:(yarindan sonra|obur gun|bugun|bu(?= aksam)|yarin)|(?:(haftaya|gelecek|bu) )?(pazartesi|cumartesi|sali|carsamba|persembe|cuma|pazar|hafta ?sonu)|(\d{1,2} (?:${MONTHS}))|ayin (\d{1,2})(?:'?s?[iu]n)?|haftaya)(?:'?(?:y?[ae]|[dt][ae]|ki)| gunu(?:ne)?)?(?!\p{L})`,
  'gu',
)
export const REFUSED_DAY = new RegExp(`${DAY.source} (?:degil|yerine)`, 'gu')
export const CLOCK =
  /(?<![\p{L}\d%.,])(?:saat (\d{1,2})(?:[:.](\d\d))?|(\d{1,2})[:.](\d\d)(?! tl|\d)|(\d{1,2})(?='?[dt][ae](?!\p{L})))(?:'?[dt][ae])?/gu
export const DAYTIME = /(?<!\p{L})(sabah|ogle|aksam|gece)(?:i|n|den sonra|leyin)?(?!\p{L})/gu

function dayOf([, near, week, weekday, date, dayOfMonth]: RegExpExecArray, today: string) {
  if (near) return addDays(today, DAYS_AHEAD[near] ?? 0)
  if (date || dayOfMonth) {
    const year = Array.from({ length: 366 }, (_, ahead) => addDays(today, ahead))
    return year.find((day) =>
      date
        ? plainLetters(formatDay(day, 'tr', 'long')) === date.replace(/^0/, '')
        : Number(day.slice(-2)) === Number(dayOfMonth),
    )
  }
  if (!weekday) return addDays(today, 7)
  const place = DAY_NAMES.indexOf(weekday.startsWith('hafta') ? 'cumartesi' : weekday)
  if (week === 'haftaya') return addDays(mondayOf(today), 7 + place)
  return addDays(today, (place - weekdayOf(today) + 7) % 7 || (week === 'gelecek' ? 7 : 0))
}

export function readDays(plain: string, today: string): string[] {
  return [...new Set([...plain.matchAll(DAY)].flatMap((found) => dayOf(found, today) ?? []))]
}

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
  const [said, minute = '00'] = [...plain.matchAll(CLOCK)][0]?.slice(1).filter(Boolean) ?? []
  if (!said) return daytime && USUAL_TIMES[daytime]
  const hour = hourOf(said, daytime)
  const time = `${String(hour).padStart(2, '0')}:${minute}`
  return hour < 24 && Number(minute) < 60 ? time : undefined
}
