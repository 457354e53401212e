import type { PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection } from '#core/session/account.ts'

/** The platform has refused the permission, or will: its last day has passed. */
export function hasExpired(
  { needsReconnect, tokenExpiresAt }: PlatformConnection,
  now = Date.now(),
): boolean {
  return needsReconnect || Date.parse(tokenExpiresAt ?? '') <= now
}

/** Whether something can go to the account at that time. */
export const isUsable = (account: PlatformConnection | undefined, at?: number): boolean =>
  account?.oauth === true && !hasExpired(account, at)

export function expiredPlatformsOf(connections: readonly PlatformConnection[], now: number): PlatformId[] {
  return connections.filter((one) => one.oauth && hasExpired(one, now)).map(({ platform }) => platform)
}

/** These let a permission be renewed for as long as it holds, and the service does so by itself. */
export const isRenewed = ({ platform }: PlatformConnection): boolean =>
  platform === 'instagram' || platform === 'threads'
