import { useRouterState } from '@tanstack/react-router'
import { type ReactNode, useEffect, useState } from 'react'
import { AdSlot } from '#ads/AdSlot.tsx'
import { type FrameKind, frameOfRoute } from '#app/frames.ts'
import { usePageStore } from '#core/browser/page-store.ts'
import { shownMatch } from '#core/browser/shown-match.ts'
import { followSession, sessionStore } from '#core/session/session.ts'
import { ShellFooterSlotContext } from '#core/ui/page/shell-footer-slot.ts'
import { AppShell, PublicChrome } from './chrome.ts'
import { Protected } from './Protected.tsx'

/** After a move from a page without a frame; the content must not jump when the header arrives. */
const HEADER_ROOM = <div className="h-14 md:h-16" />

function useFrameKind(): FrameKind {
  return useRouterState({
    select({ matches }) {
      const shown = shownMatch(matches)
      return shown ? frameOfRoute(shown.fullPath) : 'public'
    },
  })
}

/** Whose room the frame keeps: the shell's also while the session is still being read, so that nothing moves later. */
function useChrome(kind: FrameKind): 'none' | 'public' | 'shell' {
  const { user, isPending } = usePageStore(sessionStore)
  const isSignedIn = useRouterState({ select: ({ matches }) => matches[0]?.context?.isSignedIn })
  if (kind === 'none') return 'none'
  return kind === 'signed-in' || user || (isPending && isSignedIn) ? 'shell' : 'public'
}

/**
 * Keeps the same chain of elements around the content, with every kind of chrome as its sibling. So the shell
 * survives a navigation, and what was typed on a public page survives the session's answer.
 */
export function Frame({ children }: { children: ReactNode }) {
  const kind = useFrameKind()
  const { user } = usePageStore(sessionStore)
  const [footerSlot, setFooterSlot] = useState<HTMLElement | null>(null)

  useEffect(() => {
    // A page without a frame asks who is there only if it wants to know.
    if (kind !== 'none') followSession()
    if (kind === 'signed-in') AppShell.preload()
  }, [kind])

  const chrome = useChrome(kind)
  const hasShell = chrome === 'shell' && user !== null
  const Content = kind === 'none' ? 'div' : 'main'

  return (
    <ShellFooterSlotContext value={footerSlot}>
      <div className="frame" data-chrome={chrome}>
        {hasShell && <AppShell key={user.id} side="top" fallback={null} />}
        {chrome === 'public' && <PublicChrome side="top" fallback={HEADER_ROOM} />}
        <Content id="content" className="frame-content">
          {kind === 'signed-in' ? <Protected>{children}</Protected> : children}
          {kind === 'signed-in' && <AdSlot />}
        </Content>
        {chrome === 'public' && <AdSlot publicPage rail />}
        {chrome === 'public' && <AdSlot publicPage rail order={2} />}
        {/* There before the screen, whose bar would otherwise be drawn twice. */}
        {chrome === 'shell' && <div ref={setFooterSlot} className="frame-footer-slot" />}
        {hasShell && <AppShell side="bottom" />}
        {chrome === 'public' && <PublicChrome side="bottom" />}
      </div>
    </ShellFooterSlotContext>
  )
}
