import { randomUUID } from 'node:crypto'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { stockKeepersOf } from '#service/stores/stock-keepers.ts'
import { cardKeysOf } from '#shopdesk/products/card-keys.ts'
import {
  type CardFacts,
  type Fact,
  FACTS,
  factsOf,
  type ProductCard,
  withFlags,
} from '#shopdesk/products/product-card.ts'
import { lookOf, productKey } from '#shopdesk/products/product-key.ts'
import { isNumberFact } from '#shopdesk/products/typed-facts.ts'
import { dropCardPhoto } from './card-photo.ts'
import { isHttpsAddress } from './https-address.ts'

/** A card with what only the service knows of it. */
export interface StoredCard extends ProductCard {
  createdAt: string
  sku?: string
  /** Those of its further sizes. */
  sizeSkus?: string[]
  /** Its page in the shop's online store. */
  storeUrl?: string
  /** The latest that a store brought. Any other photo of the card's that is no address is the shop's own. */
  storePhoto?: string
  /** What the shop itself has typed or taken away. */
  typed?: (Fact | 'storeUrl')[]
  /** A file brought the discount, and may end it. */
  isListDiscount?: boolean
  /** The shop has typed the price. It stays while a source has none that all sizes share. */
  isOwnPrice?: boolean
  /** A store has renamed it. Planned posts and the shop's own lists still know it by these. */
  formerNames?: string[]
}

/** What one source knows of a product. What it leaves out stays as it is. */
export interface CardInput extends CardFacts, Pick<StoredCard, 'sku' | 'sizeSkus' | 'storeUrl'> {
  name: string
  /** The file has a column for discounts, and none for this product. */
  hasNoDiscount?: boolean
  /** Already the card's own, both: see `card-photo.ts`. */
  photo?: string
  thumbnail?: string
}

/** Of an import. A file, a feed and a photo of the shelf are lists. */
type Source = 'list' | 'store'

export const cards = collection<StoredCard>('product-card', { sortBy: (card) => card.createdAt })

/** Newest first. `stores` holds the names of those that count a stock, by SKU. */
export function listCards(workspaceId: WorkspaceId, stores = new Map<string, string>()): ProductCard[] {
  return cards.list(workspaceId).map((stored) => {
    const { createdAt: _at, storeUrl: _url, storePhoto: _photo, typed: _typed, ...shown } = stored
    const { sku = '', sizeSkus: _skus, formerNames: _names, ...known } = shown
    const { isListDiscount: _isList, isOwnPrice: _isOwn, ...card } = known
    return { ...card, stockKeptBy: stores.get(sku) }
  })
}

const { compare } = new Intl.Collator('tr', { numeric: true })

/** For people, who look for a name. */
export function sortByName(shown: ProductCard[]): ProductCard[] {
  return shown.toSorted(
    (one, other) => compare(one.name, other.name) || compare(one.color ?? '', other.color ?? ''),
  )
}

/** Some stores write the price of the day into the name. */
const FORMER_NAMES_KEPT = 10

/** Only a source that knows its SKU can give a product another name. */
function renamed({ name: before, formerNames = [] }: StoredCard, { name, sku }: CardInput) {
  const isNamed = (one: string) => (other: string) => productKey(one) === productKey(other)
  if (!sku && formerNames.some(isNamed(name))) return {}
  if (!before || isNamed(name)(before)) return { name: name.trim() }
  const others = formerNames.filter((former) => !isNamed(name)(former) && !isNamed(before)(former))
  return { name: name.trim(), formerNames: [...others, before].slice(-FORMER_NAMES_KEPT) }
}

const skusOf = ({ sku, sizeSkus = [] }: Pick<StoredCard, 'sku' | 'sizeSkus'>) =>
  sku ? [sku, ...sizeSkus] : []

function merge(card: StoredCard, input: CardInput): StoredCard {
  const { photo, thumbnail, storeUrl } = input
  const given = Object.fromEntries(
    FACTS.filter((fact) => input[fact] !== undefined).map((fact) => [fact, input[fact]]),
  ) as CardFacts
  // A size that a file leaves out today may be the only one in the next.
  const [sku, ...sizeSkus] = new Set([...skusOf(card), ...skusOf(input)])
  return {
    ...card,
    ...withFlags({ ...factsOf(card), ...given }),
    ...withTyped(card, given),
    ...renamed(card, input),
    ...(photo && photo !== card.photo && { photo, thumbnail }),
    sku,
    ...(sizeSkus.length > 0 && { sizeSkus }),
    storeUrl: storeUrl || card.storeUrl,
  }
}

