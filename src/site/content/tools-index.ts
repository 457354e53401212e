/*
 * Describes the free tools index page in both languages: its path, title and short breadcrumb
 * label, with the path taken from the shared TOOLS_PATH.
 */
import { defineTexts } from '#core/config/locale.ts'
import { TOOLS_PATH } from '#guides/catalog/slugs.ts'

export const TOOLS_INDEX = defineTexts<{ path: string; title: string; crumb: string }>({
  tr: { path: TOOLS_PATH.tr, title: 'Ücretsiz Sosyal Medya Araçları | Pelora', crumb: 'Araçlar' },
  en: { path: TOOLS_PATH.en, title: 'Free Social Media Tools | Pelora', crumb: 'Tools' },
})
