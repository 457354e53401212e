/*
 * Pins down how product cards are matched, merged and renewed, whether they come from a form, a
 * list, a store or a CSV file. Most cases save a card, bring the same product again in another
 * shape, and then read the list. The rules at stake are which card is meant, whose word wins when
 * shop and import disagree, and which picture files survive. Each case makes its own workspace, so
 * cards never meet across tests.
 */
import { expect, test } from 'vitest'
import { findAssetByRef } from '#service/media/assets.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { withFlags } from '#shopdesk/products/product-card.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import { keepCardPhoto } from './card-photo.ts'
import { type CardInput, cards, importCards, listCards, saveCards } from './cards.ts'
import { saveCard, saveStoreUrl } from './edit-cards.ts'
import { importCsv } from './import-csv.ts'
import { readSoldOut, stockAlerts } from './stock-guard.ts'

// The number is how many cards are left. Case, typographic marks and soft hyphens do not make a
// new product, while another colour or another SKU does. A shared SKU outweighs a new name.
test.each<[string, CardInput, CardInput, number]>([
  ['its name in another case', { name: 'Islak kek' }, { name: ' ISLAK KEK' }, 1],
  ['its name typed elsewhere', { name: 'Sabun 3’lü paket' }, { name: "Sabun 3'lü\u00a0paket" }, 1],
  ['its name copied with soft hyphens', { name: 'Baklava' }, { name: 'Bak\u00ADla\u00ADva' }, 1],
  ['another colour', { name: 'Kupa', color: 'Beyaz' }, { name: 'Kupa', color: 'Mavi' }, 2],
  ['its SKU under a new name', { name: 'Kupa', sku: 'K1' }, { name: 'Büyük kupa', sku: 'K1' }, 1],
  ['a SKU for the first time', { name: 'Kupa' }, { name: 'Kupa', sku: 'K1' }, 1],
  ['another SKU', { name: 'Kupa', sku: 'K1' }, { name: 'Kupa', sku: 'K2' }, 2],
])('a product that comes again with %s', (_case, first, second, count) => {
  // The same pair is saved in two calls and in one, since matching against stored cards and
  // matching within a batch must agree.
  const [apart, together] = [makeActor().workspaceId, makeActor().workspaceId]
  saveCards(apart, [first])
  saveCards(apart, [second])
  saveCards(together, [first, second])
  expect([listCards(apart).length, listCards(together).length]).toEqual([count, count])
  // Soft hyphens must be gone from the stored name itself, not just ignored in the comparison.
  expect(listCards(apart).some(({ name }) => name.includes('\u00AD'))).toBe(false)
})

test('a product without a colour is the only card of its name, but never one of several', () => {
  const { workspaceId } = makeActor()
  const colours = () =>
    listCards(workspaceId).map(({ name, color, priceTl }) => `${name} ${color} ${priceTl}`)
  const white = (name: string) => ({ name, color: 'Beyaz' })
  saveCards(workspaceId, [white('Kupa'), white('Kase'), { name: 'Kase', color: 'Mavi' }, white('Tabak')])
  // Kupa has one colour, so the price goes to the white card. Kase has two, so the price gets a
  // card of its own. Tabak has one stored colour, but this batch brings the white one beside the
  // colourless one, which shows that two products are meant.
  saveCards(workspaceId, [...['Kupa', 'Kase', 'Tabak'].map((name) => ({ name, priceTl: 9 })), white('Tabak')])
  expect(colours().toSorted()).toEqual([
    'Kase Beyaz null',
    'Kase Mavi null',
    'Kase null 9',
    'Kupa Beyaz 9',
    'Tabak Beyaz null',
    'Tabak null 9',
  ])
})

test('a file brings the colour of a card that has none, where one row of it could be meant', () => {
  const { workspaceId } = makeActor()
  const row = (name: string, color: string) => ({ name, color })
  saveCards(workspaceId, [{ name: 'Kupa', priceTl: 250 }, { name: 'Kase' }])
  // A single row for Kupa can lend its colour to the stored card, which keeps its price of 250.
  // Two rows for Kase leave open which is meant, so both become new cards beside the colourless
  // one, and four cards remain.
  importCards(workspaceId, 'list', [row('KUPA', 'Beyaz'), row('Kase', 'Beyaz'), row('Kase', 'Mavi')])
  expect(listCards(workspaceId).filter(({ name }) => name === 'KUPA')).toMatchObject([
    { color: 'Beyaz', priceTl: 250 },
  ])
  expect(listCards(workspaceId)).toHaveLength(4)
})

