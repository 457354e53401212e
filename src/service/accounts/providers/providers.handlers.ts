/*
 * Brings sign-in with a provider to the phone app and to the popup of live previews, and serves
 * the played consent pages. leadToProvider begins each of these flows and hands on the cookies
 * that the callback needs. The app either goes through a browser and then fetches its token with
 * GET, or posts an ID token and has the whole round trip made on the server. The popup ends on its
 * done page, which posts the token to the window that opened it.
 */
import { z } from 'zod'
import { LOGIN_TEXTS } from '#accounts/sign-in/login-texts.ts'
import { safeNextUrl, signInPath } from '#accounts/sign-in/next-url.ts'
import { Refusal, UNAUTHORIZED } from '#core/operations/refusal.ts'
import { isLivePreviewHost } from '#core/session/live-preview.ts'
import { NATIVE_APP_START_PATH, NATIVE_SESSION_PATH } from '#core/session/native-session.ts'
import { GOOGLE_PROVIDER_ID } from '#core/session/provider-hosts.ts'
import { SECOND_STEP_URL } from '#core/session/second-step.ts'
import { POPUP_MESSAGE_SOURCE, POPUP_PATH } from '#core/session/sign-in-popup.ts'
import { findSession } from '#service/accounts/actor.ts'
import { auth, signedToken } from '#service/accounts/auth.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { openAddress, sandboxAddress } from '#service/http/address.ts'
import { json, redirectTo, withCookiesOf } from '#service/http/answers.ts'
import { readJson } from '#service/http/body.ts'
import { Html, html, plainPage } from '#service/http/plain-page.ts'
import { answerConsent, consentPage } from './consent-page.ts'
import { playedProvider } from './stand-in.ts'

const POPUP_DONE_PATH = `${POPUP_PATH}/done`

const NO_POPUP_HERE = {
  tr: 'Bu sayfa yalnızca canlı önizlemede var.',
  en: 'Only live previews have this page.',
}

/** The page of a browser finds this reason in its address. */
const NOT_LINKED = { tr: LOGIN_TEXTS.tr.providerNotLinked, en: LOGIN_TEXTS.en.providerNotLinked }

/** Leads to a provider's page, as the sign-in screen does in a browser. */
async function leadToProvider(
  { request, url, locale }: Call,
  id: string | null,
  callbackURL: string,
  errorCallbackURL: string,
) {
  // Callers may name Google by GOOGLE_PROVIDER_ID, but the played providers and the callback path
  // know it as 'google'.
  const provider = playedProvider(id === GOOGLE_PROVIDER_ID ? 'google' : id)
  if (!provider) {
    // errorCallbackURL may be a bare path such as '/login', so it is resolved against the
    // request's own address.
    const wayBack = new URL(errorCallbackURL, url)
    wayBack.searchParams.set('error', 'provider_not_found')
    return redirectTo(wayBack)
  }
  const { headers, response } = await auth.api.signInSocial({
    body: { provider, callbackURL, errorCallbackURL, additionalParams: { lang: locale } },
    headers: request.headers,
    returnHeaders: true,
  })
  // The cookies set at the start must reach the browser, or the callback cannot match the state to
  // it.
  return withCookiesOf(headers, redirectTo(response.url ?? errorCallbackURL))
}

function startForApp(call: Call): Promise<Response> {
  const { searchParams } = call.url
  // A missing or refused `next` leads to the root. The target is made absolute, and a failed
  // sign-in returns to the sign-in page with the same target.
  const target = new URL(safeNextUrl(searchParams.get('next')) ?? '/', call.url).href
  return leadToProvider(call, searchParams.get('provider'), target, signInPath(target))
}

/**
 * Without a session it gives undefined, which tokenForApp turns into a 401 and the popup into a
 * message without a token.
 */
async function sessionToken({ request: { headers } }: Call): Promise<string | undefined> {
  const found = await findSession(headers)
  return found ? signedToken(found.session) : undefined
}

async function tokenForApp(call: Call): Promise<Response> {
  const token = await sessionToken(call)
  if (!token) throw new Refusal(UNAUTHORIZED, 401)
  return json({ token })
}

