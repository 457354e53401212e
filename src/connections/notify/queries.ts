import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { refresh } from '#core/session/queries.ts'
import { readNotifications } from './notification.ts'
import { listNotifications, markNotificationsRead } from './operations.ts'

export const notificationsQuery = () =>
  queryOptions({
    queryKey: ['inbox'],
    queryFn: async () => readNotifications(await listNotifications()),
    staleTime: 30_000,
    refetchInterval: 60_000,
    refetchOnWindowFocus: true,
  })

/** No ids means all of them. */
export const markReadMutation = () =>
  mutationOptions({
    mutationFn: (ids: string[]) => markNotificationsRead({ data: { ids } }),
    async onSuccess(_answer, _ids, _result, { client }) {
      // A first reading that is still on its way knows nothing of this, and a refresh alone would wait for it.
      await client.cancelQueries(notificationsQuery())
      await refresh(client, notificationsQuery())
    },
  })
