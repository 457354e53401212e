/*
 * Follows repeating plans from saving to the copies that reach the sandbox, with real jobs under a
 * faked clock. Most tests build a shop with published posts, save a plan, let runAt start the
 * service at chosen Turkish times, and then read the reposts, the next turn and the notifications.
 * The tables in the middle skip the jobs and ask passedOverReader directly. Time carries over
 * within a test, so the order of its steps is part of what it checks.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { PlatformId } from '#core/config/platforms.ts'
import { DAY_MS, toDateTimeLocalValue } from '#locale/dates.ts'
import { cardCaption } from '#posts/post.ts'
import { NEW_QUEUE, type QueueForm } from '#posts/queue/repost-queue.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { endPermission } from '#service/connections/permissions.ts'
import { listDiscoverPosts } from '#service/discover/discover.ts'
import { openJobs } from '#service/jobs/records.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { savePostText } from '#service/posts/edit-post.ts'
import { addPost, listPosts, requireDetails, requirePost, updatePost } from '#service/posts/posts.ts'
import { saveCards } from '#service/products/cards.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { plannedPostJob } from '#service/publishing/planned.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { shareRingJob } from '#service/publishing/share-result.ts'
import { copies } from '#service/sandbox/copies.ts'
import { SERVICE } from '#service/store/owner.ts'
import { storeApprovalRule } from '#service/team/approval-rule.ts'
import { removeMember } from '#service/team/team.ts'
import { publishOnX } from '#service/x/publish-on-x.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { passedOverReader } from './passed-over.ts'
import { listRepostQueues, readRepostPlanner, saveRepostQueue } from './queues.ts'
import { queueTurnJob, rightTurnsJob } from './turns.ts'

// Only these timers and the date are faked; other asynchronous work runs as usual. Each test
// starts on a Monday at nine, an hour before the usual turn at ten.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  vi.setSystemTime('2027-03-01T09:00+03:00')
})
afterEach(() => {
  // The next test's jobs would have to wait for these.
  for (const { owner, value } of openJobs.everyone()) openJobs.remove(owner, value.id)
  vi.useRealTimers()
})

/** The service starts at this Turkish time, does what is due, and stops: first the turn, then its post. */
async function runAt(time: string): Promise<void> {
  // The year is fixed here, so callers give only month, day and hour. A test about another year
  // has to set the clock itself.
  vi.setSystemTime(`2027-${time}+03:00`)
  for (let round = 0; round < 2; round++) {
    // The runner is started anew in each round, so that the second finds the job that the turn has
    // just planned. rightTurnsJob is not among these; tests that need it run it by hand.
    startJobs([queueTurnJob, plannedPostJob, followUpJob, shareRingJob])
    vi.advanceTimersByTime(10)
    await stopJobs()
  }
}

/** Three posts of the day before, whose ids are their names. */
async function makeBakery() {
  const now = Date.now()
  // Published a day earlier, because a post that went out today would wait for another day and
  // miss the first turn. The fourth post stays an unpublished draft.
  vi.setSystemTime(now - DAY_MS)
  const { shop, post } = await makeShopWithPost()
  for (const id of ['Açma', 'Börek', 'Çörek']) {
    addPost(shop.workspaceId, { ...post, id, productName: id }, requireDetails(shop.workspaceId, post.id))
    await publishPostNow(shop, { id })
  }
  // Back to the caller’s time, whatever it was, so a test may set its own date before or after
  // this.
  vi.setSystemTime(now)
  return { shop, draft: post }
}

/**
 * Ten in the morning in Turkey, written in UTC. reposts lists copies from this moment on and so
 * leaves out the first publications from makeBakery.
 */
const FIRST_TURN = '2027-03-01T07:00'
const queueOf = (shop: Actor) => listRepostQueues(shop.workspaceId)[0]!
const nextAt = (shop: Actor) => toDateTimeLocalValue(queueOf(shop).nextAt)
const told = (shop: Actor) => listNotifications(shop).items.map(({ title }) => title)
/**
 * Each call is a form without an id unless one is passed. By default Börek goes first and Açma
 * follows two days later.
 */
const save = (shop: Actor, changes: Partial<QueueForm> = {}) =>
  saveRepostQueue(shop, { ...NEW_QUEUE, postIds: ['Börek', 'Açma'], everyDays: 2, ...changes })
/**
 * Spreads the stored plan, id included, so the save lands on that plan. It takes the first one
 * listed, which suits tests with a single plan.
 */
