import { createMiddleware } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { requireActor } from '#service/accounts/actor.ts'

/** The guard of an operation: the page sends its session along, the handler gets `context.actor`. */
export const signedIn = createMiddleware({ type: 'function' })
  .client(({ next }) => next({ headers: bearerHeaders() }))
  .server(async ({ next }) => next({ context: { actor: await requireActor(getRequestHeaders()) } }))
