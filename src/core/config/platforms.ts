/** The social platforms, in the order of every list that shows them. */
export const PLATFORM_IDS = [
  'facebook',
  'instagram',
  'x',
  'linkedin',
  'youtube',
  'tiktok',
  'pinterest',
  'threads',
  'bluesky',
  'telegram',
  'whatsapp',
  'google_business',
  'reddit',
  'tumblr',
  'mastodon',
] as const

export type PlatformId = (typeof PLATFORM_IDS)[number]

export function isPlatformId(value: unknown): value is PlatformId {
  return PLATFORM_IDS.includes(value as PlatformId)
}

export type MediaKind = 'image' | 'video'
