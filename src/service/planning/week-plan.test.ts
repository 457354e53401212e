/*
 * Runs the week plan, the signals, the texts of special days and the campaigns against a real
 * store, with a fresh shop for each test. Times are passed in as Turkish wall time, so the results
 * depend on the calendar of 2027 and not on the day of the run. Several tests do the same thing
 * twice or at once, because proposing must store nothing and saving must not duplicate.
 */
import { describe, expect, test } from 'vitest'
import { turkeyDay } from '#locale/dates.ts'
import { specialDaysOfYear } from '#planning/special-days/special-day.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { addDraft } from '#service/posts/drafts.ts'
import { listPosts, removePost, requirePost } from '#service/posts/posts.ts'
import { keepCardPhoto } from '#service/products/card-photo.ts'
import { saveCards } from '#service/products/cards.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { TINY_JPEG } from '#tests/kit/make-post.ts'
import { link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { specialDayText } from './draft-texts.ts'
import { applyCampaignPlan, listPlanItems, removePlanItem } from './plan-items.ts'
import { draftAdFromSignal, draftPostFromSignal, radarCardOf } from './signals.ts'
import { proposeWeekPlan, saveWeekPlanDrafts } from './week-plan.ts'

const at = (wall: string) => Date.parse(`${wall}+03:00`)
const ORDINARY_WEEK = at('2027-01-11T10:00')

/**
 * One card for each case of stock and price: Simit has a price and no count, Baklava is sold out,
 * and Bal is down to two and has no price.
 */
function bakery(): Actor {
  const shop = makeActor()
  saveCards(shop.workspaceId, [
    { name: 'Simit', priceTl: 20 },
    { name: 'Baklava', priceTl: 1100, stockCount: 0 },
    { name: 'Bal', stockCount: 2 },
  ])
  return shop
}

/**
 * A refusal becomes an empty list, so a test that expects no proposals would also pass on a
 * refusal.
 */
async function propose(shop: Actor, now: number) {
  const answer = await proposeWeekPlan(shop, now)
  return answer.ok ? answer.proposals : []
}

describe('the week’s drafts', () => {
  // The hours are chosen for their edges: ten minutes before midnight, and the last hour of a
  // year, from which the five days ahead lie in the next one.
  test.for([
    '2027-01-11T10:00',
    '2027-05-13T23:50',
    '2027-11-05T08:00',
    '2026-12-31T23:00',
    '2027-03-02T10:00',
  ])(
    'at %s even an empty shop gets five different ones on five days ahead, and nothing is stored',
    async (wall) => {
      const shop = makeActor()
      const proposals = await propose(shop, at(wall))

      // A set drops duplicates, so a size of 5 means five different captions, and on the next line
      // five different days.
      expect(new Set(proposals.map(({ caption }) => caption)).size).toBe(5)
      expect(new Set(proposals.map((proposal) => turkeyDay(Date.parse(proposal.at)))).size).toBe(5)
      expect(proposals.filter((proposal) => Date.parse(proposal.at) <= at(wall))).toEqual([])
      expect(listPosts(shop.workspaceId)).toEqual([])
    },
  )

  test('they offer what is in stock, at the card’s price or at none', async () => {
    const products = (await propose(bakery(), ORDINARY_WEEK)).filter(({ source }) => source === 'product')
    const amounts = Object.fromEntries(
      products.map(({ title, caption }) => [title, caption.match(/\d+ TL/g)]),
    )
    // Baklava is missing because its stock is 0. Bal is null because match finds no amount in its
    // caption, so no price was made up for it.
    expect(amounts).toEqual({ Simit: ['20 TL'], Bal: null })
  })

  test.for([3, 4, 6, 8, 12])('week after week they go through all %i products', async (count) => {
    const shop = makeActor()
    const names = 'Simit Açma Poğaça Börek Çörek Ekmek Kurabiye Revani Tulumba Lokma Kek Pide'.split(' ')
    saveCards(
      shop.workspaceId,
      names.slice(0, count).map((name) => ({ name })),
    )
    // One week for each four products, rounded up: 3 and 4 take one week, 6 and 8 two, 12 three.
    // The weeks are proposed at once and none is saved, so the turn of each product has to follow
    // from the date, not from earlier drafts.
    const weeks = ['2027-01-11T10:00', '2027-01-18T10:00', '2027-01-25T10:00'].slice(0, Math.ceil(count / 4))
    const proposals = await Promise.all(weeks.map((wall) => propose(shop, at(wall))))
    const titles = proposals.flat().flatMap(({ source, title }) => (source === 'product' ? title : []))
    expect(new Set(titles).size).toBe(count)
  })

  test.each([
    ['Lale buketi', ['Lale buketi']],
    ['Yılbaşı gecesi', []],
    ['Eid al-Fitr', []],
    ['Perde arkası', []],
  ])('a shop without cards has the products of its posts: of “%s” %j', async (productName, products) => {
    // The shop's only source of products is the name of its one post. The names of special days
    // and of the plan's own ideas must not pass for products.
    const { shop } = await makeShopWithPost({ productName })
    const proposals = await propose(shop, ORDINARY_WEEK)
    expect(proposals.flatMap(({ source, title }) => (source === 'product' ? title : []))).toEqual(products)
  })

  test('a day of remembrance gets its own words only, once for both languages', async () => {
    const shop = bakery()
    // Asked on the eve, so that 10 November lies ahead, and narrowed to that day. The bakery has
    // goods in stock, which shows that they are held back there.
    const onThatDay = async (reader = shop) =>
      (await propose(reader, at('2027-11-09T10:00'))).filter((one) => one.at.startsWith('2027-11-10'))
    const proposals = await onThatDay()
    expect(proposals).toMatchObject([{ source: 'special', caption: expect.stringMatching(/anıyoruz\.$/) }])

    await saveWeekPlanDrafts(shop, proposals)
    // Once saved, the day is not proposed again, not even to someone who reads in English and
    // would get other words.
    expect(await onThatDay()).toEqual([])
    expect(await onThatDay({ ...shop, locale: 'en' })).toEqual([])
  })

  test('saved twice they are there once, with their wished time, unplanned, and with the card’s photo', async () => {
    const { shop, post } = await makeShopWithPost()
    saveCards(shop.workspaceId, [
      { name: 'Simit', photo: await keepCardPhoto(shop.workspaceId, TINY_JPEG) },
      { name: 'Bal', photo: 'https://magazam.example/bal.jpg' },
    ])
    // The post served only to set up the shop. It is removed so that the list below holds nothing
    // but the saved drafts.
    removePost(shop.workspaceId, post.id)
    const chosen = (await propose(shop, ORDINARY_WEEK)).filter(({ source }) => source === 'product')
    // Two saves at once and a third after them must leave two drafts. The answer still says 2, as
    // it counts what was asked for and not what is new.
    await Promise.all([saveWeekPlanDrafts(shop, chosen), saveWeekPlanDrafts(shop, chosen)])

    expect(await saveWeekPlanDrafts(shop, chosen)).toEqual({ saved: 2 })
    const photos = listPosts(shop.workspaceId).map((draft) => [
      draft.productName,
      draft.processedImage !== '',
    ])
    // Only the photo kept in the shop's own store reaches the draft; the one given as a web
    // address does not.
    expect(Object.fromEntries(photos)).toEqual({ Simit: true, Bal: false })
    // The left side is sorted as text, which for these dates is order of time, so the proposals
    // must come in that order too. The wished time is there although the status is still 'review'.
    expect(
      listPosts(shop.workspaceId)
        .map(({ status, scheduledAt }) => `${status} ${scheduledAt}`)
        .sort(),
    ).toEqual(chosen.map((proposal) => `review ${proposal.at}`))
  })

  test('one without a photo is neither planned nor shared, and stays a draft', async () => {
    const shop = makeActor()
    link(shop, 'instagram')
    const { id } = addDraft(shop, { key: 'one', title: 'Simit', caption: 'Simitler çıktı.' })

    // The date lies far ahead, so the missing photo is the only reason to refuse. This call throws
    // at once, while the one after it rejects a promise.
    expect(() => applyPostAction(shop, { id, action: 'schedule', scheduledAt: '2099-01-01T10:00' })).toThrow(
      'Önce fotoğraf ekle',
    )
    await expect(publishPostNow(shop, { id })).rejects.toThrow('Önce fotoğraf ekle')
    expect(requirePost(shop.workspaceId, id).status).toBe('review')
  })
})

describe('signals', () => {
  test('near special days and low stock give one draft a day', async () => {
    const shop = bakery()
    const now = at('2027-11-17T10:00')
    // From 17 November, seven days reach exactly to Teachers' Day on the 24th. Bal with 2 left
    // counts as low, but Baklava with 0 does not.
    expect(radarCardOf(shop.workspaceId, now).signals.map(({ title }) => title)).toEqual([
      'Öğretmenler Günü',
      'Bal',
    ])

    // Both calls can find no draft before either has stored one, so this tests the key and not
    // just the look-up.
    await Promise.all([draftPostFromSignal(shop, now), draftPostFromSignal(shop, now)])

    expect(listPosts(shop.workspaceId)).toMatchObject([{ productName: 'Öğretmenler Günü', status: 'review' }])
    await expect(draftPostFromSignal(makeActor(), ORDINARY_WEEK)).rejects.toThrow('sinyal yok')
  })

  test('on a day of remembrance there is nothing to sell or advertise', () => {
    const shop = bakery()
    const now = at('2027-11-10T09:00')
    // toMatchObject also compares the length of an array, so the single signal proves that the low
    // stock of Bal is left out.
    expect(radarCardOf(shop.workspaceId, now)).toMatchObject({
      signals: [{ kind: 'special-day' }],
      ads: false,
    })
    expect(() => draftAdFromSignal(shop, now)).toThrow('reklam çıkmaz')
  })
})

test('every built-in day has a text of its own that fits the composer’s field; an unknown day has none', async () => {
  const { workspaceId } = makeActor()
  for (const { key, date, briefTr } of specialDaysOfYear(2027)) {
    for (const en of [false, true]) {
      const { text } = await specialDayText(workspaceId, { key, date, en })
      // The dot matches no line break, so each text must be a single line of 40 to 280 characters.
      expect(text).toMatch(/^.{40,280}$/)
      expect(text).not.toBe(briefTr)
    }
  }
  expect(await specialDayText(workspaceId, { key: 'admin-gone', date: '2027-01-01', en: false })).toEqual({
    text: '',
  })
})

test('a campaign is stored once for each start, by day, and never from the past', () => {
  const { workspaceId } = makeActor()
  // Half past midnight on 2 March in Turkey is still 1 March in UTC. So 1 March is refused and 2
  // March accepted only if today is the Turkish day.
  const apply = (start: string, key = 'indirim-haftasi') =>
    applyCampaignPlan(workspaceId, { key, start, locale: 'en' }, at('2027-03-02T00:30'))
  const days = () => listPlanItems(workspaceId).map(({ day }) => Number(day.slice(8)))

  // Three reasons to refuse: a day gone by, a day that does not exist and a plan that is not
  // known.
  expect(
    [apply('2027-03-01'), apply('2027-03-32'), apply('2027-03-02', 'other')].filter(({ ok }) => ok),
  ).toEqual([])
  apply('2027-03-02')
  expect(apply('2027-03-02')).toEqual({ ok: true, count: 5 })
  // Applied twice, yet five items: the steps lie 0, 1, 3, 5 and 6 days after the start.
  expect(days()).toEqual([2, 3, 5, 7, 8])

  const [first] = listPlanItems(workspaceId)
  expect(first?.title).toBe('Sale is coming')
  // Removing the same id from another workspace must not touch this one.
  removePlanItem(makeActor().workspaceId, first!.id)
  expect(days()).toHaveLength(5)
})
