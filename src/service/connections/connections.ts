import { PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { PlatformConnection, PlatformReadiness } from '#core/session/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { collection } from '#service/store/store.ts'

const connections = collection<PlatformConnection>('connection')

/** In the order of the catalog. */
export function listConnections(workspaceId: string): PlatformConnection[] {
  const place = ({ platform }: PlatformConnection) => PLATFORM_IDS.indexOf(platform)
  return connections.list(workspaceId).sort((a, b) => place(a) - place(b))
}

export function findConnection(workspaceId: string, platform: PlatformId): PlatformConnection | undefined {
  return connections.get(workspaceId, platform)
}

export function saveConnection(workspaceId: string, connection: PlatformConnection): void {
  connections.put(workspaceId, connection.platform, connection)
}

export function requireWorkspaceOwner(actor: Actor): void {
  if (!actor.isMember) return
  throw new Refusal(
    {
      tr: 'Hesapları yalnızca işletme sahibi bağlayıp kaldırabilir.',
      en: 'Only the owner of the business can connect and remove accounts.',
    },
    403,
  )
}

export function disconnect(actor: Actor, platform: PlatformId): { ok: true } {
  requireWorkspaceOwner(actor)
  connections.remove(actor.workspaceId, platform)
  return { ok: true }
}

/** The sandbox plays every platform that has a way of connecting. */
export function platformReadiness(): PlatformReadiness[] {
  return PLATFORM_IDS.map((id) => ({
    id,
    configured: id !== 'whatsapp',
    ...(id === 'tiktok' && { tiktokAudited: true }),
  }))
}
