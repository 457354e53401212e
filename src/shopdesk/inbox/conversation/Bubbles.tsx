/*
 * Draws a conversation as bubbles: the messages of a direct chat, or a comment with the replies
 * sent to it. Drafts that wait for approval follow on the shop's side, and Instagram direct
 * messages end with a warning about the reply window. The log also watches its own size, so that
 * it can be reached by keyboard when it has something to scroll.
 */
import { memo, type ReactNode, useEffect, useRef, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { State } from '#core/ui/status/State.tsx'
import { langOf } from '#locale/letters.ts'
import { useLocale } from '#locale/use-locale.ts'
import { formatDeviceTime } from '#shopdesk/inbox/device-time.ts'
import type { Entry } from '#shopdesk/inbox/entries.ts'
import { type InboxDraft, isDmChannel, noteOn, quoted } from '#shopdesk/inbox/inbox.ts'
import { WindowWarning } from './WindowWarning.tsx'

const TEXTS = defineTexts({
  tr: {
    name: 'Yazışma',
    you: 'Sen (Pelora)',
    automatic: 'Otomatik yanıt',
    replies: 'Gönderilen Yanıtlar:',
    waits: 'Onay bekliyor',
  },
  en: {
    name: 'Conversation',
    you: 'You (Pelora)',
    automatic: 'Automatic reply',
    replies: 'Sent replies:',
    waits: 'Waiting for approval',
  },
})

interface BubbleProps {
  text: string
  /** What cannot be read here. */
  note?: string
  mine?: boolean
  caption?: ReactNode
}

/**
 * `mine || undefined` leaves the attribute out for the customer's bubbles; a plain false would be
 * written as data-mine="false" and still match a selector for the attribute alone.
 */
function Bubble({ text, note, mine, caption }: BubbleProps) {
  return (
    <div translate="no" data-mine={mine || undefined} className="inbox-bubble">
      <p lang={langOf(text)} dir="auto">
        {text}
        {note && <span className="block text-soft">{note}</span>}
      </p>
      {caption && <span className="text-smallest text-soft">{caption}</span>}
    </div>
  )
}

interface BubblesProps {
  entry: Entry
  /** All that wait for approval. */
  drafts: InboxDraft[]
}

/**
 * Memoized because the conversation renders again with each letter typed in the reply area. This
 * helps only while `entry` and `drafts` stay the same objects.
 */
export const Bubbles = memo(function Bubbles({ entry: { item, bubbles }, drafts }: BubblesProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const { replies = [] } = item
  const log = useRef<HTMLDivElement>(null)
  const [scrolls, setScrolls] = useState(false)

  // The log and its inner block are both observed: a new message makes the block taller while the
  // log may keep its size. A log 400 px high with 650 px of content scrolls, with 300 px it does
  // not. The children are read once, on mounting, so the bubbles have to stay inside that one
  // block.
  useEffect(() => {
    const { current } = log
    if (!current) return
    const sizes = new ResizeObserver(() => setScrolls(current.scrollHeight > current.clientHeight))
    for (const each of [current, ...current.children]) sizes.observe(each)
    return () => sizes.disconnect()
  }, [])

  // For the shop's own messages an automatic one comes first, then the name of another sender,
  // then "you". The customer's bubbles take the name from the item. Only theirs can carry a note
  // on what cannot be read here.
  const messages = () =>
    bubbles.map(({ id, text, kind, at, mine, automatic, byOther, from }) => {
      const note = mine ? undefined : noteOn({ text, kind }, item.channel)?.[locale]
      const sender = automatic ? texts.automatic : byOther ? from : texts.you
      const caption = `${mine ? sender : item.senderName} · ${formatDeviceTime(at, locale, 'withoutYear')}`
      return <Bubble key={id} {...{ text, note, mine }} caption={ownDirection(caption)} />
    })

  // A comment has no run of messages, so the item itself is the first bubble and its replies
  // follow under a heading, which is left out when there are none.
  const comment = () => (
    <>
      <Bubble text={quoted(item, item.channel, locale)} />
      {replies.length > 0 && <p className="text-end text-smallest font-semibold">{texts.replies}</p>}
      {replies.map(({ id, text, from, automatic }) => (
        <Bubble key={id} mine text={text} caption={automatic ? texts.automatic : from} />
      ))}
    </>
  )

  // Whoever opens the conversation would else write a second one.
  const waiting = drafts
    .filter(({ itemId }) => bubbles.some(({ id }) => id === itemId))
    .map(({ id, text, author }) => {
      // A draft without a known author shows only its waiting state.
      const caption = (
        <>
          {author && ownDirection(`${author} ·`)}
          <State tone="due" className="ml-1">
            {texts.waits}
          </State>
        </>
      )
      return <Bubble key={id} mine {...{ text, caption }} />
    })

  // A tab stop is added only when there is something to scroll, so short conversations do not cost
  // keyboard users an extra step.
  return (
    <div
      ref={log}
      role="log"
      aria-label={texts.name}
      // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- The keyboard must be able to scroll it.
      tabIndex={scrolls ? 0 : undefined}
      className="inbox-bubbles"
    >
      <div>
        {isDmChannel(item.channel) ? messages() : comment()}
        {waiting}
        {item.channel === 'instagram_dm' && <WindowWarning lastInboundAt={item.timestamp} />}
      </div>
    </div>
  )
})
