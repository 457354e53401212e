/*
 * Checks when a product and its photo reach customers while a member's posts wait for the owner's
 * approval. makeTeam sets up a shop with that rule on; the tests then save cards or import lists
 * as member or owner, approve, refuse or publish the post, and read back what customers see. What
 * changes underneath is a card's waitsFor and earlierPhotos. The last two tests do without
 * makeTeam, as they need the rule off, at least at first.
 */
import { expect, test } from 'vitest'
import { turkeyDay } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { updateBioSettings } from '#service/bio/bio-settings.ts'
import { findShownPhoto, readPublicPage } from '#service/bio/public-page.ts'
import { listOrderLinks } from '#service/inbox/order-links.ts'
import { findAssetByRef, keepFile } from '#service/media/assets.ts'
import { listedCards } from '#service/merchant/merchant.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { savePostText } from '#service/posts/edit-post.ts'
import { newDetails } from '#service/posts/new-post.ts'
import { addPost, updatePost } from '#service/posts/posts.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { reviewPost, switchApprovalRule } from '#service/team/review.ts'
import { withFlags } from '#shopdesk/products/product-card.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import { cards, importCards, listCards, saveCards } from './cards.ts'
import { saveCard } from './edit-cards.ts'
import { importCsv } from './import-csv.ts'
import { listShownCards, showCards } from './shown-cards.ts'

const PHOTO = 'https://example.com/a.jpg'
const CAKE = 'Ayşe & Mehmet nişan pastası'
const asCard = (name: string, photo: string) => ({ name, photo, ...withFlags({ priceTl: 2500 }) })

async function makeTeam() {
  const { shop, post } = await makeShopWithPost({ productName: CAKE, targets: ['instagram', 'facebook'] })
  const slug = `firin${post.id.slice(0, 8)}`
  updateBioSettings(shop, { slug, enabled: true, whatsapp: '0532 111 22 33', locale: 'tr' })
  switchApprovalRule(shop, true)
  const cardsOnPage = () => readPublicPage(slug)?.cards ?? []
  return {
    shop,
    member: makeMember(shop, 'approver'),
    post: { ...post, originalImage: post.processedImage },
    cardsOnPage,
    // An empty page passes as well, since every holds for no cards, so the tests also check which
    // cards are there.
    isPhotoOpen: () =>
      cardsOnPage().every(({ photo }) => findShownPhoto(slug, photo.split('/').at(-1)!) !== undefined),
    /** Wherever customers meet products. */
    seen: () => [
      cardsOnPage().map(({ name }) => name),
      listedCards(shop.workspaceId).map(({ name }) => name),
      listOrderLinks(shop.workspaceId).map(({ name }) => name),
    ],
  }
}

const waitingIn = ({ workspaceId }: Actor) => listCards(workspaceId).filter(({ isWaiting }) => isWaiting)

test('a product that a member brings with a post is seen from its first approval on, whatever becomes of the post', async () => {
  const { shop, member, post, seen, isPhotoOpen } = await makeTeam()
  await saveCard(member, asCard(CAKE, post.processedImage))
  applyPostAction(member, { id: post.id, action: 'schedule', scheduledAt: '2099-01-01T10:00:00.000Z' })
  // Correcting the price alone must neither show the waiting card nor cut its tie to the post: the
  // approval below finds the card by the post's id in waitsFor.
  const changes = { cardId: waitingIn(shop)[0]!.id, facts: ['priceTl' as const] }
  await saveCard(member, { ...asCard(CAKE, ''), changes })
  expect(seen()).toEqual([[], [], []])

  reviewPost(shop, { postId: post.id, approve: true })
  const shown = [[CAKE], [CAKE], [CAKE]]
  expect([seen(), isPhotoOpen()]).toEqual([shown, true])
  // Once the card is shown, neither a new caption nor the same photo saved again makes it wait, as
  // withWait looks for a photo that differs from the known one.
  savePostText(member, { ...post, caption: 'Başka sözler' })
  await saveCard(member, asCard(CAKE, post.processedImage))
  expect(seen()).toEqual(shown)
  await deletePost(shop, post.id)
  expect(seen()).toEqual(shown)
})

