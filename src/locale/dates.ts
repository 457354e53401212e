/**
 * Times are shown and typed in Turkey time, wherever the device is. Two forms cross borders: the ISO instant
 * and wall text (`YYYY-MM-DDTHH:MM`). Never hand wall text to `new Date`, which reads it in the device's zone.
 */

import type { Bilingual, Locale } from '#core/config/locale.ts'

export const MINUTE_MS = 60_000
export const HOUR_MS = 60 * MINUTE_MS
export const DAY_MS = 24 * HOUR_MS

/** Turkey has kept UTC+3 all year since September 2016. */
export const TURKEY_OFFSET_MS = 3 * HOUR_MS

/** A date, an ISO text, wall text, a day (`YYYY-MM-DD`) or milliseconds since the epoch. */
export type Time = Date | string | number

const EMPTY_MARK = '—'
const LAST_YEAR = 9999
const WALL_TEXT = /^\d{4}-\d\d-\d\dT\d\d:\d\d(?::\d\d(?:\.\d+)?)?$/

/** Monday first. The names are our own, since engines differ in theirs and server and page must agree. */
export const WEEKDAYS: Bilingual<string[]> = {
  tr: ['Pazartesi', 'Salı', 'Çarşamba', 'Perşembe', 'Cuma', 'Cumartesi', 'Pazar'],
  en: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'],
}
export const SHORT_WEEKDAYS: Bilingual<string[]> = {
  tr: ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz'],
  en: ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'],
}
export const MONTHS: Bilingual = {
  tr: 'Ocak Şubat Mart Nisan Mayıs Haziran Temmuz Ağustos Eylül Ekim Kasım Aralık',
  en: 'January February March April May June July August September October November December',
}
const NEAR_DAYS: Bilingual<string[]> = {
  tr: ['Dün', 'Bugün', 'Yarın'],
  en: ['Yesterday', 'Today', 'Tomorrow'],
}

/** Until then Turkey had winter time, which only the browser knows. */
const LAST_CLOCK_CHANGE = Date.UTC(2016, 2, 27, 1)

/** By hand where it can be: the first time that a browser formats takes a cheap phone a tenth of a second. */
function wallText(date: Date): string {
  const text =
    date.getTime() >= LAST_CLOCK_CHANGE
      ? new Date(date.getTime() + TURKEY_OFFSET_MS).toISOString()
      : date.toLocaleString('sv-SE', { timeZone: 'Europe/Istanbul' }).replace(' ', 'T').padStart(19, '0')
  return text.slice(0, 16)
}

function wallClock(date: Date) {
  const text = wallText(date)
  return { year: text.slice(0, 4), month: text.slice(5, 7), day: text.slice(8, 10), time: text.slice(11) }
}

/** The day in Turkey on which an instant falls, as `YYYY-MM-DD`. */
export function turkeyDay(instant: Date | number): string {
  return new Date(Number(instant) + TURKEY_OFFSET_MS).toISOString().slice(0, 10)
}

export function turkeyHour(instant: Date | number): number {
  return new Date(Number(instant) + TURKEY_OFFSET_MS).getUTCHours()
}

/** Whether the text is `YYYY-MM-DD` and the calendar has that day. */
export function isDay(text: string): boolean {
  return wallToInstant(`${text}T12:00`) !== null
}

/** Whether the text is a time of the day, `HH:MM`. */
export const isDayTime = (text: string) => /^(?:[01]\d|2[0-3]):[0-5]\d$/.test(text)

/** The day so many days after another. */
export function addDays(day: string, days: number): string {
  return turkeyDay(Date.parse(day) + days * DAY_MS)
}

/** Negative when `to` is the earlier day. */
export function daysBetween(from: string, to: string): number {
  return (Date.parse(to) - Date.parse(from)) / DAY_MS
}

/** Of a day: 0 for Monday to 6 for Sunday. */
export function weekdayOf(day: string): number {
  return (new Date(day).getUTCDay() + 6) % 7
}

export function mondayOf(day: string): string {
  return addDays(day, -weekdayOf(day))
}

/** The first day of the month in which a day lies, or of the month so many months later. */
export function firstOfMonth(day: string, monthsLater = 0): string {
  const date = new Date(day)
  return turkeyDay(date.setUTCMonth(date.getUTCMonth() + monthsLater, 1))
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
  return date ? wallText(date) : ''
}

/** "07.10.2026", on English screens too. */
export function formatDate(value: Time | null | undefined): string {
  const date = readTime(value)
  if (!date) return EMPTY_MARK
  const { year, month, day } = wallClock(date)
  return `${day}.${month}.${year}`
}

