// The nodes of the structured data, in the vocabulary of schema.org.
import { type Desk, DESK_NAMES } from '#core/config/desk.ts'
import { publicOriginOf } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { MAKER_NAME } from '#core/config/maker.ts'
import type { GuideVersion } from '#guides/catalog/guides.ts'
import { GUIDES_PATH } from '#guides/catalog/slugs.ts'
import type { ToolVersion } from '#guides/catalog/tools.ts'
import { APK_RELEASE_PATH, APK_VERSION } from '#site/content/android-release.ts'
import type { FaqItem } from '#site/content/faq-item.ts'
import { canonicalUrl, PUBLIC_ORIGINS } from './addresses.ts'
import { breadcrumbTrail } from './breadcrumbs.ts'
import { pageDescription, shopDeskDescription } from './page-meta.ts'
import { pathLanguage } from './paths.ts'
import { ogImageFor } from './social-tags.ts'

export type SchemaNode = { '@type': string } & Record<string, unknown>

const MAKER_URL = `${publicOriginOf('maker')}/`
const DEFAULT_SAME_AS = ['https://www.instagram.com/dovrelworks/']
const APP_ICON_URL = `${PUBLIC_ORIGINS.pelora}/icon-512.png`

/**
 * A reference by id, not a full description. ORGANIZATION_NODE spreads this same object, so the id
 * it declares and the one the publisher fields point to cannot drift apart.
 */
const MAKER = { '@id': `${MAKER_URL}#organization` }
const BRAND = { '@type': 'Brand', name: MAKER_NAME, url: MAKER_URL }
const FREE_OF_CHARGE = { '@type': 'Offer', price: '0', priceCurrency: 'TRY' }

export const ORGANIZATION_NODE: SchemaNode = {
  '@type': 'Organization',
  ...MAKER,
  name: MAKER_NAME,
  alternateName: ['DovrelWorks', 'dovrelworks'],
  url: MAKER_URL,
  logo: APP_ICON_URL,
  sameAs: DEFAULT_SAME_AS,
}

function namesOf(desk: Desk) {
  const name = DESK_NAMES[desk]
  return { name, alternateName: [`${MAKER_NAME} ${name}`, `DovrelWorks ${name}`] }
}

/**
 * Follows the language the page is written in, not the reader's: '/privacy' gives 'en' even when
 * lang is 'tr'. Only for the home page does lang decide, and without it the result is 'tr-TR'.
 */
function languageTag(path: string, lang?: Locale): string {
  return pathLanguage(path, lang) === 'en' ? 'en' : 'tr-TR'
}

export function productSiteNode(lang: Locale): SchemaNode {
  return {
    '@type': 'WebSite',
    '@id': `${PUBLIC_ORIGINS.pelora}/#website`,
    ...namesOf('pelora'),
    url: canonicalUrl('/', lang),
    inLanguage: languageTag('/', lang),
    description: pageDescription('/', lang),
    publisher: MAKER,
    potentialAction: {
      '@type': 'SearchAction',
      target: {
        '@type': 'EntryPoint',
        urlTemplate: `${canonicalUrl(GUIDES_PATH.tr)}?q={search_term_string}`,
      },
      'query-input': 'required name=search_term_string',
    },
  }
}

/**
 * Takes no language: the address, the language tag and the description are those of the Turkish
 * home page.
 */
export function shopDeskSiteNode(): SchemaNode {
  return {
    '@type': 'WebSite',
    '@id': `${PUBLIC_ORIGINS.tarvik}/#website`,
    ...namesOf('tarvik'),
    url: canonicalUrl('/', 'tr', 'tarvik'),
    inLanguage: languageTag('/'),
    description: shopDeskDescription('/'),
    publisher: MAKER,
  }
}

/**
 * The url is that of the home page whichever page carries the node, while inLanguage and
 * description belong to the given path. '/en' forces the English address whatever lang says. That
 * comparison is exact, so the path must come without a trailing slash or query.
 */
export function productAppNode(path: string, lang: Locale): SchemaNode {
  return {
    '@type': 'SoftwareApplication',
    ...namesOf('pelora'),
    brand: BRAND,
    applicationCategory: 'BusinessApplication',
    applicationSubCategory: 'Social media management',
    operatingSystem: 'Web, Android',
    url: canonicalUrl('/', path === '/en' ? 'en' : lang),
    image: ogImageFor('/'),
    inLanguage: languageTag(path, lang),
    description: pageDescription(path, lang),
    publisher: MAKER,
  }
}

