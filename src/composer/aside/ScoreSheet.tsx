/*
 * Shows the image score in a dialog and offers to raise it. Starting the boost runs it while this
 * dialog stays up; once there is a preview, a second dialog takes its place. From there the person
 * either applies the result or goes back to the score. The boost's state lives in its own hook,
 * and the score comes from the draft.
 */
import { Sparkles } from 'lucide-react'
import { BoostPreviewDialog } from '#composer/boost/BoostPreviewDialog.tsx'
import { useScoreBoost } from '#composer/boost/use-score-boost.ts'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { useVision } from '#composer/draft/use-vision.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ImageScoreCard } from '#media/score/ImageScoreCard.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Görsel skor',
    busy: 'Puan yapay zekâ ile hesaplanıyor…',
    note: 'Puan; ışık, kontrast, renk, netlik ve kadraja yapay zekâ ile bakılarak verilir.',
    boost: 'Görsel puanını artır',
    boosting: 'Analiz Ediliyor & İyileştiriliyor…',
  },
  en: {
    title: 'Image score',
    busy: 'AI is scoring the image…',
    note: 'AI scores the light, contrast, colour, sharpness and framing.',
    boost: 'Raise image score',
    boosting: 'Analysing & Improving…',
  },
})

export function ScoreSheet({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  const vision = useVision()
  const { visualScore, scoreBusy, mediaKind, photo, previewImage } = useWordlessDraft()
  const boost = useScoreBoost()
  // Must stay below the hooks: returning earlier would change their number between renders.
  if (!open) return null

  // Applying ends the boost and closes the sheet. Closing the preview calls `discard` alone, so
  // the sheet stays open.
  function finish() {
    boost.discard()
    onClose()
  }

  if (boost.preview)
    return <BoostPreviewDialog preview={boost.preview} onApplied={finish} onClose={boost.discard} />

  // When this is false the description is false too, so a score that was not made by AI is not
  // credited to it.
  const byAi = vision && mediaKind === 'image'
  return (
    <Dialog
      title={texts.title}
      description={byAi && (scoreBusy ? texts.busy : texts.note)}
      onClose={onClose}
      foot={
        photo &&
        previewImage && (
          <WorkingButton
            className="w-full"
            working={boost.isRunning}
            workingLabel={texts.boosting}
            onClick={() => void boost.start()}
          >
            <Sparkles />
            {texts.boost}
          </WorkingButton>
        )
      }
    >
      {visualScore ? <ImageScoreCard score={visualScore} titled={false} /> : <Skeleton className="h-80" />}
    </Dialog>
  )
}