const change = (shop: Actor, changes: Partial<QueueForm>) => save(shop, { ...queueOf(shop), ...changes })
const reposts = (shop: Actor) =>
  copies.list(shop.workspaceId, { order: 'asc', from: FIRST_TURN }).map(({ title }) => title)

// Saving twice must not double the repeats: one copy per turn is all that the expectations allow.
test('the posts go out in turn at their hour, once for each turn, and what a long stop has missed is left out', async () => {
  const { shop } = await makeBakery()
  save(shop)
  save(shop)
  const [first] = openJobs.list(shop.workspaceId, { where: { kind: queueTurnJob.name } })
  await runAt('03-01T09:59')
  expect(reposts(shop)).toEqual([])

  await runAt('03-01T10:00')
  // Runs the job of the first turn again, with its old due time, after that turn is done. Börek
  // must still be there only once.
  queueTurnJob.run({ ...makeJob(shop.workspaceId, queueOf(shop).id), dueAt: first?.dueAt ?? '' })
  await runAt('03-02T10:00')
  expect([reposts(shop), nextAt(shop)]).toEqual([['Börek'], '2027-03-03T10:00'])
  await runAt('03-03T10:00')
  // Weeks of missed turns are not made up for. The next one falls on 20 April, 48 days after 3
  // March and so still in the rhythm of two days.
  await runAt('04-20T03:00')
  expect([reposts(shop), nextAt(shop)]).toEqual([['Börek', 'Açma'], '2027-04-20T10:00'])
  // The turn of the 20th is lost, but that of the 22nd goes out nine hours late, on its own day.
  // The next keeps to ten o’clock on the 24th.
  await runAt('04-22T19:00')
  expect([reposts(shop), nextAt(shop)]).toEqual([['Börek', 'Açma', 'Börek'], '2027-04-24T10:00'])
  // Repeats add copies, not posts: after three of them the planner and the discover page still
  // show three.
  expect((await readRepostPlanner(shop.workspaceId)).posts).toHaveLength(3)
  const discovered = listDiscoverPosts(shop.workspaceId, { group: 'instagram' }).items
  expect(discovered.filter(({ isOwn }) => isOwn)).toHaveLength(3)
})

// The turn made in September leaves the next one months ahead of the corrected clock.
// rightTurnsJob has to bring it back to 3 March, and its second run must not move it again. The
// place in the list is kept, so Açma follows Börek.
test('a clock that ran ahead holds up no queue once it is right again', async () => {
  const { shop } = await makeBakery()
  save(shop)
  await runAt('09-01T10:00')
  vi.setSystemTime('2027-03-01T12:00+03:00')
  for (let round = 0; round < 2; round++) await rightTurnsJob.run(makeJob(SERVICE, null))
  expect(nextAt(shop)).toBe('2027-03-03T10:00')
  await runAt('03-03T10:00')
  expect(reposts(shop)).toContain('Açma')
})

// The platform heading, the doubled spaces, the hashtag in two spellings and the blank lines must
// all survive the repeat. Instagram is linked as well, yet both copies are on X.
test('a post without a picture is repeated on X alone, word for word', async () => {
  const shop = makeActor()
  link(shop, 'x')
  link(shop, 'instagram')
  const text = 'Instagram:\nSimit çıktı!  #simit #Simit\n\n\nBekleriz.'
  await publishOnX(shop, { text, images: [] })
  save(shop, { postIds: (await readRepostPlanner(shop.workspaceId)).posts.map(({ id }) => id) })
  await runAt('03-03T10:00')
  const sent = copiesOf(shop).map((copy) => [copy.platform, copy.text, copy.pictureId])
  expect(sent).toEqual([
    ['x', text, undefined],
    ['x', text, undefined],
  ])
})

// The long caption has 779 characters, more than the 500 that Threads takes, so Threads only gets
// the short one from the second publication. The repeat must not level this out.
test('a repeat gives each platform the words that it has, and a card shows those of the post’s own', async () => {
  const long = 'Taş fırından çıtır simit. '.repeat(30).trim()
  const { shop, post } = await makeShopWithPost({
    caption: long,
    targets: ['instagram', 'threads', 'facebook'],
  })
  await publishPostNow(shop, { id: post.id })
  savePostText(shop, { ...post, caption: 'Simit çıktı.', productName: 'Simit' })
  await publishPostNow(shop, { id: post.id })
  expect(cardCaption(requirePost(shop.workspaceId, post.id))).toBe(long.slice(0, 280).trim())

  save(shop, { postIds: [post.id] })
  await runAt('03-03T10:00')
  const words = Object.groupBy(copiesOf(shop), ({ platform }) => platform)
  // Two equal copies per platform: the first publication and its repeat. A third would mean that
  // the second publication had sent the text again where it already was.
  for (const [platform, text] of Object.entries({ instagram: long, facebook: long, threads: 'Simit çıktı.' }))
    expect(
      words[platform as PlatformId]?.map((copy) => copy.text),
      platform,
    ).toEqual(Array(2).fill(`${text}\n\n#simit`))
})

