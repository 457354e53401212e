/*
 * Takes posts from wish to draft and through later edits, using the service's own functions. Each
 * test makes its own actor, so its workspace starts without posts or files and exact counts can be
 * checked. The job runner is shared by the whole file. Tests that need a fixed order stop it, run
 * the job by hand with a chosen input and start it again, so they must not run side by side.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { readProfile, updateProfileSettings } from '#service/business/shop-profile.ts'
import { addTemplate } from '#service/business/templates.ts'
import { jobStatus } from '#service/jobs/jobs.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { assets, findAssetByRef, keepFile } from '#service/media/assets.ts'
import { keepCardPhoto } from '#service/products/card-photo.ts'
import { listCards, saveCards } from '#service/products/cards.ts'
import { saveCard } from '#service/products/edit-cards.ts'
import { withFlags } from '#shopdesk/products/product-card.ts'
import { providerSays } from '#tests/kit/fake-provider.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeDraft } from '#tests/kit/make-draft.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { makeWish, TINY_JPEG } from '#tests/kit/make-post.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import { photo as photoOf } from '#tests/kit/photos.ts'
import { startPostGeneration } from './create-post.ts'
import { addDraft } from './drafts.ts'
import { attachVideo, regenerateCaption, savePostText, setPostLocation, setPostOption } from './edit-post.ts'
import { postJob } from './make-post.ts'
import { addPost, countPosts, listPosts, requireDetails, updatePost } from './posts.ts'
import { readPost } from './read-post.ts'
import { usageOf } from './usage.ts'
import { writePost } from './write-post.ts'

beforeAll(() => startJobs([postJob]))
afterAll(stopJobs)

/**
 * Eight zero bytes are no real picture or video. The tests that use them depend on the kind under
 * which the file is kept.
 */
const upload = (actor: Actor, kind: 'processed' | 'video' | 'source') =>
  keepFile(actor.workspaceId, kind, kind === 'video' ? 'mp4' : 'jpg', new Uint8Array(8))

