/*
 * Exercises bio pages from saving a name to what strangers see and what is counted. Most tests
 * change a shop through the same functions that the service uses, then read the result through the
 * public page, the picture lookups or the tap totals. Names are tried with two shops, since the
 * rules are about who may have a name that another holds or held. Hiding a page is checked
 * repeatedly, because it must close the page, its former names and its pictures together.
 */
import { expect, test } from 'vitest'
import { turkeyDay } from '#locale/dates.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { savePhone } from '#service/accounts/profile.ts'
import { readProfile, updateProfileSettings } from '#service/business/shop-profile.ts'
import { keepFile } from '#service/media/assets.ts'
import { saveCards } from '#service/products/cards.ts'
import type { BioClickBeacon } from '#site/bio/bio-page.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeShopWithBioPage } from '#tests/kit/make-bio-page.ts'
import { bioPages, updateBioSettings, visibleBioLink } from './bio-settings.ts'
import { findShownAvatar, findShownPhoto, readPublicPage } from './public-page.ts'
import { recentTaps, recordTap } from './taps.ts'
import { recordVisit } from './visits.ts'

const save = (actor: Actor, slug: string, enabled = true) =>
  updateBioSettings(actor, { slug, enabled, whatsapp: '', locale: 'en' })

test('a name belongs to one shop, also while hidden, and is free again when given up', () => {
  const [first, second] = [makeActor(), makeActor()]
  expect(save(first, '@Çiçekçi', false)).toEqual({ ok: true })
  expect(visibleBioLink(first.workspaceId)).toBeUndefined()
  expect(save(second, 'cicekci')).toEqual({ ok: false, message: expect.stringContaining('taken') })
  // The page was hidden when it was renamed, so keepPage files no former name and `cicekci` is
  // free at once. A visible page would have kept it.
  expect(save(first, 'laleci')).toEqual({ ok: true })
  expect(save(second, 'cicekci')).toEqual({ ok: true })
  expect(visibleBioLink(second.workspaceId)).toMatch(/\/@cicekci$/)
})

test('a visible page is also found by its former names, which nobody else gets', () => {
  const [first, second] = [makeActor(), makeActor()]
  // Ends on the name it began with: going back takes `kupaci` out of the former names and makes it
  // the shop's own again, leaving the other two as former ones.
  for (const slug of ['kupaci', 'kupacimoda', 'kupaci_moda', 'kupaci']) save(first, slug)
  expect(['kupaci', 'kupacimoda', 'kupaci_moda'].map((slug) => readPublicPage(slug) !== null)).toEqual([
    true,
    true,
    true,
  ])
  expect(save(second, 'kupacimoda').ok).toBe(false)
  // The former names are still stored as enabled, but findVisiblePage goes by the owner's current
  // page, so hiding that one closes them all.
  save(first, 'kupaci', false)
  expect(readPublicPage('kupacimoda')).toBeNull()
})

test('of many former names the last five are kept, and the others are free again', () => {
  const [first, second] = [makeActor(), makeActor()]
  const names = Array.from({ length: 7 }, (_, place) => `simitci${place}`)
  for (const slug of names) save(first, slug)
  // The seventh save leaves `simitci6` as the current name and six former ones, one over the
  // limit, so `simitci0` is dropped. The second shop gets that one and is refused the other six.
  expect(names.map((slug) => save(second, slug).ok)).toEqual([true, ...names.slice(1).map(() => false)])
  expect(visibleBioLink(first.workspaceId)).toMatch(/simitci6$/)
})

test('the former names that an earlier release kept, and did not date, stay', () => {
  const [first, second] = [makeActor(), makeActor()]
  const names = Array.from({ length: 10 }, (_, place) => `firinci${place}`)
  // Written directly, because a rename would set `leftAt`. Trimming looks only at dated names, so
  // these ten stay although the limit is five.
  for (const slug of names)
    bioPages.put(first.workspaceId, `former/${slug}`, { slug, enabled: true, whatsapp: '' })
  save(first, 'firinci')
  expect(names.filter((slug) => save(second, slug).ok)).toEqual([])
})

