/*
 * Checks the list of posts that staff see as failed, waiting or planned, and the button that sends
 * failed ones again. The job runner is real but the clock is faked, so a plan comes due when
 * passAndSettle moves the time. Most tests begin with makeFailedPlan, which lets a scheduled post
 * meet an expired account, and then change one thing before calling requeueFailed. A requeued post
 * goes out or fails only in the next passAndSettle, so results are read after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Post } from '#posts/post.ts'
import { readConnectLog } from '#service/connections/connect-log.ts'
import { disconnect, linkAccount } from '#service/connections/connections.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { savePostText } from '#service/posts/edit-post.ts'
import { everyPost, removePost, requirePost } from '#service/posts/posts.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { plannedPostJob } from '#service/publishing/planned.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { shareRingJob } from '#service/publishing/share-result.ts'
import { storeApprovalRule } from '#service/team/approval-rule.ts'
import type { PublishQueueRow } from '#staff/queues/publish-queue-row.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { readPublishQueue, requeueFailed } from './publish-queue.ts'

const start = () => startJobs([plannedPostJob, followUpJob, shareRingJob])

/** Stopping waits for the jobs that are running. */
async function passAndSettle(ms: number): Promise<void> {
  // Moving the clock starts the jobs that are due, and stopping lets them finish. The runner is
  // then started again for the next step.
  await vi.advanceTimersByTimeAsync(ms)
  await stopJobs()
  start()
}

/** A plan that met an account whose permission had run out. */
async function makeFailedPlan() {
  const { shop, post } = await makeShopWithPost({ targets: ['x'] })
  const after = (ms: number) => new Date(Date.now() + ms).toISOString()
  // The permission ends after 30 seconds and the plan is due after 60, so scheduling meets a valid
  // account and publishing an expired one.
  link(shop, 'x', { tokenExpiresAt: after(30_000) })
  applyPostAction(shop, { id: post.id, action: 'schedule', scheduledAt: after(60_000) })
  await passAndSettle(60_000)
  return { shop, post }
}

beforeEach(() => {
  // Only these are faked, so other asynchronous work still moves while the clock stands.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  vi.setSystemTime('2027-03-01T09:00:00Z')
  start()
})

afterEach(async () => {
  await stopJobs()
  vi.useRealTimers()
  // The queue reads across all shops, so posts left here would show up in the next test.
  for (const { owner, id } of everyPost({})) removePost(owner, id)
})

test('a failed plan stands with its reason; reconnected and sent three times at once, it goes out once', async () => {
  const { shop, post } = await makeFailedPlan()
  expect(readPublishQueue(60)).toMatchObject([
    { id: post.id, status: 'failed', channel: 'x', lastError: expect.stringContaining('süresi doldu') },
  ])

  // An hour passes before the retry. The shop must still get no notice of a late post for it.
  await passAndSettle(3_600_000)
  linkAccount(shop.workspaceId, 'x', 'tasfirin')
  // The first call takes the post out of the failed ones, so the second, which asks for all, finds
  // nothing more to take.
  expect([requeueFailed(post.id), requeueFailed()]).toMatchObject([
    { requeuedCount: 1 },
    { requeuedCount: 0 },
  ])
  // The shop's own press runs against the requeued job, and exactly one copy may come of it.
  await Promise.all([publishPostNow(shop, { id: post.id }), passAndSettle(10)])

  expect([copiesOf(shop).length, readPublishQueue(60)]).toEqual([1, []])
  expect(JSON.stringify(listNotifications(shop))).not.toContain('geç yayınlandı')
  // The newest entry comes first: connected again, then the expiry that made the plan fail.
  expect(readConnectLog().map(({ detail }) => detail)).toEqual(['Bağlandı', 'Süresi doldu (access)'])
})

test('a post that fails again, even in the same instant, shows the new reason', async () => {
  const { shop, post } = await makeFailedPlan()
  const [before] = readPublishQueue(60)
  // The account is now gone instead of expired, so the second failure has another reason than the
  // first.
  disconnect(shop, 'x')
  requeueFailed(post.id)
  await passAndSettle(10)
  const [after] = readPublishQueue(60)
  expect(after?.status).toBe('failed')
  expect(after?.lastError).not.toBe(before?.lastError)
})

