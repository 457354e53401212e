/**
 * The language of headers and footers. Unlike a page's text it follows a switch at once, so a Turkish page that
 * has no English twin can stand under an English header.
 */
import { useEffect, useState, useSyncExternalStore } from 'react'
import { readCookies } from '#core/browser/cookie.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isLocale, type Locale, readLanguageCookie } from '#core/config/locale.ts'
import { FAMILY_LANG_STORAGE_KEY, onLanguageChange } from '#locale/language-choice.ts'
import { useLocale } from '#locale/use-locale.ts'
import { useUrlLocale } from '#locale/use-url-locale.ts'

export { chooseLanguage as setSiteLang } from '#locale/language-choice.ts'

function storedLanguage(): Locale | undefined {
  const stored = readLanguageCookie(readCookies()) ?? deviceStorage.read(FAMILY_LANG_STORAGE_KEY)
  return isLocale(stored) ? stored : undefined
}

/** The last switch on this page, then the address, then the stored choice, then the language of the screen. */
export function useSiteLang(): Locale {
  const [switched, setSwitched] = useState<Locale>()
  useEffect(() => onLanguageChange(setSwitched), [])
  const urlLocale = useUrlLocale()
  const stored = useSyncExternalStore(onLanguageChange, storedLanguage, () => undefined)
  const { locale } = useLocale()
  return switched ?? urlLocale ?? stored ?? locale
}
