import type { PlatformId } from '#core/config/platforms.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { seal } from '#service/store/sealed.ts'
import { collection } from '#service/store/store.ts'

const keys = collection<{ sealed: string }>('channel-key', { secret: true, access: () => undefined })

/** The key of a shop's own bot or number takes the place of the one before. An empty one only removes that. */
export function keepChannelKey(workspaceId: WorkspaceId, platform: PlatformId, key: string): void {
  if (key.trim())
    keys.put(workspaceId, platform, { sealed: seal(`${platform} key of ${workspaceId}`, key.trim()) })
  else keys.remove(workspaceId, platform)
}
