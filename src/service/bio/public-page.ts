import { createHash } from 'node:crypto'
import { plainLetters } from '#locale/letters.ts'
import { readAccount } from '#service/accounts/account.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { findConnection } from '#service/connections/connections.ts'
import { type Asset, findAssetByRef } from '#service/media/assets.ts'
import { cards, type StoredCard } from '#service/products/cards.ts'
import { isHttpsAddress } from '#service/products/https-address.ts'
import { asShown } from '#service/products/shown-cards.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { cardLabel, priceToPay, stockState } from '#shopdesk/products/product-card.ts'
import type { BioPageData } from '#site/bio/bio-page.ts'
import type { BioSettings, BioSettingsRead } from '#site/bio/bio-settings.ts'
import { findVisiblePage, readBioSettings } from './bio-settings.ts'

const SHOWN_CARDS = 24
/** A catalog can hold thousands. */
const READ_AT_ONCE = 100

const INLINE_PICTURE = /^data:(image\/(?:jpeg|png|webp));base64,(.+)$/

/** Each leads to an order, so what is sold out is left out. */
const orderable = (some: StoredCard[]) => some.flatMap(asShown).filter((card) => stockState(card) !== 'out')

function findOrderable(shop: WorkspaceId, cardId: string): StoredCard[] {
  const card = cards.get(shop, cardId)
  return card ? orderable([card]) : []
}

/** The newest, after the one that a link has named. */
function shownCards(shop: WorkspaceId, linkedId: string): StoredCard[] {
  const shown = findOrderable(shop, linkedId)
  let read = 0
  while (shown.length < SHOWN_CARDS) {
    const next = cards.list(shop, { limit: READ_AT_ONCE, offset: read })
    shown.push(...orderable(next).filter(({ id }) => id !== linkedId))
    read += next.length
    if (next.length < READ_AT_ONCE) break
  }
  return shown.slice(0, SHOWN_CARDS)
}

/** A picture's name in the page's addresses. It changes with the picture, so a browser may keep what it got. */
const nameOf = (picture: string) => createHash('sha256').update(picture).digest('base64url').slice(0, 16)
/** Tells the card, too: a shop has thousands, and links show any of them. */
const photoNameOf = ({ id, photo }: StoredCard) => `${id}.${nameOf(photo)}`

/** Begins with a space, so that an address ends with whole words of it or not at all. */
const wordsOf = (text: string) =>
  ` ${plainLetters(text)
    .replaceAll(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()}`

/** The saved address, and of the district what the address does not end with. Streets bear names of towns too. */
function placeOf(address: string, district: string): string {
  const parts = district.split(/[,/]/).map((part) => part.trim())
  const lastKnown = parts.findLastIndex((_, at) =>
    wordsOf(address).endsWith(wordsOf(parts.slice(0, at + 1).join(' '))),
  )
  return [address.trim(), ...parts.slice(lastKnown + 1)].filter(Boolean).join(', ')
}

const placeOfShop = (shop: WorkspaceId): string =>
  placeOf(readShopSettings(shop).address ?? '', readAccount(ownerOf(shop)).location)

/** Where strangers are told that the shop is. Empty while its page is hidden. */
export const publicPlaceOf = (shop: WorkspaceId): string =>
  readBioSettings(shop).enabled ? placeOfShop(shop) : ''

function pageOf(shop: WorkspaceId, settings: BioSettings, linkedId = ''): BioPageData {
  const { businessName, avatarData, phone } = readAccount(ownerOf(shop))
  const { bio, address } = readShopSettings(shop)
  // The shop's own pictures need a session, so the page hands them out under addresses of its own.
  const addressOf = (picture: string, path: string) =>
    !picture || isHttpsAddress(picture) ? picture : `/api/bio/${settings.slug}/${path}`

  return {
    slug: settings.slug,
    name: businessName || settings.slug,
    bio,
    avatar: addressOf(avatarData, `avatar/${nameOf(avatarData)}`),
    place: placeOfShop(shop),
    hasAddress: Boolean(address?.trim()),
    whatsapp: settings.whatsapp,
    phone,
    instagram: findConnection(shop, 'instagram')?.handle?.replace(/^@/, '') ?? '',
    cards: shownCards(shop, linkedId).map((card) => ({
      id: card.id,
      name: cardLabel(card),
      photo: addressOf(card.photo, `photo/${photoNameOf(card)}`),
      price: card.priceTl,
      discount: card.discountPercent ?? 0,
      ...(priceToPay(card) !== card.priceTl && { sum: priceToPay(card) }),
      storeUrl: card.storeUrl,
    })),
  }
}

/** A link from the inbox leads to the `product` that it is about. */
export function readPublicPage(slug: string, product?: string): BioPageData | null {
  const page = findVisiblePage(slug)
  return page ? pageOf(page.owner, page.value, product) : null
}

/** The owner sees what strangers see, also before the page is visible. */
export function readBioEditor(shop: WorkspaceId): BioSettingsRead {
  const settings = readBioSettings(shop)
  const { phone, place, instagram, cards: products } = pageOf(shop, settings)
  const { avatarData: avatar, wasSignUpPhoneShown } = readAccount(ownerOf(shop))
  return {
    ...settings,
    shown: { avatar, phone, place, instagram, products: products.length },
    lostPhone: wasSignUpPhoneShown && !phone,
  }
}

/** Only what the page can show at this moment. */
export function findShownPhoto(slug: string, name: string): Asset | undefined {
  const shop = findVisiblePage(slug)?.owner
  const [id = ''] = name.split('.')
  const card = shop && findOrderable(shop, id).find((found) => photoNameOf(found) === name)
  return card && findAssetByRef(shop, card.photo)
}

export function findShownAvatar(slug: string, name: string): Blob | undefined {
  const shop = findVisiblePage(slug)?.owner
  const avatar = shop ? readAccount(ownerOf(shop)).avatarData : ''
  const [, type, base64] = INLINE_PICTURE.exec(avatar) ?? []
  return base64 && nameOf(avatar) === name ? new Blob([Buffer.from(base64, 'base64')], { type }) : undefined
}
