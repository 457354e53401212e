import type { Locale } from '#core/config/locale.ts'

/** The language in force, for code outside a component: the root element always carries it. */
export function pageLocale(): Locale {
  return typeof document !== 'undefined' && document.documentElement.lang === 'en' ? 'en' : 'tr'
}
