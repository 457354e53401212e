import { daysBetween, turkeyDay } from '#locale/dates.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/** The last day on which somebody opened the shop, or something went out from it. */
const uses = collection<{ day: string }>('shop-use')

export function noteUse(workspaceId: WorkspaceId): void {
  const day = turkeyDay(Date.now())
  if (uses.get(workspaceId, 'last')?.day !== day) uses.put(workspaceId, 'last', { day })
}

/** Of a shop that nobody has opened since this is noted, the days count from the first question on. */
export function wasUsedWithin(workspaceId: WorkspaceId, days: number): boolean {
  const last = uses.get(workspaceId, 'last')
  if (!last) noteUse(workspaceId)
  return !last || daysBetween(last.day, turkeyDay(Date.now())) <= days
}