test('a short or reserved name is not saved, and a member saves none', () => {
  const shop = makeActor()
  expect(['ab', 'www', 'adminshop'].map((slug) => save(shop, slug).ok)).toEqual([false, false, false])
  // The right is checked before the name, so this throws instead of answering with `ok: false`.
  expect(() => save(makeMember(shop, 'approver'), 'ekibin')).toThrow('işletme sahibi')
  expect(visibleBioLink(shop.workspaceId)).toBeUndefined()
})

test('a stranger sees the 24 newest cards that can be ordered, and of each only name, picture, price and discount', () => {
  const { shop, slug } = makeShopWithBioPage()
  const facts = { photo: 'https://example.com/a.jpg', priceTl: 90, stockCount: 2 }
  // 26 cards: the sold out one is filtered before the cut to 24, so it takes no place from a card
  // that can be ordered.
  saveCards(shop.workspaceId, [
    { name: 'Tabak', stockCount: 0 },
    ...Array.from({ length: 25 }, (_, place) => ({ ...facts, name: `Kupa ${place}` })),
  ])
  const cards = readPublicPage(slug.toUpperCase())?.cards
  expect(cards).toHaveLength(24)
  // toEqual fails on an extra field with a value, such as the stock count, but ignores undefined
  // ones. That lets a missing `storeUrl` pass, and `sum` is absent because nothing is taken off
  // the price.
  expect(cards?.[0]).toEqual({
    id: expect.any(String),
    name: 'Kupa 0',
    photo: facts.photo,
    price: 90,
    discount: 0,
  })
})

test('a discount of today stands beside the price, with what is left to pay', () => {
  const { shop, slug } = makeShopWithBioPage()
  // The discount is keyed by the current day in Turkey, so a fixed date would work on one day
  // only.
  const discountOn = { [turkeyDay(Date.now())]: 20 }
  saveCards(shop.workspaceId, [{ name: 'Kupa', priceTl: 100, discountOn }])
  expect(readPublicPage(slug)?.cards).toMatchObject([{ price: 100, discount: 20, sum: 80 }])
})

test('the link of an older product shows it first, with its photo, until it has sold out', async () => {
  const { shop, slug } = makeShopWithBioPage()
  const { ref, assetId } = await keepFile(shop.workspaceId, 'variant', 'jpg', Uint8Array.of(1))
  const saved = saveCards(
    shop.workspaceId,
    Array.from({ length: 30 }, (_, place) => ({ name: `Kupa ${place}`, photo: ref })),
  )
  const shownOf = (id?: string) => readPublicPage(slug, id)!.cards
  // Picks one of the six cards that do not fit among the 24, without assuming in which order the
  // cards are listed.
  const { id, name } = saved.find((card) => !shownOf().some((shown) => shown.id === card.id))!
  const [first, ...others] = shownOf(id)

  expect([first?.name, others.length]).toEqual([name, 23])
  expect(findShownPhoto(slug, first!.photo.split('/').at(-1)!)?.id).toBe(assetId)
  expect(shownOf(shownOf()[3]!.id), 'once').toHaveLength(24)
  // Once sold out, the linked card is treated like an unknown id: the page falls back to the plain
  // list instead of failing.
  saveCards(shop.workspaceId, [{ id, name, stockCount: 0 }])
  expect(shownOf(id)).toEqual(shownOf())
  expect(shownOf('gone')).toEqual(shownOf())
})

// The longest beginning of the district that the address ends with is not repeated. `Moda Cad. 5,
// Kadıköy` already ends with the first part, so only `İstanbul` is added. `Ordu Cad. 12` has the
// town's name at its start, not its end, so the whole district follows. Letters are compared in
// plain form and by whole words.
test.each([
  ['', 'Kadıköy, İstanbul', 'Kadıköy, İstanbul'],
  ['Moda Cad. 5', 'Kadıköy, İstanbul', 'Moda Cad. 5, Kadıköy, İstanbul'],
  ['Moda Cad. 5 KADIKÖY/İstanbul', 'Kadıköy, İstanbul', 'Moda Cad. 5 KADIKÖY/İstanbul'],
  ['Moda Cad. 5, Kadıköy', 'Kadıköy, İstanbul', 'Moda Cad. 5, Kadıköy, İstanbul'],
  ['Ordu Cad. 12', 'Altınordu, Ordu', 'Ordu Cad. 12, Altınordu, Ordu'],
  ['Vanlı Sok. 3', 'Van', 'Vanlı Sok. 3, Van'],
  ['Moda Cad. 5', '', 'Moda Cad. 5'],
])('the address "%s" in "%s" is found at "%s"', (address, location, place) => {
  const { shop, slug } = makeShopWithBioPage()
  updateProfileSettings(shop, { address, location })
  expect(readPublicPage(slug)?.place).toBe(place)
})

