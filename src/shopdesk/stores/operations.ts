import { createServerFn } from '@tanstack/react-start'
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { orErrorText } from '#service/failure.ts'
import { listDeskCards, saveStoreUrl } from '#service/products/edit-cards.ts'
import { importFeed } from '#service/products/import-feed.ts'
import { listStores, removeStore } from '#service/stores/counted-products.ts'
import * as input from '#service/stores/inputs.ts'
import * as calls from '#service/stores/store-calls.ts'
import { connectStore } from '#service/stores/stores.ts'

export const listCommerceStores = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => listStores(context.actor.workspaceId))

export const connectCommerceStore = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.credentials))
  .handler(({ context: { actor }, data }) => orErrorText(actor.locale, () => connectStore(actor, data)))

export const removeCommerceStore = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.id))
  .handler(({ context, data }) => removeStore(context.actor, data))

export const importStoreProducts = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.id))
  .handler(({ context: { actor }, data }) =>
    orErrorText(actor.locale, () => calls.importProducts(actor, data)),
  )

export const importProductFeed = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(z.object({ xml: z.string(), url: input.address })))
  .handler(({ context: { actor }, data }) => orErrorText(actor.locale, () => importFeed(actor, data)))

export const writeProductToStore = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.product))
  .handler(({ context: { actor }, data }) => orErrorText(actor.locale, () => calls.writeProduct(actor, data)))

export const sendStockPrice = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.stockPrice))
  .handler(({ context: { actor }, data }) =>
    orErrorText(actor.locale, () => calls.sendStockPrice(actor, data)),
  )

export const listDeskProductCards = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .validator(checked(z.object({ q: z.string().max(200) }).optional()))
  .handler(({ context, data }) => listDeskCards(context.actor.workspaceId, data?.q))

export const saveCardStoreUrl = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(z.object({ cardId: input.id, storeUrl: input.address })))
  .handler(({ context: { actor }, data }) =>
    orErrorText(actor.locale, () => saveStoreUrl(actor, data.cardId, data.storeUrl)),
  )

export const takeFiles = [importProductFeed, writeProductToStore]
