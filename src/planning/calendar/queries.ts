import { mutationOptions } from '@tanstack/react-query'
import { recoverAnswer } from '#core/data/lost-answer.ts'
import { toDateTimeLocalValue } from '#locale/dates.ts'
import { getPost } from '#posts/operations.ts'
import { applyPostAction } from '#posts/publish/operations.ts'
import { latestPost, postsQuery } from '#posts/queries.ts'
import { dayOf, rescheduleToDay } from './calendar.ts'

/**
 * Moves a plan to another day, at the hour that is stored by now. Answers nothing when its day is not the one that the
 * calendar shows: somebody else has moved it.
 */
export const movePostMutation = () =>
  mutationOptions({
    async mutationFn({ id, day }: { id: string; day: string }, { client }) {
      const shown = client.getQueryData(postsQuery().queryKey)?.find((post) => post.id === id)
      const post = await latestPost(client, id, shown)
      if (post.status !== 'scheduled' || (shown && dayOf(post) !== dayOf(shown))) return undefined
      const scheduledAt = rescheduleToDay(post.scheduledAt, day)
      const data = { id, action: 'schedule', scheduledAt, edits: post.edits } as const
      return recoverAnswer(applyPostAction({ data }), async () => {
        const now = await getPost({ data: id })
        const isMoved = toDateTimeLocalValue(now.scheduledAt) === scheduledAt
        return isMoved && { ok: true as const, awaitsApproval: now.approval === 'pending' }
      })
    },
    meta: { changes: ['posts'] },
    scope: { id: 'move-post' },
  })
