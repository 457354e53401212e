/*
 * Checks that importing products from stores, feeds and tables ends in the right cards, whichever
 * source comes first and however often each is read. Short texts are turned into card inputs, read
 * into a workspace under a source, and the labels of its cards are then compared with those
 * expected. The named cases run through each order of their lists, while further tests follow
 * renamed, renumbered, repriced and formerly sourceless products step by step. The last test
 * compares shuffled readings of generated lists with each other, so it needs no expected cards.
 */
import { expect, test } from 'vitest'
import { transactionAtStart } from '#service/store/store.ts'
import { removeStore } from '#service/stores/counted-products.ts'
import { storesOf } from '#service/stores/stores.ts'
import { cardLabel } from '#shopdesk/products/product-card.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeStore } from '#tests/kit/make-store.ts'
import { randomFrom } from '#tests/kit/random.ts'
import { type Source, sourceOfStore } from './card-sources.ts'
import { type CardInput, importCards, listCards, saveCards } from './cards.ts'

type Lists = [Source, CardInput[]][]
type Workspace = ReturnType<typeof makeActor>['workspaceId']

const SITE: Source = 'store woocommerce/magazam.example'
const MARKET: Source = 'store trendyol/123'
const XML: Source = 'feed magazam.example id'
const OTHER_XML: Source = 'feed baska.example id'
const TABLE: Source = 'file stok kodu;urun adi'
const PART: Source = 'file ad;renk'

/** Products written as "101 Kupa (Beyaz)", of which code and colour may be missing. */
const products = (...texts: string[]): CardInput[] =>
  texts.map((text) => {
    // A code must start the text and end in a digit before a space. So “101 Kupa (Beyaz)” gives
    // “101”, “Kupa” and “Beyaz”, while the 300 in “101 El Yapımı Seramik Kupa 300 ml” stays in the
    // name. The photo's address is made of the whole text, so two products of one name but
    // different codes have different photos.
    const { sku, name, color } = /^(?<sku>[\w-]*\d )?(?<name>.+?)(?: \((?<color>.+)\))?$/.exec(text)!.groups!
    return {
      name: name!,
      color,
      sku: sku?.trim(),
      photo: `https://magazam.example/${text}.jpg`,
      priceTl: 100,
    }
  })

/**
 * The kind of import follows from the first word of the source: feeds and files both count as
 * lists.
 */
const read = (workspaceId: Workspace, [source, inputs]: Lists[number]) =>
  importCards(workspaceId, source.startsWith('store') ? 'store' : 'list', inputs, { source })

/**
 * Equal labels are kept, so two cards named “Kolye” show up twice. The sort goes by character
 * codes, not by the Turkish alphabet, and expected lists must follow it: “Kot gömlek” stands
 * before “Kısa elbise”.
 */
const cardsOf = (workspaceId: Workspace) => listCards(workspaceId).map(cardLabel).toSorted()

/**
 * Puts each element first in turn, before every order of the remaining ones: three lists give six
 * orders.
 */
const ordersOf = <Each>(list: Each[]): Each[][] =>
  list.length < 2
    ? [list]
    : list.flatMap((first, at) => ordersOf(list.toSpliced(at, 1)).map((others) => [first, ...others]))

