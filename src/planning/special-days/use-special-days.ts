import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { growthAccessQuery } from '#business/queries.ts'
import { adminSpecialDaysQuery } from './queries.ts'
import { type SpecialDay, upcomingSpecialDays } from './special-day.ts'

/** The built-in days at once; the staff's days for this shop join them when they have been read. */
export function useSpecialDays(from: string, days: number): SpecialDay[] {
  const staffDays = useQuery(adminSpecialDaysQuery()).data
  const topics = useQuery(growthAccessQuery()).data?.topics
  return useMemo(() => upcomingSpecialDays(from, days, staffDays, topics), [from, days, staffDays, topics])
}
