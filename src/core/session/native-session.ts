import { isPhoneApp } from '#core/browser/native-bridge.ts'
import { API_ORIGIN, apiUrl } from '#core/config/build-env.ts'
import { isRecord } from '#core/config/is-record.ts'
import { defineTexts } from '#core/config/locale.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { callLocale } from '#locale/call-locale.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { rememberBearerToken } from './bearer-token.ts'
import { leaveForSecondStep, needsSecondStep } from './second-step.ts'

export const NATIVE_SESSION_PATH = '/api/native/session'
export const NATIVE_APP_START_PATH = '/api/native/app-start'

export const GOOGLE_SIGNIN_UNAVAILABLE_MESSAGE = 'Google girişi şu an yapılamadı. E-posta ile girebilirsin.'

const TEXTS = defineTexts({
  tr: { unavailable: GOOGLE_SIGNIN_UNAVAILABLE_MESSAGE, cancelled: 'Google girişi iptal edildi.' },
  en: {
    unavailable: 'Google sign-in is not possible right now. You can sign in with email.',
    cancelled: 'Google sign-in was cancelled.',
  },
})

export function nativeAppStartUrl(provider: string, next: string): string {
  return apiUrl(`${NATIVE_APP_START_PATH}?${new URLSearchParams({ provider, next, lang: callLocale() })}`)
}

/** Null when no answer came. A refusal on purpose gives its reason as `error`. */
function askForToken(request: RequestInit): Promise<unknown> {
  return fetchJson(apiUrl(NATIVE_SESSION_PATH), { credentials: 'include', ...request })
    .then((response) => (response.ok || response.status === 403 ? response.json() : null))
    .catch(() => null)
}

/** Hands an answer's token to the app. False when it has none. */
function takeToken(answer: unknown): boolean {
  const token = isRecord(answer) && typeof answer.token === 'string' ? answer.token : ''
  if (token) rememberBearerToken(token)
  return token !== ''
}

/** The app outlives its web view's cookies, so it gets a token for the session that they hold. */
export async function restoreNativeAppSession(): Promise<void> {
  if (isPhoneApp() && !API_ORIGIN) takeToken(await askForToken({ cache: 'no-store' }))
}

export async function signInWithNativeIdToken(idToken: string, target: string): Promise<void> {
  const headers = { 'content-type': 'application/json', accept: 'application/json' }
  const answer = await askForToken({ method: 'POST', headers, body: JSON.stringify({ idToken }) })
  if (needsSecondStep(answer)) return leaveForSecondStep(target)
  if (takeToken(answer)) return
  const reason = isRecord(answer) && typeof answer.error === 'string' && answer.error
  throw new Error(reason || TEXTS[pageLocale()].unavailable)
}

/** In the app's words, or by the code of the phone's Google services. */
const CANCELLED = /cancel|iptal|\b12501\b/i

/**
 * What to say when the app's own Google sign-in ended badly. Whoever cancelled is not led to Google again; an end
 * without any error is one of those.
 */
export function nativeGoogleErrorInfo(error: unknown): { message: string; fallback: boolean } {
  const texts = TEXTS[pageLocale()]
  const words = (isRecord(error) ? [error.code, error.message] : [error]).join(' ').trim()
  const isCancelled = !words || CANCELLED.test(words)
  return { message: isCancelled ? texts.cancelled : texts.unavailable, fallback: !isCancelled }
}
