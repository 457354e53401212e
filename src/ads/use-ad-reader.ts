import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { usePageStore } from '#core/browser/page-store.ts'
import type { Entitlement } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { refreshSession, useCurrentUser } from '#core/session/session.ts'
import { appSettingsAskedStore, useAdGraceMs, useAppSettings } from '#core/settings/app-settings-store.ts'
import { isForcedAdQuery, publicPageAdsEnabled, shouldShowAdsPreview } from './ad-rule.ts'

interface AdReader {
  /** False too while the staff's settings, the session or the account are still being asked for. */
  seesAds: boolean
  account?: Entitlement
  preview: boolean
}

let sessionRead: ReturnType<typeof refreshSession> | undefined

/** A read that fails leaves the session pending, so only a read of our own tells the failure from the wait. */
function useIsSessionAsked(isPending: boolean): boolean {
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    if (isPending) void (sessionRead ??= refreshSession()).then((session) => setFailed(session.isPending))
  }, [isPending])
  return !isPending || hasFailed
}

/** Who reads this article, and whether they get ads. */
export function useAdReader(): AdReader {
  const { user, isPending } = useCurrentUser()
  const isSessionAsked = useIsSessionAsked(isPending)
  const areSettingsAsked = usePageStore(appSettingsAskedStore)
  const settings = useAppSettings()
  const graceMs = useAdGraceMs()
  const { data: account } = useQuery({ ...entitlementQuery(), enabled: user !== null })
  const [{ now, preview }] = useState(() => ({ now: Date.now(), preview: isForcedAdQuery(location.search) }))

  if (!isSessionAsked || !areSettingsAsked || !settings.adsEnabled) return { seesAds: false, preview }
  if (!user) return { seesAds: publicPageAdsEnabled(settings), preview }
  return {
    seesAds: !!account && shouldShowAdsPreview({ ...account, preview }, now, graceMs),
    account,
    preview,
  }
}
