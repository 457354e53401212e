import { createRouter } from '@tanstack/react-router'
import { DefaultErrorScreen } from '#core/errors/DefaultErrorScreen.tsx'
import { DefaultNotFoundScreen } from '#core/errors/DefaultNotFoundScreen.tsx'
import { preloadRenderedTool } from '#guides/tools/tool-modules.ts'
import { preloadRenderedLanding } from '#site/home/landing-modules.ts'
import { loadRenderedChrome } from './frame/chrome.ts'
import { routeTree } from './routeTree.gen.ts'
import { parseSearch, stringifySearch } from './search-params.ts'

function createAppRouter() {
  return createRouter({
    routeTree,
    parseSearch,
    stringifySearch,
    // `/rehber` and `/rehber/` both answer, without a redirect.
    trailingSlash: 'preserve',
    notFoundMode: 'root',
    scrollRestoration: true,
    // A screen shown before its loader is done is shorter than the place to return to.
    defaultStaleReloadMode: 'blocking',
    defaultRemountDeps: ({ params }) => params,
    async hydrate() {
      await Promise.all([loadRenderedChrome(), preloadRenderedTool(), preloadRenderedLanding()])
    },
    defaultErrorComponent: DefaultErrorScreen,
    defaultNotFoundComponent: DefaultNotFoundScreen,
  })
}

export { createAppRouter as getRouter }
