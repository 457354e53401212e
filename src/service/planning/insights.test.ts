/*
 * Checks what is worked out from an account's copies: profile figures, the best times to post and
 * the pinned tiles of the grid. Copies are mostly put straight into the sandbox store with chosen
 * dates and likes, so that the expected sums and rankings can be worked out by hand.
 */
import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { DAY_MS } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { updateShopSettings } from '#service/business/shop-profile.ts'
import { bestTimesOf, hoursByDay, likedTimesOf } from '#service/posts/best-hours.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { setFollowers } from '#service/sandbox/audience.ts'
import { copies, type Copy } from '#service/sandbox/copies.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { gridPreviewOf, togglePin } from './grid.ts'
import { profileInsightsOf } from './insights.ts'

function addCopy(
  { workspaceId }: Actor,
  publishedAt: string,
  likes: number,
  more: Partial<Copy> = {},
): string {
  const id = randomUUID()
  const figures = { reach: 100, likes }
  const copy = {
    id,
    reference: id,
    handle: 'tasfirin',
    title: '',
    text: '',
    pictureId: '',
    publishedAt,
    figures,
  }
  // `more` is spread last, so a test can replace the platform, the handle or the figures.
  return copies.put(workspaceId, id, { ...copy, platform: 'instagram', ...more }).id
}

/**
 * Month 2 is March, and 09:00 UTC is 12:00 in Turkey. 1 March 2021 was a Monday.
 */
const onDay = (day: number) => new Date(Date.UTC(2021, 2, day, 9)).toISOString()

test('the figures are those of the account’s twelve newest feed copies', async () => {
  const { shop, post } = await makeShopWithPost()
  const { workspaceId } = shop
  await publishPostNow(shop, { id: post.id })
  // With the post just published these make thirteen, so the copy of day 1 falls out and its 900
  // likes must not show.
  for (let day = 1; day <= 12; day++) addCopy(shop, onDay(day), day === 1 ? 900 : 5)
  // Newer than the dated feed copies and much liked, these would spoil the figures if a story,
  // another handle or another platform were counted.
  for (const other of [{ isStory: true }, { handle: 'earlier' }, { platform: 'facebook' as const }])
    addCopy(shop, onDay(20), 900, other)
  const account = { platform: 'instagram', handle: 'tasfirin' } as const
  setFollowers(workspaceId, account, 120, Date.now() - 30 * DAY_MS)
  setFollowers(workspaceId, account, 110, Date.now())

  const insights = profileInsightsOf(workspaceId)

  // Eleven copies with a reach of 100 make 1100, and their 55 likes are 5 percent of it. The post
  // just published adds nothing to either. Followers went from 120 to 110.
  expect(insights).toMatchObject({
    status: 'ok',
    instagramReach: 1100,
    instagramEngagementRate: 5,
    audience: { followerChange: -10 },
    peloraPublishedCount: 1,
  })
  expect(insights.posts?.map(({ id }) => (id.startsWith('ig_') ? 'ig' : id))).toEqual([
    post.id,
    ...Array<string>(11).fill('ig'),
  ])

  // The token ran out in 2021, so the account must be linked again. The count of published posts
  // is still given.
  link(shop, 'instagram', { tokenExpiresAt: onDay(1) })
  expect(profileInsightsOf(workspaceId)).toEqual({ status: 'reconnect', peloraPublishedCount: 1 })
  expect(likedTimesOf(workspaceId)).toEqual({ status: 'error' })
})

test('an account without a post has no reach yet, rather than a reach of nobody', () => {
  const shop = makeActor()
  link(shop, 'instagram')
  expect(profileInsightsOf(shop.workspaceId)).toMatchObject({ status: 'ok', instagramReach: undefined })
})

test('when to post: the weekdays and hours that were liked, from six counted posts on; before, the sector’s', () => {
  const shop = makeActor()
  const { workspaceId } = shop
  // The hours of the food sector, in their own order.
  const bySector = { times: [{ hour: 12 }, { hour: 18 }, { hour: 9 }], personal: false }
  updateShopSettings(workspaceId, { sector: 'food' })
  expect([likedTimesOf(workspaceId).status, bestTimesOf(workspaceId)]).toEqual(['no-instagram', bySector])
  link(shop, 'instagram')
  // Used most, but hardly liked.
  for (const day of [2, 9, 16]) addCopy(shop, onDay(day), 1)
  // Wednesdays without a like: they count towards the number of posts but never become a best
  // time.
  for (const day of [3, 10]) addCopy(shop, onDay(day), 0)
  expect(likedTimesOf(workspaceId).status).toBe('few-posts')
  // A sixth copy without figures is enough for the status `ok`, but `bestTimesOf` still answers
  // with the sector's hours.
  addCopy(shop, onDay(17), 0, { figures: undefined })
  expect([likedTimesOf(workspaceId).status, bestTimesOf(workspaceId)]).toEqual(['ok', bySector])

  // Sunday night in UTC is Monday in Turkey.
  addCopy(shop, '2021-03-07T21:30:00.000Z', 30)
  // 08:30 on the same Monday in Turkey.
  addCopy(shop, '2021-03-08T05:30:00.000Z', 20)
  // Weekday 0 is Monday. Its 20 likes at 8 come before the Tuesdays at 12, which have a mean of 1.
  const times = [
    { weekday: 0, hour: 8 },
    { weekday: 1, hour: 12 },
  ]
  const slots = [{ weekday: 0, hour: 0 }, ...times]
  // Three Tuesdays, two Wednesdays and two Mondays make seven; the copy without figures is left
  // out.
  expect(likedTimesOf(workspaceId).best).toMatchObject({ posts: 7, slots })
  // An hour of the night is offered to nobody.
  expect(bestTimesOf(workspaceId)).toEqual({ times, personal: true })
  // Monday and Tuesday each put their own liked hour first. Wednesday has none, so it gets the
  // hours in their general order.
  expect(['2021-03-08', '2021-03-09', '2021-03-10'].map(hoursByDay(workspaceId))).toEqual([
    [8, 12],
    [12, 8],
    [8, 12],
  ])
})

test('three copies can be pinned, and keep their place when they are no longer recent', () => {
  const shop = makeActor()
  const { workspaceId } = shop
  link(shop, 'instagram')
  const ids = [1, 2, 3, 4].map((day) => addCopy(shop, onDay(day), 0))
  const pinned = () =>
    gridPreviewOf(workspaceId).tiles.flatMap(({ id, slot }) => (slot === 'pinned' ? id : []))

  // The first three calls pin a copy each, and the fourth is refused.
  expect(ids.map((id) => togglePin(workspaceId, id)).at(-1)).toEqual({ ok: false, reason: 'limit' })
  // Four tiles for four copies: a pinned one is not repeated among the live ones.
  expect(gridPreviewOf(workspaceId).tiles).toHaveLength(4)
  // Copies are looked up within a workspace, so another shop cannot pin this one.
  expect(togglePin(makeActor().workspaceId, ids[0]!)).toEqual({ ok: false })

  // Fifteen newer copies push the first four out of the recent ones.
  for (let day = 5; day < 20; day++) addCopy(shop, onDay(day), 0)
  // Called without `pinned`, this unpins the second copy. The other two stay, the last one pinned
  // first.
  togglePin(workspaceId, ids[1]!)
  expect(pinned()).toEqual([ids[2], ids[0]])
})
