/*
 * Takes posts from the test kit through saving, publishing and video changes, and checks what the
 * store and the platforms hold afterwards. Edits go through `savePostText` or `attachVideo`,
 * results are read back with `readPost`, and `copiesOf` gives the copies that went out. The order
 * of steps inside a test matters: whether a text or video may still change depends on which
 * targets have the post by then.
 */
import { expect, test } from 'vitest'
import { type Post, textsOn } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { assets, findAssetByRef, keepFile } from '#service/media/assets.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostNow, repostToPlatforms } from '#service/publishing/publish.ts'
import { bringVideo, copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { attachVideo, savePostText } from './edit-post.ts'
import { addPost, requireDetails, requirePost, updatePost } from './posts.ts'
import { readPost } from './read-post.ts'

/**
 * 22 characters times 110 makes 2420, which is more than the 2200 that Instagram takes.
 */
const LONG = 'Un, su, tuz ve sabır. '.repeat(110)

/**
 * Fields not named in `changes` are sent as they stand in the `post` passed in, which is the
 * object from the start of the test and not the stored state.
 */
const save = (shop: Actor, post: Post, changes: Partial<Post>) => savePostText(shop, { ...post, ...changes })

test.for([
  { productName: 'Simit', sent: 'Sabah simidi' },
  { productName: 'Çıtır simit', sent: 'Çıtır simit' },
])("a platform's own title holds until the post's is corrected: $sent", async ({ productName, sent }) => {
  const { shop, post } = await makeShopWithPost(
    { targets: ['linkedin'] },
    { titles: { linkedin: 'Sabah simidi' } },
  )
  // The caption changes in both cases, so the first one shows that a real save keeps LinkedIn's
  // title as long as `productName` equals the stored one. A different name empties `titles`.
  save(shop, post, { productName, caption: 'Yeni metin' })
  const shown = readPost(shop.workspaceId, post.id)
  await publishPostNow(shop, { id: post.id })
  expect([shown.titles?.linkedin ?? shown.productName, copiesOf(shop)[0]?.title]).toEqual([sent, sent])
})

test('the text of a published post can be saved for as long as a target lacks it', async () => {
  const { shop, post } = await makeShopWithPost({
    targets: ['facebook', 'x'],
    caption: '20 TL',
    hashtags: '',
  })
  // Only Facebook gets the post here; X still lacks it, and that keeps the text open for the next
  // save.
  await publishPostNow(shop, { id: post.id, platforms: ['facebook'] })
  save(shop, post, { caption: '25 TL' })
  await repostToPlatforms(shop, { postId: post.id, platforms: ['x'] })

  const shown = readPost(shop.workspaceId, post.id)
  expect(copiesOf(shop).map(({ text }) => text)).toEqual(['20 TL', '25 TL'])
  // Facebook goes on showing the 20 TL it was sent, although the post's own caption is 25 TL by
  // now.
  expect(post.targets.map((platform) => textsOn(shown, platform).caption)).toEqual(['20 TL', '25 TL'])
  expect(() => save(shop, post, { caption: '30 TL' })).toThrow('artık değiştirilemez')
})

test('a text that its plan could not send is not saved, and the limit is named', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['instagram'] })
  // `savePostText` measures a text against the plan only where the status is `scheduled`.
  applyPostAction(shop, { id: post.id, action: 'schedule', scheduledAt: '2099-01-01T09:00' })
  expect(() => save(shop, post, { caption: LONG })).toThrow('Instagram en fazla 2200 karakter')
  // The limit is checked after `updatePost` has written the new text, so the old caption here
  // shows that a refusal also takes that write back.
  expect(readPost(shop.workspaceId, post.id).caption).toBe(post.caption)
})

