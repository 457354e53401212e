import type { Desk } from '#core/config/desk.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { readAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findConnection } from '#service/connections/connections.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { type CommunityMember, type CommunityState, NO_SHOP_NAME } from '#shopdesk/community/community.ts'

const NO_HANDLE = {
  pelora: { tr: "Katılmak için önce Instagram'ı bağla.", en: 'Connect Instagram first to join.' },
  tarvik: NO_SHOP_NAME,
}

/** One for each site whose community the shop has joined. */
export const memberships = collection<{ desk: Desk }>('community-membership')
/** Apart from the memberships, so that leaving and joining again does not lift it. */
export const hiddenShops = collection<{ since: string }>('community-hidden')

const hasJoined = (shop: WorkspaceId, desk: Desk) => Boolean(memberships.get(shop, desk))
export const isHidden = (shop: WorkspaceId) => Boolean(hiddenShops.get(shop, 'own'))

/** On this site, or on either. The shop of somebody who now works in a team rests, and they could not take it out. */
export function joinedShops(desk?: Desk): WorkspaceId[] {
  const shops = new Set(memberships.everyone({ where: { desk } }).map(({ owner }) => owner))
  return [...shops].filter((shop) => !readAccount(ownerOf(shop)).memberOf)
}

export const listedShops = (desk: Desk) => joinedShops(desk).filter((shop) => !isHidden(shop))

/** As the shop is called now; nothing of it is copied when it joins. */
export function memberOf(shop: WorkspaceId, desk: Desk): CommunityMember {
  const { businessName, nickname } = readAccount(ownerOf(shop))
  const instagram = findConnection(shop, 'instagram')
  const handle = desk === 'tarvik' ? nickname : instagram?.oauth ? instagram.handle : ''
  return { userId: shop, name: businessName, handle: handle ?? '' }
}

export const byName = (a: CommunityMember, b: CommunityMember) =>
  (a.name || a.handle).localeCompare(b.name || b.handle, 'tr')

/** Joining is mutual: who is not in the list is told no name in it. */
export function readCommunity({ workspaceId }: Actor, desk: Desk): CommunityState {
  const optedIn = hasJoined(workspaceId, desk)
  const others = optedIn ? listedShops(desk).filter((shop) => shop !== workspaceId) : []
  return {
    optedIn,
    handle: memberOf(workspaceId, desk).handle,
    members: others.map((shop) => memberOf(shop, desk)).sort(byName),
  }
}

export function setOptIn(
  actor: Actor,
  { desk, optedIn }: { desk: Desk; optedIn: boolean },
): { optedIn: boolean } {
  requireRight(actor, 'manage')
  const { workspaceId } = actor
  if (optedIn && !memberOf(workspaceId, desk).handle) throw new Refusal(NO_HANDLE[desk])
  if (optedIn) memberships.put(workspaceId, desk, { desk })
  else memberships.remove(workspaceId, desk)
  return { optedIn }
}
