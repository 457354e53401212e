import { createRouter } from '@tanstack/react-router'
import { routeTree } from './routeTree.gen.ts'

function createAppRouter() {
  return createRouter({
    routeTree,
    // `/rehber` and `/rehber/` both answer, without a redirect.
    trailingSlash: 'preserve',
    notFoundMode: 'root',
    defaultRemountDeps: ({ params }) => params,
  })
}

export { createAppRouter as getRouter }
