import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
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

export function PostRejectedDialog({ onClose }: { onClose: () => void }) {
  const { textActions } = usePostDetail()
  const texts = useTexts(TEXTS)

  async function generateAgain() {
    if (await textActions.rewrite()) onClose()
  }

  return (
    <Dialog
      placement="center"
      title={texts.title}
      description={texts.description}
      onClose={onClose}
      foot={
        <>
          <Button asChild variant="outline">
            <Link to="/create">{texts.startOver}</Link>
          </Button>
          <WorkingButton working={textActions.saving || textActions.rewriting} onClick={generateAgain}>
            {texts.again}
          </WorkingButton>
        </>
      }
    />
  )
}
