import { mutationOptions } from '@tanstack/react-query'
import { recoverAnswer } from '#core/data/lost-answer.ts'
import { toDateTimeLocalValue } from '#locale/dates.ts'
import { getPost } from '#posts/operations.ts'
import { applyPostAction } from '#posts/publish/operations.ts'

export const movePostMutation = () =>
  mutationOptions({
    mutationFn: ({ id, scheduledAt }: { id: string; scheduledAt: string }) =>
      recoverAnswer(applyPostAction({ data: { id, action: 'schedule', scheduledAt } }), async () => {
        const post = await getPost({ data: id })
        const isMoved = toDateTimeLocalValue(post.scheduledAt) === scheduledAt
        return isMoved && { ok: true as const, awaitsApproval: post.approval === 'pending' }
      }),
    meta: { changes: ['posts'] },
    scope: { id: 'move-post' },
  })
