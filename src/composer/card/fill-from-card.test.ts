/*
 * Checks how a product card fills the draft, and above all what happens when cards, photos and
 * typing arrive in an awkward order. The tests work on the real draft store, with the card list,
 * the image conversion and fetch replaced, and hold promises open to fix the order of events. The
 * store is shared between tests, so each sets or clears what it depends on.
 */
import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { changeDraft, clearDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { ownName, toolText, turnedTo } from '#composer/draft/draft.ts'
import { keptPosts } from '#composer/draft/kept-posts.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { isWorkedOn } from '#composer/unfinished/unfinished.ts'
import { type CardFacts, type ProductCard, withFlags } from '#shopdesk/products/product-card.ts'
import { fillFromCard, fillFromLink, renewFromCard } from './fill-from-card.ts'

/**
 * The vi.mock factories are lifted above the imports, so the functions they use have to be hoisted
 * too.
 */
const { listProductCards, convert } = vi.hoisted(() => ({ listProductCards: vi.fn(), convert: vi.fn() }))
// Conversion ends at once unless a test makes convert return a promise of its own, which then
// holds it back.
vi.mock('#media/convert/convert-file.ts', () => ({
  async convertImageFile() {
    await convert()
    return { master: new Blob(), pick: { format: 'square' } }
  },
}))
vi.mock('#shopdesk/products/operations.ts', () => ({ listProductCards }))
vi.mock('#core/ui/overlay/toast.ts')

// The second value is the topic expected at the end: the price if the name is still Simit, nothing
// if it has become another product.
test.each([
  ['Simit', '20 TL'],
  ['Poğaça', ''],
])('a linked card that comes late finds %s in the form', async (nameByThen, topicBrief) => {
  const { promise, resolve } = Promise.withResolvers()
  listProductCards.mockReturnValue(promise)
  changeDraft({ ...ownName('Simit'), topicBrief: '' })
  // Not awaited yet, so that the name can change between the request and its answer.
  const filled = fillFromLink('simit', new QueryClient())
  changeDraft(ownName(nameByThen))
  resolve([{ id: 'simit', name: 'Simit', photo: '', ...withFlags({ priceTl: 20 }) }])
  await filled
  expect(currentDraft()).toMatchObject({ productName: nameByThen, topicBrief })
})

test('a linked card brings the price that it has now, and without a line the one that was read', async () => {
  const client = new QueryClient()
  const costs = (priceTl: number) => [{ id: 'simit', name: 'Simit', photo: '', ...withFlags({ priceTl }) }]
  // An updatedAt of 1 dates the cached cards to the start of 1970, so they count as old and are
  // asked for again.
  client.setQueryData(['product-cards'], costs(20), { updatedAt: 1 })
  const topicNow = async () => {
    // The topic is emptied before each run, so that what is read afterwards comes from this
    // filling.
    changeDraft({ ...ownName('Simit'), topicBrief: '' })
    await fillFromLink('simit', client)
    return currentDraft().topicBrief
  }
  // The first request fails and the cached 20 is used; the second succeeds, and its 22 wins over
  // the cache.
  listProductCards.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  expect(await topicNow()).toBe('20 TL')
  listProductCards.mockResolvedValue(costs(22))
  expect(await topicNow()).toBe('22 TL')
})

test('a photo that cannot be had is told until another card is taken, and a card without one lacks none', async () => {
  const card = { id: 'cay', name: 'Çay', photo: '/cay.jpg', ...withFlags({}) } as ProductCard
  const { promise, resolve } = Promise.withResolvers<Response>()
  // The first photo is missing, and the next request stays open until the test resolves it.
  vi.stubGlobal(
    'fetch',
    vi
      .fn()
      .mockResolvedValueOnce(new Response('', { status: 404 }))
      .mockReturnValue(promise),
  )
  await fillFromCard(card)
  expect(currentDraft().lacksCardPhoto).toBe(true)
  const filled = fillFromCard({ ...card, name: 'Kahve' })
  // The second filling is still waiting for its photo here, so the flag must already be cleared
  // when a card is taken and not only when its photo arrives.
  expect(currentDraft().lacksCardPhoto).toBe(false)
  resolve(new Response('a photo'))
  await filled
  await fillFromCard({ ...card, photo: '' })
  expect(currentDraft()).toMatchObject({ photo: null, lacksCardPhoto: false })
})

test('a photo that was picked while the card’s was on its way stays', async () => {
  // Two separate gates let the card's photo arrive while the user's own file is still being
  // converted.
  const [fetched, converted] = [Promise.withResolvers<Response>(), Promise.withResolvers<void>()]
  vi.stubGlobal('fetch', () => fetched.promise)
  clearDraft()
  const filled = fillFromCard({ id: 'cay', name: 'Çay', photo: '/cay.jpg', ...withFlags({}) } as ProductCard)
  convert.mockReturnValueOnce(converted.promise)
  const taken = handlePhotoFile(new File([], 'own'))
  fetched.resolve(new Response('a photo'))
  await filled
  converted.resolve()
  await taken
  expect(currentDraft().picked?.name).toBe('own')
})

test('what a card has brought is nobody’s work until something is done with it', async () => {
  vi.stubGlobal('fetch', async () => new Response('a photo'))
  const card = { id: 'cay', name: 'Çay', photo: '/cay.jpg', ...withFlags({ priceTl: 15 }) } as ProductCard
  // The kept posts are read anew at each call, so the same check serves before and after each
  // step.
  const isWork = () => isWorkedOn(keptPosts.get())

  clearDraft()
  await fillFromCard(card)
  await fillFromCard({ ...card, name: 'Kahve' })
  expect(currentDraft()).toMatchObject({ productName: 'Kahve', picked: { name: 'photo' } })
  expect(isWork()).toBe(false)
  // The id stays the same while name, photo and price differ, as for a card edited after it was
  // used.
  const renewed = { name: 'Türk kahvesi', photo: '/kahve.jpg', ...withFlags({ priceTl: 20 }) }
  listProductCards.mockResolvedValue([{ ...card, ...renewed }])
  await renewFromCard(new QueryClient())
  expect(currentDraft()).toMatchObject({
    productName: 'Türk kahvesi',
    topicBrief: '20 TL',
    picked: { cardPhoto: '/kahve.jpg' },
  })
  expect(isWork(), 'what the card has by now is nobody’s work either').toBe(false)
  changeDraft({ topicBrief: 'Taze' })
  expect(isWork()).toBe(true)
  // The card is taken again, yet the typed topic must survive it and go on counting as work.
  await fillFromCard(card)
  expect(isWork(), 'the typed topic is still there').toBe(true)
})

test('what an earlier card brought goes also after the page was loaded anew, and what was typed stays', async () => {
  const card = (id: string, facts: CardFacts) => ({ id, name: id, photo: '', ...withFlags(facts) })
  listProductCards.mockResolvedValue([
    card('Bal', { priceTl: 380, material: 'Çiçek' }),
    card('Simit', { stockCount: 12 }),
  ])
  clearDraft()
  changeDraft(ownName('Bal'))
  await fillFromLink('Bal', new QueryClient())
  const { cardForm } = currentDraft()
  // The location is the one fact typed by hand; the price and the material came from the card.
  changeDraft({ cardForm: { ...cardForm, location: { on: true, text: 'Moda' } } })

  // The round trip through JSON leaves only what can be stored, and the module reset then drops
  // all that was held in memory, as a reload does.
  const kept = JSON.parse(JSON.stringify(currentDraft()))
  vi.resetModules()
  // The modules have to be imported again, because those at the top still hold the old store. The
  // hoisted listProductCards is the same function in both, so its answer still applies.
  const [next, { fillFromLink: fillNext }] = await Promise.all([
    import('#composer/draft/draft-store.ts'),
    import('./fill-from-card.ts'),
  ])
  next.changeDraft({ ...kept, ...ownName('Simit') })
  await fillNext('Simit', new QueryClient())
  expect(next.currentDraft()).toMatchObject({
    topicBrief: '',
    cardForm: { stockCount: { on: true, text: '12' }, location: { on: true, text: 'Moda' } },
  })
  // toMatchObject overlooks extra keys, so the count is what proves that Bal's price and material
  // are gone.
  expect(Object.keys(next.currentDraft().cardForm)).toHaveLength(2)
})

test('a text of another product takes none of the card’s facts along', async () => {
  clearDraft()
  await fillFromCard({ id: 'bal', name: 'Bal', photo: '', ...withFlags({ priceTl: 380 }) } as ProductCard)
  const draft = currentDraft()
  // Turning to the product that is already there must change nothing.
  expect({ ...draft, ...turnedTo('Bal', draft) }).toEqual(draft)
  const ofKek = { productName: 'Kek', topicBrief: '', cardForm: {} }
  expect(turnedTo('Kek', draft)).toMatchObject(ofKek)
  // The facts must go even when the draft no longer has a name to compare with.
  expect(toolText('Taze kek', 'Kek', { ...draft, productName: '' })).toMatchObject(ofKek)
})

test('a post left half-made gets the price that its product has by now, and keeps a typed one', async () => {
  const costs = (priceTl: number) =>
    ({ id: 'bal', name: 'Bal', photo: '', ...withFlags({ priceTl }) }) as ProductCard
  listProductCards.mockResolvedValue([costs(420)])
  clearDraft()
  await fillFromCard(costs(380))
  await renewFromCard(new QueryClient())
  expect(currentDraft()).toMatchObject({ topicBrief: '420 TL', cardForm: { priceTl: { text: '420' } } })

  // An emptied topic counts as typed just as a new price does, so neither is overwritten with 420
  // TL.
  for (const topicBrief of ['Bugün 350 TL', '']) {
    const typed = { topicBrief, cardForm: { priceTl: { on: false, text: '350' } } }
    await fillFromCard(costs(380))
    changeDraft(typed)
    await renewFromCard(new QueryClient())
    expect(currentDraft()).toMatchObject(typed)
  }

  await fillFromCard(costs(380))
  const renewed = renewFromCard(new QueryClient())
  // The name changes while the renewal is under way: it must stay, while the untouched topic still
  // moves from 380 TL to 420 TL.
  changeDraft(ownName('Bal peteği'))
  await renewed
  expect(currentDraft(), 'a name typed while the card came').toMatchObject({
    productName: 'Bal peteği',
    topicBrief: '420 TL',
  })
})
