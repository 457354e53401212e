/*
 * Runs publishOnX against a made-up shop and checks the answer together with what is stored
 * afterwards: posts, copies on the platform and pictures. The tests cover the order of pictures,
 * retries, refusals, an expired connection and the approval rule. A refusal has to leave the shop
 * empty, which most of them check through one helper.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Actor } from '#service/accounts/actor.ts'
import { saveShareCredit } from '#service/business/share-credit.ts'
import { findConnection } from '#service/connections/connections.ts'
import { listDiscoverPosts } from '#service/discover/discover.ts'
import { assets, findAsset } from '#service/media/assets.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { listPosts } from '#service/posts/posts.ts'
import { repostToPlatforms } from '#service/publishing/publish.ts'
import { copyUrl, picturesOf } from '#service/sandbox/copies.ts'
import { storeApprovalRule } from '#service/team/approval-rule.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { jpegOf } from '#tests/kit/make-post.ts'
import { copiesOf, link } from '#tests/kit/make-shop.ts'
import { publishOnX } from './publish-on-x.ts'

// The retry test replaces Date; this restores it even when that test fails halfway.
afterEach(() => vi.useRealTimers())

/** Pictures of 20, 21, 22… bytes, so that their order can be told. */
const pictures = (count: number) =>
  Array.from({ length: count }, (_, index) => jpegOf({ width: 1, height: 1 }, 20 + index))

function shopOnX(): Actor {
  const shop = makeActor()
  link(shop, 'x')
  return shop
}

/**
 * Whatever a publishing can leave behind, in one list, so that a single comparison with [] covers
 * posts, copies and stored pictures.
 */
const leftOf = (shop: Actor) => [
  ...listPosts(shop.workspaceId),
  ...copiesOf(shop),
  ...assets.list(shop.workspaceId),
]

test('four pictures reach X in their order, and all go with the post', async () => {
  const shop = shopOnX()
  const text = 'Bugün vitrinde:\n\nFıstıklı baklava, limonlu kek ve sıcacık simit'
  // With the credit switched on, the copy must still hold the bare text.
  saveShareCredit(shop, { enabled: true, instagram: false })
  const answer = await publishOnX(shop, { text: ` ${text}\n`, images: pictures(4) })

  const [copy] = copiesOf(shop)
  expect(answer).toEqual({ ok: true, url: copyUrl(copy!.id) })
  expect(copy!.text).toBe(text)
  // The sizes stand for the positions: 20 is the first picture sent, 23 the last.
  expect(picturesOf(copy!).map((id) => findAsset(shop.workspaceId, id)?.size)).toEqual([20, 21, 22, 23])
  const [post] = listPosts(shop.workspaceId)
  // The name has 34 characters with its ellipsis. The next word, "limonlu", would make it 42, over
  // the limit of 40.
  expect(post).toMatchObject({ status: 'published', productName: 'Bugün vitrinde: Fıstıklı baklava,…' })

  await deletePost(shop, post!.id)
  expect(leftOf(shop)).toEqual([])
})

test('text alone stays out of Explore, and goes on only to where no picture is needed', async () => {
  const shop = shopOnX()
  link(shop, 'instagram')
  link(shop, 'facebook')
  await publishOnX(shop, { text: 'Yarın kapalıyız.', images: [] })
  const postId = listPosts(shop.workspaceId)[0]!.id

  const { results } = await repostToPlatforms(shop, { postId, platforms: ['instagram', 'facebook'] })
  expect(results).toMatchObject([
    { ok: false, message: 'Instagram görselsiz gönderi kabul etmez.' },
    { ok: true },
  ])
  // One copy is on X and one on Facebook; the refused Instagram left none.
  expect(copiesOf(shop).map(picturesOf)).toEqual([[], []])
  expect(listDiscoverPosts(shop.workspaceId, { group: 'other' }).items.filter(({ isOwn }) => isOwn)).toEqual(
    [],
  )
})

