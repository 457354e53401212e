/*
 * Starts the polling of the remote settings and lays a maintenance screen over the page while
 * maintenance is on. The polling writes to the shared settings store, from which the screen takes
 * its message. It lives as long as the component, and the screen remounts whenever another modal
 * covers it.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { useEffect, useId, useState } from 'react'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { isShopDeskHost } from '#core/config/desk.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { openModals } from '#core/ui/overlay/open-modals.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { useAppSettings } from './app-settings-store.ts'
import { followRemoteConfig } from './remote-config.ts'
import { useIsUnderMaintenance } from './use-maintenance.ts'

/** Follows the staff's settings, once for the whole page. */
export function RemoteSettings() {
  const client = useQueryClient()
  // On the landing page of the shop desk, loading waits for the first input. Selecting a boolean
  // keeps other navigation from rendering this again.
  const isShopLanding = useLocation({
    select: ({ pathname }) => pathname === '/' && isShopDeskHost(window.location.host),
  })

  useEffect(() => {
    // One signal covers both the wait for the first input and the polling, so the cleanup ends
    // whichever of them is under way. Leaving the landing page therefore starts the polling
    // without further waiting.
    const mounted = new AbortController()
    const follow = () => followRemoteConfig(() => void refreshTopics(client, ['account']), mounted.signal)
    if (isShopLanding) afterFirstInput(follow, mounted.signal)
    else follow()
    return () => mounted.abort()
  }, [client, isShopLanding])

  return useIsUnderMaintenance() && <MaintenanceScreen />
}

/** The dialog that opens last lies on top, so one that must stay there opens anew whenever it is covered. */
function useTimesCovered(dialogId: string): number {
  const [times, setTimes] = useState(0)
  useEffect(
    () =>
      openModals.subscribe(() => {
        // The last entry is the one on top. With [screen, other] the screen counts as covered;
        // with [other, screen] it does not, so reopening it does not set off another round.
        const covered = openModals.get().slice(0, -1)
        if (covered.some(({ id }) => id === dialogId)) setTimes((before) => before + 1)
      }),
    [dialogId],
  )
  return times
}

/** It covers the page and does not replace it: what was typed is still there afterwards. */
function MaintenanceScreen() {
  const { maintenanceMessage } = useAppSettings()
  const desk = useDesk()
  const id = useId()
  // Must be the same id as the modal's below, or the covering would go unnoticed.
  const timesCovered = useTimesCovered(`${id}-screen`)

  // A new key makes React unmount the modal and mount it again, which puts it back on top.
  return (
    <Modal
      key={timesCovered}
      isPage
      id={`${id}-screen`}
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
