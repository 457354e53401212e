/*
 * Checks when a post is held back for telling a price or discount that the shop's card no longer
 * offers. The usual course is to make a shop with one post, save a card, save it again with other
 * numbers, and then ask holdReader about the post. A second save makes the first offer a former
 * one, while a discount of a certain day ends by the clock alone. So the clock is faked, and the
 * time an offer ended is weighed against when the post was let go or goes out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { updateDetails } from '#service/posts/posts.ts'
import { withFlags } from '#shopdesk/products/product-card.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import { type CardInput, importCards, saveCards } from './cards.ts'
import { saveCard } from './edit-cards.ts'
import { holdReader } from './held-posts.ts'
import { importCsv } from './import-csv.ts'

const PLANNED = '2027-03-01T12:00:00.000Z'
const WITH_DISCOUNT = { priceTl: 500, discountPercent: 20 }
/**
 * The discount lasts through that day and ends as 3 March begins, without another save.
 */
const ON_TUESDAY = { priceTl: 500, discountOn: { '2027-03-02': 20 } }

// Without fake timers this sets only the date, so promises and real timers still run.
beforeEach(() => void vi.setSystemTime('2027-03-01T10:00:00Z'))
afterEach(() => vi.useRealTimers())

/** Of a post that somebody last let go at this time, if ever. */
function tellsOldPrice({ workspaceId }: Actor, post: Post, letGoAt = ''): boolean {
  // The time is stored first and the reader made after it, so each call judges the post, its cards
  // and its details as they stand now.
  updateDetails(workspaceId, post.id, { letGoAt })
  return holdReader(workspaceId)(post).heldBy === 'oldPrice'
}

// 20% off 500 is 400, so a lost discount makes both “%20 indirim” and “400 TL” old. “%20 ipek” has
// no word for a discount and counts for nothing. A price that was only taken away, with none in
// its place, does not become old.
test.each<[string, Partial<CardInput>, Partial<CardInput>, boolean]>([
  ['500 TL · %20 indirim', WITH_DISCOUNT, { discountPercent: null }, true],
  ['Sadece 400 TL', WITH_DISCOUNT, { discountPercent: null }, true],
  ['500 TL yerine 400 TL', WITH_DISCOUNT, { discountPercent: null }, true],
  ['500 TL yerine 400 TL', WITH_DISCOUNT, { stockCount: 3 }, false],
  ['500 TL · %20 indirim', WITH_DISCOUNT, { discountPercent: 30 }, true],
  ['500 TL · %20 indirim', WITH_DISCOUNT, { stockCount: 3 }, false],
  ['500 TL, %20 ipek', WITH_DISCOUNT, { discountPercent: null }, false],
  ['500 TL', { priceTl: 500 }, { discountPercent: 20 }, false],
  ['500 TL', { priceTl: 500 }, { priceTl: null }, false],
  ['Fiyat 500 kutulu', { priceTl: 500 }, { priceTl: 600 }, true],
  ['Kargo fiyatı 500', { priceTl: 500 }, { priceTl: 600 }, false],
  ['Salı %20 indirim', ON_TUESDAY, { discountPercent: null }, true],
  ['Salı %20 indirim', ON_TUESDAY, { stockCount: 3 }, true],
  ['Salı 400 TL', ON_TUESDAY, { priceTl: 600 }, true],
])('“%s” of a card %o, then %o, is old two days later: %s', async (caption, before, change, isOld) => {
  const { shop, post } = await makeShopWithPost({ productName: 'Şal', caption })
  saveCards(shop.workspaceId, [{ name: 'Şal', ...before }])
  // The change comes after PLANNED, so what it ends was still true when the post was let go.
  vi.setSystemTime('2027-03-03T12:00:00Z')
  saveCards(shop.workspaceId, [{ name: 'Şal', ...change }])
  expect(tellsOldPrice(shop, post, PLANNED)).toBe(isOld)
  // Let go at this very time, the post is taken to mean what it says: an offer counts as lost only
  // if it ended later than that.
  expect(tellsOldPrice(shop, post, new Date().toISOString()), 'planned anew').toBe(false)
})

