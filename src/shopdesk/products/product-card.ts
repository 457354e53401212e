import type { DayDiscounts } from './day-discounts.ts'

export const BRAND_VOICES = ['samimi', 'kısa', 'resmi'] as const
export type BrandVoice = (typeof BRAND_VOICES)[number]

/** Reads the photo of a card that lies on the shop's own site, which is named as `u`. A hosted server may lack it. */
export const CARD_PHOTO_ROUTE = '/api/card-photo'

/** One product, filled in once and used by posts, orders and replies. A value is null while its flag is off. */
export interface ProductCard {
  id: string
  name: string
  /** A picture of the shop, an https address, or empty. */
  photo: string
  /** The photo for small places. Only the local service says this, and only of a post's photo. */
  thumbnail?: string
  /** The connected store that counts its stock. Only the local service says this. */
  stockKeptBy?: string
  /** Customers don't see it, or its new photo, before the owner has approved it. Only the local service says this. */
  isWaiting?: boolean
  /** Customers don't see it, as the owner has refused the post that it came with. Only the local service says this. */
  isRefused?: boolean
  /** Discounts that were told for some days, until these are over. Only the local service says this. */
  discountOn?: DayDiscounts
  hasPrice: boolean
  priceTl: number | null
  hasDiscount: boolean
  discountPercent: number | null
  hasStock: boolean
  stockCount: number | null
  hasMaterial: boolean
  material: string | null
  hasColor: boolean
  color: string | null
  hasUse: boolean
  useInstruction: string | null
  hasLocation: boolean
  location: string | null
  hasSavedTags: boolean
  savedTags: string | null
  hasBrandVoice: boolean
  brandVoice: BrandVoice | null
}

/** Each optional fact, with the flag that turns it on. */
const FACT_FLAGS = {
  priceTl: 'hasPrice',
  discountPercent: 'hasDiscount',
  stockCount: 'hasStock',
  material: 'hasMaterial',
  color: 'hasColor',
  useInstruction: 'hasUse',
  location: 'hasLocation',
  savedTags: 'hasSavedTags',
  brandVoice: 'hasBrandVoice',
} as const

export type Fact = keyof typeof FACT_FLAGS
export const FACTS = Object.keys(FACT_FLAGS) as Fact[]

export type FlaggedFacts = Omit<
  ProductCard,
  'id' | 'name' | 'photo' | 'thumbnail' | 'stockKeptBy' | 'isWaiting' | 'isRefused' | 'discountOn'
>

/** The facts without their flags: one that is off is missing, one that is on but empty is null. */
export type CardFacts = Partial<Pick<ProductCard, Fact>>

export function factsOf(card: FlaggedFacts): CardFacts {
  return Object.fromEntries(FACTS.filter((fact) => card[FACT_FLAGS[fact]]).map((fact) => [fact, card[fact]]))
}

export function withFlags(facts: CardFacts): FlaggedFacts {
  const fields = FACTS.flatMap((fact) => [
    [FACT_FLAGS[fact], facts[fact] !== undefined],
    [fact, facts[fact] ?? null],
  ])
  return Object.fromEntries(fields) as FlaggedFacts
}

export interface NewProductCard extends FlaggedFacts, Pick<ProductCard, 'name' | 'photo'> {
  /** The card that was opened, and what was changed in it. Without this, the card is found by its name. */
  changes?: { cardId: string; facts: Fact[] }
}

export interface SavedCard {
  ok: true
  /** A planned post of the changed card tells another price. Only the local service says this. */
  hasOldPlan?: boolean
}

/** Its colour tells a card from others of its name. */
export const cardLabel = ({ name, color }: { name: string; color?: string | null }) =>
  color ? `${name} (${color})` : name

/** What a customer pays. Where a list brought the discount, its price is often the reduced one already. */
export function priceToPay({
  priceTl,
  discountPercent,
  isListDiscount,
}: Pick<ProductCard, 'priceTl' | 'discountPercent'> & { isListDiscount?: boolean }): number | null {
  if (!priceTl || !discountPercent || isListDiscount) return priceTl
  return Math.round(priceTl * (100 - discountPercent)) / 100
}

export const CARD_NAME_MAX = 200
export const CARD_TEXT_MAX = 1000

export type StockState = 'none' | 'in' | 'low' | 'out'

const LOW_STOCK = 3

export function stockState({
  hasStock,
  stockCount,
}: Pick<ProductCard, 'hasStock' | 'stockCount'>): StockState {
  if (!hasStock) return 'none'
  if (stockCount === null) return 'in'
  if (stockCount <= 0) return 'out'
  return stockCount <= LOW_STOCK ? 'low' : 'in'
}

/** In the address of the products' page. `kart` is the id of a card to open. */
export interface ProductsView {
  stok?: 'tukenen'
  kart?: string
}

export const SOLD_OUT: ProductsView = { stok: 'tukenen' }

export interface StockAlerts {
  /** The names of the products. */
  soldOut: string[]
  /** The cards of those whose stock no store keeps, so that it can be corrected here. Only the local service says this. */
  correctable?: { id: string; name: string }[]
  /** Whether a connected store's stock is brought over by a press in Automation, and not by the store itself. */
  canImport?: boolean
  /** Planned posts that did not go out because their product had sold out. */
  skipped: { id: string; productName: string; isBack?: boolean }[]
}
