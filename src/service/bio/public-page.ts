import { createHash } from 'node:crypto'
import { readAccount } from '#service/accounts/account.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { findConnection } from '#service/connections/connections.ts'
import { type Asset, findAssetByRef } from '#service/media/assets.ts'
import { isHttpsAddress } from '#service/products/card-photo.ts'
import { cards } from '#service/products/cards.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import type { BioPageData } from '#site/bio/bio-page.ts'
import { findVisiblePage } from './bio-settings.ts'

const SHOWN_CARDS = 24

const INLINE_PICTURE = /^data:(image\/(?:jpeg|png|webp));base64,(.+)$/

const shownCards = (shop: WorkspaceId) => cards.list(shop, { limit: SHOWN_CARDS })

/** A picture's name in the page's addresses. It changes with the picture, so a browser may keep what it got. */
const nameOf = (picture: string) => createHash('sha256').update(picture).digest('base64url').slice(0, 16)

export function readPublicPage(slug: string): BioPageData | null {
  const page = findVisiblePage(slug)
  if (!page) return null
  const { owner: shop, value: settings } = page
  const { businessName, avatarData, location, phone } = readAccount(ownerOf(shop))
  const { bio, address } = readShopSettings(shop)
  // The shop's own pictures need a session, so the page hands them out under addresses of its own.
  const addressOf = (kind: 'avatar' | 'photo', picture: string) =>
    !picture || isHttpsAddress(picture) ? picture : `/api/bio/${settings.slug}/${kind}/${nameOf(picture)}`

  return {
    slug: settings.slug,
    name: businessName || settings.slug,
    bio,
    avatar: addressOf('avatar', avatarData),
    place: location || address || '',
    whatsapp: settings.whatsapp,
    phone,
    instagram: findConnection(shop, 'instagram')?.handle?.replace(/^@/, '') ?? '',
    cards: shownCards(shop).map(({ id, name, photo, priceTl, discountPercent }) => ({
      id,
      name,
      photo: addressOf('photo', photo),
      price: priceTl,
      discount: discountPercent ?? 0,
    })),
  }
}

/** Only what the page shows at this moment. */
export function findShownPhoto(slug: string, name: string): Asset | undefined {
  const shop = findVisiblePage(slug)?.owner
  const card = shop && shownCards(shop).find(({ photo }) => nameOf(photo) === name)
  return card && findAssetByRef(shop, card.photo)
}

export function findShownAvatar(slug: string, name: string): Blob | undefined {
  const shop = findVisiblePage(slug)?.owner
  const avatar = shop ? readAccount(ownerOf(shop)).avatarData : ''
  const [, type, base64] = INLINE_PICTURE.exec(avatar) ?? []
  return base64 && nameOf(avatar) === name ? new Blob([Buffer.from(base64, 'base64')], { type }) : undefined
}
