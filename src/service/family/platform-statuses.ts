import { CONNECTABLE_PLATFORMS } from '#connections/connect.ts'
import type { PlatformStatuses } from '#connections/platform-statuses.ts'
import { LANDING_PLATFORMS } from '#site/content/landing-texts.ts'

/** Every platform that the sandbox plays is open. */
export const PLATFORM_STATUSES: Partial<PlatformStatuses> = Object.fromEntries(
  CONNECTABLE_PLATFORMS.map((platform) => [platform, 'aktif']),
)

/** The names on the landings' strips that are not open yet. Each is its platform's id with capitals. */
export function listPlatformSoon(): string[] {
  const statuses: Record<string, string> = PLATFORM_STATUSES
  return LANDING_PLATFORMS.filter((name) => statuses[name.toLowerCase()] !== 'aktif')
}
