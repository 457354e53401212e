/*
 * Shows the shop's name over the desk's and opens the product menu below. The menu is loaded
 * separately, and its loading starts when the pointer enters the button or focus reaches it, ahead
 * of the click.
 */
import { ChevronsUpDown } from 'lucide-react'
import { useAccountDisplay } from '#app/shell/account/use-account-display.ts'
import { DESK_NAMES } from '#core/config/desk.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { usePopover } from '#core/ui/overlay/use-popover.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'

const ProductSwitcher = lazyPart(async () => (await import('./ProductSwitcher.tsx')).ProductSwitcher)

export function SiteButton() {
  const desk = useDesk()
  const { businessName } = useAccountDisplay()
  // The menu is mounted only while `isOpen`, so its focus effect runs at each opening. `button` is
  // spread last on the element, so a prop it brings replaces one of the same name written there.
  const { isOpen, button, popover } = usePopover()

  return (
    <>
      <button
        type="button"
        aria-haspopup="menu"
        className="shell-block"
        onPointerEnter={ProductSwitcher.preload}
        onFocus={ProductSwitcher.preload}
        {...button}
      >
        <SiteMark site={desk} className="shrink-0 text-primary" />
        <span translate="no" className="min-w-0 flex-1">
          <span className="block min-h-[1lh] display-words truncate font-display text-body/tight">
            {businessName}
          </span>
          <span className="block text-smallest text-soft">{DESK_NAMES[desk]}</span>
        </span>
        <ChevronsUpDown className="size-4" />
      </button>
      <div className="ui-popover top-15 left-3 w-72" {...popover}>
        {isOpen && <ProductSwitcher fallback={null} />}
      </div>
    </>
  )
}
