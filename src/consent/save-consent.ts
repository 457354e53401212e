import { writeCookie } from '#core/browser/cookie.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import {
  buildConsentCookie,
  CONSENT_CHANGE_EVENT,
  CONSENT_STORAGE_KEY,
  type ConsentChoice,
  consentMode,
} from './consent.ts'
import { readConsentCookie } from './read-consent.ts'

/** Whatever is blocked, the other steps follow: the banner goes, and the choice holds at least on this page. */
export function saveConsentChoice(choice: ConsentChoice): void {
  deviceStorage.write(CONSENT_STORAGE_KEY, choice)
  writeCookie(buildConsentCookie(choice, location.hostname, location.protocol))
  window.__peloraUnkeptConsent = readConsentCookie() === choice ? undefined : choice
  document.documentElement.dataset.consentDecided = '1'
  try {
    window.gtag?.('consent', 'update', consentMode(choice))
  } catch {
    // The tag manager's own code runs inside this call.
  }
  window.dispatchEvent(new Event(CONSENT_CHANGE_EVENT))
}
