import { type ConnectablePlatform, isConnectablePlatform } from '#connections/connect.ts'
import { isUsable } from '#connections/expiry.ts'
import { COMMENTS_SCOPE, MESSAGES_SCOPE } from '#connections/scopes.ts'
import { PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection, PlatformReadiness } from '#core/session/account.ts'
import { DAY_MS } from '#locale/dates.ts'
import { platformName } from '#platforms/names.ts'
import { takesMedia } from '#platforms/rules/takes-media.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { withdraw } from '#service/notifications/notify.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { keepChannelKey } from './channel-keys.ts'
import { logConnection } from './connect-log.ts'

const connections = collection<PlatformConnection>('connection', {
  access({ platform, handle }) {
    const name = `${platformName(platform, 'catalog')}: ${handle}`
    return { tr: name, en: name }
  },
})

/** In the order of the catalog. */
export function listConnections(workspaceId: WorkspaceId): PlatformConnection[] {
  const place = ({ platform }: PlatformConnection) => PLATFORM_IDS.indexOf(platform)
  return connections.list(workspaceId).sort((a, b) => place(a) - place(b))
}

/** Of all shops. */
export const everyConnection = () => connections.everyone().filter(({ value }) => value.oauth)

export function findConnection(
  workspaceId: WorkspaceId,
  platform: PlatformId,
): PlatformConnection | undefined {
  return connections.get(workspaceId, platform)
}

export function saveConnection(workspaceId: WorkspaceId, connection: PlatformConnection): void {
  connections.put(workspaceId, connection.platform, connection)
}

/**
 * Where a draft that the service makes can go, Instagram if there is nothing else. An expired account is left for the
 * person to choose.
 */
export function photoAccountsOf(workspaceId: WorkspaceId): [PlatformId, ...PlatformId[]] {
  const [first = 'instagram', ...others] = listConnections(workspaceId)
    .filter((account) => isUsable(account) && takesMedia(account.platform, 'image'))
    .map(({ platform }) => platform)
  return [first, ...others]
}

/** What the platforms give with a permission, where a screen reads it. */
export const INSTAGRAM_SCOPES = ['instagram_business_content_publish', COMMENTS_SCOPE, MESSAGES_SCOPE]
export const PERMISSION_DAYS = 60
const ENDING: PlatformId[] = ['instagram', 'linkedin', 'threads']

/** For a permission that the platform has given, or renewed, at this moment. */
export function datesOfPermission(
  platform: PlatformId,
  now = Date.now(),
): Pick<PlatformConnection, 'lastSyncAt' | 'tokenExpiresAt'> {
  const endsAt = new Date(now + PERMISSION_DAYS * DAY_MS).toISOString()
  return {
    lastSyncAt: new Date(now).toISOString(),
    ...(ENDING.includes(platform) && { tokenExpiresAt: endsAt }),
  }
}

/** Under this tag the owner is told that an account is about to be lost, or is. */
export const lossTag = (platform: PlatformId) => `lost-account/${platform}`

/** A platform has just said yes. The new connection takes the place of an earlier one, broken or not. */
export function linkAccount(workspaceId: WorkspaceId, platform: ConnectablePlatform, handle: string): void {
  saveConnection(workspaceId, {
    platform,
    handle,
    oauth: true,
    needsReconnect: false,
    publishScopes: [],
    ...datesOfPermission(platform),
    ...(platform === 'instagram' && { professional: true, publishScopes: INSTAGRAM_SCOPES }),
  })
  logConnection(platform, 'connected')
  withdraw(ownerOf(workspaceId), lossTag(platform))
}

export function unlinkAccount(workspaceId: WorkspaceId, platform: PlatformId): void {
  connections.remove(workspaceId, platform)
  keepChannelKey(workspaceId, platform, '')
  withdraw(ownerOf(workspaceId), lossTag(platform))
}

export function disconnect(actor: Actor, platform: PlatformId): { ok: true } {
  requireRight(actor, 'manage')
  unlinkAccount(actor.workspaceId, platform)
  return { ok: true }
}

/** The sandbox plays every platform that has a way of connecting. */
export function platformReadiness(): PlatformReadiness[] {
  return PLATFORM_IDS.map((id) => ({
    id,
    configured: isConnectablePlatform(id),
    ...(id === 'tiktok' && { tiktokAudited: true }),
  }))
}
