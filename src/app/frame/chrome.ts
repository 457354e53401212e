import { recoverLostCode } from '#core/errors/chunk-reload.ts'
import { followSession } from '#core/session/session.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'

/** A page without its navigation is a dead end, so it is worth a reload. */
function reloadAndFail(error: unknown): never {
  void recoverLostCode()
  throw error
}

// A visitor loads the chrome of one frame, not of both.
export const AppShell = lazyPart(
  async () => (await import('#app/shell/AppShell.tsx').catch(reloadAndFail)).AppShell,
)
export const PublicChrome = lazyPart(
  async () => (await import('#site/chrome/PublicChrome.tsx').catch(reloadAndFail)).PublicChrome,
)

export const hasShell = () => document.querySelector('.frame[data-chrome="shell"]') !== null

/** Awaited before the page is taken over. When the code does not come, the header's place offers another try. */
export async function loadRenderedChrome(): Promise<void> {
  if (hasShell()) {
    // Neither is in the server's HTML, so neither is waited for; the screen can show nothing without them.
    followSession()
    AppShell.preload()
  }
  if (document.querySelector('.frame[data-chrome="public"]')) await PublicChrome.prerender().catch(() => {})
}
