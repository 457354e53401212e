// Every operation names one of these, or the build stops. Behind all but `open` its handler gets `context.actor`.
import { createMiddleware } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { headersOf, SHOP_HEADER } from '#core/operations/answers.ts'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { noteShop, shopStore } from '#core/session/shop-of-page.ts'
import { requireActor } from '#service/accounts/actor.ts'
import { GUARDS, requireShownShop, type SessionGuard } from '#service/accounts/guards.ts'

export const open = createMiddleware({ type: 'function' })

/** For what takes the person to another shop. Sent once more, it still comes from a page of the first. */
export const betweenShops = createMiddleware({ type: 'function' })
  .client(({ next }) => next({ headers: bearerHeaders() }))
  .server(async ({ next }) => {
    const actor = await requireActor(getRequestHeaders())
    const answer = await next({ context: { actor }, sendContext: { shop: actor.workspaceId } })
    headersOf(answer)?.set(SHOP_HEADER, actor.workspaceId)
    return answer
  })

/** What is stored lands in the shop that the page shows, or nowhere, and no other shop's records come to the page. */
export const signedIn = createMiddleware({ type: 'function' })
  .middleware([betweenShops])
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
    .middleware([signedIn])
    .server(({ next, context }) => {
      GUARDS[guard](context.actor)
      return next()
    })

export const shopOwner = only('shopOwner')
/** Only for the console's door. What lies behind it takes one of the two guards below. */
export const staff = only('staff')
export const unlockedStaff = only('unlockedStaff')
export const serviceOwner = only('serviceOwner')