/** The stand-in's code plays Google's ID token, and is taken in the way that a browser would bring it. */
async function exchangeIdToken(call: Call): Promise<Response> {
  const { idToken } = await readJson(call.request, z.object({ idToken: z.string().min(1).max(4096) }))
  // Nobody follows this redirect: only the state in its address and its cookies are used, to make
  // the callback believe that the same browser returns.
  const start = await leadToProvider(call, 'google', '/', '/login')
  const state = new URL(start.headers.get('location') ?? '', call.url).searchParams.get('state') ?? ''

  const headers = new Headers(call.request.headers)
  // A Set-Cookie such as 'a=b; Path=/; HttpOnly' becomes 'a=b', the form that a Cookie header
  // takes. The result replaces whatever cookies the app sent.
  const cookies = start.headers.getSetCookie().map((cookie) => cookie.split(';')[0])
  headers.set('cookie', cookies.join('; '))
  const wayBack = new URL(
    `/api/auth/callback/google?${new URLSearchParams({ code: idToken, state })}`,
    call.url,
  )
  const arrival = await auth.handler(new Request(wayBack, { headers }))

  // This comes before the token checks, since an account with a second step is not signed in yet
  // and would otherwise end in the 401 below.
  if (arrival.headers.get('location')?.startsWith(SECOND_STEP_URL)) {
    return withCookiesOf(arrival.headers, json({ needsSecondStep: true }))
  }
  const token = arrival.headers.get('set-auth-token')
  if (arrival.headers.get('location')?.includes('error=account_not_linked'))
    throw new Refusal(NOT_LINKED, 403)
  // The refusal for an unlinked account has to come first: it has no token either, and the app
  // would only learn 'Unauthorized'.
  if (!token) throw new Refusal(UNAUTHORIZED, 401)
  return withCookiesOf(arrival.headers, json({ token }))
}

/**
 * The host is checked on each request, before the wrapped answer runs; devOnly on the addresses
 * comes on top of it.
 */
function onLivePreview(answer: (call: Call) => Promise<Response>) {
  return (call: Call) => {
    if (!isLivePreviewHost(call.url.host)) throw new Refusal(NO_POPUP_HERE, 404)
    return answer(call)
  }
}

/**
 * Success and failure both end on the done page, so the popup closes itself either way.
 */
const startInPopup = (call: Call) =>
  leadToProvider(call, call.url.searchParams.get('providerId'), POPUP_DONE_PATH, POPUP_DONE_PATH)

async function handTokenToOpener(call: Call): Promise<Response> {
  // After a failed sign-in the browser may still hold an older session, whose token must not pass
  // for the result. JSON.stringify drops an undefined token, so the opener gets the source alone.
  const token = call.url.searchParams.has('error') ? undefined : await sessionToken(call)
  const message = JSON.stringify({ source: POPUP_MESSAGE_SOURCE, token })
  // The script text is constant; the message travels escaped in a data attribute. Passing `origin`
  // as the target means that only an opener of the same origin receives the token.
  const script = `opener?.postMessage(JSON.parse(document.currentScript.dataset.message), origin); close()`
  return plainPage({
    locale: call.locale,
    title: 'Pelora',
    body: new Html(`<script data-message="${html`${message}`.text}">${script}</script>`),
  })
}

/**
 * The consent pages lie on the sandbox, where the authorizationUrl of standInProviders points.
 */
export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/sign-in/:provider', consentPage),
    sandboxAddress('POST', '/sign-in/:provider', answerConsent),
    openAddress('GET', NATIVE_APP_START_PATH, startForApp),
    openAddress('GET', NATIVE_SESSION_PATH, tokenForApp),
    openAddress('POST', NATIVE_SESSION_PATH, exchangeIdToken),
    openAddress('GET', POPUP_PATH, onLivePreview(startInPopup), { devOnly: true }),
    openAddress('GET', POPUP_DONE_PATH, onLivePreview(handTokenToOpener), { devOnly: true }),
  ],
}
