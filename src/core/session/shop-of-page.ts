import { sessionStore } from './session.ts'

/**
 * The shop whose work this page holds. Whoever is removed from a team meanwhile works in another one at the service,
 * while lists and half-filled forms here are still of the first. Only a new document belongs to the new shop.
 */
let shown: { userId: string | undefined; shopId: string | undefined } | undefined

export function noteShop(shopId: string | undefined): void {
  const userId = sessionStore.get().user?.id
  if (shown?.userId !== userId) shown = { userId, shopId }
}

/** Undefined where the server does not say. */
export const shopOfPage = () => shown?.shopId
