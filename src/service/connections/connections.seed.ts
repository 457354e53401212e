/*
 * Gives two sample shops their connections, among them an Instagram one with publishing scopes and
 * a LinkedIn one that needs reconnecting.
 */
import type { Seed } from '#service/feature.ts'
import { INSTAGRAM_SCOPES, saveConnection } from './connections.ts'

export const seed: Seed = ({ shops, now }) => {
  // Spread first in each call, so that a field written after it, such as `needsReconnect: true`,
  // wins.
  const linked = { oauth: true, publishScopes: [], needsReconnect: false, lastSyncAt: now.toISOString() }
  saveConnection(shops.shop, {
    ...linked,
    platform: 'instagram',
    handle: 'tasfirin',
    professional: true,
    publishScopes: INSTAGRAM_SCOPES,
  })
  saveConnection(shops.shop, { ...linked, platform: 'facebook', handle: 'tasfirin' })
  saveConnection(shops.shop, { ...linked, platform: 'x', handle: 'tasfirin' })
  saveConnection(shops.shop, { ...linked, platform: 'linkedin', handle: 'tas-firin', needsReconnect: true })
  saveConnection(shops.owner, { ...linked, platform: 'instagram', handle: 'selincicek', professional: true })
}
