/*
 * Exercises the figures end to end: published copies go in through the test kit, and post metrics,
 * boosts, Facebook insights and the monthly report are read back from the same stores. Each test
 * makes its own shops, so no state passes from one to the next. Many of the numbers sit right on a
 * boundary, such as the 1.2 ratio, the 28 days or midnight in Turkey, so a small shift in a rule
 * shows up here.
 */
import { expect, test } from 'vitest'
import { DAY_MS } from '#locale/dates.ts'
import { boostQuestionOf } from '#posts/boost/boost.ts'
import { addTaps } from '#service/bio/taps.ts'
import { monthlyAt } from '#service/jobs/times.ts'
import { profileInsightsOf } from '#service/planning/insights.ts'
import { removePost } from '#service/posts/posts.ts'
import { copies } from '#service/sandbox/copies.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { addComment, makePublished } from '#tests/kit/make-published.ts'
import { link } from '#tests/kit/make-shop.ts'
import { analyzeBoost, boostDrafts, boostJob } from './boost.ts'
import { facebookCommentsOf, facebookInsightsOf } from './facebook.ts'
import { monthlyReportOf } from './monthly-report.ts'
import { postMetricsOf } from './post-metrics.ts'

test('a post has the figures of its Instagram copy, else of the Facebook one, else none', () => {
  const shop = makeActor()
  const read = (id: string) => postMetricsOf(shop.workspaceId, id)
  const both = makePublished(shop, { facebook: { reach: 7 }, instagram: { reach: 200, likes: 9 } })

  // The Instagram copy wins although the Facebook one is named first. It is the shop's only
  // Instagram copy so far, so the baseline is its own rate: 9 / 200 = 0.045.
  expect(read(both.id)).toEqual({
    metrics: { reach: 200, likes: 9, comments: 0, saves: null, shares: null, views: null },
    baselineEngagementRate: 0.045,
  })
  expect(read(makePublished(shop, { facebook: { reach: 30 } }).id).metrics.reach).toBe(30)
  const onThreads = read(makePublished(shop, { threads: {} }).id)
  expect(onThreads.notice).toContain('Threads')
  // A post that is only on Threads has no figures to judge, so nothing but the shop's baseline is
  // left in the question.
  expect(boostQuestionOf(onThreads)).toEqual({ baseline: 0.045 })

  // Once a different account is connected, the copies made under the old handle no longer count,
  // neither for the post nor for the average.
  link(shop, 'instagram', { handle: 'another' })
  expect(read(both.id)).toMatchObject({ metrics: { reach: null }, baselineEngagementRate: null })
})

test('a copy that outlives its post keeps its figures, for its own shop only', () => {
  const shop = makeActor()
  const { id } = makePublished(shop, { instagram: { reach: 80 } })
  expect(() => postMetricsOf(makeActor().workspaceId, id)).toThrow('bulunamadı')

  removePost(shop.workspaceId, id)
  // With its post removed, the copy is listed under an id that postMetricsOf must also accept.
  const listed = profileInsightsOf(shop.workspaceId).posts![0]!.id

  expect(postMetricsOf(shop.workspaceId, listed).metrics.reach).toBe(80)
  expect(() => postMetricsOf(makeActor().workspaceId, listed)).toThrow('bulunamadı')
})

// In the first row 40 + 4 + 6 + 4 = 54 engagements give 0.054, exactly 1.2 times 0.045, which
// floating point may put a hair lower. In the second, 0.053 is only about 1.18 times. The last two
// lack a reach or a baseline.
test.each([
  [{ reach: 1000, likes: 40, comments: 4, saves: 6, shares: 4, baseline: 0.045 }, true],
  [{ reach: 1000, likes: 53, baseline: 0.045 }, false],
  [{ reach: 0, likes: 50, baseline: 0.045 }, false],
  [{ reach: 100, likes: 50 }, false],
])('a boost is suggested from 1.2 times the average on: %j', (question, eligible) => {
  expect(analyzeBoost(question, 'tr').eligible).toBe(eligible)
})

test('a boost is one paused draft, and only while the stored figures call for it', () => {
  const shop = makeActor()
  const { workspaceId } = shop
  // The rates are 0.02 and 0.2 with an average of 0.11, so the weak post stands at about 0.18
  // times and the strong one at about 1.8 times.
  const weak = makePublished(shop, { instagram: { reach: 100, likes: 2 } })
  const strong = makePublished(shop, { instagram: { reach: 100, likes: 20 } })
  const boost = (postId: string) => boostJob.run(makeJob(workspaceId, { postId }))

  // The campaign id is random, so equal answers prove that the second run reused the first draft.
  expect(boost(strong.id)).toEqual(boost(strong.id))
  expect(() => boost(weak.id)).toThrow('üstünde değil')
  expect(boostDrafts.list(workspaceId)).toMatchObject([{ postId: strong.id, budget: 150 }])

  // The draft exists by now, yet the job must still refuse when the stored figures drop.
  copies.update(workspaceId, strong.publishRefs[0]!.remoteId, (copy) => ({
    ...copy,
    figures: { reach: 100, likes: 0 },
  }))
  expect(() => boost(strong.id)).toThrow('üstünde değil')
})

