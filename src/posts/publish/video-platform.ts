import type { PlatformId } from '#core/config/platforms.ts'

/** They take only video, which a device can bring them itself. */
export type VideoPlatform = 'youtube' | 'tiktok'

export function isVideoPlatform(platform: PlatformId): platform is VideoPlatform {
  return platform === 'youtube' || platform === 'tiktok'
}
