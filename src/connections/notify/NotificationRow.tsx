/*
 * Renders one notification as a link when it has an address and as a button otherwise, with its
 * unread mark, title, body and age. A click first reports to the panel through `onOpen`, then
 * either moves within the app or is left to the browser.
 */
import { useNavigate } from '@tanstack/react-router'
import { type MouseEvent, useState } from 'react'
import { isPlainClick } from '#core/browser/followed-link.ts'
import { cx } from '#core/ui/cx.ts'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { relativeTimeShort } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'
import { NOTIFICATION_PARAM, type NotificationItem, notificationTitle } from './notification.ts'

const UNREAD = { tr: 'okunmamış', en: 'unread' }

export function NotificationRow({ item, onOpen }: { item: NotificationItem; onOpen: () => void }) {
  const { locale } = useLocale()
  const navigate = useNavigate()
  // Taken once on mounting, so the age does not shift between renders. The panel drops its rows
  // when it closes, so the next opening takes a new time.
  const [now] = useState(Date.now)
  const age = relativeTimeShort(item.createdAt, locale, now)
  const Row = item.url ? 'a' : 'button'

  /** A screen of this site opens without a new document, so that the shell stays as it is. */
  function open(event: MouseEvent) {
    // Comes before the checks below, so that an item without an address, or one opened in a new
    // tab, is reported too.
    onOpen()
    const url = new URL(item.url, window.location.href)
    // Addresses under /api/ share the origin but are left to the browser, like those of other
    // sites.
    const isScreen = url.origin === window.location.origin && !url.pathname.startsWith('/api/')
    if (!item.url || !isScreen || !isPlainClick(event)) return
    // Without this the browser would also follow the link and load a new document.
    event.preventDefault()
    // `onOpen` has dealt with the item already, and the mounted panel takes this parameter only
    // once, so it would stay in the address. The link itself keeps it for a new tab.
    url.searchParams.delete(NOTIFICATION_PARAM)
    void navigate({ href: url.pathname + url.search + url.hash })
  }

  return (
    <Row
      href={item.url || undefined}
      data-testid="inbox-item"
      className="block w-full px-4 py-3 text-start text-small -outline-offset-3 hover:bg-hover"
      onClick={open}
    >
      <span className={cx('block', item.readAt ? 'font-medium text-soft' : 'font-semibold')}>
        {!item.readAt && (
          <span
            role="img"
            aria-label={UNREAD[locale]}
            className={cx(
              // A border also shows where a browser darkens the page.
              'mr-2 mb-0.5 inline-block rounded-full border-4',
              item.severity === 'critical' ? 'border-bad' : 'border-ink',
            )}
          />
        )}
        {ownDirection(notificationTitle(item.product, item.title))}
      </span>
      <span className="text-soft">
        {ownDirection(item.body && `${item.body}\u00a0· `)}
        <time dateTime={item.createdAt} className="whitespace-nowrap">
          {age}
        </time>
      </span>
    </Row>
  )
}
