import { Outlet } from '@tanstack/react-router'
import { Suspense, useEffect } from 'react'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { LegalModal } from '#locale/legal/LegalModal.tsx'
import { DataCache } from './DataCache.tsx'
import { Frame } from './frame/Frame.tsx'

const ToastStack = lazyPart(async () => (await import('#core/ui/overlay/ToastStack.tsx')).ToastStack)
const PageEffects = lazyPart(async () => (await import('./effects/PageEffects.tsx')).PageEffects)

/** The screen in its frame, and beside it what every page carries. */
export function RootContent() {
  return (
    <DataCache>
      <Frame>
        <Outlet />
      </Frame>
      <ToastStack />
      <PageEffects />
      <LegalModal />
      <Suspense>
        <HydratedMark />
      </Suspense>
    </DataCache>
  )
}

/**
 * Read by the benchmark and by the journeys. React takes over the content of Suspense boundaries, the screen
 * among them, only after the document; in a boundary of its own the mark waits for that turn.
 */
function HydratedMark() {
  useEffect(() => document.documentElement.setAttribute('data-hydrated', String(performance.now())), [])
  return null
}
