// A person's own shop rests while they are in somebody's team: nobody could see to what it did meanwhile.
import type { OwnShop } from '#accounts/team/team.ts'
import { readBioSettings } from '#service/bio/bio-settings.ts'
import { listConnections } from '#service/connections/connections.ts'
import { listPosts } from '#service/posts/posts.ts'
import { cancelSchedule } from '#service/publishing/post-actions.ts'
import { shopOwnedBy, type UserId } from '#service/store/owner.ts'
import { storesOf } from '#service/stores/stores.ts'

export function readOwnShop(userId: UserId): OwnShop {
  const shop = shopOwnedBy(userId)
  const page = readBioSettings(shop)
  return {
    isConnected: listConnections(shop).some(({ oauth }) => oauth) || storesOf(shop).length > 0,
    pageName: page.enabled ? page.slug : '',
    hasPlans: listPosts(shop, { status: 'scheduled' }).length > 0,
  }
}

/** Its public page stays open, as the orders go to the person themselves. Without an account, repeating plans rest anyway. */
export function letRest(userId: UserId): void {
  const workspaceId = shopOwnedBy(userId)
  for (const post of listPosts(workspaceId, { status: 'scheduled' })) cancelSchedule({ workspaceId }, post)
}
