/*
 * Lays out the side column: the site button and the link for a new post on top, three link lists
 * that scroll in the middle, the account button at the foot. The desk chooses both the links and
 * their wording. The account panel is not drawn here; a click on the button is passed up through
 * `onOpenAccount`.
 */
import { Link } from '@tanstack/react-router'
import { Plus } from 'lucide-react'
import { AccountButton } from '#app/shell/account/AccountButton.tsx'
import { keyN } from '#app/shell/palette/key-n.ts'
import { usePageStore } from '#core/browser/page-store.ts'
import { DESK_NAMES } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { SIDEBAR_NAV, tourMarkOf } from './nav-items.ts'
import { NavList } from './NavList.tsx'
import { SiteButton } from './SiteButton.tsx'

/**
 * `newPost` and `own` hold one text per desk and are indexed by it, so a new desk needs its own
 * entry in both languages. `menu` is the second half of the column's label, after the desk's name.
 */
const TEXTS = defineTexts({
  tr: {
    menu: 'menüsü',
    newPost: { pelora: 'Yeni gönderi', tarvik: 'Ürün paylaş' },
    main: 'Ana bölümler',
    own: { pelora: "Pelora'nın", tarvik: "Ardena'nın" },
    account: 'Hesap',
  },
  en: {
    menu: 'menu',
    newPost: { pelora: 'New post', tarvik: 'Share a product' },
    main: 'Main',
    own: { pelora: 'Your Pelora', tarvik: 'Your shop' },
    account: 'Account',
  },
})

export function Sidebar({ onOpenAccount }: { onOpenAccount: () => void }) {
  const desk = useDesk()
  const texts = useTexts(TEXTS)
  // Controls both signs of the shortcut, so they appear and vanish together: `aria-keyshortcuts`
  // for screen readers and the drawn N, which is hidden from them to avoid a second reading.
  const hasKeyN = usePageStore(keyN)
  // `own` and `account` get a visible heading; `main` comes first without one, and its label
  // serves the `nav` element alone.
  const { main, own, account } = SIDEBAR_NAV[desk]

  return (
    <aside aria-label={`${DESK_NAMES[desk]} ${texts.menu}`} className="shell-sidebar">
      <div className="grid grid-cols-1 gap-1.5 px-3 pt-2">
        <SiteButton />
        <Button asChild variant="outline" className="justify-start px-3 text-start text-small">
          <Link
            to="/create"
            preload="intent"
            data-tour={tourMarkOf('/create')}
            aria-keyshortcuts={hasKeyN ? 'n' : undefined}
          >
            <Plus />
            <span className="min-w-0 flex-1">{texts.newPost[desk]}</span>
            {hasKeyN && (
              <kbd aria-hidden className="shell-key">
                N
              </kbd>
            )}
          </Link>
        </Button>
      </div>
      <div className="min-h-0 flex-1 overflow-y-auto overscroll-contain px-3 py-2 [scrollbar-width:thin]">
        <NavList label={texts.main} items={main} />
        <NavList headed label={texts.own[desk]} items={own} />
        <NavList headed label={texts.account} items={account} />
      </div>
      <div className="mx-3 border-t py-1">
        <AccountButton named onClick={onOpenAccount} />
      </div>
    </aside>
  )
}
