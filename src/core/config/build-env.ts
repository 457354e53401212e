/**
 * Settings that are fixed when the client is built. The build replaces each `process.env.NAME` below by its
 * value; scripts that Node runs directly read the real environment.
 */
export const BUILD_ENV: Record<string, unknown> = {
  API_ORIGIN: process.env.API_ORIGIN,
  MAKER_DOMAIN: process.env.MAKER_DOMAIN,
}

export function readEnv(key: string): string {
  const value = BUILD_ENV[key]
  return typeof value === 'string' ? value.trim().replace(/\/+$/, '') : ''
}

/** Where every call goes. Empty: the page's own origin, which is the local service. */
export const API_ORIGIN = readEnv('API_ORIGIN')

export const SERVER_FN_BASE = `${API_ORIGIN}/_serverFn/`

export function apiUrl(path: string): string {
  return API_ORIGIN + (path.startsWith('/') ? path : `/${path}`)
}
