/*
 * Checks publishing by its traces: the result rows, the copies that the platforms then hold and
 * what is stored of the post. A test makes a shop, publishes directly or through the local helper,
 * and reads `copiesOf(shop)`. `toMatchObject` ignores further fields of a row but not further
 * rows, so a copy too many fails as well as a missing one. The last test publishes nothing: it
 * writes a stored refusal and reads it back.
 */
import { expect, test } from 'vitest'
import { friendlyConnectError } from '#connections/connect.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { isValidXPost } from '#platforms/rules/x-length.ts'
import type { Post } from '#posts/post.ts'
import type { DirectPublishRequest } from '#posts/publish/requests.ts'
import { NO_TIKTOK_CHOICES } from '#posts/publish/tiktok-options.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { updateShopSettings } from '#service/business/shop-profile.ts'
import { findAsset, keepFile } from '#service/media/assets.ts'
import { addDraft } from '#service/posts/drafts.ts'
import { requirePost, updateDetails } from '#service/posts/posts.ts'
import { removeCopy } from '#service/sandbox/copies.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { bringVideo, copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { lastRefusals, writeDelivery } from './delivery.ts'
import { publishPostDirect, publishPostNow, repostToPlatforms } from './publish.ts'

/**
 * Builds the request from the post object it is given, not from the stored post. `changes` is
 * spread last and so wins over those values. The key is new for each call, so a second call is a
 * request of its own and not a repeat of the first.
 */
async function publish(shop: Actor, post: Post, changes: Partial<DirectPublishRequest> = {}) {
  const { id: postId, targets: platforms, caption, hashtags } = post
  const idempotencyKey = crypto.randomUUID()
  const request = { postId, platforms, caption, hashtags, noLocation: false, idempotencyKey, ...changes }
  return (await publishPostDirect(shop, request)).results
}

test('each platform gets its own section and picture, and X a text that fits', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['facebook', 'instagram', 'x'] })
  // One byte, so that the size alone tells this picture from the post's own, which has three.
  const light = await keepFile(shop.workspaceId, 'variant', 'jpg', Uint8Array.of(1))
  updateDetails(shop.workspaceId, post.id, { variants: { x: light.ref } })
  // The sections stand in another order than the targets, so they must be found by their headings.
  // The part for X repeats 18 characters 30 times, 540 in all, which is far above the 280 that X
  // allows.
  const caption = `Instagram\nTaze simit\n\nFacebook\nSimit geldi\n\nX\n${'Çok taze simit 🥯. '.repeat(30)}`
  await publish(shop, post, { caption, hashtags: '#Simit #simit ve #çay' })

  const [facebook, instagram, x] = copiesOf(shop)
  expect([facebook?.text, instagram?.text]).toEqual([
    'Simit geldi\n\n#Simit #çay',
    'Taze simit\n\n#Simit #çay',
  ])
  // The `s` flag lets the dot match line breaks too. The start and the hashtags must both survive,
  // so what is cut comes from the text between them.
  expect(x?.text).toMatch(/^Çok taze simit.*\n\n#Simit #çay$/s)
  expect(isValidXPost(x?.text ?? '')).toBe(true)
  expect([x, instagram].map((copy) => findAsset(shop.workspaceId, copy!.pictureId!)?.size)).toEqual([1, 3])
  // The stored caption keeps all its sections, while the hashtags are stored cleaned: the repeat
  // in other letter case and the plain word "ve" are gone.
  expect(requirePost(shop.workspaceId, post.id)).toMatchObject({ caption, hashtags: '#Simit #çay' })

  // A copy has a picture asset of its own. Removing the copy deletes that one and must leave the
  // variant, which still belongs to the post.
  await removeCopy(shop.workspaceId, x!.id)
  expect(findAsset(shop.workspaceId, x!.pictureId!)).toBeUndefined()
  expect(findAsset(shop.workspaceId, light.assetId)).toBeDefined()
})

/**
 * Numbered, as hashtags that repeat are dropped and would not add up to the count.
 */
const tags = (count: number) => Array.from({ length: count }, (_, index) => `#etiket${index}`).join(' ')