// The Instagram text already has 600, the price of today, so letting the post go does not excuse
// the 500 left for Facebook. Each account's text is judged by itself; in one text, 600 beside 500
// would make both true.
test('whoever has corrected the price for one account does not mean the old one for another', async () => {
  const caption = 'Instagram\nŞal 600 TL\n\nFacebook\nŞal 500 TL'
  const { shop, post } = await makeShopWithPost({ caption, targets: ['instagram', 'facebook'] })
  for (const priceTl of [500, 600]) saveCards(shop.workspaceId, [{ name: 'Şal', priceTl }])
  vi.setSystemTime('2027-03-03T12:00:00Z')
  expect(tellsOldPrice(shop, post, new Date().toISOString())).toBe(true)
})

// The clock stays on 1 March here, so it is the planned time that decides. On 9 March the first
// discount is over, but that day has 20% of its own, and the words are true again.
test.each<[string, Partial<CardInput>, boolean]>([
  ['2027-03-02T17:00:00Z', ON_TUESDAY, false],
  ['2027-03-03T09:00:00Z', ON_TUESDAY, true],
  ['2027-03-09T09:00:00Z', { discountOn: { '2027-03-02': 20, '2027-03-09': 20 } }, false],
])(
  'what goes out at %s tells a discount of a card %o that is over: %s',
  async (scheduledAt, offer, isOld) => {
    const { shop, post } = await makeShopWithPost({ productName: 'Şal', caption: '%20 indirim', scheduledAt })
    saveCards(shop.workspaceId, [{ name: 'Şal', ...offer }])
    expect(tellsOldPrice(shop, post, PLANNED)).toBe(isOld)
  },
)

// 450 is the size of one jar and was the price of the other, so the number alone proves nothing.
// Only the 850 g card has lost 450 TL; a post about the 450 gr jar or another honey must not be
// held for it.
test.each([
  ['suzme cicek bali', 'Kavanoz 850 gr 450 tl', true],
  ['suzme cicek bali 850 g', '450 TL', true],
  ['Süzme çiçek balı', '450 gr 260 TL', false],
  ['Süzme çiçek balı 450 gr', '450 TL', false],
  ['Süzme çam balı', '450 TL', false],
])(
  '“%s” with “%s” tells the old price of a card with letters and a size: %s',
  async (name, caption, isOld) => {
    const { shop, post } = await makeShopWithPost({ productName: name, caption })
    const save = (priceTl: number) =>
      saveCards(shop.workspaceId, [{ name: 'Süzme çiçek balı 850 g', priceTl }])
    saveCards(shop.workspaceId, [{ name: 'Süzme çiçek balı 450 gr', priceTl: 260 }])
    save(450)
    save(480)
    expect(tellsOldPrice(shop, post)).toBe(isOld)
  },
)

/** Each with its price before and now. */
const OFFERS: [name: string, before: number, now: number][] = [
  ['Lale', 450, 450],
  ['Gül', 600, 650],
  ['Süzme bal 450 gr', 260, 260],
  ['Süzme bal 850 gr', 450, 480],
  ['Masa', 5000, 4500],
  ['Simit', 15, 20],
  ['Açma', 20, 20],
  ['Levrek', 280, 320],
  ['Bluz', 38, 450],
]

