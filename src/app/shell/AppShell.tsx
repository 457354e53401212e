/*
 * Draws what stands around a signed-in screen, with `side` choosing the part above it or the tab
 * bar below. `ShellTop` keeps the state of the command palette and the account drawer, and hands
 * the functions that open them to the sidebar, the bar and the shortcuts. The code of both dialogs
 * is imported separately and fetched ahead by an effect, so the first opening need not wait for
 * it.
 */
import { type MouseEvent, useEffect, useState } from 'react'
import { DueTwoStepPrompt } from '#accounts/two-step/DueTwoStepPrompt.tsx'
import { WelcomeGate } from '#accounts/welcome/WelcomeGate.tsx'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { isPhoneApp } from '#core/browser/native-bridge.ts'
import { pageUsable } from '#core/browser/page-usable.ts'
import { useMediaQuery } from '#core/browser/use-media-query.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { getBearerToken } from '#core/session/bearer-token.ts'
import { lazyDialog, lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { Sidebar } from './navigation/Sidebar.tsx'
import { TabBar } from './navigation/TabBar.tsx'
import { useShortcuts } from './palette/use-shortcuts.ts'
import { ShellBar } from './ShellBar.tsx'
import { useOpenOnThisPath } from './use-path.ts'

const CommandPalette = lazyDialog(async () => (await import('./palette/CommandPalette.tsx')).CommandPalette)
const AccountDrawer = lazyDialog(async () => (await import('./account/AccountDrawer.tsx')).AccountDrawer)
const AnnouncementBand = lazyPart(
  async () => (await import('#core/settings/AnnouncementBand.tsx')).AnnouncementBand,
  pageUsable,
)
const ShellSessionEffects = lazyPart(
  async () => (await import('./ShellSessionEffects.tsx')).ShellSessionEffects,
  pageUsable,
)

const SKIP = { tr: 'İçeriğe geç', en: 'Skip to content' }

/** Without a change of the address, whose fragment belongs to the screen. */
function focusContent(event: MouseEvent): void {
  event.preventDefault()
  const content = document.getElementById('content')
  // With -1 the element can take focus from a script but is no stop for the Tab key. The attribute
  // goes again at the first blur, so a later click inside the content does not focus it.
  content?.setAttribute('tabindex', '-1')
  content?.addEventListener('blur', () => content.removeAttribute('tabindex'), { once: true })
  content?.focus({ preventScroll: true })
}

/** A sign-in that ended on another site's page, as the second step does, has given the app no token yet. */
async function handSessionToApp(): Promise<void> {
  // Outside the phone app, or with a token at hand, there is nothing to do and the module is not
  // loaded.
  if (!isPhoneApp() || getBearerToken()) return
  await (await import('#core/session/native-session.ts')).restoreNativeAppSession()
}

/** What stands before a signed-in screen, or after it. Both are mounted once and outlive every screen. */
export function AppShell({ side }: { side: 'top' | 'bottom' }) {
  return side === 'top' ? <ShellTop /> : <TabBar />
}

function ShellTop() {
  const desk = useDesk()
  const skip = useTexts(SKIP)
  const [isPaletteOpen, setPaletteOpen] = useOpenOnThisPath()
  const [typedAhead, setTypedAhead] = useState('')
  // 'unused' keeps the drawer out of the page until it is first asked for. After that it stays
  // mounted, and closing it only turns `open` to false.
  const [drawer, setDrawer] = useState<'unused' | 'open' | 'closed'>('unused')
  const openDrawer = () => setDrawer('open')
  // A phone has no room for it, and would draw it for nobody.
  const hasSidebar = useMediaQuery('(width >= 48rem)')

  function openPalette() {
    // Cleared at each opening, or the letters of the last time would show up again.
    setTypedAhead('')
    setPaletteOpen(true)
  }

  const closePalette = () => setPaletteOpen(false)
  useShortcuts({
    isOpen: isPaletteOpen,
    toggle: isPaletteOpen ? closePalette : openPalette,
    // Adds to the latest state and not to the value of this render: 'a' and 'b' typed before the
    // next render give 'ab', where the value of the render would leave only 'b'.
    typeAhead: (letter) => setTypedAhead((typed) => typed + letter),
  })

  useEffect(() => {
    // The attribute sits on the `html` element, outside what React draws here, so it is set by
    // hand whenever the desk changes.
    document.documentElement.dataset.site = desk
  }, [desk])

  useEffect(() => {
    // A failure is dropped: the shell stays as it is, and nothing tries again until it is mounted
    // anew.
    handSessionToApp().catch(() => {})
  }, [])

  useEffect(() => {
    void pageUsable.then(CommandPalette.preload)
    const mounted = new AbortController()
    afterFirstInput(AccountDrawer.preload, mounted.signal)
    // Ends the wait for a first input if the shell goes away before one comes.
    return () => mounted.abort()
  }, [])

  return (
    <>
      <a href="#content" className="shell-skip" onClick={focusContent}>
        {skip}
      </a>
      {hasSidebar && <Sidebar onOpenAccount={openDrawer} />}
      <ShellBar onSearch={openPalette} onOpenAccount={openDrawer} />
      <AnnouncementBand />
      {isPaletteOpen && <CommandPalette typed={typedAhead} onClose={closePalette} />}
      {drawer !== 'unused' && <AccountDrawer open={drawer === 'open'} onClose={() => setDrawer('closed')} />}
      <WelcomeGate />
      <DueTwoStepPrompt />
      <ShellSessionEffects />
    </>
  )
}
