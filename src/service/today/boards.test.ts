/*
 * Tests the today board, the dashboard and the shop score on shops that the test kit makes. Most
 * cases pass the fixed `NOW` and add posts through `add`, so that days and weeks come out the same
 * on any date. Several ask both boards the same question, because the two must agree on what waits
 * for approval and what is approved. The score is tested part by part, then as a full week that is
 * read again later.
 */
import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { DAY_MS } from '#locale/dates.ts'
import { loadEnglishMessages, translateServerMessage } from '#locale/server-messages.ts'
import type { Post } from '#posts/post.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { updateShopSettings } from '#service/business/shop-profile.ts'
import { disconnect } from '#service/connections/connections.ts'
import { newDetails, newPost } from '#service/posts/new-post.ts'
import { addPost, countAwaitingApproval, updatePost } from '#service/posts/posts.ts'
import { saveCards } from '#service/products/cards.ts'
import { copies } from '#service/sandbox/copies.ts'
import { todayPosts } from '#shopdesk/today/dashboard.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeShopWithBioPage } from '#tests/kit/make-bio-page.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { makePublished } from '#tests/kit/make-published.ts'
import { copiesOf, link } from '#tests/kit/make-shop.ts'
import { dashboardOf, todayBoardOf } from './boards.ts'
import { shopScoreOf } from './shop-score.ts'

/** Noon of a Wednesday in Turkey. */
const NOW = Date.parse('2027-03-10T09:00:00Z')
/**
 * Takes fractions and negative numbers too: `inDays(0.1)` is 2 hours and 24 minutes after `NOW`.
 */
const inDays = (days: number) => new Date(NOW + days * DAY_MS).toISOString()

/**
 * The changes are spread last, so a test can replace any default, the age of nine days included.
 */
function add(shop: Actor, productName: string, changes: Partial<Post> = {}): Post {
  const post = newPost({
    id: randomUUID(),
    productName,
    createdAt: inDays(-9),
    processedImage: '',
    ...changes,
  })
  addPost(shop.workspaceId, post, newDetails({ createdBy: shop.userId }))
  return post
}

const planned = (scheduledAt: string): Partial<Post> => ({ status: 'scheduled', scheduledAt })
const published = (publishedAt: string): Partial<Post> => ({ status: 'published', publishedAt })

// Turkey is three hours ahead of UTC, so this day runs from 21:00Z on the 9th to 21:00Z on the
// 10th. 20:30Z is 23:30 and still belongs to it, 22:30Z of the evening before is 01:30 and belongs
// too, and 21:00Z is already tomorrow's midnight.
test("the day is Turkey's, and holds what is planned or out, by the hour", () => {
  const shop = makeActor()
  add(shop, '23:30', { ...planned('2027-03-10T20:30:00.000Z'), approval: 'pending' })
  add(shop, '01:30', published('2027-03-09T22:30:00.000Z'))
  add(shop, 'tomorrow 00:00', planned('2027-03-10T21:00:00.000Z'))
  add(shop, 'only wished', { scheduledAt: inDays(0) })
  // Once a post is out, the time at which it went out decides, not the time that was planned.
  add(shop, 'out yesterday, planned for today', {
    ...published(inDays(-1)),
    scheduledAt: inDays(0),
  })
  add(shop, 'failed', { status: 'failed', scheduledAt: inDays(0) })
  add(makeActor(), "another shop's", planned(inDays(0)))
  // `toMatchObject` also compares the length of an array, so this proves that the other five posts
  // are absent.
  expect(todayBoardOf(shop, NOW).today).toMatchObject([
    { title: '01:30', approval: 'published' },
    { title: '23:30', approval: 'pending' },
  ])
  // The shop desk tells today's posts from the others by the same rule.
  const names = todayPosts(dashboardOf(shop, NOW).posts, NOW).map((post) => post.productName)
  expect(names).toEqual(['01:30', '23:30'])
})

test('a video counts as hidden until its owner opens it to everybody, at the platform itself', () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const { id, publishRefs } = makePublished(shop, { youtube: {} }, inDays(0))
  // The stored references say hidden throughout the test. What changes is the privacy of the copy
  // at the sandbox platform, so the second answer can be false only if the platform's word
  // outweighs the stored one.
  updatePost(workspaceId, id, { publishRefs: publishRefs.map((ref) => ({ ...ref, hidden: true })) })
  const copy = copiesOf(shop)[0]!
  const isHiddenAs = (privacy: string) => {
    copies.put(workspaceId, copy.id, { ...copy, video: { bytes: 50, privacy } })
    return todayBoardOf(shop, NOW).today.map(({ isHidden }) => isHidden)
  }
  expect(['private', 'public'].map(isHiddenAs)).toEqual([[true], [false]])
})

