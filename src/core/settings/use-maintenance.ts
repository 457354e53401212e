import { useQuery } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { useEffect } from 'react'
import { usePageStore } from '#core/browser/page-store.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { followSession, sessionStore } from '#core/session/session.ts'
import { useAppSettings } from './app-settings-store.ts'

/** The ways in for whoever has to end the maintenance. */
const OPEN_PATHS = /^\/(?:login$|(?:yonetim|admin)(?:\/|$))/

/** Maintenance holds up signed-in people, except the owner of the service. */
export function useIsUnderMaintenance(): boolean {
  const { maintenanceEnabled } = useAppSettings()
  const isOpenPath = useLocation({ select: ({ pathname }) => OPEN_PATHS.test(pathname) })
  const { user } = usePageStore(sessionStore)
  // Only a maintenance is a reason to ask who is there: some pages know that nobody is.
  useEffect(() => {
    if (maintenanceEnabled) followSession()
  }, [maintenanceEnabled])

  const mayApply = maintenanceEnabled && !isOpenPath && user !== null
  const { data: entitlement } = useQuery({ ...entitlementQuery(), enabled: mayApply })
  return mayApply && entitlement !== undefined && !entitlement.isOwner
}
