import { PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'

/** Usable, announced as coming soon, or hidden. The staff set it, so a platform can open without a release. */
export type PlatformStatus = 'aktif' | 'yakinda' | 'gizli'
export type PlatformStatuses = Record<PlatformId, PlatformStatus>

const OPEN_BY_DEFAULT: PlatformId[] = ['facebook', 'instagram', 'x', 'linkedin', 'youtube', 'tiktok']

/** What a platform's app needs on the server: of each inner list, one setting. */
const REQUIRED_SETTINGS: [PlatformId, string[][]][] = [
  ['pinterest', [['PINTEREST_APP_ID'], ['PINTEREST_APP_SECRET']]],
  ['threads', [['THREADS_APP_ID'], ['THREADS_APP_SECRET']]],
  [
    'bluesky',
    [
      ['BLUESKY_CLIENT_ID', 'BLUESKY_IDENTIFIER'],
      ['BLUESKY_CLIENT_SECRET', 'BLUESKY_APP_PASSWORD'],
    ],
  ],
  ['telegram', [['TELEGRAM_BOT_TOKEN']]],
  ['mastodon', [['MASTODON_CLIENT_ID'], ['MASTODON_CLIENT_SECRET']]],
]

export function defaultPlatformStatus(id: PlatformId): PlatformStatus {
  return OPEN_BY_DEFAULT.includes(id) ? 'aktif' : 'yakinda'
}

export function defaultPlatformStatuses(): PlatformStatuses {
  return Object.fromEntries(PLATFORM_IDS.map((id) => [id, defaultPlatformStatus(id)])) as PlatformStatuses
}

/**
 * A platform whose app is not set up is coming soon, whatever it was. Agreed with others; nothing here calls it: the page
 * knows no server's settings, and the sandbox needs none.
 */
export function applyPlatformCredentials(
  statuses: PlatformStatuses,
  credentials: Record<string, string | undefined> = {},
): PlatformStatuses {
  const present = (name: string) => Boolean(credentials[name]?.trim())
  const result = { ...statuses }
  for (const [id, needs] of REQUIRED_SETTINGS) {
    if (!needs.every((oneOf) => oneOf.some(present))) result[id] = 'yakinda'
  }
  return result
}
