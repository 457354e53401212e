/*
 * Puts the page-wide behaviour behind one component. Its effects run after mounting: they patch
 * the router and start the watch that rests polling. The rest are siblings rendered without props,
 * so nothing passes between them here.
 */
import { focusManager } from '@tanstack/react-query'
import { useRouter } from '@tanstack/react-router'
import { useEffect } from 'react'
import { LocationWatcher } from '#analytics/LocationWatcher.tsx'
import { copyWholeWords } from '#core/browser/copy-whole-words.ts'
import { RemoteSettings } from '#core/settings/RemoteSettings.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { LanguagePickOverlay } from '#locale/LanguagePickOverlay.tsx'
import { BrandFavicon } from '#site/brand/BrandFavicon.tsx'
import { ConsentEffects } from './ConsentEffects.tsx'
import { FamilySiteTransitions } from './FamilySiteTransitions.tsx'
import { FocusEffects } from './FocusEffects.tsx'
import { pauseQueriesWhenIdle } from './idle.ts'
import { RouteLoadingOverlay } from './RouteLoadingOverlay.tsx'
import { SupportWidgetLoader } from './SupportWidgetLoader.tsx'
import { installSafeViewTransitions } from './view-transitions.ts'

/**
 * The module has a named export, so the loader picks it out of the imported namespace itself.
 */
const PreviewBridgeMount = lazyPart(
  async () => (await import('./preview/PreviewBridgeMount.tsx')).PreviewBridgeMount,
)

/** What every page does and no first view needs. It is loaded once the page can be used. */
export function PageEffects() {
  const router = useRouter()
  // Replaces a method on this router object and returns nothing, so there is no cleanup; a
  // different router would be patched in its turn.
  useEffect(() => installSafeViewTransitions(router), [router])
  // The stop function comes back as the effect's cleanup, which also lifts a pause still in force.
  useEffect(() => pauseQueriesWhenIdle(focusManager), [])
  useEffect(copyWholeWords, [])

  return (
    <>
      <FocusEffects />
      <RemoteSettings />
      <RouteLoadingOverlay />
      <FamilySiteTransitions />
      <BrandFavicon />
      <LanguagePickOverlay />
      <LocationWatcher />
      <ConsentEffects />
      <SupportWidgetLoader />
      {window.parent !== window && <PreviewBridgeMount />}
    </>
  )
}
