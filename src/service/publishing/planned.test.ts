/*
 * Runs plans from the request to the sandbox platforms, with the real job runner on a faked clock.
 * A test plans a post, moves the clock and lets the runner settle, then looks at three places: the
 * copies that arrived, the stored post and the notices. Stopping the runner while the clock moves
 * on plays a service that was off. The later tests are about posts that are held back because of
 * stock, price or a date in the text, and about what a person must have been shown to let them go
 * all the same.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { toDateTimeLocalValue } from '#locale/dates.ts'
import type { Shown } from '#posts/goes-out.ts'
import type { Post } from '#posts/post.ts'
import type { PostActionRequest } from '#posts/publish/requests.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { lastRun } from '#service/automation/runs.ts'
import { openJobs } from '#service/jobs/records.ts'
import { MAX_ATTEMPTS, startJobs, stopJobs } from '#service/jobs/runner.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { gridPreviewOf } from '#service/planning/grid.ts'
import { addDraft } from '#service/posts/drafts.ts'
import { setPostLocation } from '#service/posts/edit-post.ts'
import { addPost, requireDetails, requirePost, updatePost } from '#service/posts/posts.ts'
import { readPost } from '#service/posts/read-post.ts'
import { saveCards } from '#service/products/cards.ts'
import { stockAlerts } from '#service/products/stock-guard.ts'
import { publishCopy } from '#service/sandbox/platform.ts'
import { storeApprovalRule } from '#service/team/approval-rule.ts'
import { reviewPost } from '#service/team/review.ts'
import { dashboardOf, todayBoardOf } from '#service/today/boards.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { bringVideo, copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { begin, followUpJob } from './deliver.ts'
import { postAction } from './inputs.ts'
import { plannedPostJob } from './planned.ts'
import { applyPostAction } from './post-actions.ts'
import { publishPostNow } from './publish.ts'
import { releasePost } from './release-post.ts'
import { shareRingJob } from './share-result.ts'
import { prepareSubmission } from './submission.ts'

const MINUTE = 60_000
/**
 * Counts from the faked clock at the moment of the call, so the same call gives another time once
 * a test has moved on.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString()
const pass = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * MINUTE)
const start = () => startJobs([plannedPostJob, followUpJob, shareRingJob])

/** Stopping waits for the jobs that are running. */
async function passAndSettle(minutes: number): Promise<void> {
  // Moving the clock starts what is due, but its work may still be under way afterwards. Stopping
  // waits for it, and the new start leaves a runner for the next step of the test.
  await pass(minutes)
  await stopJobs()
  start()
}

/**
 * Ten minutes ahead unless told otherwise. `changes` comes last, so it can replace the time as
 * well as add texts, platforms or `shown`.
 */
function plan(shop: Actor, post: Post, changes: Partial<PostActionRequest> = {}) {
  return applyPostAction(shop, { id: post.id, action: 'schedule', scheduledAt: inMinutes(10), ...changes })
}

/** What the post's page has told by now of what no longer holds. */
function toldOf({ workspaceId }: Actor, post: Post): Shown {
  const { heldBy, heldWords } = readPost(workspaceId, post.id)
  return { heldBy, heldWords }
}

/**
 * Plans like somebody who has the post's page before them: what the page tells at this moment goes
 * along as `shown`. Plain `plan` sends no `shown`, like a page that has told nothing.
 */
const planAsShown = (actor: Actor, post: Post, changes: Partial<PostActionRequest> = {}) =>
  plan(actor, post, { shown: toldOf(actor, post), ...changes })

const stored = (shop: Actor, post: Post) => requirePost(shop.workspaceId, post.id)

beforeEach(() => {
  // Timeouts and the date are faked and nothing else, so other asynchronous work goes on in real
  // time while the clock stands still.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  // This is 12:00 in Turkey, three hours ahead of UTC. A plan with the default time is therefore
  // due at 12:10, which is the time that the notices below name.
  vi.setSystemTime('2027-03-01T09:00:00Z')
  start()
})

afterEach(async () => {
  // The runner stops first, so that no job is still at work while the records are cleared and the
  // real clock returns.
  await stopJobs()
  // The next test's plans would have to wait for these.
  for (const { owner, value } of openJobs.everyone()) openJobs.remove(owner, value.id)
  vi.useRealTimers()
})

