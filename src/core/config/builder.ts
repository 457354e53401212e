import { readEnv } from './build-env.ts'
import { hostName, LIVE_PREVIEW_HOST_SUFFIX, PREVIEW_HOST_SUFFIX } from './hosts.ts'
import { parseAddress } from './safe-href.ts'

// The builder platform, whose editor shows the running site in a frame.

const BUILDER_DOMAIN = readEnv('BUILDER_DOMAIN').toLowerCase()
const LOOPBACK_HOSTS = ['localhost', '127.0.0.1', '[::1]']

const isBuilderDomain = (host: string) => BUILDER_DOMAIN !== '' && `.${host}`.endsWith(`.${BUILDER_DOMAIN}`)
const isBuilderSandboxHost = (host: string) => `.${host}`.endsWith(LIVE_PREVIEW_HOST_SUFFIX)

/** Only there do the platform's files below `/__duda` exist. */
export function isBuilderHost(host: string): boolean {
  return hostName(host).endsWith(PREVIEW_HOST_SUFFIX) || isBuilderDomain(hostName(host))
}

const previewBaseOf = (pageHost: string) => /^[^.]+\.preview\.(.+\..+)$/.exec(pageHost)?.[1]

/** A page at `label.preview.base` belongs to the editor at `base` or `duda.base`. */
function isPreviewSubdomainOf(pageHost: string, parentHost: string): boolean {
  const base = previewBaseOf(pageHost)
  return base !== undefined && [base, `duda.${base}`].includes(parentHost)
}

/** The origin of the first of these addresses that is the builder's. */
export function pickPreviewParentOrigin(
  parents: (string | undefined)[],
  pageHost: string,
): string | undefined {
  const page = hostName(pageHost)
  const isBuilder = (host: string) =>
    LOOPBACK_HOSTS.includes(host) ||
    isBuilderDomain(host) ||
    isBuilderSandboxHost(page) ||
    isPreviewSubdomainOf(page, host)

  return parents
    .map((parent) =>
      parent ? parseAddress(parent.includes('://') ? parent : `https://${parent}`) : undefined,
    )
    .find((url) => url && /^https?:$/.test(url.protocol) && isBuilder(url.hostname))?.origin
}

/**
 * The same parents as a policy for browsers. It has no way to write the IPv6 loopback address, so an editor there must
 * use a name.
 */
export function frameAncestorsOf(pageHost: string): string {
  const page = hostName(pageHost)
  if (isBuilderSandboxHost(page)) return 'http: https:'
  const base = previewBaseOf(page)
  const hosts = [
    ...LOOPBACK_HOSTS.filter((host) => !host.startsWith('[')),
    ...(BUILDER_DOMAIN ? [BUILDER_DOMAIN, `*.${BUILDER_DOMAIN}`] : []),
    ...(base ? [base, `duda.${base}`] : []),
  ]
  return hosts.flatMap((host) => [`http://${host}:*`, `https://${host}:*`]).join(' ')
}

/** The builder's preview lets people in through a gate of its own, which signing out does not close. */
export function hasPreviewGateSession(cookies: string): boolean {
  return cookies.split(';').some((cookie) => cookie.trim().startsWith('__Host-duda_gate_session='))
}
