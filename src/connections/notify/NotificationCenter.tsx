/*
 * Shows the bell with its unread mark, the popover under it, and at most one urgent message. Items
 * come from the notifications query and notices from the shell summary. The bell counts both,
 * while the panel is handed the notices and reads the items from the same query itself. The
 * popover's open state drives the panel's `isOpen` and the refresh on opening.
 */
import { useQuery } from '@tanstack/react-query'
import { Bell } from 'lucide-react'
import { useEffect } from 'react'
import { pageUsable } from '#core/browser/page-usable.ts'
import { defineTexts } from '#core/config/locale.ts'
import { shellSummaryQuery } from '#core/session/queries.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { usePopover } from '#core/ui/overlay/use-popover.ts'
import { useTexts } from '#locale/use-locale.ts'
import { countUnread } from './notification.ts'
import { notificationsQuery } from './queries.ts'

/**
 * Imported apart from the bell, which can therefore be drawn before the panel's code has arrived.
 */
const NotificationPanel = lazyPart(
  async () => (await import('./NotificationPanel.tsx')).NotificationPanel,
  pageUsable,
)
const UrgentMessage = lazyPart(async () => (await import('./UrgentMessage.tsx')).UrgentMessage)

const TEXTS = defineTexts({
  tr: { title: 'Bildirimler', unread: 'okunmamış' },
  en: { title: 'Notifications', unread: 'unread' },
})

/** The bell and what opens under it. */
export function NotificationCenter() {
  const texts = useTexts(TEXTS)
  const { isOpen, close, button, popover } = usePopover()
  const { data: items = [], refetch } = useQuery(notificationsQuery())
  const notices = useQuery(shellSummaryQuery()).data?.notices ?? []
  // The first match in the list's order; once it has a `readAt`, the next urgent one follows. The
  // `key` on UrgentMessage gives each its own state, since the message looks up only on mounting
  // whether it was seen.
  const urgent = items.find((item) => item.isUrgent && !item.readAt)
  // Notices carry no read mark here, so each counts for as long as the summary holds it: two
  // unread items and one notice make 3. The number is only in the button's label; the eye gets a
  // dot.
  const unread = countUnread(items) + notices.length

  useEffect(() => {
    if (!isOpen) return
    // The panel stays mounted, so a load that failed is tried again here.
    NotificationPanel.preload()
    // Somebody who heard of an order looks for it at once, not after the next poll.
    void refetch()
  }, [isOpen, refetch])

  return (
    <>
      <Button
        variant="ghost"
        size="icon"
        className="relative"
        aria-label={unread ? `${texts.title}, ${unread} ${texts.unread}` : texts.title}
        aria-haspopup="dialog"
        data-testid="inbox-bell"
        {...button}
      >
        <Bell />
        {unread > 0 && (
          <span className="absolute top-2 right-2 size-3.5 rounded-full border-2 border-floor bg-primary" />
        )}
      </Button>
      {urgent && <UrgentMessage key={urgent.id} item={urgent} />}
      <div
        role="dialog"
        aria-label={texts.title}
        data-testid="inbox-pop"
        className="ui-popover top-(--top-inset) right-4 w-90"
        {...popover}
      >
        <NotificationPanel
          isOpen={isOpen}
          title={texts.title}
          notices={notices}
          onLeave={close}
          fallback={null}
        />
      </div>
    </>
  )
}
