/*
 * Builds the schema.org description of a page as one JSON string. A path is first tested for being
 * indexable, then normalized, and the normalized page is the key for each later lookup: what the
 * page is about, which questions it answers and where it stands in the site. The Turkish home of
 * the tarvik desk takes a short way of its own with a fixed set of nodes. Both ways end in
 * serialize, which puts the organization in front and escapes the text.
 */
import type { Desk } from '#core/config/desk.ts'
import type { Locale } from '#core/config/locale.ts'
import { guidesIn } from '#guides/catalog/guides.ts'
import { guidePath, GUIDES_PATH, toolPath, TOOLS_PATH } from '#guides/catalog/slugs.ts'
import { toolsIn } from '#guides/catalog/tools.ts'
import { FAQ_GROUPS_EN, SHOP_FAQ_GROUPS_EN } from '#site/content/faq-en.ts'
import type { FaqGroup, FaqItem, FeatureQuestion } from '#site/content/faq-item.ts'
import { FAQ_GROUPS_TR, SHOP_FAQ_GROUPS_TR } from '#site/content/faq-tr.ts'
import {
  FEATURES_FAQ_EN,
  FEATURES_FAQ_TR,
  SHOP_FEATURES_EN,
  SHOP_FEATURES_TR,
} from '#site/content/features.ts'
import { LANDING_FAQ } from '#site/content/landing-faq.ts'
import { SHOP_HOME_FAQ_EN, SHOP_HOME_FAQ_TR } from '#site/content/shop-home-faq.ts'
import { guideOfPath, toolOfPath } from './catalog-pages.ts'
import { isHomePath, isIndexablePath, normalizePath, pathLanguage } from './paths.ts'
import {
  androidAppNode,
  articleNode,
  breadcrumbListNode,
  faqPageNode,
  ORGANIZATION_NODE,
  pageListNode,
  productAppNode,
  productSiteNode,
  type SchemaNode,
  shopDeskAppNode,
  shopDeskSiteNode,
  toolNode,
} from './schema-nodes.ts'

/**
 * The headings of the groups are dropped, and the questions keep the order in which the groups
 * list them.
 */
const ungrouped = (groups: FaqGroup[]): FaqItem[] => groups.flatMap((group) => group.items)

/**
 * An answer is a single string, so the paragraphs ['A.', 'B.'] become "A. B.".
 */
const asQuestions = (sections: FeatureQuestion[]): FaqItem[] =>
  sections.map(({ q, paragraphs }) => ({ q, a: paragraphs.join(' ') }))

/**
 * Keyed by normalized path and computed once, when the module loads. Each language has its own
 * path, so no language is needed to find the list.
 */
const PAGE_QUESTIONS = new Map<string, Record<Desk, FaqItem[]>>([
  ['/ozellikler', { pelora: FEATURES_FAQ_TR, tarvik: asQuestions(SHOP_FEATURES_TR) }],
  ['/features', { pelora: FEATURES_FAQ_EN, tarvik: asQuestions(SHOP_FEATURES_EN) }],
  ['/sss', { pelora: ungrouped(FAQ_GROUPS_TR), tarvik: ungrouped(SHOP_FAQ_GROUPS_TR) }],
  ['/faq', { pelora: ungrouped(FAQ_GROUPS_EN), tarvik: ungrouped(SHOP_FAQ_GROUPS_EN) }],
])

/**
 * The order of the cases matters: tarvik's English home must be caught before the line that gives
 * '/en' the landing questions. A page found nowhere yields an empty list, for which buildJsonLd
 * writes no question node.
 */
function questionsOf(page: string, lang: Locale, desk: Desk): FaqItem[] {
  if (page === '/en' && desk === 'tarvik') return SHOP_HOME_FAQ_EN
  if (isHomePath(page) || page === '/en') return LANDING_FAQ[pathLanguage(page, lang)]
  // A listed page is answered by desk. For others the guide is tried before the tool, and its
  // questions are the same on both desks.
  return PAGE_QUESTIONS.get(page)?.[desk] ?? (guideOfPath(page) ?? toolOfPath(page))?.faq ?? []
}

/** What the page is about. */
function subjectsOf(page: string, lang: Locale, desk: Desk): SchemaNode[] {
  // Both builders are called with the same arguments, so the cases below need not ask for the desk
  // again.
  const appNode = desk === 'tarvik' ? shopDeskAppNode : productAppNode
  // Only a home page also describes the site; '/en' falls to the next case and names the app
  // alone.
  if (isHomePath(page)) return [productSiteNode(lang), appNode(page, lang)]
  if (['/en', '/ozellikler', '/features'].includes(page)) return [appNode(page, lang)]
  if (page === '/indir') return [androidAppNode(page)]

  // From here on the path alone gives the language, so a list page matches only the address of its
  // own language.
  const language = pathLanguage(page)
  if (page === GUIDES_PATH[language]) {
    return [
      pageListNode(
        guidesIn(language).map(({ title, slug }) => ({ name: title, path: guidePath(slug, language) })),
      ),
    ]
  }
  if (page === TOOLS_PATH[language]) {
    return [
      pageListNode(toolsIn(language).map(({ name, slug }) => ({ name, path: toolPath(slug, language) }))),
    ]
  }

  const guide = guideOfPath(page)
  if (guide) return [articleNode(page, guide)]
  const tool = toolOfPath(page)
  // A page without a subject, such as '/hakkimizda', is left with the organization and its
  // breadcrumbs.
  return tool ? [toolNode(page, tool)] : []
}

/** The text goes into a script element as it is, so no "<" may stand in it. */
function serialize(nodes: SchemaNode[]): string {
  const data = { '@context': 'https://schema.org', '@graph': [ORGANIZATION_NODE, ...nodes] }
  return JSON.stringify(data).replaceAll('<', '\\u003c')
}

/**
 * Language is fixed to Turkish here, whatever the query asks for, and there are no breadcrumbs, as
 * on other home pages.
 */
function buildShopDeskHomeJsonLd(): string {
  return serialize([shopDeskSiteNode(), shopDeskAppNode('/', 'tr'), faqPageNode(SHOP_HOME_FAQ_TR)])
}

/** The structured data of a page; empty for a page that is not indexable. An app is named only while it is on offer. */
export function buildJsonLd(path: string, lang: Locale, desk: Desk, isOnOffer = true): string {
  if (!isIndexablePath(path)) return ''
  const page = normalizePath(path)
  // This must come before questionsOf, which would give '/' the landing questions rather than the
  // shop's.
  if (page === '/' && desk === 'tarvik') return buildShopDeskHomeJsonLd()

  const questions = questionsOf(page, lang, desk)
  // The order is part of the result: subjects, then questions, then the trail. An empty question
  // list is left out altogether, since a question node with no entries would say nothing.
  return serialize([
    ...(isOnOffer ? subjectsOf(page, lang, desk) : []),
    ...(questions.length > 0 ? [faqPageNode(questions)] : []),
    ...(isHomePath(page) ? [] : [breadcrumbListNode(page, desk)]),
  ])
}
