import type { PlatformId } from '#core/config/platforms.ts'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'

export const TARGET_PLATFORMS: readonly PlatformId[] = [
  'instagram',
  'facebook',
  ...PLATFORM_SPECS.map(({ id }) => id).filter((id) => id !== 'instagram'),
]

/** The order of choosing is the order of publishing, and the last target cannot be taken out. */
export function toggleTarget(selection: PlatformId[], platform: PlatformId): PlatformId[] {
  if (!selection.includes(platform)) return [...selection, platform]
  return selection.length > 1 ? selection.filter((id) => id !== platform) : selection
}
