import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { markReadMutation, notificationsQuery } from './queries.ts'

/** Whoever opens a page has read the notices that lead there. What comes while it stays open still rings. */
export function useReadOnOpening(path: string): void {
  const client = useQueryClient()
  const { send } = useChange(markReadMutation(), { quiet: true })
  const readThem = useEffectEvent(async () => {
    // The bell may have asked a minute ago, and the page shows what has come since.
    const items = await client.fetchQuery({ ...notificationsQuery(), staleTime: 0 }).catch(() => [])
    const ids = items.flatMap(({ id, url, readAt }) =>
      !readAt && url && new URL(url, location.href).pathname === path ? id : [],
    )
    if (ids.length > 0) await send(ids)
  })
  useEffect(() => void readThem(), [])
}
