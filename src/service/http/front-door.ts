import { frameAncestorsOf } from '#core/config/builder.ts'
import { type FamilySite, isDevHost, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import {
  callerLocale,
  isLocale,
  LANGUAGE_HEADER,
  type Locale,
  PAGE_LANGUAGE_MARKS,
} from '#core/config/locale.ts'
import { SHOP_HEADER } from '#core/operations/answers.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { requireActor } from '#service/accounts/actor.ts'
import { GUARDS, requireShownShop } from '#service/accounts/guards.ts'
import { duringWork, noteWork } from '#service/current-work.ts'
import { asRefusal } from '#service/failure.ts'
import { neighbourPage } from '#service/family/neighbour-page.ts'
import type { Address, Call } from '#service/feature.ts'
import { features } from '#service/features.ts'
import { answerOnce } from './answer-once.ts'
import { json, plainText, redirectTo } from './answers.ts'
import { UNREADABLE, withinLimit } from './body.ts'
import { allowOwnCaller, isForeignCall, preflight } from './cross-origin.ts'
import { isOwnSite, siteOfHost } from './site-of-host.ts'

type Application = (request: Request) => Response | Promise<Response>

const OPERATION_PATH = '/_serverFn/'
const PLAIN_CALL_BYTES = 256 * 1024
/** Room for a post whose pictures travel inside the call. */
const FILE_CALL_BYTES = 24 * 1024 * 1024
const JSON_TYPE = /^application\/json(?:; ?charset=utf-8)?$/i

const UNKNOWN_HOST = { tr: 'Bu adreste bir site yok.', en: 'There is no site at this address.' }
const NO_SUCH_ADDRESS = { tr: 'Böyle bir adres yok.', en: 'There is no such address.' }
const WRONG_METHOD = { tr: 'Bu adres böyle çağrılamaz.', en: 'This address cannot be called that way.' }
const FOREIGN_CALL = { tr: 'Bu istek başka bir siteden geldi.', en: 'This request came from another site.' }

/** The paths of the operations that take a file. The server's entry fills it, since it alone knows them all. */
export const fileOperations = new Set<string>()

/** Every request passes here: first the features' own addresses, then operations and the router's pages. */
export async function answerRequest(request: Request, application: Application): Promise<Response> {
  const url = new URL(request.url)
  const asked = url.searchParams.get('lang')
  // Written into the request, so that whoever is handed only its headers finds the same language.
  if (isLocale(asked)) request.headers.set(LANGUAGE_HEADER, PAGE_LANGUAGE_MARKS[asked])
  const locale = callerLocale(request.headers)
  const response = await answerOnce(request, url, () =>
    duringWork({}, () =>
      route({ request, url, locale, params: {} }, application).catch((error: unknown) =>
        refuse(hasLeft(request, error) ? new Refusal(UNREADABLE) : asRefusal(error), url, locale),
      ),
    ),
  )
  return withSafeguards(allowOwnCaller(request, response), url)
}

/** Whoever goes on before the page is there breaks it off. That is no fault of the service, and nobody hears the answer. */
const hasLeft = ({ signal }: Request, error: unknown) => signal.aborted && error === signal.reason

/** For browsers: no guessing of types, no addresses for other sites, and no frame around a page but the builder's. */
function withSafeguards(response: Response, { host }: URL): Response {
  response.headers.set('x-content-type-options', 'nosniff')
  response.headers.set('referrer-policy', 'strict-origin-when-cross-origin')
  response.headers.set('content-security-policy', `frame-ancestors ${frameAncestorsOf(host)}`)
  return response
}

/** An operation's client takes any JSON for a result, so its refusals are plain text. */
function refuse({ sentence, status }: Refusal, url: URL, locale: Locale): Response {
  return url.pathname.startsWith('/api/')
    ? json({ ok: false, error: sentence[locale] }, status)
    : plainText(sentence[locale], status)
}

async function route(call: Call, application: Application): Promise<Response> {
  const { request, url, locale } = call
  if (url.hostname === 'localhost' || url.hostname === '127.0.0.1') {
    return redirectTo(PRODUCT_ORIGIN + url.pathname + url.search, 307)
  }
  const site = siteOfHost(url.host)
  if (!site) throw new Refusal(UNKNOWN_HOST, 404)

  const isOperation = isOwnSite(site) && url.pathname.startsWith(OPERATION_PATH)
  const onlyReads = request.method === 'GET' || request.method === 'HEAD'
  if ((isOperation || !onlyReads) && isForeignCall(request, url)) throw new Refusal(FOREIGN_CALL, 403)
  if (request.method === 'OPTIONS') return preflight(request)
  if (isOperation) return callOperation(call, application)

  const matches = matchingAddresses(site, url)
  const match = matches.find(({ address }) => address.method === (onlyReads ? 'GET' : request.method))
  if (match) return answerAt(match.address, { ...call, params: match.params })

  if (matches.length > 0) throw new Refusal(WRONG_METHOD, 405)
  if (url.pathname.startsWith('/api/')) throw new Refusal(NO_SUCH_ADDRESS, 404)
  if (!onlyReads) throw new Refusal(WRONG_METHOD, 405)
  return isOwnSite(site) ? renderPage(request, application) : neighbourPage(site, url, locale)
}

async function answerAt(address: Address, call: Call): Promise<Response> {
  noteWork({ name: `${address.method} ${address.path}` })
  if (address.guard === 'open') return address.answer(call)
  const actor = await requireActor(call.request.headers)
  GUARDS[address.guard](actor)
  requireShownShop(actor, call.request.headers.get(SHOP_HEADER))
  return address.answer({ ...call, actor })
}

/** A page is in the language of the request's cookie and names the files of this release: no cache may reuse it. */
async function renderPage(request: Request, application: Application): Promise<Response> {
  const rendered = await application(request)
  // The router says nothing about an address that it cannot decode.
  if (rendered.status === 400 && !rendered.body) throw new Refusal(UNREADABLE)
  const page = new Response(rendered.body, rendered)
  if (!page.headers.has('cache-control')) page.headers.set('cache-control', 'private, no-cache')
  return page
}

/** The framework parses a body before it asks any guard, so here it is decided how much of one it gets. */
async function withCheckedBody(request: Request, url: URL): Promise<Request> {
  const takesFile = request.method === 'POST' && fileOperations.has(url.pathname)
  if (!takesFile) return withinLimit(request, PLAIN_CALL_BYTES)
  await requireActor(request.headers)
  // The framework would also parse a form, but only the values of JSON are counted.
  if (!JSON_TYPE.test(request.headers.get('content-type') ?? '')) throw new Refusal(UNREADABLE, 415)
  return withinLimit(request, FILE_CALL_BYTES)
}

async function callOperation({ request, url }: Call, application: Application): Promise<Response> {
  if (url.pathname === OPERATION_PATH) throw new Refusal(UNREADABLE)
  const response = await application(await withCheckedBody(request, url))
  // An operation's own failure travels with status 200; these never reached one.
  if (response.status === 405) throw new Refusal(WRONG_METHOD, 405)
  if (response.status >= 400) throw new Refusal(UNREADABLE)
  if (!response.headers.has('cache-control')) response.headers.set('cache-control', 'no-store')
  return response
}

const patterns = new Map<string, URLPattern>()

function matchingAddresses(site: FamilySite, url: URL): { address: Address; params: Call['params'] }[] {
  return features
    .flatMap((feature) => feature.addresses ?? [])
    .filter(({ host }) => host === site || (host === 'sites' && isOwnSite(site)))
    .filter(({ devOnly }) => !devOnly || isDevHost(url.host))
    .flatMap((address) => {
      if (!patterns.has(address.path)) patterns.set(address.path, new URLPattern({ pathname: address.path }))
      const found = patterns.get(address.path)?.exec({ pathname: url.pathname })
      return found ? [{ address, params: decoded(found.pathname.groups) }] : []
    })
}

function decoded(groups: Record<string, string | undefined>): Call['params'] {
  try {
    return Object.fromEntries(
      Object.entries(groups).map(([name, value]) => [name, decodeURIComponent(value ?? '')]),
    )
  } catch {
    throw new Refusal(UNREADABLE)
  }
}
