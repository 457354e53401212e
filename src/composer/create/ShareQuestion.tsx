import { defineTexts } from '#core/config/locale.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Paylaşılsın mı?',
    body: 'Taslak hazırlanır; onaylamadan hiçbir yere gitmez.',
    share: 'Paylaş',
  },
  en: {
    title: 'Share this post?',
    body: 'A draft is made; nothing goes out before you approve it.',
    share: 'Share',
  },
})

export function ShareQuestion({ onClose, onShare }: { onClose: () => void; onShare: () => void }) {
  const texts = useTexts(TEXTS)
  return (
    <ConfirmDialog
      title={texts.title}
      description={texts.body}
      confirmLabel={texts.share}
      onConfirm={onShare}
      onClose={onClose}
    />
  )
}
