import type { PlatformId } from '#core/config/platforms.ts'

/** The catalog's names, for screens that need no more of it. */
export const PLATFORM_NAMES: Record<PlatformId, string> = {
  facebook: 'Facebook',
  instagram: 'Instagram',
  x: 'X/Twitter',
  linkedin: 'LinkedIn',
  youtube: 'YouTube',
  tiktok: 'TikTok',
  pinterest: 'Pinterest',
  threads: 'Threads',
  bluesky: 'Bluesky',
  telegram: 'Telegram',
  whatsapp: 'WhatsApp Business',
  google_business: 'Google Business Profile',
  reddit: 'Reddit',
  tumblr: 'Tumblr',
  mastodon: 'Mastodon',
}
