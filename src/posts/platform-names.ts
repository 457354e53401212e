const NAMES = new Map([
  ['instagram', 'Instagram'],
  ['tiktok', 'TikTok'],
  ['x', 'X'],
  ['youtube', 'YouTube'],
  ['linkedin', 'LinkedIn'],
  ['facebook', 'Facebook'],
  ['pinterest', 'Pinterest'],
  ['threads', 'Threads'],
  ['bluesky', 'Bluesky'],
  ['telegram', 'Telegram'],
  ['mastodon', 'Mastodon'],
])

/** A platform's name in sentences and lists of posts; an id without one stands for itself. */
export function platformDisplayName(platform: string): string {
  return NAMES.get(platform) ?? platform
}
