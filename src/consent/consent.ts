import { isFamilyHost, MAKER_DOMAIN } from '#core/config/hosts.ts'

/** One choice serves every site of the family. */
export type ConsentChoice = 'granted' | 'denied'

export const CONSENT_COOKIE = 'dovrelworks_consent'
export const CONSENT_COOKIE_PATTERN = /(?:^|;\s*)dovrelworks_consent=(granted|denied)(?:;|$)/
export const CONSENT_STORAGE_KEY = 'pelora-ad-consent'
/** The family's other sites may have stored a choice under this name. Nothing here writes it. */
export const LEGACY_CONSENT_STORAGE_KEY = 'dovrelworks_consent'
export const CONSENT_CHANGE_EVENT = 'pelora-ad-consent'

/** For 180 days. */
export const CONSENT_COOKIE_ATTRIBUTES = '; Path=/; Max-Age=15552000; SameSite=Lax'

/** The tag manager's four kinds of storage always move together. */
export function consentMode(choice: ConsentChoice): Record<string, ConsentChoice> {
  return { ad_storage: choice, ad_user_data: choice, ad_personalization: choice, analytics_storage: choice }
}

export function normalizeConsent(value: unknown): ConsentChoice | null {
  return value === 'granted' || value === 'denied' ? value : null
}

export function isConsentGranted(choice: unknown): boolean {
  return choice === 'granted'
}

export function buildConsentCookie(choice: ConsentChoice, host: string, protocol: string): string {
  const domain = isFamilyHost(host) ? `; Domain=.${MAKER_DOMAIN}` : ''
  const secure = protocol === 'https:' ? '; Secure' : ''
  return `${CONSENT_COOKIE}=${choice}${CONSENT_COOKIE_ATTRIBUTES}${domain}${secure}`
}
