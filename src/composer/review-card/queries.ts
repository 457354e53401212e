/*
 * Makes a review card draft in one mutation: the typed fields are cleaned, the card is drawn
 * twice, and both pictures are sent along with the cleaned review.
 */
import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { drawReviewCard } from './draw-review-card.ts'
import { createReviewCardDraft } from './operations.ts'
import { normalizeReview, REVIEW_TOO_SHORT } from './review-card.ts'

/** Lists show a post upright, which would cut the ends of a square card's lines. */
const TILE = { width: 400, height: 500 }

export const createReviewCardMutation = () =>
  mutationOptions({
    async mutationFn({ text, author, stars }: { text: string; author: string; stars: string }) {
      const review = normalizeReview(text, author, stars)
      if (!review) throw new Error(REVIEW_TOO_SHORT.tr)
      // On the tile the square card is scaled to 400 wide and centred, which leaves (500 − 400) /
      // 2 = 50 pixels above and below.
      const pictures = { image: drawReviewCard(review), thumbnail: drawReviewCard(review, TILE) }
      return createReviewCardDraft({ data: { ...review, ...pictures } })
    },
    meta: { changes: ['posts'] },
    retry: retryIfLost,
  })
