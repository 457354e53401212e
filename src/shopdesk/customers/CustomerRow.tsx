import { Link } from '@tanstack/react-router'
import { Avatar } from '#core/ui/Avatar.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { formatIstanbulDateTime } from '#locale/dates.ts'
import type { Customer } from './customer.ts'

const CHANNEL_NAMES: Partial<Record<string, string>> = {
  instagram_dm: 'Instagram DM',
  instagram_comment: 'Instagram yorum',
  facebook_message: 'Messenger',
  facebook_comment: 'Facebook yorum',
}

export function CustomerRow({ customer, now }: { customer: Customer; now: number }) {
  const { name, lastText, channels, unreplied, lastAt } = customer
  const [initial = ''] = name
  return (
    <li>
      <Link to="/mesajlar" className="ui-row py-3 max-lg:items-start">
        <Avatar name={initial} size={40} />
        <div className="grid min-w-0 flex-1 grid-cols-1 gap-0.5">
          <div className="flex flex-wrap items-baseline justify-between gap-x-3">
            <p translate="no" className="min-w-0 truncate font-semibold">
              {name}
            </p>
            <time dateTime={lastAt} className="text-smallest text-soft tabular-nums">
              {formatIstanbulDateTime(lastAt, 'tr', now)}
            </time>
          </div>
          <div className="flex flex-wrap items-center gap-1.5">
            <p translate="no" className="min-w-0 flex-[1_1_20rem] truncate text-small text-soft">
              {lastText}
            </p>
            {channels.map((channel) => (
              <Badge key={channel}>{CHANNEL_NAMES[channel] ?? channel}</Badge>
            ))}
            {unreplied > 0 && <Badge variant="warning">{unreplied} yanıtsız</Badge>}
          </div>
        </div>
      </Link>
    </li>
  )
}