// After Açma on the 1st, the new hour leaves the turn on the 3rd. Börek goes out then and is taken
// off the stopped plan, yet the plan still knows that Çörek comes next. It starts again on 9 March
// after eleven, so the first free turn is on the 10th.
test('editing, stopping and starting neither bring a turn forward nor lose the place', async () => {
  const { shop } = await makeBakery()
  save(shop, { postIds: ['Açma', 'Börek', 'Çörek'] })
  await runAt('03-01T10:00')
  change(shop, { hour: 11 })
  expect(nextAt(shop)).toBe('2027-03-03T11:00')
  await runAt('03-03T11:00')
  change(shop, { active: false, postIds: ['Açma', 'Çörek'] })
  await runAt('03-09T12:00')
  change(shop, { active: true })
  expect([reposts(shop), nextAt(shop)]).toEqual([['Açma', 'Börek'], '2027-03-10T11:00'])
  await runAt('03-10T11:00')
  expect(reposts(shop).at(-1)).toBe('Çörek')
})

// The turn of a deleted post goes to the next one at once instead of being lost. When none is
// left, the plan is switched off and its owner is told.
test('a deleted post is skipped, and with no post left the queue stops', async () => {
  const { shop } = await makeBakery()
  save(shop)
  await deletePost(shop, 'Börek')
  await runAt('03-01T10:00')
  expect(reposts(shop)).toEqual(['Açma'])

  await deletePost(shop, 'Açma')
  await runAt('03-03T10:00')
  expect([queueOf(shop).active, told(shop)[0]]).toEqual([false, 'Tekrarlayan plan durdu'])
})

// Being sold out is temporary, so the plan stays active even on 3 March, when both posts are out
// of stock. Börek goes out as soon as it has stock again.
test('what has sold out is passed over, and a turn without anything to sell leaves no trace', async () => {
  const { shop } = await makeBakery()
  save(shop, { everyDays: 1 })
  const before = told(shop)
  saveCards(shop.workspaceId, [{ name: 'Börek', stockCount: 0 }])
  await runAt('03-01T10:00')
  await runAt('03-02T10:00')
  expect(reposts(shop)).toEqual(['Açma', 'Açma'])

  saveCards(shop.workspaceId, [{ name: 'Açma', stockCount: 0 }])
  await runAt('03-03T10:00')
  saveCards(shop.workspaceId, [{ name: 'Börek', stockCount: 5 }])
  await runAt('03-04T10:00')
  expect(reposts(shop)).toEqual(['Açma', 'Açma', 'Börek'])
  // The one post in review is the draft from makeBakery; the empty turn has added none.
  // Notifications come newest first, so cutting off the older ones at the end leaves those of the
  // repeats.
  expect(listPosts(shop.workspaceId, { status: ['review', 'failed'] })).toHaveLength(1)
  expect(new Set(told(shop).slice(0, -before.length))).toEqual(new Set(['Planlı paylaşım yayınlandı']))
})

test('what tells an old price is passed over, and a plan with nothing else stops and says so', async () => {
  const { shop } = await makeBakery()
  updatePost(shop.workspaceId, 'Açma', { caption: 'Tanesi 20 TL' })
  updatePost(shop.workspaceId, 'Börek', { caption: 'Tepsisi 400 TL' })
  const cost = (name: string, priceTl: number) => saveCards(shop.workspaceId, [{ name, priceTl }])
  cost('Açma', 20)
  cost('Börek', 400)
  save(shop, { everyDays: 1 })
  // Half an hour later, so that the price changes after the posts went out and the plan was saved.
  // Until then captions and cards agree.
  vi.setSystemTime('2027-03-01T09:30+03:00')
  cost('Açma', 25)
  await runAt('03-01T10:00')
  await runAt('03-02T10:00')
  expect(reposts(shop)).toEqual(['Börek', 'Börek'])

  // Now both posts tell an old price, which no later turn can mend, so the plan stops instead of
  // waiting as it does for stock. The message names them sorted, though Börek is first in the
  // plan.
  cost('Börek', 450)
  await runAt('03-03T10:00')
  expect([queueOf(shop).active, told(shop)[0]]).toEqual([false, 'Tekrarlayan plan durdu'])
  const words =
    'Açma paylaşımında 20 TL yazıyor, kartta 25 TL. Börek paylaşımında 400 TL yazıyor, kartta 450 TL'
  expect(listNotifications(shop).items[0]?.body).toContain(words)
  // Starting it again unchanged is refused with the same words. With Çörek, which tells no price,
  // it may start, and the notice goes away.
  expect(() => change(shop, { active: true })).toThrow(words)

  change(shop, { postIds: ['Açma', 'Börek', 'Çörek'], active: true })
  expect(told(shop)).not.toContain('Tekrarlayan plan durdu')
  await runAt('03-04T10:00')
  expect(reposts(shop).at(-1)).toBe('Çörek')
})

