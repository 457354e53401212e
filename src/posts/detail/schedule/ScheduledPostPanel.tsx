/*
 * Shows the actions for a planned post: edit the plan, publish now, cancel it and, on one desk,
 * post to stores. The edit button only opens the plan dialog through the shared schedule state.
 * Above the buttons stands at most one sentence on what will happen at the planned time, chosen by
 * the approval state and by whether the plan is held back.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { CancelPlan } from './CancelPlan.tsx'
import { PostToStores } from './PostToStores.tsx'
import { PublishNow } from './PublishNow.tsx'

const TEXTS = defineTexts({
  tr: {
    promise: 'Belirlenen gün ve saatte Pelora bağlı hesaplarında içeriği otomatik olarak yayına alacaktır.',
    ifApproved: 'Saatinden önce onaylanırsa otomatik paylaşılır; onaylanmazsa taslağa döner.',
    edit: 'Planı Düzenle',
  },
  en: {
    promise:
      'On the chosen day and time, Pelora publishes the content to your connected accounts automatically.',
    ifApproved: 'Approved before its time, it is shared automatically; otherwise it becomes a draft again.',
    edit: 'Edit schedule',
  },
})

/** What can be done with a plan. Its time and its targets stand beside the photo. */
export function ScheduledPostPanel() {
  // Here busy blocks only the edit button; the other controls are given no such prop.
  const { post, review, schedule, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const desk = useDesk()
  // Pending approval is tested before heldBy and wins over it: a pending plan shows the approval
  // sentence even when held, any other held plan shows none, and a plan that is neither gets the
  // promise to publish.
  const isPending = review.approval === 'pending'

  return (
    <div className="grid grid-cols-1 justify-items-start gap-2 border-b pb-2">
      {/* A plan that is held back promises nothing; the note above says what it waits for. */}
      {(isPending || !post.heldBy) && (
        <p className="text-small text-soft">{isPending ? texts.ifApproved : texts.promise}</p>
      )}
      <div className="flex w-full flex-wrap gap-2 max-md:*:flex-auto">
        <Button variant="outline" disabled={busy} onClick={() => schedule.setOpen(true)}>
          {texts.edit}
        </Button>
        <PublishNow />
      </div>
      <CancelPlan namesDraft />
      {desk === 'tarvik' && <PostToStores />}
    </div>
  )
}
