/*
 * Draws one customer as a link into the inbox. The press does two things: it picks the customer's
 * latest message as the inbox's selection, and the link then opens the inbox with the conversation
 * showing.
 */
import { Link } from '@tanstack/react-router'
import { Avatar } from '#core/ui/Avatar.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { formatWhen } from '#locale/dates.ts'
import { pickItem } from '#shopdesk/inbox/use-selection.ts'
import type { Customer } from './customer.ts'

/**
 * Partial makes the lookup admit a miss, so a channel without a name here is shown by its raw key.
 */
const CHANNEL_NAMES: Partial<Record<string, string>> = {
  instagram_dm: 'Instagram DM',
  instagram_comment: 'Instagram yorum',
  facebook_message: 'Messenger',
  facebook_comment: 'Facebook yorum',
}

export function CustomerRow({ customer, now }: { customer: Customer; now: number }) {
  // The item's id may be missing, and the selection then gets an empty one; channel and sender
  // still say whose conversation it is.
  const { key, name, lastText, lastItemId = '', channels, unreplied, lastAt } = customer
  // Destructuring takes a whole character, even an emoji, and gives an empty string for an empty
  // name.
  const [initial = ''] = name
  // The router's link runs this click handler before it navigates, so the selection is made by the
  // time the inbox opens. Without a channel nothing is picked, but the link still works. The
  // message line is moved below the name and time by its order class alone, so a screen reader
  // meets it before the time.
  return (
    <li>
      <Link
        to="/mesajlar"
        state={{ showsConversation: true, isDirect: true }}
        className="ui-row py-3 max-lg:items-start"
        onClick={() =>
          channels[0] && pickItem({ id: lastItemId, channel: channels[0], senderId: key, senderName: name })
        }
      >
        <Avatar name={initial} size={40} />
        <div className="flex min-w-0 flex-1 flex-wrap items-baseline justify-between gap-x-3 gap-y-0.5">
          <p translate="no" className="font-semibold wrap-anywhere">
            {name}
          </p>
          <div className="order-1 flex w-full flex-wrap items-center gap-1.5">
            <p
              translate="no"
              dir="auto"
              className="line-clamp-2 min-w-0 flex-[1_1_20rem] text-small wrap-anywhere text-soft"
            >
              {lastText}
            </p>
            {channels.map((channel) => (
              <Badge key={channel}>{CHANNEL_NAMES[channel] ?? channel}</Badge>
            ))}
            {unreplied > 0 && <Badge variant="warning">{unreplied} yanıtsız</Badge>}
          </div>
          <time dateTime={lastAt} className="text-smallest text-soft tabular-nums">
            {formatWhen(lastAt, 'tr', now)}
          </time>
        </div>
      </Link>
    </li>
  )
}
