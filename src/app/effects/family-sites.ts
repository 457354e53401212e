import { dropSearchParams } from '#core/browser/address.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { REDUCED_MOTION } from '#core/browser/use-media-query.ts'
import type { Desk } from '#core/config/desk.ts'
import { HOSTS, isDevHost, isFamilyHost } from '#core/config/hosts.ts'
import { FAMILY_SITE_MARKS, type FamilySiteKey, type FamilySiteMark } from '#core/config/site-marks.ts'

const TRANSITION_FROM_KEY = 'dw_transition_from'
const ENTRY_MS = 360

const HOST_PREFIXES: [string, FamilySiteKey][] = [
  ['pelora.', 'pelora'],
  ['ardena.', 'tarvik'],
  ['ads.', 'ads'],
  ['admin.', 'admin'],
]

function resolve(address: string, base: URL): URL | undefined {
  try {
    return new URL(address, base)
  } catch {
    return undefined
  }
}

/** The other site of the family that an address leads to; for the shared sign-in, the one it hands on to. */
export function familySiteForHref(address: string, here: URL): FamilySiteMark | undefined {
  const link = resolve(address, here)
  const next = link?.pathname.endsWith('/git') && link.searchParams.get('next')
  const host = (next ? resolve(next, here) : link)?.hostname
  if (!host || host === here.hostname || !(isFamilyHost(host) || isDevHost(host))) return undefined
  if (host === HOSTS.maker || host === `www.${HOSTS.maker}`) return FAMILY_SITE_MARKS.hallor
  const key = HOST_PREFIXES.find(([prefix]) => host.startsWith(prefix))?.[1]
  return key && FAMILY_SITE_MARKS[key]
}

export function noteFamilySiteExit(origin: Desk): void {
  tabStorage.write(TRANSITION_FROM_KEY, origin)
}

/** Lets the content rise when the visitor comes from another site of the family. A reload does not repeat it. */
export function playFamilySiteEntry(): void {
  const isToldByAddress = Boolean(new URLSearchParams(location.search).get('from'))
  if (!isToldByAddress && !tabStorage.read(TRANSITION_FROM_KEY)) return

  tabStorage.remove(TRANSITION_FROM_KEY)
  dropSearchParams('from')
  if (matchMedia(REDUCED_MOTION).matches) return
  const { classList } = document.documentElement
  classList.add('dw-site-entry')
  setTimeout(() => classList.remove('dw-site-entry'), ENTRY_MS)
}
