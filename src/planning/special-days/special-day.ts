import { isRecord } from '#core/config/is-record.ts'
import { addDays, isDay } from '#locale/dates.ts'
import {
  dateOf,
  FIXED_SPECIAL_DAYS,
  HIJRI_SPECIAL_DAYS,
  type Occasion,
  WEEKDAY_SPECIAL_DAYS,
} from './built-in-days.ts'
import { hijriDatesInYear } from './hijri.ts'

/** An occasion in one year. */
export interface SpecialDay extends Occasion {
  date: string
}

/** A day that the staff added. */
export interface AdminSpecialDay {
  id: string
  date: string
  /** It comes every year, whichever year its date names. */
  yearly: boolean
  title: string
  /** Empty when it is for every business. */
  sector: string
  text: string
}

export const ADMIN_SPECIAL_DAYS_PATH = '/api/special-days'

/** A day on which nothing is sold. */
export const isRemembrance = ({ key }: Pick<SpecialDay, 'key'>) => key === '10kasim' || key === '15temmuz'

const byDate = (one: SpecialDay, other: SpecialDay) =>
  one.date.localeCompare(other.date) || one.key.localeCompare(other.key)

const inYear = (year: number) => (day: SpecialDay) => day.date.startsWith(`${year}-`)

export function specialDaysOfYear(year: number): SpecialDay[] {
  // An eve on 31 December belongs to a feast of the next year.
  const religious = HIJRI_SPECIAL_DAYS.flatMap(([month, day, offset, occasion]) =>
    (offset < 0 ? [year, year + 1] : [year])
      .flatMap((scanned) => hijriDatesInYear(scanned, month, day))
      .map((date) => ({ ...occasion, date: addDays(date, offset) })),
  )
  return [
    ...FIXED_SPECIAL_DAYS.map(([month, day, occasion]) => ({ ...occasion, date: dateOf(year, month, day) })),
    ...WEEKDAY_SPECIAL_DAYS.map(([dateIn, occasion]) => ({ ...occasion, date: dateIn(year) })),
    ...religious.filter(inYear(year)),
  ].sort(byDate)
}

/** An entry that cannot be used is dropped alone. */
export function parseAdminSpecialDays(answer: unknown): AdminSpecialDay[] {
  const items: unknown[] = isRecord(answer) && Array.isArray(answer.items) ? answer.items : []
  return items.filter(isRecord).flatMap(({ id, date, yearly, title, sector, text }) => {
    if (typeof id !== 'string' || typeof title !== 'string' || typeof text !== 'string') return []
    if (typeof date !== 'string' || !/^\d{4}-\d\d-\d\d$/.test(date)) return []
    return {
      id,
      date,
      yearly: yearly === true,
      title,
      sector: typeof sector === 'string' ? sector : '',
      text,
    }
  })
}

/** Those that apply to a business with these topics. A date that the year does not have is left out. */
export function adminSpecialDaysForYear(items: AdminSpecialDay[], year: number, topics = ''): SpecialDay[] {
  const lowerTopics = topics.toLocaleLowerCase('tr')
  return items
    .filter(({ sector }) => lowerTopics.includes(sector.toLocaleLowerCase('tr')))
    .map(({ id, date, yearly, title, text }): SpecialDay => ({
      key: `admin-${id}`,
      date: yearly ? `${year}${date.slice(4)}` : date,
      tr: title,
      en: title,
      kind: 'commercial',
      briefTr: text,
      briefEn: text,
    }))
    .filter(inYear(year))
    .filter(({ date }) => isDay(date))
}

/** From today to so many days later, both included; a year ahead at most. */
export function upcomingSpecialDays(
  today: string,
  days = 60,
  staffDays: AdminSpecialDay[] = [],
  topics = '',
): SpecialDay[] {
  const thisYear = Number(today.slice(0, 4))
  const end = addDays(today, days)
  return [thisYear, thisYear + 1]
    .flatMap((year) => [...specialDaysOfYear(year), ...adminSpecialDaysForYear(staffDays, year, topics)])
    .filter(({ date }) => date >= today && date <= end)
    .sort(byDate)
}
