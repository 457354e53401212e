import { useEffect, useState } from 'react'
import type { ImageScore } from '#media/score/image-score.ts'
import { whenSettled } from '#media/worker/when-settled.ts'
import type { Post } from '#posts/post.ts'

/** A post that came without a score is measured here; when that fails, there is none. */
export function useImageScore({ visualScore, processedImage }: Post): ImageScore | null {
  const [measured, setMeasured] = useState<ImageScore | null>(null)
  const unscored = visualScore ? '' : processedImage

  useEffect(() => {
    if (!unscored) return
    return whenSettled(async (isCurrent) => {
      const { scoreImageUrl } = await import('#media/score/score-image.ts')
      const score = await scoreImageUrl(unscored)
      if (isCurrent()) setMeasured(score)
    })
  }, [unscored])

  return visualScore ?? measured
}
