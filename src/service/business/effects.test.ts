/*
 * Checks what a shop's business settings do to its posts: a setting is saved, a post is drafted or
 * published, and the resulting copies or stored records are compared. Tests that need a shop make
 * their own, so they share no stored data. The job runner is shared, started once before the tests
 * and stopped after the last.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import { mergeHashtags } from '#business/hashtag-sets/hashtag-set.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { findAsset } from '#service/media/assets.ts'
import { postJob } from '#service/posts/make-post.ts'
import { removePost, requirePost, updateDetails } from '#service/posts/posts.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { copies } from '#service/sandbox/copies.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeDraft } from '#tests/kit/make-draft.ts'
import { TINY_JPEG } from '#tests/kit/make-post.ts'
import { copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { hashtagSetStats, listHashtagSets, recordHashtagSetUse, saveHashtagSet } from './hashtag-sets.ts'
import {
  checkBusinessPlace,
  readBusinessPlace,
  removeBusinessPlace,
  saveBusinessPlace,
  searchPlaces,
} from './place.ts'
import { saveShareCredit } from './share-credit.ts'
import { readProfile, setFirstComment, updateProfileSettings, updateShopSettings } from './shop-profile.ts'
import { addTemplate, deleteTemplate, listTemplates, setDefaultTemplate } from './templates.ts'

const MODA = { input: 'facebook.com/moda' }

beforeAll(() => startJobs([postJob, followUpJob]))
afterAll(stopJobs)

describe('the place', () => {
  // The first two links match after percent-decoding, with case, accents and hyphens ignored. The
  // stray % in the fourth must not throw. The fifth only begins with the right host name, and the
  // last has no such host at all, so both are refused.
  test.each([
    ['https://www.facebook.com/Kad%C4%B1k%C3%B6y/', 'Kadıköy'],
    [' m.facebook.com/pages/kadikoy-carsisi/ ', 'Kadıköy Çarşısı'],
    ['facebook.com/tasfirin', 'tasfirin'],
    ['facebook.com/boyle-bir-yer-yok%', ''],
    ['https://facebook.com.example.org/moda', ''],
    ['Moda', ''],
  ])('the link %s names "%s"', (input, name) => {
    const shop = makeActor()
    link(shop, 'facebook')
    expect(saveBusinessPlace(shop, { input }).ok).toBe(name !== '')
    // A refused link leaves nothing stored, and that reads as an empty name.
    expect(readBusinessPlace(shop.workspaceId).name).toBe(name)
  })

  test('is found however it is typed, is ready only with an account, and is the owner’s to set', () => {
    const shop = makeActor()
    // Hits in the name come before hits in the detail, which is why Moda, whose name lacks the
    // word, stands after the other two.
    expect(
      searchPlaces(shop, 'KADIKOY')
        .places.map(({ name }) => name)
        .slice(0, 3),
    ).toEqual(['Kadıköy', 'Kadıköy Çarşısı', 'Moda'])
    // Without a letter or digit the query has no words left, and that must find nothing instead of
    // the whole list.
    expect(searchPlaces(shop, '??')).toEqual({ places: [], message: 'Bu adla bir yer bulunamadı.' })

    saveBusinessPlace(shop, MODA)
    // The place is saved by now, so the missing account alone keeps it from being ready.
    expect(checkBusinessPlace(shop).ready).toBe(false)
    link(shop, 'instagram')
    expect(checkBusinessPlace(shop).ready).toBe(true)
    expect(() => removeBusinessPlace(makeMember(shop, 'approver'))).toThrow('işletme sahibi')
  })

  // The last column lists the places on the copies in the order Facebook, Instagram, X. X carries
  // none in these rows, and a Story loses the place on Instagram while Facebook keeps it.
  test.each([
    ['the business’s', {}, false, ['Moda', 'Moda', undefined]],
    ['the post’s own', { location: 'Urla', locationPageId: '12345' }, false, ['Urla', 'Urla', undefined]],
    ['none, when it is off', {}, true, [undefined, undefined, undefined]],
    ['none on a Story, without a warning', { igFormat: 'story' }, false, ['Moda', undefined, undefined]],
  ] as const)('a post carries %s', async (_, changes, locationOff, places) => {
    const { shop, post } = await makeShopWithPost({ targets: ['instagram', 'facebook', 'x'], ...changes })
    updateDetails(shop.workspaceId, post.id, { locationOff })
    saveBusinessPlace(shop, MODA)
    await publishPostNow(shop, post)
    // Removed after publishing and before the checks, to show that the copies and the post hold
    // the place themselves and do not look it up again.
    removeBusinessPlace(shop)
    expect(copiesOf(shop).map(({ place }) => place)).toEqual(places)
    expect(requirePost(shop.workspaceId, post.id)).toMatchObject({
      status: 'published',
      location: places[0] ?? '',
    })
  })

  test('a new post keeps a picked place, but follows the business’s', async () => {
    const shop = makeActor()
    saveBusinessPlace(shop, MODA)
    const { id = '', name } = readBusinessPlace(shop.workspaceId)
    // Picking the business's own place stores no location on the post, so the post follows the
    // business if that place changes later. A different pick is stored by name.
    expect((await makeDraft(shop, { locationPick: { id, name } })).location).toBe('')
    expect((await makeDraft(shop, { locationPick: { id: '12345', name: 'Urla' } })).location).toBe('Urla')
  })
})

test('tags go into the first comment where Instagram allows it, and stay in the caption elsewhere', async () => {
  const allowed = await makeShopWithPost({
    caption: 'Simitler çıktı. #sabah',
    targets: ['instagram', 'facebook'],
  })
  setFirstComment(allowed.shop.workspaceId, true)
  const { results } = await publishPostNow(allowed.shop, allowed.post)
  expect(results[0]?.message).toContain('Etiketler ilk yoruma yazıldı.')
  // Facebook's copy comes first and keeps the tags in its caption. On Instagram even #sabah, typed
  // inside the caption, moves to the comment, ahead of the post's own #simit.
  expect(copiesOf(allowed.shop).map(({ text, firstComment }) => [text, firstComment])).toEqual([
    ['Simitler çıktı. #sabah\n\n#simit', undefined],
    ['Simitler çıktı.', '#sabah #simit'],
  ])

  const { shop, post } = await makeShopWithPost()
  // Without publish scopes the first comment cannot be written, so the tags must return to the
  // caption and the result has to say so.
  link(shop, 'instagram', { publishScopes: [] })
  setFirstComment(shop.workspaceId, true)
  expect((await publishPostNow(shop, post)).results[0]?.message).toContain('bu sefer açıklamaya eklendi')
  expect(copiesOf(shop)[0]?.text).toBe('Simitler çıktı.\n\n#simit')
})

// The second column says whether the copies on Facebook, Instagram and X carry the credit, in that
// order.
test.each([
  [false, [true, false, false]],
  [true, [true, true, false]],
])(
  'the credit (on Instagram: %s) is added where it fits, and is never stored',
  async (instagram, credited) => {
    // 42 times "simit " is 251 characters once trimmed, and the tag line makes it 259. That fits
    // X's 280, but the credit needs 48 more, 307 in all, so X goes without.
    const caption = 'simit '.repeat(42).trim()
    const { shop, post } = await makeShopWithPost({ caption, targets: ['instagram', 'facebook', 'x'] })
    saveShareCredit(shop, { enabled: true, instagram })
    await publishPostNow(shop, post)
    const texts = copiesOf(shop).map(({ text }) => text)
    expect(texts.map((text) => text.includes('Pelora ile paylaşıldı'))).toEqual(credited)
    expect(texts[0]).toBe(`${caption}\n\n#simit\n\nPelora ile paylaşıldı: pelora.dovrel.localhost`)
    expect(texts[2]).toBe(`${caption}\n\n#simit`)
    // The credit is added to the outgoing text, so the stored caption must come back unchanged.
    expect(requirePost(shop.workspaceId, post.id).caption).toBe(caption)
  },
)

// A pinned tag that the text already holds is not repeated, whatever its case. On X, 266 letters,
// a blank line and #taşfırın make 277 characters; " #moda" would make 283, over the 280, so it is
// dropped.
test.each([
  ['the writer’s text', {}, /^#taşfırın #moda #susamlısimit/],
  ['own words', { readyCaption: 'Simitler çıktı.' }, /^#taşfırın #moda$/],
  ['own words that have one of them', { readyCaption: 'Simitler çıktı. #Moda' }, /^#taşfırın$/],
  ['chosen tags', { platformHashtags: { instagram: '#a1 #a2' } }, /^#taşfırın #moda #a1 #a2$/],
  [
    'own words that fill a post on X',
    { readyCaption: 'a'.repeat(266), platforms: ['x'] as PlatformId[] },
    /^#taşfırın$/,
  ],
  ['a post without text', { noText: true }, /^$/],
])('pinned tags come first, as far as there is room, with %s', async (_, wish, hashtags) => {
  const shop = makeActor()
  // The blank inside a tag is removed, the missing # is added and the empty slot is skipped.
  updateProfileSettings(shop, { pinnedHashtags: ['taş fırın', '', '#moda'] })
  expect((await makeDraft(shop, wish)).hashtags).toMatch(hashtags)
})

test('a member’s save leaves the notification address alone', () => {
  const shop = makeActor()
  updateShopSettings(shop.workspaceId, { n8nWebhookUrl: 'https://example.com/hook' })
  // The member's empty address is ignored, while the topics sent in the same call are saved.
  updateProfileSettings(makeMember(shop), { n8nWebhookUrl: '', hashtagTopics: 'simit' })
  expect(readProfile(shop).profile).toMatchObject({
    n8nWebhookUrl: 'https://example.com/hook',
    hashtagTopics: 'simit',
  })
})

describe('templates', () => {
  // Just the PNG signature, padded to 40 bytes, which addTemplate accepts as a picture.
  const PNG = `data:image/png;base64,${btoa('\x89PNG\r\n\x1a\n'.padEnd(40, '\0'))}`
  // Returns a list, so that two defaults at once, or none, would show up.
  const defaultsOf = (shop: ReturnType<typeof makeActor>) =>
    listTemplates(shop.workspaceId).flatMap(({ name, isDefault }) => (isDefault ? name : []))

  test('are files with an address, and one of them is the default', async () => {
    const shop = makeActor()
    const add = (name: string) =>
      addTemplate(shop.workspaceId, { name, imageData: PNG, isDefault: true, look: null })
    // Both are added as the default, one after the other, so the later one takes it over.
    const [first] = [await add('Bir'), await add('İki')]
    expect(defaultsOf(shop)).toEqual(['İki'])
    expect(readProfile(shop).templates[0]?.imageData).toMatch(/^\/api\/media\/.+\.png$/)

    // The id exists, but in another workspace, where it must not be found.
    expect(() => setDefaultTemplate(makeActor().workspaceId, first.id)).toThrow('silinmiş')
    setDefaultTemplate(shop.workspaceId, first.id)
    expect(defaultsOf(shop)).toEqual(['Bir'])
    await deleteTemplate(shop.workspaceId, first.id)
    // Deleting the default hands the role to the template that is left, and the stored file goes
    // with its template.
    expect(defaultsOf(shop)).toEqual(['İki'])
    expect(findAsset(shop.workspaceId, first.id)).toBeUndefined()
  })

  test('of one name are told apart by a number, unless they look the same', async () => {
    const { workspaceId } = makeActor()
    const look = { layoutId: 16, lineColor: '#111111', bandColor: '#222222', textColor: '#333333' }
    const luxury = { name: 'Lüks', imageData: PNG, isDefault: true, customLook: true, look }
    await addTemplate(workspaceId, luxury)
    await addTemplate(workspaceId, { ...luxury, look: { ...look, bandColor: '#aa0000' } })
    // Same name and same look as the first, so no third template appears, yet the first becomes
    // the default again.
    await addTemplate(workspaceId, luxury)
    expect(listTemplates(workspaceId)).toMatchObject([
      { name: 'Lüks 2', isDefault: false },
      { name: 'Lüks', isDefault: true },
    ])
  })

  test('are PNGs, and twenty at most however they arrive', async () => {
    const { workspaceId } = makeActor()
    const add = (name: string, imageData = PNG) =>
      addTemplate(workspaceId, { name, imageData, isDefault: true, look: null })
    // The label says PNG while the bytes are still a JPEG's, so the check has to read the bytes.
    await expect(add('Logo', TINY_JPEG.replace('jpeg', 'png'))).rejects.toThrow('PNG')
    // All 22 start together, so the limit must hold between overlapping calls too. allSettled is
    // needed because some of them are refused.
    await Promise.allSettled(Array.from({ length: 22 }, (_, place) => add(`Logo ${place}`)))
    expect(listTemplates(workspaceId)).toHaveLength(20)
  })
})

describe('hashtag sets', () => {
  // Doubles already in the current text stay, tags that differ in case count as different, and the
  // result is cut at 30 tags, which leaves no room for #b in the last row.
  test.each([
    ['#a #b', '#b #c #c', '#a #b #c'],
    ['#a  #a', '#A', '#a #a #A'],
    ['#a '.repeat(31), '#b', '#a '.repeat(30).trim()],
  ])('"%s" with "%s"', (current, add, merged) => expect(mergeHashtags(current, add)).toBe(merged))

  test('count each post once, and its reach once that is measured', async () => {
    const { shop, post } = await makeShopWithPost()
    const { workspaceId } = shop
    expect(saveHashtagSet(shop, { name: 'Sabah', tags: 'simit çay' }).ok).toBe(false)
    saveHashtagSet(shop, { name: 'Sabah', tags: '#simit #çay' })
    const use = { postId: post.id, setId: listHashtagSets(workspaceId).sets[0]!.id }
    recordHashtagSetUse(workspaceId, use)
    recordHashtagSetUse(workspaceId, use)
    await publishPostNow(shop, post)
    // Published but not yet measured: the average is null, not 0.
    expect(hashtagSetStats(workspaceId).rows).toMatchObject([{ posts: 1, avgReach: null }])

    const copy = copiesOf(shop)[0]!
    // Writes the figures straight into the sandbox copy, since the statistics read them from
    // there.
    copies.put(workspaceId, copy.id, {
      ...copy,
      figures: { reach: 420 },
    })
    expect(hashtagSetStats(workspaceId).rows).toMatchObject([{ posts: 1, avgReach: 420 }])
    removePost(workspaceId, post.id)
    // The set still exists, but a set without posts has no row.
    expect(hashtagSetStats(workspaceId).rows).toEqual([])
  })
})
