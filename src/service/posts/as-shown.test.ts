/*
 * Checks that a press sends out nothing but what its page has shown. `shownOf` sums up the post as
 * it was read, the press carries that along, and it is refused once the stored post would give an
 * account something else. The first test pairs the ways to press in `CALLS` with the changes in
 * `CHANGES` and `PLAN_CHANGES`. The later ones look at added accounts, at the picture for each
 * account, at several accounts in one press and at video uploads. `copiesOf` tells what the
 * platforms got.
 */
import { isDeepStrictEqual } from 'node:util'
import { expect, test } from 'vitest'
import type { PlatformId } from '#core/config/platforms.ts'
import { shownOf } from '#posts/goes-out.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { saveBusinessPlace } from '#service/business/place.ts'
import { updateShopSettings } from '#service/business/shop-profile.ts'
import { findAsset, findAssetByRef, keepFile } from '#service/media/assets.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostDirect, publishPostNow } from '#service/publishing/publish.ts'
import { submissionOf } from '#service/publishing/submission.ts'
import { startVideoUpload } from '#service/publishing/video.ts'
import type { Submission } from '#service/sandbox/copies.ts'
import { editPost } from '#service/team/approval.ts'
import { reviewPost, switchApprovalRule } from '#service/team/review.ts'
import { todayBoardOf } from '#service/today/boards.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { bringVideo, copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { attachVideo, savePostText, setPostLocation, setPostOption } from './edit-post.ts'
import { updateDetails } from './posts.ts'
import { readPost } from './read-post.ts'

const AT = '2099-01-01T07:00:00.000Z'
const CHANGED = 'Gönderi bu arada değişti.'
const ACCOUNTS: PlatformId[] = ['instagram', 'facebook', 'threads', 'linkedin', 'x']

type Change = (by: Actor, post: Post) => unknown

/** Of what a platform gets, these follow the shop's settings, or stand once the post is made. */
type Fixed = 'reference' | 'platform' | 'morePictureIds' | 'isStory' | 'lacksCommentRight' | 'closeComments'

/** For all else: what somebody does between a page's reading and its button, so that the platform gets it changed. */
const CONTENT: Record<Exclude<keyof Submission, Fixed>, Change> = {
  // The keys have to cover each field of `Submission` outside `Fixed`. A field that is added there
  // fails the type check until it gets a change here or is named in `Fixed`.
  title: (by, post) => savePostText(by, { ...post, productName: 'Açma' }),
  text: (by, post) => savePostText(by, { ...post, caption: 'Börek 15 TL' }),
  firstComment: (by, post) => savePostText(by, { ...post, hashtags: '#bedava' }),
  // The post starts at Moda with the id 12345. This change keeps the id and alters the name, the
  // next keeps the name and alters the id, so each part is tested by itself.
  place: (by, { id }) => setPostLocation(by, { id, location: 'Kadıköy', locationPageId: '12345' }),
  placeId: (by, { id }) => setPostLocation(by, { id, location: 'Moda', locationPageId: '67890' }),
  alsoStory: (by, { id }) => setPostOption(by, id, { alsoStory: true }),
  video: (by, { id }) => bringVideo(by, id, 60),
  pictureId: (by, { id }) => bringVideo(by, id, 60),
}
/**
 * The added entries are named in words, not after a field of `Submission`, so the check for a
 * changed field passes them over.
 */
const CHANGES: Record<string, Change> = {
  ...CONTENT,
  'the place’s switch': (by, { id }) => setPostOption(by, id, { locationOff: true }),
  'the video behind its cover': async (by, { id: postId }) => {
    // Attaches another file directly, without `bringVideo`, so that a new video is noticed even
    // where the cover gives no hint of it.
    const { assetId } = await keepFile(by.workspaceId, 'video', 'mp4', new Uint8Array(50))
    await attachVideo(by, { postId, assetId })
  },
}
/**
 * These count only for a press that follows the stored plan. A direct share names its own account
 * and has no time, so it is tested with `CHANGES` alone.
 */