test('sent again, at once or later, it gets the first answer: for ten minutes, and while the post is there', async () => {
  // Just Date is faked, so real timers and the storing of pictures go on as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  const shop = shopOnX()
  const send = () => publishOnX(shop, { text: 'Simitler çıktı.', images: pictures(2) })
  // The second call comes while the first is still storing its pictures, so it has to join the
  // promise under way.
  const [first, second] = await Promise.all([send(), send()])
  vi.advanceTimersByTime(9 * 60_000)
  // Nine minutes later nothing is under way any more; now the stored post is what identifies the
  // retry.
  expect([second, await send()]).toEqual([first, first])
  expect(copiesOf(shop)).toHaveLength(1)

  await deletePost(shop, listPosts(shop.workspaceId)[0]!.id)
  // Once its post is deleted, the same request counts as new.
  expect(await send()).not.toEqual(first)
  // That new post is now exactly ten minutes old, which is no longer within the time, so the next
  // call makes another.
  vi.advanceTimersByTime(10 * 60_000)
  await send()
  // The very first copy went with its deleted post; the two later ones remain.
  expect(copiesOf(shop)).toHaveLength(2)
})

// The limits are missed by the least possible: 281 characters, and 141 emoji that count two each,
// 282 in all. The unreadable picture follows a good one, to show that the good one is not stored
// either.
test.for([
  ['281 characters', { text: 'a'.repeat(281) }, '280 karakteri aşıyor'],
  ['141 emoji', { text: '🥐'.repeat(141) }, '280 karakteri aşıyor'],
  ['blanks', { text: '   ' }, 'Önce bir metin yaz'],
  ['five pictures', { images: pictures(5) }, 'En fazla 4 görsel'],
  ['a picture that is none', { images: [...pictures(1), 'data:image/jpeg;base64,AAAA'] }, 'Görsel okunamadı'],
] as const)('%s: refused, and nothing is left', async ([, changes, words]) => {
  const shop = shopOnX()
  // The defaults are valid, so a row fails for its own change alone.
  const { text, images } = { text: 'Simit', images: pictures(1), ...changes }
  expect(await publishOnX(shop, { text, images: [...images] })).toEqual({
    ok: false,
    message: expect.stringContaining(words),
  })
  expect(leftOf(shop)).toEqual([])
})

test('an expired connection is told and marked, and the same post goes out once it is renewed', async () => {
  const shop = makeActor()
  const request = { text: 'Simitler çıktı.', images: pictures(2) }
  link(shop, 'x', { tokenExpiresAt: '2020-01-01T00:00:00.000Z' })
  expect(await publishOnX(shop, request)).toEqual({
    ok: false,
    message: expect.stringContaining('süresi doldu'),
  })
  expect(leftOf(shop)).toEqual([])
  // The mark outlives the failed post, so the shop can be asked to connect again.
  expect(findConnection(shop.workspaceId, 'x')?.needsReconnect).toBe(true)

  link(shop, 'x')
  // The failed post was deleted, so this is a fresh publishing and not a retry of the failure.
  expect(await publishOnX(shop, request)).toMatchObject({ ok: true })
})

test('a member publishes only while the approval rule is off', async () => {
  const shop = shopOnX()
  const member = makeMember(shop, 'approver')
  storeApprovalRule(shop.workspaceId, true)
  expect(await publishOnX(member, { text: 'Simit', images: [] })).toMatchObject({ ok: false })
  expect(leftOf(shop)).toEqual([])
  storeApprovalRule(shop.workspaceId, false)
  // Not awaited on purpose: the call passes its first check of the right and then waits for the
  // picture, and the rule changes in between. The second check, at delivery, has to refuse it.
  const sending = publishOnX(member, { text: 'Simit', images: pictures(1) })
  storeApprovalRule(shop.workspaceId, true)
  expect(await sending, 'switched on while the picture was stored').toMatchObject({ ok: false })
  storeApprovalRule(shop.workspaceId, false)
  expect(await publishOnX(member, { text: 'Simit', images: [] })).toMatchObject({ ok: true })
})
