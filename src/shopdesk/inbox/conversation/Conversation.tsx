/*
 * Shows one entry: its sender, channel, time and post link on top, its bubbles below, and whatever
 * the caller passes as children at the end. It serves both as a pane beside the list and as a view
 * of its own. Whether `onBack` is given decides which, and with it the back button, the heading
 * level and the focus.
 */
import { ChevronLeft, ExternalLink } from 'lucide-react'
import { type ReactNode, useEffect, useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { formatDeviceTime } from '#shopdesk/inbox/device-time.ts'
import type { Entry } from '#shopdesk/inbox/entries.ts'
import { type InboxDraft, isDmChannel } from '#shopdesk/inbox/inbox.ts'
import { InboxChannelLogo } from '#shopdesk/inbox/InboxChannelLogo.tsx'
import { Bubbles } from './Bubbles.tsx'

const TEXTS = defineTexts({
  tr: { back: 'Mesajlara dön', dm: 'Direkt Mesaj (DM)', comment: 'Gönderi Yorumu', post: 'Gönderiye Git' },
  en: { back: 'Back to messages', dm: 'Direct message (DM)', comment: 'Post comment', post: 'Open post' },
})

/**
 * `drafts` may hold those of other conversations; the bubbles pick out the ones that belong to
 * this entry.
 */
interface ConversationProps {
  entry: Entry
  drafts: InboxDraft[]
  /** Given where the conversation is a view of its own. */
  onBack?: () => void
  /** The reply area. */
  children: ReactNode
}

export function Conversation({ entry, drafts, onBack, children }: ConversationProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const { senderName, channel, timestamp, permalink } = entry.item
  // The link is shown only if `safeHref` returns an address, so an entry without a usable one
  // simply lacks it.
  const postAddress = safeHref(permalink)
  const isAlone = onBack !== undefined
  // Alone, the sender's name is the main heading of the view; beside the list it ranks below the
  // page's own title.
  const Title = isAlone ? 'h1' : 'h2'
  const title = useRef<HTMLHeadingElement>(null)

  // The row that had the focus is out of sight meanwhile.
  useEffect(() => {
    // The heading takes the focus, so keyboard and screen reader users start at the conversation
    // instead of losing their place. Beside the list nothing moves, as the picked row is still
    // there. `preventScroll` keeps the page from jumping.
    if (isAlone) title.current?.focus({ preventScroll: true })
  }, [isAlone])

  // `tabIndex={-1}` on the heading is what lets the effect focus it, without making it a tab stop.
  return (
    <section aria-label={senderName} data-fills-screen={isAlone || undefined} className="inbox-conversation">
      <div className="border-b pb-2">
        <div className="flex items-center gap-1">
          {onBack && (
            <Button variant="ghost" size="icon" className="-ml-3" onClick={onBack}>
              <ChevronLeft />
              <span className="sr-only">{texts.back}</span>
            </Button>
          )}
          <Title
            ref={title}
            tabIndex={-1}
            translate="no"
            className="py-1 text-decision wrap-anywhere outline-none"
          >
            {senderName}
          </Title>
        </div>
        <p className="inbox-spare flex flex-wrap items-center gap-x-2 text-smallest text-soft">
          <InboxChannelLogo channel={channel} />
          {isDmChannel(channel) ? texts.dm : texts.comment} · {formatDeviceTime(timestamp, locale)}
          {postAddress && (
            <a
              href={postAddress}
              target="_blank"
              rel="noopener noreferrer"
              className="ui-link ml-auto flex min-h-6 items-center gap-1 text-ink"
            >
              {texts.post} <ExternalLink className="size-4" />
            </a>
          )}
        </p>
      </div>
      <Bubbles entry={entry} drafts={drafts} />
      {children}
    </section>
  )
}
