import { randomUUID } from 'node:crypto'
import { setImmediate as nextTurn } from 'node:timers/promises'
import { turkeyDay } from '#locale/dates.ts'
import { withoutSoftHyphens } from '#locale/invisible.ts'
import { plainLetters } from '#locale/letters.ts'
import { findPost } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { keeperOf, stockKeepersOf } from '#service/stores/stock-keepers.ts'
import { storesOf } from '#service/stores/stores.ts'
import { cardKeysOf, looseKeysOf } from '#shopdesk/products/card-keys.ts'
import type { DayDiscounts } from '#shopdesk/products/day-discounts.ts'
import {
  type CardFacts,
  type Fact,
  FACTS,
  factsOf,
  type ProductCard,
  withFlags,
} from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { isNumberFact } from '#shopdesk/products/typed-facts.ts'
import { dropCardPhoto, hasOwnPhoto } from './card-photo.ts'
import {
  isStore,
  keysOfCard,
  keysOfProduct,
  type KnownAs,
  type Source,
  sourceOfStore,
  sourcesOf,
  stockIn,
} from './card-sources.ts'
import { skusOf } from './join-rows.ts'
import { createIndex, type List } from './same-product.ts'
import { shownPhoto, waitOfBoth, withWait } from './shown-part.ts'
import { withoutSoleColour } from './sole-colour.ts'
import { type Giver, givesName, heardOf, isNamed } from './who-wins.ts'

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
  discountOn: DayDiscounts
  /** A file brought the discount, and may end it. */
  isListDiscount?: boolean
  /** The shop has typed the price. It stays while a source has none that all sizes share. */
  isOwnPrice?: boolean
  /** A store gave the price. It stays while a list has none. */
  isStorePrice?: boolean
  /** Who brings it, and as what. Missing on cards of an earlier release. */
  broughtBy?: Record<Source, KnownAs>
  /**
   * Null where customers see the card as it is. Otherwise the post whose approval shows it to them, or empty where only
   * the owner does: see `shown-cards.ts`.
   */
  waitsFor: string | null
  /** The photos before the one that waits, oldest first: the one that they see, and those that wait for other posts. */
  earlierPhotos?: { photo: string; waitsFor: string | null }[]
  /** A store has renamed it. Planned posts and the shop's own lists still know it by these. */
  formerNames?: string[]
  /** What was planned before may still tell these prices and discounts. */
  formerOffers: FormerOffer[]
}

export type Offer = Pick<StoredCard, 'priceTl' | 'discountPercent' | 'isListDiscount'>
export type FormerOffer = Offer & { until: string }

/** What one source knows of a product. What it leaves out stays as it is. */
export interface CardInput
  extends
    CardFacts,
    Pick<StoredCard, 'sku' | 'sizeSkus' | 'storeUrl'>,
    Partial<Pick<StoredCard, 'discountOn'>> {
  /** Of the card, where it is known. */
  id?: string
  name: string
  /** The file has a column for discounts, and none for this product. */
  hasNoDiscount?: boolean
  /** The file lists it as no longer sold. */
  isWithdrawn?: boolean
  /** Already the card's own, both: see `card-photo.ts`. */
  photo?: string
  thumbnail?: string
}

type Kind = Exclude<Giver, 'shop'>

export const cards = collection<StoredCard>('product-card', {
  sortBy: (card) => card.createdAt,
  defaults: { waitsFor: null, discountOn: {}, formerOffers: [] },
})

/** It no longer asks for the owner's yes, unless another post of it does, or somebody brings its product anew. */
function isRefused(workspaceId: WorkspaceId, { waitsFor, earlierPhotos = [] }: StoredCard): boolean {
  const waits = [waitsFor, ...earlierPhotos.map((earlier) => earlier.waitsFor)].filter((id) => id !== null)
  const posts = waits.map((id) => findPost(workspaceId, id))
  return (
    posts.length > 0 && posts.every((post) => post?.status === 'rejected' || post?.approval === 'changes')
  )
}

/** Newest first. `stores` holds the names of those that count a stock. */
export function listCards(workspaceId: WorkspaceId, stores = new Map<string, string>()): ProductCard[] {
  return cards.list(workspaceId).map((stored) => {
    const { createdAt: _at, storeUrl: _url, storePhoto: _photo, typed: _typed, ...shown } = stored
    const { sku: _sku, sizeSkus: _skus, formerNames: _names, formerOffers: _offers, ...sold } = shown
    const { broughtBy: _by, ...known } = sold
    const { isListDiscount: _isList, isOwnPrice: _isOwn, isStorePrice: _isStore, ...facts } = known
    const { waitsFor, earlierPhotos: _earlier, ...card } = facts
    const isOut = isRefused(workspaceId, stored)
    return {
      ...card,
      discountOn: comingDiscounts(stored),
      stockKeptBy: keeperOf(stores, stored),
      isWaiting: (waitsFor !== null && !isOut) || undefined,
      isRefused: (isOut && shownPhoto(stored) === undefined) || undefined,
    }
  })
}