/** What a card knows of where its facts come from, after the shop has typed these. */
export function withTyped(
  card: StoredCard,
  changes: CardFacts,
): Pick<StoredCard, 'typed' | 'isListDiscount' | 'isOwnPrice'> {
  const changed = (Object.keys(changes) as Fact[]).filter((fact) => changes[fact] !== card[fact])
  return {
    typed: [...new Set([...(card.typed ?? []), ...changed.filter((fact) => !isNumberFact(fact))])],
    isListDiscount: card.isListDiscount && !changed.includes('discountPercent'),
    isOwnPrice: card.isOwnPrice || changed.includes('priceTl'),
  }
}

/**
 * Earlier releases made a card of each size. One that goes leaves its name, by which planned posts know it, and what the
 * shop has written there. Price, discount and stock of one size say nothing of the others.
 */
function withSize(card: StoredCard, size: StoredCard): StoredCard {
  const [facts, sizeFacts] = [factsOf(card), factsOf(size)]
  const typed = (size.typed ?? []).filter((field) => !card.typed?.includes(field))
  const taken = FACTS.filter(
    (fact) =>
      typed.includes(fact) || (!isNumberFact(fact) && !card.typed?.includes(fact) && facts[fact] == null),
  )
  const names = [size.name, ...(size.formerNames ?? [])].filter(
    (name) => ![card.name, ...(card.formerNames ?? [])].map(productKey).includes(productKey(name)),
  )
  return {
    ...card,
    ...withFlags({ ...facts, ...Object.fromEntries(taken.map((fact) => [fact, sizeFacts[fact]])) }),
    ...(hasOwnPhoto(size) && { photo: size.photo, thumbnail: size.thumbnail, storePhoto: size.storePhoto }),
    storeUrl: typed.includes('storeUrl') ? size.storeUrl : card.storeUrl,
    typed: [...(card.typed ?? []), ...typed],
    formerNames: [...(card.formerNames ?? []), ...names],
  }
}

export const hasOwnPhoto = ({ photo, storePhoto }: StoredCard) =>
  photo !== '' && photo !== storePhoto && !isHttpsAddress(photo)

export const hasOwnDiscount = ({ discountPercent, isListDiscount }: StoredCard) =>
  discountPercent !== null && !isListDiscount

/**
 * An import renews price, discount and stock. The shop's own photo stays, and so does what the shop has typed, and a
 * stock that is `counted` elsewhere.
 */
function leaveOwn(card: StoredCard, input: CardInput, counted: Map<string, string>): CardInput {
  const isSameName = productKey(card.name) === productKey(input.name)
  // A count says more than "in stock".
  const isKnownBetter = input.stockCount === null && card.stockCount
  const isCounted = counted.has(card.sku ?? '')
  return {
    ...input,
    ...Object.fromEntries((card.typed ?? []).map((fact) => [fact, undefined])),
    priceTl: input.priceTl === null && card.isOwnPrice ? undefined : input.priceTl,
    stockCount: isKnownBetter || isCounted ? undefined : input.stockCount,
    discountPercent: input.hasNoDiscount && card.isListDiscount ? null : input.discountPercent,
    ...(hasOwnPhoto(card) && { name: isSameName ? card.name : input.name, photo: undefined }),
  }
}

type ByName<Named> = Map<string, Named[]>

const groupByName = <Named extends { name: string }>(all: Named[]): ByName<Named> =>
  Map.groupBy(all, ({ name }) => productKey(name))

/** A former name means its card only where none has that name now. */
export function cardsByName(all: StoredCard[]): ByName<StoredCard> {
  const byName = groupByName(all)
  const names = new Set(byName.keys())
  for (const card of all)
    for (const key of (card.formerNames ?? []).map(productKey))
      if (!names.has(key)) byName.set(key, [...(byName.get(key) ?? []), card])
  return byName
}

/** Finds what has a name, unless several have it. */
function soleIn<Named>(byName: ByName<Named>): (name: string) => Named | undefined {
  return (name) => {
    const group = byName.get(productKey(name))
    return group?.length === 1 ? group[0] : undefined
  }
}

