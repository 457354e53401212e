import type { Seed } from '#service/feature.ts'
import { memberships } from './community.ts'

/** The florist has joined on both sites, so that whoever joins next finds somebody. */
export const seed: Seed = ({ shops }) => {
  for (const desk of ['pelora', 'tarvik'] as const) memberships.put(shops.owner, desk, { desk })
}
