/*
 * Saves what a person enters on a product card, lists cards for the desk and sets a card's store
 * link. A card that comes with `changes` alters only the facts named there on the stored card; any
 * other is given a clean name, has its photo copied and goes through `saveCards`. On both ways the
 * numbers are checked before anything is stored. An update that finds no card is refused with 404.
 */
import { Refusal } from '#core/operations/refusal.ts'
import { searchFor } from '#locale/search.ts'
import type { Post } from '#posts/post.ts'
import { listPosts } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { Person } from '#service/team/rights.ts'
import { bareNumbersIn } from '#service/words/number-words.ts'
import { sumsApart } from '#service/words/said-price.ts'
import { nameWithoutNote } from '#service/writer/notes/sort-notes.ts'
import {
  type CardFacts,
  cardLabel,
  FACTS,
  factsOf,
  type NewProductCard,
  type SavedCard,
  withFlags,
} from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { splitName } from '#shopdesk/products/split-name.ts'
import { isNumberFact, readFact, requireFact } from '#shopdesk/products/typed-facts.ts'
import { DESK_CARDS, type DeskProductCard } from '#shopdesk/stores/store.ts'
import { keepCardPhoto } from './card-photo.ts'
import { cards, saveCards, withTyped } from './cards.ts'
import { listOldPlans } from './held-posts.ts'
import { isHttpsAddress } from './https-address.ts'
import { showIfWanted, waitFor } from './shown-cards.ts'

const NO_SUCH_CARD = { tr: 'Ürün kartı bulunamadı.', en: 'Product card not found.' }
const NOT_HTTPS = {
  tr: 'Ürünün adresi https:// ile başlamalı.',
  en: 'The product’s address must begin with https://.',
}

/**
 * A photo may be either picture of a post, the processed or the original one. A card without a
 * photo belongs to no post.
 */
const findPostWith = (workspaceId: WorkspaceId, photo: string): Post | undefined =>
  photo
    ? listPosts(workspaceId).find(({ processedImage, originalImage }) =>
        [processedImage, originalImage].includes(photo),
      )
    : undefined

/** What somebody else has changed meanwhile stays. */
function changeCard(
  person: Person,
  { cardId, facts }: NonNullable<NewProductCard['changes']>,
  given: CardFacts,
): SavedCard {
  // With `facts` of only `priceTl` this holds the price alone, so the other values that came with
  // the form are not written.
  const changes = Object.fromEntries(facts.map((fact) => [fact, given[fact]]))
  // The facts are taken from the card as it is stored at this moment. The changes come after them
  // so that they win, and the flags are worked out from both together.
  const saved = cards.update(person.workspaceId, cardId, (card) => ({
    ...card,
    ...withFlags({ ...factsOf(card), ...changes }),
    ...withTyped(card, changes),
  }))
  if (!saved) throw new Refusal(NO_SUCH_CARD, 404)
  showIfWanted(person, saved)
  // Asked after the update, since planned posts are compared with the cards as they are now
  // stored.
  const hasOldPlan = listOldPlans(person.workspaceId).some(({ priceNow }) => priceNow?.name === saved.name)
  return { ok: true, hasOldPlan }
}

/**
 * A post is often called "Lale buketi 350 TL". Its card has the name and the price, so that the next price changes it,
 * unless there is one that bears the whole name.
 */
function withNameApart<Card extends NewProductCard>(workspaceId: WorkspaceId, typed: Card): Card {
  const card = { ...typed, name: nameWithoutNote(typed.name) }
  if (cards.list(workspaceId).some(({ name }) => productKey(name) === productKey(card.name))) return card
  const { name, fact = '' } = splitName(sumsApart(card.name).own)
  // "%20" in a name is a discount and must not become a price of 20 lira.
  const priceTl = fact.includes('%') ? undefined : readFact('priceTl', fact)
  // Of "Oda hafta içi 1800 hafta sonu 2400 TL" neither is the price.
  if (priceTl === undefined || bareNumbersIn(name).length > 0) return card
  // A price in its own field wins: "Lale buketi 350 TL" with 300 typed becomes "Lale buketi" at
  // 300.
  return { ...card, name, ...(card.priceTl === null && { hasPrice: true, priceTl }) }
}

export async function saveCard(person: Person, given: NewProductCard): Promise<SavedCard> {
  const { workspaceId } = person
  const card = given.changes ? given : withNameApart(workspaceId, given)
  const facts = factsOf(card)
  // Checked before the photo is copied, so that a refused number leaves nothing behind.
  for (const fact of FACTS.filter(isNumberFact)) requireFact(fact, facts[fact])
  if (card.changes) return changeCard(person, card.changes, facts)
  const photo = await keepCardPhoto(workspaceId, card.photo)
  const thumbnail = await keepCardPhoto(workspaceId, findPostWith(workspaceId, card.photo)?.thumbnail ?? '')
  // Only null is dropped. A stock of 0 is a value and stays.
  const filled = Object.entries(facts).filter(([, value]) => value !== null)
  const input = { ...Object.fromEntries(filled), name: card.name, photo, thumbnail }
  // The post may have been approved while its photo was copied.
  const waitsFor = waitFor(person, findPostWith(workspaceId, card.photo))
  const saved = saveCards(workspaceId, [input], { waitsFor })[0]!
  // A field that is on but empty turns its flag on, and takes no value from a card that has one.
  cards.put(workspaceId, saved.id, { ...saved, ...withFlags({ ...facts, ...factsOf(saved) }) })
  return { ok: true }
}

export function listDeskCards(workspaceId: WorkspaceId, search = ''): { cards: DeskProductCard[] } {
  const isFound = searchFor(search)
  // With a search all cards are read first, as a limit here would cut off matches further down.
  const found = cards.list(workspaceId, search.trim() ? {} : { limit: DESK_CARDS })
  return {
    cards: found
      .filter((card) => isFound(cardLabel(card)))
      .slice(0, DESK_CARDS)
      .map(({ id, name, priceTl }) => ({ id, name, priceTl })),
  }
}

/** An empty address removes the link. */
export function saveStoreUrl(person: Person, cardId: string, address: string): { ok: true } {
  if (address && !isHttpsAddress(address)) throw new Refusal(NOT_HTTPS)
  // The field is listed in `typed` once, and also when the link has been removed.
  const saved = cards.update(person.workspaceId, cardId, (card) => ({
    ...card,
    storeUrl: address || undefined,
    typed: [...(card.typed ?? []).filter((field) => field !== 'storeUrl'), 'storeUrl'],
  }))
  if (!saved) throw new Refusal(NO_SUCH_CARD, 404)
  showIfWanted(person, saved)
  return { ok: true }
}
