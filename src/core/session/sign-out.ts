import { apiUrl } from '#core/config/build-env.ts'
import { clearBearerToken, setTokenCapture } from './bearer-token.ts'
import { fetchSession } from './session.ts'

export const SIGN_OUT_TIMEOUT_MS = 10_000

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

async function requestSignOut(): Promise<void> {
  const { authClient } = await import('./auth-client.ts')
  const { error } = await authClient.signOut()
  if (error) throw new Error(error.message)
  await fetch(apiUrl('/api/sso/logout'), {
    method: 'POST',
    credentials: 'include',
    headers: { 'content-type': 'application/json' },
  }).catch(() => {})
}

/** Leaves only once the server has confirmed; otherwise it fails and the session stays. */
export async function signOutAndRedirect(target = '/login'): Promise<void> {
  setTokenCapture(false)
  const outcome = await runWithTimeout(requestSignOut, SIGN_OUT_TIMEOUT_MS)
  if (outcome !== 'ok') {
    setTokenCapture(true)
    const what = outcome === 'timeout' ? 'timed out' : 'failed'
    throw new Error(`Sign-out ${what} — you are still signed in. Please try again.`)
  }
  clearBearerToken()
  await runWithTimeout(fetchSession, SIGN_OUT_TIMEOUT_MS)
  window.location.replace(target)
}

/** For a session that the server has ended already. */
export function endSessionAndGo(target: string): void {
  setTokenCapture(false)
  clearBearerToken()
  window.location.replace(target)
}
