import { groupBy } from '#core/config/group-by.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { formatDay } from '#locale/dates.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { hasExpired, isRenewed } from './expiry.ts'

/** "27 Şubat'ta", "3 Ekim'de". */
const onDay = (day: string) =>
  `${day}'${/[kst]$/.test(day) ? 't' : 'd'}${/[eiü][^aıou]*$/.test(day) ? 'e' : 'a'}`

/** Each follows the names of the platforms. */
const TEXTS = defineTexts({
  tr: {
    unlinked: 'bağlı değil',
    expired: 'izni bitti',
    ends: (day: string) => `izni ${onDay(day)} bitiyor`,
  },
  en: {
    unlinked: 'not connected',
    expired: 'permission ended',
    ends: (day) => `permission ends on ${day}`,
  },
})

/**
 * What keeps a post from these platforms at its time: an account that is not connected, or whose permission ends before.
 * Empty when nothing does. Whatever shows a plan asks this.
 */
export function lacksOf(
  platforms: readonly PlatformId[],
  connections: readonly PlatformConnection[],
  { now, at = now }: { now: number; at?: number },
  locale: Locale,
): string {
  const texts = TEXTS[locale]

  function lackOf(id: PlatformId): string | undefined {
    const account = connections.find(({ platform, oauth }) => oauth && platform === id)
    if (!account) return texts.unlinked
    if (hasExpired(account, now)) return texts.expired
    if (isRenewed(account) || !hasExpired(account, at)) return undefined
    return texts.ends(formatDay(account.tokenExpiresAt, locale, 'long'))
  }

  const byLack = groupBy(platforms, lackOf)
  byLack.delete(undefined)
  return [...byLack].map(([lack, ids]) => `${ids.map(platformDisplayName).join(', ')} ${lack}`).join(', ')
}
