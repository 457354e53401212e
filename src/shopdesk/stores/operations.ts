/*
 * Declares the calls the page can make about stores, feeds and product cards, and hands each to a
 * service function. A call goes through the sign-in guard, then through a check of its input where
 * it takes one, and then to its handler. The actor or workspace comes from the session context and
 * not from the input. Those that change something ask for POST; the two lists do not.
 */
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

/**
 * The workspace is taken from the actor, so a caller has no way to name another one.
 */
export const listCommerceStores = signedIn().handler(({ context }) => listStores(context.actor.workspaceId))

export const connectCommerceStore = signedIn({ method: 'POST' })
  .validator(checked(input.credentials))
  .handler(({ context: { actor }, data }) => orErrorText(actor.locale, () => connectStore(actor, data)))

/**
 * Not wrapped in orErrorText, and removeStoreMutation accordingly calls it without resultOf. The
 * two have to change together.
 */
export const removeCommerceStore = signedIn({ method: 'POST' })
  .validator(checked(input.id))
  .handler(({ context, data }) => removeStore(context.actor, data))

/**
 * The service call is passed as a function, so that it runs inside orErrorText, which also gets
 * the actor's language.
 */
export const importStoreProducts = signedIn({ method: 'POST' })
  .validator(checked(input.id))
  .handler(({ context: { actor }, data }) =>
    orErrorText(actor.locale, () => calls.importProducts(actor, data)),
  )

/**
 * Both fields must be present, though xml may be an empty string; the url has to pass the shared
 * address check.
 */
export const importProductFeed = signedIn({ method: 'POST' })
  .validator(checked(z.object({ xml: z.string(), url: input.address })))
  .handler(({ context: { actor }, data }) => orErrorText(actor.locale, () => importFeed(actor, data)))

export const writeProductToStore = signedIn({ method: 'POST' })
  .validator(checked(input.product))
  .handler(({ context: { actor }, data }) => orErrorText(actor.locale, () => calls.writeProduct(actor, data)))

export const sendStockPrice = signedIn({ method: 'POST' })
  .validator(checked(input.stockPrice))
  .handler(({ context: { actor }, data }) =>
    orErrorText(actor.locale, () => calls.sendStockPrice(actor, data)),
  )

/**
 * The input may be left out entirely, and then no search text reaches the service. A text of 200
 * characters passes and one of 201 is refused.
 */
export const listDeskProductCards = signedIn()
  .validator(checked(z.object({ q: z.string().max(200) }).optional()))
  .handler(({ context, data }) => listDeskCards(context.actor.workspaceId, data?.q))

export const saveCardStoreUrl = signedIn({ method: 'POST' })
  .validator(checked(z.object({ cardId: input.id, storeUrl: input.address })))
  .handler(({ context: { actor }, data }) =>
    orErrorText(actor.locale, () => saveStoreUrl(actor, data.cardId, data.storeUrl)),
  )

/**
 * Both can carry bulky content inside the call: the text of a feed, or a picture turned into a
 * data URL.
 */
export const takeFiles = [importProductFeed, writeProductToStore]
