import { useQueryClient } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { useEffect, useId } from 'react'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { useAppSettings } from './app-settings-store.ts'
import { followRemoteConfig } from './remote-config.ts'
import { useIsUnderMaintenance } from './use-maintenance.ts'

/** Follows the staff's settings, once for the whole page. */
export function RemoteSettings() {
  const client = useQueryClient()
  const isShopLanding = useLocation({
    select: ({ pathname }) => pathname === '/' && window.location.hostname.includes('ardena.'),
  })

  useEffect(() => {
    const mounted = new AbortController()
    const follow = () => followRemoteConfig(() => void refreshTopics(client, ['account']), mounted.signal)
    if (isShopLanding) afterFirstInput(follow, mounted.signal)
    else follow()
    return () => mounted.abort()
  }, [client, isShopLanding])

  return useIsUnderMaintenance() && <MaintenanceScreen />
}

/** It covers the page and does not replace it: what was typed is still there afterwards. */
function MaintenanceScreen() {
  const { maintenanceMessage } = useAppSettings()
  const desk = useDesk()
  const id = useId()

  return (
    <Modal
      lang="tr"
      aria-labelledby={`${id}-title`}
      aria-describedby={id}
      className="overflow-y-auto bg-floor"
    >
      <div className="grid max-w-lg justify-items-center gap-4 p-edge text-center">
        <SiteMark site={desk} className="size-12 text-primary" />
        <h1 id={`${id}-title`} className="text-title">
          Kısa bir ara
        </h1>
        <p id={id} className="text-lead text-soft wrap-anywhere">
          {maintenanceMessage}
        </p>
      </div>
    </Modal>
  )
}
