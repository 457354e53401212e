import type { AnyRouter } from '@tanstack/react-router'
import { DESK_NAMES } from '#core/config/desk.ts'
import { STYLESHEET_URL } from '#core/ui/assets.ts'
import type { Head } from './served-head.ts'
import { type ShownPage, shownPage, VIEWPORT } from './shown-page.ts'

/** Nothing when the file does not come: a tab's title is not worth a failed navigation. */
export function loadTitles() {
  return import('#site/meta/page-titles.ts').catch(() => undefined)
}

let isHydrating = true

/** The first page brings its title along, so the table of titles can come after the page is usable. */
async function titleOf({ path, lang, desk, isFound }: ShownPage): Promise<string> {
  if (isHydrating) {
    isHydrating = false
    return document.title
  }
  const titles = await loadTitles()
  if (!titles) return DESK_NAMES[desk]
  return isFound ? titles.siteTitle(path, lang, desk) : titles.notFoundTitle(lang, desk)
}

/** What a person needs of the head. The server's other tags stay in the document without React knowing them. */
export async function browserHead(page: ShownPage): Promise<Head> {
  return {
    meta: [VIEWPORT, { title: await titleOf(page) }],
    links: [{ rel: 'stylesheet', href: STYLESHEET_URL }],
  }
}

/**
 * The title of a screen speaks the reader's language, which may change under it, and which the server may not know. So
 * does that of a page that is not there.
 */
export async function translateTitle(router: AnyRouter): Promise<void> {
  const titles = await loadTitles()
  const { path, lang, desk, isFound } = shownPage(router.state.matches)
  const title = isFound ? titles?.screenTitle(path, lang, desk) : titles?.notFoundTitle(lang, desk)
  if (title) document.title = title
}
