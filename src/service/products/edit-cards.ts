import { Refusal } from '#core/operations/refusal.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { FACTS, factsOf, type NewProductCard } from '#shopdesk/products/product-card.ts'
import { isNumberFact, requireFact } from '#shopdesk/products/typed-facts.ts'
import { DESK_CARDS, type DeskProductCard } from '#shopdesk/stores/store.ts'
import { isHttpsAddress, keepCardPhoto } from './card-photo.ts'
import { cards, saveCards } from './cards.ts'

const NO_SUCH_CARD = { tr: 'Ürün kartı bulunamadı.', en: 'Product card not found.' }
const NOT_HTTPS = {
  tr: 'Ürünün adresi https:// ile başlamalı.',
  en: 'The product’s address must begin with https://.',
}

export async function saveCard(workspaceId: WorkspaceId, card: NewProductCard): Promise<{ ok: true }> {
  const facts = factsOf(card)
  for (const fact of FACTS.filter(isNumberFact)) requireFact(fact, facts[fact])
  saveCards(workspaceId, [{ ...facts, name: card.name, photo: await keepCardPhoto(workspaceId, card.photo) }])
  return { ok: true }
}

export function listDeskCards(workspaceId: WorkspaceId): { cards: DeskProductCard[] } {
  const newest = cards.list(workspaceId, { limit: DESK_CARDS })
  return { cards: newest.map(({ id, name, priceTl }) => ({ id, name, priceTl })) }
}

/** An empty address removes the link. */
export function saveStoreUrl(workspaceId: WorkspaceId, cardId: string, address: string): { ok: true } {
  if (address && !isHttpsAddress(address)) throw new Refusal(NOT_HTTPS)
  const saved = cards.update(workspaceId, cardId, (card) => ({ ...card, storeUrl: address || undefined }))
  if (!saved) throw new Refusal(NO_SUCH_CARD, 404)
  return { ok: true }
}