describe('making a post', () => {
  test('it is a draft with addresses of pictures, whatever time was wished', async () => {
    const actor = makeActor()
    const { ref } = await upload(actor, 'processed')
    // The address has a foreign host in front of an own ref, and the wished time is long past.
    // Neither is refused.
    const post = await makeDraft(actor, {
      processedImage: `https://elsewhere.example${ref}`,
      includeFacebook: true,
      scheduledAt: '2020-05-01T10:00',
    })

    // Only the ref is kept of the address. 10:00 in Turkey is 07:00 UTC, and the status is
    // "review" in spite of the wished time.
    expect(post).toMatchObject({
      status: 'review',
      scheduledAt: '2020-05-01T07:00:00.000Z',
      targets: ['instagram', 'facebook'],
      processedImage: ref,
      thumbnail: expect.stringMatching(/^\/api\/media\/[\w-]+\.jpg$/),
      caption: expect.stringMatching(/^Instagram\n[^]*20 TL[^]*\n\nFacebook\n/),
      aiProvider: 'built-in',
    })
    // A picture that came as data has to become a file, or every list of posts would carry its
    // bytes.
    expect(JSON.stringify(listPosts(actor.workspaceId))).not.toContain('data:')
  })

  // [^] also matches line breaks, so each lookahead searches the whole caption for the hidden
  // number. In the last two rows "yazma" and "Söyleme" belong to the name although they look like
  // instructions, and nothing may be cut.
  test.each([
    ['Gül buketi (maliyeti 300, söyleme)', 'Gül buketi', /^Gül buketi(?![^]*300)[^]*450 TL/],
    ['Gül buketi 450 fiyatı yazma', 'Gül buketi', /^Gül buketi(?![^]*450)/],
    ['Oyalı yazma', 'Oyalı yazma', /^Oyalı yazma[^]*450 TL/],
    ['Kimseye Söyleme (roman)', 'Kimseye Söyleme (roman)', /450 TL/],
  ])('what the name “%s” is to hide no customer reads', async (productName, name, caption) => {
    const actor = makeActor()
    const post = await makeDraft(actor, { productName, topicBrief: '450 TL' })
    // The card is saved under the raw name, so the check of the list below shows that cards drop
    // the instruction too.
    await saveCard(actor, { name: productName, photo: '', ...withFlags({}) })
    expect(post).toMatchObject({ productName: name, caption: expect.stringMatching(caption) })
    expect(listCards(actor.workspaceId)).toMatchObject([{ name }])
  })

  test('one wish is one post: pressed twice at once, again later, or run again after a stop', async () => {
    const actor = makeActor()
    const wish = { wishId: 'wish' }
    // Neither call waits for the other, so the second cannot count on finding a finished post.
    const [first, second] = await Promise.all([makeDraft(actor, wish), makeDraft(actor, wish)])
    savePostText(actor, { ...first, caption: 'Benim sözüm' })
    const later = await makeDraft(actor, wish)
    // The same input is run once more by hand, as after a stop between writing and finishing. It
    // asks for the writer although the post is already there and has been edited.
    const input = { post: first, details: requireDetails(actor.workspaceId, first.id), needsWriter: true }
    await postJob.run(makeJob(actor.workspaceId, input, first.id))

    expect([second.id, later.id]).toEqual([first.id, first.id])
    expect(listPosts(actor.workspaceId)).toMatchObject([{ caption: 'Benim sözüm' }])
    // Three calls and one extra run count as one post and one text.
    expect(usageOf(actor.workspaceId, new Date())).toEqual({ postsUsed: 1, aiTextUsed: 1 })
    // A wishId is only unique within its workspace: the same one elsewhere makes another post.
    expect((await makeDraft(makeActor(), wish)).id).not.toBe(first.id)
  })

  test('a wish that was changed after its answer was lost is still one post, with the new words', async () => {
    const actor = makeActor()
    const first = await makeDraft(actor, { wishId: 'wish', readyCaption: 'Dilimi 9 TL' })
    // The number of files that one post needs. The test has to end on it again.
    const files = assets.count(actor.workspaceId)
    const { ref } = await upload(actor, 'processed')
    const again = { wishId: 'wish', readyCaption: 'Dilimi 9 TL', processedImage: ref }
    // A repeat that differs only in naming an uploaded picture gives back the first post as it
    // was.
    expect(await makeDraft(actor, again)).toEqual(first)
    // What its page now says of the product is no work on it.
    saveCards(actor.workspaceId, [{ name: first.productName!, stockCount: 0 }])
    // The words differ now, so the untouched draft is replaced under the same id.
    await makeDraft(actor, { wishId: 'wish', readyCaption: 'Dilimi 90 TL' })
    expect(listPosts(actor.workspaceId)).toMatchObject([{ id: first.id, caption: 'Dilimi 90 TL' }])
    expect(findAssetByRef(actor.workspaceId, first.processedImage)).toBeUndefined()
    // Both the upload and the first draft's files have to go. This is polled because the clearing
    // may end after the draft is returned.
    await expect.poll(() => assets.count(actor.workspaceId)).toBe(files)
  })

  test('a changed wish whose first post was worked on is a post of its own, once', async () => {
    const actor = makeActor()
    const first = await makeDraft(actor, { wishId: 'wish', productName: 'Simit' })
    // This edit is the difference from the test before: the draft now holds somebody's work, so
    // the changed wish may not replace it.
    savePostText(actor, { ...first, caption: 'Benim sözüm' })

    const changed = { wishId: 'wish', productName: 'Poğaça' }
    const second = await makeDraft(actor, changed)
    expect(second.productName).toBe('Poğaça')
    // Sending the changed wish again has to find the second post, not make a third.
    expect(await makeDraft(actor, changed)).toEqual(second)
    expect(readPost(actor.workspaceId, first.id).caption).toBe('Benim sözüm')
    expect(listPosts(actor.workspaceId)).toHaveLength(2)
  })

  test('a wish that was changed while its first post is being written is one post too', async () => {
    const actor = makeActor()
    // With the runner stopped, both versions of the wish are in before either is written.
    await stopJobs()
    const { jobId } = await startPostGeneration(actor, makeWish({ wishId: 'wish', productName: 'Simit' }))
    // Read before the second call, which may put its own input in place of this one.
    const first = postJob.openInput(actor.workspaceId, jobId)!
    await startPostGeneration(actor, makeWish({ wishId: 'wish', productName: 'Poğaça' }))
    // Runs the job with the outdated input, like a runner that had picked it up before the change.
    await postJob.run(makeJob(actor.workspaceId, first, jobId))
    startJobs([postJob])
    // Whatever the outdated run did, the result has to settle on the later version.
    await expect
      .poll(() => jobStatus(actor.workspaceId, jobId)?.result)
      .toMatchObject({ productName: 'Poğaça' })
    expect(listPosts(actor.workspaceId)).toHaveLength(1)
  })

  // The last form equals the first, so files that the second one replaced are wanted again. If
  // they were cleared as leftovers, the post would point at a missing picture.
  test('a form that was changed and changed back while its post is being written keeps its pictures', async () => {
    const actor = makeActor()
    await stopJobs()
    const send = (productName: string) =>
      startPostGeneration(actor, makeWish({ wishId: 'wish', productName }))
    const { jobId } = await send('Simit')
    const first = postJob.openInput(actor.workspaceId, jobId)!
    await send('Poğaça')
    await send('Simit')
    // The input from before both changes is the one that gets written.
    await postJob.run(makeJob(actor.workspaceId, first, jobId))
    startJobs([postJob])
    const { processedImage } = readPost(actor.workspaceId, jobId)
    expect(findAssetByRef(actor.workspaceId, processedImage)).toBeDefined()
  })

  // Here the named picture belongs to a card or a template. Clearing what the post does not use
  // has to pass over it, unlike the loose upload in the test of the changed wish.
  test('a call that names a card’s photo or a template’s picture takes neither away', async () => {
    const actor = makeActor()
    const { workspaceId } = actor
    const photo = await keepCardPhoto(workspaceId, TINY_JPEG)
    saveCards(workspaceId, [{ name: 'Simit', photo }])
    const imageData = `data:image/png;base64,${Buffer.from(photoOf('quarters.png')).toString('base64')}`
    const { id } = await addTemplate(workspaceId, { name: 'Çerçeve', imageData, isDefault: true, look: null })
    const post = await makeDraft(actor, { wishId: 'wish' })
    // A template's picture is addressed by the template's own id, which is also how its file is
    // recognised as in use.
    for (const processedImage of [photo, `/api/media/${id}.png`]) {
      await makeDraft(actor, { wishId: 'wish', processedImage })
      expect(findAssetByRef(workspaceId, processedImage)).toBeDefined()
    }
    expect(findAssetByRef(workspaceId, post.processedImage)).toBeDefined()
  })

  // The first row keeps its double space and its own hashtag, and the separate platform hashtags
  // are not added. In the second, noText wins over a ready caption.
  test.each<[string, Partial<PostGenerationInput>, string]>([
    [
      'own words stay as they are',
      { readyCaption: 'kendi  sözüm\n\n#tek', platformHashtags: { instagram: '#yok' } },
      'kendi  sözüm\n\n#tek',
    ],
    ['a post without text gets none', { noText: true, readyCaption: 'kalmasın' }, ''],
    ['nor does a Story for Instagram alone', { igFormat: 'story' }, ''],
  ])('%s', async (_, changes, caption) => {
    // An empty aiProvider shows that no writer was asked.
    expect(await makeDraft(makeActor(), changes)).toMatchObject({ caption, hashtags: '', aiProvider: '' })
  })

  test('the writer is told the language, the writing template and, unless it is switched off, the place', async () => {
    const actor = makeActor({ locale: 'en' })
    updateAccount(actor.userId, { businessName: 'Lodos', location: 'Urla' })
    // The English label follows the actor's locale, and the account's name and place close the
    // text.
    expect((await makeDraft(actor, { schemaId: 'profesyonel' })).caption).toMatch(
      /Pekmezli\.\nPrice: 20 TL[^]*\nLodos · Urla$/,
    )

    // A place is picked here as well, and the account still has one. The switch has to win over
    // both.
    const placeless = await makeDraft(actor, {
      locationOff: true,
      locationPick: { id: '12345', name: 'Urla' },
    })
    // Searches the whole post, not just its caption, so the place may not remain in another field
    // either.
    expect(JSON.stringify(placeless)).not.toMatch(/urla/i)
  })

  test('what is not the workspace’s own, or no picture, is refused and leaves nothing behind', async () => {
    const [actor, stranger] = [makeActor(), makeActor()]
    const foreign = await upload(stranger, 'source')
    // Each row changes one field of a wish. Another workspace's file gets the same "not found" as
    // an outside address. The data URL claims to be a JPEG but holds SVG markup, so the content
    // decides, and 30 February does not exist.
    const refused: [Partial<PostGenerationInput>, string][] = [
      [{ processedImage: foreign.ref }, 'bulunamadı'],
      [{ variants: { feed: foreign.ref } }, 'bulunamadı'],
      [{ sourceAssetId: foreign.assetId }, 'bulunamadı'],
      [{ thumbnail: 'https://example.com/a.jpg' }, 'bulunamadı'],
      [{ originalImage: `data:image/jpeg;base64,${btoa('<svg onload=alert(1)>')}` }, 'okunamadı'],
      [{ scheduledAt: '2026-02-30T10:00' }, 'Yayın zamanı'],
    ]
    for (const [changes, sentence] of refused) {
      await expect(startPostGeneration(actor, makeWish(changes))).rejects.toThrow(sentence)
    }
    // Also covers files stored before the refusal: none of them may remain.
    expect(assets.count(actor.workspaceId)).toBe(0)
  })

  test('a source file, which nobody has looked into, is no picture', async () => {
    const actor = makeActor()
    const { ref } = await upload(actor, 'source')
    // The first test has the same bytes accepted as "processed". It is the kind "source" that is
    // refused, even for the workspace's own file.
    await expect(startPostGeneration(actor, makeWish({ processedImage: ref }))).rejects.toThrow('okunamadı')
  })

  test('a video’s cover is stored once, and only an own video can be attached', async () => {
    const actor = makeActor()
    const post = await makeDraft(actor, { mediaKind: 'video', igFormat: 'story', thumbnail: TINY_JPEG })
    // One file for the whole post, so no second copy of the cover was made.
    expect(assets.count(actor.workspaceId)).toBe(1)

    const [own, foreign] = [await upload(actor, 'video'), await upload(makeActor(), 'video')]
    const attach = ({ assetId }: typeof own) => attachVideo(actor, { postId: post.id, assetId })
    // Tried before the own video, so that a refused call cannot hide behind an attached one.
    await expect(attach(foreign)).rejects.toThrow('bulunamadı')
    await attach(own)
    expect(requireDetails(actor.workspaceId, post.id).videoAssetId).toBe(own.assetId)
  })
})

