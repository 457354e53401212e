import { Outlet } from '@tanstack/react-router'
import { Toaster } from '#core/ui/Toaster.tsx'
import { LanguagePickOverlay } from '#locale/LanguagePickOverlay.tsx'
import { BrandFavicon } from '#site/brand/BrandFavicon.tsx'
import { DataCache } from './DataCache.tsx'
import { Frame } from './frame/Frame.tsx'

/** The screen in its frame, and beside it what every page carries. */
export function RootContent() {
  return (
    <DataCache>
      <Frame>
        <Outlet />
      </Frame>
      <Toaster />
      <BrandFavicon />
      <LanguagePickOverlay />
    </DataCache>
  )
}
