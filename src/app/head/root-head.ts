/*
 * Reduces the router's matches to one description of the page and hands it to this side's builder:
 * the server's answers at once, the browser's with a promise.
 */
import type { AnyRouteMatch } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { browserHead } from './browser-head.ts'
import { type Head, servedHead } from './served-head.ts'
import { shownPage } from './shown-page.ts'

/** Each build keeps its own side only. */
const headOf = createIsomorphicFn().server(servedHead).client(browserHead)

export function buildRootHead({ matches }: { matches: AnyRouteMatch[] }): Head | Promise<Head> {
  return headOf(shownPage(matches))
}
