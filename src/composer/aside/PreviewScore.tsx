/*
 * Shows the draft's image score with a line on how the score is made. That line depends on vision
 * being available and the medium being an image, while the card depends on a score alone, so a
 * score can appear without the line.
 */
import { useDraft } from '#composer/draft/draft-store.ts'
import { useVision } from '#composer/draft/use-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'

const ImageScoreCard = lazyPart(async () => (await import('#media/score/ImageScoreCard.tsx')).ImageScoreCard)

const TEXTS = defineTexts({
  tr: {
    busy: 'Puan yapay zekâ ile hesaplanıyor…',
    note: 'Puan; ışık, kontrast, renk, netlik ve kadraja yapay zekâ ile bakılarak verilir.',
  },
  en: {
    busy: 'AI is scoring the image…',
    note: 'AI scores the light, contrast, colour, sharpness and framing.',
  },
})

export function PreviewScore() {
  const texts = useTexts(TEXTS)
  const vision = useVision()
  const { visualScore, scoreBusy, mediaKind } = useDraft()
  // When both parts are absent the element has no children, and `empty:hidden` takes its margin
  // away too.
  return (
    <div className="mt-3 grid gap-4 empty:hidden">
      {vision && mediaKind === 'image' && (
        <p className="text-smallest text-soft">{scoreBusy ? texts.busy : texts.note}</p>
      )}
      {visualScore && <ImageScoreCard score={visualScore} />}
    </div>
  )
}
