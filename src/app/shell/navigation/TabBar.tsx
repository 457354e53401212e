/*
 * Draws the desk's tabs and a last button that opens the sheet with the remaining pages. That
 * button counts as current while the sheet is open or when the page belongs under it. The bar is
 * hidden while the on-screen keyboard is open.
 */
import { Link } from '@tanstack/react-router'
import { Menu } from 'lucide-react'
import { useEffect } from 'react'
import { useOpenOnThisPath, usePath } from '#app/shell/use-path.ts'
import { pageUsable } from '#core/browser/page-usable.ts'
import { useMediaQuery } from '#core/browser/use-media-query.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { isMoreTabActive, TAB_BAR, tourMarkOf } from './nav-items.ts'
import { useKeyboardOpen } from './use-keyboard-open.ts'

const MoreSheet = lazyDialog(async () => (await import('./MoreSheet.tsx')).MoreSheet)

const TEXTS = defineTexts({
  tr: { menu: 'Alt menü', more: 'Diğer' },
  en: { menu: 'Menu', more: 'More' },
})

export function TabBar() {
  const desk = useDesk()
  const path = usePath()
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // From 48rem up the sheet is not drawn even if its state says open. Widening the window does not
  // clear that state here, so the sheet can return when the window narrows.
  const isWide = useMediaQuery('(width >= 48rem)')
  const isKeyboardOpen = useKeyboardOpen()
  const [isMoreOpen, setMoreOpen] = useOpenOnThisPath()

  useEffect(() => {
    // The sheet's code is fetched ahead, but only after the page is usable, and not for a screen
    // that is wide. The effect runs again when the width crosses the limit, so a window narrowed
    // later gets it too.
    if (!isWide) void pageUsable.then(MoreSheet.preload)
  }, [isWide])

  return (
    <nav aria-label={texts.menu} data-phone-tab-bar="" hidden={isKeyboardOpen} className="shell-tabs">
      {TAB_BAR[desk].map((tab) => (
        <Link
          key={tab.to}
          to={tab.to}
          preload="intent"
          data-tour={tourMarkOf(tab.to)}
          data-raised={tab.raised}
        >
          <tab.icon />
          <span className={tab.raised ? 'sr-only' : undefined}>{tab[locale]}</span>
        </Link>
      ))}
      <button
        type="button"
        aria-haspopup="dialog"
        aria-expanded={isMoreOpen}
        aria-current={isMoreOpen || isMoreTabActive(path, desk) ? 'page' : undefined}
        onClick={() => setMoreOpen(true)}
      >
        <Menu />
        <span>{texts.more}</span>
      </button>
      {isMoreOpen && !isWide && <MoreSheet onClose={() => setMoreOpen(false)} />}
    </nav>
  )
}
