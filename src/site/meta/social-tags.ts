/*
 * Builds the tags that decide how a shared link looks, and picks the preview image for them. A
 * page with a card of its own uses that file; the others fall back to the card of the desk that
 * owns the path. The image address and its alt text rest on the same two checks, ownCardFile and
 * owningDesk, so they have to change together. Title and description are worked out once and serve
 * both tag families.
 */
import { type Desk, DESK_NAMES } from '#core/config/desk.ts'
import type { Bilingual, Locale } from '#core/config/locale.ts'
import { canonicalUrl, owningDesk, PUBLIC_ORIGINS } from './addresses.ts'
import { guideOfPath, toolOfPath } from './catalog-pages.ts'
import { pageMeta, siteDescription } from './page-meta.ts'
import { siteTitle } from './page-titles.ts'
import { normalizePath, PAIRED_PATHS, pathLanguage } from './paths.ts'

/**
 * Open Graph tags are keyed by 'property', Twitter tags by 'name'; the union lets a tag have
 * either form.
 */
type SocialTag = { property: string; content: string } | { name: string; content: string }

/**
 * Declared for every shared image, so site cards and own cards alike must be files of this size.
 */
export const CARD_SIZE = { width: 1200, height: 630 }

/** The card of every page that has none of its own. */
export const SITE_CARDS: Record<Desk, { file: string; alt: Bilingual }> = {
  pelora: {
    file: '/og.png',
    alt: {
      tr: 'Pelora: ürün fotoğrafından Türkçe başlık, açıklama ve etiket',
      en: 'Pelora: captions, descriptions and hashtags from a product photo',
    },
  },
  tarvik: {
    file: '/og-tarvik.png',
    alt: {
      tr: 'Ardena: dükkan günü, ürün paylaşımı ve stok otomasyonu',
      en: 'Ardena: the shop day, product posts and stock automation',
    },
  },
}

const OG_LOCALES: Bilingual = { tr: 'tr_TR', en: 'en_US' }

/** Tools, and guides that exist in both languages, have a card of their own. */
export function ownCardFile(path: string): string | undefined {
  const page = normalizePath(path)
  // The pair check drops a Turkish guide without an English version, which the catalog lookup
  // alone would let through.
  const hasCard = (guideOfPath(page) ?? toolOfPath(page)) && PAIRED_PATHS.some((pair) => pair.includes(page))
  // The file name follows from the path, with a leading '/en' removed:
  // '/en/tools/instagram-resizer' gives '/og/tools/instagram-resizer.jpg'. Whether the file exists
  // is not checked.
  return hasCard ? `/og${page.replace(/^\/en\//, '/')}.jpg` : undefined
}

export function ogImageFor(path: string, desk: Desk = 'pelora'): string {
  const site = owningDesk(path, desk)
  // Origin and fallback card both come from the owning desk, which need not be the desk being
  // visited.
  return PUBLIC_ORIGINS[site] + (ownCardFile(path) ?? SITE_CARDS[site].file)
}

function ogImageAlt(path: string, lang: Locale, desk: Desk): string {
  // The crumb describes only an own card, so it is read only when there is one; otherwise the text
  // of the site card applies.
  const crumb = ownCardFile(path) && pageMeta(path)?.crumb
  return crumb ?? SITE_CARDS[owningDesk(path, desk)].alt[pathLanguage(path, lang)]
}

/** What a link to an indexable page looks like when it is shared. */
export function buildOgMeta(path: string, lang: Locale, desk: Desk): SocialTag[] {
  const language = pathLanguage(path, lang)
  const title = siteTitle(path, lang, desk)
  const description = siteDescription(path, lang, desk)
  const image = ogImageFor(path, desk)
  const alt = ogImageAlt(path, lang, desk)
  return [
    { property: 'og:type', content: guideOfPath(path) ? 'article' : 'website' },
    { property: 'og:site_name', content: DESK_NAMES[owningDesk(path, desk)] },
    { property: 'og:locale', content: OG_LOCALES[language] },
    { property: 'og:locale:alternate', content: OG_LOCALES[language === 'en' ? 'tr' : 'en'] },
    { property: 'og:title', content: title },
    { property: 'og:description', content: description },
    { property: 'og:url', content: canonicalUrl(path, lang, desk) },
    { property: 'og:image', content: image },
    { property: 'og:image:width', content: String(CARD_SIZE.width) },
    { property: 'og:image:height', content: String(CARD_SIZE.height) },
    { property: 'og:image:alt', content: alt },
    { name: 'twitter:card', content: 'summary_large_image' },
    { name: 'twitter:title', content: title },
    { name: 'twitter:description', content: description },
    { name: 'twitter:image', content: image },
    { name: 'twitter:image:alt', content: alt },
  ]
}