const { compare } = new Intl.Collator('tr', { numeric: true })

/** For people, who look for a name. */
export function sortByName<Card extends Pick<ProductCard, 'name' | 'color'>>(shown: Card[]): Card[] {
  return shown.toSorted(
    (one, other) => compare(one.name, other.name) || compare(one.color ?? '', other.color ?? ''),
  )
}

/** Some stores write the price of the day into the name. */
const FORMER_NAMES_KEPT = 10

function renamed(card: StoredCard, input: CardInput, source: Source | undefined) {
  if (!givesName(card, input, source)) return {}
  const [name, before, { formerNames = [] }] = [withoutSoftHyphens(input.name).trim(), card.name, card]
  if (!before || isNamed(name)(before)) return { name }
  const others = formerNames.filter((former) => !isNamed(name)(former) && !isNamed(before)(former))
  return { name, formerNames: [...others, before].slice(-FORMER_NAMES_KEPT) }
}

/** What a card knows of its codes. A size that a file leaves out today may be the only one in the next. */
function withCodes(card: StoredCard, input: CardInput, source: Source | undefined) {
  const [own, given] = [skusOf(card), skusOf(input)]
  // The first is the one under which stores sell it, or would.
  const others = source && own.length > 0 ? [] : given
  const all = isStore(source) ? [...given, ...own] : [...own, ...others]
  const [sku, ...sizeSkus] = new Set(all)
  const codes = { sku, ...(sizeSkus.length > 0 && { sizeSkus }) }
  if (!source) return codes
  const known = card.broughtBy?.[source]
  const { name, color } = input
  const knownAs: KnownAs = {
    name,
    color: color ?? undefined,
    codes: [...new Set([...(known?.codes ?? []), ...given])],
    ...(isStore(source) && { stock: input.stockCount === undefined ? known?.stock : input.stockCount }),
  }
  return { ...codes, broughtBy: { ...card.broughtBy, [source]: knownAs } }
}

/** Those of past days are over. */
function comingDiscounts({ discountOn }: StoredCard): DayDiscounts {
  const today = turkeyDay(Date.now())
  return Object.fromEntries(Object.entries(discountOn).filter(([day]) => day >= today))
}

function merge(card: StoredCard, input: CardInput, source?: Source): StoredCard {
  const { photo, thumbnail, storeUrl } = input
  const given = Object.fromEntries(
    FACTS.filter((fact) => input[fact] !== undefined).map((fact) => [fact, input[fact]]),
  ) as CardFacts
  return {
    ...card,
    ...withFlags({ ...factsOf(card), ...given }),
    ...withTyped(card, given),
    ...renamed(card, input, source),
    ...(photo && photo !== card.photo && { photo, thumbnail }),
    ...withCodes(card, input, source),
    ...(input.discountOn && { discountOn: { ...card.discountOn, ...input.discountOn } }),
    storeUrl: storeUrl || card.storeUrl,
  }
}

/** More than a month of a price that changes every day. */
const FORMER_OFFERS_KEPT = 40

/** With what the card has offered until now, also for some days, where this changes it. Each is kept once. */
function formerOffersOf(card: StoredCard, changes: CardFacts): FormerOffer[] {
  const { priceTl, discountPercent, isListDiscount, discountOn, formerOffers } = card
  const next = { ...card, ...changes }
  const ofDays = Object.values(discountOn)
  const endsDays = 'discountPercent' in changes && ofDays.length > 0
  if (next.priceTl === priceTl && next.discountPercent === discountPercent && !endsDays) return formerOffers
  const until = new Date().toISOString()
  const ended = [discountPercent, ...ofDays]
    .filter((percent) => priceTl || percent)
    .map((percent) => ({ priceTl, discountPercent: percent, isListDiscount, until }))
  const isKept = (former: Offer) =>
    ended.every(
      (offer) => offer.priceTl !== former.priceTl || offer.discountPercent !== former.discountPercent,
    )
  return [...formerOffers.filter(isKept), ...ended].slice(-FORMER_OFFERS_KEPT)
}

