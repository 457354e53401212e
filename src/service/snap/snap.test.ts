/*
 * Follows a photo and spoken words into a draft, and the approved draft into a card, a post and a
 * message link, then does the same for a photo of a shelf. Each test makes its own shop with
 * makeActor and links accounts where platforms matter. The model's answers are set by providerSays
 * or providerHangs, which have to run before the call that should meet them. What was stored is
 * read back through listCards and listPosts, so the tests cover effects as well as return values.
 */
import { describe, expect, test } from 'vitest'
import { EMPTY_SNAP_DRAFT, type SnapDraft } from '#composer/snap/snap-draft.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { addDraft } from '#service/posts/drafts.ts'
import { listPosts, updatePost } from '#service/posts/posts.ts'
import { listCards, saveCards } from '#service/products/cards.ts'
import { providerHangs, providerSays } from '#tests/kit/fake-provider.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { TINY_JPEG } from '#tests/kit/make-post.ts'
import { link } from '#tests/kit/make-shop.ts'
import { approveSnap } from './approve-snap.ts'
import { draftSnap } from './draft-snap.ts'
import { detectShelf, saveShelf } from './shelf.ts'

const image = TINY_JPEG
const want = { tarvik: true, pelora: true, ads: true, whatsapp: true }

/**
 * Starts from the empty draft with a name, so a test gives only the fields it is about. The
 * changes come last and win over both.
 */
const approve = (shop: Actor, changes: Partial<SnapDraft>) =>
  approveSnap(shop, { image, want, draft: { ...EMPTY_SNAP_DRAFT, name: 'Kupa', ...changes } })

// No provider is set up here, and both ways of reading a photo must refuse by asking for a key.
test('without a key, nothing pretends to have seen a photo', async () => {
  await expect(draftSnap(makeActor(), { image, spoken: '' })).rejects.toThrow('anahtarı gerekir')
  await expect(detectShelf(makeActor(), image)).rejects.toThrow('anahtarı gerekir')
})

const NO_POST = /Paylaşma dediğin için/

// In Turkish "paylaşma" is both "do not share" and the noun "sharing", so the word alone cannot
// decide. The first rows forbid the post itself and must be refused. The later ones forbid
// something else, put a condition or use the noun, as in "paylaşma zamanı geldi", and must still
// give a draft.
test.each([
  ['Bitti, paylaşma', NO_POST],
  ['tüylü halı bitti yarın paylaşma', NO_POST],
  ['bunu sakın Instagram’a koymayın', NO_POST],
  ['mavi kupa, post yapma', NO_POST],
  ['don’t post this', NO_POST],
  ['mavi kupayı paylaşma', NO_POST],
  ['kırmızı çanta satıldı paylaşma', NO_POST],
  ['yüzümü paylaşma', /anahtarı gerekir/],
  ['mavi kupa geldi, kahveni paylaşma, ikincisi bizden', /kupa/i],
  ['mavi kupa, kardeşinle paylaşma!', /kupa/i],
  ['bunu şimdi paylaşma, yarın paylaşalım, mavi kupa', /kupa/i],
  ['davetiyeni postaya atma, biz dağıtalım', /davetiye/i],
  ['ramazan paylaşma, birlik demek', /ramazan/i],
  ['mavi kupa, paylaşmayı unutma', /kupa/i],
  ['mavi kupa, bana sormadan paylaşma', /kupa/i],
  ['mavi kupa, hikaye atma gönderi yap', /kupa/i],
  ['mavi kupa 250 lira, alışı 100, bunu paylaşma', /kupa/i],
  ['paylaşma zamanı geldi, mavi kupa', /kupa/i],
])('what “%s” makes of the photo: %s', async (spoken, made) => {
  const draft = draftSnap(makeActor(), { image, spoken })
  // A draft and a refusal both become text, so one pattern per row can check either outcome.
  expect(await draft.then(({ name, description }) => `${name} ${description}`, String)).toMatch(made)
})

// Spoken words are enough for a draft when no answer comes. A shelf has no words to fall back on,
// so it refuses and points to adding products by hand.
test('after a provider that hangs, the words count or the person goes on by hand', async () => {
  await providerHangs()
  expect(await draftSnap(makeActor(), { image, spoken: 'kupa 80 lira' })).toMatchObject({ name: 'Kupa' })
  await expect(detectShelf(makeActor(), image)).rejects.toThrow('Kendin ekleyebilirsin')
})

