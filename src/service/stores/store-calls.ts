/*
 * Carries products between a workspace and its connected stores: writes a new one, sends a stock
 * or price by SKU, and imports what a store has. Each call first finds the store in the actor's
 * own workspace and refuses when its platform lacks the ability. Typed prices and stocks are
 * checked before anything is written, and where a call has to wait, it does so before it writes to
 * the store or the cards.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { keepCardPhoto } from '#service/products/card-photo.ts'
import { sourceOfStore } from '#service/products/card-sources.ts'
import {
  cards,
  findCardByName,
  findCardBySku,
  importList,
  saveCards,
  withStockOf,
} from '#service/products/cards.ts'
import { commonPrice } from '#service/products/join-rows.ts'
import { waitFor } from '#service/products/shown-cards.ts'
import {
  findStoreProduct,
  putStoreProduct,
  type ShopStore,
  storeProductsOf,
} from '#service/sandbox/store-products.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { type Person, requireRight } from '#service/team/rights.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { sortNotes } from '#service/writer/notes/sort-notes.ts'
import { requireFact } from '#shopdesk/products/typed-facts.ts'
import { findStorePlatform } from '#shopdesk/stores/store-platforms.ts'
import type { ProductToWrite, StockPrice, StockPriceSent } from '#shopdesk/stores/store.ts'
import { requireStore, storesOf } from './stores.ts'

/**
 * The keys are also the names of the ability flags on a store, which storeThatCan reads. A new
 * ability needs both the flag and a message here.
 */
const CANNOT = {
  create: (name: string) => ({
    tr: `${name} buradan yeni ürün almaz. Ürünü kendi panelinden aç.`,
    en: `${name} takes no new products from here. Open the product in its own panel.`,
  }),
  stockSync: (name: string) => ({
    tr: `${name} SKU ile stok ve fiyat almaz.`,
    en: `${name} takes no stock or price by SKU.`,
  }),
  importApi: (name: string) => ({
    tr: `${name} ürünleri buradan içe aktarılamaz.`,
    en: `The products of ${name} cannot be imported from here.`,
  }),
}
const NOTHING_TO_SEND = { tr: 'Stok ya da fiyat yaz.', en: 'Enter a stock or a price.' }
const unknownSku = (sku: string) => ({
  tr: `Mağazada “${sku}” kodlu ürün yok. Kodu mağazanın panelinden kontrol et.`,
  en: `The store has no product with the code “${sku}”. Check the code in the store’s panel.`,
})

function storeThatCan(ability: keyof typeof CANNOT, workspaceId: WorkspaceId, id: string): ShopStore {
  const store = requireStore(workspaceId, id)
  if (!store[ability]) throw new Refusal(CANNOT[ability](store.label))
  return { workspaceId, store }
}

/** Written again, as after a lost answer, it is still one product. */
export async function writeProduct(
  actor: Actor,
  {
    connectionId,
    title,
    description: words,
    areNotes,
    imageUrl = '',
    ...typed
  }: ProductToWrite & { connectionId: string },
): Promise<{ ok: true }> {
  // Asked twice: at first to refuse early, and again after the waiting below, when the right may
  // be withdrawn or the store removed. From the second call to putStoreProduct nothing waits, so
  // what was checked still holds.
  const storeToWrite = () => {
    requireRight(actor, 'sendDirectly')
    return storeThatCan('create', actor.workspaceId, connectionId)
  }
  storeToWrite()
  // Checked before the photo is kept, so that a price that is no number leaves nothing behind.
  const price = requireFact('priceTl', typed.price)
  const stock = requireFact('stockCount', typed.stock)
  if (areNotes) await readAhead(words)
  const photo = await keepCardPhoto(actor.workspaceId, imageUrl)
  const shop = storeToWrite()
  // A platform that is not found carries no fields, and then description and stock are left out.
  const carried = findStorePlatform(shop.store.storeId)?.fields ?? []
  const description = areNotes ? sortNotes(words).told : words
  // A card of the same name lends its SKU: the first code that this store brought, or else the
  // card's own. Without such a card the SKU stays undefined.
  const card = findCardByName(actor.workspaceId, title)
  const source = sourceOfStore(shop.store)
  putStoreProduct(shop, {
    title,
    // Under another SKU it would come back as a second card.
    sku: card?.broughtBy?.[source]?.codes[0] ?? card?.sku,
    price,
    photo,
    description: carried.includes('description') ? description : undefined,
    stock: carried.includes('stock') ? stock : undefined,
  })
  return { ok: true }
}

/** The card with that SKU follows. Answers whose stock or price it was. */
export function sendStockPrice(actor: Actor, { connectionId, sku, ...typed }: StockPrice): StockPriceSent {
  requireRight(actor, 'sendDirectly')
  const { workspaceId } = actor
  const shop = storeThatCan('stockSync', workspaceId, connectionId)
  const price = requireFact('priceTl', typed.price)
  const stock = requireFact('stockCount', typed.stock)
  // Compared with undefined because a stock of 0 is worth sending: it says that the product has
  // sold out.
  if (price === undefined && stock === undefined) throw new Refusal(NOTHING_TO_SEND)
  const product = findStoreProduct(shop, sku)
  if (!product) throw new Refusal(unknownSku(sku), 404)

  // The store's product and the card change together or not at all. The early returns inside still
  // commit, so a product without a card keeps its new stock and price.
  transaction(() => {
    putStoreProduct(shop, { sku, title: product.title, price, stock })
    const source = sourceOfStore(shop.store)
    const card = findCardBySku(workspaceId, source, product)
    if (!card) return
    const input = { id: card.id, name: card.name, priceTl: price, stockCount: stock }
    const [saved] = saveCards(workspaceId, [input], { waitsFor: waitFor(actor) })
    const known = saved?.broughtBy?.[source]
    if (!known || stock === undefined) return
    // Puts the sent stock into what this store is known to have brought, then has the card's count
    // worked out over all connected stores. With 3 sent, this store's entry says 3, whatever the
    // other entries say.
    const told = { ...saved, broughtBy: { ...saved.broughtBy, [source]: { ...known, stock } } }
    cards.put(workspaceId, card.id, withStockOf(storesOf(workspaceId).map(sourceOfStore), told))
  })
  return { ok: true, title: product.title }
}

/**
 * Needs no right beyond belonging to the workspace, unlike the two calls above that write to a
 * store.
 */
export async function importProducts(person: Person, id: string): Promise<{ saved: number }> {
  const { workspaceId } = person
  const shop = storeThatCan('importApi', workspaceId, id)
  const inputs = storeProductsOf(shop).map(async ({ title, sku, price, stock, photo = '' }) => ({
    name: title,
    sku,
    priceTl: commonPrice([price]),
    stockCount: stock,
    photo: await keepCardPhoto(workspaceId, photo),
  }))
  // The photos are kept side by side. If one of them fails with an error, the import ends before
  // any card is saved.
  const products = await Promise.all(inputs)
  const by = { source: sourceOfStore(shop.store), waitsFor: waitFor(person) }
  // Counts the cards that the import handled, not just new ones: a second import of the same four
  // products answers 4 again.
  return { saved: (await importList(workspaceId, 'store', products, by)).length }
}
