/*
 * Draws one labelled group of navigation links, with a count beside the paths that have one. Lists
 * shown together ask for the same summary query, so they share its cached answer.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { shellSummaryQuery } from '#core/session/queries.ts'
import { useLocale } from '#locale/use-locale.ts'
import { pathIn } from '#site/meta/paths.ts'
import { type NavItem, tourMarkOf } from './nav-items.ts'

/**
 * Keyed by the path as the items hold it, so the lookup uses `item.to` before `pathIn` adapts it
 * to the language.
 */
const BADGES: Record<string, 'unreadMessages' | 'pendingApprovals'> = {
  '/mesajlar': 'unreadMessages',
  '/bugun': 'pendingApprovals',
}

const NEW = { tr: 'yeni', en: 'new' }

/**
 * The visible heading is hidden from screen readers because the `nav` already carries the same
 * label and it would be read twice.
 */
export function NavList({ label, headed, items }: { label: string; headed?: boolean; items: NavItem[] }) {
  const { locale } = useLocale()
  const { data: summary } = useQuery(shellSummaryQuery())

  return (
    <nav aria-label={label}>
      {headed && (
        <p aria-hidden className="px-2.5 pt-2.5 pb-0.5 text-smallest font-semibold text-soft">
          {label}
        </p>
      )}
      <ul>
        {items.map((item) => {
          const badge = BADGES[item.to]
          // A path without a badge and a summary not yet loaded both give 0, which draws nothing.
          // 99 is shown as it is, 100 as "99+".
          const count = (badge && summary?.[badge]) ?? 0
          return (
            <li key={item.to}>
              <Link
                to={pathIn(locale, item.to)}
                preload="intent"
                data-tour={tourMarkOf(item.to)}
                className="shell-entry shell-link"
              >
                <item.icon />
                <span className="min-w-0 flex-1">{item[locale]}</span>
                {count > 0 && (
                  <span className="shell-count">
                    {count > 99 ? '99+' : count}
                    <span className="sr-only"> {NEW[locale]}</span>
                  </span>
                )}
              </Link>
            </li>
          )
        })}
      </ul>
    </nav>
  )
}
