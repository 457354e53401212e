/*
 * Decides whether one slot gets its ad, and reports it when an account is there to see it. The
 * configuration, the reader and the slot's own turn must all agree before the unit is rendered.
 */
import { useEffect } from 'react'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { getAdConfig } from './ad-config.ts'
import { adGateAllows } from './ad-gate.ts'
import { adSlotsOf, publicPageAdsEnabled } from './ad-rule.ts'
import { type AdSlotProps, AdUnit } from './AdUnit.tsx'
import { reportAdSlotShown } from './operations.ts'
import { useAdReader } from './use-ad-reader.ts'

/** The inside of a slot on a page that may carry ads: the unit, when this reader is to get it. */
export function AllowedAdUnit({ path, ...slot }: AdSlotProps & { path: string }) {
  const { publicPage, rail, order = 1 } = slot
  const { seesAds, account, preview } = useAdReader()
  const settings = useAppSettings()

  // A public page goes by the site's settings alone. Elsewhere an account is needed, and a preview
  // then fills every slot. Otherwise rank counts, except on a rail: with two slots granted, order
  // 2 passes and order 3 does not. An account with an adMode must also pass the gate for this
  // path.
  function hasItsTurn(): boolean {
    if (publicPage) return publicPageAdsEnabled(settings)
    if (!account) return false
    if (preview) return true
    return (rail || order <= adSlotsOf(account)) && (!account.adMode || adGateAllows(account, path))
  }
  const shows = getAdConfig().hasWebDisplay && seesAds && hasItsTurn()

  useEffect(() => {
    // The report is a side matter, so its failure is dropped and the ad stays.
    if (shows && account) reportAdSlotShown().catch(() => {})
  }, [shows, account])

  return shows && <AdUnit {...slot} />
}