// Three of the five posts are pending. The plain draft was never sent for approval, and the one
// with `changes` is back with its sender, so neither is counted. The planned ones lead by their
// time, and the one without a time follows.
test('on both boards the queue is what the badge counts, the most urgent first', () => {
  const shop = makeActor()
  add(shop, 'no time', { approval: 'pending' })
  add(shop, 'later', { ...planned(inDays(3)), approval: 'pending' })
  add(shop, 'soon', { ...planned(inDays(1)), approval: 'pending' })
  add(shop, 'plain draft')
  add(shop, 'sent back', { approval: 'changes' })
  const { approvals } = todayBoardOf(shop, NOW)
  expect(approvals).toMatchObject([
    { title: 'soon', shown: { plannedFor: inDays(1) } },
    { title: 'later' },
    { title: 'no time', at: '' },
  ])
  expect(dashboardOf(shop, NOW).approvals).toEqual(approvals)
  expect(countAwaitingApproval(shop.workspaceId)).toBe(3)
})

test('on both boards an approved post stands until it is planned or out', () => {
  const shop = makeActor()
  const { id } = add(shop, 'Simit', { status: 'approved', approval: 'approved', scheduledAt: inDays(1) })
  const named = () => [todayBoardOf(shop, NOW), dashboardOf(shop, NOW)].map(({ approved }) => approved)
  expect(named()).toEqual(Array(2).fill([expect.objectContaining({ id, title: 'Simit' })]))
  // Both changes replace `status` and leave `approval` at `approved`. The list must therefore go
  // by the status, or the post would stay in it for good.
  for (const changes of [planned(inDays(1)), published(inDays(0))]) {
    updatePost(shop.workspaceId, id, changes)
    expect(named()).toEqual([[], []])
  }
})

// Each of these posts carries a date, yet none has the status `scheduled`, the one for which the
// board shows a time.
test.for<[string, Partial<Post>]>([
  ['a draft with a wished time', { scheduledAt: inDays(1) }],
  ['a plan that failed', { status: 'failed', scheduledAt: inDays(-1) }],
  ['a post that is out, and is to go to another account', published(inDays(-1))],
])('%s waits without a time, since an approval does not send it', ([, changes]) => {
  const shop = makeActor()
  add(shop, 'Simit', { ...changes, approval: 'pending' })
  expect(todayBoardOf(shop, NOW).approvals).toMatchObject([{ at: '' }])
})

test('the guide ticks what the records show, and a plan stays ticked once it went out', () => {
  const shop = makeActor()
  const ticked = () =>
    Object.entries(todayBoardOf(shop, NOW).setup).flatMap(([key, done]) => (done ? key : []))
  updateAccount(shop.userId, { businessName: 'Taş Fırın', location: 'Kadıköy' })
  // A connection without `oauth` does not count as connected, and a name and a place without a
  // sector, a bio or topics do not complete the business details. Hence nothing is ticked yet.
  link(shop, 'instagram', { oauth: false })
  expect(ticked()).toEqual([])

  updateShopSettings(shop.workspaceId, { sector: 'food' })
  link(shop, 'instagram')
  // The post has a wished time but is still a draft, so it ticks `firstPost` and not `scheduled`.
  const post = add(shop, 'Simit', { scheduledAt: inDays(-1) })
  expect(ticked()).toEqual(['businessName', 'connected', 'firstPost'])

  // The update leaves `scheduledAt` in place, and a published post that has one counts as planned.
  updatePost(shop.workspaceId, post.id, published(inDays(-1)))
  expect(ticked()).toContain('scheduled')
})

test('the new product is the newest card that has no post and can be sold', () => {
  const shop = makeActor()
  saveCards(shop.workspaceId, [
    { name: 'Tükenen', stockCount: 0 },
    { name: 'Islak kek' },
    { name: 'Kupa', priceTl: 250, sku: 'K1' },
  ])
  // The name differs from the card's in its letter case, with the Turkish dotless ı, and must
  // still find the card. With the first card out of stock, only Kupa is left to offer.
  add(shop, 'ıslak KEK')
  expect(todayBoardOf(shop).newProduct).toMatchObject({ name: 'Kupa', priceTl: 250 })
  add(shop, 'Kupa')
  // The same `sku` makes this a new name for the existing card, not a second card. The post under
  // the old name must still count as its post, so nothing remains to offer.
  saveCards(shop.workspaceId, [{ name: 'Büyük kupa', sku: 'K1' }])
  expect(todayBoardOf(shop).newProduct, 'under its new name').toBeNull()
})