// Each row breaks one rule: its name, the changes to the post, the only target and words that the
// Turkish refusal must contain. `test.for` hands the row over as one array, hence the
// destructuring. The first caption is one character above 2200, and its hashtags are empty so that
// they add nothing to the length.
test.for<[string, Partial<Post>, PlatformId, string]>([
  ['a long caption', { caption: 'a'.repeat(2201), hashtags: '' }, 'instagram', '2200 karakter'],
  ['31 hashtags', { hashtags: tags(31) }, 'instagram', '30 etiket'],
  ['a long text under a photo', { caption: 'a'.repeat(1025) }, 'telegram', '1024 karakter'],
  ['a photo', {}, 'youtube', 'yalnız video'],
  ['a video without its file', { mediaKind: 'video' }, 'facebook', 'Video dosyası yüklenmemiş'],
  ['a rejected post', { status: 'rejected' }, 'facebook', 'Reddedilen'],
  ['a lost picture', { processedImage: '/api/media/gone.jpg' }, 'facebook', 'Görsel bulunamadı'],
])('%s is refused in words that the page lets through', async ([, changes, platform, words]) => {
  const { shop, post } = await makeShopWithPost({ ...changes, targets: [platform] })
  const [turkish] = await publish(shop, post)
  const [english] = await publish({ ...shop, locale: 'en' }, post)

  expect(turkish).toMatchObject({ ok: false, message: expect.stringContaining(words) })
  expect(english?.message).not.toBe(turkish?.message)
  // The page passes messages through this function, which may replace them. Getting the same text
  // back, in both languages, shows that the reader sees the real reason.
  for (const row of [turkish, english]) expect(friendlyConnectError(row?.message, '')).toBe(row?.message)
  expect(copiesOf(shop)).toEqual([])
  expect(requirePost(shop.workspaceId, post.id).status).toBe(post.status)
})

// Hashtags count towards the length, and so do the two line breaks before them. Thirty tags take
// 289 characters, so the caption gets 2200 - 289 - 2 = 1909, and the whole text is exactly 2200.
// Threads has a call of its own, so that this long caption goes to Instagram alone.
test('what is at a limit, or only against advice, passes', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['instagram', 'threads'], hashtags: tags(30) })
  await publish(shop, post, { platforms: ['threads'] })
  await publish(shop, post, {
    platforms: ['instagram'],
    caption: 'a'.repeat(2200 - post.hashtags.length - 2),
  })
  expect(copiesOf(shop)).toHaveLength(2)
})

test('Instagram is told the place, the Story and the closed comments, and says what it did', async () => {
  const { shop, post } = await makeShopWithPost({ location: 'Moda' }, { alsoStory: true })
  updateShopSettings(shop.workspaceId, { closeComments: true })
  expect(await publish(shop, post)).toMatchObject([
    {
      commentsClosed: true,
      message: "Instagram'da yayınlandı. Yorumlar kapatıldı. Hikâye olarak da paylaşıldı.",
    },
  ])
  expect(copiesOf(shop)).toMatchObject([{ place: 'Moda', alsoStory: true, closeComments: true }])

  const off = await makeShopWithPost({ location: 'Moda' })
  await publish(off.shop, off.post, { noLocation: true })
  expect(copiesOf(off.shop).map(({ place }) => place)).toEqual([undefined])

  // Here the place is switched off in the post's stored details, and `publishPostNow` sends no
  // `noLocation` that could do it instead.
  const switchedOff = await makeShopWithPost({ location: 'Moda' }, { locationOff: true })
  await publishPostNow(switchedOff.shop, { id: switchedOff.post.id })
  expect(copiesOf(switchedOff.shop).map(({ place }) => place)).toEqual([undefined])

  // A Story carries no place, which the message and the post's status both say. As it is a Story
  // already, `alsoStory` must not add a second one.
  const story = await makeShopWithPost({ location: 'Moda', igFormat: 'story' }, { alsoStory: true })
  expect((await publish(story.shop, story.post))[0]?.message).toContain('konumsuz yayınlandı')
  expect(copiesOf(story.shop)).toMatchObject([{ isStory: true, alsoStory: false }])
  expect(requirePost(story.shop.workspaceId, story.post.id).status).toBe('published_without_location')
})

// The caption has 3000 characters, above Instagram's 2200. A first publication of such a length is
// refused, as the table above shows, but this post is already out on Facebook.
test('a published text that is too long for a further account is shortened, as nobody can any more', async () => {
  const { shop, post } = await makeShopWithPost({ caption: 'Çok taze. '.repeat(300), targets: ['facebook'] })
  await publishPostNow(shop, { id: post.id })
  link(shop, 'instagram')
  const { results } = await repostToPlatforms(shop, { postId: post.id, platforms: ['instagram'] })
  expect(results).toMatchObject([{ ok: true }])
})