describe('Snap', () => {
  test('the words become a text for each working account that takes photos, and the edited texts the draft', async () => {
    const shop = makeActor()
    for (const platform of ['instagram', 'x', 'youtube'] as const) link(shop, platform)
    // An account that must be reconnected gets no text, and neither does YouTube, so two of the
    // four linked accounts remain in the draft.
    link(shop, 'linkedin', { needsReconnect: true })
    // The price is spoken in words, "iki yüz elli", and must come out as 250 and leave the
    // description.
    const draft = await draftSnap(shop, { image, spoken: 'seramik kupa iki yüz elli lira mat siyah' })
    expect(draft).toMatchObject({
      name: 'Seramik kupa',
      price: '250',
      description: 'Mat siyah.',
      platforms: [{ platform: 'instagram' }, { platform: 'x' }],
    })
    // Drafting alone stores neither a card nor a post; that waits for the approval.
    expect([listCards(shop.workspaceId), listPosts(shop.workspaceId)]).toEqual([[], []])

    await approve(shop, draft)
    // Approving again must update the same card and post. Only the text for X is replaced, so
    // Instagram keeps its drafted one, and "1.250,50" is read as 1250.5, with a dot for thousands
    // and a comma for decimals.
    await approve(shop, {
      ...draft,
      price: '1.250,50',
      platforms: draft.platforms.with(1, { platform: 'x', text: 'Kısa.' }),
    })
    const [post, ...others] = listPosts(shop.workspaceId)
    expect(others).toEqual([])
    expect(post?.targets.map((platform) => textToPublish(post, platform))).toEqual([
      draft.platforms[0]?.text,
      'Kısa.',
    ])
    expect(listCards(shop.workspaceId)).toMatchObject([{ name: 'Seramik kupa', priceTl: 1250.5 }])
  })

  // When no name is found, the words stay whole in the description, with "lira" written as TL.
  test('a missing name costs neither price nor words', async () => {
    const spoken = 'müşterimiz iade etti hiç kullanılmadı 900 lira'
    const description = 'Müşterimiz iade etti hiç kullanılmadı 900 TL.'
    const draft = await draftSnap(makeActor(), { image, spoken })
    expect(draft).toMatchObject({ name: '', price: '900', description })
    // An ad built without a name must still begin with a letter, not with a leftover space or
    // mark.
    expect(draft.ads[0]?.text).toMatch(/^\p{L}/u)
  })

  test('a shop with Telegram alone gets its draft for Telegram', async () => {
    const shop = makeActor()
    link(shop, 'telegram')
    await approve(shop, await draftSnap(shop, { image, spoken: 'seramik kupa' }))
    addDraft(shop, { key: 'week', title: 'Simit', caption: 'Simitler çıktı.' })
    expect(listPosts(shop.workspaceId)).toMatchObject([{ targets: ['telegram'] }, { targets: ['telegram'] }])
  })

  // "bedava" is no readable price, so the card fails while the post and the message link still
  // come out.
  test('each target fails alone, and a draft that was changed is left as it is', async () => {
    const shop = makeActor()
    expect(await approve(shop, { price: 'bedava' })).toMatchObject({
      tarvik: { state: 'error' },
      pelora: { state: 'draft' },
      whatsapp: { url: 'https://wa.me/?text=Kupa%0Abedava' },
    })
    // The caption is edited by hand between two approvals. The second one saves the card, but
    // reports an error for the post and keeps the edited caption.
    updatePost(shop.workspaceId, listPosts(shop.workspaceId)[0]!.id, { caption: 'Elle yazıldı.' })
    expect(await approve(shop, {})).toMatchObject({ tarvik: { state: 'saved' }, pelora: { state: 'error' } })
    expect(listPosts(shop.workspaceId)).toMatchObject([{ caption: 'Elle yazıldı.', status: 'review' }])
  })

  test('a draft that lies before the owner is not written over', async () => {
    const shop = makeActor()
    await approve(shop, {})
    const waiting = updatePost(shop.workspaceId, listPosts(shop.workspaceId)[0]!.id, { approval: 'pending' })
    // The whole post is compared afterwards, so an approval that changed any field of the pending
    // post would show.
    expect(await approve(shop, { description: 'Bedava.' })).toMatchObject({ pelora: { state: 'error' } })
    expect(listPosts(shop.workspaceId)).toEqual([waiting])
  })

  test('a long text is cut to what a QR code holds', async () => {
    // The description has 54 × 11 = 594 characters, but in a link each Turkish letter here takes
    // six and each space three, which makes about 2,160. The pattern allows 770 after the price,
    // so the limit must apply to the encoded length.
    const { whatsapp } = await approve(makeActor(), { price: '90', description: 'Şişli çığ. '.repeat(54) })
    expect(whatsapp).toMatchObject({ url: expect.stringMatching(/^.{20}Kupa%0A90%20TL%0A.{100,770}$/) })
  })

  test('a provider sees the photo, but the price comes from the words only', async () => {
    const seen = {
      name: 'Mavi kupa',
      price: '99',
      description: 'Mavi.',
      captions: { instagram: 'Modelden' },
      ad: 'Kupa',
    }
    const requests = await providerSays(seen)
    // The model claims a price of 99, yet the draft's price stays empty because nobody spoke one.
    expect(await draftSnap(makeActor(), { image, spoken: '' })).toMatchObject({
      name: 'Mavi kupa',
      price: '',
      platforms: [{ text: expect.stringContaining('Modelden') }],
    })
    expect(requests[0]).toContain(image)

    const priced = 'Sadece 99 TL'
    await providerSays({ ...seen, ad: priced })
    // An ad that states a price is dropped, and one that begins with the name takes its place.
    expect((await draftSnap(makeActor(), { image, spoken: '' })).ads[0]?.text).toMatch(/^Mavi kupa/)
    // A number with another unit may stay, as in "100 ml". The ad's "100 TL" is still refused,
    // though the name holds the same number.
    await providerSays({ ...seen, name: 'Kolonya 100 ml', description: 'Şişede 100 ml.', ad: 'Şimdi 100 TL' })
    const sized = await draftSnap(makeActor(), { image, spoken: '' })
    expect([sized.description, sized.ads[0]?.text]).toEqual([
      'Şişede 100 ml.',
      expect.stringMatching(/^Kolonya 100 ml/),
    ])
    // Every text now carries a price, so nothing usable is left. The model is asked a second time,
    // again with the photo, before the draft is refused.
    const again = await providerSays({
      name: '99 TL’lik kupa',
      description: priced,
      captions: {},
      ad: priced,
    })
    await expect(draftSnap(makeActor(), { image, spoken: '' })).rejects.toThrow('kendin doldurabilirsin')
    expect([again.length, again[1]?.includes(image)]).toEqual([2, true])
    expect(await draftSnap(makeActor(), { image, spoken: 'kupa 80 lira' })).toMatchObject({
      name: 'Kupa',
      price: '80',
    })
  })
})

