/*
 * Decides which platforms can be connected, remembers which one a person left the composer for,
 * and sorts server messages into showable and technical. The way back is one record in device
 * storage: remembering writes it with its time and the last user, reading checks both, and a
 * record that fails is cleared.
 */
import { deviceStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { LAST_USER_STORAGE_KEY } from '#core/session/session-call.ts'
import { langOf } from '#locale/letters.ts'
import { platformName } from '#platforms/names.ts'

export type ConnectablePlatform = Exclude<PlatformId, 'whatsapp'>

export const CONNECTABLE_PLATFORMS: ConnectablePlatform[] = [
  'instagram',
  'facebook',
  'tiktok',
  'youtube',
  'linkedin',
  'x',
  'pinterest',
  'threads',
  'bluesky',
  'telegram',
  'mastodon',
  'google_business',
  'reddit',
  'tumblr',
]

export function isConnectablePlatform(id: unknown): id is ConnectablePlatform {
  return CONNECTABLE_PLATFORMS.includes(id as ConnectablePlatform)
}

/**
 * A platform already narrowed to a connectable one gives a plain string; for other strings the
 * caller must handle undefined.
 */
export function platformConnectLabel(platform: ConnectablePlatform): string
export function platformConnectLabel(platform: string): string | undefined
export function platformConnectLabel(platform: string): string | undefined {
  return isConnectablePlatform(platform) ? platformName(platform, 'connect') : undefined
}

export const CONNECT_RETURN_KEY = 'pelora-connect-return'
const CONNECT_RETURN_MAX_AGE_MS = 30 * 60_000

const whoIsHere = () => deviceStorage.read(LAST_USER_STORAGE_KEY)

export function rememberConnectReturn(platform: PlatformId, now = Date.now()): void {
  deviceStorage.write(CONNECT_RETURN_KEY, JSON.stringify({ platform, at: now, by: whoIsHere() }))
}

/** The platform that this person set out from the composer to connect. Reading keeps a valid record: the composer clears it. */
export function readConnectReturn(now = Date.now()): string | undefined {
  const record = deviceStorage.readJson(CONNECT_RETURN_KEY)
  if (!isRecord(record)) return undefined
  // A record without `by` takes the present user as its default, so it passes the owner check
  // below.
  const { platform, at, by = whoIsHere() } = record
  const isFresh = typeof at === 'number' && now - at <= CONNECT_RETURN_MAX_AGE_MS
  if (typeof platform === 'string' && isFresh && by === whoIsHere()) return platform
  clearConnectReturn()
  return undefined
}

export function clearConnectReturn(): void {
  deviceStorage.remove(CONNECT_RETURN_KEY)
}

/**
 * One of these is enough for the fallback, whatever the language around it. `sha-` has no closing
 * word boundary, so 'sha-256' matches by its first digit.
 */
const CODE_WORDS =
  /\b(?:undefined|null|exception|stack|token|json|oauth|client_id|error code)\b|\bsha-[a-z\d]/i
const ENGLISH_WORDS = /\b(?:the|this|your|failed|unable|cannot|invalid|error)\b/i

/** A server's sentence when it was written for people; the fallback for technical ones. */
export function friendlyConnectError(text: string | null | undefined, fallback: string): string {
  const cleaned = (text ?? '').replace(/\s+/g, ' ').trim()
  // An English word alone is not enough: `langOf` must also find no language. So 'Görsel invalid
  // çıktı.' is kept, and 'Unable to publish' gives the fallback.
  const isTechnicalEnglish = ENGLISH_WORDS.test(cleaned) && !langOf(cleaned)
  return !cleaned || CODE_WORDS.test(cleaned) || isTechnicalEnglish ? fallback : cleaned
}