export function shopDeskAppNode(path: string, lang: Locale): SchemaNode {
  // Away from its own home page the name leads with the maker's.
  const names =
    path === '/'
      ? namesOf('tarvik')
      : { name: `${MAKER_NAME} Ardena`, alternateName: ['Ardena', 'DovrelWorks Ardena'] }
  return {
    '@type': 'SoftwareApplication',
    '@id': `${PUBLIC_ORIGINS.tarvik}/#software`,
    ...names,
    brand: BRAND,
    applicationCategory: 'BusinessApplication',
    applicationSubCategory: 'Shop and e-commerce operations',
    operatingSystem: 'Web, Android',
    url: canonicalUrl('/', 'tr', 'tarvik'),
    image: ogImageFor('/', 'tarvik'),
    inLanguage: languageTag(path, lang),
    description: shopDeskDescription(path, lang),
    publisher: MAKER,
  }
}

/**
 * The origin and the release path are simply joined, so APK_RELEASE_PATH must begin with a slash.
 * downloadUrl is the file itself, while installUrl and url are the page that offers it.
 */
export function androidAppNode(path: string): SchemaNode {
  return {
    '@type': 'MobileApplication',
    name: `${DESK_NAMES.pelora} (Android)`,
    applicationCategory: 'BusinessApplication',
    operatingSystem: 'Android 7.0+',
    softwareVersion: APK_VERSION,
    downloadUrl: PUBLIC_ORIGINS.pelora + APK_RELEASE_PATH,
    installUrl: canonicalUrl(path),
    url: canonicalUrl(path),
    image: APP_ICON_URL,
    inLanguage: languageTag(path),
    description: pageDescription(path),
    publisher: MAKER,
    offers: FREE_OF_CHARGE,
  }
}

/**
 * Language, address and image come from the path, but the texts and dates from the guide. Nothing
 * checks that the two belong together, so the caller must pass the version that lives at this
 * path.
 */
export function articleNode(path: string, guide: GuideVersion): SchemaNode {
  return {
    '@type': 'Article',
    headline: guide.title,
    description: guide.description,
    inLanguage: languageTag(path),
    datePublished: guide.updated,
    dateModified: guide.updated,
    mainEntityOfPage: canonicalUrl(path),
    image: ogImageFor(path),
    author: MAKER,
    publisher: MAKER,
  }
}

/**
 * As with articles, path and tool must be the same language version. A new tool is filed under
 * 'UtilitiesApplication' unless the condition on its id is extended.
 */
export function toolNode(path: string, tool: ToolVersion): SchemaNode {
  return {
    '@type': 'WebApplication',
    name: tool.name,
    url: canonicalUrl(path),
    applicationCategory: tool.id === 'resizer' ? 'MultimediaApplication' : 'UtilitiesApplication',
    operatingSystem: 'Any (web browser)',
    browserRequirements: 'Requires JavaScript.',
    inLanguage: languageTag(path),
    description: tool.description,
    image: ogImageFor(path),
    isAccessibleForFree: true,
    offers: FREE_OF_CHARGE,
    publisher: MAKER,
  }
}

export function faqPageNode(items: FaqItem[]): SchemaNode {
  return {
    '@type': 'FAQPage',
    mainEntity: items.map(({ q, a }) => ({
      '@type': 'Question',
      name: q,
      acceptedAnswer: { '@type': 'Answer', text: a },
    })),
  }
}

function listItems(entries: object[]): SchemaNode[] {
  return entries.map((entry, index) => ({ '@type': 'ListItem', position: index + 1, ...entry }))
}

/**
 * The order of the pages is the order of the list, and paths become full addresses here. An empty
 * list gives a node without items.
 */
export function pageListNode(pages: { name: string; path: string }[]): SchemaNode {
  const entries = pages.map(({ name, path }) => ({ name, url: canonicalUrl(path) }))
  return { '@type': 'ItemList', itemListElement: listItems(entries) }
}

/**
 * A breadcrumb carries its address as 'item', where pageListNode uses 'url'. The trail must run
 * from the outermost page inwards, since its order becomes the positions.
 */
export function breadcrumbListNode(path: string, desk: Desk): SchemaNode {
  const entries = breadcrumbTrail(path, desk).map(({ name, url }) => ({ name, item: url }))
  return { '@type': 'BreadcrumbList', itemListElement: listItems(entries) }
}