test.each<[string, Lists, string[]]>([
  [
    'two sites that both count from 1',
    [
      [XML, products('1 Seramik kupa', '2 Seramik tabak')],
      [OTHER_XML, products('1 Keten gömlek', '2 Pamuklu gömlek')],
    ],
    ['Keten gömlek', 'Pamuklu gömlek', 'Seramik kupa', 'Seramik tabak'],
  ],
  [
    'two sites of one trade that both count from 1',
    [
      [XML, products('1 Mavi elbise', '2 Uzun elbise', '3 Keten gömlek')],
      [OTHER_XML, products('1 Yeşil elbise', '2 Kısa elbise', '3 Kot gömlek')],
    ],
    ['Keten gömlek', 'Kot gömlek', 'Kısa elbise', 'Mavi elbise', 'Uzun elbise', 'Yeşil elbise'],
  ],
  [
    'two sites of which one gives the other’s code to another product',
    [
      [SITE, products('URN1 Seramik kupa')],
      [OTHER_XML, products('URN1 Seramik tabak', 'URN2 Seramik kupa (Mavi)', 'URN3 Seramik kupa (Gri)')],
    ],
    ['Seramik kupa', 'Seramik kupa (Gri)', 'Seramik kupa (Mavi)', 'Seramik tabak'],
  ],
  [
    'a site, a marketplace under the same codes, and the accounts',
    [
      [SITE, products('101 Seramik kupa', 'K-2 Bakır cezve')],
      [MARKET, products('101 El Yapımı Seramik Kupa 300 ml', 'K-2 Dövme Cezve')],
      [TABLE, products('7 SERAMİK KUPA', '8 BAKIR CEZVE')],
    ],
    ['Bakır cezve', 'Seramik kupa'],
  ],
  [
    'two necklaces of one name',
    [
      [SITE, products('A-1 Kolye', 'A-2 Kolye')],
      [XML, products('1 Kolye', '2 Kolye')],
      [TABLE, products('Kolye')],
    ],
    ['Kolye', 'Kolye'],
  ],
  [
    'two necklaces of one name that only a feed keeps apart',
    [
      [XML, products('1 Kolye', '2 Kolye')],
      [TABLE, products('7 KOLYE')],
    ],
    ['Kolye', 'Kolye'],
  ],
  [
    'a store without colours, and lists of which one has a part',
    [
      [SITE, products('101 Kupa', '102 Kase')],
      [XML, products('1 Kupa (Beyaz)', '2 Kupa (Mavi)', '3 Kase (Beyaz)')],
      [PART, products('Kupa (Beyaz)')],
    ],
    ['Kase (Beyaz)', 'Kupa', 'Kupa (Beyaz)', 'Kupa (Mavi)'],
  ],
])('%s make the same cards in any order, however often they are read', (_case, lists, cards) => {
  for (const order of ordersOf(lists)) {
    const { workspaceId } = makeActor()
    // The second and third rounds meet cards that already know their sources, which takes other
    // paths than the first. Three lists make nine reads.
    for (const list of [...order, ...order.toReversed(), ...order]) read(workspaceId, list)
    expect(cardsOf(workspaceId), order.map(([source]) => source).join(', ')).toEqual(cards)
  }
})

test('two connected stores with codes of their own sell two products, and the XML of one is no third', async () => {
  const shop = makeActor()
  const sourceOf = async (platform: string) => sourceOfStore((await makeStore(shop, platform)).store)
  const lists: Lists = [
    [await sourceOf('shopify'), products('101 Bakır cezve')],
    [await sourceOf('ikas'), products('869 Bakır cezve')],
    [XML, products('11 Bakır cezve')],
  ]
  // All six orders go into the same workspace, so only the first starts without cards. The labels
  // are noted after each order, to catch a third card that appears on the way.
  const others = ordersOf(lists).map((order) => {
    for (const list of order) read(shop.workspaceId, list)
    return cardsOf(shop.workspaceId)
  })
  expect(others).toEqual(others.map(() => ['Bakır cezve', 'Bakır cezve']))

  // A store that is no longer connected doesn't keep products apart by its codes. The new store's
  // code 5 must therefore find one of the two cards instead of adding a third.
  for (const { id } of storesOf(shop.workspaceId)) removeStore(shop, id)
  read(shop.workspaceId, [await sourceOf('ikas'), products('5 Bakır cezve')])
  expect(cardsOf(shop.workspaceId), 'after a move').toHaveLength(2)
})