test('a price that was old when a post went out was meant so, and its repeats tell it too', async () => {
  const { shop, post } = await makeShopWithPost({ caption: 'Tepsisi 400 TL' })
  for (const priceTl of [400, 450]) saveCards(shop.workspaceId, [{ name: 'Simit', priceTl }])
  // Publishing must come later than the price change, and the clock stands still unless it is
  // moved.
  vi.advanceTimersByTime(1)
  await publishPostNow(shop, { id: post.id })
  save(shop, { postIds: [post.id], everyDays: 1 })
  await runAt('03-02T10:00')
  expect(reposts(shop)).toEqual(['Simit'])
})

// The draft went out today, so a weekly plan with nothing else begins on 8 March instead of today.
// In the daily plan the first turn passes over both Açma and the draft and reaches Börek. By 15
// June Father’s Day is near, and the round comes back to Açma.
test('what went out today waits for another day, and a special day’s post for its season', async () => {
  const { shop, draft } = await makeBakery()
  updatePost(shop.workspaceId, 'Açma', { caption: 'Babalar günü’nde babanıza açma' })
  await publishPostNow(shop, { id: draft.id })
  save(shop, { postIds: [draft.id], everyDays: 7 })
  expect(nextAt(shop)).toBe('2027-03-08T10:00')
  save(shop, { name: 'Her gün', postIds: ['Açma', draft.id, 'Börek'], everyDays: 1 })
  const passedOver = (await readRepostPlanner(shop.workspaceId)).posts.filter((post) => post.passedOver)
  expect(passedOver).toMatchObject([{ id: 'Açma', passedOver: 'offSeason' }])
  await runAt('03-01T10:00')
  await runAt('06-15T10:00')
  expect(reposts(shop)).toEqual(['Börek', 'Açma'])
})

// The day of rest uses up no post: Börek goes out on the 9th, nothing on the 10th, and Açma on the
// 11th.
test('on 10 November, the day of Atatürk’s death, a plan rests', async () => {
  const { shop } = await makeBakery()
  vi.setSystemTime('2027-11-08T12:00+03:00')
  save(shop, { everyDays: 1 })
  for (const day of ['09', '10', '11']) await runAt(`11-${day}T10:00`)
  expect([reposts(shop), nextAt(shop)]).toEqual([['Börek', 'Açma'], '2027-11-12T10:00'])
})

// The turn of Wednesday the 10th moves to Thursday the 11th. The one after it is counted from the
// original day, so it falls on the 17th and not on the 18th.
test('a weekly plan that rests on such a day comes a day later, and keeps its weekday', async () => {
  const { shop } = await makeBakery()
  vi.setSystemTime('2027-11-03T09:00+03:00')
  save(shop, { everyDays: 7 })
  const turns = [nextAt(shop)]
  for (const day of ['03', '11', '17']) {
    await runAt(`11-${day}T10:00`)
    turns.push(nextAt(shop))
  }
  expect(turns).toEqual(['2027-11-03T10:00', '2027-11-11T10:00', '2027-11-17T10:00', '2027-11-24T10:00'])
})

// Both turns are due at the same moment and their order is left open. If the second plan takes
// Açma first, the other may send Börek, so only the copies of Açma are counted.
test('a post that two plans hold goes out once, whichever of them has its turn first', async () => {
  const { shop } = await makeBakery()
  save(shop, { name: 'Her gün', postIds: ['Açma', 'Börek'] })
  save(shop, { name: 'Yalnız açma', postIds: ['Açma'] })
  await runAt('03-01T10:00')
  expect(reposts(shop).filter((title) => title === 'Açma')).toHaveLength(1)
})

