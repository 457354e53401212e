import { productKey } from '#shopdesk/products/product-key.ts'
import type { CommerceStore } from '#shopdesk/stores/store.ts'
import type { StoredCard } from './cards.ts'
import { skusOf } from './join-rows.ts'

/** Whoever brings products numbers them its own way: a connected store, the feed of a site, the files of a program. */
export type Source = `${'store' | 'feed' | 'file'} ${string}`

export const sourceOfStore = ({ storeId, shopUrl }: Pick<CommerceStore, 'storeId' | 'shopUrl'>): Source =>
  `store ${storeId}/${shopUrl}`

/** How a source knows a card. */
export interface KnownAs {
  name: string
  /** Stores tell none. */
  color?: string
  codes: string[]
  /** As a store last told it. Null where it sells the product without a count. */
  stock?: number | null
}

type Coded = Pick<Partial<StoredCard>, 'sku' | 'sizeSkus' | 'broughtBy' | 'storePhoto'>

/** Cards of an earlier release do not tell who brought them. */
export const sourcesOf = ({ broughtBy = {} }: Coded) => Object.entries(broughtBy) as [Source, KnownAs][]

export const isFile = (source: Source | undefined) => source?.startsWith('file ') ?? false
export const isStore = (source: Source | undefined) => source?.startsWith('store ') ?? false

/** That of the fullest of these stores: two may sell from one shelf, so their counts do not add up. */
export function stockIn(stores: Source[], card: Coded): number | null | undefined {
  const counts = sourcesOf(card).flatMap(([source, { stock }]) =>
    stock !== undefined && stores.includes(source) ? [stock] : [],
  )
  if (counts.length === 0) return undefined
  return Math.max(...counts.map(Number)) || (counts.includes(null) ? null : 0)
}

/** Those that nobody is known to have given it. */
export function unclaimedCodes(card: Coded): string[] {
  const claimed = sourcesOf(card).flatMap(([, { codes }]) => codes)
  return skusOf(card).filter((code) => !claimed.includes(code))
}

/**
 * By which a card is found to be a store's product, the surest first: the store has brought it under this code, or has
 * it under its code and name, or the code is one that nobody claims.
 */
export const keysOfProduct = (source: Source, { sku, title }: { sku: string; title: string }) => [
  `${source}\n${sku}`,
  `${productKey(title)}\n${sku}`,
  sku,
]

export function keysOfCard(card: Coded & { name: string }): string[] {
  const sources = sourcesOf(card)
  const names = new Set([card.name, ...sources.map(([, { name }]) => name)].map(productKey))
  const codes = new Set([...skusOf(card), ...sources.flatMap(([, known]) => known.codes)])
  return [
    ...sources.flatMap(([source, known]) => known.codes.map((code) => `${source}\n${code}`)),
    ...[...codes].flatMap((code) => [...names].map((name) => `${name}\n${code}`)),
    ...unclaimedCodes(card),
  ]
}

/** Under which stores sell it. `keepers` are those that count a stock. */
export const storeCodesOf = (card: Coded, keepers: Map<string, string>, isMeant = isStore): string[] => [
  ...sourcesOf(card).flatMap(([source, { codes }]) => (isMeant(source) ? codes : [])),
  ...unclaimedCodes(card).filter((code) => card.storePhoto || keepers.has(code)),
]
