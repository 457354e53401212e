import { createContext, use } from 'react'
import type { Bilingual, Locale } from '#core/config/locale.ts'

export interface LocaleContextValue {
  locale: Locale
}

export const LocaleContext = createContext<LocaleContextValue>({ locale: 'tr' })

export function useLocale(): LocaleContextValue {
  return use(LocaleContext)
}

/** The side of a table of texts that the reader speaks. */
export function useTexts<T>(texts: Bilingual<T>): T {
  return texts[useLocale().locale]
}
