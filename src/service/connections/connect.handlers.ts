import { isDevHost } from '#core/config/hosts.ts'
import { findActor } from '#service/accounts/actor.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { redirectTo } from '#service/http/answers.ts'
import { ownOrigin } from '#service/http/cross-origin.ts'
import { accountsAddress, finishTrip, startTrip } from './permission-trip.ts'

async function start({ request, url, params }: Call): Promise<Response> {
  // With one API origin for both sites, only the referrer tells which of them the person came from.
  const site = ownOrigin(request.headers.get('referer')) ?? url.origin
  const actor = await findActor(request.headers)
  // The screen's guard knows each site's way of signing in.
  if (!actor) return redirectTo(`${site}/connect`)
  // The sandbox exists on development hosts only.
  if (!isDevHost(url.host)) return redirectTo(accountsAddress(site, { error: 'missing' }))

  const instance = url.searchParams.get('instance') ?? ''
  return redirectTo(
    startTrip(actor, { platform: params.platform ?? '', instance, site, serviceOrigin: url.origin }),
  )
}

async function comeBack({ request, url }: Call): Promise<Response> {
  const actor = await findActor(request.headers)
  return redirectTo(
    actor ? finishTrip(actor, url.searchParams, url.origin) : accountsAddress(url.origin, { error: 'state' }),
  )
}

export const handlers: Handlers = {
  addresses: [
    { host: 'sites', method: 'GET', path: '/api/connect/:platform/start', guard: 'open', answer: start },
    { host: 'sites', method: 'GET', path: '/api/connect/callback', guard: 'open', answer: comeBack },
  ],
}
