/*
 * Guides the user through designing a post in Canva and bringing the exported file back. Nothing
 * is exchanged with Canva itself: the page opens in a new tab, and the downloaded file is picked
 * by hand and enters the composer by the same path as a photo.
 */
import { ExternalLink } from 'lucide-react'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Arrow } from '#core/ui/Arrow.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'

const DESIGN_PAGE = 'https://www.canva.com/create/instagram-posts/'

/**
 * The download step is split into three pieces so that an arrow can be drawn between them; both
 * languages need all three, in this order.
 */
const TEXTS = defineTexts({
  tr: {
    title: "Canva'dan tasarım getir",
    description: 'Üç adım, ücretsiz.',
    design: "Gönderini Canva'da tasarla.",
    open: "Canva'yı aç",
    download: ["Canva'da: Paylaş", 'İndir', 'PNG ya da JPG.'],
    pick: 'İndirdiğin dosyayı aşağıdan seç.',
    choose: 'Canva dosyasını seç',
  },
  en: {
    title: 'Bring a design from Canva',
    description: 'Three steps, free.',
    design: 'Design your post in Canva.',
    open: 'Open Canva',
    download: ['In Canva: Share', 'Download', 'PNG or JPG.'],
    pick: 'Pick the downloaded file below.',
    choose: 'Choose the Canva file',
  },
})

/**
 * The early return stands after the hook, which has to run in closed renders too.
 */
export function CanvaDialog({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  if (!open) return null

  // The dialog closes first, without waiting for the file to be handled. The promise is returned
  // so that FileButton receives it, and isDesign marks the file as a finished design.
  function take(file: File) {
    onClose()
    return handlePhotoFile(file, { isDesign: true })
  }

  return (
    <Dialog
      title={texts.title}
      description={texts.description}
      onClose={onClose}
      foot={
        <FileButton accept={IMAGE_ACCEPT_TYPES} className="w-full" onFile={take}>
          {texts.choose}
        </FileButton>
      }
    >
      <ol className="grid list-decimal gap-3 pl-6">
        <li>
          {texts.design}{' '}
          <a
            href={DESIGN_PAGE}
            target="_blank"
            rel="noreferrer"
            className="ui-link inline-flex items-center gap-1"
          >
            {texts.open}
            <ExternalLink className="size-4" />
          </a>
        </li>
        <li>
          {texts.download[0]} <Arrow /> {texts.download[1]} <Arrow /> {texts.download[2]}
        </li>
        <li>{texts.pick}</li>
      </ol>
    </Dialog>
  )
}
