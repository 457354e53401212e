import type { BetterAuthPlugin, GenericEndpointContext } from 'better-auth'
import { APIError, createAuthEndpoint, createAuthMiddleware } from 'better-auth/api'
import { deleteSessionCookie, expireCookie, setSessionCookie } from 'better-auth/cookies'
import { z } from 'zod'
import { callerLocale } from '#core/config/locale.ts'
import { secondStepUrl } from '#core/session/second-step.ts'
import { asUserId } from '#service/store/owner.ts'
import { CHALLENGE_SECONDS, startChallenge } from './challenges.ts'
import { twoStepStatus } from './factors.ts'

/** A cookie and no part of the address, so that only the browser that made the first step can make the second. */
export function challengeCookie({
  createAuthCookie,
}: Pick<GenericEndpointContext['context'], 'createAuthCookie'>) {
  return createAuthCookie('second_step', { maxAge: CHALLENGE_SECONDS })
}

/** Takes back a session that an endpoint has just made, before anybody has seen it. */
const holdBackSession = createAuthMiddleware(async (call) => {
  const { newSession: made, session: brought, internalAdapter, responseHeaders, baseURL } = call.context
  const isProlonged = made?.session.token === brought?.session.token
  if (!made || isProlonged || !twoStepStatus(asUserId(made.user.id)).enabled) return undefined

  deleteSessionCookie(call, true)
  await internalAdapter.deleteSession(made.session.token)
  call.context.setNewSession(null)

  const locale = callerLocale(call.headers)
  const { name, attributes } = challengeCookie(call.context)
  call.setCookie(
    name,
    startChallenge({ ...made.user, id: asUserId(made.user.id) }, locale, new Date()),
    attributes,
  )

  // A provider's way back is a redirect; every other way in is a call of the page.
  const target = responseHeaders?.get('location')
  if (target) throw call.redirect(secondStepUrl(new URL(target, baseURL).href, locale))
  return call.json({ needsSecondStep: true })
})

/** It has no address: only the second step's page calls it, once the step is made. */
const openVerifiedSession = createAuthEndpoint(
  { method: 'POST', body: z.object({ userId: z.string() }), metadata: { SERVER_ONLY: true } },
  async (call) => {
    const { internalAdapter } = call.context
    const user = await internalAdapter.findUserById(call.body.userId)
    if (!user) throw new APIError('UNAUTHORIZED')
    await setSessionCookie(call, { user, session: await internalAdapter.createSession(user.id) })
    expireCookie(call, challengeCookie(call.context))
    // The one session that is not held back.
    call.context.setNewSession(null)
  },
)

/**
 * Watches every endpoint instead of a list of them, so that a way of signing in that is added later is covered
 * too. It must stand before `bearer()`, which would hand out the token of the session.
 */
export const twoStepGate = {
  id: 'two-step-gate',
  endpoints: { openVerifiedSession },
  hooks: { after: [{ matcher: () => true, handler: holdBackSession }] },
} satisfies BetterAuthPlugin
