/*
 * Decides where a console section lives: in this application or under a path of the separate admin
 * host. resolveAdminSection answers with exactly one of the two, and anything it does not know
 * leads to the front page of that host.
 */
import { ADMIN_CONSOLE_ORIGIN, PRODUCT_ORIGIN } from '#core/config/hosts.ts'

export const CONSOLE_ADDRESS = `${PRODUCT_ORIGIN}/admin?bolum=rapor`

/** The sections that this application still draws; all others live on the staff site. */
export const LEGACY_ADMIN_SECTIONS = [
  'rapor',
  'hatalar',
  'erisim',
  'gunluk',
  'publish_queue',
  'outbox',
  'topluluk',
] as const

/**
 * Derived from the list above, so adding a name there widens the type, and the records keyed by it
 * must follow.
 */
export type AdminSection = (typeof LEGACY_ADMIN_SECTIONS)[number]

export function isLegacyAdminSection(value: unknown): value is AdminSection {
  return LEGACY_ADMIN_SECTIONS.some((section) => section === value)
}

/**
 * Several names may lead to one page: 'hesaplar' and 'mod' both open '/kullanicilar'.
 */
const ADMIN_HOST_PATHS: Record<string, string> = {
  genel: '/',
  ozet: '/',
  grafik: '/',
  kullanicilar: '/kullanicilar',
  hesaplar: '/kullanicilar',
  kullanici: '/kullanicilar',
  mod: '/kullanicilar',
  destek: '/gelen-kutusu',
  icerik: '/site/pelora',
  metinler: '/site/pelora',
  bildirim: '/bakim',
  duyuru: '/bakim',
  bakim: '/bakim',
  reklam: '/reklam-kurallari',
  ayarlar: '/apiler',
  apiler: '/apiler',
  zeka: '/yapay-zeka-promptlari',
  surum: '/dagitim',
  yedek: '/drive',
  platform: '/pelora',
  baglanti: '/basvurular',
  guvenlik: '/guvenlik',
}

export function adminHostUrl(section: unknown): string {
  // The section may come straight from the address. Object.hasOwn keeps inherited names such as
  // 'constructor' from being taken for entries.
  const path =
    typeof section === 'string' && Object.hasOwn(ADMIN_HOST_PATHS, section) ? ADMIN_HOST_PATHS[section] : '/'
  // The front page is the bare origin, with no slash added.
  return path === '/' ? ADMIN_CONSOLE_ORIGIN : ADMIN_CONSOLE_ORIGIN + path
}

export function resolveAdminSection(section: unknown): { legacy: AdminSection } | { redirect: string } {
  return isLegacyAdminSection(section) ? { legacy: section } : { redirect: adminHostUrl(section) }
}

export function adminUserSearchUrl(query = ''): string {
  const id = query.trim()
  // Only characters that need no escaping in a query pass, 80 at most. " ab-12 " gives "?q=ab-12";
  // an empty text or "a b" opens the page without a search.
  return adminHostUrl('kullanicilar') + (/^[\w-]{1,80}$/.test(id) ? `?q=${id}` : '')
}
