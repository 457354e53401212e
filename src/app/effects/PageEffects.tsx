import { focusManager } from '@tanstack/react-query'
import { useRouter } from '@tanstack/react-router'
import { useEffect } from 'react'
import { installFocusedFieldScroll } from '#core/browser/focused-field.ts'
import { RemoteSettings } from '#core/settings/RemoteSettings.tsx'
import { LanguagePickOverlay } from '#locale/LanguagePickOverlay.tsx'
import { BrandFavicon } from '#site/brand/BrandFavicon.tsx'
import { FamilySiteTransitions } from './FamilySiteTransitions.tsx'
import { pauseQueriesWhenIdle } from './idle.ts'
import { RouteLoadingOverlay } from './RouteLoadingOverlay.tsx'
import { installSafeViewTransitions } from './view-transitions.ts'

/** What every page does and no first view needs. It is loaded once the page can be used. */
export function PageEffects() {
  const router = useRouter()
  useEffect(() => installSafeViewTransitions(router), [router])
  useEffect(() => pauseQueriesWhenIdle(focusManager), [])
  useEffect(() => installFocusedFieldScroll(), [])

  return (
    <>
      <RemoteSettings />
      <RouteLoadingOverlay />
      <FamilySiteTransitions />
      <BrandFavicon />
      <LanguagePickOverlay />
    </>
  )
}