test.for(['bluesky', 'mastodon', 'threads'] as const)(
  'a published text, which nobody can change, is shortened for %s',
  async (platform) => {
    const { shop, post } = await makeShopWithPost({ targets: ['facebook'], caption: LONG })
    await publishPostNow(shop, { id: post.id })
    // Linked only after Facebook has the post, so this platform joins when the text is already
    // fixed.
    link(shop, platform)
    await repostToPlatforms(shop, { postId: post.id, platforms: [platform] })
    const copy = copiesOf(shop).find((one) => one.platform === platform)
    // The dot matches no line break, so the shortened text is one paragraph that ends with a whole
    // sentence. With the hashtag, 120 to 520 characters pass.
    expect(copy?.text).toMatch(/^Un, su.{100,500}sabır\.\n\n#simit$/)
  },
)

test('a failed post says why it was refused', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['instagram'], caption: LONG })
  await publishPostNow(shop, { id: post.id })
  updatePost(shop.workspaceId, post.id, { status: 'failed' })
  expect(readPost(shop.workspaceId, post.id).refusals?.instagram?.en).toMatch('up to 2200 characters')
})

test('another video brings its own cover; the replaced files go, unless a repeat still has them', async () => {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video' })
  const { workspaceId } = shop
  // The sizes tell the files apart: `bringVideo` with 50 leaves a video and a cover of 50 bytes
  // each.
  const sizes = () =>
    assets
      .list(workspaceId)
      .map(({ size }) => size)
      .sort((a, b) => a - b)
  await bringVideo(shop, post.id, 50)
  expect(sizes(), 'without the first cover').toEqual([50, 50])

  // The copy refers to the same video and cover as the first post, so both files now have two
  // users.
  addPost(
    workspaceId,
    { ...requirePost(workspaceId, post.id), id: 'repeat' },
    requireDetails(workspaceId, post.id),
  )
  await bringVideo(shop, post.id, 60)
  expect(sizes()).toEqual([50, 50, 60, 60])
  // This takes the last reference to the files of 50 bytes, and only now do they go.
  await bringVideo(shop, 'repeat', 70)
  expect(sizes()).toEqual([60, 60, 70, 70])
  const { processedImage, originalImage, thumbnail } = requirePost(workspaceId, post.id)
  expect(new Set([processedImage, originalImage, thumbnail]).size).toBe(1)
  expect(findAssetByRef(workspaceId, processedImage)?.size).toBe(60)
})

test('the late upload of a new post leaves the video that somebody has picked meanwhile', async () => {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video' })
  await bringVideo(shop, post.id, 50)
  const late = await keepFile(shop.workspaceId, 'video', 'mp4', new Uint8Array(60))
  // Without a `coverId` the upload counts as the one a new post was waiting for, and it gives way
  // to a different video already stored.
  await expect(attachVideo(shop, { postId: post.id, assetId: late.assetId })).rejects.toThrow(
    'bu arada değişti',
  )
  expect(readPost(shop.workspaceId, post.id).videoSize).toBe(50)
})

test('a video that has gone out while another one was on its way stays the post’s', async () => {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video' })
  await bringVideo(shop, post.id, 50)
  await publishPostNow(shop, { id: post.id })
  const late = await keepFile(shop.workspaceId, 'video', 'mp4', new Uint8Array(60))
  const cover = await keepFile(shop.workspaceId, 'processed', 'jpg', new Uint8Array(60))
  const picked = { postId: post.id, assetId: late.assetId, coverId: cover.assetId }
  // The empty `live` says that the page had seen the post on no platform. Instagram has got it
  // since, so the swap is refused.
  await expect(attachVideo(shop, { ...picked, live: [] })).rejects.toThrow('bu arada değişti')
  expect(readPost(shop.workspaceId, post.id).videoSize).toBe(50)
  // For the accounts that still lack the post.
  const { thumbnail } = requirePost(shop.workspaceId, post.id)
  // Now the page knows about Instagram. The new cover becomes the picture, but the thumbnail
  // stays, because the post has gone out.
  await attachVideo(shop, { ...picked, live: ['instagram'] })
  expect(readPost(shop.workspaceId, post.id)).toMatchObject({
    videoSize: 60,
    processedImage: cover.ref,
    thumbnail,
  })
})
