import { onNextPerson } from './session.ts'

/**
 * The shop whose work this page holds. Whoever is removed from a team meanwhile works in another one at the service,
 * while lists and half-filled forms here are still of the first. Only a new document belongs to the new shop.
 */
let shown: string | undefined
onNextPerson(() => (shown = undefined))

export function noteShop(shopId: string | undefined): void {
  shown ??= shopId
}

/** Undefined where the server does not say. */
export const shopOfPage = () => shown
