import { OTHER_SHOP } from '#core/operations/other-shop.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { requireUnlocked } from '#service/staff/unlock.ts'
import { requireRight } from '#service/team/rights.ts'
import type { Actor } from './actor.ts'

const STAFF_ONLY = { tr: 'Bunun için yetkin yok.', en: 'You are not allowed to do this.' }

function requireStaff({ staffRole }: Actor): void {
  if (!staffRole) throw new Refusal(STAFF_ONLY, 403)
}

function requireOpenConsole(actor: Actor): void {
  requireStaff(actor)
  requireUnlocked(actor)
}

/** A page of the hosted server, which does not name its shops, shows none. */
export function requireShownShop({ workspaceId }: Actor, shown: string | null | undefined): void {
  if (shown && shown !== workspaceId) throw new Refusal(OTHER_SHOP, 409)
}

/** What each guard asks beyond a session, for operations and addresses alike. */
export const GUARDS = {
  signedIn() {},
  shopOwner: (actor) => requireRight(actor, 'manage'),
  staff: requireStaff,
  unlockedStaff: requireOpenConsole,
  serviceOwner(actor) {
    requireOpenConsole(actor)
    if (actor.staffRole !== 'owner') throw new Refusal(STAFF_ONLY, 403)
  },
} satisfies Record<string, (actor: Actor) => void>

export type SessionGuard = keyof typeof GUARDS
