import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { parseAddress } from '#core/config/safe-href.ts'
import { SHOP_HEADER } from '#core/operations/answers.ts'
import { isOwnSite, siteOfHost } from './site-of-host.ts'

/** The origin of an address that lies on one of the two sites. */
export function ownOrigin(address: string | null): string | undefined {
  const origin = parseAddress(address ?? '')
  const own = new URL(PRODUCT_ORIGIN)
  const isOwn =
    origin?.protocol === own.protocol && origin.port === own.port && isOwnSite(siteOfHost(origin.host))
  return isOwn ? origin.origin : undefined
}

/** The origin of the calling page when that is one of the two sites, which may call every host of ours. */
function ownCaller(request: Request): string | undefined {
  return ownOrigin(request.headers.get('origin'))
}

/** True when a page that is not ours made the request. The family's other sites are not ours either. */
export function isForeignCall(request: Request, url: URL): boolean {
  const origin = request.headers.get('origin')
  const fetchSite = request.headers.get('sec-fetch-site')
  if (fetchSite === 'same-origin' || ownCaller(request)) return false
  if (origin !== null) return parseAddress(origin)?.host !== url.host
  // A browser names no origin for a plain GET, but says how near the page is to this host.
  return fetchSite === 'cross-site' || fetchSite === 'same-site'
}

export function preflight(request: Request): Response {
  return new Response(null, {
    status: 204,
    headers: {
      'access-control-allow-methods': 'GET, POST, PUT, DELETE',
      'access-control-allow-headers': request.headers.get('access-control-request-headers') ?? '',
      'access-control-max-age': '7200',
    },
  })
}

export function allowOwnCaller(request: Request, answer: Response): Response {
  const response = new Response(answer.body, answer)
  response.headers.append('vary', 'Origin')
  const caller = ownCaller(request)
  if (caller) {
    response.headers.set('access-control-allow-origin', caller)
    response.headers.set('access-control-allow-credentials', 'true')
    response.headers.set(
      'access-control-expose-headers',
      `x-tss-serialized, x-tss-raw, ${SHOP_HEADER}, set-auth-token, range`,
    )
  }
  return response
}