test('goes out at its minute, Turkish time, with the texts and targets of the plan, and says so', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['instagram', 'x'] })
  // The first plan brings caption and platforms, the second a new time and nothing else. What goes
  // out must still have the texts and the one platform of the first.
  plan(shop, post, { caption: 'Öğlen simidi', platforms: ['x'] })
  // Has no zone and is read as Turkish time: 12:30 there is 09:30 UTC, half an hour after the
  // start.
  plan(shop, post, { scheduledAt: '2027-03-01T12:30' })
  // Stops 0.6 seconds before the minute. The 0.02 minutes further down are 1.2 seconds and lead
  // just past it, so a plan that runs too early or too late shows up.
  await passAndSettle(29.99)
  expect(stored(shop, post)).toMatchObject({ status: 'scheduled', scheduledAt: '2027-03-01T09:30:00.000Z' })

  await passAndSettle(0.02)
  expect(copiesOf(shop)).toMatchObject([{ platform: 'x', text: 'Öğlen simidi\n\n#simit' }])
  expect(stored(shop, post).status).toBe('published')
  expect(listNotifications(shop).items).toMatchObject([
    { title: 'Planlı paylaşım yayınlandı', severity: 'info' },
  ])
})

test('after a stop it goes out at once, and says that it was late', async () => {
  const { shop, post } = await makeShopWithPost()
  plan(shop, post)
  await stopJobs()
  // Due after 10 minutes and found after 90, so it is 80 minutes late. That is within the three
  // hours after which a plan counts as missed.
  await pass(90)
  start()
  await passAndSettle(0)
  // One more hour shows that the late plan is neither sent nor told a second time.
  await passAndSettle(60)

  expect(copiesOf(shop)).toHaveLength(1)
  expect(listNotifications(shop).items).toMatchObject([
    { title: 'Planlı paylaşım geç yayınlandı', body: expect.stringMatching(/Instagram.*12:10/) },
  ])
})

/** The service was off for so long, and whoever looks now sees what became of it. */
async function passWithoutPower(minutes: number): Promise<void> {
  await stopJobs()
  await pass(minutes)
  start()
  await passAndSettle(1)
}

// The service is off for two days and 90 minutes. “Gece simidi” was due after two days, so it is
// about 90 minutes late and still goes out. The other four plans are about two days late and count
// as missed. One of them had already reached X by hand, so it stays published and lacks Instagram.
test('a plan that is missed by more than three hours waits as a draft, and one notice tells of all', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['instagram', 'x'] })
  const member = makeMember(shop)
  // Copies the shop's post under a new id, which is the product name, so that each copy can be
  // told apart in links and notices. The post that it copies is itself not planned.
  const addPlan = (productName: string, minutes: number, planner = shop) => {
    const added = { ...post, id: productName, productName }
    addPost(shop.workspaceId, added, requireDetails(shop.workspaceId, post.id))
    plan(planner, added, { scheduledAt: inMinutes(minutes) })
    return added
  }
  const evening = addPlan('Akşam böreği', 10)
  const halfSent = addPlan('Açma', 20, member)
  await publishPostNow(shop, { id: halfSent.id, platforms: ['x'] })
  const others = ['Poğaça', 'Çörek'].map((name) => addPlan(name, 30))
  const recent = addPlan('Gece simidi', 2 * 24 * 60)
  await passWithoutPower(2 * 24 * 60 + 90)

  // Sorted, so that the check does not depend on the order in which the copies were sent.
  const copies = copiesOf(shop).map(({ platform, title }) => `${platform} ${title}`)
  expect(copies.sort()).toEqual(['instagram Gece simidi', 'x Açma', 'x Gece simidi'])
  expect(stored(shop, recent).status).toBe('published')
  const missedAt = '2027-03-01T09:10:00.000Z'
  // The planned time moves from `scheduledAt` to `missedAt`: the post is a draft again, yet it is
  // still known when it should have gone out.
  expect(stored(shop, evening)).toMatchObject({ status: 'review', scheduledAt: null, missedAt })
  expect(stored(shop, halfSent)).toMatchObject({
    status: 'published',
    publishedAt: '2027-03-01T09:00:00.000Z',
    missedAt: '2027-03-01T09:20:00.000Z',
  })

  const told = (person: Actor) =>
    listNotifications(person).items.filter(({ title }) => title.includes('hizmet çalışmıyordu'))
  // “Açma” leads although “Akşam böreği” was due earlier, because it is half sent. The third name
  // is left open, since two posts share 12:30. Four missed posts less the three that are named
  // leave one in the count.
  expect(told(shop)).toMatchObject([
    {
      body: expect.stringMatching(
        /^“Açma” 1 Mar 12:20 \(Instagram eksik\), “Akşam böreği” 1 Mar 12:10, “.*” 1 Mar 12:30 ve 1 gönderi daha\./,
      ),
      url: expect.stringContaining('/posts?filtre=drafts'),
    },
  ])
  // The member planned “Açma” alone and hears of nothing else. With no drafts to list, the link
  // leads to the post itself; the path holds its id in URL encoding.
  expect(told(member)).toMatchObject([{ url: expect.stringContaining('/posts/A%C3%A7ma') }])

  // Planning a missed post again clears `missedAt`, and leaves the other drafts as they are.
  plan(shop, evening)
  await passAndSettle(10)
  expect(stored(shop, evening)).toMatchObject({ status: 'published', missedAt: null })
  expect(others.map((one) => stored(shop, one).status)).toEqual(['review', 'review'])
})

