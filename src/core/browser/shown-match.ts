import type { AnyRouteMatch } from '@tanstack/react-router'

/**
 * The match of the screen on show; none on the not-found page, where the last match is only the nearest route.
 * The router's location is no substitute: it is ahead of the screen while the next one loads.
 */
export function shownMatch<Match extends AnyRouteMatch>(matches: readonly Match[]): Match | undefined {
  const isMissing = matches.some((match) => match._notFound || match.status === 'notFound')
  return isMissing ? undefined : matches[matches.length - 1]
}
