import { createPageStore } from '#core/browser/page-store.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { lastUserId, onNextPerson, sessionStore } from './session.ts'

interface ShopOfPage {
  /** Undefined where the server does not say. */
  id?: string
  /** The person works in another one by now. */
  isLeft: boolean
}

/**
 * The shop whose work this page holds. Whoever joins a team elsewhere or is removed from one, or signs in on the other
 * site, works in another one at the service, while lists and half-filled forms here are still of the first. Only a new
 * document belongs to the new shop.
 */
export const shopStore = createPageStore<ShopOfPage>({ isLeft: false })
onNextPerson(() => shopStore.set({ isLeft: false }))

/** The key of a change that takes the person to another shop: its answer leads them on, and no reload comes between. */
export const SHOP_CHANGE = ['shop-change']

export const SHOP_PREFIX = 'pelora-shop-'

/** Where somebody last worked in this tab. A new page knows it before the server has answered. */
export const lastShopOf = (person: string) => tabStorage.read(SHOP_PREFIX + person) ?? undefined

/** Every answer names its shop. False for one that does not belong on this page. */
export function noteShop(shopId: string | undefined): boolean {
  const { id } = shopStore.get()
  if (!shopId || shopId === id) return true
  tabStorage.write(SHOP_PREFIX + (sessionStore.get().user?.id ?? lastUserId()), shopId)
  shopStore.set(id ? { id, isLeft: true } : { id: shopId, isLeft: false })
  return id === undefined
}
