/*
 * Turns the connections of the product and of Sonvel into one kind of entry, and gives the words
 * for an entry's platform, status and expiry. `mergeConnectedAccounts` fills the gaps and settles
 * the status first, so the text functions get complete entries.
 */
import { originOf } from '#core/config/hosts.ts'
import type { Bilingual, Locale } from '#core/config/locale.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { formatDate } from '#locale/dates.ts'
import { platformDisplayName } from '#platforms/names.ts'

export const ADS_CONNECT_PAGE = `${originOf('ads')}/baglanti`

/** An account that is connected in Sonvel. */
export interface AdsConnection {
  platform: string
  accountName?: string
  /**
   * Free text from the other product; `connectionStatusText` copes with values it doesn't know.
   */
  status: string
  expiresAt?: string | null
}

export interface AdsConnections {
  items: AdsConnection[]
  /** `unavailable` when Sonvel could not be asked. */
  state: string
}

/**
 * `Required` takes away the question marks but not the null, so a missing expiry has to be null
 * and a missing name an empty string.
 */
export interface ConnectedAccountEntry extends Required<AdsConnection> {
  key: string
  source: 'pelora' | 'ads'
}

const PLATFORM_LABELS = new Map([
  ['facebook', 'Facebook Sayfası'],
  ['meta', 'Meta'],
  ['google', 'Google'],
])

const CONNECTED = { tr: 'Bağlı', en: 'Connected' }
const BROKEN = { tr: 'Yeniden bağlanmalı', en: 'Needs reconnecting' }
/**
 * Several statuses share one text. One that isn't listed is shown as it came.
 */
const STATUS_TEXTS = new Map<string, Bilingual>([
  ['connected', CONNECTED],
  ['active', CONNECTED],
  ['expired', { tr: 'Süresi doldu', en: 'Expired' }],
  ['error', BROKEN],
  ['revoked', BROKEN],
])

export const connectedAccountPlatformLabel = (platform: string) =>
  PLATFORM_LABELS.get(platform) ?? platformDisplayName(platform)

export const connectionStatusText = (status: string, locale: Locale) =>
  STATUS_TEXTS.get(status)?.[locale] ?? status

export function connectionExpiryText(expiresAt: string | null, locale: Locale): string {
  // `Date.parse('')` is NaN, so null, an empty string and an unreadable date all give no text.
  if (Number.isNaN(Date.parse(expiresAt ?? ''))) return ''
  const day = formatDate(expiresAt)
  // For English the dots become slashes: 05.03.2030 would turn into 05/03/2030.
  return locale === 'tr' ? `Süre: ${day}` : `Expires: ${day.replaceAll('.', '/')}`
}

function statusOf({ needsReconnect, tokenExpiresAt }: PlatformConnection, now: number): string {
  // Expiry goes before `needsReconnect`. A time equal to `now` is already expired, while a missing
  // one parses to NaN, for which the comparison is false, so it never expires.
  if (Date.parse(tokenExpiresAt ?? '') <= now) return 'expired'
  return needsReconnect ? 'error' : 'connected'
}

/**
 * Sorts by the platform's id, not its label; the name decides between equal platforms.
 */
const byPlatformAndName = (a: ConnectedAccountEntry, b: ConnectedAccountEntry) =>
  a.platform.localeCompare(b.platform) || a.accountName.localeCompare(b.accountName)

/** The product's own accounts, then Sonvel's. */
export function mergeConnectedAccounts(
  connections: PlatformConnection[],
  adsItems: AdsConnection[],
  now: number,
): ConnectedAccountEntry[] {
  // The key is built from the platform alone, so it is unique just as long as a platform has one
  // `oauth` connection.
  const own = connections
    .filter(({ oauth }) => oauth)
    .map((connection): ConnectedAccountEntry => ({
      key: `pelora:${connection.platform}`,
      source: 'pelora',
      platform: connection.platform,
      accountName: connection.handle,
      status: statusOf(connection, now),
      expiresAt: connection.tokenExpiresAt ?? null,
    }))
  // Several accounts may share a platform, so the place in Sonvel's answer is part of the key: two
  // for `meta` in front give `ads:meta:0` and `ads:meta:1`. It is taken before sorting.
  const ads = adsItems.map(({ platform, accountName, status, expiresAt }, place): ConnectedAccountEntry => ({
    key: `ads:${platform}:${place}`,
    source: 'ads',
    platform,
    accountName: accountName ?? '',
    status,
    expiresAt: expiresAt ?? null,
  }))
  // `sort` works in place, which is fine here because `map` has just made both arrays; the query's
  // data keeps its order.
  return [...own.sort(byPlatformAndName), ...ads.sort(byPlatformAndName)]
}
