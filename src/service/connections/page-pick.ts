/*
 * Holds the Facebook Pages offered to a person until they choose one. offerPages stores the list
 * under the person's id, listPagePicks reads it while it is fresh, and pickPage turns the chosen
 * entry into the shop's connection and drops the offer.
 */
import { randomUUID } from 'node:crypto'
import type { FacebookPagePick, FacebookPagePickResult } from '#connections/accounts/page-pick.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { logConnection } from './connect-log.ts'
import { linkAccount } from './connections.ts'

const PICK_LIFETIME_MS = 15 * 60_000
const WAITING = 'waiting'

/** The Pages that a person may choose from. Until they have chosen, an earlier connection stays as it is. */
const picks = collection<{ pages: FacebookPagePick[]; expiresAt: number }, UserId>('facebook-page-pick', {
  access: () => undefined,
})

export function offerPages({ userId }: Actor, names: string[]): void {
  // The random id tells apart two Pages that share a name.
  const pages = names.map((name) => ({ id: randomUUID(), name }))
  picks.put(userId, WAITING, { pages, expiresAt: Date.now() + PICK_LIFETIME_MS })
}

export function listPagePicks({ userId }: Actor): { pages: FacebookPagePick[] } {
  const pick = picks.get(userId, WAITING)
  // An offer that has run out reads as an empty list, just like one that was never made.
  return { pages: pick && pick.expiresAt > Date.now() ? pick.pages : [] }
}

export function pickPage(actor: Actor, pageId: string): FacebookPagePickResult {
  requireRight(actor, 'manage')
  const { pages } = listPagePicks(actor)
  if (!pages.length) {
    logConnection('facebook', 'expired', 'page_pick')
    return { ok: false, code: 'expired' }
  }
  const page = pages.find(({ id }) => id === pageId)
  // An unknown id leaves the offer in place, so the person can choose again.
  if (!page) return { ok: false }
  // Using up the offer and linking the account belong together, so both run in one transaction.
  transaction(() => {
    dropPagePick(actor)
    linkAccount(actor.workspaceId, 'facebook', page.name)
  })
  return { ok: true, handle: page.name }
}

export function dropPagePick({ userId }: Actor): { ok: true } {
  picks.remove(userId, WAITING)
  return { ok: true }
}
