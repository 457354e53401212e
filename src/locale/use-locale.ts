import { createContext, use } from 'react'
import type { Bilingual, Locale } from '#core/config/locale.ts'
import { PUBLIC_WORDS, type PublicKey } from './dictionary/public-words.ts'
import { DEFAULT_SITE_TEXTS, type SiteTexts, siteTextOr, translator } from './site-texts/site-texts.ts'

interface LocaleContextValue {
  /** The page's own language where the address fixes one, else the visitor's. */
  locale: Locale
  /** The visitor's explicit choice, kept for every site of the family. */
  setLocale: (locale: Locale) => void
  /** Whether to ask for the language. The device always gives an answer, so at present nobody is asked. */
  needsPick: boolean
  /** The words of public pages; `useDictionary` has all the others. */
  t: (key: PublicKey) => string
  texts: SiteTexts
  /** Whether the server's own sentences can be told in this language by now. Who shows one then shows it anew. */
  hasMessages: boolean
  /** Any text that the staff can set, by its own key. */
  text: (key: string, fallback: string) => string
}

export function localeContextValue(
  locale: Locale,
  texts: SiteTexts = DEFAULT_SITE_TEXTS,
  setLocale: LocaleContextValue['setLocale'] = () => {},
  hasMessages = true,
): LocaleContextValue {
  return {
    locale,
    setLocale,
    needsPick: false,
    t: translator(PUBLIC_WORDS, texts, locale),
    texts,
    hasMessages,
    text: (key, fallback) => siteTextOr(texts, locale, key, fallback),
  }
}

export const LocaleContext = createContext(localeContextValue('tr'))

export function useLocale(): LocaleContextValue {
  return use(LocaleContext)
}

/** The side of a table of texts that the reader speaks. */
export function useTexts<T>(texts: Bilingual<T>): T {
  return texts[useLocale().locale]
}