/** "07.10.2026 14:05", or in English "07/10/2026, 14:05". */
export function formatDateTime(value: Time | null | undefined, locale: Locale = 'tr'): string {
  const date = readTime(value)
  if (!date) return EMPTY_MARK
  const { year, month, day, time } = wallClock(date)
  return locale === 'en' ? `${day}/${month}/${year}, ${time}` : `${day}.${month}.${year} ${time}`
}

/** "14:05". */
export function formatTime(value: Time | null | undefined): string {
  const date = readTime(value)
  return date ? wallClock(date).time : EMPTY_MARK
}

/** A full hour of the day: "09:00". */
export const formatHour = (hour: number) => `${String(hour).padStart(2, '0')}:00`

type DayStyle = 'short' | 'long' | 'year' | 'weekday' | 'shortWeekday' | 'month'

/**
 * A day in words: `short` "26 Ara", `long` "26 Aralık", `year` "26 Aralık 2026", `weekday` "26 Aralık Cumartesi",
 * `shortWeekday` "26 Aralık Cmt", `month` "Aralık 2026". In English the weekday comes first.
 * Without a style it is `short`, or `year` for a day that is far away.
 */
export function formatDay(
  value: Time | null | undefined,
  locale: Locale,
  style: DayStyle = nearOrYear(value),
): string {
  const date = readTime(value)
  if (!date) return EMPTY_MARK
  const { year, month, day } = wallClock(date)
  const monthName = MONTHS[locale].split(' ')[Number(month) - 1] ?? ''
  const long = `${Number(day)} ${monthName}`
  if (style === 'short') return `${Number(day)} ${monthName.slice(0, 3)}`
  if (style === 'long') return long
  if (style === 'year') return `${long} ${year}`
  if (style === 'month') return `${monthName} ${year}`
  const weekday = (style === 'weekday' ? WEEKDAYS : SHORT_WEEKDAYS)[locale][weekdayOf(turkeyDay(date))]
  return locale === 'en' ? `${weekday} ${long}` : `${long} ${weekday}`
}

/** "26 Ara 18:00", far away "26 Aralık 2028 18:00", or with another style of the day. */
export function formatDayTime(value: Time | null | undefined, locale: Locale, style?: DayStyle): string {
  return readTime(value) ? `${formatDay(value, locale, style)} ${formatTime(value)}` : EMPTY_MARK
}

/** "Dün 23:50", "Bugün 00:10", "Yarın 15:00", else "6 Eki 23:50". */
export function formatIstanbulDateTime(
  value: Time | null | undefined,
  locale: Locale,
  now: Date | number,
): string {
  const date = readTime(value)
  const nearDay = date && NEAR_DAYS[locale][daysBetween(turkeyDay(now), turkeyDay(date)) + 1]
  return nearDay ? `${nearDay} ${formatTime(date)}` : formatDayTime(date, locale, 'short')
}

const HALF_A_YEAR_MS = 183 * DAY_MS

/** The style for a day: this one, or with the year when it is so far away that it could be mistaken. */
export function nearOrYear(
  value: Time | null | undefined,
  near: DayStyle = 'short',
  now: Date | number = Date.now(),
): DayStyle {
  return Math.abs(Number(readTime(value)) - Number(now)) > HALF_A_YEAR_MS ? 'year' : near
}

/** "Yarın 10:00", "30 Ara 08:00" or, far away, "30 Aralık 2028 08:00". */
export function formatWhen(value: Time | null | undefined, locale: Locale, now: Date | number): string {
  const style = nearOrYear(value, 'short', now)
  return style === 'year' ? formatDayTime(value, locale, style) : formatIstanbulDateTime(value, locale, now)
}

/** How long ago: "şimdi", "5 dk", "3 sa", "2 g". Empty for a time that cannot be read. */
export function relativeTimeShort(time: Time, locale: Locale, now: number): string {
  const date = readTime(time)
  if (!date) return ''
  const english = locale === 'en'
  const minutes = Math.round((now - date.getTime()) / MINUTE_MS)
  if (minutes < 1) return english ? 'now' : 'şimdi'
  if (minutes < 60) return english ? `${minutes}m` : `${minutes} dk`
  const hours = Math.round(minutes / 60)
  if (hours < 24) return english ? `${hours}h` : `${hours} sa`
  const days = Math.round(hours / 24)
  return english ? `${days}d` : `${days} g`
}
