/*
 * A dialog in which the photo can be dragged within its frame. It shares the draft store with the
 * rest of the composer and keeps no crop of its own, so closing it has nothing to save or undo.
 */
import type { CSSProperties } from 'react'
import { useDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { frameName } from './frame-line.ts'
import { FramedPhoto } from './FramedPhoto.tsx'

const TEXTS = defineTexts({
  tr: { title: 'Kadrajı ayarla', drag: 'Sürükle', done: 'Bitti' },
  en: { title: 'Adjust the crop', drag: 'Drag', done: 'Done' },
})

/** Only here does a finger move the photo: on the page it scrolls. */
export function CropSheet({ open, onClose }: ToolSheetProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const draft = useDraft()
  // Comes after the hooks, which must run in the same order whether the sheet is open or not.
  if (!open) return null

  // The stage gets its shape from this size: 1080 by 1350 would give a ratio of 0.8.
  const { width, height } = frameOf(draft).size
  return (
    <Dialog
      title={texts.title}
      description={`${texts.drag} · ${frameName(draft, locale)}`}
      onClose={onClose}
      foot={<Button onClick={onClose}>{texts.done}</Button>}
    >
      <div className="crop-stage" style={{ '--ratio': width / height } as CSSProperties}>
        <FramedPhoto alt={draft.productName} movable />
      </div>
    </Dialog>
  )
}
