/*
 * Turns a customer's review into a square picture draft, refusing a text that is too short or a
 * picture that fails its check before anything is deleted or added. The draft is found again by a
 * key of first name and text. Stars are left out of that key, so a changed rating leads back to
 * the same draft.
 */
import {
  firstNameOf,
  normalizeReview,
  REVIEW_TOO_SHORT,
  type ReviewCardInput,
  reviewCaption,
} from '#composer/review-card/review-card.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { deletePost } from './delete-post.ts'
import { findDraft } from './drafts.ts'
import { addPictureDraft } from './picture-draft.ts'
import { checkPicture } from './pictures.ts'

const TITLE = { tr: 'Müşteri yorumu', en: 'Customer review' }

const withoutStars = (caption: string) => caption.replace(/^★+/, '')

export async function addReviewCardDraft(
  actor: Actor,
  { text, author, stars, image, thumbnail = image }: ReviewCardInput & { image: string; thumbnail?: string },
): Promise<{ postId: string }> {
  const review = normalizeReview(text, author, stars)
  if (!review) throw new Refusal(REVIEW_TOO_SHORT)
  for (const picture of [image, thumbnail]) checkPicture(actor.workspaceId, picture, 'variant')
  const caption = reviewCaption(review)
  const key = `review-card/${firstNameOf(review.author)}/${review.text}`

  // Made again with other stars, the card takes the place of its draft, unless somebody has worked on that.
  const known = findDraft(actor.workspaceId, key)
  // Captions that differ in their leading stars alone are a correction: five stars against four
  // over the same words. An edited wording fails this test, and its draft is not deleted.
  const isCorrection =
    known?.caption !== caption && withoutStars(known?.caption ?? '') === withoutStars(caption)
  // Awaited first, so a refused deletion stops the new draft too.
  if (known?.status === 'review' && isCorrection) await deletePost(actor, known.id)

  const post = await addPictureDraft(
    actor,
    { key, title: TITLE[actor.locale], caption, igFormat: 'square' },
    image,
    thumbnail,
  )
  return { postId: post.id }
}