// At 18 the evening plan finds that Açma has gone out today and takes Börek. The two plans with
// only Çörek have nothing to switch to, and were set up to send it twice a day.
test('a plan of the evening takes another post than the morning’s, but one that has plans of its own goes in each', async () => {
  const { shop } = await makeBakery()
  save(shop, { name: 'Sabah', postIds: ['Açma', 'Börek'] })
  save(shop, { name: 'Akşam', postIds: ['Açma', 'Börek'], hour: 18 })
  save(shop, { name: 'Öğlen çörek', postIds: ['Çörek'], hour: 12 })
  save(shop, { name: 'Gece çörek', postIds: ['Çörek'], hour: 20 })
  for (const hour of [10, 12, 18, 20]) await runAt(`03-01T${hour}:00`)
  expect(reposts(shop)).toEqual(['Açma', 'Çörek', 'Börek', 'Çörek'])
})

// Mother’s Day was on 9 May, a day before, while Father’s Day in June is close enough to stay. A
// deadline like “Cuma akşamına kadar” belongs to the week of the post and is over, but “Salıdan
// cumaya kadar” tells of hours that return each week.
test.each([
  ['Sevgililer Günü’ne özel kutu', 'offSeason'],
  // 53 weeks before the next one.
  ['Anneler Günü’nde annenize', 'offSeason'],
  ['Ramazan pidesi çıktı', 'offSeason'],
  ['Ramazan Usta’nın elinden', undefined],
  ['Babalar Günü hediyesi', undefined],
  ['Sevgililer Günü, Anneler Günü, yılbaşı: her güne bir kutu', undefined],
  ['Cuma akşamına kadar kargo bedava', 'ended'],
  ['Ay sonuna kadar kargo bedava', 'ended'],
  ['Bugün akşama kadar taze simit', undefined],
  ['15 Haziran’a kadar kargo bedava', undefined],
  ['Salıdan cumaya kadar açığız', undefined],
  ['Cumaya kadar gelen siparişler pazartesi sizde', undefined],
])('on 10 May, “%s” of April is passed over: %s', async (caption, why) => {
  vi.setSystemTime('2027-05-10T09:00+03:00')
  const { shop, post } = await makeShopWithPost({ caption, publishedAt: '2027-04-20T09:00:00Z' })
  expect(passedOverReader(shop.workspaceId)(post).why).toBe(why)
})

// A season does not end with its day: New Year wording still goes out on 3 January and no longer
// on the 8th. What belongs to Ramadan itself is already out on 10 March, when wishes for the feast
// after it may still go.
test.each([
  ['2027-03-10', 'Ramazan Bayramınız kutlu olsun', undefined],
  ['2027-03-10', 'Ramazan pidesi çıktı', 'offSeason'],
  ['2027-03-13', 'Ramazan Bayramı’na özel baklava', 'offSeason'],
  ['2028-01-03', 'Yeni yılda yeni lezzetler', undefined],
  ['2028-01-08', 'Yeni yılda yeni lezzetler', 'offSeason'],
  ['2027-09-15', 'Okullar açıldı, beslenme çantası bizden', undefined],
  ['2027-02-15', 'Sevgililer Günü hediyesi', 'offSeason'],
])('on %s, “%s” is passed over: %s', async (day, caption, why) => {
  vi.setSystemTime(`${day}T09:00+03:00`)
  const { shop, post } = await makeShopWithPost({ caption, publishedAt: '2026-04-20T09:00:00Z' })
  expect(passedOverReader(shop.workspaceId)(post).why).toBe(why)
})

