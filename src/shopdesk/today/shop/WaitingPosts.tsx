import { Link } from '@tanstack/react-router'
import { ChevronRight } from 'lucide-react'
import { useRight } from '#core/session/use-right.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import type { WaitingPost } from '#shopdesk/today/today-board.ts'
import { WAITING_TEXTS } from '#shopdesk/today/waiting-texts.ts'

/** What the badge of "Bugün" counts. This board's field is the stock's, so each is approved on its own page. */
export function WaitingPosts({ posts }: { posts: WaitingPost[] }) {
  const { locale } = useLocale()
  const texts = useTexts(WAITING_TEXTS)
  const isMember = useRight('manage') === 'no'
  if (posts.length === 0) return null

  return (
    <BoardPanel title={isMember ? texts.forOwner : texts.heading}>
      <ul className="divide-y border-y">
        {posts.map(({ id, title, thumbnail, at }) => (
          <li key={id}>
            <Link to="/posts/$id" params={{ id }} className="ui-row">
              <Photo src={thumbnail} alt="" className="w-[48px] flex-none rounded-thumb" />
              <span className="min-w-0 flex-1">
                <span translate="no" className="line-clamp-2 text-name">
                  <BreakableName>{title || texts.untitled}</BreakableName>
                </span>{' '}
                <span className="text-small text-soft">
                  {at ? texts.for(formatDayTime(at, locale)) : texts.noDate}
                </span>
              </span>
              <ChevronRight className="text-soft" />
            </Link>
          </li>
        ))}
      </ul>
    </BoardPanel>
  )
}
