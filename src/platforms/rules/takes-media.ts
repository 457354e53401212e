import type { MediaKind, PlatformId } from '#core/config/platforms.ts'

/** Written out, so that a first view does without the table of all rules. A test keeps the two alike. */
const ONLY: Partial<Record<PlatformId, MediaKind>> = {
  youtube: 'video',
  tiktok: 'video',
  google_business: 'image',
}

export const takesMedia = (platform: PlatformId, kind: MediaKind): boolean =>
  (ONLY[platform] ?? kind) === kind
