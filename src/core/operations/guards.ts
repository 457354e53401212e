// Every operation names one of these, or the build stops. Behind all but `open` its handler gets `context.actor`.
import { createMiddleware } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { shopOfPage } from '#core/session/shop-of-page.ts'
import { requireActor } from '#service/accounts/actor.ts'
import { GUARDS, requireShownShop } from '#service/accounts/guards.ts'

export const open = createMiddleware({ type: 'function' })

export const signedIn = createMiddleware({ type: 'function' })
  .client(({ next }) => next({ headers: bearerHeaders() }))
  .server(async ({ next }) => next({ context: { actor: await requireActor(getRequestHeaders()) } }))

/** For whatever adds something to a shop. It lands in the one that the page shows, or nowhere. */
export const inShownShop = createMiddleware({ type: 'function' })
  .middleware([signedIn])
  .client(({ next }) => next({ sendContext: { shownShop: shopOfPage() } }))
  .server(({ next, context }) => {
    requireShownShop(context.actor, context.shownShop)
    return next()
  })

export const shopOwner = createMiddleware({ type: 'function' })
  .middleware([signedIn])
  .server(({ next, context }) => {
    GUARDS.shopOwner(context.actor)
    return next()
  })

/** Only for the console's door. What lies behind it takes one of the two guards below. */
export const staff = createMiddleware({ type: 'function' })
  .middleware([signedIn])
  .server(({ next, context }) => {
    GUARDS.staff(context.actor)
    return next()
  })

export const unlockedStaff = createMiddleware({ type: 'function' })
  .middleware([signedIn])
  .server(({ next, context }) => {
    GUARDS.unlockedStaff(context.actor)
    return next()
  })

export const serviceOwner = createMiddleware({ type: 'function' })
  .middleware([signedIn])
  .server(({ next, context }) => {
    GUARDS.serviceOwner(context.actor)
    return next()
  })
