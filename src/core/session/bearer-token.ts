import { askNativeBridge } from '#core/browser/native-bridge.ts'
import { tabStorage } from '#core/browser/storage.ts'

/** The token carries the session where cookies do not travel, as in the phone app. It lives for the tab. */
export const BEARER_TOKEN_STORAGE_KEY = 'duda-auth.bearer-token'

let tokenCaptureEnabled = true

export function getBearerToken(): string | null {
  return tabStorage.read(BEARER_TOKEN_STORAGE_KEY) || null
}

export function bearerHeaders(): Record<string, string> {
  const token = getBearerToken()
  return token ? { Authorization: `Bearer ${token}` } : {}
}

export function writeBearerToken(token: string | null): void {
  if (token) tabStorage.write(BEARER_TOKEN_STORAGE_KEY, token)
  else tabStorage.remove(BEARER_TOKEN_STORAGE_KEY)
}

export function rememberBearerToken(token: string): void {
  writeBearerToken(token)
  if (token) askNativeBridge((app) => app.rememberSession?.(token))
}

export function clearBearerToken(): void {
  writeBearerToken(null)
  askNativeBridge((app) => app.clearSession?.())
}

/** Off while signing out, so that a late answer cannot bring the token back. */
export function setTokenCapture(enabled: boolean): void {
  tokenCaptureEnabled = enabled
}

export function captureBearerToken(response: Response): void {
  const token = response.headers.get('set-auth-token')
  if (token && tokenCaptureEnabled) rememberBearerToken(token)
}
