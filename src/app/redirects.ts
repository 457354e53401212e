/*
 * Sends a visitor on by throwing the router's `redirect`, and returns quietly when there is
 * nowhere to go. `redirectIfMoved` first takes copied spaces off the end of the written address.
 * Failing that, it looks up the path in `REDIRECTS`, first whole and then with `*` for its last
 * segment. A target that gives nothing counts as no redirect.
 */
import { redirect } from '@tanstack/react-router'
import { ADMIN_CONSOLE_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import {
  centralLegalUrl,
  type LegalDocKey,
  legalDocKey,
  salesDocKeyFromEnglishSlug,
} from '#site/meta/legal-docs.ts'
import { adminHostUrl, adminUserSearchUrl } from '#staff/admin-urls.ts'

/** Given the path's last segment and the query as it came. No target: the address is not found. */
type Target = (segment: string, query: string) => string | undefined

/**
 * A document without a key passes on as undefined, so its address is not found.
 */
const legal = (key: LegalDocKey | undefined, lang: Locale) => key && centralLegalUrl(key, lang)

function inviteLinkTarget(query: string): string {
  const params = new URLSearchParams(query)
  const rest = () => (params.toString() ? `?${params.toString()}` : '')
  // The first name with a code that is not blank wins, and the other parameters are kept:
  // `?kod=%20A1%20&x=1` leads to `/davet/A1?x=1`.
  for (const name of ['ref', 'kod', 'code']) {
    const code = params.get(name)?.trim()
    if (!code) continue
    params.delete(name)
    return `/davet/${encodeURIComponent(code)}${rest()}`
  }
  // The query has to stand before the fragment, or it would become part of it.
  return `/profil${rest()}#davet`
}

/** Addresses that only lead elsewhere. A last `*` stands for one segment. */
const REDIRECTS: Record<string, [status: number, target: Target]> = {
  '/ayarlar': [301, (_, query) => `/settings${query}`],
  '/cerezler': [301, () => legal('cookies', 'tr')],
  '/cookies': [301, () => legal('cookies', 'en')],
  '/gizlilik': [301, () => legal('privacy', 'tr')],
  '/privacy': [301, () => legal('privacy', 'en')],
  '/kosullar': [301, () => legal('terms', 'tr')],
  '/kullanim-kosullari': [301, () => legal('terms', 'tr')],
  '/terms': [301, () => legal('terms', 'en')],
  '/satici-bilgileri': [301, () => legal('seller', 'tr')],
  '/seller-information': [301, () => legal('seller', 'en')],
  '/yasal/*': [301, (doc) => legal(legalDocKey(doc), 'tr')],
  '/legal/*': [301, (doc) => legal(salesDocKeyFromEnglishSlug(doc), 'en')],
  '/davet': [307, (_, query) => inviteLinkTarget(query)],
  '/owner': [307, () => ADMIN_CONSOLE_ORIGIN],
  '/yonetim': [307, () => ADMIN_CONSOLE_ORIGIN],
  '/yonetim/panel': [307, () => ADMIN_CONSOLE_ORIGIN],
  '/admin/hesaplar': [302, () => adminHostUrl('hesaplar')],
  '/admin/hesaplar/*': [302, (userId) => adminUserSearchUrl(userId)],
}

/** Copied along with a link: a space, also one that breaks no line or has no width, or the line's end. */
const SPACE_AT_END = /(?:%20|%C2%A0|%E2%80%8B|%0[AD])+$/i

export function redirectIfMoved(pathname: string, { pathname: written, search: query }: URL): void {
  const meant = SPACE_AT_END.test(written) && safeHref(written.replace(SPACE_AT_END, ''))
  if (meant) throw redirect({ href: meant + query, statusCode: 301, replace: true })

  const path = pathname.replace(/\/+$/, '')
  const cut = path.lastIndexOf('/') + 1
  const [statusCode, target] = REDIRECTS[path] ?? REDIRECTS[`${path.slice(0, cut)}*`] ?? []
  const href = target?.(path.slice(cut), query)
  if (href) throw redirect({ href, statusCode, replace: true })
}
