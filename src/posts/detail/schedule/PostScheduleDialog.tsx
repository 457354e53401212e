import { defineTexts } from '#core/config/locale.ts'
import { Dialog, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '#core/ui/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { ScheduleForm } from './ScheduleForm.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Gönderi Planla (Otomatik Yayın)',
    description:
      'Belirlediğin gün ve saat geldiğinde Pelora gönderini seçtiğin platformlarda otomatik olarak yayınlar.',
  },
  en: {
    title: 'Schedule post (auto publish)',
    description:
      'When the day and time you set arrive, Pelora publishes your post on the platforms you picked.',
  },
})

export function PostScheduleDialog() {
  const { schedule } = usePostDetail()
  const texts = useTexts(TEXTS)
  return (
    <Dialog open={schedule.isOpen} onOpenChange={schedule.setOpen}>
      <DialogContent placement="bottom" className="max-w-xl">
        <DialogHeader>
          <DialogTitle>{texts.title}</DialogTitle>
          <DialogDescription className="text-small">{texts.description}</DialogDescription>
        </DialogHeader>
        <ScheduleForm />
      </DialogContent>
    </Dialog>
  )
}
