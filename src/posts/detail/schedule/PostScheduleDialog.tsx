/*
 * Shows the plan's form in a dialog while the shared schedule state is open. The form is a lazy
 * part with its own import, and a skeleton of fixed height stands in for it until it is loaded.
 */
import { useEffect } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const ScheduleForm = lazyPart(async () => (await import('./ScheduleForm.tsx')).ScheduleForm)

const TEXTS = defineTexts({
  tr: { title: 'Gönderi Planla', kind: '(Otomatik Yayın)' },
  en: { title: 'Schedule post', kind: '(auto publish)' },
})

export function PostScheduleDialog() {
  const { schedule } = usePostDetail()
  const texts = useTexts(TEXTS)
  // Starts loading the form on mount, before anybody opens the dialog. As a hook it has to stay
  // above the early return.
  useEffect(() => ScheduleForm.preload(), [])
  if (!schedule.isOpen) return null
  return (
    <Dialog
      title={
        <>
          {texts.title}{' '}
          <span className="inline-block font-sans text-smallest tracking-normal text-soft">{texts.kind}</span>
        </>
      }
      className="md:max-w-xl"
      onClose={() => schedule.setOpen(false)}
    >
      <ScheduleForm fallback={<Skeleton className="h-128" />} />
    </Dialog>
  )
}