test.each([SITE, XML, TABLE])('a product that %s has renamed keeps its card', (source) => {
  const { workspaceId } = makeActor()
  read(workspaceId, [source, products('1 Kupa', '2 Kase')])
  const idOf = (wanted: string) => listCards(workspaceId).find(({ name }) => name === wanted)?.id
  const id = idOf('Kupa')
  // The names share no word, so for the feed and the table it is the unchanged photo that lets
  // code 1 still mean this card.
  read(workspaceId, [source, [{ ...products('1 Kupa')[0]!, name: 'Büyük fincan' }, ...products('2 Kase')]])
  expect(cardsOf(workspaceId)).toEqual(['Büyük fincan', 'Kase'])
  // The names alone would also fit a new card that had taken the place of the old one.
  expect(idOf('Büyük fincan')).toBe(id)
})

test('a product keeps its card when its site renames it, and with it its page and its photo', () => {
  const { workspaceId } = makeActor()
  for (const name of ['Kupa', 'Fincan']) {
    const storeUrl = `https://magazam.example/${name}`
    // Only the code stays the same. It counts here because the product has a page, its old name is
    // gone from the list and no card has the new one.
    read(workspaceId, [XML, [{ name, sku: '1', storeUrl, photo: `${storeUrl}.jpg` }]])
  }
  expect(cardsOf(workspaceId)).toEqual(['Fincan'])
})

test('a table that numbers its rows anew changes no names', () => {
  const { workspaceId } = makeActor()
  const numbersOf = () =>
    Object.fromEntries(listCards(workspaceId).map(({ name, stockCount }) => [name, stockCount]))
  // Codes follow the place in the list, and the stock is the length of the name, which shows whose
  // row reached a card.
  const rows = (...names: string[]) =>
    names.map((name, at) => ({ name, sku: String(at + 1), stockCount: name.length }))
  read(workspaceId, [TABLE, rows('Cam kupa', 'Cam tabak', 'Cam sürahi')])
  // Code 1 passes from “Cam kupa” to “Cam bardak”. As the old names are all still in the list, the
  // codes must not rename their cards.
  read(workspaceId, [TABLE, rows('Cam bardak', 'Cam sürahi', 'Cam kupa', 'Cam tabak')])
  expect(numbersOf()).toEqual({ 'Cam kupa': 8, 'Cam tabak': 9, 'Cam sürahi': 10, 'Cam bardak': 10 })
})

test('of two products with one name, a table means the one that costs as much, also when that rises', () => {
  const { workspaceId } = makeActor()
  const necklace = (sku: string, priceTl: number) => ({ name: 'Kolye', sku, priceTl })
  read(workspaceId, [XML, [necklace('1', 100), necklace('2', 900)]])
  // At 120 neither price fits, but the table already knows the first card by this name. At 900
  // that knowledge (2 points) outweighs the second card's equal price (1 point), so both cost 900
  // in the end.
  for (const priceTl of [100, 120, 900]) {
    read(workspaceId, [TABLE, [necklace('7', priceTl)]])
    expect(listCards(workspaceId).map((card) => card.priceTl)).toEqual([priceTl, 900])
  }
})

test('an earlier release did not say who brought a card: its code finds it once, but for a table', () => {
  const { workspaceId } = makeActor()
  // These cards are saved without a source, so their codes are unclaimed.
  saveCards(workspaceId, products('101 Kupa', '102 Kase'))
  read(workspaceId, [TABLE, products('101 Vazo')])
  // The table's 101 made a card of its own, but the site takes over “Kupa” by the unclaimed code
  // and renames it. From then on the code is claimed, and the marketplace's 101, which shares no
  // word with it, makes another card.
  read(workspaceId, [SITE, products('101 Fincan')])
  read(workspaceId, [MARKET, products('101 Gömlek')])
  expect(cardsOf(workspaceId)).toEqual(['Fincan', 'Gömlek', 'Kase', 'Vazo'])
})