test('one that nobody had approved by then lapses for that reason, however long the service was off', async () => {
  const { shop, post } = await makeShopWithPost()
  storeApprovalRule(shop.workspaceId, true)
  // With the approval rule on, a member's plan waits for the owner. Nobody answers, so the missing
  // approval is the reason that is told, and `missedAt` stays empty although the service was off
  // for two days.
  plan(makeMember(shop), post)
  await passWithoutPower(2 * 24 * 60)
  expect(stored(shop, post)).toMatchObject({ status: 'review', approval: 'pending', missedAt: null })
  expect(listNotifications(shop).items[0]?.title).toContain('onay beklerken saati geçti')
})

test('an approval ends with the time that it was for, where that was missed', async () => {
  const { shop, post } = await makeShopWithPost()
  const member = makeMember(shop)
  storeApprovalRule(shop.workspaceId, true)
  plan(member, post)
  reviewPost(shop, { postId: post.id, approve: true })
  await passWithoutPower(2 * 24 * 60)
  // The approval was for the time that was missed. If it outlived that time, the member could send
  // the post now without asking; instead the request waits for approval again.
  expect(await publishPostNow(member, { id: post.id })).toMatchObject({ awaitsApproval: true })
  expect(copiesOf(shop)).toEqual([])
})

test('a plan that was cut off right after its post went out makes no draft of it, though it has sold out', async () => {
  const { shop, post } = await makeShopWithPost()
  plan(shop, post)
  // Taken before the job runs, so that the same record can be put back after the post has gone
  // out. That plays a stop between the sending and the end of the job.
  const [job] = openJobs.list(shop.workspaceId)
  await passAndSettle(10)
  // A second run that checked the stock first would take the post for sold out and make it a
  // draft. It has to notice that the post is already out.
  saveCards(shop.workspaceId, [{ name: 'Simit', stockCount: 0 }])
  openJobs.put(shop.workspaceId, job!.id, job!)
  await passAndSettle(1)
  expect(stored(shop, post).status).toBe('published')
})

test.for([
  { arrived: true, status: 'published', title: 'Planlı paylaşım yayınlandı' },
  { arrived: false, status: 'review', title: 'Paylaşılmadı: planlanan saatte hizmet çalışmıyordu' },
])(
  'what was on its way when the power went is not sent days later (arrived: $arrived)',
  async ({ arrived, status, title }) => {
    const { shop, post } = await makeShopWithPost()
    plan(shop, post)
    await stopJobs()
    await pass(10)
    const slot = { workspaceId: shop.workspaceId, postId: post.id, platform: 'instagram' } as const
    // Opens the sending by hand while the runner is off, as if the power had gone in the middle of
    // it. Where `arrived` is true the platform has the copy, but nothing here has recorded the
    // answer.
    const { submission } = begin(slot, { key: 'cut off', submission: prepareSubmission(slot) })
    if (arrived) await publishCopy(shop.workspaceId, submission)
    await passWithoutPower(2 * 24 * 60)
    // `Number(arrived)` is the count of copies: one that arrived is recognised and not sent again,
    // and one that did not arrive is not sent two days late.
    expect([copiesOf(shop).length, stored(shop, post).status]).toEqual([Number(arrived), status])
    expect(listNotifications(shop).items).toMatchObject([{ title }])
  },
)

// X still takes its copy in the first case, so the post is published with a part lacking. In the
// second, LinkedIn was the one target and nothing is out, so it has failed.
test.for([
  { targets: ['linkedin', 'x'], status: 'published', title: 'Planlı paylaşım eksik yayınlandı' },
  { targets: ['linkedin'], status: 'failed', title: 'Planlı paylaşım yayınlanamadı' },
] as const)(
  'a refusal leaves it $status, and is told to owner and planner',
  async ({ targets, status, title }) => {
    const { shop, post } = await makeShopWithPost({ targets: [...targets] }, { shareDesk: 'tarvik' })
    const member = makeMember(shop)
    plan(member, post)
    // The link runs out after 5 minutes and the plan is due after 10, so the refusal comes when
    // the post is sent and not when it is planned.
    link(shop, 'linkedin', { tokenExpiresAt: inMinutes(5) })
    await passAndSettle(10)

    expect(stored(shop, post).status).toBe(status)
    for (const person of [shop, member]) {
      expect(listNotifications(person).items.filter((told) => told.title === title)).toMatchObject([
        {
          severity: 'critical',
          body: expect.stringContaining('LinkedIn bağlantısının süresi doldu'),
          url: expect.stringMatching(`ardena.*/posts/${post.id}`),
        },
      ])
    }
  },
)

