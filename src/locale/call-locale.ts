import { createPageStore } from '#core/browser/page-store.ts'
import { LANGUAGE_HEADER, type Locale, PAGE_LANGUAGE_MARKS } from '#core/config/locale.ts'
import { pickInitialLocale } from './pick-locale.ts'

/** What the provider knows, a moment before the page shows it: the language that the address fixes, and the person's. */
export const localeSources = createPageStore<{ fixed?: Locale; chosen?: Locale }>({})

/** The language that the service is asked in. `<html lang>` is still Turkish during an English device's first calls. */
export function callLocale(): Locale {
  if (typeof document === 'undefined') return 'tr'
  const { fixed, chosen } = localeSources.get()
  return fixed ?? chosen ?? pickInitialLocale()
}

export function languageHeaders(): Record<string, string> {
  return { [LANGUAGE_HEADER]: PAGE_LANGUAGE_MARKS[callLocale()] }
}

/** Returns the function that stops listening. */
export function onCallLocaleChange(listener: () => void): () => void {
  let known = callLocale()
  return localeSources.subscribe(() => {
    if (known === callLocale()) return
    known = callLocale()
    listener()
  })
}
