// What the phone's own browser shows of a trip from the phone app. None of these pages needs a session.
import { parseCookies } from 'better-auth/cookies'
import { signInPath } from '#accounts/sign-in/next-url.ts'
import { connectErrorMessage } from '#connections/connect-errors.ts'
import { platformConnectLabel } from '#connections/connect.ts'
import { DESK_NAMES } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { type Actor, findActor } from '#service/accounts/actor.ts'
import { introduceShop } from '#service/accounts/introduce.ts'
import type { Call } from '#service/feature.ts'
import { redirectTo } from '#service/http/answers.ts'
import { type Html, html, plainPage } from '#service/http/plain-page.ts'
import { newToken } from '#service/secrets.ts'
import { finishAppTrip, issueStart, readStart, startAppTrip } from './app-trip.ts'
import type { Outcome } from './permission-trip.ts'

const TEXTS = defineTexts({
  tr: {
    ask: (platform: string) => `${platform} bu dükkâna bağlansın mı?`,
    shop: 'Dükkân',
    warning: `${DESK_NAMES.pelora} bağladığın hesapta bu dükkânın paylaşımlarını yayınlar. Dükkân senin değilse bu sayfayı kapat.`,
    goOn: 'Devam et',
    connected: (platform: string) => `${platform} bağlandı`,
    choose: 'Son bir adım kaldı',
    choosePage: 'Birden çok Facebook Sayfan var. Hangisinin bağlanacağını uygulamada seç.',
    failed: 'Bağlantı tamamlanmadı',
    expired: 'Bu bağlantının süresi doldu',
    startAgain: 'Uygulamaya dön. Hesap orada bağlı görünmüyorsa yeniden bağla.',
    back: 'Şimdi uygulamaya dönebilirsin.',
  },
  en: {
    ask: (platform) => `Connect ${platform} to this shop?`,
    shop: 'Shop',
    warning: `${DESK_NAMES.pelora} publishes this shop's posts on the account that you connect. If the shop isn't yours, close this page.`,
    goOn: 'Continue',
    connected: (platform) => `${platform} is connected`,
    choose: 'One more step',
    choosePage: 'You manage more than one Facebook Page. Choose in the app which one to connect.',
    failed: "The connection wasn't completed",
    expired: 'This link has expired',
    startAgain: "Go back to the app. If the account isn't connected there, connect it again.",
    back: 'You can go back to the app now.',
  },
})

const KEY_COOKIE = 'pelora_connect'
/**
 * Undefined when the browser has no cookie yet. The start then makes a new key, but the way back
 * must not, since only the browser that set out may finish.
 */
export const keyOf = ({ headers }: Request) => parseCookies(headers.get('cookie') ?? '').get(KEY_COOKIE)

/** The key marks the browser, for all its trips. */
export function withKey(answer: Response, key: string, { url }: Call): Response {
  // Over plain http a browser may refuse a cookie marked Secure.
  const secure = url.protocol === 'https:' ? '; Secure' : ''
  // 1200 seconds are the twenty minutes that an app trip lives, counted afresh whenever the cookie
  // is set. Lax still sends it on the top-level GET that returns from the platform, which Strict
  // would hold back.
  answer.headers.append(
    'set-cookie',
    `${KEY_COOKIE}=${key}; Path=/api/connect; Max-Age=1200; HttpOnly; SameSite=Lax${secure}`,
  )
  return answer
}

const shopLine = ({ workspaceId, locale }: Actor): Html =>
  html`<p>${TEXTS[locale].shop}: <strong>${introduceShop(workspaceId)[locale]}</strong></p>`

/**
 * One answer for a spent or timed-out ticket and for a browser with another key. No actor is known
 * here, so the language is the call's.
 */
function expiredPage({ locale }: Call): Response {
  const { expired, startAgain } = TEXTS[locale]
  return plainPage({ locale, title: expired, body: html`<p>${startAgain}</p>`, status: 410 })
}

function outcomePage(actor: Actor, outcome: Outcome): Response {
  const { locale } = actor
  const texts = TEXTS[locale]
  // Only a connected outcome has no second element. `reason` is then undefined, and its paragraph
  // is not built.
  const [title, reason] =
    'connected' in outcome
      ? [texts.connected(platformConnectLabel(outcome.connected))]
      : 'fbpick' in outcome
        ? [texts.choose, texts.choosePage]
        : [texts.failed, connectErrorMessage(outcome.error, locale)]
  const body = html`${reason && html`<p>${reason}</p>`} ${shopLine(actor)}
    <p>${texts.back}</p>`
  return plainPage({ locale, title, body })
}

/** Names the shop and asks: a link can be sent to anybody. Without a ticket it is the shop of whoever is signed in here. */
export async function askForShop(call: Call): Promise<Response> {
  const { request, url, params, locale } = call
  const ticket = url.searchParams.get('ticket')
  // Whoever is signed in here is issued a ticket and sent to the same address with it, so the code
  // below knows the shop in one way only. With nobody signed in, the sign-in page comes first,
  // with this address as `next`; that query is why `lang` is joined with `&`.
  if (!ticket) {
    const here = await findActor(request.headers)
    if (!here) return redirectTo(`${url.origin}${signInPath(url.href)}&lang=${locale}`)
    // The copy keeps the rest of the query, such as `instance`, which leaveForPlatform reads.
    const named = new URL(url)
    named.searchParams.set('ticket', issueStart(here))
    return redirectTo(named)
  }
  // A key that the browser already has is kept: a ticket that somebody has gone on with is bound
  // to its digest, and a new key would shut this browser out. Looking at the page binds nothing.
  const key = keyOf(request) ?? newToken()
  const actor = await readStart({ ticket, key }, locale)
  if (!actor) return expiredPage(call)
  const texts = TEXTS[locale]
  const platform = platformConnectLabel(params.platform ?? '')
  if (!platform) return outcomePage(actor, { error: 'missing' })
  // A form without an action posts to the page's own address, so the ticket and the instance go
  // along in the query.
  const body = html`${shopLine(actor)}
    <p>${texts.warning}</p>
    <form method="post"><button class="filled">${texts.goOn}</button></form>`
  return withKey(plainPage({ locale, title: texts.ask(platform), body }), key, call)
}

/**
 * The ticket is read again, because it may have run out, or been used in another browser, since
 * the page was shown. startAppTrip then binds it to this browser's key, and the answer sets the
 * cookie again for the way back.
 */
export async function leaveForPlatform(call: Call): Promise<Response> {
  const { request, url, params, locale } = call
  const ticket = url.searchParams.get('ticket') ?? ''
  const key = keyOf(request) ?? newToken()
  const actor = await readStart({ ticket, key }, locale)
  if (!actor) return expiredPage(call)
  const start = startAppTrip(actor, {
    ticket,
    key,
    platform: params.platform ?? '',
    instance: url.searchParams.get('instance') ?? '',
    serviceOrigin: url.origin,
  })
  if ('error' in start) return outcomePage(actor, start)
  // With 303 the browser goes to the platform by GET and does not repeat the POST.
  return withKey(redirectTo(start.address, 303), key, call)
}

export async function tellOutcome(call: Call): Promise<Response> {
  const end = await finishAppTrip(call.url.searchParams, keyOf(call.request) ?? '')
  return end ? outcomePage(end.actor, end.outcome) : expiredPage(call)
}
