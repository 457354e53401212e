import { Link } from '@tanstack/react-router'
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
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from './post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Paylaşılmadı',
    description: 'Aynı görselle yeni metin üret veya baştan oluştur.',
    again: 'Tekrar oluştur',
    startOver: 'Yeni fotoğrafla başla',
  },
  en: {
    title: 'Not shared',
    description: 'Generate new text for the same image, or start over.',
    again: 'Generate again',
    startOver: 'Start with a new photo',
  },
})

interface PostRejectedDialogProps {
  open: boolean
  onOpenChange: (open: boolean) => void
}

export function PostRejectedDialog({ open, onOpenChange }: PostRejectedDialogProps) {
  const { textActions } = usePostDetail()
  const texts = useTexts(TEXTS)

  async function generateAgain() {
    if (await textActions.rewrite()) onOpenChange(false)
  }

  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{texts.title}</DialogTitle>
          <DialogDescription>{texts.description}</DialogDescription>
        </DialogHeader>
        <DialogFooter>
          <Button asChild variant="outline">
            <Link to="/create">{texts.startOver}</Link>
          </Button>
          <WorkingButton working={textActions.saving || textActions.rewriting} onClick={generateAgain}>
            {texts.again}
          </WorkingButton>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
