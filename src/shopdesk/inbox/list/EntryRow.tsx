/*
 * Renders one inbox entry as a list button that hands the whole entry to `onPick`. `stateOf`
 * reduces the entry's flags to a single key, which picks both the tone from `TONES` and the label
 * from `TEXTS`. Direct messages end with a message count, comments with the title of their post.
 */
import { memo } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { State } from '#core/ui/status/State.tsx'
import { langOf } from '#locale/letters.ts'
import { useLocale } from '#locale/use-locale.ts'
import type { Entry } from '#shopdesk/inbox/entries.ts'
import { isDmChannel, quoted } from '#shopdesk/inbox/inbox.ts'
import { InboxChannelLogo } from '#shopdesk/inbox/InboxChannelLogo.tsx'

const TEXTS = defineTexts({
  tr: {
    comment: 'Yorum',
    messages: (count: number) => `${count} mesaj`,
    post: 'Gönderi',
    replied: 'Yanıtlandı',
    automatic: 'Otomatik yanıtlandı',
    waiting: 'Bekliyor',
  },
  en: {
    comment: 'Comment',
    messages: (count) => (count === 1 ? '1 message' : `${count} messages`),
    post: 'Post',
    replied: 'Replied',
    automatic: 'Auto-replied',
    waiting: 'Waiting',
  },
})

/**
 * Each key must also be a plain text in both languages of `TEXTS`, since the row looks up its
 * label by it.
 */
const TONES = { waiting: 'due', automatic: 'idle', replied: 'done' } as const

/** None for what needs no answer here. */
function stateOf({ unreplied, needsLook, bubbles }: Entry): keyof typeof TONES | undefined {
  // Tested first, so an entry that waits shows that, whatever else is true of it.
  if (unreplied) return 'waiting'
  if (needsLook) return 'automatic'
  // Undefined also for an entry without bubbles, or where the customer wrote last yet nothing
  // waits.
  return bubbles.at(-1)?.mine ? 'replied' : undefined
}

interface EntryRowProps {
  entry: Entry
  index: number
  tabIndex: number
  isOpen: boolean
  onPick: (entry: Entry) => void
}

/**
 * `memo` compares props by identity, so an `onPick` made anew on each render would render each row
 * again.
 */
export const EntryRow = memo(function EntryRow(props: EntryRowProps) {
  const { entry, index, tabIndex, isOpen, onPick } = props
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // `earlier` counts messages that are not among `bubbles`: 3 earlier and 2 bubbles read as 5
  // messages.
  const { item, bubbles, earlier } = entry
  const state = stateOf(entry)
  const isDm = isDmChannel(item.channel)
  return (
    <li data-index={index}>
      <button
        type="button"
        tabIndex={tabIndex}
        aria-current={isOpen || undefined}
        className="inbox-row"
        onClick={() => onPick(entry)}
      >
        <span translate="no" className="font-semibold wrap-anywhere">
          {item.senderName}
        </span>
        <span className="flex items-center gap-1.5 justify-self-end text-smallest text-soft">
          <InboxChannelLogo channel={item.channel} /> {isDm ? 'DM' : texts.comment}
        </span>
        <span
          translate="no"
          lang={langOf(item.text)}
          dir="auto"
          className="col-span-2 line-clamp-2 text-small wrap-anywhere"
        >
          {quoted(item, item.channel, locale)}
        </span>
        <span translate={isDm ? undefined : 'no'} className="truncate text-smallest text-soft">
          {isDm ? texts.messages(earlier + bubbles.length) : item.postTitle || texts.post}
        </span>
        {state && (
          <State tone={TONES[state]} className="justify-self-end">
            {texts[state]}
          </State>
        )}
      </button>
    </li>
  )
})
