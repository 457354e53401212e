/*
 * Two server calls for signed-in users: one finds the products in a shelf photo, the other saves
 * the approved ones. Input is checked against the service's schemas before the service gets it.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { shelfPhoto, shelfProducts } from '#service/snap/inputs.ts'
import { detectShelf, saveShelf } from '#service/snap/shelf.ts'

export const detectShelfProducts = signedIn({ method: 'POST' })
  .validator(checked(shelfPhoto))
  .handler(({ context, data }) => detectShelf(context.actor, data.image))

export const saveShelfProducts = signedIn({ method: 'POST' })
  .validator(checked(shelfProducts))
  .handler(({ context, data }) => saveShelf(context.actor, data.items))

export const takeFiles = [detectShelfProducts, saveShelfProducts]
