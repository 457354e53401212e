import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { TikTokPostForm, type TikTokPostFormProps } from './TikTokPostForm.tsx'

interface TikTokPostDialogProps extends TikTokPostFormProps {
  open: boolean
  onClose: () => void
}

/** TikTok wants these choices made for every video, so each opening starts with none. */
export function TikTokPostDialog({ open, onClose, ...form }: TikTokPostDialogProps) {
  const t = useDictionary()
  if (!open) return null
  return (
    <Dialog title={t('share.tiktokPost')} onClose={onClose}>
      <TikTokPostForm {...form} />
    </Dialog>
  )
}
