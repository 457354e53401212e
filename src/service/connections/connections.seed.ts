import type { Seed } from '#service/feature.ts'
import { INSTAGRAM_SCOPES, saveConnection } from './connections.ts'

export const seed: Seed = (people, now) => {
  const linked = { oauth: true, publishScopes: [], needsReconnect: false, lastSyncAt: now.toISOString() }
  saveConnection(people.shop, {
    ...linked,
    platform: 'instagram',
    handle: 'tasfirin',
    professional: true,
    publishScopes: INSTAGRAM_SCOPES,
  })
  saveConnection(people.shop, { ...linked, platform: 'facebook', handle: 'tasfirin' })
  saveConnection(people.shop, { ...linked, platform: 'x', handle: 'tasfirin' })
  saveConnection(people.shop, { ...linked, platform: 'linkedin', handle: 'tas-firin', needsReconnect: true })
  saveConnection(people.owner, { ...linked, platform: 'instagram', handle: 'selincicek', professional: true })
}
