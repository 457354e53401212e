/*
 * Fills the sample shop with a visible page and a spread of taps, written straight to the
 * collections and so past the checks of updateBioSettings.
 */
import { addDays, turkeyDay } from '#locale/dates.ts'
import type { Seed } from '#service/feature.ts'
import { bioPages } from './bio-settings.ts'
import { addTaps, type TapCount } from './taps.ts'

const SEEDED_DAYS = 45

const BAKERY_TAPS: (Omit<TapCount, 'day'> & { everyDays: number })[] = [
  { kind: 'whatsapp', source: 'instagram', count: 2, everyDays: 2 },
  { kind: 'card', source: 'instagram', count: 2, everyDays: 3 },
  { kind: 'whatsapp', source: 'qr', count: 1, everyDays: 4 },
  { kind: 'maps', source: 'direct', count: 1, everyDays: 5 },
  { kind: 'instagram', source: 'facebook', count: 1, everyDays: 9 },
]

export const seed: Seed = ({ shops, now }) => {
  // No telephone has this number, so trying the page writes to nobody.
  bioPages.put(shops.shop, 'own', { slug: 'tasfirin', enabled: true, whatsapp: '0500 000 00 00' })
  for (const { everyDays, ...taps } of BAKERY_TAPS) {
    // With `everyDays` 2 this runs for days 0, 2, up to 44: 23 rows of 2 taps. The oldest lie
    // outside the thirty days that recentTaps sums up.
    for (let daysAgo = 0; daysAgo < SEEDED_DAYS; daysAgo += everyDays) {
      addTaps(shops.shop, { ...taps, day: addDays(turkeyDay(now), -daysAgo) })
    }
  }
}
