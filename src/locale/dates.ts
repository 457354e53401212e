/**
 * Times are shown and typed in Turkey time, wherever the device is. Two forms cross borders: the ISO instant
 * and wall text (`YYYY-MM-DDTHH:MM`). Never hand wall text to `new Date`, which reads it in the device's zone.
 */

/** Turkey has kept UTC+3 all year since September 2016. */
export const TURKEY_OFFSET_MS = 3 * 60 * 60 * 1000
export const DAY_MS = 24 * 60 * 60 * 1000

/** A date, an ISO text, wall text or milliseconds since the epoch. */
export type Time = Date | string | number

const EMPTY_MARK = '—'
const SHORT_MONTHS = ['Oca', 'Şub', 'Mar', 'Nis', 'May', 'Haz', 'Tem', 'Ağu', 'Eyl', 'Eki', 'Kas', 'Ara']
const LAST_YEAR = 9999
const WALL_TEXT = /^\d{4}-\d\d-\d\dT\d\d:\d\d(?::\d\d(?:\.\d+)?)?$/

const ISTANBUL = new Intl.DateTimeFormat('en-GB', {
  timeZone: 'Europe/Istanbul',
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  // `hour12: false` would call midnight "24".
  hourCycle: 'h23',
})

function wallClock(date: Date) {
  const parts = ISTANBUL.formatToParts(date)
  const part = (type: Intl.DateTimeFormatPartTypes) => parts.find((one) => one.type === type)?.value ?? '00'
  return {
    year: part('year').padStart(4, '0'),
    month: part('month'),
    day: part('day'),
    time: `${part('hour')}:${part('minute')}`,
  }
}

/** The day in Turkey on which an instant falls, as `YYYY-MM-DD`. */
export function turkeyDay(instant: Date | number): string {
  return new Date(Number(instant) + TURKEY_OFFSET_MS).toISOString().slice(0, 10)
}

/** The ISO instant of wall text; null for any other text, and for a day that the calendar does not have. */
export function wallToInstant(wall: string): string | null {
  if (!WALL_TEXT.test(wall)) return null
  const date = new Date(`${wall}+03:00`)
  // Engines roll 30 February over into March.
  return !Number.isNaN(date.getTime()) && wall.startsWith(turkeyDay(date)) ? date.toISOString() : null
}

/** Null for what is empty or no time. A text without an offset is Turkey time. */
export function readTime(value: Time | null | undefined): Date | null {
  const instant = typeof value === 'string' && WALL_TEXT.test(value) ? wallToInstant(value) : value
  if (!instant) return null
  const date = new Date(instant)
  // Instants are compared as text, and a longer year begins with a sign, which sorts before every other.
  return date.getUTCFullYear() <= LAST_YEAR ? date : null
}

/** Wall text, as a date-and-time field takes it; empty for what is no time. */
export function toDateTimeLocalValue(value: Time | null | undefined): string {
  const date = readTime(value)
  if (!date) return ''
  const { year, month, day, time } = wallClock(date)
  return `${year}-${month}-${day}T${time}`
}

/** "07.10.2026", on English screens too. */
export function formatDate(value: Time | null | undefined): string {
  const date = readTime(value)
  if (!date) return EMPTY_MARK
  const { year, month, day } = wallClock(date)
  return `${day}.${month}.${year}`
}

/** "07.10.2026 14:05", or in English "07/10/2026, 14:05". */
export function formatDateTime(value: Time | null | undefined, english = false): string {
  const date = readTime(value)
  if (!date) return EMPTY_MARK
  const { year, month, day, time } = wallClock(date)
  return english ? `${day}/${month}/${year}, ${time}` : `${day}.${month}.${year} ${time}`
}

/** "Bugün 00:10", "Dün 23:50", else "6 Eki 23:50". Turkish only. */
export function formatIstanbulDateTime(
  value: Time | null | undefined,
  now: Date | number = Date.now(),
): string {
  const date = readTime(value)
  if (!date) return EMPTY_MARK
  const { month, day, time } = wallClock(date)
  if (turkeyDay(date) === turkeyDay(now)) return `Bugün ${time}`
  if (turkeyDay(date) === turkeyDay(Number(now) - DAY_MS)) return `Dün ${time}`
  return `${Number(day)} ${SHORT_MONTHS[Number(month) - 1]} ${time}`
}
