/*
 * Exercises review cards from the sent form to the stored records, with each case in a shop of its
 * own. Two of the cases list the shop's posts afterwards, where the one-element array also proves
 * that no second draft is there. The picture fixtures are real data URLs, because an image that
 * cannot be read is refused.
 */
import { expect, test } from 'vitest'
import { assets } from '#service/media/assets.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { switchApprovalRule } from '#service/team/review.ts'
import { recordsOf } from '#tests/kit/handed-data.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { photoDataUrl } from '#tests/kit/photos.ts'
import { regenerateCaption } from './edit-post.ts'
import { listPosts } from './posts.ts'
import { addReviewCardDraft } from './review-card.ts'

const review = {
  text: 'Simitler sıcacıktı',
  author: 'Elif Karaca',
  stars: 5,
  image: photoDataUrl('quarters.jpg'),
  thumbnail: photoDataUrl('quarters.png'),
}

test('a review is one square draft, however often it is sent, and its surname is stored nowhere', async () => {
  const shop = makeActor()
  // Both calls start before either has finished, so the key of the card has to hold against a race
  // and not just against a repeat.
  await Promise.all([addReviewCardDraft(shop, review), addReviewCardDraft(shop, review)])
  const { postId } = await addReviewCardDraft(shop, { ...review, stars: 4 })
  await expect(regenerateCaption(shop, postId)).rejects.toThrow('müşterinin sözleri')

  expect(listPosts(shop.workspaceId)).toMatchObject([
    { status: 'review', igFormat: 'square', caption: '★★★★\n“Simitler sıcacıktı”\n— Elif' },
  ])
  // One picture and one thumbnail: the copies that came with the repeated and the replaced card
  // are gone.
  expect(assets.count(shop.workspaceId)).toBe(2)
  expect(JSON.stringify(recordsOf(shop.workspaceId))).not.toContain('Karaca')
})

test('a member who corrects a card does not replace the draft whose approved plan they have stopped', async () => {
  const shop = makeActor()
  const member = makeMember(shop)
  switchApprovalRule(shop, true)
  const { postId: id } = await addReviewCardDraft(shop, review)
  applyPostAction(shop, { id, action: 'schedule', scheduledAt: '2099-01-01T07:00:00.000Z' })
  applyPostAction(member, { id, action: 'cancel_schedule' })
  // The refusal must come before the new draft is made, which leaves the five-star caption in
  // place.
  await expect(addReviewCardDraft(member, { ...review, stars: 4 })).rejects.toThrow('yalnızca işletme sahibi')
  expect(listPosts(shop.workspaceId)).toMatchObject([{ id, caption: expect.stringContaining('★★★★★') }])
})

// The first fault leaves too little text, the second an image that cannot be decoded.
test.each([{ text: '<<<>>>' }, { image: 'data:image/jpeg;base64,AAAA' }])(
  '%o leaves nothing',
  async (fault) => {
    const shop = makeActor()
    await expect(addReviewCardDraft(shop, { ...review, ...fault })).rejects.toThrow(/en az 5|okunamadı/)
    expect(recordsOf(shop.workspaceId)).toEqual({})
  },
)
