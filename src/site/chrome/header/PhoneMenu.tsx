/*
 * Draws the header's menu for phones as a `details` element, with the apps in a second one nested
 * inside and the caller's links below. The browser holds the open state, so nothing here keeps it
 * in React; the script only adds ways to close the menu.
 */
import { useLocation } from '@tanstack/react-router'
import { ChevronDown, Menu, X } from 'lucide-react'
import { type ReactNode, useCallback, useRef } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { translateSiteLabel } from '#site/chrome/site-labels.ts'
import { AppsMenuItems, type AppsProps } from './AppsMenuItems.tsx'
import { useCloseBeside } from './use-close-beside.ts'

/** Disclosures of the browser's own, so it works without the script. */
export function PhoneMenu({ lang, current, children }: AppsProps & { children: ReactNode }) {
  // The header outlives a move to another page; the open menu should not.
  const path = useLocation({ select: (location) => location.pathname })
  // The hook reads this ref at each event, so it finds the new element after a change of `key` has
  // replaced the old one.
  const menu = useRef<HTMLDetailsElement>(null)
  // Removing the attribute closes the outer menu. The callback keeps its identity between renders;
  // otherwise the effect in `useCloseBeside` would drop and add its listeners on each render.
  const close = useCallback(() => menu.current?.removeAttribute('open'), [])
  useCloseBeside(menu, close)

  return (
    <details key={path} ref={menu} className="phone-menu group/menu">
      <Button asChild variant="ghost" size="icon" className="flex">
        <summary aria-label={lang === 'en' ? 'Menu' : 'Menü'}>
          <Menu className="group-open/menu:hidden" />
          <X className="hidden group-open/menu:block" />
        </summary>
      </Button>
      <nav aria-label="Mobil menü" className="ui-menu phone-menu-panel">
        <details>
          <summary className="ui-tool justify-between">
            {translateSiteLabel(lang, 'Uygulamalar')}
            <ChevronDown className="site-chevron" />
          </summary>
          <div className="mb-1 ml-3 border-l pl-1">
            <AppsMenuItems lang={lang} current={current} />
          </div>
        </details>
        {children}
      </nav>
    </details>
  )
}
