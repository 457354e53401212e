import { useDraft } from '#composer/draft/draft-store.ts'
import { useVision } from '#composer/draft/use-shop.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ImageScoreCard } from '#media/score/ImageScoreCard.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Görsel skor',
    busy: 'Puan yapay zekâ ile hesaplanıyor…',
    note: 'Puan; ışık, kontrast, renk, netlik ve kadraja yapay zekâ ile bakılarak verilir.',
  },
  en: {
    title: 'Image score',
    busy: 'AI is scoring the image…',
    note: 'AI scores the light, contrast, colour, sharpness and framing.',
  },
})

export function ScoreSheet({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  const vision = useVision()
  const { visualScore, scoreBusy, mediaKind } = useDraft()
  if (!open) return null

  const byAi = vision && mediaKind === 'image'
  return (
    <Dialog title={texts.title} description={byAi && (scoreBusy ? texts.busy : texts.note)} onClose={onClose}>
      {visualScore ? <ImageScoreCard score={visualScore} /> : <Skeleton className="h-80" />}
    </Dialog>
  )
}
