/*
 * Builds a page's breadcrumb trail: stepsTo lists the paths from home downwards, and
 * breadcrumbTrail turns them into names and addresses.
 */
import type { Desk } from '#core/config/desk.ts'
import { GUIDES_PATH, TOOLS_PATH } from '#guides/catalog/slugs.ts'
import { canonicalUrl, owningDesk } from './addresses.ts'
import { guideOfPath, toolOfPath } from './catalog-pages.ts'
import { pageMeta } from './page-meta.ts'
import { isHomePath, normalizePath, pathLanguage } from './paths.ts'

interface Crumb {
  name: string
  url: string
}

/** The paths from the home page of the page's language down to the page. */
function stepsTo(page: string): string[] {
  const lang = pathLanguage(page)
  const home = lang === 'en' ? '/en' : '/'
  if (page === home || isHomePath(page)) return [home]
  // Guides and tools get their index page in between; other pages hang directly under home.
  if (guideOfPath(page)) return [home, GUIDES_PATH[lang], page]
  if (toolOfPath(page)) return [home, TOOLS_PATH[lang], page]
  return [home, page]
}

export function breadcrumbTrail(path: string, desk: Desk): Crumb[] {
  if (!pageMeta(path)) return []
  return stepsTo(normalizePath(path)).flatMap((step) => {
    const name = pageMeta(step)?.crumb
    // A step without a crumb is dropped. The desk is judged by the page, not the step, so a
    // guide's whole trail stays on the product's site.
    return name ? [{ name, url: canonicalUrl(step, 'tr', owningDesk(path, desk)) }] : []
  })
}
