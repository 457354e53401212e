// What customers see of the shop's products: on its page, in Google's feed, in automatic replies and order links. What a
// member brings while posts wait for the owner waits as well: for the first approval of its post, or for the owner to
// save or show it. From then on it is there, whatever becomes of the post.
import { turkeyDay } from '#locale/dates.ts'
import { hasGoneOut, isApproved, type Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { may, type Person, requireRight } from '#service/team/rights.ts'
import { dropCardPhoto } from './card-photo.ts'
import { cards, type StoredCard } from './cards.ts'
import { SHOWN, shownPhoto, withApproved } from './shown-part.ts'

/** The card as customers see it today, or none. */
export function asShown(card: StoredCard): StoredCard | [] {
  const photo = shownPhoto(card)
  if (photo === undefined) return []
  const today = card.discountOn[turkeyDay(Date.now())]
  const discount = today && { hasDiscount: true, discountPercent: today, isListDiscount: false }
  return { ...card, photo, ...discount }
}

export const listShownCards = (workspaceId: WorkspaceId) => cards.list(workspaceId).flatMap(asShown)

/** For `waitsFor` of what this person brings, with this post if there is one. */
export function waitFor(person: Person, post?: Post): string | null {
  const isWanted = may(person, 'publish') || (post && (isApproved(post) || hasGoneOut(post)))
  return isWanted ? null : (post?.id ?? '')
}

function show(workspaceId: WorkspaceId, card: StoredCard, shown: StoredCard = { ...card, ...SHOWN }): void {
  if (card.waitsFor === null || shown === card) return
  cards.put(workspaceId, card.id, shown)
  const kept = shown.earlierPhotos?.map(({ photo }) => photo)
  for (const { photo } of card.earlierPhotos ?? [])
    if (!kept?.includes(photo)) dropCardPhoto(workspaceId, photo)
}

/** Of a card that this person has just saved. */
export function showIfWanted(person: Person, card: StoredCard): void {
  if (waitFor(person) === null) show(person.workspaceId, card)
}

export function showCardsOf(workspaceId: WorkspaceId, postId: string): void {
  for (const card of cards.list(workspaceId)) show(workspaceId, card, withApproved(card, postId))
}

/** Those that the owner has seen waiting. A member may have brought another one since. */
export function showCards(actor: Actor, cardIds: string[]): { ok: true } {
  requireRight(actor, 'manage')
  transaction(() => {
    for (const id of cardIds) {
      const card = cards.get(actor.workspaceId, id)
      if (card) show(actor.workspaceId, card)
    }
  })
  return { ok: true }
}
