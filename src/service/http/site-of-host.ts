import { isShopDeskHost } from '#core/config/desk.ts'
import { type FamilySite, hostName, HOSTS, PREVIEW_HOST_SUFFIX } from '#core/config/hosts.ts'

export function siteOfHost(host: string): FamilySite | undefined {
  if (isShopDeskHost(host)) return 'tarvik'
  const name = hostName(host).replace(/^www\./, '')
  if (name.endsWith(PREVIEW_HOST_SUFFIX)) return 'pelora'
  return (Object.keys(HOSTS) as FamilySite[]).find((site) => HOSTS[site] === name)
}

/** The two sites that the router serves. */
export function isOwnSite(site: FamilySite | undefined): boolean {
  return site === 'pelora' || site === 'tarvik'
}