// Each number belongs to the name before it: in a post about Lale, “gül 600 TL” is old because Gül
// costs 650 now. An old price beside the new one, as with Masa at 5000 and 4500, is a comparison
// and stays. Without “TL” a number is a price only right behind a name, and not where a size, a
// time, a suffix or another word follows, as in “38 / 40”, “15:00”, “15’te” and “15 çeşit”.
test.each([
  ['Lale', 'Lale 450 TL, gül 600 TL', true],
  ['Lale', 'Lale 450 TL, gül 650 TL', false],
  ['Güncel fiyatlar', '🌷 Lale 450 TL 🌹 Güllerimiz 600 TL', true],
  ['Güncel fiyatlar', 'Gül 600, lale 450 TL', true],
  ['Lale', 'Lale 450 TL, gül kokulu mum 600 TL', false],
  ['Süzme bal', '450 gr 260 TL, 850 gr 450 TL', true],
  ['Süzme bal', '450 gr 260 TL. 450 TL ve üzeri siparişte kargo ücretsiz', false],
  ['Masa', 'Eski fiyatı 5000 TL idi. Masa şimdi 4500 TL!', false],
  ['Masa', 'Siparişte kapora 5.000 TL', false],
  ['Masa', '5.000 TL’lik alışverişe sandalye hediye', false],
  ['Masa', '5000 metrekarelik depomuz', false],
  ['Masa', 'Başka yerde 5.000 TL, bizde 4.500 TL', false],
  ['Fiyatlar', 'Simit 15 / Açma 20', true],
  ['Fiyatlar', 'simit 15 açma 20', true],
  ['Fiyatlar', 'Simit 🥯 15\nAçma ➡️ 20', true],
  ['Fiyatlar', 'Simit 20 / Açma 20', false],
  ['Levrek', 'Bu sabah geldi, kg 280,-', true],
  ['Bluz', 'Bluz 38 beden, bluz 38 / 40 / 42', false],
  ['Simit', 'Simit 15’te, simit 15:00’te, simit 15’li paket', false],
  ['Simit', 'Simit 15 çeşit, akşam 15’e kadar', false],
])('a post “%s” that says “%s” tells an old price: %s', async (productName, caption, isOld) => {
  const { shop, post } = await makeShopWithPost({ productName, caption })
  saveCards(
    shop.workspaceId,
    OFFERS.map(([name, priceTl]) => ({ name, priceTl })),
  )
  // The second save makes the first prices former ones. Lale, Açma and the 450 gr honey keep
  // theirs and so have lost nothing.
  saveCards(
    shop.workspaceId,
    OFFERS.map(([name, , priceTl]) => ({ name, priceTl })),
  )
  expect(tellsOldPrice(shop, post)).toBe(isOld)
})

test('a price or a last day that stands on a Story’s picture is read, too', async () => {
  const { shop, post } = await makeShopWithPost({ caption: '' }, { pictureWords: 'Simit 20 TL' })
  for (const priceTl of [20, 25]) saveCards(shop.workspaceId, [{ name: 'Simit', priceTl }])
  expect(holdReader(shop.workspaceId)(post)).toMatchObject({
    heldBy: 'oldPrice',
    heldWords: '20 TL',
    heldFor: { tr: 'Görselde 20 TL, kartta 25 TL', en: 'The picture says 20 TL, the card 25 TL' },
  })
  // The clock stands at 1 March, so the last day told here has just passed.
  updateDetails(shop.workspaceId, post.id, { pictureWords: '28 Şubat’a kadar' })
  expect(holdReader(shop.workspaceId)(post)).toMatchObject({ heldWords: '28 Şubat’a kadar' })
})

test('a price of last month is still known where the list of every day brings another', async () => {
  const { shop, post } = await makeShopWithPost({ productName: 'Levrek', caption: 'Kilosu 380 TL' })
  const listOf = (priceTl: number) =>
    importCards(shop.workspaceId, 'list', [{ name: 'Levrek', priceTl, discountPercent: null }])
  listOf(380)
  // The prices go round from 400 to 480 and each differs from the one before, so every import is a
  // change. The last is 450, and 380 never comes back, yet it must still be known after sixty of
  // them.
  for (let day = 0; day < 60; day++) listOf(400 + 10 * (day % 9))
  expect(tellsOldPrice(shop, post)).toBe(true)
})

test('whoever changes a price hears of the planned posts that tell the old one', async () => {
  const { shop } = await makeShopWithPost({ status: 'scheduled', productName: 'Çeyrek', caption: '9.850 TL' })
  const [card] = saveCards(shop.workspaceId, [{ name: 'Çeyrek', priceTl: 9850 }])
  const change = (priceTl: number) =>
    saveCard(shop, {
      ...withFlags({ priceTl }),
      name: 'Çeyrek',
      photo: '',
      changes: { cardId: card!.id, facts: ['priceTl'] },
    })
  // Two hours on, so the changes carry a later time than the post and its first card.
  vi.setSystemTime(PLANNED)
  // Saving the same price again ends no offer, so there is nothing to tell.
  expect(await change(9850)).toMatchObject({ hasOldPlan: false })
  expect(await change(9910)).toMatchObject({ hasOldPlan: true })
  // The file has a buying and a selling price. The selling price, 9,950, is a third one that the
  // caption's 9.850 does not match.
  const { notes } = await importCsv(shop, ';ALIŞ;SATIŞ\nÇeyrek;9.300;9.950')
  expect(notes).toContainEqual({ about: 'oldPlans', names: ['Çeyrek'] })
})