test("the dashboard holds today's posts, however old, and the six newest others", () => {
  const shop = makeActor()
  // Made 90 days ago, this post would be the last of all by age. Its planned time, later on the
  // same day, is what puts it first.
  add(shop, 'today', { ...planned(inDays(0.1)), createdAt: inDays(-90) })
  // This is the newest post, so it would take one of the six places if rejected posts were not
  // left out beforehand.
  add(shop, 'rejected', { status: 'rejected', createdAt: inDays(0) })
  for (let age = 1; age <= 8; age++)
    add(shop, `${age}`, { ...published(inDays(-age)), createdAt: inDays(-age) })
  const { posts, stats } = dashboardOf(shop, NOW)
  // Of the eight published posts, 7 and 8 fall outside the six newest, while the figures below
  // still count all eight.
  expect(posts.map(({ productName }) => productName)).toEqual(['today', '1', '2', '3', '4', '5', '6'])
  expect(stats).toEqual({ published: 8, scheduled: 1 })
})

test('each part of the score that is not full gives a task, which has its English', async () => {
  await loadEnglishMessages()
  const shop = makeActor()
  // A new shop earns nothing in any part, so each part must give its own task.
  const empty = shopScoreOf(shop, NOW)
  expect(empty).toMatchObject({ score: 0, lastWeek: null })
  expect(empty.parts.reduce((sum, { max }) => sum + max, 0)).toBe(100)
  expect(empty.tasks).toHaveLength(empty.parts.length)
  // A member keeps the tasks for posts, plan and messages. Those for connections and bio both turn
  // into the one sentence that points to the owner, and it appears once.
  const { tasks } = shopScoreOf(makeMember(shop), NOW)
  expect(tasks).toEqual([...empty.tasks.slice(0, 3), 'Kalanı işletme sahibinin işi.'])
  const all = [...empty.tasks, ...tasks]
  // The test takes a sentence that comes back unchanged as one without a translation, so the list
  // of such sentences must be empty.
  expect(all.filter((task) => translateServerMessage(task, true) === task)).toEqual([])
})

// These calls pass no `NOW`, because the messages are dated in hours before the real present.
// Three of the four people wrote within the week, at 4 points each: 20 - 3 * 4 = 8. The one from
// eight days ago costs nothing.
test('whoever waits for an answer costs the score a whole week, also when it is too late to answer', () => {
  const { shop, handle, write } = makeInbox()
  const messages = () => shopScoreOf(shop).parts.find(({ key }) => key === 'messages')!.got
  expect(messages()).toBe(20)
  for (const [name, days] of [
    ['Ali', 0],
    ['Can', 2],
    ['Ece', 6],
    ['Geçen hafta', 8],
  ] as const)
    write('Açık mısınız?', { name, hoursAgo: `${24 * days}` })
  expect(messages()).toBe(8)

  // An account that has to be connected again earns nothing for messages, whatever the inbox
  // holds. Another platform does not make up for it, even after Instagram is gone.
  link(shop, 'instagram', { handle, needsReconnect: true })
  expect(messages()).toBe(0)
  link(shop, 'x')
  disconnect(shop, 'instagram')
  expect(messages(), 'without the account that they write to').toBe(0)
})

test('a full week scores 100, and is remembered for one week', () => {
  const { shop } = makeShopWithBioPage()
  link(shop, 'instagram')
  link(shop, 'facebook')
  // Four posts would give 40 points, but the part stops at 30. With 20 for the plan, 20 for
  // messages, 20 for two accounts and 10 for the bio page, the sum is 100.
  for (const age of [1, 2, 3, 4]) add(shop, 'Simit', published(inDays(-age)))
  add(shop, 'Açma', planned(inDays(1)))
  expect(shopScoreOf(shop, NOW)).toMatchObject({ score: 100, tasks: [] })
  // A week later the posts are too old and the plan has gone by, which leaves 20 + 20 + 10 = 50.
  // This read also stores 50 under its own week.
  expect(shopScoreOf(shop, NOW + 7 * DAY_MS)).toMatchObject({ score: 50, lastWeek: 100 })
  // Three weeks on, the week before was never read, so it has no stored score and the answer is
  // null.
  expect(shopScoreOf(shop, NOW + 21 * DAY_MS).lastWeek).toBeNull()
})