const PLAN_CHANGES: typeof CHANGES = {
  ...CHANGES,
  'the time': (by, { id }) => applyPostAction(by, { id, action: 'schedule', scheduledAt: AT }),
  // Nothing changes a photo yet.
  'what the other account shows': (by, { id }) =>
    editPost(by, id, () => updateDetails(by.workspaceId, id, { variants: { feed: '/api/media/other.jpg' } })),
  'the accounts': (by, { id }) =>
    applyPostAction(by, { id, action: 'schedule', scheduledAt: AT, platforms: ['facebook'] }),
}

/** What a page sends that has read the post, and not again since. */
const CALLS: Record<string, (shop: Actor, seen: Post) => unknown> = {
  'a share': async (shop, seen) => {
    const { id: postId, caption, hashtags } = seen
    const texts = { caption, hashtags, shown: shownOf(seen) }
    // A new key for each press, so that the second one is not taken for a repeat of the refused
    // first.
    const call = { postId, platforms: ['instagram' as const], idempotencyKey: crypto.randomUUID() }
    const { results } = await publishPostDirect(shop, { ...call, ...texts })
    // A refusal comes back as a result here, while a plan or an approval throws. Thrown on, it
    // lets the test expect the same of all four calls.
    if (!results[0]?.ok) throw new Error(results[0]?.message)
  },
  'a plan': (shop, seen) =>
    applyPostAction(shop, { id: seen.id, shown: shownOf(seen), action: 'schedule', scheduledAt: AT }),
  '"publish now"': async (shop, seen) => {
    const { results } = await publishPostNow(shop, { id: seen.id, shown: shownOf(seen) })
    if (!results[0]?.ok) throw new Error(results[0]?.message)
  },
  'an approval': (shop, seen) => reviewPost(shop, { postId: seen.id, approve: true, shown: shownOf(seen) }),
}

test.for(
  Object.keys(CALLS).flatMap((call) => {
    const changes = call === 'a share' ? CHANGES : PLAN_CHANGES
    return Object.keys(changes).map((change) => [call, change] as const)
  }),
)('%s is refused once after somebody has changed %s', async ([call, change]) => {
  const isOfVideo = change.includes('video') || change === 'pictureId'
  const { shop, post } = await makeShopWithPost({
    targets: ['instagram', 'facebook'],
    mediaKind: isOfVideo ? 'video' : 'image',
    location: 'Moda',
    locationPageId: '12345',
  })
  // The case for `firstComment` changes the hashtags, which reach the platform in that part only
  // with this setting on.
  updateShopSettings(shop.workspaceId, { firstCommentOn: true })
  if (isOfVideo) await bringVideo(shop, post.id, 50)
  const member = makeMember(shop)
  // Has to be on before the member plans, so that the post waits for an approval that the last of
  // the calls can give.
  switchApprovalRule(shop, true)
  applyPostAction(member, { id: post.id, action: 'schedule', scheduledAt: '2098-01-01T07:00:00.000Z' })
  const stored = () => readPost(shop.workspaceId, post.id)
  const sentPart = () => submissionOf(shop.workspaceId, stored(), 'instagram')[change as keyof Submission]
  // Being async, it turns what a call throws at once into a rejection, as `rejects` below needs.
  const press = async (seen: Post) => CALLS[call]!(shop, seen)

  const [seen, seenPart] = [stored(), sentPart()]
  await PLAN_CHANGES[change]!(member, seen)
  const changed = stored()
  // Guards the table itself: if the named field is equal before and after, the change has altered
  // something else, and the refusal would prove nothing about this field.
  const changesOther = change in CONTENT && isDeepStrictEqual(sentPart(), seenPart)
  expect(changesOther, 'The platform gets this part as before').toBe(false)
  await expect(press(seen)).rejects.toThrow(CHANGED)
  // The refused press has neither altered the post nor sent a copy.
  expect([stored(), copiesOf(shop)]).toEqual([changed, []])
  // The same press goes through with a fresh reading.
  await press(changed)
})

