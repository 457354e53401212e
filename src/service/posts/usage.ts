/*
 * Keeps two counters for each workspace and month, which start from zero because a new month has
 * no record yet.
 */
import type { Entitlement } from '#core/session/account.ts'
import { turkeyDay } from '#locale/dates.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

type Usage = Pick<Entitlement, 'postsUsed' | 'aiTextUsed'>

const months = collection<Usage>('month-usage')
/**
 * The month in Turkey, such as `2026-12`, whatever the server's time zone.
 */
const monthOf = (now: Date) => turkeyDay(now).slice(0, 7)

/** Posts made and captions written in this month; deleting a post takes nothing back. */
export function usageOf(workspaceId: WorkspaceId, now: Date): Usage {
  return months.get(workspaceId, monthOf(now)) ?? { postsUsed: 0, aiTextUsed: 0 }
}

export function countUse(workspaceId: WorkspaceId, what: keyof Usage, now: Date): void {
  // Read and written back without an await between, so calls in one process cannot lose a count.
  const usage = usageOf(workspaceId, now)
  months.put(workspaceId, monthOf(now), { ...usage, [what]: usage[what] + 1 })
}