// Three things meet here: whether the day is a feast, whether the words call people to the shop,
// and whether they name the feast. The first and last rows share a caption and differ only in the
// day. Orders and messages call nobody in, so “Mesajınızı bekleriz” may go out even on a feast.
test.each([
  ['2027-01-01', 'Her gün 10.00–20.00 açığız, bekleriz', 'feast'],
  ['2027-01-01', 'Yılbaşında da açığız', undefined],
  ['2027-01-03', 'Yılbaşında da açığız', 'offSeason'],
  ['2026-12-31', 'Yılbaşı pastası siparişleri başladı', undefined],
  ['2027-01-01', 'Yılbaşı pastası siparişleri başladı', 'offSeason'],
  ['2027-01-03', 'Yılbaşı gecesi menümüz hazır', 'offSeason'],
  ['2027-01-03', 'Yılbaşı sonrası yeni sezon', undefined],
  ['2027-01-03', 'Yılbaşı indirimi 6 Ocak’a kadar', undefined],
  ['2027-03-11', 'Pazar günleri de açık', 'feast'],
  ['2027-03-11', 'Bayramın ikinci günü açığız', undefined],
  ['2027-03-11', 'Mesajınızı bekleriz', undefined],
  ['2027-03-11', 'Siparişlerinizi WhatsApp’tan bekliyoruz', undefined],
  ['2027-03-11', 'Siparişlerinizi mesajla bekleriz', undefined],
  ['2027-03-11', 'Siparişinizi verin, dükkana bekleriz', 'feast'],
  ['2027-03-11', 'Yufkayı elde açıyoruz', undefined],
  ['2027-03-11', 'Dükkanı dokuzda açıyoruz', 'feast'],
  ['2027-03-11', 'Açık mavi gömlek, gelin buketi', undefined],
  ['2027-05-17', 'Çayınız bizden, uğrayın', 'feast'],
  ['2027-05-24', 'Her gün 10.00–20.00 açığız, bekleriz', undefined],
])('on the feast or after it, %s, “%s” is passed over: %s', async (day, caption, why) => {
  vi.setSystemTime(`${day}T09:00+03:00`)
  const { shop, post } = await makeShopWithPost({ caption, publishedAt: '2026-12-20T09:00:00Z' })
  expect(passedOverReader(shop.workspaceId)(post).why).toBe(why)
})

const ON_VALENTINES = 'Sevgililer Günü hediyesi'

// The caption itself says nothing of Valentine’s Day, so only the picture or the text kept for a
// platform can give it away. By 1 March that season is over.
test.each<[string, Parameters<typeof makeShopWithPost>]>([
  ['on its picture', [{}, { pictureWords: ON_VALENTINES }]],
  [
    'in what a platform got',
    [
      {
        publishRefs: [
          {
            platform: 'instagram',
            url: '',
            remoteId: '1',
            texts: { caption: ON_VALENTINES, hashtags: '' },
          },
        ],
      },
    ],
  ],
])('a post is out of season also by the words %s', async (_, [changes, details]) => {
  const { shop, post } = await makeShopWithPost({ publishedAt: '2027-02-10', ...changes }, details)
  expect(passedOverReader(shop.workspaceId)(post).why).toBe('offSeason')
})

// “Mart” reads as a month that ended on 31 March until the shop bears the name. The reader is made
// anew in each call, because it takes the name when it is made.
test('the name of a shop is no date', async () => {
  const { shop, post } = await makeShopWithPost({ caption: 'Mart Kafe’de çay', publishedAt: '2027-03-02' })
  vi.setSystemTime('2027-04-20T09:00+03:00')
  const isPassedOver = () => passedOverReader(shop.workspaceId)(post).why === 'ended'
  const before = isPassedOver()
  updateAccount(shop.userId, { businessName: 'Mart Kafe' })
  expect([before, isPassedOver()]).toEqual([true, false])
})

// Eight in the morning is nine hours late, as in the first test, but on the next day, so the turn
// counts as missed. One miss is not worth a notice, the second is, and the third adds none.
test('a plan whose hour finds the service off each night says so, once', async () => {
  const { shop } = await makeBakery()
  save(shop, { hour: 23, everyDays: 1 })
  const missed = () => told(shop).filter((title) => title === 'Tekrarlayan plan üst üste atlandı').length
  const counts = []
  for (const morning of ['03-02T08:00', '03-03T08:00', '03-04T08:00']) {
    await runAt(morning)
    counts.push(missed())
  }
  expect([reposts(shop), counts]).toEqual([[], [0, 1, 1]])
})

// Five repeats go out, but only two of their notices stay in the list.
test('a month of repeats leaves the bell room for other news', async () => {
  const { shop } = await makeBakery()
  save(shop, { everyDays: 1 })
  for (const day of ['01', '02', '03', '04', '05']) await runAt(`03-${day}T10:00`)
  expect(reposts(shop)).toHaveLength(5)
  expect(told(shop).filter((title) => title === 'Planlı paylaşım yayınlandı')).toHaveLength(2)
})

