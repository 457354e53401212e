/*
 * Runs the hooks that accompany a signed-in visit and draws nothing unless a tour step is set. The
 * entitlement query feeds several of them: visit reports get false until it has data, and the
 * invite claim gets false until the account is known to be onboarded.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useInviteClaim } from '#accounts/invites/use-invite-claim.ts'
import { useNativeAds } from '#ads/use-native-ads.ts'
import { useVisitReports } from '#analytics/use-visit-reports.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTourStep } from '#locale/tour/tour-store.ts'
import { useTourMarks } from '#locale/tour/use-tour-marks.ts'
import { usePushRenewal } from '#push/use-push-renewal.ts'
import { usePath } from './use-path.ts'
import { useShopChange } from './use-shop-change.ts'

const ProductTour = lazyPart(async () => (await import('#locale/tour/ProductTour.tsx')).ProductTour)

/** The small duties of a signed-in visit. None of them is waited for, and none tells of its failure. */
export function ShellSessionEffects() {
  const { data: account } = useQuery(entitlementQuery())
  const path = usePath()
  const step = useTourStep()

  useShopChange(path)
  useTourMarks(account)
  useVisitReports(account !== undefined)
  useInviteClaim(account?.onboarded === true)
  useNativeAds(account, path)
  usePushRenewal()
  // The effect does nothing on arrival: it returns `endWithScreen` as its cleanup, which React
  // calls when the path changes or the component unmounts.
  useEffect(() => toast.endWithScreen, [path])

  return step && <ProductTour step={step} path={path} />
}
