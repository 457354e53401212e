/*
 * Checks which notices about a post stand in the bells of the owner and the colleagues, and what
 * makes them go again. A test builds a `Team` on a fake clock, has the post planned, lets
 * something settle it and compares the titles in the bells. The steps are functions that take a
 * `Team`, so that the tables can list them as data. Plans come due only while the job runner is
 * on, so time moves through `pass`, or past stopped jobs when a plan has to be missed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Post } from '#posts/post.ts'
import type { PostActionRequest } from '#posts/publish/requests.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { disconnect } from '#service/connections/connections.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { bell } from '#service/notifications/items.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { savePrefs, setPushEnabled, wantsPush } from '#service/notifications/switches.ts'
import { saveCards } from '#service/products/cards.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { plannedPostJob } from '#service/publishing/planned.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { shareRingJob } from '#service/publishing/share-result.ts'
import { editPost } from '#service/team/approval.ts'
import { addNote } from '#service/team/notes.ts'
import { reviewPost, switchApprovalRule } from '#service/team/review.ts'
import { todayBoardOf } from '#service/today/boards.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { deletePost } from './delete-post.ts'
import { addPost, requireDetails, updatePost } from './posts.ts'

interface Team {
  shop: Actor
  member: Actor
  post: Post
}

const start = () => startJobs([plannedPostJob, followUpJob, shareRingJob])
const HOUR = 60 * 60_000
/**
 * Counts from the fake clock at the moment of the call, so it belongs inside a step and not in a
 * table.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString()
const titlesOf = (person: Actor) => listNotifications(person).items.map(({ title }) => title)

async function makeTeam(isRuleOn: boolean): Promise<Team> {
  const { shop, post } = await makeShopWithPost()
  if (isRuleOn) switchApprovalRule(shop, true)
  return { shop, member: makeMember(shop, 'approver'), post }
}

/**
 * Takes the action first and the team later, so that a table row can hold the step before any team
 * exists. The time is three hours after the step runs, which is why `pass(4)` goes beyond the
 * plan.
 */
const act =
  (action: PostActionRequest['action'], by: 'shop' | 'member' = 'shop') =>
  (team: Team) =>
    applyPostAction(team[by], { id: team.post.id, action, scheduledAt: inHours(3) })
const decide = (approve: boolean) => (team: Team) => reviewPost(team.shop, { postId: team.post.id, approve })
const remove = (team: Team) => deletePost(team.shop, team.post.id)
const share = (team: Team) => publishPostNow(team.shop, { id: team.post.id })

/**
 * Parts of an hour work too: 0.1 is six minutes. The runner is stopped and started anew at the
 * end, so jobs run again afterwards even if the test had stopped them before.
 */
async function pass(hours: number): Promise<void> {
  await vi.advanceTimersByTimeAsync(hours * HOUR)
  await stopJobs()
  start()
}

beforeEach(() => {
  // Other timers stay real, so what waits on them can go on while the clock stands still. The
  // clock has to be fake before `start`, or the runner would begin on the real one.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  start()
})

afterEach(async () => {
  // Comes before the real clock returns, so that the runner stops under the same fake timers under
  // which it was started.
  await stopJobs()
  vi.useRealTimers()
})

const ASKED = 'Bir gönderi onayını bekliyor'
const MISSED = 'Paylaşılmadı: planlanan saatte hizmet çalışmıyordu'
const CANCELLED = 'Gönderinin planı iptal edildi'

test.for<[string, (team: Team) => unknown]>([
  ['its approval', decide(true)],
  ['sending it back', decide(false)],
  ['the owner’s own share', share],
  ['the owner’s own plan', act('schedule')],
  ['cancelling its plan', act('cancel_schedule')],
  ['its rejection', act('reject')],
])('a request for approval goes with %s', async ([, settle]) => {
  const team = await makeTeam(true)
  act('schedule', 'member')(team)
  // Checked first, since the last expectation would also hold if the request had never come.
  expect(titlesOf(team.shop)).toEqual([ASKED])
  await settle(team)
  expect(titlesOf(team.shop)).not.toContain(ASKED)
})

