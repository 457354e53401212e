import type { PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection } from '#core/session/account.ts'

/** The platform has refused the permission, or will: its last day has passed. */
export function hasExpired(
  { needsReconnect, tokenExpiresAt }: PlatformConnection,
  now = Date.now(),
): boolean {
  return needsReconnect || Date.parse(tokenExpiresAt ?? '') <= now
}

export function expiredPlatformsOf(connections: readonly PlatformConnection[], now: number): PlatformId[] {
  return connections.filter((one) => one.oauth && hasExpired(one, now)).map(({ platform }) => platform)
}