describe('a lost account', () => {
  const LACKING = 'Tekrarlayan planlarda eksik hesap: Instagram'
  const lacks = (shop: Actor) => told(shop).filter((title) => title === LACKING)

  /** Two plans, one of which has nothing but Instagram, which is then lost. */
  async function makeLoss() {
    const { shop } = await makeBakery()
    link(shop, 'x')
    await publishPostNow(shop, { id: 'Açma', platforms: ['x'] })
    save(shop, { name: 'Her yerde', postIds: ['Çörek', 'Açma'], everyDays: 1 })
    save(shop, { name: 'Sabah', postIds: ['Börek'], everyDays: 1 })
    // The token ends at 9.30 Turkish time, after both plans were saved and before their first
    // turn. So they know the account that they lose.
    link(shop, 'instagram', { tokenExpiresAt: '2027-03-01T06:30:00Z' })
    await runAt('03-01T10:00')
    await runAt('03-02T10:00')
    return shop
  }

  // Açma goes out twice because it alone is on X. The three copies on Instagram are the first
  // publications, and leaving Instagram out does not count as an incomplete share.
  test('is left out, and told once for all plans; back within thirty days, they go on', async () => {
    const shop = await makeLoss()
    expect(reposts(shop)).toEqual(['Açma', 'Açma'])
    expect(copiesOf(shop).filter(({ platform }) => platform === 'instagram')).toHaveLength(3)
    expect(lacks(shop)).toEqual([LACKING])
    expect(told(shop)).not.toContain('Planlı paylaşım eksik yayınlandı')
    // The rest began on 1 March, and thirty days on is 31 March.
    expect(listNotifications(shop).items.find(({ title }) => title === LACKING)?.body).toContain(
      'Bekleyen: “Sabah” (son gün 31 Mar).',
    )

    // One day before the rest runs out. The check withdraws the notice without waiting for a turn,
    // and Börek goes out again later without anyone pressing start.
    vi.setSystemTime('2027-03-30T12:00+03:00')
    link(shop, 'instagram')
    await rightTurnsJob.run(makeJob(SERVICE, null))
    expect(lacks(shop)).toEqual([])
    await runAt('04-20T10:00')
    expect(reposts(shop)).toContain('Börek')
  })

  // Here the account is lost before the plan is saved, so the save itself has to tell. A resting
  // plan shows no next turn, and stopping it withdraws the notice.
  test('is told at once to whoever starts a plan without it, and no more when they stop the plan', async () => {
    const { shop } = await makeBakery()
    link(shop, 'instagram', { needsReconnect: true })
    save(shop)
    expect([lacks(shop), queueOf(shop).nextAt]).toEqual([[LACKING], ''])
    change(shop, { active: false })
    expect(lacks(shop)).toEqual([])
  })

  // Once X is gone too, the plan on both platforms rests. It still remembers the Instagram account
  // that it had at first, so a different one is no reason to go on by itself.
  test('that went before the others still has to be the same when it is the first to come back', async () => {
    const shop = await makeLoss()
    link(shop, 'x', { needsReconnect: true })
    await runAt('03-03T10:00')
    link(shop, 'instagram', { handle: 'baskahesap' })
    await runAt('03-04T10:00')
    expect(reposts(shop)).toEqual(['Açma', 'Açma'])
  })

  // The lost connection has its own notice. As the plan goes on through X and none rests, a second
  // one about the plans would say nothing new.
  test('that the bell tells of already adds nothing for plans that go on without it', async () => {
    const { shop } = await makeBakery()
    link(shop, 'x')
    await publishPostNow(shop, { id: 'Açma', platforms: ['x'] })
    save(shop, { postIds: ['Açma'], everyDays: 1 })
    endPermission(shop.workspaceId, 'instagram')
    await runAt('03-01T10:00')
    expect(reposts(shop)).toEqual(['Açma'])
    expect(told(shop)).toContain('Instagram bağlantısı koptu')
    expect(lacks(shop)).toEqual([])
  })

  // A plan without posts has no platforms to lack, so its rest ends and the next turn can find it
  // empty and stop it.
  test('does not hide that a resting plan has no post left', async () => {
    const shop = await makeLoss()
    await deletePost(shop, 'Börek')
    await runAt('03-03T10:00')
    expect(told(shop)).toContain('Tekrarlayan plan durdu')
  })

  // 1 April is one day past the last day of rest, so even the same account comes too late. The
  // other case is in time but with another account.
  test.for([
    { case: 'back after more than thirty days', back: '2027-04-01T12:00+03:00', handle: 'tasfirin' },
    { case: 'replaced by another', back: '2027-03-05T12:00+03:00', handle: 'baskahesap' },
  ])('$case, its plans wait for a press, which the bell goes on saying', async ({ back, handle }) => {
    const shop = await makeLoss()
    vi.setSystemTime(back)
    // The check runs before the account is linked, so that it sees the late date with the account
    // still missing. Linking first would test something else.
    await rightTurnsJob.run(makeJob(SERVICE, null))
    link(shop, 'instagram', { handle })
    await runAt('04-05T10:00')
    expect(reposts(shop)).not.toContain('Börek')
    expect(lacks(shop).length).toBe(1)

    // Found by name, since there are two plans. Starting it by hand accepts the account that is
    // linked now, and with that the notice goes.
    const waiting = listRepostQueues(shop.workspaceId).find(({ name }) => name === 'Sabah')!
    saveRepostQueue(shop, { ...waiting, active: true })
    await runAt('04-06T10:00')
    expect(reposts(shop)).toContain('Börek')
    expect(lacks(shop)).toEqual([])
  })
})

