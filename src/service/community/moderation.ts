/*
 * Builds the admin's list of joined shops with their recent clicks, and hides or shows one of
 * them. Both start from the joined shops, so a shop that has left is neither listed nor changed.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { CommunityAdminRow, CommunityAdminState } from '#shopdesk/community/community.ts'
import { byName, hiddenShops, isHidden, joinedShops, memberOf } from './community.ts'
import { countRecentClicks } from './follow-clicks.ts'

const NO_MEMBER = {
  tr: 'Bu işletme artık toplulukta değil.',
  en: 'This business is no longer in the community.',
}

function rowOf(shop: WorkspaceId): CommunityAdminRow {
  const member = memberOf(shop, 'pelora')
  // With `||` an empty handle falls back to the other site's too, which `??` would not do.
  const handle = member.handle || memberOf(shop, 'tarvik').handle
  return { ...member, handle, clicks30d: countRecentClicks(shop), hidden: isHidden(shop) }
}

export function readModeration(): CommunityAdminState {
  const rows = joinedShops().map(rowOf).sort(byName)
  return { members: rows.length, clicks30d: rows.reduce((sum, row) => sum + row.clicks30d, 0), rows }
}

/** It holds on both sites. */
export function setHidden({ userId, hidden }: { userId: string; hidden: boolean }): { ok: true } {
  // The match also turns a plain string into the id type that the store takes.
  const shop = joinedShops().find((joined) => joined === userId)
  if (!shop) throw new Refusal(NO_MEMBER, 404)
  if (hidden) hiddenShops.put(shop, 'own', { since: new Date().toISOString() })
  else hiddenShops.remove(shop, 'own')
  return { ok: true }
}
