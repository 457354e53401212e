import { apiUrl } from '#core/config/build-env.ts'
import { defineTexts } from '#core/config/locale.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { clearBearerToken, getBearerToken, setTokenCapture } from './bearer-token.ts'
import { isLivePreviewHost } from './live-preview.ts'
import { fetchSession, forgetLastUser, readUser } from './session.ts'

export const SIGN_OUT_TIMEOUT_MS = 10_000
export const LIVE_PREVIEW_SIGN_OUT_TIMEOUT_MS = 1500

const STILL_SIGNED_IN = defineTexts({
  tr: {
    timeout: 'Çıkış zamanında tamamlanmadı; hesabın hâlâ açık. Yeniden dene.',
    failed: 'Çıkış yapılamadı; hesabın hâlâ açık. Yeniden dene.',
  },
  en: {
    timeout: 'Sign-out timed out — you are still signed in. Please try again.',
    failed: 'Sign-out failed — you are still signed in. Please try again.',
  },
})

export async function runWithTimeout(
  step: () => Promise<unknown>,
  ms: number,
): Promise<'ok' | 'failed' | 'timeout'> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const timeout = new Promise<'timeout'>((resolve) => {
    timer = setTimeout(resolve, ms, 'timeout')
  })
  const outcome = step().then(
    () => 'ok' as const,
    () => 'failed' as const,
  )
  return Promise.race([outcome, timeout]).finally(() => clearTimeout(timer))
}

async function endOwnSession(): Promise<void> {
  const { authClient } = await import('./auth-client.ts')
  const { error } = await authClient.signOut()
  if (error) throw new Error(error.message)
}

/** When the answer was lost, only the server can tell. The page is not told, or it would leave before the rest is done. */
const hasSessionEnded = () =>
  readUser().then(
    (user) => !user,
    () => false,
  )

async function requestSignOut(): Promise<void> {
  await endOwnSession().catch(async (error) => {
    if (!(await hasSessionEnded())) throw error
  })
  await fetchJson(apiUrl('/api/sso/logout'), {
    method: 'POST',
    credentials: 'include',
    headers: { 'content-type': 'application/json' },
  }).catch(() => {})
}

/** In the live preview the token is the whole session: dropping it signs out, whatever the server says. */
async function runSignOut(request: () => Promise<void>): ReturnType<typeof runWithTimeout> {
  if (!isLivePreviewHost()) return runWithTimeout(request, SIGN_OUT_TIMEOUT_MS)
  if (getBearerToken()) await runWithTimeout(request, LIVE_PREVIEW_SIGN_OUT_TIMEOUT_MS)
  return 'ok'
}

/** So that a provider's account is not taken for part of a session that is still there. Never fails. */
export async function signOutBeforeSignIn(): Promise<void> {
  await runSignOut(endOwnSession)
  clearBearerToken()
}

/** Leaves only once the server has confirmed; otherwise it fails and the session stays. */
export async function signOutAndRedirect(target = '/login'): Promise<void> {
  setTokenCapture(false)
  const outcome = await runSignOut(requestSignOut)
  if (outcome !== 'ok') {
    setTokenCapture(true)
    throw new Error(STILL_SIGNED_IN[pageLocale()][outcome])
  }
  clearBearerToken()
  forgetLastUser()
  await runWithTimeout(fetchSession, SIGN_OUT_TIMEOUT_MS)
  window.location.replace(target)
}

/** For a session that the server has ended already. */
export function endSessionAndGo(target: string): void {
  setTokenCapture(false)
  clearBearerToken()
  forgetLastUser()
  window.location.replace(target)
}
