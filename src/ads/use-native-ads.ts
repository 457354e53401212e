import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useEffect, useMemo, useRef } from 'react'
import { askNativeBridge, getNativeBridge } from '#core/browser/native-bridge.ts'
import type { Entitlement } from '#core/session/account.ts'
import { useAdGraceMs } from '#core/settings/app-settings-store.ts'
import { tourStore } from '#locale/tour/tour-store.ts'
import { postQuery } from '#posts/queries.ts'
import { adGateAllows, classifyAdScreen } from './ad-gate.ts'
import { adSlotsOf, shouldShowAds } from './ad-rule.ts'
import { isInterstitialDue, readAdPace, showInterstitial, storeAdPace } from './interstitial.ts'
import { reportAdSlotShown } from './operations.ts'

/** The first page of a visit never brings an interstitial. */
const MIN_PAGE_VIEWS = 2

/** A draft waits to be read and corrected. A post that has not come yet may be one. */
function mayBeReviewing(client: QueryClient, path: string): boolean {
  const id = /^\/posts\/([^/]+)$/.exec(path)?.[1]
  return id !== undefined && (client.getQueryData(postQuery(id).queryKey)?.status ?? 'review') === 'review'
}

/** Counts the page views of one visit, and asks the app for an interstitial when one is due. */
function createPacer(client: QueryClient) {
  let views = 0
  let lastPath: string | undefined
  let isAsking = false

  return function countView(account: Entitlement, path: string): void {
    if (path === lastPath) return
    lastPath = path
    views++
    if (!account.adRule || isAsking) return

    const now = Date.now()
    const before = readAdPace(now)
    const pace = { ...before, pages: before.pages + 1 }
    storeAdPace(pace)
    if (views < MIN_PAGE_VIEWS || tourStore.get()) return
    if (classifyAdScreen(path) !== 'pause' || mayBeReviewing(client, path)) return
    // In a browser the gate is not asked: it would count an ad that nobody sees, and hold back an article's.
    if (!getNativeBridge()?.showInterstitial) return
    if (!(account.adMode ? adGateAllows(account, path, now) : isInterstitialDue(account.adRule, pace, now)))
      return

    isAsking = true
    storeAdPace({ pages: 0, at: now })
    void showInterstitial().then(() => (isAsking = false))
  }
}

/** Drives the phone app's banner and its interstitials for a signed-in visit. */
export function useNativeAds(account: Entitlement | undefined, path: string): void {
  const client = useQueryClient()
  const graceMs = useAdGraceMs()
  const countView = useMemo(() => createPacer(client), [client])
  const told = useRef<{ allowed?: boolean; banner?: boolean }>({})

  // Judged anew on every page, because a new account's grace ends while the visit goes on.
  useEffect(() => {
    // Until then nobody knows, and the banner stays as the page before has left it.
    if (!account) return
    const allowed = shouldShowAds(account, Date.now(), graceMs)
    const banner = allowed && adSlotsOf(account) > 0
    if (banner !== told.current.banner) askNativeBridge((app) => app.setBannerVisible?.(banner))
    if (allowed && !told.current.allowed) reportAdSlotShown().catch(() => {})
    told.current = { allowed, banner }
    if (allowed) countView(account, path)
  }, [account, path, graceMs, countView])
}
