import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Paylaşılsın mı?',
    body: 'Taslak hazırlanır; onaylamadan hiçbir yere gitmez.',
    cancel: 'Vazgeç',
    share: 'Paylaş',
  },
  en: {
    title: 'Share this post?',
    body: 'A draft is made; nothing goes out before you approve it.',
    cancel: 'Cancel',
    share: 'Share',
  },
})

export function ShareQuestion({ onCancel, onShare }: { onCancel: () => void; onShare: () => void }) {
  const texts = useTexts(TEXTS)
  return (
    <Dialog open onOpenChange={onCancel}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{texts.title}</DialogTitle>
          <DialogDescription>{texts.body}</DialogDescription>
        </DialogHeader>
        <DialogFooter>
          <Button variant="outline" onClick={onCancel}>
            {texts.cancel}
          </Button>
          <Button onClick={onShare}>{texts.share}</Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