/** What a card knows of its facts, and of where they come from, after the shop has typed these. */
export function withTyped(card: StoredCard, changes: CardFacts): Partial<StoredCard> {
  const changed = (Object.keys(changes) as Fact[]).filter((fact) => changes[fact] !== card[fact])
  return {
    typed: [...new Set([...(card.typed ?? []), ...changed.filter((fact) => !isNumberFact(fact))])],
    // The shop's last word counts.
    discountOn: 'discountPercent' in changes ? {} : card.discountOn,
    isListDiscount: card.isListDiscount && !changed.includes('discountPercent'),
    isOwnPrice: card.isOwnPrice || changed.includes('priceTl'),
    formerOffers: formerOffersOf(card, changes),
  }
}

/**
 * Two cards that are one product, such as those of its sizes that earlier releases made. One that goes leaves its name,
 * by which planned posts know it, those who bring it, and what the shop has written there. Its price, discount and
 * stock may have been those of one size.
 */
function withOther(card: StoredCard, other: StoredCard): StoredCard {
  const [facts, otherFacts] = [factsOf(card), factsOf(other)]
  const typed = (other.typed ?? []).filter((field) => !card.typed?.includes(field))
  const taken = FACTS.filter(
    (fact) =>
      typed.includes(fact) || (!isNumberFact(fact) && !card.typed?.includes(fact) && facts[fact] == null),
  )
  const names = [other.name, ...(other.formerNames ?? [])].filter(
    (name) => ![card.name, ...(card.formerNames ?? [])].map(productKey).includes(productKey(name)),
  )
  const [sku, ...sizeSkus] = new Set([...skusOf(card), ...skusOf(other)])
  return {
    ...card,
    ...withFlags({ ...facts, ...Object.fromEntries(taken.map((fact) => [fact, otherFacts[fact]])) }),
    ...(hasOwnPhoto(other) && {
      photo: other.photo,
      thumbnail: other.thumbnail,
      storePhoto: other.storePhoto,
    }),
    ...waitOfBoth(card, other),
    discountOn: { ...other.discountOn, ...card.discountOn },
    storeUrl: typed.includes('storeUrl') ? other.storeUrl : card.storeUrl,
    typed: [...(card.typed ?? []), ...typed],
    formerNames: [...(card.formerNames ?? []), ...names],
    sku,
    ...(sizeSkus.length > 0 && { sizeSkus }),
    broughtBy: sourcesOf(other).reduce(
      (all, [source, known]) => ({
        ...all,
        [source]: { ...known, codes: [...new Set([...(all[source]?.codes ?? []), ...known.codes])] },
      }),
      card.broughtBy ?? {},
    ),
  }
}

export const hasOwnDiscount = ({ discountPercent, isListDiscount }: StoredCard) =>
  discountPercent !== null && !isListDiscount

