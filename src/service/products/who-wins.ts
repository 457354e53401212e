import { keeperOf } from '#service/stores/stock-keepers.ts'
import type { Fact } from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { hasOwnPhoto } from './card-photo.ts'
import { isFile, type Source, sourcesOf } from './card-sources.ts'
import type { CardInput, StoredCard } from './cards.ts'

/** The shop types what it knows, or takes it away. A file, a feed and a photo of the shelf are lists. */
export type Giver = 'shop' | 'store' | 'list'

/** An earlier step goes before a later one, and of one step the latest counts. */
type Order = Giver[][]

const SHOP_FIRST: Order = [['shop'], ['store', 'list']]
const LATEST: Order = [['shop', 'store', 'list']]

/** Who goes before whom when products are brought in again. What then stayed is told by `import-csv.ts`. */
const ORDERS = {
  priceTl: LATEST,
  // Whoever has the product without one takes away what a later step has given.
  noPrice: [['shop'], ['store'], ['list']],
  discountPercent: LATEST,
  noDiscount: SHOP_FIRST,
  // Also a list that names the store's codes may be of yesterday.
  stockCount: [['store'], ['shop', 'list']],
  material: SHOP_FIRST,
  color: SHOP_FIRST,
  useInstruction: SHOP_FIRST,
  location: SHOP_FIRST,
  savedTags: SHOP_FIRST,
  brandVoice: SHOP_FIRST,
  storeUrl: SHOP_FIRST,
  photo: SHOP_FIRST,
} satisfies Record<Fact | 'noPrice' | 'noDiscount' | 'storeUrl' | 'photo', Order>

/** The same for its name. A site names products for customers, a marketplace for its search, a table for the books. */
const NAMERS = [/^store (?!trendyol|hepsiburada)/, /^feed/, /^store/, /^file/]

type Told = keyof typeof ORDERS
const TOLD = Object.keys(ORDERS) as Told[]

/** Earlier releases did not say so. There, a store's photo tells that it has brought the card. */
const hasStorePrice = ({ isStorePrice, storePhoto }: StoredCard) => isStorePrice ?? Boolean(storePhoto)

/** Who has given a card what it says; nobody, where anybody may. `keepers` are the stores that count a stock. */
function giverOf(told: Told, card: StoredCard, keepers: Map<string, string>): Giver | undefined {
  switch (told) {
    case 'priceTl':
    case 'noPrice':
      if (card.isOwnPrice) return 'shop'
      if (card.priceTl === null) return undefined
      return hasStorePrice(card) ? 'store' : 'list'
    case 'discountPercent':
    case 'noDiscount':
      if (card.discountPercent === null) return undefined
      return card.isListDiscount ? 'list' : 'shop'
    case 'stockCount':
      if (keeperOf(keepers, card) !== undefined) return 'store'
      // Whether the shop has counted, or a list, is not kept.
      return card.hasStock ? 'shop' : undefined
    case 'photo':
      if (hasOwnPhoto(card)) return 'shop'
      if (!card.photo) return undefined
      return card.photo === card.storePhoto ? 'store' : 'list'
    default:
      if (card.typed?.includes(told)) return 'shop'
      return card[told] ? 'list' : undefined
  }
}

const stepOf = (told: Told, giver: Giver) => ORDERS[told].findIndex((step) => step.includes(giver))

export const isNamed = (one: string) => (other: string) => productKey(one) === productKey(other)

/** What a card takes of a product that is brought in again. */
export function heardOf(
  card: StoredCard,
  input: CardInput,
  by: Giver,
  keepers: Map<string, string>,
): CardInput {
  function isHeard(told: Told): boolean {
    const giver = giverOf(told, card, keepers)
    return !giver || stepOf(told, by) <= stepOf(told, giver)
  }

  const unheard = TOLD.filter((told) => !isHeard(told)).map((told) => [told, undefined])
  const heard: CardInput = { ...input, ...Object.fromEntries(unheard) }
  // A count says more than "in stock".
  if (by === 'list' && input.stockCount === null && card.stockCount) heard.stockCount = undefined
  if (input.priceTl === null && !(card.priceTl && isHeard('noPrice'))) heard.priceTl = undefined
  if (input.hasNoDiscount && card.discountPercent && isHeard('noDiscount')) heard.discountPercent = null
  // What the shop has made a post of keeps the name that it was given there.
  if (!isHeard('photo') && isNamed(card.name)(input.name)) heard.name = card.name
  return heard
}

const rankOf = (source: Source) => NAMERS.findIndex((namer) => namer.test(source))

/** Of two names, the one that the likelier source gives counts, until a source as likely changes its own. */
export function givesName(card: StoredCard, { name, sku }: CardInput, source: Source | undefined): boolean {
  const isSame = isNamed(card.name)(name)
  // Only a source that knows its code can give a product another name.
  if (!card.name || !source) return !card.name || isSame || Boolean(sku)
  const namers = sourcesOf(card).filter(([, known]) => isNamed(card.name)(known.name))
  if (!isSame && (!sku || (isFile(source) && namers.length === 0))) return false
  const [rank, best] = [rankOf(source), Math.min(...namers.map(([namer]) => rankOf(namer)))]
  if (rank !== best) return rank < best
  const before = card.broughtBy?.[source]?.name
  if (before !== undefined) return before !== name
  // A name in capitals comes last.
  return name.length === card.name.length ? name > card.name : name.length < card.name.length
}
