import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { addDays } from '#locale/dates.ts'
import { calendarItemsQuery } from '#planning/plan-items/queries.ts'
import { useSpecialDays } from '#planning/special-days/use-special-days.ts'

/** The special days from a week ago to two weeks ahead, and the days that have a plan item. */
export function useCalendarMarkers(today: string): Record<'special' | 'planned', Set<string>> {
  const specialDays = useSpecialDays(addDays(today, -7), 21)
  const items = useQuery(calendarItemsQuery()).data
  return useMemo(
    () => ({
      special: new Set(specialDays.map(({ date }) => date)),
      planned: new Set(items?.map(({ day }) => day)),
    }),
    [specialDays, items],
  )
}
