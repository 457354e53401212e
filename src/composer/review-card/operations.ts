/*
 * Server call that stores a drawn review card as a draft. It requires a signed-in user, checks the
 * text lengths and the form of the pictures, and passes the data on with the actor.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { addReviewCardDraft } from '#service/posts/review-card.ts'
import { AUTHOR_MAX, REVIEW_MAX } from './review-card.ts'

const picture = z.string().startsWith('data:')

export const createReviewCardDraft = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        text: z.string().max(REVIEW_MAX),
        author: z.string().max(AUTHOR_MAX),
        stars: z.number(),
        image: picture,
        thumbnail: picture.optional(),
      }),
    ),
  )
  .handler(({ context, data }) => addReviewCardDraft(context.actor, data))

export const takeFiles = [createReviewCardDraft]