describe('changing a post', () => {
  test('a rewrite reads differently, keeps the facts and brings a rejected post back', async () => {
    const actor = makeActor()
    const post = await makeDraft(actor)
    updatePost(actor.workspaceId, post.id, { status: 'rejected' })
    // A rejected post is left out of the total.
    expect(countPosts(actor.workspaceId).total).toBe(0)

    const again = await regenerateCaption(actor, post.id)
    const short = await regenerateCaption(actor, { id: post.id, tone: '', length: 'kisa' })
    // The wording has to change, while the price checked below has to stay.
    expect(again.caption).not.toBe(post.caption)
    expect(short.caption.length).toBeLessThan(again.caption.length)
    expect(readPost(actor.workspaceId, post.id)).toMatchObject({
      ...short,
      caption: expect.stringContaining('20 TL'),
      status: 'review',
    })
    // The post's status is "review", yet review is 0: that number counts pending approvals, not
    // drafts. The draft only shows in the total.
    expect(countPosts(actor.workspaceId)).toEqual({ total: 1, review: 0, scheduled: 0, published: 0 })
  })

  test('a rejected post is a draft again once somebody has corrected it', async () => {
    const actor = makeActor()
    const post = await makeDraft(actor)
    updatePost(actor.workspaceId, post.id, { status: 'rejected' })
    // Saving the same texts is no correction, so the post stays rejected. Only the changed caption
    // below reopens it.
    savePostText(actor, post)
    expect(readPost(actor.workspaceId, post.id).status).toBe('rejected')
    savePostText(actor, { ...post, caption: 'Dükkândan alınır.' })
    expect(readPost(actor.workspaceId, post.id)).toMatchObject({
      status: 'review',
      caption: 'Dükkândan alınır.',
    })
  })

  test('a price corrected by hand outlasts every later rewrite', async () => {
    const actor = makeActor()
    const post = await makeDraft(actor)
    savePostText(actor, { ...post, caption: post.caption.replace('20 TL', '25 TL') })
    // Rewritten twice, because the first rewrite has to carry the corrected price on for the
    // second to find it.
    await regenerateCaption(actor, post.id)
    const { caption } = await regenerateCaption(actor, post.id)
    expect(caption).toContain('Pekmezli.\nFiyat: 25 TL')
    expect(caption).not.toContain('20 TL')
  })

  test('whoever posts the same each day gets other words around it each day, and at each rewrite', async () => {
    const { shop, post } = await makeShopWithPost({ productName: 'Hamsi' })
    const details = { ...requireDetails(shop.workspaceId, post.id), topicBrief: 'taze geldi' }
    const captions: string[] = []
    for (let day = 1; day <= 5; day++) {
      const next = { ...post, id: `hamsi-${day}`, createdAt: `2027-03-0${day}T09:00:00.000Z` }
      const written = await writePost(shop.workspaceId, next, details, { locale: 'tr' })
      // Stored before the next day is written, so that the writer can see which words were used
      // already.
      addPost(shop.workspaceId, { ...next, ...written }, details)
      captions.push(written.caption)
    }
    captions.push((await regenerateCaption(shop, 'hamsi-5')).caption)
    // Cuts off the product's name and the brief, which are the same each day, and leaves only the
    // words put around them.
    const added = captions.map((caption) => caption.replace(/^Hamsi.*\s+Taze geldi\.\s+/, ''))
    // Five days and one rewrite make six different texts. If two are alike, the message shows them
    // all.
    expect(new Set(added).size, captions.join('\n---\n')).toBe(6)
  })

  test('a rewrite tells the price that the product has by now', async () => {
    const actor = makeActor()
    const post = await makeDraft(actor)
    // Saved twice to give the product a price history: 20 TL becomes the old price that the
    // caption still tells, and the post is held for it.
    for (const priceTl of [20, 27]) saveCards(actor.workspaceId, [{ name: 'Susamlı simit', priceTl }])
    expect(readPost(actor.workspaceId, post.id).heldBy).toBe('oldPrice')
    expect((await regenerateCaption(actor, post.id)).caption).toContain('Fiyat: 27 TL')
    // With the new price in the text, nothing holds the post any more.
    expect(readPost(actor.workspaceId, post.id).heldBy).toBeNull()
  })

  test('a text that tells of no product is reworded by a provider, or stays', async () => {
    const actor = makeActor()
    const caption = 'Bizi seçen herkese teşekkür ederiz.'
    // This draft has no product whose facts could be put into new words, so only a provider can
    // reword it.
    const { id } = addDraft(actor, { key: 'thanks', title: 'Müşterilere teşekkür', caption })
    await expect(regenerateCaption(actor, id)).rejects.toThrow('anahtarı gerekir')
    // The refused rewrite must leave the text as it was.
    expect(readPost(actor.workspaceId, id).caption).toBe(caption)

    await providerSays({ text: 'Bizi seçtiğiniz için teşekkürler!' })
    await regenerateCaption(actor, id)
    expect(readPost(actor.workspaceId, id).caption).toBe('Bizi seçtiğiniz için teşekkürler!')
  })

  test.each(['scheduled', 'failed'] as const)(
    'a rewrite of a %s post is stored once somebody has read it, and over nobody’s words',
    async (status) => {
      const actor = makeActor()
      const { workspaceId } = actor
      const post = updatePost(workspaceId, (await makeDraft(actor)).id, { status })
      // For these states a rewrite is only a proposal. proposedOver is the count of edits it was
      // written over, and it goes back as edits when the proposal is saved.
      const { proposedOver: edits, ...texts } = await regenerateCaption(actor, post.id)
      expect(readPost(workspaceId, post.id).caption).toBe(post.caption)

      // This save moves the post on, so the proposal's count no longer fits and saving it is
      // refused. A fresh proposal, made over these words, goes through.
      savePostText(actor, { ...post, caption: 'Benim' })
      expect(() => savePostText(actor, { ...post, ...texts, edits })).toThrow('bu arada değişti')
      const next = await regenerateCaption(actor, post.id)
      savePostText(actor, { ...post, ...next, edits: next.proposedOver })
      expect(readPost(workspaceId, post.id).caption).toBe(next.caption)
    },
  )

  test('words saved while a rewrite is under way are not overwritten', async () => {
    const actor = makeActor()
    const post = await makeDraft(actor)
    // Not awaited on purpose: the save below is synchronous and so happens while the rewrite is
    // pending.
    const rewriting = regenerateCaption(actor, post.id)
    // "#çay" repeats "#Çay" in another case and "x" has no sign, so one hashtag is left.
    expect(savePostText(actor, { ...post, caption: 'Benim', hashtags: '#Çay#çay x' })).toEqual({
      hashtags: '#Çay',
    })
    await expect(rewriting).rejects.toThrow('bu arada')
    expect(readPost(actor.workspaceId, post.id).caption).toBe('Benim')
  })

  test('a published post is closed, and a stranger’s is not there', async () => {
    const owner = makeActor()
    const post = await makeDraft(owner)
    // Being published without its location closes a post just as well.
    updatePost(owner.workspaceId, post.id, { status: 'published_without_location' })

    // A stranger reads "not found", which does not tell that the post exists.
    for (const [actor, sentence] of [
      [owner, 'yayınlandı'],
      [makeActor(), 'bulunamadı'],
    ] as const) {
      expect(() => savePostText(actor, post)).toThrow(sentence)
      expect(() => setPostLocation(actor, post)).toThrow(sentence)
      expect(() => setPostOption(actor, post.id, { alsoStory: true })).toThrow(sentence)
      // Only the rewrite is asynchronous, so its refusal is a rejected promise; the three above
      // throw at once.
      await expect(regenerateCaption(actor, post.id)).rejects.toThrow(sentence)
    }
  })
})

test('the team chooses how posts look; only the owner says who the shop is', () => {
  const owner = makeActor()
  const member = makeMember(owner)
  updateProfileSettings(owner, {
    businessName: 'Lodos',
    closeComments: true,
    n8nWebhookUrl: 'https://example.com',
  })
  // The member sends the shop's name along unchanged, and that is allowed. Only a different name
  // is refused below.
  updateProfileSettings(member, { businessName: 'Lodos', selectedTemplateLayout: 7 })

  expect(() => updateProfileSettings(member, { businessName: 'Benim' })).toThrow('işletme sahibi')
  // Being the owner does not help here: some names are refused to everybody.
  expect(() => updateProfileSettings(owner, { businessName: 'Dovrel Works' })).toThrow('Bu ad kullanılamaz')
  // Read as the member: the owner's webhook address comes back empty, while the other settings are
  // shared.
  expect(readProfile(member).profile).toMatchObject({
    businessName: 'Lodos',
    closeComments: true,
    selectedTemplateLayout: 7,
    n8nWebhookUrl: '',
  })
})
