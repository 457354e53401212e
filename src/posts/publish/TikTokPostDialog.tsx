import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '#core/ui/overlay/Dialog.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { TikTokPostForm, type TikTokPostFormProps } from './TikTokPostForm.tsx'

interface TikTokPostDialogProps extends TikTokPostFormProps {
  open: boolean
  onClose: () => void
}

/** TikTok wants these choices made for every video, so each opening starts with none. */
export function TikTokPostDialog({ open, onClose, ...form }: TikTokPostDialogProps) {
  const t = useDictionary()
  return (
    <Dialog open={open} onOpenChange={onClose}>
      <DialogContent className="scroll-pb-32">
        <DialogHeader>
          <DialogTitle>{t('share.tiktokPost')}</DialogTitle>
          <DialogDescription className="sr-only">{t('share.tiktokPrivacy')}</DialogDescription>
        </DialogHeader>
        <TikTokPostForm {...form} />
      </DialogContent>
    </Dialog>
  )
}
