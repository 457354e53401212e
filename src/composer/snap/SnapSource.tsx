/*
 * Collects what a draft is made from. A file from the camera or the gallery goes to the shared
 * photo intake and comes back only through the `photo` prop. Words are typed or spoken in a dialog
 * and reach the parent when they are submitted, after which they are shown under the buttons.
 */
import { Camera, Image, Mic } from 'lucide-react'
import { useState } from 'react'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { SpeechDialog } from '#composer/voice/SpeechDialog.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'

const TEXTS = defineTexts({
  tr: {
    photo: 'Ürünün fotoğrafı',
    camera: 'Kamera',
    gallery: 'Galeri',
    microphone: 'Mikrofon',
    description:
      'Ürünü anlatın veya yazın. Metin Snap’e gider; bu pencerede ayrı bir yapay zekâ çağrısı yapılmaz.',
    use: 'Metni kullan',
  },
  en: {
    photo: 'The product’s photo',
    camera: 'Camera',
    gallery: 'Gallery',
    microphone: 'Microphone',
    description:
      'Describe or type the product. The text goes to Snap; this window makes no separate AI call.',
    use: 'Use the text',
  },
})

interface SnapSourceProps {
  /**
   * With null, the picture is left out and the buttons stay.
   */
  photo: string | null
  spoken: string
  /**
   * Called on submitting the dialog, not on each change of its text.
   */
  onSpoken: (text: string) => void
}

/** The photo and the words that a draft is made from. A photo picked here becomes the post's photo too. */
export function SnapSource({ photo, spoken, onSpoken }: SnapSourceProps) {
  const texts = useTexts(TEXTS)
  const [isSpeaking, setSpeaking] = useState(false)
  // The dialog's text before it is submitted. It lives here because the dialog is unmounted on
  // closing: whoever closes it and opens it again finds the words still there.
  const [text, setText] = useState(spoken)

  // Nothing waits for the intake, so the buttons stay usable meanwhile.
  const pick = (file: File) => void handlePhotoFile(file)

  // The only way from the dialog to the parent. Closing the dialog otherwise leaves `spoken` as it
  // was.
  function takeText(said: string) {
    onSpoken(said)
    setSpeaking(false)
  }

  // Both file buttons share one handler and differ in `capture`, which asks a phone for its rear
  // camera instead of its files.
  return (
    <>
      <div className="flex flex-wrap items-start gap-4">
        {photo && (
          <img src={photo} alt={texts.photo} width={120} height={148} className="h-37 rounded object-cover" />
        )}
        <div className="grid flex-[1_1_10rem] grid-cols-1 gap-2">
          <FileButton variant="outline" accept={IMAGE_ACCEPT_TYPES} capture="environment" onFile={pick}>
            <Camera />
            {texts.camera}
          </FileButton>
          <FileButton variant="outline" accept={IMAGE_ACCEPT_TYPES} onFile={pick}>
            <Image />
            {texts.gallery}
          </FileButton>
          <Button variant="outline" onClick={() => setSpeaking(true)}>
            <Mic />
            {texts.microphone}
          </Button>
        </div>
      </div>
      {spoken && (
        <p lang="tr" className="text-small wrap-anywhere">
          Söylenen: {spoken}
        </p>
      )}
      {isSpeaking && (
        <SpeechDialog
          description={texts.description}
          submitLabel={texts.use}
          text={text}
          onText={setText}
          onSubmit={takeText}
          onClose={() => setSpeaking(false)}
        />
      )}
    </>
  )
}