test('a plan that is given up fails, and a planner who has left the team hears nothing of it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { shop, post } = await makeShopWithPost()
  const member = makeMember(shop)
  plan(member, post)
  // Leaves the team after planning and before the job ends, so the planner has to be checked
  // against the team at the time of the notice.
  updateAccount(member.userId, { memberOf: null })
  // With its attempts used up beforehand, the job is given up when it comes due, without a
  // platform that has to fail again and again.
  for (const job of openJobs.list(shop.workspaceId))
    openJobs.put(job.owner, job.id, { ...job, attempts: MAX_ATTEMPTS })
  await passAndSettle(10)

  expect([stored(shop, post).status, copiesOf(shop)]).toEqual(['failed', []])
  expect(listNotifications(shop).items).toMatchObject([{ body: expect.stringContaining('tamamlanamadı') }])
  expect(listNotifications(member).items).toEqual([])
})

test('published by hand to some of its targets it stays planned, and the plan sends the rest, also once it has sold out', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['instagram', 'x'] })
  plan(shop, post)
  await publishPostNow(shop, { id: post.id, platforms: ['x'] })
  // Comes after X already has the post. A post that is partly out is no longer held back for
  // stock, so `heldBy` stays null and Instagram still gets its copy.
  saveCards(shop.workspaceId, [{ name: 'Simit', stockCount: 0 }])
  expect(readPost(shop.workspaceId, post.id)).toMatchObject({ status: 'scheduled', heldBy: null })
  // Rejecting is refused as well, since a copy can already be seen on X.
  expect(() => applyPostAction(shop, { id: post.id, action: 'reject' })).toThrow('zaten yayınlandı')

  await passAndSettle(10)
  expect(copiesOf(shop)).toMatchObject([{ platform: 'instagram' }, { platform: 'x' }])
  expect(stored(shop, post).status).toBe('published')
})

test('a place that is picked while one account answers is the one that the others get', async () => {
  const moda = { location: 'Moda', locationPageId: '12345' }
  const { shop, post } = await makeShopWithPost({ targets: ['instagram', 'facebook'], ...moda })
  plan(shop, post)
  // Not awaited on purpose: the place has to change while Instagram is still answering. Instagram
  // keeps “Moda”, with which it was begun, and Facebook, which the plan sends later, gets
  // “Kadıköy”.
  const sending = publishPostNow(shop, { id: post.id, platforms: ['instagram'] })
  setPostLocation(shop, { id: post.id, location: 'Kadıköy', locationPageId: '67890' })
  await sending
  await passAndSettle(10)
  expect(copiesOf(shop)).toMatchObject([{ place: 'Kadıköy' }, { place: 'Moda' }])
})

test('published by hand to all its targets, it no longer carries the time that it did not wait for', async () => {
  const { shop, post } = await makeShopWithPost()
  plan(shop, post)
  await publishPostNow(shop, { id: post.id })
  // Passes the time of the old plan, to show that it sends no second copy and adds no notice of
  // its own.
  await passAndSettle(10)
  expect(stored(shop, post)).toMatchObject({ status: 'published', scheduledAt: null })
  expect([copiesOf(shop).length, listNotifications(shop).items]).toMatchObject([
    1,
    [{ title: 'Gönderin yayında' }],
  ])
})

test.for([
  ['cancel_schedule', 'review'],
  ['reject', 'rejected'],
] as const)('after %s nothing goes out', async ([action, status]) => {
  const { shop, post } = await makeShopWithPost()
  plan(shop, post)
  applyPostAction(shop, { id: post.id, action })
  // Twenty minutes lead well past the planned ten, so a job that was left behind would have sent
  // by now.
  await passAndSettle(20)
  expect(stored(shop, post)).toMatchObject({ status, scheduledAt: null })
  expect(copiesOf(shop)).toEqual([])
})

test('nor when the post was given up for deletion, or all of it went out before its time', async () => {
  const [deleted, early] = [await makeShopWithPost(), await makeShopWithPost()]
  for (const { shop, post } of [deleted, early]) plan(shop, post)
  releasePost(deleted.shop.workspaceId, deleted.post.id)
  await publishPostNow(early.shop, { id: early.post.id })
  // The planned time passes while the runner is off. What it catches up on after the start must
  // respect both the deletion and the copy that was sent by hand.
  await stopJobs()
  await pass(60)
  start()
  await passAndSettle(0)
  expect([copiesOf(deleted.shop).length, copiesOf(early.shop).length]).toEqual([0, 1])
  expect(listNotifications(early.shop).items).toMatchObject([{ title: 'Gönderin yayında' }])
})

