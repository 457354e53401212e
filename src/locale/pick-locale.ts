import { readCookies } from '#core/browser/cookie.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isLocale, type Locale, readLanguageCookie } from '#core/config/locale.ts'

/** The language last chosen or asked for on this site. */
export const LOCALE_STORAGE_KEY = 'pelora-locale'

export const TURKISH_LANGUAGE_TAG = /^\s*tr\b/i

/** Whoever reads Turkish at all gets Turkish, wherever it stands in the list. */
export function deviceLocale(languages: readonly string[]): Locale {
  return languages.length > 0 && !languages.some((tag) => TURKISH_LANGUAGE_TAG.test(tag)) ? 'en' : 'tr'
}

export function deviceLanguages(): readonly string[] {
  return navigator.languages?.length ? navigator.languages : [navigator.language].filter(Boolean)
}

/** The query, then the cookie, then this site's stored choice, then the device. Only the query is remembered. */
export function pickInitialLocale(): Locale {
  const asked = new URLSearchParams(location.search).get('lang')
  if (isLocale(asked)) {
    deviceStorage.write(LOCALE_STORAGE_KEY, asked)
    return asked
  }
  const known = readLanguageCookie(readCookies()) ?? deviceStorage.read(LOCALE_STORAGE_KEY)
  return isLocale(known) ? known : deviceLocale(deviceLanguages())
}
