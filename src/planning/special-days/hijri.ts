import { addDays } from '#locale/dates.ts'

/** The first gives the days that Turkey publishes; the others are often a day late. */
const CALENDARS = ['islamic-umalqura', 'islamic-civil', 'islamic']

let chosen: Intl.DateTimeFormat | null | undefined

function formatterOn(calendar: string): Intl.DateTimeFormat | null {
  try {
    const options = { timeZone: 'UTC', day: 'numeric', month: 'numeric' } as const
    const formatter = new Intl.DateTimeFormat(`en-u-ca-${calendar}`, options)
    // An engine that lacks a calendar quietly takes another.
    return formatter.resolvedOptions().calendar === calendar ? formatter : null
  } catch {
    return null
  }
}

/** Null on an engine without any Islamic calendar. */
export function islamicCalendarFormatter(): Intl.DateTimeFormat | null {
  if (chosen === undefined) {
    chosen = CALENDARS.reduce<Intl.DateTimeFormat | null>((found, name) => found ?? formatterOn(name), null)
  }
  return chosen
}

const RAMADAN = '9'

/** Whether people fast on this day. */
export const isInRamadan = (day: string): boolean =>
  islamicCalendarFormatter()
    ?.formatToParts(new Date(day))
    .some(({ type, value }) => type === 'month' && value === RAMADAN) ?? false

interface HijriDay {
  date: string
  month: number
  day: number
}

const scannedYears = new Map<number, HijriDay[]>()

function scan(year: number): HijriDay[] {
  const formatter = islamicCalendarFormatter()
  if (!formatter) return []
  const days: HijriDay[] = []
  for (let date = `${year}-01-01`; date.startsWith(`${year}-`); date = addDays(date, 1)) {
    const parts = formatter.formatToParts(new Date(date))
    const part = (name: string) => Number(parts.find(({ type }) => type === name)?.value)
    days.push({ date, month: part('month'), day: part('day') })
  }
  return days
}

/** None, one or two, since the Islamic year is some eleven days shorter. */
export function hijriDatesInYear(year: number, month: number, day: number): string[] {
  const days = scannedYears.get(year) ?? scan(year)
  scannedYears.set(year, days)
  return days.filter((one) => one.month === month && one.day === day).map(({ date }) => date)
}
