/*
 * Plays the consent screen of an outside sign-in provider for its made-up person. The GET shows
 * the page and the POST takes the answer; both read the request anew from path and query, so
 * nothing is stored between them. Agreeing sends the browser back with a code from issueCode,
 * refusing with an error.
 */
import { defineTexts } from '#core/config/locale.ts'
import { parseAddress, safeHref } from '#core/config/safe-href.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Call } from '#service/feature.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { isOwnSite, siteOfHost } from '#service/http/site-of-host.ts'
import { issueCode, playedProvider, type Provider, STAND_INS } from './stand-in.ts'

const NOT_A_SIGN_IN = { tr: 'Bu giriş isteği tanınmadı.', en: 'This sign-in request is not known.' }

const TEXTS = defineTexts({
  tr: {
    kicker: (label: string) => `Deneme sayfası: ${label} yerine geçer`,
    title: (label: string) => `${label} ile giriş`,
    asks: 'Pelora bu deneme hesabının adını ve e-posta adresini istiyor:',
    agree: 'İzin ver',
    refuse: 'Reddet',
  },
  en: {
    kicker: (label: string) => `Test page: stands in for ${label}`,
    title: (label: string) => `Sign in with ${label}`,
    asks: 'Pelora asks for the name and email address of this test account:',
    agree: 'Allow',
    refuse: 'Refuse',
  },
})

/** Like a real provider, it answers only to the addresses that are registered with it. */
function readRequest({ url, params }: Call): { provider: Provider; wayBack: URL } {
  const provider = playedProvider(params.provider)
  const wayBack = parseAddress(safeHref(url.searchParams.get('redirect_uri')) ?? '')
  const isRegistered =
    wayBack?.pathname === `/api/auth/callback/${provider}` && isOwnSite(siteOfHost(wayBack.host))
  // The path has to name the same provider: Google's page with a redirect_uri that ends in
  // /callback/apple is refused.
  if (!provider || !isRegistered) throw new Refusal(NOT_A_SIGN_IN)
  // The state goes back unchanged, because the callback uses it to recognize the sign-in that it
  // belongs to.
  wayBack.searchParams.set('state', url.searchParams.get('state') ?? '')
  return { provider, wayBack }
}

/**
 * The form has no action, so it posts to the page's own address, and redirect_uri and state come
 * along in the query.
 */
export function consentPage(call: Call): Response {
  const { label, name, email } = STAND_INS[readRequest(call).provider]
  const texts = TEXTS[call.locale]
  return plainPage({
    locale: call.locale,
    kicker: texts.kicker(label),
    title: texts.title(label),
    body: html`<p>${texts.asks}</p>
      <p><strong>${name}</strong><br />${email}</p>
      <form method="post">
        <button class="filled" name="answer" value="agree">${texts.agree}</button>
        <button name="answer" value="refuse">${texts.refuse}</button>
      </form>`,
  })
}

export async function answerConsent(call: Call): Promise<Response> {
  const { provider, wayBack } = readRequest(call)
  // Anything but 'agree' counts as a refusal, also a missing answer.
  const agrees = (await readForm(call.request)).get('answer') === 'agree'
  // The way back may end on the second step's page.
  wayBack.searchParams.set('lang', call.locale)
  if (agrees) wayBack.searchParams.set('code', issueCode(provider))
  else wayBack.searchParams.set('error', 'access_denied')
  // With 303 the browser fetches the callback with GET; 307 would repeat the POST there.
  return redirectTo(wayBack, 303)
}
