import { deviceStorage } from '#core/browser/storage.ts'
import type { Entitlement } from './account.ts'

const FIRST_SHOP_KEY = 'pelora-first-shop'

/** A server that names no shop leaves the person to tell one from the other. */
export const shopNameOf = ({ shopId, email }: Entitlement) => shopId ?? email

/** The shop whose records have the plain keys. What an earlier release has left is so of whoever was signed in then. */
export function noteFirstShop(account: Entitlement): string {
  const first = deviceStorage.read(FIRST_SHOP_KEY)
  if (!first) deviceStorage.write(FIRST_SHOP_KEY, shopNameOf(account))
  return first ?? shopNameOf(account)
}

/**
 * What the device keeps for a shop, such as its logo. Several may work on the same tablet, and one person in two of
 * them, so each has its own.
 */
export function shopStorage(account: Entitlement) {
  const name = shopNameOf(account)
  const keyOf = (key: string) => (noteFirstShop(account) === name ? key : `${key}-${name}`)
  return {
    read: (key: string) => deviceStorage.read(keyOf(key)),
    readJson: (key: string) => deviceStorage.readJson(keyOf(key)),
    write: (key: string, value: string) => deviceStorage.write(keyOf(key), value),
  }
}