test('of several posts of a new product, the latest that is approved shows it, with its own photo', async () => {
  const { shop, member, post, cardsOnPage, isPhotoOpen } = await makeTeam()
  // Each call adds a post with a photo of its own and saves it to the one card of that name, so
  // the photos before it pile up in earlierPhotos, each with its post's id. The photo is read back
  // from the card, as later checks compare with that.
  const bring = async (at: number) => {
    const { ref } = await keepFile(shop.workspaceId, 'processed', 'jpg', Uint8Array.of(0xff, 0xd8, 0xff, at))
    const next = { ...post, id: `${post.id}-${at}`, originalImage: ref, processedImage: ref }
    addPost(shop.workspaceId, next, newDetails({ createdBy: member.userId }))
    await saveCard(member, asCard(CAKE, ref))
    updatePost(shop.workspaceId, next.id, { approval: 'pending' })
    return { id: next.id, photo: cards.list(shop.workspaceId)[0]!.photo }
  }
  const [first, middle, last] = [await bring(1), await bring(2), await bring(3)]
  expect(cardsOnPage()).toEqual([])
  reviewPost(shop, { postId: last.id, approve: false })
  expect(waitingIn(shop), 'for its other posts').toHaveLength(1)
  updatePost(shop.workspaceId, last.id, { approval: 'pending' })
  // The list has no photo column. As the owner wants the product, an empty photo that waits for
  // nothing goes before the waiting ones, and the card is seen at 2600 without a photo.
  await importCsv(shop, `ad;fiyat\n${CAKE};2600`)
  expect(cardsOnPage()).toMatchObject([{ photo: '', price: 2600 }])
  // By now the card waits for the last post, with photos 1 and 2 in earlierPhotos. Approving the
  // middle post keeps photo 2 and drops photo 1, so approving the first finds no entry and changes
  // nothing. Approving the last matches waitsFor itself, and photo 3 takes over.
  for (const [approved, seen] of [
    [middle, middle],
    [first, middle],
    [last, last],
  ] as const) {
    reviewPost(shop, { postId: approved.id, approve: true })
    expect(listShownCards(shop.workspaceId).map(({ photo }) => photo)).toEqual([seen.photo])
    expect([cardsOnPage().length, isPhotoOpen()]).toEqual([1, true])
  }
  expect(findAssetByRef(shop.workspaceId, first.photo), 'its file is no longer needed').toBeUndefined()
})

test('the product of a refused post does not ask with the others, and comes with the corrected post', async () => {
  const { shop, member, post, seen } = await makeTeam()
  await saveCard(member, asCard(CAKE, post.processedImage))
  const send = () =>
    applyPostAction(member, { id: post.id, action: 'schedule', scheduledAt: '2099-01-01T10:00:00.000Z' })
  send()
  expect(waitingIn(shop)).toHaveLength(1)
  reviewPost(shop, { postId: post.id, approve: false })
  // The refusal leaves the card tied to the post, so sending and approving that post again shows
  // it without another saveCard.
  expect(listCards(shop.workspaceId)).toMatchObject([{ isWaiting: undefined, isRefused: true }])
  send()
  reviewPost(shop, { postId: post.id, approve: true })
  expect(seen()[0]).toEqual([CAKE])
})

test('a product is seen once the owner has shared its post, also to one account of several', async () => {
  const { shop, member, post, seen } = await makeTeam()
  await saveCard(member, asCard(CAKE, post.processedImage))
  applyPostAction(member, { id: post.id, action: 'schedule', scheduledAt: '2099-01-01T10:00:00.000Z' })
  await publishPostNow(shop, { id: post.id, platforms: ['facebook'] })
  expect(seen()[0]).toEqual([CAKE])
})

