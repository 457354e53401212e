import { expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostDirect, publishPostNow } from '#service/publishing/publish.ts'
import { switchApprovalRule } from '#service/team/review.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { copiesOf, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { savePostText, setPostOption } from './edit-post.ts'
import { readPost } from './read-post.ts'

const AT = '2099-01-01T07:00:00.000Z'

/** What a page sends that has read the post, or has not read it again since. */
const CALLS: Record<string, (actor: Actor, seen: Post) => unknown> = {
  'its text': (actor, seen) => savePostText(actor, { ...seen, caption: 'Börek 120 TL' }),
  'a plan': (actor, { id, edits }) =>
    applyPostAction(actor, { id, edits, action: 'schedule', scheduledAt: AT }),
  'a rejection': (actor, { id, edits }) => applyPostAction(actor, { id, edits, action: 'reject' }),
  '"publish now"': (actor, { id, edits }) => publishPostNow(actor, { id, edits }),
  'a share': async (actor, seen) => {
    const { results } = await publishPostDirect(actor, {
      ...seen,
      postId: seen.id,
      platforms: ['instagram'],
      caption: 'Börek 120 TL',
      noLocation: false,
      idempotencyKey: 'run:instagram',
    })
    // The reason stands in the platform's row, where the page tells it.
    if (!results[0]?.ok) throw new Error(results[0]?.message)
  },
}

test.for(Object.entries(CALLS))(
  '%s that arrives late brings nothing back, and repeated it passes',
  async ([, call]) => {
    const { shop, post } = await makeShopWithPost()
    const stored = () => readPost(shop.workspaceId, post.id)
    const seen = stored()
    savePostText(shop, { ...seen, caption: 'Börek 150 TL' })
    const corrected = stored()
    await expect((async () => call(shop, seen))()).rejects.toThrow('Gönderi bu arada değişti.')
    expect([stored(), copiesOf(shop)]).toEqual([corrected, []])

    await call(shop, corrected)
    const done = stored()
    await call(shop, corrected)
    expect(stored()).toEqual(done)
  },
)

test('only texts, time and accounts count; of a member’s late call the owner hears nothing', async () => {
  const { shop, post } = await makeShopWithPost({ status: 'approved' })
  const member = makeMember(shop)
  switchApprovalRule(shop, true)
  const seen = readPost(shop.workspaceId, post.id)
  setPostOption(shop, post.id, { alsoStory: true })
  expect(readPost(shop.workspaceId, post.id).edits).toBe(seen.edits)

  savePostText(shop, { ...seen, caption: 'Börek 150 TL' })
  await expect((async () => CALLS['a share']!(member, seen))()).rejects.toThrow('bu arada')
  expect(listNotifications(shop).items).toEqual([])
})