test('a draft that still lacks its photo goes nowhere, not even where text is enough', async () => {
  const shop = makeActor()
  link(shop, 'facebook')
  const { id } = addDraft(shop, { key: 'velko', title: 'Simit', caption: 'Simitler çıktı.' })
  // The missing photo rejects the whole call before a platform is tried, so there is no row with
  // `ok: false` to look at.
  await expect(publishPostNow(shop, { id, platforms: ['facebook'] })).rejects.toThrow('fotoğraf')
  expect(copiesOf(shop)).toEqual([])
})

test('a video is a Story on Instagram only where it was chosen as one, and keeps its words elsewhere', async () => {
  const targets: PlatformId[] = ['facebook', 'instagram']
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video', igFormat: 'story', targets })
  await bringVideo(shop, post.id, 50)
  await publishPostNow(shop, { id: post.id })
  expect(copiesOf(shop)).toMatchObject([
    { platform: 'facebook', text: 'Simitler çıktı.\n\n#simit' },
    { platform: 'instagram', text: '', isStory: true, video: { bytes: 50 } },
  ])

  // `alsoStory` alone does not turn a video into a Story, nor does it add one.
  const reel = await makeShopWithPost({ mediaKind: 'video' }, { alsoStory: true })
  await bringVideo(reel.shop, reel.post.id, 50)
  await publishPostNow(reel.shop, { id: reel.post.id })
  expect(copiesOf(reel.shop)).toMatchObject([{ isStory: false, alsoStory: false }])
})

test('a stored video goes to whom its page was answered, and unasked to its owner only', async () => {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video', targets: ['tiktok', 'youtube'] })
  await bringVideo(shop, post.id, 50)
  const tiktok = { ...NO_TIKTOK_CHOICES, privacy: 'PUBLIC_TO_EVERYONE', musicConsent: true }
  const share = (options: typeof tiktok) => publish(shop, post, { platforms: ['tiktok'], tiktok: options })
  // Without the consent to the music TikTok is refused, even though a privacy was chosen.
  expect(await share({ ...tiktok, musicConsent: false })).toMatchObject([{ ok: false }])
  await share(tiktok)
  // This call asks for both targets but brings no answers. TikTok has its copy already and gets no
  // second one; YouTube's new copy falls back to private.
  await publishPostNow(shop, { id: post.id })
  expect(copiesOf(shop).map(({ video }) => video)).toMatchObject([
    { bytes: 50, privacy: 'PUBLIC_TO_EVERYONE' },
    { bytes: 50, privacy: 'private' },
  ])
})

test('"publish now" is ok only when every platform has the post', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['linkedin', 'x'] })
  link(shop, 'linkedin', { needsReconnect: true })
  // LinkedIn comes first and fails, and X is still served after it.
  expect(await publishPostNow(shop, { id: post.id })).toMatchObject({
    ok: false,
    results: [{ ok: false }, { ok: true }],
  })
  link(shop, 'linkedin')
  // X counts as ok again without a new post: two copies in all, one for each platform.
  expect(await publishPostNow(shop, { id: post.id })).toMatchObject({ ok: true })
  expect(copiesOf(shop)).toHaveLength(2)
})

test("a team member publishes to the shop's accounts; for a stranger the post is not there", async () => {
  const { shop, post } = await makeShopWithPost()
  const stranger = makeActor()
  // With an account linked, the refusal can only be about the post.
  link(stranger, 'instagram')
  expect(await publish(stranger, post)).toMatchObject([{ ok: false, message: 'Paylaşım bulunamadı.' }])

  await publish(makeMember(shop), post)
  expect([copiesOf(shop).length, copiesOf(stranger).length]).toEqual([1, 0])
})

// The stored refusal has just its words, so `lackedAccount` has to be worked out from them.
// Changing one of these sentences would leave refusals that are already stored unrecognised.
test.each([
  ['LinkedIn bağlantısının süresi doldu. Hesabı yeniden bağla.', true],
  ['Bu hesap bağlı değil.', true],
  ['Görsel bulunamadı. Görseli yeniden yükle.', false],
])('"%s", stored by an earlier release, is past with a new connection: %s', (tr, lackedAccount) => {
  const slot = { ...makeActor(), postId: 'p1', platform: 'linkedin' as const }
  writeDelivery(slot, { refusals: [{ key: 'old', message: { tr, en: '' } }] })
  expect(lastRefusals(slot.workspaceId, 'p1', ['linkedin']).linkedin).toMatchObject({ tr, lackedAccount })
})
