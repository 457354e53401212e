import type { BestHours } from '#planning/best-hours/best-hours.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const GENERAL_HOURS = [19, 12, 21]

const SECTOR_HOURS = new Map([
  ['food', [12, 18, 9]],
  ['retail', [20, 13, 18]],
  ['craft', [21, 19, 13]],
])

/** Never `personal`: that would take likes and comments, and in the sandbox nobody gives any. */
export function bestHoursOf(workspaceId: WorkspaceId): BestHours {
  const { sector } = readShopSettings(workspaceId)
  return { hours: SECTOR_HOURS.get(sector) ?? GENERAL_HOURS, personal: false }
}
