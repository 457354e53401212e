import { useEffectEvent, useLayoutEffect } from 'react'
import { createPageStore } from '#core/browser/page-store.ts'

/** What closes each of the layers that lie over the page, the topmost last. */
export const openLayers = createPageStore<(() => void)[]>([])

/** "Back" closes it and leaves the page as it is. `onBack` may also leave it open. */
export function useBackToClose(isOpen: boolean, onBack?: () => void): void {
  const close = useEffectEvent(() => onBack?.())
  useLayoutEffect(() => {
    if (!isOpen) return
    const layer = () => close()
    openLayers.set([...openLayers.get(), layer])
    return () => openLayers.set(openLayers.get().filter((other) => other !== layer))
  }, [isOpen])
}
