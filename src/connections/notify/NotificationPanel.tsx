/*
 * Draws what the bell opens: the heading, a button that marks everything read, product tabs,
 * notices, a status line and the rows. Items come from the notifications query and pass through
 * the chosen filter; notices come from the parent and are shown under every filter. The linked
 * address, the rows and the button all mark items through one quiet mutation that takes a list of
 * ids. The linked item is handled on mounting, even while the popover is closed.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { useEffect, useEffectEvent, useState } from 'react'
import { dropSearchParams } from '#core/browser/address.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { isUnauthorized } from '#core/operations/refusal.ts'
import type { ShellNotice } from '#core/session/shell-summary.ts'
import { Button } from '#core/ui/Button.tsx'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { useTexts } from '#locale/use-locale.ts'
import {
  countUnread,
  filterByProduct,
  NOTIFICATION_PARAM,
  NOTIFICATION_PRODUCTS,
  type NotificationFilter,
  productsOf,
} from './notification.ts'
import { NotificationRow } from './NotificationRow.tsx'
import { markReadMutation, notificationsQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    markAll: 'Tümünü okundu say',
    filter: 'Ürüne göre filtrele',
    all: 'Tümü',
    failed: 'Bildirimler yüklenemedi. Biraz sonra tekrar dene.',
    loading: 'Yükleniyor…',
    empty: 'Yeni bildirim yok.',
  },
  en: {
    markAll: 'Mark all read',
    filter: 'Filter by product',
    all: 'All',
    failed: "Couldn't load notifications. Try again shortly.",
    loading: 'Loading…',
    empty: 'Nothing new.',
  },
})

/** The item that a link from outside was about; the address forgets it. */
function takeLinkedItem(): string | null {
  // Read before the parameter is dropped, for afterwards the address no longer holds it. A second
  // call therefore gives null.
  const id = new URLSearchParams(location.search).get(NOTIFICATION_PARAM)
  dropSearchParams(NOTIFICATION_PARAM)
  return id
}

interface NotificationPanelProps {
  isOpen: boolean
  title: string
  notices: ShellNotice[]
  /**
   * Called when a notice, or a row with an address, is followed; the parent closes the popover
   * with it.
   */
  onLeave: () => void
}

/** Mounted for as long as the bell is, so that the chosen filter outlasts a closing. */
export function NotificationPanel({ isOpen, title, notices, onLeave }: NotificationPanelProps) {
  const texts = useTexts(TEXTS)
  const { data: items = [], isPending, error } = useQuery(notificationsQuery())
  // One pending state serves all three uses, so the button is also disabled while a single row is
  // being marked.
  const { send: markRead, isPending: isMarking } = useChange(markReadMutation(), { quiet: true })
  // Kept even when its tab disappears: `filter` falls back to 'all' meanwhile, and the choice
  // holds again once that product is back.
  const [chosen, setChosen] = useState<NotificationFilter>('all')

  // An effect event sees the current `markRead` without being a dependency, so the effect below
  // can run on mounting alone.
  const markLinkedItem = useEffectEvent(() => {
    const id = takeLinkedItem()
    if (id) void markRead([id])
  })
  useEffect(() => markLinkedItem(), [])

  // Stands after the hooks, because React needs the same hooks in each render, open or closed.
  // Above them it would also keep the linked item from being marked until the first opening.
  if (!isOpen) return null

  const products = productsOf(items)
  // With a single product, 'all' and its tab would show the same list, so there are no tabs. Two
  // products make three.
  const filters: NotificationFilter[] = products.length > 1 ? ['all', ...products] : []
  // A filter whose tab is gone could not be left again.
  const filter = filters.includes(chosen) ? chosen : 'all'
  const shown = filterByProduct(items, filter)
  // A notice alone is enough to keep the empty line away, though no item is shown.
  const isEmpty = !shown.length && !notices.length
  // Failure goes before loading, and loading before empty. When a later fetch fails the query
  // keeps its earlier items, so the failure line can stand above rows. With something to show and
  // no trouble this is false, and no line is drawn.
  const note = error ? texts.failed : isPending ? texts.loading : isEmpty && texts.empty

  return (
    <div className="pb-1.5">
      <div className="flex min-h-13 flex-wrap items-center justify-between gap-x-3 px-4 pt-1">
        <h2 tabIndex={-1} className="text-name">
          {title}
        </h2>
        {countUnread(items) > 0 && (
          <Button
            variant="ghost"
            size="sm"
            disabled={isMarking}
            onClick={({ currentTarget }) => {
              // The button is about to go, and the focus must not go with it.
              currentTarget.parentElement?.querySelector('h2')?.focus()
              // An empty list is how this button asks for all items; the other calls name one id.
              void markRead([])
            }}
          >
            {texts.markAll}
          </Button>
        )}
      </div>
      {filters.length > 0 && (
        <FilterBar
          tabs
          label={texts.filter}
          options={filters.map((each) => ({
            value: each,
            label: each === 'all' ? texts.all : NOTIFICATION_PRODUCTS[each],
          }))}
          value={filter}
          onChange={setChosen}
          className="-mt-1 mx-0 border-b px-2.5"
        />
      )}
      {notices.map((notice) => (
        <Link
          key={notice.id}
          to={notice.href}
          className="block bg-tint px-4 py-3 text-small -outline-offset-3 hover:bg-field"
          onClick={onLeave}
        >
          <strong className="block">{notice.title}</strong>
          {notice.text}
        </Link>
      ))}
      {note && (
        <p role="status" className="px-4 py-3 text-small text-soft">
          {note}
        </p>
      )}
      {isUnauthorized(error) && (
        <div className="px-4 pb-3">
          <FailureLine error={error} />
        </div>
      )}
      <ul className="divide-y">
        {shown.map((item) => (
          <li key={item.id}>
            <NotificationRow
              item={item}
              onOpen={() => {
                // An item already read sends nothing. The popover closes only for a row that leads
                // somewhere; a message without an address leaves it open, with the list still in
                // view.
                if (!item.readAt) void markRead([item.id])
                if (item.url) onLeave()
              }}
            />
          </li>
        ))}
      </ul>
    </div>
  )
}
