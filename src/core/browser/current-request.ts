import { createIsomorphicFn } from '@tanstack/react-start'
import { getRequestHeader, getRequestUrl } from '@tanstack/react-start/server'

/** The whole address as it came: the router's own location has no host and rewrites the query. */
export const currentUrl = createIsomorphicFn()
  .server(() => getRequestUrl().href)
  .client(() => window.location.href)

export const currentCookies = createIsomorphicFn()
  .server(() => getRequestHeader('cookie') ?? '')
  .client(() => {
    try {
      return document.cookie
    } catch {
      return ''
    }
  })
