// Every operation is made by one of these. Behind all but `open` its handler gets `context.actor`.
import { createMiddleware, createServerFn } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { headersOf, SHOP_HEADER } from '#core/operations/answers.ts'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { noteShop, shopStore } from '#core/session/shop-of-page.ts'
import { requireActor } from '#service/accounts/actor.ts'
import { GUARDS, requireShownShop, type SessionGuard } from '#service/accounts/guards.ts'

const withActor = createMiddleware({ type: 'function' })
  .client(({ next }) => next({ headers: bearerHeaders() }))
  .server(async ({ next }) => {
    const actor = await requireActor(getRequestHeaders())
    const answer = await next({ context: { actor }, sendContext: { shop: actor.workspaceId } })
    headersOf(answer)?.set(SHOP_HEADER, actor.workspaceId)
    return answer
  })

/** What is stored lands in the shop that the page shows, or nowhere, and no other shop's records come to the page. */
const inShownShop = createMiddleware({ type: 'function' })
  .middleware([withActor])
  .client(async ({ next, method }) => {
    // A reading's address stays the same, or what the page has asked for early would not be found.
    const answer = await next({ sendContext: method === 'GET' ? {} : { shownShop: shopStore.get().id } })
    // It counts as lost while the page makes way for a new one.
    const shop = answer.context.shop ?? headersOf(answer)?.get(SHOP_HEADER) ?? undefined
    if (!noteShop(shop)) throw lostAnswer()
    return answer
  })
  .server(({ next, context }) => {
    requireShownShop(context.actor, context.shownShop)
    return next()
  })

const only = (guard: SessionGuard) =>
  createMiddleware({ type: 'function' })
    .middleware([inShownShop])
    .server(({ next, context }) => {
      GUARDS[guard](context.actor)
      return next()
    })

export const open = createServerFn()
/** For what takes the person to another shop. Sent once more, it still comes from a page of the first. */
export const betweenShops = createServerFn().middleware([withActor])
export const signedIn = createServerFn().middleware([inShownShop])
export const shopOwner = createServerFn().middleware([only('shopOwner')])
/** Only for the console's door. What lies behind it takes one of the two guards below. */
export const staff = createServerFn().middleware([only('staff')])
export const unlockedStaff = createServerFn().middleware([only('unlockedStaff')])
export const serviceOwner = createServerFn().middleware([only('serviceOwner')])
