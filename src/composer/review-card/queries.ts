import { mutationOptions } from '@tanstack/react-query'
import { drawReviewCard } from './draw-review-card.ts'
import { createReviewCardDraft } from './operations.ts'
import { normalizeReview, REVIEW_TOO_SHORT } from './review-card.ts'

export const createReviewCardMutation = () =>
  mutationOptions({
    async mutationFn({ text, author, stars }: { text: string; author: string; stars: string }) {
      const review = normalizeReview(text, author, stars)
      if (!review) throw new Error(REVIEW_TOO_SHORT.tr)
      return createReviewCardDraft({ data: { ...review, image: drawReviewCard(review) } })
    },
    meta: { changes: ['posts'] },
  })
