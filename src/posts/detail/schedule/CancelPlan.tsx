import type { ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { usePostAction } from '#posts/detail/use-post-action.ts'

const CANCELLED = defineTexts({
  tr: 'Plan iptal edildi, taslaklara alındı',
  en: 'Schedule cancelled, moved to drafts',
})

export function CancelPlan({ children }: { children: ReactNode }) {
  const { schedule, busy } = usePostDetail()
  const cancelled = useTexts(CANCELLED)
  const { apply, isPending } = usePostAction(() => {
    toast.success(cancelled)
    schedule.setOpen(false)
  })
  return (
    <WorkingButton
      variant="ghost"
      size="sm"
      working={isPending}
      disabled={busy}
      onClick={() => apply({ action: 'cancel_schedule' })}
    >
      {children}
    </WorkingButton>
  )
}
