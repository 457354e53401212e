/*
 * Draws the menu of sibling products and marks the one in use. The desk's name is compared with
 * the product names to find it, and that entry leads to `/bugun` on this site instead of its
 * configured address. Focus enters the menu on mount and then moves with the arrow keys, Home and
 * End.
 */
import { Check } from 'lucide-react'
import { type KeyboardEvent, useEffect, useId, useRef } from 'react'
import { DESK_NAMES } from '#core/config/desk.ts'
import {
  ADS_HANDOFF_PATH,
  BRAND_SIBLING_URL,
  PRODUCT_TODAY_URL,
  SEARCH_SIBLING_URL,
  SHOP_DESK_TODAY_URL,
} from '#core/config/family-links.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { useLocale } from '#locale/use-locale.ts'

const HEADING = { tr: 'Ürünler, aynı hesap', en: 'Products, same account' }

/**
 * A desk's name in `DESK_NAMES` must match a `name` here exactly, or no entry is marked as
 * current. The first letter also serves as the entry's picture.
 */
const PRODUCTS = [
  { name: 'Lodran', href: BRAND_SIBLING_URL, tr: 'Logo ve renkler', en: 'Logo and colours' },
  { name: 'Pelora', href: PRODUCT_TODAY_URL, tr: 'Sosyal medya', en: 'Social media' },
  {
    name: 'Ardena',
    href: SHOP_DESK_TODAY_URL,
    tr: 'Mağaza ve stok yönetimi',
    en: 'Store and stock management',
  },
  { name: 'Sonvel', href: ADS_HANDOFF_PATH, tr: 'Meta ve Google', en: 'Meta ve Google' },
  { name: 'Mirsel', href: SEARCH_SIBLING_URL, tr: 'Site taraması', en: 'Site scan' },
]

function moveInMenu(event: KeyboardEvent<HTMLAnchorElement>): void {
  // Read from the page at each key press, so the order is that of the links on screen; they must
  // stay direct children of one parent.
  const items = [...(event.currentTarget.parentElement?.querySelectorAll('a') ?? [])]
  const at = items.indexOf(event.currentTarget)
  // Both ends wrap. With five links, ArrowDown on the last gives 5 % 5 = 0, and ArrowUp on the
  // first gives -1, which `at` below reads as the last.
  const next = { ArrowDown: (at + 1) % items.length, ArrowUp: at - 1, Home: 0, End: -1 }[event.key]
  // Other keys, such as Tab and Enter, keep their usual effect. The test is for `undefined`
  // because 0 is a valid target.
  if (next === undefined) return
  // Without this the arrow keys, Home and End would scroll as well.
  event.preventDefault()
  items.at(next)?.focus()
}

export function ProductSwitcher() {
  const { locale } = useLocale()
  const here = DESK_NAMES[useDesk()]
  const headingId = useId()
  const menu = useRef<HTMLDivElement>(null)
  // Runs once per mount and focuses the first product, not the current one. It relies on the menu
  // being mounted only when it opens.
  useEffect(() => menu.current?.querySelector('a')?.focus(), [])

  return (
    <div className="p-1.5">
      <p id={headingId} className="px-2.5 pt-1.5 pb-1 text-smallest font-semibold text-soft">
        {HEADING[locale]}
      </p>
      <div ref={menu} role="menu" aria-labelledby={headingId}>
        {PRODUCTS.map(({ name, href, ...about }) => (
          <a
            key={name}
            role="menuitem"
            href={name === here ? '/bugun' : href}
            aria-current={name === here ? 'page' : undefined}
            className="shell-block gap-3 px-2.5"
            onKeyDown={moveInMenu}
          >
            <span
              aria-hidden
              className="grid size-8 shrink-0 place-items-center rounded-thumb bg-ink font-display text-[17px] text-floor"
            >
              {name[0]}
            </span>
            <span className="min-w-0 flex-1">
              <strong translate="no" className="block text-small">
                {name}
              </strong>
              <span className="block text-smallest text-soft">{about[locale]}</span>
            </span>
            {name === here && <Check />}
          </a>
        ))}
      </div>
    </div>
  )
}