test.for<[string, boolean, (team: Team) => unknown, string[]]>([
  ['cancels its plan', true, act('cancel_schedule'), [CANCELLED]],
  ['cancels its plan without the rule', false, act('cancel_schedule'), [CANCELLED]],
  ['rejects it', true, act('reject'), ['Gönderin paylaşılmayacak']],
  ['deletes it', true, remove, ['Gönderin paylaşılmayacak']],
  ['cancels and deletes it', true, (team) => [act('cancel_schedule')(team), remove(team)], [CANCELLED]],
  ['plans it anew', true, (team) => [act('cancel_schedule')(team), act('schedule')(team)], []],
])('whoever planned a post hears when the owner %s', async ([, isRuleOn, settle, titles]) => {
  const team = await makeTeam(isRuleOn)
  act('schedule', 'member')(team)
  // With the rule on, the plan needs the owner's approval first, and that brings the member a
  // notice of its own. The exact lists below show that this notice goes too when the plan is
  // cancelled or the post rejected.
  if (isRuleOn) decide(true)(team)
  await settle(team)
  expect(titlesOf(team.member)).toEqual(titles)
  expect(titlesOf(team.shop)).toEqual([])
})

/** A plan of the member that reaches nobody, and both hear of it. */
async function fail(team: Team): Promise<void> {
  disconnect(team.shop, 'instagram')
  act('schedule', 'member')(team)
  await pass(4)
  // Linked again so that a share afterwards can succeed and settle the notice.
  link(team.shop, 'instagram')
}

async function skip(team: Team): Promise<void> {
  saveCards(team.shop.workspaceId, [{ name: 'Simit', stockCount: 0 }])
  act('schedule', 'member')(team)
  await pass(4)
}

/**
 * The jobs stop before the plan's hour, and the clock moves 48 hours without them, 45 past the
 * plan. Started again, they get six minutes to find what was missed.
 */
async function miss(team: Team): Promise<void> {
  act('schedule', 'member')(team)
  await stopJobs()
  await vi.advanceTimersByTimeAsync(48 * HOUR)
  start()
  await pass(0.1)
}

test.for<[string, string, (team: Team) => unknown, (team: Team) => unknown]>([
  ['Planlı paylaşım yayınlanamadı', 'somebody shares it', fail, share],
  ['Planlı paylaşım yayınlanamadı', 'it is rejected', fail, act('reject')],
  ['Planlı paylaşım atlandı, stok yok', 'it is planned anew', skip, act('schedule')],
  [MISSED, 'it is shared', miss, share],
])('“%s” stands in both bells until %s', async ([title, , happen, settle]) => {
  const team = await makeTeam(false)
  await happen(team)
  expect([titlesOf(team.shop), titlesOf(team.member)]).toEqual([[title], [title]])
  await settle(team)
  expect([...titlesOf(team.shop), ...titlesOf(team.member)]).not.toContain(title)
})

test.for([
  ['Planlı paylaşım yayınlandı', 0],
  [MISSED, 48],
] as const)('whoever sent a post hears “%s”, also when the owner has moved it', async ([title, hoursOff]) => {
  const team = await makeTeam(true)
  act('schedule', 'member')(team)
  decide(true)(team)
  const { id } = team.post
  // Moves the plan from three hours ahead to two. The member stays the one who sent it and still
  // hears of the outcome.
  applyPostAction(team.shop, { id, action: 'schedule', scheduledAt: inHours(2), isMove: true })
  // With 0 the jobs keep running and publish after two hours. With 48 they rest for 50 hours, and
  // the plan is missed.
  if (hoursOff) await stopJobs()
  await pass(2 + hoursOff)
  await pass(0.1)
  for (const person of [team.shop, team.member]) expect(titlesOf(person)).toEqual([title])
})

test.for<[string, (team: Team) => unknown]>([
  ['Gönderin onaylandı', decide(true)],
  ['Gönderin düzeltme için geri gönderildi', decide(false)],
  ['Gönderin onaylandı', (team) => [decide(false)(team), share(team)][1]],
])('“%s” reaches whoever sent a post, and the colleague who mended it', async ([title, settle]) => {
  const team = await makeTeam(true)
  const { shop, member, post } = team
  const colleague = makeMember(shop, 'approver')
  act('schedule', 'member')(team)
  editPost(colleague, post.id, () => updatePost(shop.workspaceId, post.id, { caption: 'Simit 15 TL.' }))
  // The last row sends the post back and then shares it. Its `[1]` hands on the result of the
  // share, so that this is what gets awaited, and the bells must then hold the approval alone,
  // without the earlier sending back.
  await settle(team)
  expect([titlesOf(member), titlesOf(colleague)]).toEqual([[title], [title]])
})

test('a request goes with its post, also when the plan had lapsed before', async () => {
  const team = await makeTeam(true)
  const { shop, member, post } = team
  act('schedule', 'member')(team)
  await pass(4)
  editPost(member, post.id, () => updatePost(shop.workspaceId, post.id, { caption: 'Simit 15 TL.' }))
  expect(titlesOf(shop)).toEqual([ASKED])
  await deletePost(member, post.id)
  expect(titlesOf(shop)).toEqual([])
})