test('posts and lists still know a product by the name that it had before its store renamed it', async () => {
  // The post's name carries a price, which must not keep it from being matched to the card called
  // Simit.
  const { shop, post } = await makeShopWithPost({ productName: 'Simit 15 TL' })
  // The shared SKU makes this one card renamed twice, not three cards.
  for (const name of ['Simit', 'Susamlı simit', 'Çıtır simit'])
    saveCards(shop.workspaceId, [{ name, sku: 'S1', stockCount: 0 }])
  const isSoldOut = () => readSoldOut(shop.workspaceId).isSoldOut(post)
  expect(isSoldOut()).toBe(true)
  expect(stockAlerts(shop.workspaceId).soldOut).toEqual(['Çıtır simit'])

  // An old name still finds the card, but does not bring that name back.
  saveCards(shop.workspaceId, [{ name: 'simit', priceTl: 20 }])
  expect(listCards(shop.workspaceId)).toMatchObject([{ name: 'Çıtır simit', priceTl: 20 }])

  // Another SKU makes a second card, and its present name goes before the other card's former one.
  // The post now follows the card with nine in stock.
  saveCards(shop.workspaceId, [{ name: 'Simit', sku: 'S2', stockCount: 9 }])
  expect(isSoldOut()).toBe(false)
})

test('an update keeps the facts and the photo that it does not give', () => {
  const { workspaceId } = makeActor()
  saveCards(workspaceId, [
    { name: 'Kupa', photo: 'https://example.com/kupa.jpg', priceTl: 250, stockCount: 4 },
  ])
  // An empty photo and an undefined price mean “not given”, whereas a stock of 0 is a fact and
  // replaces the 4.
  saveCards(workspaceId, [{ name: 'Kupa', photo: '', priceTl: undefined, stockCount: 0 }])
  expect(listCards(workspaceId)).toMatchObject([
    { photo: 'https://example.com/kupa.jpg', hasPrice: true, priceTl: 250, stockCount: 0, hasColor: false },
  ])
})

test('a form’s empty field wipes nothing, and its impossible number saves nothing', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const mug = { name: 'Kupa', photo: '' }
  saveCards(workspaceId, [{ ...mug, priceTl: 250 }])
  // The empty price leaves 250 standing. The empty stock is kept as “in stock, count unknown”,
  // which is why `hasStock` is true beside a null count.
  await saveCard(shop, { ...mug, ...withFlags({ priceTl: null, stockCount: null }) })
  await expect(saveCard(shop, { ...mug, ...withFlags({ priceTl: -1 }) })).rejects.toThrow('Fiyat')
  expect(listCards(workspaceId)).toMatchObject([{ priceTl: 250, hasStock: true, stockCount: null }])
})

test('a card that was opened by itself gets what was changed there, and keeps what changed meanwhile', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const photo = 'https://example.com/kupa.jpg'
  saveCards(workspaceId, [
    { name: 'Kupa', color: 'Beyaz', photo, priceTl: 300, material: 'Cam', stockCount: 0 },
    { name: 'Kupa', color: 'Mavi' },
  ])
  const cardId = listCards(workspaceId)[0]!.id
  const shown = { name: 'Kupa', photo: '', ...withFlags({ priceTl: 250, stockCount: 12 }) }
  // `facts` names what was changed in the form. The stock becomes 12, and the material is wiped
  // because it is named but has no value. The form's price of 250 is not named, so the 300 that
  // was saved meanwhile stays.
  await saveCard(shop, { ...shown, changes: { cardId, facts: ['stockCount', 'material'] } })
  expect(listCards(workspaceId)).toMatchObject([
    { id: cardId, photo, stockCount: 12, priceTl: 300, hasMaterial: false, color: 'Beyaz' },
    { color: 'Mavi' },
  ])
  // A card id counts within its own workspace alone, even when no fact is to be changed.
  const foreign = saveCard(makeActor(), { ...shown, changes: { cardId, facts: [] } })
  await expect(foreign).rejects.toThrow('bulunamadı')
})

test('a card’s photo outlives its post, and is never another shop’s or a script', async () => {
  const { shop, post } = await makeShopWithPost()
  await expect(keepCardPhoto(makeActor().workspaceId, post.processedImage)).rejects.toThrow('bulunamadı')
  // What is not an https address has to be a picture of the shop, so a script address fails the
  // same lookup as a foreign picture.
  await expect(keepCardPhoto(shop.workspaceId, 'javascript:alert(1)')).rejects.toThrow('bulunamadı')

  // The copy has to be made while the post still exists, because deleting the post takes its
  // pictures along.
  const photo = await keepCardPhoto(shop.workspaceId, post.processedImage)
  await deletePost(shop, post.id)
  expect(findAssetByRef(shop.workspaceId, photo)).toBeDefined()
})

test('a card takes its post’s thumbnail along, and a photo that another one replaces leaves no file behind', async () => {
  const { shop, post } = await makeShopWithPost()
  const { workspaceId } = shop
  const stored = () => listCards(workspaceId)[0]!
  const isKept = (picture = '') => findAssetByRef(workspaceId, picture) !== undefined
  await saveCard(shop, { name: 'Kupa', photo: post.processedImage, ...withFlags({}) })
  // An update without a photo must leave both files alone.
  saveCards(workspaceId, [{ name: 'Kupa', priceTl: 250 }])
  const { photo, thumbnail } = stored()
  expect([photo, thumbnail].map(isKept)).toEqual([true, true])

  saveCards(workspaceId, [{ name: 'Kupa', photo: 'https://example.com/kupa.jpg' }])
  // Nothing is awaited after the save, so both assets must already be unfindable when `saveCards`
  // returns. The post's own picture stays, as the card held a copy.
  expect([photo, thumbnail].map(isKept)).toEqual([false, false])
  expect(stored().thumbnail).toBeUndefined()
  expect(isKept(post.processedImage)).toBe(true)
})