test('one press for all takes what was planned in the last three hours, also when an older one was just tried', async () => {
  const old = await makeFailedPlan()
  // The plan was due at 09:01. After three hours it is retried on its own and fails again, as the
  // account is still expired.
  await passAndSettle(3 * 3_600_000)
  requeueFailed(old.post.id)
  await passAndSettle(10)
  const { scheduledAt } = requirePost(old.shop.workspaceId, old.post.id)
  // A retry must not move the planned time, or an old post would count as recent in the press for
  // all.
  expect(scheduledAt, 'the time that its shop had set').toBe('2027-03-01T09:01:00.000Z')

  const fresh = await makeFailedPlan()
  expect(readPublishQueue(60).map(({ id }) => id)).toEqual([fresh.post.id, old.post.id])
  for (const { shop } of [old, fresh]) linkAccount(shop.workspaceId, 'x', shop.userId)
  // It is now 12:02, so the plan of 09:01 is just over three hours old. It is left and counted,
  // while the new one is taken.
  expect(requeueFailed()).toEqual({ requeuedCount: 1, leftCount: 1 })
  await passAndSettle(10)
  expect([old, fresh].map(({ shop }) => copiesOf(shop).length)).toEqual([0, 1])
})

test('what its shop has changed since the staff read their list is not sent before they read it again', async () => {
  const { shop, post } = await makeFailedPlan()
  // Sends back the content mark of each row as staff saw it, which lets requeueFailed tell whether
  // the post has changed since.
  const retry = (rows: PublishQueueRow[]) =>
    requeueFailed(post.id, Object.fromEntries(rows.map(({ id, content }) => [id, content!])))
  const rows = readPublishQueue(60)
  savePostText(shop, { ...post, caption: 'Simit 15 TL' })
  // The old rows no longer match the new caption and nothing is sent; rows read afresh match
  // again.
  expect(retry(rows)).toMatchObject({ requeuedCount: 0 })
  expect(retry(readPublishQueue(60))).toMatchObject({ requeuedCount: 1 })
})

test('what a member changed after the failure waits for the owner, and is not sent by the staff', async () => {
  const { shop, post } = await makeFailedPlan()
  // With the approval rule on, the member's edit turns the failed post into one that waits for the
  // owner.
  storeApprovalRule(shop.workspaceId, true)
  savePostText(makeMember(shop), { ...post, caption: 'Sahibin görmediği söz' })
  expect(readPublishQueue(60)).toMatchObject([{ status: 'pending_approval' }])
  // The waiting post is not among those left over either, since it no longer counts as failed.
  expect(requeueFailed()).toEqual({ requeuedCount: 0, leftCount: 0 })
})

test.each(['review', 'scheduled', 'published', 'rejected'] as const)(
  'a %s post is not requeued',
  async (status) => {
    const { shop, post } = await makeShopWithPost({ status })
    expect([requeueFailed(post.id), requeueFailed('')]).toMatchObject([
      { requeuedCount: 0 },
      { requeuedCount: 0 },
    ])
    // The whole post is compared, so a refused request must not leave a trace on it.
    expect(requirePost(shop.workspaceId, post.id)).toEqual(post)
  },
)

test('lists what failed, what waits and what is planned, each by time, and no caption', async () => {
  const posts: Partial<Post>[] = [
    { id: 'later', status: 'scheduled', scheduledAt: '2027-04-02T09:00:00.000Z' },
    { id: 'waiting', status: 'scheduled', approval: 'pending', scheduledAt: '2027-05-01T09:00:00.000Z' },
    { id: 'sooner', status: 'scheduled', scheduledAt: '2027-04-01T09:00:00.000Z' },
    { id: 'draft' },
    { id: 'failed', status: 'failed' },
  ]
  for (const post of posts) await makeShopWithPost(post)
  // The state comes before the time: "waiting" is due on 1 May and still stands before "sooner" on
  // 1 April. The draft is not listed.
  expect(readPublishQueue(1_000_000).map(({ id }) => id)).toEqual(['failed', 'waiting', 'sooner', 'later'])
  // The argument limits the number of rows, here to two of the four.
  expect(readPublishQueue(2)).toHaveLength(2)
  expect(JSON.stringify(readPublishQueue(60))).not.toContain('Simitler çıktı')
})
