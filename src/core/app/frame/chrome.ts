import { lazyRouteComponent } from '@tanstack/react-router'
import { reloadOnceForChunkError } from '#core/errors/chunk-reload.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'

// A visitor loads the chrome of one frame, not of both.
const shell = () =>
  import('#core/app/shell/AppShell.tsx').catch((error: unknown) => {
    reloadOnceForChunkError()
    throw error
  })
export const AppShell = lazyPart(async () => (await shell()).AppShell)
export const ShellBottom = lazyPart(async () => (await shell()).ShellBottom)

const publicChrome = () => import('#site/chrome/PublicChrome.tsx')
export const PublicTop = lazyRouteComponent(publicChrome, 'PublicTop')
export const PublicBottom = lazyRouteComponent(publicChrome, 'PublicBottom')

/** The server has them at hand, so that header and footer stand in their place in the first HTML. */
export function preloadFrames(): Promise<unknown> {
  return Promise.all([PublicTop.preload?.(), PublicBottom.preload?.()])
}

/** Awaited before the page is taken over: a header whose code is still missing would vanish at the first update. */
export async function preloadRenderedFrame(): Promise<void> {
  if (document.querySelector('.frame[data-chrome="public"]')) await preloadFrames()
}
