import { z } from 'zod'
import { Refusal } from '#core/operations/refusal.ts'
import { type Source, sourceOfStore } from '#service/products/card-sources.ts'
import { type CardInput, cards, importCards, type StoredCard } from '#service/products/cards.ts'
import { isHttpsAddress } from '#service/products/https-address.ts'
import { commonPrice } from '#service/products/join-rows.ts'
import { isOnSale } from '#service/products/offers.ts'
import type { ShopStore } from '#service/sandbox/store-products.ts'
import { digestOf } from '#service/secrets.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import { collection, transaction } from '#service/store/store.ts'
import { findSender } from '#service/stores/stores.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'
import { SKU_MAX } from '#shopdesk/stores/store.ts'
import { recordFailedRun, recordRun } from './runs.ts'
import { takeOnce } from './taken-events.ts'

const UNKNOWN_STORE = { tr: 'Bu mağaza bağlı değil.', en: 'This store is not connected.' }
const NO_PRODUCT = { tr: 'Gelen olayda okunabilen bir ürün yok.', en: 'The event holds no readable product.' }

const image = z.object({ src: z.string() })

/** The second in which a store last changed a product, as far as it has told. */
const changedAt = collection<number>('store-event-time', { secret: true })

const storeEvent = z.object({
  id: z
    .union([z.number(), z.string().max(SKU_MAX)])
    .optional()
    .catch(undefined),
  updated_at: z.string().optional().catch(undefined),
  title: z.string().trim().min(1),
  status: z.string().default('active'),
  image: image.nullish(),
  images: z.array(image).nullish(),
  variants: z
    .array(
      z.object({
        sku: z.string().max(SKU_MAX).nullish(),
        price: z.union([z.number(), z.string().min(1).transform(Number), z.literal('')]).nullish(),
        inventory_quantity: z.number().nullish(),
        /** Null where the store does not count this variant's stock, and says 0 for it. */
        inventory_management: z.string().nullish(),
        inventory_policy: z.string().nullish(),
      }),
    )
    .default([]),
})

export type StoreEvent = z.input<typeof storeEvent>

/** A store's clock may be a little fast. */
const FAST_SECONDS = 60

/**
 * Stores do not promise the order of their events. One that tells what a product was before the last change known here
 * comes too late. Without a time it counts, and so it does with one that is still to come: were that kept, the product
 * would stand still until then.
 */
function isLate({ workspaceId, store }: ShopStore, product: z.output<typeof storeEvent>): boolean {
  const second = Math.floor(Date.parse(product.updated_at ?? '') / 1000)
  if (Number.isNaN(second) || second > Date.now() / 1000 + FAST_SECONDS) return false
  const name = product.id ?? (product.variants[0]?.sku?.trim() || productKey(product.title))
  const key = `${store.storeId}/${store.shopUrl}/${name}`
  if (second < (changedAt.get(workspaceId, key) ?? second)) return true
  changedAt.put(workspaceId, key, second)
  return false
}

/** The SKU is that of the first variant; the stock is that of all. */
function cardOf({ title, status, image: cover, images, variants }: z.output<typeof storeEvent>): CardInput {
  const sellsOn = variants.some(({ inventory_policy: policy }) => policy === 'continue')
  const counts = variants.flatMap(({ inventory_quantity: count, inventory_management: counter }) =>
    typeof count === 'number' && counter !== null ? Math.max(0, count) : [],
  )
  const isCounted = counts.length > 0 && counts.length === variants.length
  const stock = isCounted ? counts.reduce((sum, count) => sum + count) : undefined
  return {
    name: title.slice(0, CARD_NAME_MAX),
    photo: [cover, ...(images ?? [])].find((each) => each && isHttpsAddress(each.src))?.src,
    sku: variants[0]?.sku?.trim(),
    priceTl: commonPrice(variants.map(({ price }) => readFact('priceTl', price))),
    stockCount: !isOnSale(status) ? 0 : stock === 0 && sellsOn ? null : readFact('stockCount', stock),
  }
}

const isBroughtBy =
  (source: Source, { name, sku = '' }: CardInput) =>
  ({ broughtBy }: StoredCard): boolean => {
    const known = broughtBy?.[source]
    return known !== undefined && (known.codes.includes(sku) || productKey(known.name) === productKey(name))
  }

/**
 * A store's product becomes a card of the shop that has this store connected, once. The webhooks call this when
 * the signature is right, and the sandbox without one. Answers how many events were new.
 */
export function takeStoreEvent(platform: 'shopify' | 'ikas', sender: string, payload: StoreEvent): number {
  requireSwitchedOn('feature_auto_draft_webhook')
  const shop = findSender(platform, sender)
  if (!shop) throw new Refusal(UNKNOWN_STORE, 404)
  const { workspaceId } = shop
  const product = storeEvent.safeParse(payload).data
  if (!product) {
    recordFailedRun(workspaceId, `${platform}_webhook`, NO_PRODUCT)
    throw new Refusal(NO_PRODUCT)
  }

  return transaction(() => {
    if (!takeOnce(workspaceId, `${platform}/${digestOf(JSON.stringify(payload))}`)) return 0
    if (isLate(shop, product)) return 0
    const [source, card] = [sourceOfStore(shop.store), cardOf(product)]
    // A draft is no product yet, and the shop may sell elsewhere what this store has never sold.
    if (isOnSale(product.status) || cards.list(workspaceId).some(isBroughtBy(source, card)))
      importCards(workspaceId, 'store', [card], { source })
    recordRun(workspaceId, `${platform}_webhook`, 1)
    return 1
  })
}
