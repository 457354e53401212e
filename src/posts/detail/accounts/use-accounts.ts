import { useQuery } from '@tanstack/react-query'
import { expiredPlatformsOf } from '#connections/expiry.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { useLacks } from '#connections/use-lacks.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { useRight } from '#core/session/use-right.ts'

export const ACCOUNTS_FAILED = defineTexts({
  tr: 'Bağlı hesaplar yüklenemedi.',
  en: 'Your connected accounts could not be loaded.',
})

/** The connected accounts. While they are not `known`, nothing may be said about what is connected. */
export function useAccounts() {
  const query = useQuery(connectionsQuery())
  const connections = query.data?.filter(({ oauth }) => oauth) ?? []
  const linked = connections.map(({ platform }) => platform)
  const expired = expiredPlatformsOf(connections, query.dataUpdatedAt)
  const known = query.data !== undefined
  const mayConnect = useRight('manage') !== 'no'
  return {
    linked,
    /** Linked, but the platform no longer accepts the permission. */
    expired,
    /** Nothing can go there until somebody connects it. */
    isBroken: (platform: PlatformId) => known && (!linked.includes(platform) || expired.includes(platform)),
    lacks: useLacks(),
    handleOf: (platform: PlatformId) => connections.find((one) => one.platform === platform)?.handle,
    known,
    /** A team member can only be told that the owner must connect an account. */
    mayConnect,
    failed: query.isLoadingError,
    query,
  }
}