test.each<[string, (shop: Actor, post: Post) => unknown]>([
  ['is cancelled', (shop, { id }) => applyPostAction(shop, { id, action: 'cancel_schedule' })],
  ['finds the machine asleep for hours', () => vi.setSystemTime(inMinutes(4 * 60))],
])('a plan that %s while it runs sends no more, and the post is not called a draft', async (_, happen) => {
  const { shop, post } = await makeShopWithPost({ targets: ['instagram', 'x'] })
  plan(shop, post)
  // The synchronous call starts the job but gives its promises no chance to go on. `happen`
  // therefore strikes while the first platform is being served, and the plan must look again
  // before it turns to the second.
  vi.advanceTimersByTime(10 * MINUTE)
  happen(shop, post)
  await passAndSettle(1)
  expect(copiesOf(shop)).toMatchObject([{ platform: 'instagram' }])
  // Instagram has its copy, so the post counts as published although X was left out. As a draft it
  // could be sent to Instagram once more.
  expect(stored(shop, post).status).toBe('published')
})

// The changes are functions, so that their times are worked out on the test's faked clock and not
// when this table is built. The present minute is refused like a past one. A year of five digits
// is a valid date for JavaScript, and is refused all the same.
test.for<[string, Partial<Post>, () => Partial<PostActionRequest>, string]>([
  ['a past time', {}, () => ({ scheduledAt: inMinutes(-1) }), 'Bu saat geçti'],
  ['this very minute', {}, () => ({ scheduledAt: toDateTimeLocalValue(Date.now()) }), 'Bu saat geçti'],
  ['a year of five digits', {}, () => ({ scheduledAt: '+020270-01-01T10:00:00Z' }), 'tarihini'],
  ['no time', {}, () => ({ scheduledAt: 'yarın' }), 'tarihini'],
  ['a caption over the limit', {}, () => ({ caption: 'a'.repeat(3000) }), '2200 karakter'],
  ['a photo for TikTok', {}, () => ({ platforms: ['tiktok'] }), 'yalnız video'],
  ['a video without its file', { mediaKind: 'video' }, () => ({}), 'Video dosyası yüklenmemiş'],
  ['a rejected post', { status: 'rejected' }, () => ({}), 'planlanamaz'],
  ['a published post', { status: 'published' }, () => ({}), 'zaten yayınlandı'],
])('planning %s is refused and changes nothing', async ([, given, changes, words]) => {
  const { shop, post } = await makeShopWithPost(given)
  expect(() => plan(shop, post, changes())).toThrow(words)
  await passAndSettle(20)
  // Compares the whole post, so a refused plan may not leave even a part of its changes behind,
  // such as the caption that was too long.
  expect(stored(shop, post)).toEqual(post)
  expect(copiesOf(shop)).toEqual([])
})

test('a planned video goes out from its stored file, seen by its owner only', async () => {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video', targets: ['tiktok', 'youtube'] })
  // The file has to be there before the plan, because a video without one cannot be planned.
  await bringVideo(shop, post.id, 500)
  plan(shop, post)
  await passAndSettle(10)
  expect(copiesOf(shop).map((copy) => copy.video)).toMatchObject([
    { bytes: 500, privacy: 'SELF_ONLY' },
    { bytes: 500, privacy: 'private' },
  ])
  const [told] = listNotifications(shop).items
  expect(told).toMatchObject({
    title: 'Planlı video gizli yüklendi',
    body: expect.stringContaining('Studio'),
  })
  // The upload worked but nobody else can see it, so the notice must not call it live.
  expect(told?.body).not.toContain('Yayında')
})

// Both names have to find the card “Simit”: one is in Turkish capitals, the other carries a price.
test.each(['SİMİT', 'Simit 15 TL'])(
  'a sold-out %s is a draft again and an alert until it is planned anew',
  async (productName) => {
    const { shop, post } = await makeShopWithPost({ productName })
    saveCards(shop.workspaceId, [{ name: 'Simit', stockCount: 0 }])
    plan(shop, post)
    // The page of the post, the board of today and the grid each say on their own why a post is
    // held. They have to agree before the time comes.
    const shown = [
      readPost(shop.workspaceId, post.id),
      ...todayBoardOf(shop).today,
      ...gridPreviewOf(shop.workspaceId).planned,
    ]
    expect(shown.map(({ heldBy }) => heldBy)).toEqual(['soldOut', 'soldOut', 'soldOut'])
    await passAndSettle(10)

    expect(copiesOf(shop)).toEqual([])
    expect(stored(shop, post)).toMatchObject({ status: 'review', scheduledAt: null })
    expect(listNotifications(shop).items).toMatchObject([{ title: 'Planlı paylaşım atlandı, stok yok' }])
    const skipped = { id: post.id, productName }
    expect(stockAlerts(shop.workspaceId)).toMatchObject({
      soldOut: ['Simit'],
      correctable: [{ name: 'Simit' }],
      skipped: [{ ...skipped, isBack: false }],
    })

    // The post was skipped on 1 March, so by 8 March at 10:00 a week is over and it leaves the
    // list. The clock is then set back to go on with the same day.
    vi.setSystemTime('2027-03-08T10:00:00Z')
    expect(stockAlerts(shop.workspaceId).skipped, 'a week later').toEqual([])
    vi.setSystemTime('2027-03-01T10:00:00Z')

    // The new card has a colour that the first had not, and its stock still counts for the
    // product: the skipped post stays listed, now with `isBack`.
    saveCards(shop.workspaceId, [{ name: 'Simit', color: 'Tam buğday', stockCount: 5 }])
    expect(stockAlerts(shop.workspaceId)).toMatchObject({
      soldOut: [],
      skipped: [{ ...skipped, isBack: true }],
    })
    // A new plan takes the post off the list of skipped ones, before it has gone out.
    plan(shop, post)
    expect(stockAlerts(shop.workspaceId)).toMatchObject({ soldOut: [], skipped: [] })
    expect(readPost(shop.workspaceId, post.id).heldBy).toBeNull()
    await passAndSettle(10)
    expect(stored(shop, post).status).toBe('published')
  },
)