/** As far as these stores count it. */
export function withStockOf(stores: Source[], card: StoredCard): StoredCard {
  const stockCount = stockIn(stores, card)
  return stockCount === undefined ? card : { ...card, ...withFlags({ ...factsOf(card), stockCount }) }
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

/**
 * Finds the cards of a post's product, by their whole name if possible. Several have one name where they differ in
 * colour, and one loose name where they differ in size.
 */
export function cardsOfPosts(all: StoredCard[]): (postName?: string | null) => StoredCard[] {
  const byName = cardsByName(all)
  function readLooseNames() {
    const loosely = all.flatMap((card) => looseKeysOf(card.name).map((key) => ({ key, card })))
    return Map.groupBy(loosely, ({ key }) => key)
  }
  /** Most posts never ask for them. */
  let looseNames: ReturnType<typeof readLooseNames> | undefined
  return (postName) => {
    const keys = cardKeysOf(postName)
    const named = keys.find((key) => byName.has(key))
    if (named !== undefined) return byName.get(named)!
    looseNames ??= readLooseNames()
    const meant = keys.map(plainLetters).find((key) => looseNames?.has(key))
    return (looseNames.get(meant ?? '') ?? []).map(({ card }) => card)
  }
}

/** Finds what has a name, unless several have it. */
function soleIn<Named>(byName: ByName<Named>): (name: string) => Named | undefined {
  return (name) => {
    const group = byName.get(productKey(name))
    return group?.length === 1 ? group[0] : undefined
  }
}

interface Saving {
  now?: Date
  /** Missing where a person saves a card. */
  from?: Kind
  /** Missing where nobody numbers the products. */
  source?: Source
  list?: List
  /** What `waitFor` says of whoever saves it. Missing where a store does. */
  waitsFor?: string | null
}

/** A product that is brought in again updates its card. */
export function saveCards(
  workspaceId: WorkspaceId,
  inputs: CardInput[],
  { now = new Date(), from, source, list = { inputs, saved: new Map() }, waitsFor }: Saving = {},
): StoredCard[] {
  const keepers = stockKeepersOf(workspaceId)
  const stored = cards.list(workspaceId, { order: 'asc' })
  const whole = from ? withoutSoleColour(stored, list.inputs, keepers) : stored
  const stores = storesOf(workspaceId).map(sourceOfStore)
  const index = createIndex(whole, { list, source, isImport: from !== undefined, stores, keepers })
  const unusedPhotos: string[] = []

  function save(input: CardInput, place: number): StoredCard {
    const [known, ...others] = index.find(input)
    // The cards of one file are a millisecond apart, so that the list keeps the file's order.
    const createdAt = new Date(now.getTime() - place).toISOString()
    const blank: StoredCard = {
      id: randomUUID(),
      name: '',
      photo: '',
      createdAt,
      waitsFor: null,
      discountOn: {},
      formerOffers: [],
      ...withFlags({}),
    }
    const before = known ?? blank
    const heard = from ? heardOf(before, input, from, keepers) : input
    const renewed = from
      ? {
          ...merge(before, heard, source),
          typed: before.typed,
          discountOn: before.discountOn,
          isListDiscount: Boolean(heard.discountPercent) || before.isListDiscount,
          isOwnPrice: before.isOwnPrice && typeof heard.priceTl !== 'number',
          isStorePrice: typeof heard.priceTl === 'number' ? from === 'store' : before.isStorePrice,
          storePhoto: (from === 'store' && input.photo) || before.storePhoto,
        }
      : merge(before, input, source)
    const joined = others.reduce(withOther, renewed)
    const stocked = isStore(source) && heard.stockCount !== undefined ? withStockOf(stores, joined) : joined
    const card = withWait(stocked, known, waitsFor, from !== undefined)
    const photosOf = ({ photo, thumbnail, earlierPhotos = [] }: Partial<StoredCard>) =>
      [photo, thumbnail, ...earlierPhotos.map((earlier) => earlier.photo)].flatMap((each) => each || [])
    const photos = [before, input, ...others].flatMap(photosOf)
    unusedPhotos.push(...photos.filter((photo) => !photosOf(card).includes(photo)))
    index.replace(card, others)
    for (const { id } of others) cards.remove(workspaceId, id)
    return cards.put(workspaceId, card.id, card)
  }

  const saved = transaction(() => {
    for (const [at, card] of whole.entries()) if (card !== stored[at]) cards.put(workspaceId, card.id, card)
    return inputs.map(save)
  })
  for (const photo of unusedPhotos) dropCardPhoto(workspaceId, photo)
  return saved
}

/** Answers each card once: a file may name a product twice. */
export function importCards(
  workspaceId: WorkspaceId,
  from: Kind,
  inputs: CardInput[],
  { source, waitsFor }: Pick<Saving, 'source' | 'waitsFor'> = {},
): StoredCard[] {
  const list: List = { inputs, saved: new Map() }
  saveCards(workspaceId, inputs, { from, source, list, waitsFor })
  return [...list.saved.values()]
}

const SAVED_AT_ONCE = 1000

/** The same for a list that may be long: others are answered between its parts. */
export async function importList(
  workspaceId: WorkspaceId,
  from: Kind,
  inputs: CardInput[],
  { source, waitsFor }: Pick<Saving, 'source' | 'waitsFor'> = {},
): Promise<StoredCard[]> {
  const list: List = { inputs, saved: new Map() }
  const now = Date.now()
  for (let at = 0; at < inputs.length; at += SAVED_AT_ONCE) {
    await nextTurn()
    const part = inputs.slice(at, at + SAVED_AT_ONCE)
    saveCards(workspaceId, part, { from, source, list, waitsFor, now: new Date(now - at) })
  }
  return [...list.saved.values()]
}

/** `name` may be a post's. */
export function findCardByName(workspaceId: WorkspaceId, name: string): StoredCard | undefined {
  const find = soleIn(cardsByName(cards.list(workspaceId)))
  return cardKeysOf(name)
    .map(find)
    .find((card) => card !== undefined)
}

/** The card of a store's product. Two sources may give one code to different products. */
export function findCardBySku(
  workspaceId: WorkspaceId,
  source: Source,
  product: { sku: string; title: string },
): StoredCard | undefined {
  const all = cards.list(workspaceId).map((card) => ({ card, keys: keysOfCard(card) }))
  return keysOfProduct(source, product).flatMap((key) => all.filter(({ keys }) => keys.includes(key)))[0]
    ?.card
}
