/*
 * Shows the stored score of the post, or measures the processed image in the browser when there is
 * none.
 */
import { useEffect, useState } from 'react'
import type { ImageScore } from '#media/score/image-score.ts'
import { ImageScoreCard } from '#media/score/ImageScoreCard.tsx'
import { whenSettled } from '#media/worker/when-settled.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

/** A post that came without a score is measured here; when that fails, there is no card. */
export function PostScore() {
  const { visualScore, processedImage } = usePostDetail().post
  const [measured, setMeasured] = useState<ImageScore | null>(null)
  // Falsy when a score is stored, which makes the effect stop before it loads the scoring code.
  const unscored = visualScore ? '' : processedImage

  useEffect(() => {
    if (!unscored) return
    return whenSettled(async (isCurrent) => {
      const { scoreImageUrl } = await import('#media/score/score-image.ts')
      const score = await scoreImageUrl(unscored)
      // Measuring takes time, so a result is kept only if its run is still the current one.
      if (isCurrent()) setMeasured(score)
    })
  }, [unscored])

  const score = visualScore ?? measured
  if (!score) return null
  return (
    <div className="min-w-0 flex-[1_1_15rem] pt-2">
      <ImageScoreCard score={score} />
    </div>
  )
}
