/*
 * Renders a trail of links from the outermost page to the current one. The separators are hidden
 * from screen readers, which get the order from the list itself.
 */
import type { Locale } from '#core/config/locale.ts'
import { PageLink, type PageLinkItem } from './PageLink.tsx'

/** An item that leads nowhere is the page itself. */
export type BreadcrumbItem = PageLinkItem

/**
 * Labels are the React keys, so two items in one trail must not share one. The separator goes
 * before every item but the first, so a trail of one shows none.
 */
export function Breadcrumbs({ items, lang = 'tr' }: { items: BreadcrumbItem[]; lang?: Locale }) {
  return (
    <nav aria-label={lang === 'en' ? 'Breadcrumb' : 'Konum'} className="mb-4 text-small text-soft">
      <ol className="flex flex-wrap items-center gap-x-2">
        {items.map((item, index) => (
          <li key={item.label} className="flex min-w-0 items-center gap-x-2 last:flex-1 last:basis-32">
            {index > 0 && <span aria-hidden>›</span>}
            {item.to || item.href ? (
              <PageLink {...item} className="py-2 underline-offset-4 hover:text-ink hover:underline" />
            ) : (
              <span aria-current="page" className="truncate py-2 text-ink">
                {item.label}
              </span>
            )}
          </li>
        ))}
      </ol>
    </nav>
  )
}
