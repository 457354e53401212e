/*
 * Puts a button on the page that opens a dialog of ready-made captions and hands the picked one to
 * the caller. The list itself is loaded through a dynamic import, with skeleton rows in its place
 * meanwhile. A pick passes through writeOver, together with the text already typed, before it
 * reaches the caller.
 */
import { BookOpen } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useWriteOver } from '#core/typed/use-write-over.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const CaptionChoices = lazyPart(async () => (await import('./CaptionChoices.tsx')).CaptionChoices)

const TEXTS = defineTexts({
  tr: {
    title: 'Hazır metinler',
    description: 'Bir amaç seç, sonra kullanmak istediğin metne dokun. Sonra düzenleyebilirsin.',
  },
  en: {
    title: 'Caption library',
    description: 'Pick a purpose, then tap a caption to use it. You can edit it after.',
  },
})

interface CaptionLibraryProps {
  /** What the caption takes the place of. */
  typed: string
  /** Gets the caption with the names filled in. */
  onPick: (caption: string) => void
  product: string
  business?: string
  disabled?: boolean
}

export function CaptionLibrary({ typed, onPick, product, business, disabled }: CaptionLibraryProps) {
  const texts = useTexts(TEXTS)
  const writeOver = useWriteOver()
  const [open, setOpen] = useState(false)
  // Held here and not in the list, which goes away with the dialog. Opening the dialog again
  // therefore shows the purpose chosen last.
  const [purposeId, setPurposeId] = useState<string>()

  // Closes the dialog first, then gives writeOver the old text, the new one and onPick as the way
  // to deliver it.
  function pick(caption: string) {
    setOpen(false)
    writeOver(typed, caption, onPick)
  }

  return (
    <>
      <Button variant="ghost" size="sm" disabled={disabled} onClick={() => setOpen(true)}>
        <BookOpen className="max-sm:hidden" />
        {texts.title}
      </Button>
      {open && (
        <Dialog title={texts.title} description={texts.description} onClose={() => setOpen(false)}>
          <CaptionChoices
            {...{ product, business, purposeId }}
            onPurpose={setPurposeId}
            onPick={pick}
            fallback={<RowsSkeleton rows={6} />}
          />
        </Dialog>
      )}
    </>
  )
}
