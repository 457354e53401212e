import { writeFamilyCookie } from '#core/browser/cookie.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isLocale, LANG_COOKIE, LANG_COOKIE_LEGACY, type Locale } from '#core/config/locale.ts'

/** The family's other sites use the same key and the same event. */
export const FAMILY_LANG_STORAGE_KEY = 'dovrelworks_lang'
export const LANG_CHANGE_EVENT = 'dovrelworks_lang_change'

function setLanguageCookies(locale: Locale): void {
  for (const name of [LANG_COOKIE, LANG_COOKIE_LEGACY]) writeFamilyCookie(name, locale)
}

/** Keeps the choice for the whole family and tells the page. Every listener has heard when this returns. */
export function chooseLanguage(locale: Locale): void {
  deviceStorage.write(FAMILY_LANG_STORAGE_KEY, locale)
  setLanguageCookies(locale)
  window.dispatchEvent(new CustomEvent(LANG_CHANGE_EVENT, { detail: locale }))
}

/** Returns the function that stops listening. */
export function onLanguageChange(listener: (locale: Locale) => void): () => void {
  function hear(event: Event) {
    if (event instanceof CustomEvent && isLocale(event.detail)) listener(event.detail)
  }
  window.addEventListener(LANG_CHANGE_EVENT, hear)
  return () => window.removeEventListener(LANG_CHANGE_EVENT, hear)
}