test('a new necklace takes no card that an earlier release made of one with the same name', () => {
  const { workspaceId } = makeActor()
  const necklace = (sku: string, facts: Partial<CardInput>) => ({ name: 'Kolye', sku, ...facts })
  saveCards(workspaceId, [necklace('1', { material: 'Gümüş' }), necklace('2', { material: 'Altın' })])
  // Code 3 comes first on purpose: by name alone it could take either card, but their codes 1 and
  // 2 are in the same list. The price repeats the code, so the result shows which product met
  // which material.
  read(workspaceId, [XML, ['3', '1', '2'].map((sku) => necklace(sku, { priceTl: Number(sku) }))])
  const known = listCards(workspaceId).map(({ material, priceTl }) => `${priceTl} ${material}`)
  expect(known.toSorted()).toEqual(['1 Gümüş', '2 Altın', '3 null'])
})

test('the two cards that an earlier release made of a store’s product and its XML become one', () => {
  const { workspaceId } = makeActor()
  const [sold, listed] = products('101 Kupa', '1 Kupa') as [CardInput, CardInput]
  importCards(workspaceId, 'store', [sold])
  // Without a source, the different codes 101 and 1 are enough to make two cards.
  saveCards(workspaceId, [listed])
  expect(cardsOf(workspaceId)).toEqual(['Kupa', 'Kupa'])
  read(workspaceId, [XML, [listed]])
  read(workspaceId, [SITE, [sold]])
  expect(cardsOf(workspaceId)).toEqual(['Kupa'])
})

const NAMES = ['Bakır cezve', 'Lale buketi', 'Kestane balı', 'Gümüş kolye', 'Ahşap tren', 'Fren balatası']
const COLOURS = [undefined, 'Beyaz', 'Mavi']
const WALKS = 60

/**
 * The sources of a shop that each know a part of its products, some of them by colour, and number them alike or not.
 */
function someLists(random: () => number): Lists {
  const isLikely = (share: number) => random() < share
  // Codes run from 101 to 106, some with “K-”, so that both bare numbers and longer codes are
  // tried. A product has no colour, only “Beyaz”, or both colours.
  const all = NAMES.map((name, at) => ({
    name,
    sku: `${isLikely(0.5) ? 'K-' : ''}${101 + at}`,
    colours: isLikely(0.5) ? COLOURS.slice(0, 1) : COLOURS.slice(1, isLikely(0.5) ? 2 : 3),
  }))
  // Drawn anew at each call, so every source knows a different part of the products.
  const some = () => all.filter(() => isLikely(0.7))
  // Rows with a colour carry no code. The others are numbered by their place in this source's own
  // part, so one product may have different numbers in the feed and the table.
  const coloured = (code: (at: number) => string | undefined) =>
    some().flatMap(({ name, colours }, at) =>
      colours.map((color) => ({ name, color, sku: color ? undefined : code(at) })),
    )
  return [
    [SITE, some().map(({ name, sku }) => ({ name, sku }))],
    [MARKET, some().map(({ name, sku }) => ({ name: isLikely(0.5) ? `${name} hediyelik` : name, sku }))],
    [XML, coloured((at) => `X${at}`)],
    [
      TABLE,
      coloured((at) => String(at + 1)).map((row) => ({ ...row, name: row.name.toLocaleUpperCase('tr') })),
    ],
    [PART, some().map(({ name, colours }) => ({ name, color: colours[0] }))],
  ]
}

test('the same lists, read again and again in any order, make the same cards', async () => {
  await transactionAtStart(async () => {
    for (let walk = 1; walk <= WALKS; walk++) {
      // The walk's number is the seed, so a failure can be repeated from its message.
      const random = randomFrom(walk)
      const lists = someLists(random)
      // Three workspaces each read the five lists three times, shuffled anew for each round.
      const ends = Array.from({ length: 3 }, () => {
        const { workspaceId } = makeActor()
        const rounds = Array.from({ length: 3 }, () => lists.toSorted(() => random() - 0.5))
        for (const list of rounds.flat()) read(workspaceId, list)
        return cardsOf(workspaceId)
      })
      expect(ends, `Walk ${walk}`).toEqual([ends[0], ends[0], ends[0]])
    }
  })
})
