/*
 * Draws the sandbox's stores page: a section for each connected store with its products, then one
 * form that adds a product to a chosen store. It only reads; its forms post to `/stores` and
 * `/stores/:id/orders`, whose handlers change the data and redirect back here. Field names in the
 * markup are therefore a contract with those handlers, and the store's id ties a product, its
 * order button and its picture to the right shop.
 */
import { randomUUID } from 'node:crypto'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatMoney } from '#locale/numbers.ts'
import { html, type Html } from '#service/http/plain-page.ts'
import { isHttpsAddress } from '#service/products/https-address.ts'
import { storeName } from '#shopdesk/stores/store.ts'
import { sandboxPage } from './page.ts'
import { SAMPLE_FEED_PATH } from './sample-feed.ts'
import { type ShopStore, type StoreProduct, storeProductsOf } from './store-products.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Mağazalar',
    none: 'Henüz bağlı mağaza yok. Ardena’da Otomasyon sayfasından bağla.',
    empty: 'Bu mağazada ürün yok.',
    noPrice: 'fiyat yok',
    order: 'Sipariş ver',
    ordered: 'Sipariş verildi.',
    add: 'Ürün ekle',
    store: 'Mağaza',
    title: 'Ürün adı',
    price: 'Fiyat',
    stock: 'Stok',
    sku: 'SKU',
    photo: 'Görsel adresi (https)',
    feed: 'Örnek XML akışı',
  },
  en: {
    heading: 'Stores',
    none: 'No store is connected yet. Connect one on Ardena’s Automation page.',
    empty: 'This store has no products.',
    noPrice: 'no price',
    order: 'Place an order',
    ordered: 'The order was placed.',
    add: 'Add a product',
    store: 'Store',
    title: 'Product name',
    price: 'Price',
    stock: 'Stock',
    sku: 'SKU',
    photo: 'Image address (https)',
    feed: 'Sample XML feed',
  },
})

/**
 * Each name serves as the input's name, its id and the key of its label, so a new field needs a
 * text in both languages and a place in the schema that reads the form.
 */
const FIELDS = ['title', 'price', 'stock', 'sku', 'photo'] as const

function productItem(connectionId: string, product: StoreProduct, locale: Locale): Html {
  const texts = TEXTS[locale]
  const { sku, title, description, price, stock, photo } = product
  // Zero is a real value here: a price of 0 is formatted and a stock of 0 is shown as `Stock 0`.
  // Only an undefined stock gives `false`, which the filter below drops before the facts are
  // joined.
  const facts = [
    `${texts.sku} ${sku}`,
    price === undefined ? texts.noPrice : formatMoney(price, locale),
    stock !== undefined && `${texts.stock} ${stock}`,
  ]
  // For a photo that is a reference and not an https address. The picture handler finds the
  // product by `sku` alone; `photo` is in the query so that a changed picture gets a different
  // address.
  const ownPicture = `/stores/${connectionId}/picture?${new URLSearchParams({ sku, photo: photo ?? '' }).toString()}`
  // Every drawing gives each order form a new key. Sending the same form twice repeats its key,
  // while ordering again from a freshly loaded page uses another.
  return html`<li>
    <strong>${title}</strong>
    <div class="soft">${facts.filter(Boolean).join(' · ')}</div>
    ${photo && html`<img src="${isHttpsAddress(photo) ? photo : ownPicture}" alt="" width="96" loading="lazy" referrerpolicy="no-referrer" />`}
    ${description && html`<p class="text">${description}</p>`}
    <form method="post" action="/stores/${connectionId}/orders?lang=${locale}">
      <input type="hidden" name="sku" value="${sku}" />
      <input type="hidden" name="key" value="${randomUUID()}" />
      <button>${texts.order}</button>
    </form>
  </li>`
}

/**
 * The id shown for an ikas store is the one under which `sendEvent` reports its events.
 */
function storeSection(shop: ShopStore, locale: Locale): Html {
  const { store } = shop
  const items = storeProductsOf(shop).map((product) => productItem(store.id, product, locale))
  return html`<section>
    <h2>${storeName(store)}</h2>
    ${store.storeId === 'ikas' && html`<p class="soft">merchantId: ${store.id}</p>`}
    ${
      items.length > 0
        ? html`<ul>
            ${items}
          </ul>`
        : html`<p>${TEXTS[locale].empty}</p>`
    }
  </section>`
}

function productForm(shops: ShopStore[], locale: Locale): Html {
  const texts = TEXTS[locale]
  // Here `place` is the position in the list. The first store is checked from the start, so the
  // form names a store even if nobody touches the choice.
  const choices = shops.map(
    ({ store }, place) =>
      html`<label
        ><input type="radio" name="store" value="${store.id}" ${place === 0 && 'checked'} />
        ${storeName(store)}</label
      >`,
  )
  // Only the title is required in the browser; the other fields may be left blank and then arrive
  // as empty strings.
  const fields = FIELDS.map(
    (name) =>
      html`<label for="${name}">${texts[name]}</label>
        <input id="${name}" name="${name}" ${name === 'title' && 'required'} />`,
  )
  return html`<section>
    <h2>${texts.add}</h2>
    <form method="post" action="/stores?lang=${locale}">
      <fieldset>
        <legend>${texts.store}</legend>
        ${choices}
      </fieldset>
      ${fields}
      <p><button class="filled">${texts.add}</button></p>
    </form>
  </section>`
}

export function storesPage(shops: ShopStore[], hasOrdered: boolean, locale: Locale): Response {
  const texts = TEXTS[locale]
  // `hasOrdered` comes from the query after a redirect, so the message shows again when that
  // address is reloaded, without another order being placed.
  const body = html`${hasOrdered && html`<p role="status"><strong>${texts.ordered}</strong></p>`}
    ${shops.map((shop) => storeSection(shop, locale))}
    ${shops.length > 0 ? productForm(shops, locale) : html`<p>${texts.none}</p>`}
    <p><a href="${SAMPLE_FEED_PATH}">${texts.feed}</a></p>`
  return sandboxPage({ locale, title: texts.heading, body })
}
