/*
 * Asks what should follow a rejection, in a centred dialog with two ways on: starting over, or
 * generating again, which also closes the dialog when it is done.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { GenerateAgain, StartOver } from './AfterRejection.tsx'

/**
 * These keys are spread onto Dialog as its props, so they have to keep the names that it expects.
 */
const TEXTS = defineTexts({
  tr: { title: 'Paylaşılmadı', description: 'Aynı görselle yeni metin üret veya baştan oluştur.' },
  en: { title: 'Not shared', description: 'Generate new text for the same image, or start over.' },
})

export function PostRejectedDialog({ onClose }: { onClose: () => void }) {
  return (
    <Dialog
      {...useTexts(TEXTS)}
      placement="center"
      onClose={onClose}
      foot={
        <>
          <StartOver />
          <GenerateAgain onDone={onClose} />
        </>
      }
    />
  )
}
