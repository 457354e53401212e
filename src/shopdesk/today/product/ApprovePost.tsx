/*
 * Approves one post from the queue and takes it out of the cached board at once. The click first
 * asks maySendSample, then sends the review; on a good answer the cache is edited, the parent is
 * told and a toast says what happens next. A refusal changes neither the cache nor the parent's
 * count.
 */
import { useQueryClient } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ONLY_OWNER_APPROVES } from '#posts/review/approval.ts'
import { reviewPostMutation } from '#posts/review/queries.ts'
import { maySendSample } from '#posts/sample-photo.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { MAYBE_DONE } from '#posts/watch-post.ts'
import { todayBoardQuery } from '#shopdesk/today/queries.ts'
import type { WaitingPost } from '#shopdesk/today/today-board.ts'

const TEXTS = defineTexts({
  tr: {
    approve: 'Onayla',
    approved: 'Onaylandı. Şimdi sen ya da ekibin paylaşabilir.',
    planned: 'Gönderi onaylandı, planlı saatinde yayınlanacak.',
  },
  en: {
    approve: 'Approve',
    approved: 'Approved. You or your team can share it now.',
    planned: 'Post approved; it will go out at its scheduled time.',
  },
})

export function ApprovePost({ post, onApproved }: { post: WaitingPost; onApproved: () => void }) {
  const texts = useTexts(TEXTS)
  const onlyOwner = useTexts(ONLY_OWNER_APPROVES)
  const client = useQueryClient()
  const { queryKey } = todayBoardQuery()
  const { send, isPending } = usePostChange(
    post.id,
    // The next post moves up with the answer, and does not wait for the board's other panels.
    { ...reviewPostMutation(), meta: { changes: ['posts', 'products'], refreshInBackground: true } },
    {
      // Here ok is the answer's own verdict: a false one means that the request arrived but the
      // approval was not accepted, so the toast names the owner and the post stays in the queue.
      onDone({ ok }, { postId }) {
        if (!ok) return toast.error(onlyOwner)
        const board = client.getQueryData(queryKey)
        // Looked up before the post is filtered out below, as its time would be gone afterwards. A
        // post without a time, or no cached board, gets the words for an unplanned post.
        const isPlanned = board?.approvals.some(({ id, at }) => id === postId && at)
        if (board)
          client.setQueryData(queryKey, {
            ...board,
            approvals: board.approvals.filter(({ id }) => id !== postId),
          })
        onApproved()
        return toast.success(isPlanned ? texts.planned : texts.approved)
      },
      fallback: useTexts(SAVE_FAILED),
      maybe: useTexts(MAYBE_DONE),
      // Reads an answer off the post's present state: 'approved' counts as a success, and any
      // other state gives a falsy value, not a refusal.
      answerIn: (now) => now?.approval === 'approved' && { ok: true },
    },
  )

  async function approve() {
    if (await maySendSample(post)) await send({ postId: post.id, approve: true, shown: post.shown })
  }

  return (
    <WorkingButton
      // The next post has a button of its own, which a double click does not press.
      key={post.id}
      size="lg"
      className="grow-3"
      working={isPending}
      onClick={approve}
    >
      {texts.approve}
    </WorkingButton>
  )
}
