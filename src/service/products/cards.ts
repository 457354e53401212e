import { randomUUID } from 'node:crypto'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { type CardFacts, factsOf, type ProductCard, withFlags } from '#shopdesk/products/product-card.ts'
import { cardKeysOf } from './card-keys.ts'
import { dropCardPhoto } from './card-photo.ts'
import { lookOf, productKey } from './product-key.ts'

/** A card with what only the service knows of it. */
export interface StoredCard extends ProductCard {
  createdAt: string
  sku?: string
  /** Its page in the shop's online store. */
  storeUrl?: string
}

/** What one source knows of a product. What it leaves out stays as it is. */
export interface CardInput extends CardFacts, Pick<StoredCard, 'sku' | 'storeUrl'> {
  name: string
  /** Already the card's own, both: see `card-photo.ts`. */
  photo?: string
  thumbnail?: string
}

export const cards = collection<StoredCard>('product-card', { sortBy: (card) => card.createdAt })

/** Newest first. `stores` holds the names of those that count a stock, by SKU. */
export function listCards(workspaceId: WorkspaceId, stores = new Map<string, string>()): ProductCard[] {
  return cards.list(workspaceId).map(({ createdAt: _at, sku = '', storeUrl: _url, ...card }) => ({
    ...card,
    stockKeptBy: stores.get(sku),
  }))
}

function merge(card: StoredCard, { name, photo, thumbnail, sku, storeUrl, ...facts }: CardInput): StoredCard {
  const given = Object.entries(facts).filter(([, value]) => value !== undefined)
  return {
    ...card,
    ...withFlags({ ...factsOf(card), ...Object.fromEntries(given) }),
    name: name.trim(),
    ...(photo && photo !== card.photo && { photo, thumbnail }),
    sku: sku || card.sku,
    storeUrl: storeUrl || card.storeUrl,
  }
}

/** Finds what has a name, unless several have it. */
function soleByName<Named extends { name: string }>(all: Named[]): (name: string) => Named | undefined {
  const groups = Map.groupBy(all, ({ name }) => productKey(name))
  return (name) => {
    const group = groups.get(productKey(name))
    return group?.length === 1 ? group[0] : undefined
  }
}

/** Finds the card that an input is about, among the stored ones and those that are saved meanwhile. */
function createIndex(stored: StoredCard[], inputs: CardInput[]) {
  const bySku = new Map<string, StoredCard>()
  const byLook = new Map<string, StoredCard>()
  const [soleCard, soleInput] = [soleByName(stored), soleByName(inputs)]

  function add(card: StoredCard): void {
    byLook.set(lookOf(card), card)
    if (card.sku) bySku.set(card.sku, card)
  }

  function drop(card: StoredCard): void {
    if (byLook.get(lookOf(card)) === card) byLook.delete(lookOf(card))
    if (card.sku && bySku.get(card.sku) === card) bySku.delete(card.sku)
  }

  /** A store tells no colour. Its product is the card of that name, where no other could be meant. */
  function findUncoloured({ name, color }: CardInput): StoredCard | undefined {
    const card = !color && soleInput(name) ? soleCard(name) : undefined
    return card && byLook.get(lookOf(card))
  }

  function find(input: CardInput): StoredCard | undefined {
    const sameSku = input.sku ? bySku.get(input.sku) : undefined
    if (sameSku) return sameSku
    const alike = byLook.get(lookOf(input)) ?? findUncoloured(input)
    return input.sku && alike?.sku ? undefined : alike
  }

  stored.forEach(add)
  return { add, drop, find }
}

/**
 * A product that is brought in again updates its card: the one with its SKU, else the one of its name and colour. Two
 * different SKUs are always two products.
 */
export function saveCards(workspaceId: WorkspaceId, inputs: CardInput[], now = new Date()): StoredCard[] {
  const index = createIndex(cards.list(workspaceId, { order: 'asc' }), inputs)
  const replacedPhotos: string[] = []

  function save(input: CardInput, place: number): StoredCard {
    const known = index.find(input)
    if (known) index.drop(known)
    // The cards of one file are a millisecond apart, so that the list keeps the file's order.
    const createdAt = new Date(now.getTime() - place).toISOString()
    const card = merge(known ?? { id: randomUUID(), name: '', photo: '', createdAt, ...withFlags({}) }, input)
    if (known && known.photo !== card.photo) replacedPhotos.push(known.photo, known.thumbnail ?? '')
    index.add(card)
    return cards.put(workspaceId, card.id, card)
  }

  const saved = transaction(() => inputs.map(save))
  for (const photo of replacedPhotos) dropCardPhoto(workspaceId, photo)
  return saved
}

/** Answers how many cards there are of these products: a file may name one twice. */
export function importCards(workspaceId: WorkspaceId, inputs: CardInput[]): number {
  return new Set(saveCards(workspaceId, inputs).map(({ id }) => id)).size
}

/** `name` may be a post's. */
export function findCardByName(workspaceId: WorkspaceId, name: string): StoredCard | undefined {
  const find = soleByName(cards.list(workspaceId))
  return cardKeysOf(name)
    .map(find)
    .find((card) => card !== undefined)
}

export function findCardBySku(workspaceId: WorkspaceId, sku: string): StoredCard | undefined {
  return cards.list(workspaceId, { where: { sku }, limit: 1 })[0]
}