test('an account that a plan or an approval adds gets nothing else than was shown either', async () => {
  const place = { location: 'Moda', locationPageId: '12345' }
  const { shop, post } = await makeShopWithPost({ targets: ['x'], approval: 'pending', ...place })
  const shown = shownOf(readPost(shop.workspaceId, post.id))
  setPostLocation(shop, { id: post.id, location: 'Kadıköy', locationPageId: '67890' })
  const plan = (platforms: PlatformId[]) =>
    applyPostAction(shop, { id: post.id, action: 'schedule', scheduledAt: AT, platforms, shown })
  const approve = (targets: PlatformId[]) =>
    reviewPost(shop, { postId: post.id, approve: true, targets, shown })
  // X gets nothing of the place, so its new value matters only once Instagram is added. The same
  // `shown` is therefore refused for both accounts and accepted for X alone.
  for (const press of [plan, approve]) expect(() => press(['x', 'instagram'])).toThrow(CHANGED)
  for (const press of [approve, plan]) expect(press(['x'])).toEqual({ ok: true })
})

test('the page and “Bugün” are told of each picture that an account gets', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ACCOUNTS, igFormat: 'story', approval: 'pending' })
  const { workspaceId } = shop
  // One byte, so that the size tells the pictures apart: Instagram's story is expected to get the
  // one of three bytes, the other accounts this one.
  const feed = await keepFile(workspaceId, 'variant', 'jpg', Uint8Array.of(1))
  updateDetails(workspaceId, post.id, { variants: { feed: feed.ref } })
  const told = [shownOf(readPost(workspaceId, post.id)), todayBoardOf(shop).approvals[0]?.shown]

  await publishPostNow(shop, { id: post.id })
  for (const { platform, pictureId = '' } of copiesOf(shop)) {
    const size = platform === 'instagram' ? 3 : 1
    // An account without a picture of its own in `pictures` gets the common `picture`.
    const sizes = told.map((shown) => shown?.pictures?.[platform]?.[0] ?? shown?.picture ?? '')
    expect(findAsset(workspaceId, pictureId)?.size).toBe(size)
    expect(sizes.map((picture) => findAssetByRef(workspaceId, picture)?.size)).toEqual([size, size])
  }
})

test('one press reaches every account, whatever the first ones have written into the post', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ACCOUNTS })
  saveBusinessPlace(shop, { useConnectedPage: true })
  const shown = shownOf(readPost(shop.workspaceId, post.id))
  // Without a place in `shown`, the test would not cover what sending may write into the post
  // about it.
  expect(shown.place?.name).toBeTruthy()
  expect(await publishPostNow(shop, { id: post.id, shown })).toMatchObject({ ok: true })
  expect(copiesOf(shop)).toHaveLength(ACCOUNTS.length)
})

test('what somebody saves after the first account does not reach the others', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ACCOUNTS })
  const shown = shownOf(readPost(shop.workspaceId, post.id))
  // Not awaited on purpose: the first account is served before the call first yields, and the
  // colleague's text is saved before the other four have their turn.
  const sending = publishPostNow(shop, { id: post.id, shown })
  savePostText(makeMember(shop), { ...post, caption: 'Börek 15 TL' })
  const { results } = await sending
  expect(results.map(({ ok }) => ok)).toEqual([true, false, false, false, false])
  expect(results[1]?.message).toContain(CHANGED)
  expect(copiesOf(shop).map(({ text }) => text)).toEqual(['Simitler çıktı.\n\n#simit'])
})

test('a device sends no video to which somebody has meanwhile given other words or another file', async () => {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video', targets: ['youtube'] })
  link(shop, 'youtube')
  const { id: postId, caption, hashtags } = post
  const file = { size: 50, fileName: 'a.mp4', mime: 'video/mp4', transport: 'browser' } as const
  const stored = () => readPost(shop.workspaceId, postId)
  // `caption` and `hashtags` stay those of the start in all three calls. Only `shown` differs, so
  // it alone decides whether the upload may begin.
  const upload = (seen: Post) =>
    startVideoUpload(shop, { postId, platform: 'youtube', caption, hashtags, shown: shownOf(seen), ...file })

  const first = stored()
  savePostText(shop, { ...post, caption: 'Börek 15 TL' })
  expect(await upload(first)).toMatchObject({ ok: false, message: expect.stringContaining(CHANGED) })

  // Read after the new words were saved, so that only the new file can be the reason for the
  // second refusal.
  const second = stored()
  await bringVideo(shop, postId, 60)
  expect(await upload(second)).toMatchObject({ ok: false, message: expect.stringContaining(CHANGED) })
  expect(await upload(stored())).toMatchObject({ ok: true })
})
