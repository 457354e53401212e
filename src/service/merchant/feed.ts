import { SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import { addDays, turkeyDay } from '#locale/dates.ts'
import { readAccount } from '#service/accounts/account.ts'
import { visibleBioLink } from '#service/bio/bio-settings.ts'
import { html as xml } from '#service/http/plain-page.ts'
import { type Asset, findAssetByRef } from '#service/media/assets.ts'
import type { StoredCard } from '#service/products/cards.ts'
import { ownerOf } from '#service/store/owner.ts'
import { priceToPay, stockState } from '#shopdesk/products/product-card.ts'
import { BIO_PRODUCT_PARAM } from '#site/bio/bio-page.ts'
import { feedAddress, findShopOfFeed, listedCards } from './merchant.ts'

const MAX_TITLE_LENGTH = 150

/** XML has no way to write these, and a single one makes the whole feed unreadable. */
const UNWRITABLE = /[^\P{Cc}\t\n\r]|[\uFFFE\uFFFF]/gu

const fileNameOf = ({ id, ext }: Asset) => `${id}.${ext}`

const amountOf = (price: number | null) => `${price?.toFixed(2)} TRY`

/** Google reads the feed once a day, so a discount of today alone says when it ends. */
function saleOf(card: StoredCard) {
  const price = priceToPay(card)
  if (price === card.priceTl) return {}
  const today = turkeyDay(Date.now())
  const days = `${today}T00:00+0300/${addDays(today, 1)}T00:00+0300`
  return { sale_price: amountOf(price), sale_price_effective_date: card.discountOn[today] ? days : undefined }
}

function fieldsOf(card: StoredCard) {
  const { id, name, color, material, useInstruction, priceTl } = card
  return {
    id,
    title: Array.from(name).slice(0, MAX_TITLE_LENGTH).join(''),
    description: [name, color, material, useInstruction].filter(Boolean).join(', '),
    price: amountOf(priceTl),
    ...saleOf(card),
    availability: stockState(card) === 'out' ? 'out_of_stock' : 'in_stock',
    condition: 'new',
    identifier_exists: 'no',
    color,
    material,
  }
}

function itemOf(fields: Record<string, string | null | undefined>) {
  const lines = Object.entries(fields).map(([tag, text]) => text && xml`<g:${tag}>${text}</g:${tag}>\n`)
  return xml`<item>\n${lines}</item>\n`
}

/** RSS 2.0 with Google's fields; undefined for an address that is no shop's. */
export function writeFeed(token: string): string | undefined {
  const shop = findShopOfFeed(token)
  if (!shop) return undefined
  const { businessName } = readAccount(ownerOf(shop))
  const page = visibleBioLink(shop, 'google')
  const items = listedCards(shop).map((card) => {
    // The shop's own pictures need a session, so the feed hands them out under addresses of its own.
    const asset = findAssetByRef(shop, card.photo)
    const picture = asset ? feedAddress(token, `${card.id}/${fileNameOf(asset)}`) : card.photo
    // Whoever comes for one product finds it first.
    const link = page && `${page}&${BIO_PRODUCT_PARAM}=${card.id}`
    return itemOf({ ...fieldsOf(card), link, image_link: picture, brand: businessName })
  })
  return xml`<?xml version="1.0" encoding="UTF-8"?>
<rss version="2.0" xmlns:g="http://base.google.com/ns/1.0">
<channel>
<title>${businessName}</title>
<link>${page ?? SHOP_DESK_ORIGIN}</link>
<description>${businessName} ürünleri</description>
${items}</channel>
</rss>
`.text.replace(UNWRITABLE, ' ')
}

/** Only what the feed names at this moment. */
export function findFeedPhoto(token: string, cardId: string, file: string): Asset | undefined {
  const shop = findShopOfFeed(token)
  const card = shop && listedCards(shop).find(({ id }) => id === cardId)
  const asset = card && findAssetByRef(shop, card.photo)
  return asset && fileNameOf(asset) === file ? asset : undefined
}