// The rule comes after the plan was saved, so the turn itself has to notice that this member may
// no longer publish alone.
test('a member’s queue stops, and cannot be started, once the owner wants to approve', async () => {
  const { shop } = await makeBakery()
  const member = makeMember(shop)
  save(member)
  storeApprovalRule(shop.workspaceId, true)
  await runAt('03-01T10:00')
  expect([reposts(shop), queueOf(shop).active]).toEqual([[], false])
  expect(() => change(member, { active: true })).toThrow('yalnızca işletme sahibi')
})

// What counts is who started the plan, not who changed it last: the owner’s goes on after the
// member has left, the member’s stops.
test.each([
  ['the owner', ['Börek']],
  ['the member', []],
])(
  'once a member who has changed its hour is removed, a queue of %s repeats %j, until the owner starts it',
  async (starter, repeated) => {
    const { shop } = await makeBakery()
    const member = makeMember(shop)
    save(starter === 'the owner' ? shop : member)
    change(member, { hour: 11 })
    removeMember(shop, member.userId)
    await runAt('03-01T11:00')
    expect(reposts(shop)).toEqual(repeated)
    change(shop, { active: true })
    // With a turn every two days, just one falls on these two, whether the count goes on from 1
    // March or begins anew. Hence one more repeat in either case.
    for (const day of ['02', '03']) await runAt(`03-${day}T11:00`)
    expect(reposts(shop)).toHaveLength(repeated.length + 1)
  },
)

// The member’s new words for Börek wait for approval, so the turn passes to Açma. Once Açma is
// reworded as well, nothing may go out, and the plan stops with that reason.
test('a queue repeats no words of a member that the owner has not approved', async () => {
  const { shop } = await makeBakery()
  const member = makeMember(shop)
  for (const id of ['Börek', 'Açma']) updatePost(shop.workspaceId, id, { targets: ['instagram', 'facebook'] })
  const reword = (id: string) =>
    savePostText(member, { id, productName: id, caption: 'Bedava!', hashtags: '' })
  save(shop)
  storeApprovalRule(shop.workspaceId, true)
  reword('Börek')
  await runAt('03-01T10:00')
  expect(reposts(shop)).toEqual(['Açma'])

  reword('Açma')
  await runAt('03-03T10:00')
  expect([reposts(shop), queueOf(shop).active]).toEqual([['Açma'], false])
  expect(listNotifications(shop).items[0]?.body).toContain('onaylanmadı')
})

// Days run from 1 to 60 and hours stop before 24, both whole numbers. A draft has never gone out
// and so cannot be repeated, and a stranger can reach neither the posts nor the plan of another
// shop, even with the plan’s id.
test('what cannot run is refused', async () => {
  const { shop, draft } = await makeBakery()
  const stranger = (await makeShopWithPost()).shop
  for (const wrong of [{ everyDays: 0 }, { everyDays: 61 }, { hour: 24 }, { hour: 9.5 }]) {
    expect(() => save(shop, wrong)).toThrow('tam sayı olmalı')
  }
  expect(() => save(shop, { postIds: [] })).toThrow('en az bir')
  expect(() => save(shop, { postIds: [draft.id] })).toThrow('yeniden yayınlanamıyor')
  expect(() => save(stranger)).toThrow('yeniden yayınlanamıyor')
  // As if a phone had brought its video to the platform.
  updatePost(shop.workspaceId, 'Çörek', { mediaKind: 'video' })
  expect(() => save(shop, { postIds: ['Çörek'] })).toThrow('yeniden yayınlanamıyor')
  save(shop)
  expect(() => save(stranger, queueOf(shop))).toThrow('Kuyruk bulunamadı')
})
