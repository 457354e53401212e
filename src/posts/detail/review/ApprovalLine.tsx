/*
 * Tells how a post stands with its approval: a badge for the state, a sentence for a member who
 * must wait, and another for whoever may decide on an approved post. It all comes from the page's
 * shared detail. The last sentence is built first, because it also stands alone where the approval
 * has no entry in the table or the text is closed.
 */
import { defineTexts } from '#core/config/locale.ts'
import { State } from '#core/ui/status/State.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { targetLabel } from '#posts/detail/accounts/targets.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { APPROVAL_STATES } from '#posts/post-status.ts'

const TEXTS = defineTexts({
  tr: {
    pending: 'Hesap sahibi onaylayana kadar paylaşılmaz.',
    approved: 'Olduğu gibi paylaşabilirsin. Değiştirirsen yeniden onaya gider.',
    byOwner: 'Henüz paylaşılmadı. Sen ya da ekibin şimdi paylaşabilir.',
    changes: 'Düzeltip yeniden paylaştığında ya da planladığında onaya gider.',
  },
  en: {
    pending: 'It is not shared until the account owner approves it.',
    approved: 'You can share it as it is. If you change it, it needs approval again.',
    byOwner: 'Not shared yet. You or your team can share it now.',
    changes: 'Once you have corrected it, sharing or scheduling sends it for approval again.',
  },
})

/** What the badge beside the photo does not say of the approval, and what it means for a member. */
export function ApprovalLine() {
  const { post, review, stage, published, live, isTextOpen } = usePostDetail()
  const { locale } = useLocale()
  const { approval, mustWait, mayDecide } = review
  const whoShares = mayDecide && post.status === 'approved' && (
    <p className="text-small text-soft">{TEXTS[locale].byOwner}</p>
  )
  if (!approval || !(approval in APPROVAL_STATES) || !isTextOpen) return whoShares

  // Besides this plan and a published post, the badge shows just where post.approval is empty, so
  // that the approval came from the review query.
  const isApprovedPlan = approval === 'approved' && stage === 'planned'
  // With targets A and B and A live, the badge of a published post names B.
  const left = post.targets.filter((platform) => !live.includes(platform)).map(targetLabel)
  return (
    <>
      {(published || isApprovedPlan || !post.approval) && (
        <State data-testid="approval-status" tone={APPROVAL_STATES[approval].tone}>
          {APPROVAL_STATES[approval][locale]}
          {published && `: ${left.join(', ')}`}
        </State>
      )}
      {mustWait && stage !== 'planned' && <p className="text-small text-soft">{TEXTS[locale][approval]}</p>}
      {whoShares}
    </>
  )
}
