/*
 * Builds the breadcrumbs of the guide pages from fixed entries for each language and an optional
 * guide title.
 */
import type { Bilingual, Locale } from '#core/config/locale.ts'
import { GUIDES_PATH } from '#guides/catalog/slugs.ts'
import { type BreadcrumbItem, Breadcrumbs } from '#site/chrome/Breadcrumbs.tsx'

const TRAIL: Bilingual<Record<'home' | 'index', BreadcrumbItem>> = {
  tr: { home: { label: 'Ana sayfa', to: '/' }, index: { label: 'Rehber', to: GUIDES_PATH.tr } },
  en: { home: { label: 'Home', href: '/en' }, index: { label: 'Guides', href: GUIDES_PATH.en } },
}

/** The way to a guide; without `title`, to their index. */
export function GuidesTrail({ lang, title }: { lang: Locale; title?: string }) {
  const { home, index } = TRAIL[lang]
  // The last step has no address: with a title the index stays a link, without one only its label
  // is kept.
  const rest = title ? [index, { label: title }] : [{ label: index.label }]
  return <Breadcrumbs lang={lang} items={[home, ...rest]} />
}
