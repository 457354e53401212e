import { platformConnectLabel } from '#connections/connect.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'
import { platformDisplayName } from '#platforms/names.ts'

export const ACCOUNTS_TITLE = defineTexts({ tr: 'Paylaşılacak hesaplar', en: 'Accounts to share to' })

export const TARGET_PLATFORMS: readonly PlatformId[] = [
  'instagram',
  'facebook',
  ...PLATFORM_SPECS.map(({ id }) => id).filter((id) => id !== 'instagram'),
]

export function targetLabel(platform: PlatformId): string {
  return platformConnectLabel(platform) ?? platformDisplayName(platform)
}

/** The order of choosing is the order of publishing, and the last target cannot be taken out. */
export function toggleTarget(selection: PlatformId[], platform: PlatformId): PlatformId[] {
  if (!selection.includes(platform)) return [...selection, platform]
  return selection.length > 1 ? selection.filter((id) => id !== platform) : selection
}