test('the Page’s totals are those of 28 days, and its comments are its own shop’s', () => {
  const shop = makeActor()
  expect(facebookInsightsOf(shop)).toMatchObject({
    status: 'permission',
    note: expect.stringContaining('bağla'),
  })
  const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString()
  // At 29 days this copy lies outside the totals but still appears in the list of posts, which is
  // why two comment counts are expected below.
  makePublished(shop, { facebook: { reach: 900 } }, daysAgo(29))
  const post = makePublished(shop, { facebook: { reach: 50, views: 60, likes: 4 } }, daysAgo(27))
  const copyId = post.publishRefs[0]!.remoteId
  addComment(shop, copyId, 'Eline sağlık')

  const { totals, posts } = facebookInsightsOf(shop)
  // The 5 engagements are 4 likes and the 1 comment added above.
  expect(totals).toEqual({ reach: 50, views: 60, engagements: 5, newFollowers: null })
  expect(posts.map(({ comments }) => comments)).toEqual([1, 0])
  expect(facebookCommentsOf(shop, copyId).comments).toMatchObject([{ message: 'Eline sağlık' }])

  const other = makeActor()
  // The other shop gets a Page of its own, so the refusal comes from the copy and not from a
  // missing connection.
  link(other, 'facebook')
  expect(facebookCommentsOf(other, copyId)).toMatchObject({ ok: false, comments: [] })
  link(shop, 'facebook', { needsReconnect: true })
  expect(facebookInsightsOf(shop).status).toBe('reconnect')
})

test('the monthly report counts Turkish months', () => {
  const shop = makeActor()
  const { workspaceId } = shop
  // Half past midnight in Turkey, on Monday the 1st of March and on the 1st of April.
  const first = makePublished(shop, { instagram: { reach: 10 }, x: {} }, '2021-02-28T21:30:00.000Z')
  // Half an hour into April in Turkey, so its 999 must stay out of March.
  makePublished(shop, { instagram: { reach: 999 } }, '2021-03-31T21:30:00.000Z')
  // One minute before midnight on 28 February in Turkey, so it is the one post of the previous
  // month.
  makePublished(shop, { instagram: { reach: 999 } }, '2021-02-28T20:59:00.000Z')
  const best = makePublished(shop, { instagram: { reach: 70 } }, '2021-03-08T09:00:00.000Z')
  // An Instagram reach of 0 keeps this post out of the top posts, and its Facebook reach of 500
  // stays out of totalReach, which is 10 + 70 = 80.
  makePublished(shop, { instagram: { reach: 0 }, facebook: { reach: 500 } }, '2021-03-14T09:00:00.000Z')
  for (const day of ['2021-02-28', '2021-03-01', '2021-03-31', '2021-04-01'])
    addTaps(workspaceId, { day, kind: 'phone', source: 'qr', count: 1 })
  // It is 00:40 on 1 April in Turkey but still March in UTC, so the last full month is March only
  // by Turkish time.
  const now = Date.parse('2021-03-31T21:40:00Z')

  // Only the taps of 1 and 31 March count, hence 2. The best day is 0, Monday, as both 1 and 8
  // March 2021 were Mondays.
  expect(monthlyReportOf(workspaceId, false, now)).toMatchObject({
    month: '2021-03',
    published: 3,
    previousPublished: 1,
    bioClicks: { total: 2 },
    byPlatform: [
      { platform: 'instagram', count: 3 },
      { platform: 'facebook', count: 1 },
      { platform: 'x', count: 1 },
    ],
    totalReach: 80,
    bestDay: 0,
    topPosts: [{ id: best.id }, { id: first.id }],
  })
  expect(monthlyReportOf(workspaceId, true, now)).toMatchObject({ month: '2021-04', published: 1 })
})

// Nine in the morning in Turkey is 06:00 UTC. A moment exactly on the due time moves on to the
// next month, and 22:00 UTC on 31 December is already 1 January in Turkey.
test.each([
  ['2021-03-01T05:59:59Z', '2021-03-01T06:00:00.000Z'],
  ['2021-03-01T06:00:00Z', '2021-04-01T06:00:00.000Z'],
  ['2021-12-31T22:00:00Z', '2022-01-01T06:00:00.000Z'],
])('after %s the mail is next due at %s', (after, due) => {
  expect(monthlyAt(9)(new Date(after)).toISOString()).toBe(due)
})
