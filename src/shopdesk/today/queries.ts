import { queryOptions } from '@tanstack/react-query'
import { getDashboard, getTodayBoard } from './operations.ts'

/** A board stays open all day, while plans go out and the team sends posts in. */
const KEPT_CURRENT = { refetchInterval: 60_000, refetchOnWindowFocus: true }

export const todayBoardQuery = () =>
  queryOptions({
    queryKey: ['today-board'],
    meta: { shows: ['anything'] },
    queryFn: () => getTodayBoard(),
    ...KEPT_CURRENT,
  })

export const shopDashboardQuery = () =>
  queryOptions({
    queryKey: ['dashboard'],
    meta: { shows: ['anything'] },
    queryFn: () => getDashboard(),
    ...KEPT_CURRENT,
  })
