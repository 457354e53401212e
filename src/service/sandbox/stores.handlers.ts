/*
 * Handles the requests of the sandbox's stores: showing them, adding a product, placing an order,
 * and serving a product's picture and the sample feed. Both POST handlers check the form, find the
 * store among those of all shops, write, and then redirect to the page. The store that is found
 * carries its workspace, which every later read and write uses. A changed product is also reported
 * to the service as an event, as a real store's webhook would do.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { type StoreEvent, takeStoreEvent } from '#service/automation/store-events.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { findAssetByRef } from '#service/media/assets.ts'
import { serveAsset } from '#service/media/serve-asset.ts'
import { addStoreOrder } from '#service/orders/orders.ts'
import { sourceOfStore } from '#service/products/card-sources.ts'
import { findCardBySku } from '#service/products/cards.ts'
import { isHttpsAddress } from '#service/products/https-address.ts'
import { isSwitchedOn } from '#service/settings-file.ts'
import { everyStore } from '#service/stores/stores.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'
import { requireFact } from '#shopdesk/products/typed-facts.ts'
import { SKU_MAX } from '#shopdesk/stores/store.ts'
import { SAMPLE_FEED, SAMPLE_FEED_PATH } from './sample-feed.ts'
import { findStoreProduct, putStoreProduct, type ShopStore, type StoreProduct } from './store-products.ts'
import { storesPage } from './stores-page.ts'

const NOT_THERE = { tr: 'Böyle bir mağaza ya da ürün yok.', en: 'There is no such store or product.' }
const NO_PRODUCT = {
  tr: 'Ürünün adını yaz; görsel adresi varsa https:// ile başlamalı.',
  en: 'Enter the product’s name; an image address must begin with https://.',
}

/**
 * The photo is trimmed before its check, and a blank one passes because the field may be left
 * empty. Price and stock stay strings here and are turned into numbers later by `requireFact`.
 */
const productForm = z.object({
  store: z.string(),
  title: z.string().trim().min(1).max(CARD_NAME_MAX),
  sku: z.string().trim().max(SKU_MAX).optional(),
  photo: z
    .string()
    .trim()
    .refine((address) => !address || isHttpsAddress(address))
    .optional(),
  price: z.string().optional(),
  stock: z.string().optional(),
})

const orderForm = z.object({ sku: z.string(), key: z.string().min(1).max(100) })

/**
 * Turns a missing result into a 404, so callers can go on with a value that is surely there.
 */
function found<Thing>(thing: Thing | undefined): Thing {
  if (!thing) throw new Refusal(NOT_THERE, 404)
  return thing
}

/**
 * A path without an id is looked up as an empty one instead of failing on undefined.
 */
const storeWith = (id = '') => found(everyStore().find(({ store }) => store.id === id))

/**
 * Expects the product as it was stored, not as it was typed. If the form left the price blank for
 * a known product, the event still carries the price kept from before.
 */
function sendEvent({ store }: ShopStore, { title, sku, price, stock, photo }: StoreProduct): void {
  if (!isSwitchedOn('feature_auto_draft_webhook')) return
  const event: StoreEvent = {
    title,
    image: photo ? { src: photo } : null,
    variants: [{ sku, price, inventory_quantity: stock }],
    updated_at: new Date().toISOString(),
  }
  // The two platforms are identified differently: Shopify by the shop's address, ikas by the
  // store's id. A store of another platform sends no event.
  if (store.storeId === 'shopify') takeStoreEvent('shopify', store.shopUrl, event)
  if (store.storeId === 'ikas') takeStoreEvent('ikas', store.id, event)
}

async function addProduct({ request, locale }: Call): Promise<Response> {
  const form = Object.fromEntries(await readForm(request)) as z.input<typeof productForm>
  const { store, price, stock, ...typed } = checked(productForm, NO_PRODUCT)(form)
  const shop = storeWith(store)
  // Both numbers are read before anything is stored, so a value that is refused here leaves the
  // product unchanged and sends no event.
  const numbers = { price: requireFact('priceTl', price), stock: requireFact('stockCount', stock) }
  sendEvent(shop, putStoreProduct(shop, { ...typed, ...numbers }))
  // With 303 the browser fetches the page by GET, so a reload does not post the form again.
  return redirectTo(`/stores?lang=${locale}`, 303)
}

async function placeOrder({ request, params, locale }: Call): Promise<Response> {
  const form = Object.fromEntries(await readForm(request)) as z.input<typeof orderForm>
  const { sku, key } = checked(orderForm)(form)
  const shop = storeWith(params.id)
  const product = found(findStoreProduct(shop, sku))
  const { title, price } = product
  const productCardId = findCardBySku(shop.workspaceId, sourceOfStore(shop.store), product)?.id
  // An order is for one piece at the stored price, never at one from the form. A price of 0 stays
  // 0 and only a missing one becomes null. The order is added even when no card matches the
  // product.
  addStoreOrder(shop.workspaceId, { key, title, qty: 1, amountTl: price ?? null, productCardId })
  return redirectTo(`/stores?ordered&lang=${locale}`, 303)
}

function showPicture({ request, url, params }: Call): Promise<Response> {
  const shop = storeWith(params.id)
  // The reference is taken from the stored product, not from the `photo` in the query, and is
  // looked up within that shop's workspace.
  const { photo = '' } = found(findStoreProduct(shop, url.searchParams.get('sku') ?? ''))
  return serveAsset(found(findAssetByRef(shop.workspaceId, photo)), request)
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/stores', ({ url, locale }) =>
      storesPage(everyStore(), url.searchParams.has('ordered'), locale),
    ),
    sandboxAddress('POST', '/stores', addProduct),
    sandboxAddress('POST', '/stores/:id/orders', placeOrder),
    sandboxAddress('GET', '/stores/:id/picture', showPicture),
    sandboxAddress(
      'GET',
      SAMPLE_FEED_PATH,
      () => new Response(SAMPLE_FEED, { headers: { 'content-type': 'application/xml; charset=utf-8' } }),
    ),
  ],
}