test('whoever says that a product has sold out, and knows it, plans that for its time', async () => {
  const { shop, post } = await makeShopWithPost({ caption: 'Tükendi, cuma geliyor!' })
  saveCards(shop.workspaceId, [{ name: 'Simit', stockCount: 0 }])
  const heldBy = () => readPost(shop.workspaceId, post.id).heldBy
  planAsShown(shop, post)
  // Having been told counts for that plan alone. Once it is cancelled, the next one has to ask
  // again.
  applyPostAction(shop, { id: post.id, action: 'cancel_schedule' })
  expect(heldBy(), 'asked about again').toBe('soldOut')
  plan(shop, post)
  expect(heldBy(), 'planned by a page that has not told of it').toBe('soldOut')
  planAsShown(shop, post)
  // By now the page has nothing left to tell, so `shown` names no reason. Moving the plan must not
  // lose what was accepted with the call before.
  planAsShown(shop, post, { scheduledAt: inMinutes(20) })
  expect(heldBy()).toBeNull()
  await passAndSettle(20)
  expect(stored(shop, post).status).toBe('published')
})

test('who lets a sold-out product’s post go hears of its old price next', async () => {
  const { shop, post } = await makeShopWithPost({ caption: 'Tükendi, cuma yine 20 TL' })
  saveCards(shop.workspaceId, [{ name: 'Simit', priceTl: 20 }])
  plan(shop, post)
  await pass(1)
  // Both reasons apply at once: no stock, and a text that still says 20 TL where the card says 25.
  // Stock is told first, and accepting it must not silently accept the price.
  saveCards(shop.workspaceId, [{ name: 'Simit', priceTl: 25, stockCount: 0 }])
  expect(readPost(shop.workspaceId, post.id).heldBy).toBe('soldOut')
  planAsShown(shop, post)
  expect(readPost(shop.workspaceId, post.id).heldBy).toBe('oldPrice')
})

// The old price counts with or without the dot for thousands, and even without “TL” after 5640. A
// text that names the new price beside the old one passes, and so does a 20 that counts kinds of
// simit.
test.each([
  [5640, 5720, 'Gramı 5.640 TL', 'review'],
  [5640, 5720, 'Gramı 5640, işçilik hariç', 'review'],
  [5640, 5720, 'Gramı 5.640 TL yerine 5.720 TL', 'published'],
  [20, 25, '20 çeşit simit', 'published'],
])('when its price went from %i to %i since, “%s” is then %s', async (before, now, caption, status) => {
  const { shop, post } = await makeShopWithPost({ productName: 'Ürün', caption })
  saveCards(shop.workspaceId, [{ name: 'Ürün', priceTl: before }])
  plan(shop, post)
  await pass(1)
  saveCards(shop.workspaceId, [{ name: 'Ürün', priceTl: now }])
  // In the calendar nobody reads it.
  planAsShown(shop, post, { isMove: true })
  // A move in the calendar leaves the post held although `shown` came with it, since no text was
  // read there. The same request without `isMove`, further down, lets it go.
  const heldBy = status === 'review' ? 'oldPrice' : null
  expect(readPost(shop.workspaceId, post.id).heldBy, 'told before its time').toBe(heldBy)
  await passAndSettle(10)
  expect(stored(shop, post).status).toBe(status)
  if (status === 'published') return

  expect(listNotifications(shop).items).toMatchObject([{ title: 'Planlı paylaşım atlandı, fiyat değişti' }])
  planAsShown(shop, post)
  await passAndSettle(10)
  expect(stored(shop, post).status, 'planned with the price in sight').toBe('published')
})

