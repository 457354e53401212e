import { createIsomorphicFn } from '@tanstack/react-start'
import { getRequestHeader, getRequestUrl } from '@tanstack/react-start/server'
import { readCookies } from './cookie.ts'

/** The whole address as it came: the router's own location has no host and rewrites the query. */
export const currentUrl = createIsomorphicFn()
  .server(() => getRequestUrl().href)
  .client(() => window.location.href)

export const currentCookies = createIsomorphicFn()
  .server(() => getRequestHeader('cookie') ?? '')
  .client(() => readCookies())
