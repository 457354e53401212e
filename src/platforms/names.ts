import { isPlatformId, type PlatformId } from '#core/config/platforms.ts'

interface PlatformNames {
  /** Stored captions carry this one as the label of a section, so it must not change. */
  name: string
  /** In the list of accounts. */
  catalog?: string
  /** In connect messages and publish results. */
  connect?: string
  /** In what the rules say of a post. */
  rules?: string
}

/** The same in both languages. A column is filled only where it differs from the name. */
const NAMES: Record<PlatformId, PlatformNames> = {
  facebook: { name: 'Facebook', connect: 'Facebook Sayfası' },
  instagram: { name: 'Instagram' },
  x: { name: 'X', catalog: 'X/Twitter', rules: 'X (Twitter)' },
  linkedin: { name: 'LinkedIn' },
  youtube: { name: 'YouTube' },
  tiktok: { name: 'TikTok' },
  pinterest: { name: 'Pinterest' },
  threads: { name: 'Threads' },
  bluesky: { name: 'Bluesky' },
  telegram: { name: 'Telegram' },
  whatsapp: { name: 'WhatsApp Business' },
  google_business: {
    name: 'Google Business',
    catalog: 'Google Business Profile',
    connect: 'Google İşletme Profili',
  },
  reddit: { name: 'Reddit' },
  tumblr: { name: 'Tumblr' },
  mastodon: { name: 'Mastodon' },
}

/** A server may have more platforms than this release: an unknown one stands for itself. */
export function platformName(platform: PlatformId, column: keyof PlatformNames = 'name'): string {
  const names = isPlatformId(platform) ? NAMES[platform] : { name: platform }
  return names[column] ?? names.name
}

/** For an id that is kept as a mere text. */
export const platformDisplayName = (platform: string) => platformName(platform as PlatformId)
