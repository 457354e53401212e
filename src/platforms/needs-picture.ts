import type { PlatformId } from '#core/config/platforms.ts'

const PICTURE_PLATFORMS: readonly PlatformId[] = ['instagram', 'pinterest']

/** Whether the platform refuses a post that is text alone. */
export const needsPicture = (platform: PlatformId) => PICTURE_PLATFORMS.includes(platform)