test('a notice of several plans goes with the last of them', async () => {
  const team = await makeTeam(false)
  const { shop, post } = team
  // A second post with the first one's details but its own id, so that two plans can be missed
  // together.
  const other = { ...team, post: { ...post, id: `${post.id}-2` } }
  addPost(shop.workspaceId, other.post, requireDetails(shop.workspaceId, post.id))
  act('schedule')(other)
  // `miss` plans the first post as well, so both hours go by while the jobs rest. The owner gets
  // one notice for the two.
  await miss(team)
  expect(titlesOf(shop)).toEqual([MISSED])
  await share(team)
  // The other post is still a missed one, so the notice they share has to stay until that is
  // settled too.
  expect(titlesOf(shop)).toContain(MISSED)
  await remove(other)
  expect(titlesOf(shop)).not.toContain(MISSED)
})

test.for<[string, boolean, (team: Team) => unknown]>([
  ['published', false, (team) => [act('schedule')(team), pass(3)][1]],
  ['failed', true, fail],
  ['was skipped', true, skip],
])('with “Planlı paylaşım” switched off, that a plan %s rings: %s', async ([, rings, happen]) => {
  const team = await makeTeam(false)
  const { userId } = team.shop
  setPushEnabled(userId, true)
  savePrefs(userId, { scheduled_published: false })
  await happen(team)
  // The list has one entry in each row: the notice reaches the bell even when it does not ring,
  // and the switch silences just the published kind.
  expect(bell.list(userId).map((told) => wantsPush(userId, told))).toEqual([rings])
})

test('at night the owner is rung once more when a plan moves to before the morning, and after it lapsed', async () => {
  // Late in the evening, so that a plan for the next evening can wait until morning, while one for
  // half past six cannot.
  vi.setSystemTime('2027-03-01T22:15:00+03:00')
  const team = await makeTeam(true)
  const planFor = (scheduledAt: string) =>
    applyPostAction(team.member, { id: team.post.id, action: 'schedule', scheduledAt })
  // Compares ids, because a request that rings anew is a new notice under another id, though its
  // title stays the same.
  const told = () => listNotifications(team.shop).items.map(({ id }) => id)
  planFor('2027-03-02T20:00')
  const first = told()
  planFor('2027-03-02T21:00')
  expect(told()).toEqual(first)
  planFor('2027-03-02T06:30')
  const second = told()
  expect([second.length, second[0] === first[0]]).toEqual([1, false])
  planFor('2027-03-02T06:45')
  expect(told()).toEqual(second)

  // Nine hours after 22:15 it is 07:15, half an hour past the last plan.
  await pass(9)
  expect(titlesOf(team.shop)).toEqual([expect.stringContaining('saati geçti')])
  planFor('2027-03-02T20:00')
  expect(titlesOf(team.shop)).toEqual([ASKED])
})

test('a note reaches the owner and whoever sent the post, until it is answered', async () => {
  const team = await makeTeam(true)
  const { shop, member, post } = team
  // The text doubles as the id, so writing the same words twice stands for one note sent twice,
  // which has to count once.
  const write = (by: Actor, body: string) => addNote(by, { id: body, postId: post.id, body })
  const notesOf = (person: Actor) =>
    listNotifications(person).items.flatMap(({ title, body }) => (title.includes('not yazıldı') ? body : []))
  act('schedule', 'member')(team)
  write(member, 'Fiyat 45 mi 55 mi, emin değilim')
  write(member, 'Fiyat 45 mi 55 mi, emin değilim')
  write(member, 'Tepsi de bitti')
  // One notice for both notes, the newest first, each after its writer's name and a colon.
  const unread = expect.stringMatching(/^[^:]+: Tepsi de bitti · [^:]+: Fiyat 45 mi 55 mi, emin değilim$/)
  expect([notesOf(shop), notesOf(member)]).toEqual([[unread], []])
  expect(todayBoardOf(shop).approvals[0]?.notes).toMatchObject([{ mine: false }, { mine: false }])

  write(shop, '45')
  expect([notesOf(shop), notesOf(member)]).toEqual([[], [expect.stringMatching(/: 45$/)]])
  const colleague = makeMember(shop)
  write(colleague, 'Görsel de karanlık')
  write(shop, 'Yenisini çek')
  expect(notesOf(colleague)).toEqual([expect.stringMatching(/: Yenisini çek$/)])
  write(colleague, 'Çektim')
  // A decision settles the open note as an answer would, so the owner's notice goes without
  // another note being written.
  decide(false)(team)
  expect(notesOf(shop)).toEqual([])
  expect([todayBoardOf(member), todayBoardOf(shop)]).toMatchObject([
    { sentBack: [{ id: post.id }] },
    { sentBack: [] },
  ])
})