test('an import renews numbers, and leaves the photo and the words that are the shop’s own', async () => {
  const { shop, post } = await makeShopWithPost()
  const { workspaceId } = shop
  const seen = {
    name: 'KUPA',
    photo: 'https://example.com/a.jpg',
    material: 'Porselen',
    useInstruction: 'Elde yıka',
  }
  const typed = { name: 'Kupa', ...withFlags({ priceTl: 250, stockCount: 4, material: 'Seramik' }) }
  await saveCard(shop, { ...typed, photo: post.processedImage })
  const { photo } = listCards(workspaceId)[0]!
  // A second copy of the same picture, with an address of its own, so that the test can tell which
  // of the two is kept.
  const fromStore = await keepCardPhoto(workspaceId, post.processedImage)
  // The price is renewed to 300 and the missing use instruction is filled in, but the material
  // that the shop typed stays.
  importCards(workspaceId, 'list', [{ ...seen, priceTl: 300, stockCount: null }])
  expect(listCards(workspaceId)[0]?.stockCount, 'the list says no more than “in stock”').toBe(4)
  importCards(workspaceId, 'list', [{ name: 'Kupa', photo: fromStore, stockCount: 9 }])
  expect(listCards(workspaceId)).toMatchObject([
    { name: 'Kupa', photo, priceTl: 300, stockCount: 9, material: 'Seramik', useInstruction: 'Elde yıka' },
  ])
  const { notes } = await importCsv(shop, 'ad;foto\nKupa;https://example.com/b.jpg')
  expect(notes).toEqual([{ about: 'ownPhoto', names: ['Kupa'] }])
  // The photo that the import brought was not taken, so its file must not be left without a
  // holder.
  expect([photo, fromStore].map((each) => !!findAssetByRef(workspaceId, each))).toEqual([true, false])
})

test('a photo that a store brought is the store’s to renew', async () => {
  const { shop, post } = await makeShopWithPost()
  // The second round differs from the first in that the card already has a photo with a stored
  // file. It gives way because a store brought it, unlike one that the shop chose.
  for (const _time of ['first', 'second']) {
    const photo = await keepCardPhoto(shop.workspaceId, post.processedImage)
    importCards(shop.workspaceId, 'store', [{ name: 'Kupa', photo }])
    expect(listCards(shop.workspaceId)).toMatchObject([{ photo }])
  }
})

test('what an import brought it renews, until the shop has changed it', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const bring = (word: string) =>
    importCards(workspaceId, 'list', [
      {
        name: 'Kupa',
        photo: `https://example.com/${word}.jpg`,
        storeUrl: `https://example.com/${word}`,
        material: word,
        useInstruction: word,
      },
    ])
  bring('bir')
  const cardId = listCards(workspaceId)[0]!.id
  // The fact is named without a value, which wipes it. That counts as the shop's own change, so
  // the next import must not fill it in again.
  await saveCard(shop, {
    name: 'Kupa',
    photo: '',
    changes: { cardId, facts: ['useInstruction'] },
    ...withFlags({}),
  })
  saveStoreUrl(shop, cardId, 'https://example.com/kupa')
  // Photo and material were not touched by the shop and follow the import, while the address and
  // the emptied instruction stay as the shop left them.
  bring('iki')
  expect(cards.list(workspaceId)).toMatchObject([
    {
      photo: 'https://example.com/iki.jpg',
      storeUrl: 'https://example.com/kupa',
      material: 'iki',
      hasUse: false,
    },
  ])
})

test('a price in the name becomes the card’s price, which the next one replaces', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const save = (name: string, priceTl: number | null = null) =>
    saveCard(shop, { name, photo: '', ...withFlags({ priceTl }) })
  // The second price finds the card of the first, whose name no longer holds one. “Bal kilosu 450
  // TL” keeps its name and gets no price, because the sum there is for a kilo.
  for (const name of ['Lale buketi 350 TL', 'Lale buketi 400 TL', 'Bal kilosu 450 TL']) await save(name)
  // The typed 80 wins over the 90 in the name, which is still taken out.
  await save('Gül 90 TL', 80)
  // `saveCards` leaves the price in the name. The form that follows must find this card under its
  // full name instead of making a second one called Kolye.
  saveCards(workspaceId, [{ name: 'Kolye 250 TL', stockCount: 0 }])
  await save('Kolye 250 TL', 250)
  expect(listCards(workspaceId).map(({ name, priceTl }) => [name, priceTl])).toEqual(
    expect.arrayContaining([
      ['Lale buketi', 400],
      ['Gül', 80],
      ['Bal kilosu 450 TL', null],
      ['Kolye 250 TL', 250],
    ]),
  )
  expect(listCards(workspaceId)).toHaveLength(4)
})
