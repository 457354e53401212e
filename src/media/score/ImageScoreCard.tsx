/*
 * Shows an image score as a card: the ring with the overall value and verdict, the two main
 * meters, then one meter per band. The card's own words follow the page's language, while the
 * verdict and bands arrive as finished Turkish text and are marked as such for screen readers.
 * Nothing is calculated here; the ring and meters derive their colours and lengths from the values
 * they are handed.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { ImageScore } from './image-score.ts'
import { ScoreMeter } from './ScoreMeter.tsx'
import { ScoreRing } from './ScoreRing.tsx'

/**
 * The inner label and hint are spread straight into ScoreMeter, so their keys must match its
 * props.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Görsel skor',
    subtitle: 'Sosyal medya ve ürün tanıtımı',
    social: { label: 'Sosyal medya', hint: 'Akışta durma gücü' },
    product: { label: 'Ürün tanıtımı', hint: 'Ürünün okunurluğu' },
  },
  en: {
    title: 'Image score',
    subtitle: 'Social media and product promotion',
    social: { label: 'Social media', hint: 'Stopping power in the feed' },
    product: { label: 'Product promotion', hint: 'How clearly the product reads' },
  },
})

interface ImageScoreCardProps {
  score: ImageScore
  /**
   * Leaves out the bands but keeps the ring, the verdict and both main meters.
   */
  compact?: boolean
  /** False in a sheet that has the same title. */
  titled?: boolean
}

/** The verdict and the bands are shown as the score brings them, in Turkish. */
export function ImageScoreCard({ score, compact = false, titled = true }: ImageScoreCardProps) {
  const texts = useTexts(TEXTS)
  // The two meters stand side by side once the card itself is 23rem wide, however wide the window
  // is.
  return (
    <div role="group" aria-label={texts.title} className="@container grid gap-4">
      <div className="flex flex-wrap items-start gap-x-4 gap-y-2">
        <ScoreRing value={score.overall} />
        <div className="flex-[1_1_10rem]">
          {titled && <p className="font-semibold">{texts.title}</p>}
          <p className="text-smallest text-soft">{texts.subtitle}</p>
          <p lang="tr" className="mt-1 text-small text-soft">
            {score.verdict}
          </p>
        </div>
      </div>
      <div className="grid gap-x-6 gap-y-3 @[23rem]:grid-cols-2">
        <ScoreMeter {...texts.social} value={score.social} />
        <ScoreMeter {...texts.product} value={score.product} />
      </div>
      {!compact && score.bands.length > 0 && (
        <ul lang="tr" className="grid gap-3 border-t pt-4">
          {score.bands.map(({ id, ...band }) => (
            <li key={id}>
              <ScoreMeter {...band} minor />
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
