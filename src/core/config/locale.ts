/** Turkish is the default: whatever is not `en` counts as Turkish. */
export type Locale = 'tr' | 'en'

export type Bilingual<T = string> = Record<Locale, T>

/** A table of texts in both languages; the English side must have the shape of the Turkish one. */
export function defineTexts<T>(texts: { tr: T; en: NoInfer<T> }): Bilingual<T> {
  return texts
}

export function isLocale(value: unknown): value is Locale {
  return value === 'tr' || value === 'en'
}

/** Always written together, and read in this order. */
export const LANG_COOKIE = 'dovrel_lang'
export const LANG_COOKIE_LEGACY = 'dovrelworks_lang'

export function readLanguageCookie(cookies: string | null | undefined): Locale | undefined {
  return [LANG_COOKIE, LANG_COOKIE_LEGACY]
    .map((name) => new RegExp(`(?:^|;\\s*)${name}=(tr|en)(?:;|$)`).exec(cookies ?? '')?.[1])
    .find(isLocale)
}

/** Of the few headers that need no preflight. The marks tell a page's word from the browser's own, which can be `en`. */
export const LANGUAGE_HEADER = 'accept-language'
export const PAGE_LANGUAGE_MARKS: Bilingual = { tr: 'tr-x-page', en: 'en-x-page' }

/** The language that the service answers in: the calling page's, else the cookie's, else Turkish. */
export function callerLocale(headers: Headers | undefined): Locale {
  const mark = headers?.get(LANGUAGE_HEADER)
  if (mark === PAGE_LANGUAGE_MARKS.en) return 'en'
  if (mark === PAGE_LANGUAGE_MARKS.tr) return 'tr'
  return readLanguageCookie(headers?.get('cookie')) ?? 'tr'
}
