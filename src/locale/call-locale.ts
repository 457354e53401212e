import { LANGUAGE_HEADER, type Locale, PAGE_LANGUAGE_MARKS } from '#core/config/locale.ts'
import { pickInitialLocale } from './pick-locale.ts'

/** What the provider knows a moment before the page shows it. */
interface LocaleSources {
  /** By the address of an indexable page. */
  fixed?: Locale
  chosen?: Locale
}

const sources: LocaleSources = {}
const listeners = new Set<() => void>()

/** The language that the service is asked in. `<html lang>` is still Turkish during an English device's first calls. */
export function callLocale(): Locale {
  if (typeof document === 'undefined') return 'tr'
  return sources.fixed ?? sources.chosen ?? pickInitialLocale()
}

export function languageHeaders(): Record<string, string> {
  return { [LANGUAGE_HEADER]: PAGE_LANGUAGE_MARKS[callLocale()] }
}

export function updateCallLocale(news: LocaleSources): void {
  const before = callLocale()
  Object.assign(sources, news)
  if (callLocale() !== before) listeners.forEach((listener) => listener())
}

/** Returns the function that stops listening. */
export function onCallLocaleChange(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
