/*
 * Builds the head that the server sends with a page, from one ShownPage. A page that is not found
 * gets a short head of its own; any other gets meta tags, links and structured data, each list put
 * together from parts that apply or are left out. Whether the path is indexable, whether it is a
 * shop page and which desk it belongs to decide those parts. The constants are made once, when the
 * module loads, and shared by all requests, so they must not be changed in place.
 */
import type { ComponentProps } from 'react'
import { adNetworkAccountId } from '#ads/ad-config.ts'
import { currentUrl } from '#core/browser/current-request.ts'
import { isBuilderHost } from '#core/config/builder.ts'
import { type Desk, DESK_NAMES } from '#core/config/desk.ts'
import { isShopPage } from '#core/config/shop-page.ts'
import { PRELOADED_FONT_URLS, STYLESHEET_URL } from '#core/ui/assets.ts'
import { HERO_PHOTO } from '#site/content/hero-photo.ts'
import { canonicalUrl, hreflangLinks, owningDesk } from '#site/meta/addresses.ts'
import { NOT_FOUND_DESCRIPTIONS, robotsFor, siteDescription } from '#site/meta/page-meta.ts'
import { notFoundTitle, siteTitle } from '#site/meta/page-titles.ts'
import { isIndexablePath } from '#site/meta/paths.ts'
import { buildOgMeta } from '#site/meta/social-tags.ts'
import { buildJsonLd } from '#site/meta/structured-data.ts'
import { type ShownPage, VIEWPORT } from './shown-page.ts'

type Meta = ComponentProps<'meta'>
type Link = ComponentProps<'link'>

/**
 * `scripts` may be missing because the browser's head has none.
 */
export interface Head {
  meta: Meta[]
  links: Link[]
  scripts?: ComponentProps<'script'>[]
}

const FILE_SUFFIX: Record<Desk, string> = { pelora: '', tarvik: '-tarvik' }

const BASICS: Meta[] = [{ charSet: 'utf-8' }, VIEWPORT]

const STYLESHEET: Link = { rel: 'stylesheet', href: STYLESHEET_URL }

/** The shop desk's landing has no photo to wait for: its first paint hangs on the stylesheet alone. */
const URGENT_STYLESHEET: Link[] = [
  { rel: 'preload', as: 'style', href: STYLESHEET_URL, fetchPriority: 'high' },
  { ...STYLESHEET, fetchPriority: 'high' },
]

/**
 * Browsers fetch fonts in anonymous CORS mode. A preload without the same `crossOrigin` does not
 * match that request, and the font would be loaded twice.
 */
const FONTS = PRELOADED_FONT_URLS.map((href): Link => ({
  rel: 'preload',
  as: 'font',
  type: 'font/woff2',
  href,
  crossOrigin: 'anonymous',
}))

/**
 * `imageSrcSet` and `imageSizes` let the browser choose the same file here as for the picture
 * itself. If they differ from the picture's, two sizes are downloaded.
 */
const HERO_PRELOAD: Link = {
  rel: 'preload',
  as: 'image',
  type: 'image/webp',
  href: HERO_PHOTO.src,
  imageSrcSet: HERO_PHOTO.srcSet,
  imageSizes: HERO_PHOTO.sizes,
  fetchPriority: 'high',
}

const BUILDER_LINKS: Link[] = [
  { rel: 'manifest', href: '/__duda/manifest.webmanifest' },
  { rel: 'apple-touch-icon', href: '/__duda/icon-180.png' },
]

/**
 * For tarvik the suffix gives /favicon-tarvik.svg and /favicon-tarvik-32x32.png, for pelora
 * /favicon.svg and /favicon-32x32.png. The .ico is the same for both.
 */
function favicons(desk: Desk): Link[] {
  return [
    { rel: 'icon', href: '/favicon.ico', sizes: '48x48' },
    { rel: 'icon', type: 'image/svg+xml', href: `/favicon${FILE_SUFFIX[desk]}.svg` },
    {
      rel: 'alternate icon',
      type: 'image/png',
      sizes: '32x32',
      href: `/favicon${FILE_SUFFIX[desk]}-32x32.png`,
    },
  ]
}