test('the number of the sign-up stays with the account until the owner types it for customers', () => {
  const { shop, slug } = makeShopWithBioPage()
  const shown = () => [readPublicPage(slug)?.phone, readProfile(shop).profile.phone]
  savePhone(shop, '0532 111 22 33')
  // Sends back the phone as the profile reads it, as a form saved for another field would. That
  // must not publish the sign-up number.
  updateProfileSettings(shop, { location: 'Urla', phone: readProfile(shop).profile.phone })
  expect(shown()).toEqual(['', null])

  updateProfileSettings(shop, { phone: '0532 111 22 33' })
  expect(shown()).toEqual(['0532 111 22 33', '0532 111 22 33'])
})

test("pictures are open under their own page's name, and only while it is visible", async () => {
  const { shop, slug } = makeShopWithBioPage()
  const { ref, assetId } = await keepFile(shop.workspaceId, 'variant', 'jpg', Uint8Array.of(1))
  saveCards(shop.workspaceId, [{ name: 'Kupa', photo: ref }])
  // `AQID` is base64 for the three bytes 1, 2 and 3, hence the size of 3 expected below.
  updateAccount(shop.userId, { avatarData: 'data:image/png;base64,AQID' })
  const page = readPublicPage(slug)!
  const [photo = '', avatar = ''] = [page.cards[0]!.photo, page.avatar].map((path) => path.split('/').at(-1))
  const found = (under: string) => [findShownPhoto(under, photo)?.id, findShownAvatar(under, avatar)?.size]

  expect(found(slug)).toEqual([assetId, 3])
  // The names are right but the page is another shop's: it has neither this card nor this avatar.
  expect(found(makeShopWithBioPage().slug)).toEqual([undefined, undefined])
  save(shop, slug, false)
  expect(found(slug)).toEqual([undefined, undefined])
  expect(readPublicPage(slug)).toBeNull()
  expect(recordVisit({ slug, search: '?utm_campaign=bahar' })).toEqual({ ref: null })
})

test('taps are counted by kind and source, over thirty days in Turkey', () => {
  const { shop, slug } = makeShopWithBioPage()
  const [card] = saveCards(shop.workspaceId, [{ name: 'Kupa' }])
  // A real card of another shop, to show that a card tap counts only if the page's own shop has
  // the card.
  const [foreignCard] = saveCards(makeActor().workspaceId, [{ name: 'Kupa' }])
  const now = new Date('2027-03-30T09:00:00Z')
  const tap = (changes: Partial<BioClickBeacon>, at = now) =>
    recordTap({ slug, kind: 'whatsapp', target: '', src: 'Instagram', ...changes }, at)

  tap({})
  tap({})
  // Turkey is three hours ahead of UTC, so this is midnight on 1 March, the first of the thirty
  // days up to 30 March. The tap a minute earlier falls on 28 February and is left out.
  tap({}, new Date('2027-02-28T21:00:00Z'))
  tap({}, new Date('2027-02-28T20:59:00Z'))
  tap({ src: '' })
  tap({ kind: 'card', target: card!.id, src: '<b>' })
  // A word that every plain object inherits as a property must still count as `other`, not as a
  // known source.
  tap({ kind: 'card', target: card!.id, src: 'constructor' })
  tap({ kind: 'card', target: foreignCard!.id })

  expect(recentTaps(shop.workspaceId, now)).toEqual({
    total: 6,
    byKind: [
      { kind: 'whatsapp', count: 4 },
      { kind: 'card', count: 2 },
    ],
    bySource: [
      { source: 'instagram', count: 3 },
      { source: 'other', count: 2 },
      { source: 'direct', count: 1 },
    ],
  })
})