describe('the shelf', () => {
  const item = (name: string, price: string) => ({
    name,
    price,
    category: '',
    color: '',
    size: '',
    photo: image,
  })

  // The card is found although its name begins with a capital İ, and the model's own 99 is ignored
  // for a product the shop does not have.
  test('a find has the shop’s own price or none, and a box that lies on the photo', async () => {
    const shop = makeActor()
    saveCards(shop.workspaceId, [{ name: 'İncir reçeli', priceTl: 120 }])
    // A side may come as text. From 0.5 a width of 0.8 would end at 1.3, so it is cut to 0.5. A
    // box that starts at 1.2 lies off the photo, and its find is dropped like the one without a
    // box.
    const box = { x: '0.5', y: 0.1, w: 0.8, h: 0.3 }
    await providerSays({
      products: [
        { name: 'incir reçeli', box },
        { name: 'Bal', suggestedPrice: 99, box },
        { name: 'Dışarıda', box: { ...box, x: 1.2 } },
        { name: 'Kutusuz' },
      ],
    })
    expect(await detectShelf(shop, image)).toMatchObject([
      { name: 'incir reçeli', suggestedPrice: 120, box: { x: 0.5, y: 0.1, w: 0.5, h: 0.3 } },
      { name: 'Bal', suggestedPrice: null },
    ])
  })

  // Three ways to write one place: 500 of a thousand, 50 percent, and edges in the order top,
  // left, bottom, right.
  test.each([
    ['thousandths', { x: 500, y: 100, w: 250, h: 300 }],
    ['percent', { x: 50, y: 10, w: 25, h: 30 }],
    ['edges', [100, 500, 400, 750]],
  ])('a box in %s lies where it was seen', async (_, box) => {
    await providerSays({ products: [{ name: 'Bal', box }] })
    expect(await detectShelf(makeActor(), image)).toMatchObject([
      { box: { x: 0.5, y: 0.1, w: 0.25, h: 0.3 } },
    ])
  })

  test('two sizes of one product stay two cards, also when they are saved again', async () => {
    const shop = makeActor()
    const jar = (size: string, price: string) => ({ ...item('Bal', price), size })
    await saveShelf(shop, [jar('450 g', '200'), jar('850 g', '350')])
    // The second save must find both cards by the names with their sizes and change 200 to 220,
    // not add more cards.
    await saveShelf(shop, [jar('450 g', '220'), jar('850 g', '350')])
    expect(listCards(shop.workspaceId)).toMatchObject([
      { name: 'Bal 450 g', priceTl: 220 },
      { name: 'Bal 850 g', priceTl: 350 },
    ])
  })

  test('the message counts what was really saved, and names what was not', async () => {
    const shop = makeActor()
    // "Bal" and "bal" share one card, which takes the price of the second, and "Reçel" is left
    // out. Three items thus give a count of one.
    const { message } = await saveShelf(shop, [
      item('Bal', ''),
      item('bal', '1.250,50'),
      item('Reçel', 'bedava'),
    ])
    expect(message).toMatch(/^1 ürün kaydedildi\..*: Reçel\./)
    expect(listCards(shop.workspaceId)).toMatchObject([{ priceTl: 1250.5 }])
  })
})
