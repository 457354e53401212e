import type { Seed } from '#service/feature.ts'
import { memberships } from './community.ts'

/** The bakery and the florist have joined on both sites, so that each finds the other. */
export const seed: Seed = ({ shops }) => {
  for (const shop of [shops.shop, shops.owner]) {
    for (const desk of ['pelora', 'tarvik'] as const) memberships.put(shop, desk, { desk })
  }
}
