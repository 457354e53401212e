import type { SharedBusinessProfile } from '#accounts/settings/business/shared-profile.ts'
import type { AdsConnection, AdsConnections } from '#accounts/settings/connections/connected-accounts.ts'
import { BRAND_SIBLING_URL } from '#core/config/family-links.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/** What Sonvel would know of a shop. Nothing can be connected there on this machine. */
export const adsAccounts = collection<AdsConnection>('ads-account', {
  access: () => ({ tr: 'Reklam hesabı', en: 'The ads account' }),
})

export function listAdsConnections(workspaceId: WorkspaceId): AdsConnections {
  return { items: adsAccounts.list(workspaceId), state: 'ok' }
}

/** Lodran is a plain page on this machine, so nobody has entered a profile there. */
export function readSharedProfile(): SharedBusinessProfile {
  return { durum: 'yok', duzenle: BRAND_SIBLING_URL }
}
