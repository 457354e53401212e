/*
 * Reads the shop's accounts and the platforms' statuses for the channel step, and rewrites the
 * draft's selection through `keepUpSelection` when one of them or the media kind changes.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo } from 'react'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { clearConnectReturn, readConnectReturn } from '#connections/connect.ts'
import { expiredPlatformsOf } from '#connections/expiry.ts'
import { usePlatformStatuses } from '#connections/platform-status-query.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { tellConnected } from '#connections/tell-connected.ts'
import type { MediaKind } from '#core/config/platforms.ts'
import { connectedPlatformsOf, keepUpSelection } from './selection.ts'

/** The shop's accounts and the platforms' statuses; the draft's selection is kept in step with both. */
export function useChannels(mediaKind: MediaKind) {
  const connections = useQuery(connectionsQuery())
  const statuses = usePlatformStatuses()
  const { data, dataUpdatedAt } = connections
  // Memoised because the effect depends on it: a new list on each render would run the effect each
  // time.
  const expired = useMemo(() => expiredPlatformsOf(data ?? [], dataUpdatedAt), [data, dataUpdatedAt])

  useEffect(() => {
    // Before the accounts are there, an empty list would drop every selected channel.
    if (!data) return
    const connected = connectedPlatformsOf(data)
    const remembered = readConnectReturn()
    const returned = connected.find((id) => id === remembered && !expired.includes(id))
    if (returned) {
      // Forgotten once used, or a later run would add the platform again after the person has
      // taken it off.
      clearConnectReturn()
      void tellConnected(returned)
    }
    changeDraft(keepUpSelection(currentDraft(), { mediaKind, connected, expired, statuses, returned }))
  }, [data, expired, statuses, mediaKind])

  return { connections, expired, statuses }
}
