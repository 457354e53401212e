/*
 * Cancels the post's schedule and closes the plan's dialog from the action's callback. The label
 * is chosen before the click by what is live then, the toast afterwards by the post that comes
 * back, so the two can differ when something has gone out in between.
 */
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { usePostAction } from '#posts/detail/use-post-action.ts'
import { hasGoneOut } from '#posts/post.ts'

const TEXTS = defineTexts({
  tr: {
    cancel: 'Planı İptal Et',
    cancelToDraft: 'Planı İptal Et (Taslak)',
    drafted: 'Plan iptal edildi, taslaklara alındı',
    staysLive: 'Plan iptal edildi. Paylaşılmış olanlar yayında kalıyor.',
  },
  en: {
    cancel: 'Cancel schedule',
    cancelToDraft: 'Cancel schedule (draft)',
    drafted: 'Schedule cancelled, moved to drafts',
    staysLive: 'Schedule cancelled. What was already shared stays live.',
  },
})

/** A post that some platform has already does not become a draft, and nothing here says so. */
export function CancelPlan({ namesDraft }: { namesDraft?: boolean }) {
  const { live, schedule, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  // One live platform is enough to keep the draft out of the label, even with namesDraft set.
  const becomesDraft = live.length === 0
  // If no post comes back, the toast speaks of drafts.
  const { apply, isPending } = usePostAction((post) => {
    toast.success(post && hasGoneOut(post) ? texts.staysLive : texts.drafted)
    schedule.setOpen(false)
  })
  return (
    <WorkingButton
      variant="ghost"
      size="sm"
      working={isPending}
      disabled={busy}
      onClick={() => apply('cancel_schedule')}
    >
      {namesDraft && becomesDraft ? texts.cancelToDraft : texts.cancel}
    </WorkingButton>
  )
}
