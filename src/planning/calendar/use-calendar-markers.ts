import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { mondayOf } from '#locale/dates.ts'
import { calendarItemsQuery } from '#planning/plan-items/queries.ts'
import { useSpecialDays } from '#planning/special-days/use-special-days.ts'

/** The special days of the shown week, whichever it is, and the days that have a plan item. */
export function useCalendarMarkers(anchor: string): Record<'special' | 'planned', Set<string>> {
  const specialDays = useSpecialDays(mondayOf(anchor), 6)
  const items = useQuery(calendarItemsQuery()).data
  return useMemo(
    () => ({
      special: new Set(specialDays.map(({ date }) => date)),
      planned: new Set(items?.map(({ day }) => day)),
    }),
    [specialDays, items],
  )
}
