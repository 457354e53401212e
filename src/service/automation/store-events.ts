import { z } from 'zod'
import { Refusal } from '#core/operations/refusal.ts'
import { type CardInput, importCards } from '#service/products/cards.ts'
import { isHttpsAddress } from '#service/products/https-address.ts'
import { digestOf } from '#service/secrets.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import { transaction } from '#service/store/store.ts'
import { findSender } from '#service/stores/stores.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'
import { SKU_MAX } from '#shopdesk/stores/store.ts'
import { recordFailedRun, recordRun } from './runs.ts'
import { takeOnce } from './taken-events.ts'

const UNKNOWN_STORE = { tr: 'Bu mağaza bağlı değil.', en: 'This store is not connected.' }
const NO_PRODUCT = { tr: 'Gelen olayda okunabilen bir ürün yok.', en: 'The event holds no readable product.' }

const image = z.object({ src: z.string() })

const storeEvent = z.object({
  title: z.string().trim().min(1),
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
      }),
    )
    .default([]),
})

export type StoreEvent = z.input<typeof storeEvent>

/** Price and SKU are those of the first variant; the stock is that of all. */
function cardOf({ title, image: cover, images, variants }: z.output<typeof storeEvent>): CardInput {
  const counts = variants.flatMap(({ inventory_quantity: count, inventory_management: counter }) =>
    typeof count === 'number' && counter !== null ? Math.max(0, count) : [],
  )
  const isCounted = counts.length > 0 && counts.length === variants.length
  return {
    name: title.slice(0, CARD_NAME_MAX),
    photo: [cover, ...(images ?? [])].find((each) => each && isHttpsAddress(each.src))?.src,
    sku: variants[0]?.sku?.trim(),
    priceTl: readFact('priceTl', variants[0]?.price),
    stockCount: isCounted
      ? readFact(
          'stockCount',
          counts.reduce((sum, count) => sum + count),
        )
      : undefined,
  }
}

/**
 * A store's product becomes a card of the shop that has this store connected, once. The webhooks call this when
 * the signature is right, and the sandbox without one. Answers how many events were new.
 */
export function takeStoreEvent(platform: 'shopify' | 'ikas', sender: string, payload: StoreEvent): number {
  requireSwitchedOn('feature_auto_draft_webhook')
  const workspaceId = findSender(platform, sender)?.workspaceId
  if (!workspaceId) throw new Refusal(UNKNOWN_STORE, 404)
  const product = storeEvent.safeParse(payload).data
  if (!product) {
    recordFailedRun(workspaceId, `${platform}_webhook`, NO_PRODUCT)
    throw new Refusal(NO_PRODUCT)
  }

  return transaction(() => {
    if (!takeOnce(workspaceId, `${platform}/${digestOf(JSON.stringify(payload))}`)) return 0
    importCards(workspaceId, 'store', [cardOf(product)])
    recordRun(workspaceId, `${platform}_webhook`, 1)
    return 1
  })
}