test('an offer that ends before its post goes out is told with the plan, and kept back', async () => {
  const { shop, post } = await makeShopWithPost({ caption: '3 Mart’a kadar %10 indirim' })
  // The last day still counts: at 18:00 on 3 March the offer holds. At noon on 4 March it is over,
  // and moving the post there is enough to have it held.
  plan(shop, post, { scheduledAt: '2027-03-03T18:00' })
  expect(readPost(shop.workspaceId, post.id).heldBy).toBeNull()
  plan(shop, post, { scheduledAt: '2027-03-04T12:00', isMove: true })
  expect(readPost(shop.workspaceId, post.id).heldBy).toBe('ended')
  await passAndSettle(4 * 24 * 60)
  expect(stored(shop, post).status).toBe('review')
  expect(listNotifications(shop).items).toMatchObject([
    {
      title: 'Planlı paylaşım atlandı, metindeki tarih geçti',
      body: 'Simit paylaşımında “3 Mart’a kadar” yazıyor. Doğruysa “Paylaş”a bas, değilse düzeltip yeniden planla.',
    },
  ])
})

test('who knows that a date or a price is meant so lets the post go as it is', async () => {
  const { shop, post } = await makeShopWithPost({
    caption: '2 Mart’a kadar 300 simit bizden! Son gün 2 Mart. Kasadan 20 TL çıktı.',
  })
  const heldBy = () => readPost(shop.workspaceId, post.id).heldBy
  saveCards(shop.workspaceId, [{ name: 'Simit', priceTl: 20 }])
  plan(shop, post, { scheduledAt: '2027-03-04T12:00' })
  await pass(1)
  saveCards(shop.workspaceId, [{ name: 'Simit', priceTl: 25 }])
  // One reason is told at a time, the price before the date, so it takes two plans to accept both.
  // The date stands in the text twice, in different words, and is accepted in one go.
  for (const why of ['oldPrice', 'ended'] as const) {
    expect(heldBy()).toBe(why)
    planAsShown(shop, post, { scheduledAt: '2027-03-04T12:00' })
  }
  expect(heldBy()).toBeNull()
  await passAndSettle(4 * 24 * 60)
  expect(stored(shop, post).status).toBe('published')
})

test('a page of the earlier release that stayed open lets a post go, too', async () => {
  const { shop, post } = await makeShopWithPost({ caption: '2 Mart’a kadar simit 20 TL' })
  plan(shop, post, { scheduledAt: '2027-03-04T12:00' })
  const request = { id: post.id, action: 'schedule', scheduledAt: '2027-03-04T12:00' } as const
  // The old page names a reason that is not the one holding the post, so nothing is accepted. With
  // `ended` in the next request the reason fits, and it is enough without the words from the text.
  applyPostAction(shop, postAction.parse({ ...request, evenIf: 'soldOut' }))
  expect(readPost(shop.workspaceId, post.id).heldBy, 'it has told of something else').toBe('ended')
  applyPostAction(shop, postAction.parse({ ...request, evenIf: 'ended' }))
  expect(readPost(shop.workspaceId, post.id).heldBy).toBeNull()
})

test.each<[string, (shop: Actor, post: Post) => void, string]>([
  ['again from its page', (shop, post) => planAsShown(shop, post), 'published'],
  ['while the page said nothing', (shop, post) => plan(shop, post, { shown: {} }), 'review'],
  [
    'with another date that has passed',
    (shop, post) => {
      // Read before the caption changes. What was shown is “1 Mart’a kadar” and the text now says
      // “Son gün 2 Mart”, so the reason is the same but the words are not, and the post is held.
      const shown = toldOf(shop, post)
      updatePost(shop.workspaceId, post.id, { caption: 'Son gün 2 Mart' })
      plan(shop, post, { shown })
    },
    'review',
  ],
  [
    'by a member, and approved with the date in sight',
    (shop, post) => {
      // The rule comes before the member's plan, so that the plan waits. The owner then approves
      // with what the board has shown, and not with what the member saw.
      storeApprovalRule(shop.workspaceId, true)
      planAsShown(makeMember(shop), post)
      reviewPost(shop, { postId: post.id, approve: true, shown: todayBoardOf(shop).approvals[0]!.shown })
    },
    'published',
  ],
])('a post that was skipped for its date and is planned %s', async (_, planAnew, status) => {
  const { shop, post } = await makeShopWithPost({ caption: '1 Mart’a kadar 300 simit bizden' })
  plan(shop, post, { scheduledAt: '2027-03-03T12:00' })
  await passAndSettle(3 * 24 * 60)
  // Three days lead to 4 March, past the planned noon of 3 March, so the post has been skipped for
  // its date before any row plans it anew.
  expect(stored(shop, post).status).toBe('review')
  planAnew(shop, post)
  await passAndSettle(10)
  expect(stored(shop, post).status).toBe(status)
})

