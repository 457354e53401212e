/*
 * Gives the seeded shop one active ads account, which `listAdsConnections` then returns.
 */
import type { Seed } from '#service/feature.ts'
import { adsAccounts } from './sister-products.ts'

export const seed: Seed = ({ shops }) => {
  adsAccounts.put(shops.shop, 'meta', {
    platform: 'meta',
    accountName: 'Taş Fırın reklam hesabı',
    status: 'active',
  })
}
