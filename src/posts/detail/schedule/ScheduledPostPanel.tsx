import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { CancelPlan } from './CancelPlan.tsx'
import { PublishNow } from './PublishNow.tsx'

const TEXTS = defineTexts({
  tr: {
    promise: 'Belirlenen gün ve saatte Pelora bağlı hesaplarında içeriği otomatik olarak yayına alacaktır.',
    edit: 'Planı Düzenle',
  },
  en: {
    promise:
      'On the chosen day and time, Pelora publishes the content to your connected accounts automatically.',
    edit: 'Edit schedule',
  },
})

/** What can be done with a plan. Its time and its targets stand beside the photo. */
export function ScheduledPostPanel() {
  const { stage, schedule, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  if (stage !== 'planned') return null

  return (
    <div className="grid grid-cols-1 justify-items-start gap-2 border-b pb-2">
      <p className="text-small text-soft">{texts.promise}</p>
      <div className="flex w-full flex-wrap gap-2 max-md:*:flex-auto">
        <Button variant="outline" disabled={busy} onClick={() => schedule.setOpen(true)}>
          {texts.edit}
        </Button>
        <PublishNow />
      </div>
      <CancelPlan namesDraft />
    </div>
  )
}
