/*
 * Lets a post be approved or sent back, with one mutation whose approve flag tells the two apart.
 * A click first runs the page's prepare, which reads the post anew and stores changed texts; the
 * decision is sent once that has given an answer. A toast then tells the outcome.
 */
import { defineTexts } from '#core/config/locale.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { accountsToSend } from '#posts/detail/own/own-changes.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { ONLY_OWNER_APPROVES } from '#posts/review/approval.ts'
import { reviewPostMutation } from '#posts/review/queries.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { MAYBE_DONE } from '#posts/watch-post.ts'

const TEXTS = defineTexts({
  tr: {
    approve: 'Onayla',
    sendBack: 'Geri gönder',
    approved: 'Onaylandı.',
    sentBack: 'Düzeltme için geri gönderildi.',
  },
  en: {
    approve: 'Approve',
    sendBack: 'Send back',
    approved: 'Approved.',
    sentBack: 'Sent back for changes.',
  },
})

export function ReviewButtons() {
  const { post, own, prepare, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const onlyOwner = useTexts(ONLY_OWNER_APPROVES)
  const { send, isPending, request } = usePostChange(post.id, reviewPostMutation(), {
    onDone({ ok }, { approve }) {
      if (ok) toast.success(approve ? texts.approved : texts.sentBack)
      else toast.error(onlyOwner)
    },
    fallback: useTexts(SAVE_FAILED),
    maybe: useTexts(MAYBE_DONE),
    // Approving has to show as "approved" and sending back as "changes". Any other value, or no
    // post, gives something falsy, which is no answer.
    answerIn: (now, { approve }) => now?.approval === (approve ? 'approved' : 'changes') && { ok: true },
  })

  // The decision is about what the owner has seen, their own corrections included.
  async function decide(approve: boolean) {
    // A refusal skips maySendSample in prepare, but is still held against what the page has shown,
    // like a yes.
    const ready = await prepare({
      also: { accounts: own.changes.accounts },
      sends: 'all',
      refuses: !approve,
    })
    if (!ready) return
    // The hosted server takes the bare decision.
    const seen = post.approval && {
      shown: ready.shown,
      targets: accountsToSend(ready.post, ready.changes),
    }
    await send({ postId: post.id, approve, ...seen })
  }

  // Both buttons share one request, so its approve flag picks the one that shows work while both
  // are disabled.
  const decision = (approve: boolean) => ({
    working: isPending && request?.approve === approve,
    disabled: busy || isPending,
    onClick: () => decide(approve),
  })

  return (
    <>
      <WorkingButton data-testid="approve" {...decision(true)}>
        {texts.approve}
      </WorkingButton>
      <WorkingButton variant="outline" {...decision(false)}>
        {texts.sendBack}
      </WorkingButton>
    </>
  )
}
