/*
 * Draws the bar at the top of the shell: a link with the site's mark and name on narrow screens,
 * the breadcrumb in its place from the `md` width on, and the buttons at the right end. It keeps
 * no state of its own, and opening the palette or the drawer is left to the caller through
 * `onSearch` and `onOpenAccount`.
 */
import { ChevronRight, Command, Search } from 'lucide-react'
import { NotificationCenter } from '#connections/notify/NotificationCenter.tsx'
import { DESK_NAMES } from '#core/config/desk.ts'
import { MAKER_HOME_URL } from '#core/config/family-links.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { AccountButton } from './account/AccountButton.tsx'
import { useAccountDisplay } from './account/use-account-display.ts'
import { currentNavItem } from './navigation/nav-items.ts'
import { ThemeButton } from './ThemeButton.tsx'
import { usePath } from './use-path.ts'

const SEARCH = { tr: 'Ara veya komut yaz', en: 'Search or type a command' }

/**
 * `aria-keyshortcuts` only announces the keys to assistive technology. Nothing here listens for
 * them, so a change of the shortcut must be made both here and where the keys are handled.
 */
export function ShellBar({ onSearch, onOpenAccount }: { onSearch: () => void; onOpenAccount: () => void }) {
  const desk = useDesk()
  const search = useTexts(SEARCH)

  return (
    <header className="shell-bar">
      <a
        href={MAKER_HOME_URL}
        translate="no"
        className="notranslate flex min-h-11 min-w-0 items-center gap-2 md:hidden"
      >
        <SiteMark site={desk} className="size-6 shrink-0 text-primary" />
        <span className="truncate font-display text-[1.3125rem]">{DESK_NAMES[desk]}</span>
        <span className="sr-only">Dovrel Works</span>
      </a>
      <Breadcrumb />
      <div className="ml-auto flex shrink-0 items-center gap-0.5 pl-3">
        <button
          type="button"
          aria-haspopup="dialog"
          aria-keyshortcuts="Meta+K Control+K"
          className="shell-search"
          onClick={onSearch}
        >
          <Search className="size-4.5" />
          <span className="flex-1 truncate">{search}</span>
          <kbd aria-hidden className="shell-key">
            <Command className="size-3" />K
          </kbd>
        </button>
        <ThemeButton />
        <NotificationCenter />
        <AccountButton onClick={onOpenAccount} />
      </div>
    </header>
  )
}

/**
 * Shows the business name, then the name of the current page. It is hidden by style alone on
 * narrow screens, so its hooks run there too.
 */
function Breadcrumb() {
  const { locale } = useLocale()
  const { businessName } = useAccountDisplay()
  // A path may have no item, and then the business name stands alone. Without a business name the
  // page's name is left out as well, so the arrow never stands with nothing before it.
  const current = currentNavItem(usePath(), useDesk())

  return (
    <p className="flex min-w-0 items-center gap-2 text-small text-soft max-md:hidden">
      <span translate="no" className="truncate">
        {businessName}
      </span>
      {current && businessName && (
        <>
          <ChevronRight className="size-3.5" />
          <strong className="whitespace-nowrap text-ink">{current[locale]}</strong>
        </>
      )}
    </p>
  )
}
