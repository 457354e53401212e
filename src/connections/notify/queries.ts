/*
 * Wraps the inbox operations for React Query. The mutation names the `notifications` topic as
 * changed, and the query names it as shown.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { readNotifications } from './notification.ts'
import { listNotifications, markNotificationsRead } from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    notifications: true
  }
}

export const notificationsQuery = () =>
  queryOptions({
    queryKey: ['inbox'],
    meta: { shows: ['notifications', 'anything'] },
    // An answer of unknown shape throws here, so the query fails and React Query keeps the items
    // it already had.
    queryFn: async () => readNotifications(await listNotifications()),
    staleTime: 30_000,
    refetchInterval: 60_000,
    refetchOnWindowFocus: true,
  })

/** No ids means all of them. */
export const markReadMutation = () =>
  mutationOptions({
    mutationFn: (ids: string[]) => markNotificationsRead({ data: { ids } }),
    meta: { changes: ['notifications'] },
    scope: { id: 'notifications' },
  })
