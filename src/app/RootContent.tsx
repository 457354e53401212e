import { useQueryClient } from '@tanstack/react-query'
import { Outlet, useRouter } from '@tanstack/react-router'
import { Suspense, useEffect, useState } from 'react'
import { ServedCookieBanner } from '#consent/ServedCookieBanner.tsx'
import { isInAppView } from '#core/browser/native-bridge.ts'
import '#core/browser/new-tab.ts'
import { markPageUsable, pageUsable } from '#core/browser/page-usable.ts'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { AskedQuestions } from '#core/ui/overlay/AskedQuestions.tsx'
import { keepLayersInHistory } from '#core/ui/overlay/layer-history.ts'
import { LegalModal } from '#locale/legal/LegalModal.tsx'
import { DataCache } from './DataCache.tsx'
import { followLinksInApps } from './effects/app-links.ts'
import { firstAnswer } from './first-answer.ts'
import { hasShell } from './frame/chrome.ts'
import { Frame } from './frame/Frame.tsx'
import { ReturnToPlace } from './frame/ReturnToPlace.tsx'

const ToastStack = lazyPart(async () => (await import('#core/ui/overlay/ToastStack.tsx')).ToastStack)
const PageEffects = lazyPart(async () => (await import('./effects/PageEffects.tsx')).PageEffects)
const PhoneAppEffects = lazyPart(async () => (await import('./effects/PhoneAppEffects.tsx')).PhoneAppEffects)

/** The screen in its frame, and beside it what every page carries. */
export function RootContent() {
  const { history } = useRouter()
  // Before a screen leads on to the sign-in: the step by which a sheet leaves the history would call that back.
  useEffect(() => keepLayersInHistory(history), [history])
  return (
    <DataCache>
      <Frame>
        <Outlet />
      </Frame>
      <ServedCookieBanner />
      <LegalModal />
      <AskedQuestions />
      <Suspense>
        <AfterScreen />
      </Suspense>
    </DataCache>
  )
}

/**
 * React takes over the content of Suspense boundaries, the screen among them, only after the document. In a
 * boundary of its own this waits for that turn.
 */
function AfterScreen() {
  const client = useQueryClient()
  const [isUsable, setUsable] = useState(false)
  useEffect(followLinksInApps, [])
  useEffect(() => {
    markPageUsable(hasShell() ? firstAnswer(client) : undefined)
    void pageUsable.then(() => setUsable(true))
  }, [client])

  if (!useHydrated()) return null
  return (
    <>
      <ReturnToPlace />
      <ToastStack />
      {isInAppView() && <PhoneAppEffects />}
      {isUsable && <PageEffects />}
    </>
  )
}