test('what a member’s list brings waits until the owner shows it, and what customers knew before stays', async () => {
  const { shop, member, seen } = await makeTeam()
  const row = (name: string) => `${name};${PHOTO};90`
  saveCards(shop.workspaceId, [{ name: 'Simit', photo: PHOTO, priceTl: 20 }])
  // Simit is known and its photo is unchanged, so it stays. Poğaça and Açma are new and come
  // without a post, so it takes the owner to release them.
  await importCsv(member, ['ad;foto;fiyat', ...['Simit', 'Poğaça', 'Açma'].map(row)].join('\n'))
  expect(seen()[0]).toEqual(['Simit'])

  // The ids are taken before Börek arrives, as showCards must release what the owner has seen
  // waiting and nothing brought since.
  const shownThen = waitingIn(shop).map(({ id }) => id)
  await importCsv(member, `ad;foto;fiyat\n${row('Börek')}`)
  expect(() => showCards(member, shownThen)).toThrow('işletme sahibi')
  showCards(shop, shownThen)
  expect(seen()[0]?.toSorted()).toEqual(['Açma', 'Poğaça', 'Simit'])
  expect(waitingIn(shop)).toMatchObject([{ name: 'Börek' }])
  await importCsv(shop, `ad;foto;fiyat\n${row('Börek')}`)
  expect(waitingIn(shop)).toEqual([])
})

test('of a known product a member’s new photo waits, and customers go on seeing the earlier one', async () => {
  const { shop, member, post, cardsOnPage } = await makeTeam()
  saveCards(shop.workspaceId, [{ name: CAKE, photo: PHOTO }])
  await saveCard(member, asCard(CAKE, post.processedImage))
  expect(cardsOnPage()).toMatchObject([{ photo: PHOTO, price: 2500 }])
  const [card] = listCards(shop.workspaceId)
  // The owner changes the stock alone, yet a save by somebody who may publish releases the card,
  // so the member's photo replaces the earlier one.
  await saveCard(shop, {
    ...asCard(CAKE, ''),
    ...withFlags({ stockCount: 3 }),
    changes: { cardId: card!.id, facts: ['stockCount'] },
  })
  expect(cardsOnPage()[0]?.photo).toMatch(/^\/api\/bio\//)
})

test('the owner’s price list shows a product that waits, but not the photo that a member took of it', async () => {
  const { shop, member, post, cardsOnPage } = await makeTeam()
  await saveCard(member, asCard(CAKE, post.processedImage))
  await importCsv(shop, `ad;foto;fiyat\n${CAKE};${PHOTO};2700`)
  // The card keeps the member's photo and goes on waiting with it, while customers get an empty
  // one. The address in the list isn't shown either.
  expect(cardsOnPage()).toMatchObject([{ name: CAKE, photo: '', price: 2700 }])
  expect(waitingIn(shop)).toHaveLength(1)
})

test('a list’s reduced price stays as it is, and loses only the discount of a single day', async () => {
  const { shop, cardsOnPage } = await makeTeam()
  await importCsv(shop, `ad;foto;fiyat;indirim\n${CAKE};${PHOTO};2000;20`)
  const sums = () => cardsOnPage().map(({ price, sum }) => sum ?? price)
  expect(sums()).toEqual([2000])

  const [card] = cards.list(shop.workspaceId)
  // Today's 50 percent comes off the list's 2000 and gives 1000. It takes the place of the list's
  // 20 percent for the day and isn't added to it.
  cards.put(shop.workspaceId, card!.id, { ...card!, discountOn: { [turkeyDay(Date.now())]: 50 } })
  expect(sums()).toEqual([1000])
})

test('without the rule, and from a connected store, products are there at once', () => {
  const { workspaceId } = makeActor()
  importCards(workspaceId, 'store', [{ name: 'Kupa', photo: PHOTO }], { source: 'store ikas/kupa' })
  expect(listCards(workspaceId)).toMatchObject([{ name: 'Kupa', isWaiting: undefined }])
})

test('a product whose post went out before the rule is there at once, too', async () => {
  const { shop, post } = await makeShopWithPost({ productName: CAKE })
  await publishPostNow(shop, { id: post.id })
  switchApprovalRule(shop, true)
  // The post still waits for nobody: waitFor returns null for one that has gone out, even if the
  // person may not publish.
  await saveCard(makeMember(shop, 'approver'), asCard(CAKE, post.processedImage))
  expect(listShownCards(shop.workspaceId)).toMatchObject([{ name: CAKE }])
})
