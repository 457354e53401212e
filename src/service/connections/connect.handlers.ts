/*
 * Begins a connection and receives the platform's answer, for the sites and for the phone app. A
 * start from a site needs a session, while one from the app is known by its ticket. Both return to
 * one address, where the state tells them apart.
 */
import { signInPath } from '#accounts/sign-in/next-url.ts'
import { findActor } from '#service/accounts/actor.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { ownOrigin } from '#service/http/cross-origin.ts'
import { newToken } from '#service/secrets.ts'
import { askForShop, keyOf, leaveForPlatform, tellOutcome, withKey } from './app-trip-pages.ts'
import { isAppTrip } from './app-trip.ts'
import { CALLBACK_PATH, finishTrip, keepAnswer, startTrip } from './permission-trip.ts'

async function start(call: Call): Promise<Response> {
  const { request, url, params } = call
  if (url.searchParams.get('surface') === 'app') return askForShop(call)
  // With one API origin for both sites, only the referrer tells which of them the person came from.
  const site = ownOrigin(request.headers.get('referer')) ?? url.origin
  const actor = await findActor(request.headers)
  if (!actor) return redirectTo(site + signInPath(url.href))
  const instance = url.searchParams.get('instance') ?? ''
  return redirectTo(
    startTrip(actor, { platform: params.platform ?? '', instance, site, serviceOrigin: url.origin }),
  )
}

async function comeBack(call: Call): Promise<Response> {
  const { request, url } = call
  // This comes before the session is looked at: the browser may be signed in as somebody else, and
  // finishTrip would go by that person.
  if (isAppTrip(url.searchParams.get('state') ?? '')) return tellOutcome(call)
  const key = keyOf(request) ?? newToken()
  const actor = await findActor(request.headers)
  if (actor) return redirectTo(finishTrip(actor, url.searchParams, url.origin, key))
  // The cookie has to leave with the redirect, or this browser could not claim the kept answer
  // after signing in.
  return withKey(redirectTo(keepAnswer(url.searchParams, url.origin, key)), key, call)
}

export const handlers: Handlers = {
  addresses: [
    openAddress('GET', '/api/connect/:platform/start', start),
    openAddress('POST', '/api/connect/:platform/start', leaveForPlatform),
    openAddress('GET', CALLBACK_PATH, comeBack),
  ],
}
