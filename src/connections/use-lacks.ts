import { useQuery } from '@tanstack/react-query'
import type { PlatformId } from '#core/config/platforms.ts'
import { readTime, type Time } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'
import { lacksOf } from './lacks.ts'
import { connectionsQuery } from './queries.ts'

/** What these platforms lack now, or at a later time. While the accounts are not known, nothing is said of them. */
export function useLacks() {
  const { data, dataUpdatedAt: now } = useQuery(connectionsQuery())
  const { locale } = useLocale()
  return (platforms: readonly PlatformId[], time?: Time | null) =>
    data ? lacksOf(platforms, data, { now, at: readTime(time)?.getTime() }, locale) : ''
}
