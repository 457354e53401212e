import { memo, useEffect, useRef, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { langOf } from '#locale/letters.ts'
import { useLocale } from '#locale/use-locale.ts'
import { formatDeviceTime } from '#shopdesk/inbox/device-time.ts'
import type { Entry } from '#shopdesk/inbox/entries.ts'
import { isDmChannel, noteOn, quoted } from '#shopdesk/inbox/inbox.ts'
import { WindowWarning } from './WindowWarning.tsx'

const TEXTS = defineTexts({
  tr: {
    name: 'Yazışma',
    you: 'Sen (Pelora)',
    automatic: 'Otomatik yanıt',
    replies: 'Gönderilen Yanıtlar:',
  },
  en: {
    name: 'Conversation',
    you: 'You (Pelora)',
    automatic: 'Automatic reply',
    replies: 'Sent replies:',
  },
})

interface BubbleProps {
  text: string
  /** What cannot be read here. */
  note?: string
  mine?: boolean
  caption?: string
}

function Bubble({ text, note, mine, caption }: BubbleProps) {
  return (
    <div translate="no" data-mine={mine || undefined} className="inbox-bubble">
      <p lang={langOf(text)}>
        {text}
        {note && <span className="block text-soft">{note}</span>}
      </p>
      {caption && <span className="text-smallest text-soft">{caption}</span>}
    </div>
  )
}

export const Bubbles = memo(function Bubbles({ entry: { item, bubbles } }: { entry: Entry }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const { replies = [] } = item
  const log = useRef<HTMLDivElement>(null)
  const [scrolls, setScrolls] = useState(false)

  useEffect(() => {
    const { current } = log
    if (!current) return
    const sizes = new ResizeObserver(() => setScrolls(current.scrollHeight > current.clientHeight))
    for (const each of [current, ...current.children]) sizes.observe(each)
    return () => sizes.disconnect()
  }, [])

  const messages = () =>
    bubbles.map(({ id, text, kind, at, mine, automatic, byOther, from }) => {
      const note = mine ? undefined : noteOn({ text, kind }, item.channel)?.[locale]
      const sender = automatic ? texts.automatic : byOther ? from : texts.you
      const caption = `${mine ? sender : item.senderName} · ${formatDeviceTime(at, locale, 'withoutYear')}`
      return <Bubble key={id} {...{ text, note, mine, caption }} />
    })

  const comment = () => (
    <>
      <Bubble text={quoted(item, item.channel, locale)} />
      {replies.length > 0 && <p className="text-end text-smallest font-semibold">{texts.replies}</p>}
      {replies.map(({ id, text, from, automatic }) => (
        <Bubble key={id} mine text={text} caption={automatic ? texts.automatic : from} />
      ))}
    </>
  )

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
        {item.channel === 'instagram_dm' && <WindowWarning lastInboundAt={item.timestamp} />}
      </div>
    </div>
  )
})
