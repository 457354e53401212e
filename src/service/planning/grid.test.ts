/*
 * Checks how `reorderPlannedPosts` hands the times of planned feed posts to one another: what
 * moves, what is refused, and what happens to approvals. The tests run on a fake clock that starts
 * at 09:00 UTC, which is noon in Turkey, and share a shop with three feed posts ten minutes apart.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Post } from '#posts/post.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { newDetails } from '#service/posts/new-post.ts'
import { addPost, requirePost } from '#service/posts/posts.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { plannedPostJob } from '#service/publishing/planned.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { shareRingJob } from '#service/publishing/share-result.ts'
import { storeApprovalRule } from '#service/team/approval-rule.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { copiesOf, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { gridPreviewOf, reorderPlannedPosts } from './grid.ts'

beforeEach(() => {
  // Only the timers named here and the date are faked; the other timing functions stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  vi.setSystemTime('2027-03-01T09:00:00Z')
})

afterEach(async () => {
  // Stops the jobs even when a test failed before its own `stopJobs`, and does so before the real
  // clock returns.
  await stopJobs()
  vi.useRealTimers()
})

/** Each post's id is its name too. */
async function shopWithPlans() {
  const { shop, post } = await makeShopWithPost()
  function plan(id: string, time: string, more: Partial<Post> = {}) {
    addPost(
      shop.workspaceId,
      { ...post, id, productName: id, ...more },
      newDetails({ createdBy: shop.userId }),
    )
    // The time has no zone and is taken as Turkish: 12:10 is stored as 09:10 UTC.
    applyPostAction(shop, { id, action: 'schedule', scheduledAt: `2027-03-01T${time}` })
  }
  plan('first', '12:10')
  plan('second', '12:20')
  plan('third', '12:30')
  // This story and the Facebook post below are scheduled too, but do not belong to the Instagram
  // feed, so `order()` names three posts.
  plan('story', '13:00', { igFormat: 'story' })
  plan('elsewhere', '13:00', { targets: ['facebook'] })
  return { shop, order: () => gridPreviewOf(shop.workspaceId).planned.map(({ id }) => id) }
}

test('posts that swap places go out at each other’s times', async () => {
  const { shop, order } = await shopWithPlans()
  expect(order()).toEqual(['third', 'second', 'first'])

  // The list runs from latest to earliest, so `first` takes 12:30 and `third` takes 12:10.
  // `second` keeps its place and is not touched.
  expect(reorderPlannedPosts(shop, ['first', 'second', 'third'])).toEqual({ ok: true })
  startJobs([plannedPostJob, followUpJob, shareRingJob])
  // Eleven minutes lead to 12:11, past the earliest time but short of 12:20, so a single post goes
  // out.
  await vi.advanceTimersByTimeAsync(11 * 60_000)
  await stopJobs()

  expect(copiesOf(shop).map(({ title }) => title)).toEqual(['third'])
  expect(requirePost(shop.workspaceId, 'first').scheduledAt).toBe('2027-03-01T09:30:00.000Z')
})

test('an order of other posts, or one that takes a minute that has come, changes nothing', async () => {
  const { shop, order } = await shopWithPlans()
  // The first list is too short. The other two have the right length but lack `second`, one
  // through a duplicate and one through a post outside the feed.
  for (const ids of [
    ['first', 'second'],
    ['first', 'first', 'third'],
    ['first', 'story', 'third'],
  ]) {
    expect(reorderPlannedPosts(shop, ids)).toEqual({ ok: false })
  }
  // Exactly the minute of the earliest post: a time equal to now already counts as come.
  vi.setSystemTime('2027-03-01T09:10:00Z')
  expect(reorderPlannedPosts(shop, ['first', 'second', 'third'])).toEqual({ ok: false })
  expect(order()).toEqual(['third', 'second', 'first'])
})

test('under the team’s rule a member’s swap waits, and the owner’s swap approves nothing', async () => {
  const { shop, order } = await shopWithPlans()
  storeApprovalRule(shop.workspaceId, true)
  const waiting = () => order().filter((id) => requirePost(shop.workspaceId, id).approval === 'pending')

  const member = makeMember(shop)
  const swap = () => reorderPlannedPosts(member, ['second', 'third', 'first'])
  // The second call finds the order already in place and moves nothing, yet gives the same answer.
  const [first, repeated] = [swap(), swap()]
  expect(first).toEqual({ ok: true, awaitsApproval: true })
  expect(repeated).toEqual(first)
  // `first` kept its place in the member's swap, so it does not wait.
  expect(waiting()).toEqual(['second', 'third'])

  // All three posts move here, the two waiting ones included.
  reorderPlannedPosts(shop, ['first', 'second', 'third'])
  expect(waiting()).toEqual(['second', 'third'])
})
