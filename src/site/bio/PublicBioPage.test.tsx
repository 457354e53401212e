/*
 * Renders the whole public bio page and checks what a visitor gets: order links with the right
 * reference code, prices, names and language marks. The report of a tagged visit is replaced by a
 * mock, whereas local storage and the address bar are really used. Each test varies the one PAGE
 * fixture.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { REF_CODE_LIFE_MS } from './attribution.ts'
import type { BioPageData } from './bio-page.ts'
import { PublicBioPage } from './PublicBioPage.tsx'
import { bioAttributionKey } from './use-bio-attribution.ts'

/**
 * Hoisted because vi.mock is moved above the imports, where an ordinary constant would not exist
 * yet.
 */
const { recordBioAttribution } = vi.hoisted(() => ({ recordBioAttribution: vi.fn<() => Promise<unknown>>() }))
vi.mock('./operations.ts', () => ({ recordBioAttribution }))

/**
 * The empty fields give no links, so the only ones left are the order button and the single card.
 * The tags in the name show whether it is ever taken for markup.
 */
const PAGE: BioPageData = {
  slug: 'firin',
  name: 'Fırın',
  bio: '',
  avatar: '',
  place: '',
  whatsapp: '0532 111 22 33',
  phone: '',
  instagram: '',
  cards: [{ id: '1', name: '<b>Kek</b>', photo: '', price: 1250, discount: 20 }],
}

/**
 * Reads the message back out of each link, decoded, in the order of the page.
 */
const orderTexts = (page: HTMLElement) =>
  [...page.querySelectorAll('a')].map((link) => new URL(link.href).searchParams.get('text'))

beforeEach(() => localStorage.clear())

// The first two cases stand on either side of the limit: a code exactly as old as its life still
// counts, one millisecond more and it does not.
test.each([
  ['an untagged visit uses the stored code', '', REF_CODE_LIFE_MS, undefined, ' (Ref: K7M2QA)'],
  ['an older code is ignored', '', REF_CODE_LIFE_MS + 1, undefined, ''],
  ['a tagged visit brings a new one', '?gclid=1', 0, { ref: 'ABCDEF' }, ' (Ref: ABCDEF)'],
  ['a failed report leaves the stored one', '?gclid=1', 0, undefined, ' (Ref: K7M2QA)'],
])('%s', async (_case, search, age, answer, suffix) => {
  // Only Date is faked, so the clock stands still for the exact ages while promises and timers run
  // on as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  history.replaceState(null, '', `/@firin${search}`)
  // Stored in small letters but expected in capitals, so the code must be normalised on its way
  // into the message.
  localStorage.setItem(bioAttributionKey('firin'), JSON.stringify({ ref: 'k7m2qa', t: Date.now() - age }))
  // The reset also clears the calls of the case before, on which the count at the end depends.
  // Without an answer the report fails.
  recordBioAttribution
    .mockReset()
    .mockImplementation(async () => answer ?? Promise.reject(new Error('offline')))

  expect(orderTexts(await render(<PublicBioPage page={PAGE} />))).toEqual([
    `Merhaba, sipariş vermek istiyorum.${suffix}`,
    `Merhaba, <b>Kek</b> ile ilgileniyorum.${suffix}`,
  ])
  // A visit without a tag must not be reported at all.
  expect(recordBioAttribution).toHaveBeenCalledTimes(search ? 1 : 0)
})

test('a number that is too short gives no way to order, and a name stays text', async () => {
  const page = await render(<PublicBioPage page={{ ...PAGE, whatsapp: '532 111' }} />, 'en')
  expect(page.querySelector('a')).toBeNull()
  expect(page.querySelector('li')?.textContent).toBe('<b>Kek</b>1,250 TL · %20')
})

test('a shop that sells only online leads to its products, and to no town', async () => {
  const cards = [{ ...PAGE.cards[0]!, storeUrl: 'https://magazam.example/kek' }]
  const online = { ...PAGE, whatsapp: '', place: 'İzmir', hasAddress: false, cards }
  const links = async (page: BioPageData) =>
    [...(await render(<PublicBioPage page={page} />)).querySelectorAll('a')].map(({ href }) => href)
  expect(await links(online)).toEqual(['https://magazam.example/kek'])
  // With hasAddress undefined and no cards, the one link left is the way to the town.
  expect(await links({ ...online, hasAddress: undefined, cards: [] })).toHaveLength(1)
})

test.each([
  ['tr', { sum: 42.5 }, '42,50 TL, %50 indirimli'],
  ['en', { sum: 42.5 }, '42.50 TL, 50% off'],
  ['tr', {}, '85 TL · %50'],
] as const)('the price says what to pay, where that is known (%s, %j)', async (locale, known, price) => {
  const card = { id: '1', name: 'Kahve', photo: '', price: 85, discount: 50, ...known }
  const page = await render(<PublicBioPage page={{ ...PAGE, cards: [card] }} />, locale)
  expect(page.querySelector('li')?.textContent).toBe(`Kahve${price}`)
})

// The expected marks begin with the heading, so three names need four. In the English shop only
// Çaydanlık is marked; in the Turkish one even Kot yama and the name Atelier are.
test.each([
  ['Turkish', ['Kot yama', 'Gömlek yaka', 'Abiye'], ['tr', 'tr', 'tr', 'tr']],
  [
    'English',
    ['Mug', 'Bowl', 'Plate', 'Vase', 'Çaydanlık', 'Lamp'],
    [null, null, null, null, null, 'tr', null],
  ],
])('the English page says which words of a shop that writes %s are Turkish', async (_case, names, langs) => {
  // The null price matters: a price is a paragraph too, and the selector below would count it
  // among the names.
  const cards = names.map((name) => ({ id: name, name, photo: '', price: null }))
  const page = await render(<PublicBioPage page={{ ...PAGE, name: 'Atelier', cards }} />, 'en')
  const words = [...page.querySelectorAll('h1, li p')]
  expect(words.map((element) => element.getAttribute('lang'))).toEqual(langs)
})