test('what did not go out at its time stands on both boards for a week, until somebody goes on with it', async () => {
  const { shop, post } = await makeShopWithPost({ caption: '1 Mart’a kadar 300 simit bizden' })
  const member = makeMember(shop)
  plan(shop, post, { scheduledAt: '2027-03-03T12:00' })
  await passAndSettle(3 * 24 * 60)
  const line = {
    id: post.id,
    at: '2027-03-03T09:00:00.000Z',
    heldBy: 'ended',
    heldWords: '1 Mart’a kadar',
    isMissed: false,
    asksOwner: false,
  }
  const lines = (actor = shop) => [todayBoardOf(actor).unsent, dashboardOf(actor).unsent]
  expect(lines()).toMatchObject([[line], [line]])
  expect(lastRun(shop.workspaceId, 'stock_guard')?.itemsCount, 'nothing had sold out').toBe(0)
  storeApprovalRule(shop.workspaceId, true)
  // The same line asks a member to turn to the owner, because with the rule on a member's plan
  // needs approval.
  expect(lines(member)).toMatchObject([[{ ...line, asksOwner: true }], [{ asksOwner: true }]])

  // Stopped before the new plan, which is due ten minutes later on 4 March. When the runner starts
  // again on 5 March it is about a day late, so the line returns as missed.
  await stopJobs()
  plan(shop, post)
  expect(lines()).toEqual([[], []])
  vi.setSystemTime('2027-03-05T10:00:00Z')
  start()
  await passAndSettle(1)
  expect(lines()).toMatchObject([[{ id: post.id, isMissed: true }], [{}]])
  // A week and two minutes after the service came back at 10:00 on 5 March, both boards are empty
  // again.
  vi.setSystemTime('2027-03-12T10:02:00Z')
  expect(lines()).toEqual([[], []])
})

test('the owner sees that what a member has planned tells an old price, and may approve it so', async () => {
  const { shop, post } = await makeShopWithPost({ caption: 'Simit 20 TL' })
  const member = makeMember(shop)
  storeApprovalRule(shop.workspaceId, true)
  // Saving 20 and then 25 makes 20 a former price, which is what the caption names.
  for (const priceTl of [20, 25]) saveCards(shop.workspaceId, [{ name: 'Simit', priceTl }])
  planAsShown(member, post)
  const [waiting] = todayBoardOf(shop).approvals
  // The member has seen the old price and planned anyway, but that does not speak for the owner:
  // the reason and its words still show with the approval.
  expect(waiting).toMatchObject({ heldBy: 'oldPrice', heldWords: '20 TL' })
  reviewPost(shop, { postId: post.id, approve: true, shown: waiting!.shown })
  expect(readPost(shop.workspaceId, post.id).heldBy).toBeNull()
})

test('whoever approves or shares a draft sees that its text is older than the price', async () => {
  const { shop } = await makeShopWithPost()
  saveCards(shop.workspaceId, [{ name: 'Simit', priceTl: 20 }])
  saveCards(shop.workspaceId, [{ name: 'Simit', priceTl: 25 }])
  // The draft is a minute younger than the new price and still quotes the old one, so the age of
  // the post alone cannot clear its text.
  await pass(1)
  // Made from what Velko or an old post has said.
  const draft = addDraft(shop, { key: 'velko', title: 'Simit', caption: 'Simit 20 TL' })
  updatePost(shop.workspaceId, draft.id, { approval: 'pending' })
  const shown = [readPost(shop.workspaceId, draft.id), ...todayBoardOf(shop).approvals]
  expect(shown.map(({ heldBy }) => heldBy)).toEqual(['oldPrice', 'oldPrice'])
})

test('a price that is corrected for one platform alone holds the post back once more', async () => {
  const { shop, post } = await makeShopWithPost({ productName: 'Çeyrek', targets: ['instagram', 'x'] })
  const cost = (priceTl: number) => saveCards(shop.workspaceId, [{ name: 'Çeyrek', priceTl }])
  cost(9850)
  cost(9910)
  vi.setSystemTime(Date.now() + MINUTE)
  // Each platform has its own text here. The new price in the part for Instagram does not excuse
  // the old one in the part for X, whereas old and new side by side in one text would pass.
  plan(shop, post, { caption: 'Instagram\n9.910 TL\n\nX\n9.850 TL' })
  await passAndSettle(10)
  expect(stored(shop, post).status).toBe('review')

  // Carries no `shown`, so it goes out because neither part names the old price any more, and not
  // because somebody accepted it.
  plan(shop, post, { caption: 'Instagram\n9.910 TL\n\nX\n9.910 TL' })
  await passAndSettle(10)
  expect(stored(shop, post).status).toBe('published')
})
