import { addDays, turkeyDay, weekdayOf } from '#locale/dates.ts'
import { anyOf } from '#locale/letters.ts'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { DAY_NAMES, readDays, WEEKDAY } from '#service/velko/read-times.ts'

/** Under its eve, for how many days after that a shop may be closed, and what people call it in `plainLetters`. */
const FEASTS: Record<string, { days: number; name: RegExp }> = {
  'yilbasi-gecesi': { days: 1, name: anyOf(String.raw`(?:yilbasi|yeni yil)\p{L}*`) },
  'ramazan-arife': {
    days: 3,
    name: anyOf(String.raw`(?:(?:ramazan|seker) |(?<!kurban ))bayram\p{L}*|arife\p{L}*`),
  },
  'kurban-arife': {
    days: 4,
    name: anyOf(String.raw`(?:kurban |(?<!(?:ramazan|seker) ))bayram\p{L}*|arife\p{L}*`),
  },
}
export const FEAST_NAMES = Object.values(FEASTS).map(({ name }) => name)

/** "Hafta içi 9–18 açığız" tells nothing of a Saturday. */
const naming = (day: string) =>
  new RegExp(`^(?!.*(?:${WEEKDAY}))|${DAY_NAMES[weekdayOf(day)]}(?!r?tesi)`, 's')

/**
 * What a reply about the hours has to name: the feasts of today and of the days that a question names, the next that it
 * calls by name, and those days of the week.
 */
export function daysToName(letters: string): RegExp[] {
  const today = turkeyDay(Date.now())
  const asked = readDays(letters, today)
  const days = [today, ...asked]
  const coming = upcomingSpecialDays(addDays(today, -4), 371).flatMap(({ key, date: eve }) => {
    const feast = FEASTS[key]
    return feast && addDays(eve, feast.days) >= today ? { ...feast, eve, end: addDays(eve, feast.days) } : []
  })
  const named = coming.find(({ name }) => name.test(letters))
  const feasts = coming.filter(
    (feast) => feast === named || days.some((day) => day >= feast.eve && day <= feast.end),
  )
  return [...feasts.map(({ name }) => name), ...asked.map(naming)]
}