/** Finds the card that an input is about, among the stored ones and those that are saved meanwhile. */
function createIndex(stored: StoredCard[], inputs: CardInput[], from?: Source) {
  const bySku = new Map<string, StoredCard>()
  const byLook = new Map<string, StoredCard>()
  const [soleCard, soleInput] = [soleIn(cardsByName(stored)), soleIn(groupByName(inputs))]

  function add(card: StoredCard): void {
    byLook.set(lookOf(card), card)
    for (const sku of skusOf(card)) if (sku === card.sku || !bySku.has(sku)) bySku.set(sku, card)
  }

  function drop(card: StoredCard): void {
    if (byLook.get(lookOf(card)) === card) byLook.delete(lookOf(card))
    for (const sku of skusOf(card)) if (bySku.get(sku) === card) bySku.delete(sku)
  }

  /**
   * A store tells no colour, and a card that was filled in by hand often has none until a file brings it. It is the
   * card of that name, where no other could be meant.
   */
  function findUncoloured({ name, color }: CardInput): StoredCard | undefined {
    const card = soleInput(name) && soleCard(name)
    return card && (!color || (from && !card.color)) ? byLook.get(lookOf(card)) : undefined
  }

  const findBySku = (input: CardInput) => skusOf(input).flatMap((sku) => bySku.get(sku) ?? [])

  function find(input: CardInput): StoredCard | undefined {
    const [sameSku] = findBySku(input)
    if (sameSku) return sameSku
    const alike = byLook.get(lookOf(input)) ?? findUncoloured(input)
    return input.sku && alike?.sku ? undefined : alike
  }

  stored.forEach(add)
  return { add, drop, find, findBySku }
}

/**
 * A product that is brought in again updates its card: the one with its SKU, else the one of its name and colour. Two
 * different SKUs are always two products.
 */
export function saveCards(
  workspaceId: WorkspaceId,
  inputs: CardInput[],
  { now = new Date(), from }: { now?: Date; from?: Source } = {},
): StoredCard[] {
  const index = createIndex(cards.list(workspaceId, { order: 'asc' }), inputs, from)
  // A list, also a feed that names the SKU, may be of yesterday.
  const counted = from === 'list' ? stockKeepersOf(workspaceId) : new Map<string, string>()
  const unusedPhotos: string[] = []

  /** Nobody would renew their stock any more. Of two photos of the shop's own, each keeps its card. */
  function takeSizes(known: StoredCard, input: CardInput): StoredCard[] {
    let hasPhoto = hasOwnPhoto(known)
    const sizes = [...new Set(index.findBySku(input))].filter((size) => {
      if (counted.has(size.sku ?? '') || (hasPhoto && hasOwnPhoto(size))) return false
      hasPhoto ||= hasOwnPhoto(size)
      return true
    })
    for (const size of sizes) {
      index.drop(size)
      cards.remove(workspaceId, size.id)
    }
    return sizes
  }

  function save(input: CardInput, place: number): StoredCard {
    const known = index.find(input)
    if (known) index.drop(known)
    const sizes = known && input.sizeSkus ? takeSizes(known, input) : []
    // The cards of one file are a millisecond apart, so that the list keeps the file's order.
    const createdAt = new Date(now.getTime() - place).toISOString()
    const before = known ?? { id: randomUUID(), name: '', photo: '', createdAt, ...withFlags({}) }
    const renewed = from
      ? {
          ...merge(before, leaveOwn(before, input, counted)),
          typed: before.typed,
          isListDiscount: Boolean(input.discountPercent) || before.isListDiscount,
          isOwnPrice: before.isOwnPrice && typeof input.priceTl !== 'number',
          storePhoto: (from === 'store' && input.photo) || before.storePhoto,
        }
      : merge(before, input)
    const card = sizes.reduce(withSize, renewed)
    const photos = [before, input, ...sizes].flatMap(({ photo = '', thumbnail = '' }) => [photo, thumbnail])
    unusedPhotos.push(...photos.filter((photo) => photo !== card.photo && photo !== card.thumbnail))
    index.add(card)
    return cards.put(workspaceId, card.id, card)
  }

  const saved = transaction(() => inputs.map(save))
  for (const photo of unusedPhotos) dropCardPhoto(workspaceId, photo)
  return saved
}

/** Answers each card once: a file may name a product twice. */
export function importCards(workspaceId: WorkspaceId, from: Source, inputs: CardInput[]): StoredCard[] {
  const saved = saveCards(workspaceId, inputs, { from })
  return [...new Map(saved.map((card) => [card.id, card])).values()]
}

/** `name` may be a post's. */
export function findCardByName(workspaceId: WorkspaceId, name: string): StoredCard | undefined {
  const find = soleIn(cardsByName(cards.list(workspaceId)))
  return cardKeysOf(name)
    .map(find)
    .find((card) => card !== undefined)
}

export function findCardBySku(workspaceId: WorkspaceId, sku: string): StoredCard | undefined {
  return cards.list(workspaceId, { where: { sku }, limit: 1 })[0]
}
