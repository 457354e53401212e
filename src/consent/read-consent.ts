import { useSyncExternalStore } from 'react'
import { readCookies } from '#core/browser/cookie.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import {
  CONSENT_CHANGE_EVENT,
  CONSENT_COOKIE_PATTERN,
  CONSENT_STORAGE_KEY,
  type ConsentChoice,
  normalizeConsent,
} from './consent.ts'

declare global {
  interface Window {
    /** What the cookie said when the page was loaded. */
    __dovrelworksConsent?: string
    /** A choice made on this page that the cookie did not take. It holds until the page is left. */
    __peloraUnkeptConsent?: string
  }
}

export function readConsentCookie(): ConsentChoice | null {
  return normalizeConsent(CONSENT_COOKIE_PATTERN.exec(readCookies())?.[1])
}

export function readAdConsent(): ConsentChoice | null {
  return normalizeConsent(
    window.__peloraUnkeptConsent ??
      readConsentCookie() ??
      window.__dovrelworksConsent ??
      deviceStorage.read(CONSENT_STORAGE_KEY),
  )
}

/** Also on the return from another tab, where the choice may have been made. */
export function onConsentChange(listener: () => void): () => void {
  const events = [CONSENT_CHANGE_EVENT, 'focus']
  for (const event of events) window.addEventListener(event, listener)
  return () => events.forEach((event) => window.removeEventListener(event, listener))
}

export function useAdConsent(): { ready: boolean; choice: ConsentChoice | null } {
  const choice = useSyncExternalStore(onConsentChange, readAdConsent, () => undefined)
  return { ready: choice !== undefined, choice: choice ?? null }
}
