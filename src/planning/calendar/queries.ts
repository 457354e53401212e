import { mutationOptions } from '@tanstack/react-query'
import { recoverAnswer } from '#core/data/lost-answer.ts'
import { toDateTimeLocalValue } from '#locale/dates.ts'
import { isAsShown, shownOf } from '#posts/goes-out.ts'
import { getPost } from '#posts/operations.ts'
import { applyPostAction } from '#posts/publish/operations.ts'
import { latestPost, postsQuery } from '#posts/queries.ts'
import { cameToWait } from '#posts/review/approval.ts'
import { rescheduleToDay } from './calendar.ts'

/**
 * Moves a plan to another day, at its hour. Answers nothing when the plan is not the one that the calendar was drawn
 * with: somebody else has changed it.
 */
export const movePostMutation = () =>
  mutationOptions({
    async mutationFn({ id, day }: { id: string; day: string }, { client }) {
      const shown = client.getQueryData(postsQuery().queryKey)?.find((post) => post.id === id)
      const post = await latestPost(client, id, shown)
      if (post.status !== 'scheduled' || (shown && !isAsShown(post, shownOf(shown)))) return undefined
      const scheduledAt = rescheduleToDay(post.scheduledAt, day)
      const data = { id, action: 'schedule', scheduledAt, isMove: true, shown: shownOf(post) } as const
      return recoverAnswer(applyPostAction({ data }), async () => {
        const now = await getPost({ data: id })
        const isMoved = toDateTimeLocalValue(now.scheduledAt) === scheduledAt
        return isMoved && { ok: true as const, awaitsApproval: cameToWait(now, post) }
      })
    },
    meta: { changes: ['posts'] },
    scope: { id: 'move-post' },
  })
