/*
 * Lists the posts that await approval, each with its planned time and what holds it back, and
 * shows nothing when there are none.
 */
import { useRight } from '#core/session/use-right.ts'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlanState } from '#posts/PlanState.tsx'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import { PostRows } from '#shopdesk/today/PostRows.tsx'
import type { WaitingPost } from '#shopdesk/today/today-board.ts'
import { WAITING_TEXTS } from '#shopdesk/today/waiting-texts.ts'

/** What the badge of "Bugün" counts. This board's field is the stock's, so each is approved on its own page. */
export function WaitingPosts({ posts }: { posts: WaitingPost[] }) {
  const { locale } = useLocale()
  const texts = useTexts(WAITING_TEXTS)
  // Only a definite no selects the heading about the owner; any other answer keeps the one that
  // addresses the viewer.
  const isMember = useRight('manage') === 'no'
  // This return has to stay below the hooks, whose order must not change when the list empties.
  if (posts.length === 0) return null

  return (
    <BoardPanel title={isMember ? texts.forOwner : texts.heading}>
      <PostRows posts={posts}>
        {({ at, awaited = [], ...held }) => (
          <>
            {at ? texts.for(formatDayTime(at, locale)) : texts.noDate}{' '}
            <PlanState platforms={awaited} at={at} held={held} />
          </>
        )}
      </PostRows>
    </BoardPanel>
  )
}
