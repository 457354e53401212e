import type { QueryClient } from '@tanstack/react-query'
import { markNotificationsRead } from './operations.ts'
import { notificationsQuery } from './queries.ts'

/** Whoever opens a page has read the notices that lead there. What comes while it stays open still rings. */
export async function readOnOpening(client: QueryClient, path: string): Promise<void> {
  // The bell may have asked a minute ago, and the page shows what has come since.
  const items = await client.fetchQuery({ ...notificationsQuery(), staleTime: 0 })
  const ids = items.flatMap(({ id, url, readAt }) =>
    !readAt && url && new URL(url, location.href).pathname === path ? id : [],
  )
  if (ids.length === 0) return
  await markNotificationsRead({ data: { ids } })
  const readAt = new Date().toISOString()
  client.setQueryData(notificationsQuery().queryKey, (now) =>
    now?.map((item) => (ids.includes(item.id) ? { ...item, readAt } : item)),
  )
}