/** The manifest makes the icon open our landing. Without it a shop's page opens itself, under its own name. */
function homeScreenLinks(desk: Desk, path = ''): Link[] {
  return [
    ...(isShopPage(path) ? [] : [{ rel: 'manifest', href: `/manifest${FILE_SUFFIX[desk]}.webmanifest` }]),
    { rel: 'apple-touch-icon', href: `/apple-touch-icon${FILE_SUFFIX[desk]}.png` },
  ]
}

/**
 * Asks nothing of the path, which may be anything. It gives no canonical link, language alternates
 * or social tags either, as there is no page for them to point to.
 */
function notFoundHead({ lang, desk }: ShownPage): Head {
  return {
    meta: [
      ...BASICS,
      { title: notFoundTitle(lang, desk) },
      { name: 'description', content: NOT_FOUND_DESCRIPTIONS[desk] },
      { name: 'robots', content: 'noindex,follow' },
    ],
    links: [...favicons('pelora'), STYLESHEET, ...FONTS, ...homeScreenLinks(desk)],
  }
}

const appMeta = (name: string): Meta[] => [
  { name: 'mobile-web-app-capable', content: 'yes' },
  { name: 'apple-mobile-web-app-capable', content: 'yes' },
  { name: 'apple-mobile-web-app-title', content: name },
]

/**
 * A part that does not apply is spread as an empty array, so no empty tag is left in the list.
 */
function metaOf({ path, lang, desk, isOnOffer }: ShownPage): Meta[] {
  // Trimmed, so that a variable of blanks alone counts as unset and brings no tag.
  const verification = process.env.GOOGLE_SITE_VERIFICATION?.trim()
  const adAccount = adNetworkAccountId()
  return [
    ...BASICS,
    ...(isShopPage(path) ? [] : appMeta(DESK_NAMES[owningDesk(path, desk)])),
    { title: siteTitle(path, lang, desk) },
    // A bio page describes itself, and one that is not there has no description.
    ...(isShopPage(path) ? [] : [{ name: 'description', content: siteDescription(path, lang, desk) }]),
    // Nobody who searches for the file is led to a page without it.
    { name: 'robots', content: isOnOffer ? robotsFor(path) : 'noindex,follow' },
    ...(isIndexablePath(path) ? buildOgMeta(path, lang, desk) : []),
    ...(adAccount && isIndexablePath(path) ? [{ name: 'google-adsense-account', content: adAccount }] : []),
    ...(verification ? [{ name: 'google-site-verification', content: verification }] : []),
  ]
}

function addressLinks({ path, lang, desk }: ShownPage): Link[] {
  return [
    { rel: 'canonical', href: canonicalUrl(path, lang, desk) },
    ...hreflangLinks(path, desk).map((link) => ({ rel: 'alternate', ...link })),
  ]
}

/**
 * On '/' tarvik gets the urgent stylesheet and no photo, while pelora gets the plain stylesheet
 * and the photo's preload. On '/en' only pelora's photo is added. The builder's links depend on
 * the host of the current request, not on the page.
 */
function linksOf(page: ShownPage): Link[] {
  const { path, desk } = page
  return [
    ...favicons(desk),
    ...(path === '/' && desk === 'tarvik' ? URGENT_STYLESHEET : [STYLESHEET]),
    ...FONTS,
    ...homeScreenLinks(desk, path),
    ...(isBuilderHost(new URL(currentUrl()).host) ? BUILDER_LINKS : []),
    ...(isIndexablePath(path) ? addressLinks(page) : []),
    ...(['/', '/en'].includes(path) && desk === 'pelora' ? [HERO_PRELOAD] : []),
  ]
}

/** The whole head, as the server sends it. None of this reaches the browser's scripts. */
export function servedHead(page: ShownPage): Head {
  // Has to come first: what follows describes the path as a page that exists.
  if (!page.isFound) return notFoundHead(page)
  const jsonLd = buildJsonLd(page.path, page.lang, page.desk, page.isOnOffer)
  return {
    meta: metaOf(page),
    links: linksOf(page),
    scripts: jsonLd ? [{ type: 'application/ld+json', children: jsonLd }] : [],
  }
}
