import { DAY_MS, turkeyDay } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'
import { listedShops } from './community.ts'

const COUNTED_DAYS = 30

/** They belong to the shop that was visited, and do not say who came. */
const clicks = collection<{ day: string }>('community-click', { sortBy: (click) => click.day })

/** Counts from one listed shop to another, once a day. Any other click is passed over. */
export function recordFollowClick({ workspaceId }: Actor, targetId: string): void {
  const listed = listedShops('pelora')
  const target = listed.find((shop) => shop === targetId)
  if (!target || target === workspaceId || !listed.includes(workspaceId)) return
  const day = turkeyDay(Date.now())
  clicks.put(target, deriveSecret(`follow click of ${workspaceId} on ${day}`), { day })
}

export function countRecentClicks(shop: WorkspaceId): number {
  return clicks.count(shop, { from: turkeyDay(Date.now() - (COUNTED_DAYS - 1) * DAY_MS) })
}
