/*
 * Checks that a page which read the post earlier cannot save its old text over a newer one,
 * whether the owner or a member sends it, while repeating the newer save changes nothing and
 * notifies nobody.
 */
import { expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { switchApprovalRule } from '#service/team/review.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import { savePostText, setPostOption } from './edit-post.ts'
import { readPost } from './read-post.ts'

test('a text that arrives late brings nothing back, repeated it passes, and no owner hears of it', async () => {
  const { shop, post } = await makeShopWithPost({ status: 'approved' })
  const member = makeMember(shop)
  switchApprovalRule(shop, true)
  const stored = () => readPost(shop.workspaceId, post.id)
  const save = (seen: Post, caption: string, by = shop) => savePostText(by, { ...seen, caption })
  const seen = stored()
  setPostOption(shop, post.id, { alsoStory: true })
  expect(stored().edits, 'Only texts, time and accounts count').toBe(seen.edits)

  save(seen, 'Börek 150 TL')
  const corrected = stored()
  for (const by of [shop, member])
    expect(() => save(seen, 'Börek 120 TL', by)).toThrow('Gönderi bu arada değişti.')
  // The edit count sent is as old as in the two refused saves, but the text equals the stored one,
  // so nothing changes and it counts as a repeat.
  save(seen, 'Börek 150 TL')
  expect(stored()).toEqual(corrected)
  expect(listNotifications(shop).items).toEqual([])
})
