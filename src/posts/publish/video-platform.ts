import type { PlatformId } from '#core/config/platforms.ts'

/** They take only video, and get it straight from the device. */
export type VideoPlatform = 'youtube' | 'tiktok'

export function isVideoPlatform(platform: PlatformId): platform is VideoPlatform {
  return platform === 'youtube' || platform === 'tiktok'
}
