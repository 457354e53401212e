/*
 * Plays an owner and a member of one shop through approval, from the request to what reaches the
 * platforms. Each test builds its team with makeTeam, which switches the rule on, then lets the
 * two act and, where a plan matters, moves a fake clock. Results are read from three places: the
 * stored post, the copies that went out, and the notifications of each person. Jobs are shared by
 * all tests, so the runner is started before and cleared after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { PlatformId } from '#core/config/platforms.ts'
import { shownOf } from '#posts/goes-out.ts'
import type { Post } from '#posts/post.ts'
import type { PostActionRequest } from '#posts/publish/requests.ts'
import { NO_TIKTOK_CHOICES } from '#posts/publish/tiktok-options.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { disconnect } from '#service/connections/connections.ts'
import { openJobs } from '#service/jobs/records.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { regenerateCaption, savePostText, setPostLocation, setPostOption } from '#service/posts/edit-post.ts'
import { countAwaitingApproval, requirePost, updatePost } from '#service/posts/posts.ts'
import { readPost } from '#service/posts/read-post.ts'
import { saveCards } from '#service/products/cards.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { plannedPostJob } from '#service/publishing/planned.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostDirect, publishPostNow, repostToPlatforms } from '#service/publishing/publish.ts'
import { shareRingJob } from '#service/publishing/share-result.ts'
import { relayVideoSlice, startVideoUpload } from '#service/publishing/video.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { bringVideo, copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { editPost } from './approval.ts'
import { addNote } from './notes.ts'
import { readReview, reviewPost, switchApprovalRule } from './review.ts'

const start = () => startJobs([plannedPostJob, followUpJob, shareRingJob])
/**
 * Reads the fake clock, so a time worked out after passAnHour lies ahead of the moved clock.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString()
const titlesFor = (actor: Actor) => listNotifications(actor).items.map(({ title }) => title)

/**
 * Plans here lie 10 or 20 minutes ahead, so one hour passes them all. The runner is started again
 * at the end, because a test may go on with more steps.
 */
async function passAnHour(): Promise<void> {
  await vi.advanceTimersByTimeAsync(60 * 60_000)
  await stopJobs()
  start()
}

/**
 * `shop` acts as the owner and `member` as someone in the team. `changes` shape the post before
 * the rule is switched on.
 */
async function makeTeam(changes: Partial<Post> = {}) {
  const { shop, post } = await makeShopWithPost(changes)
  const member = makeMember(shop, 'approver')
  link(shop, 'facebook')
  switchApprovalRule(shop, true)
  const { id, caption, hashtags } = post
  return {
    shop,
    member,
    post,
    // Reads the post anew at each call, whereas `post` stays as it was when the team was made.
    stored: () => requirePost(shop.workspaceId, id),
    review: (approve: boolean) => reviewPost(shop, { postId: id, approve }),
    /** As the member's page shows it while the rule is on. */
    shown: { ...shownOf(post), toOwner: true },
    // `seen` carries what the page had shown; without it the request makes no claim about that.
    plan: (by = member, minutes = 10, seen: Pick<PostActionRequest, 'shown'> = {}) =>
      applyPostAction(by, { id, action: 'schedule', scheduledAt: inMinutes(minutes), ...seen }),
    // Each call has a fresh idempotency key, so a second share is a new request and not a retry of
    // the first. `wishes` come last and override the defaults.
    share: (wishes: Partial<Parameters<typeof publishPostDirect>[1]> = {}, by = member) =>
      publishPostDirect(by, {
        postId: id,
        platforms: ['instagram'],
        caption,
        hashtags,
        noLocation: false,
        idempotencyKey: crypto.randomUUID(),
        ...wishes,
      }),
  }
}

type Team = Awaited<ReturnType<typeof makeTeam>>
/**
 * A label for the test's name and one way to act on a team, so that a test can run the same checks
 * over several actions.
 */
type Road = [string, (team: Team) => unknown]

beforeEach(() => {
  // The clock is faked before the runner starts, so that its timers are fake too. Timers not
  // listed here stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  start()
})

afterEach(async () => {
  // The runner stops first, so that it cannot pick up a job while the open ones are being removed.
  await stopJobs()
  // The next test's plans would have to wait for these.
  for (const { owner, value } of openJobs.everyone()) openJobs.remove(owner, value.id)
  vi.useRealTimers()
})

test.each<Road>([
  ['share', ({ share }) => share()],
  ['publish now', ({ member, post }) => publishPostNow(member, { id: post.id })],
  ['repost', ({ member, post }) => repostToPlatforms(member, { postId: post.id, platforms: ['facebook'] })],
  ['plan', ({ plan }) => plan()],
])('a member’s %s waits, sends nothing, and the owner hears of it once', async (_name, road) => {
  const team = await makeTeam()
  await road(team)
  // The road is taken a second time here, and the single title below shows that asking again adds
  // no second notice. The answers differ in shape, hence the search in their JSON.
  expect(JSON.stringify(await road(team))).toContain('"awaitsApproval":true')
  expect(titlesFor(team.shop)).toEqual(['Bir gönderi onayını bekliyor'])
  await passAnHour()
  expect(copiesOf(team.shop)).toEqual([])
  // This holds for the plan as well: its time has passed within the hour, which leaves it a draft
  // without a time that still waits.
  expect(team.stored()).toMatchObject({ status: 'review', approval: 'pending', scheduledAt: null })
  expect(countAwaitingApproval(team.shop.workspaceId)).toBe(1)
})

test.each<Road>([
  ['a share', ({ share, shown }) => share({ shown })],
  ['“Publish now”', ({ member, post: { id }, shown }) => publishPostNow(member, { id, shown })],
  ['a plan', ({ plan, shown }) => plan(undefined, undefined, { shown })],
])('what a page sends for approval goes out by %s only once the page says so', async (_name, road) => {
  const team = await makeTeam()
  // `shown` still says that the post goes to the owner. With the rule off it would go straight
  // out, which the page did not announce.
  switchApprovalRule(team.shop, false)
  // Some roads throw and others return the refusal in their results. The async wrapper and
  // `catch(String)` turn both into text that can be searched.
  const refusal = async () => JSON.stringify(await road(team))
  await expect(refusal().catch(String)).resolves.toContain('bu arada değişti')
  await passAnHour()
  expect(copiesOf(team.shop)).toEqual([])
})

test('a page that sends for approval what the owner has approved meanwhile publishes and stores nothing', async () => {
  const { shop, share, review, shown, stored } = await makeTeam({ targets: ['instagram', 'facebook'] })
  await share({ shown })
  review(true)
  // Narrower than the stored targets, so that the check of `targets` below would notice if the
  // refused share had been saved.
  const toInstagram = { shown, targets: ['instagram' as const] }
  expect(await share(toInstagram)).toMatchObject({ results: [{ ok: false }] })
  expect([copiesOf(shop), stored().targets]).toEqual([[], ['instagram', 'facebook']])
  // The same share passes once `toOwner` is false, so it was this claim that held the others back.
  expect(await share({ shown: { ...shown, toOwner: false } })).toMatchObject({ results: [{ ok: true }] })
})

test('the words and targets of a share are kept for the owner, and once approved they go out', async () => {
  const { shop, member, post, share, review, stored } = await makeTeam()
  const wishes = { caption: 'Sıcak simit.', targets: ['instagram' as const, 'facebook' as const] }
  await share(wishes)
  // A member's approval is answered with `ok: false` and changes nothing; the owner's follows.
  expect(reviewPost(member, { postId: post.id, approve: true })).toEqual({ ok: false })
  review(true)
  expect(stored()).toMatchObject({ status: 'approved', ...wishes })
  expect(titlesFor(member)).toEqual(['Gönderin onaylandı. Şimdi paylaş'])

  // The approved words and targets are sent again unchanged, so the approval still covers them.
  // The second share brings the same words to the other platform, which makes two copies.
  await share(wishes)
  await share({ ...wishes, platforms: ['facebook'] })
  expect(copiesOf(shop).map(({ text }) => text)).toEqual(Array(2).fill('Sıcak simit.\n\n#simit'))
})

test.each<Road>([
  ['other words in the share', ({ share }) => share({ caption: 'Başka' })],
  ['a further target', ({ share }) => share({ targets: ['instagram', 'facebook'] })],
  ['no place', ({ share }) => share({ noLocation: true })],
  ['saved words', ({ member, post }) => savePostText(member, { ...post, caption: 'Başka' })],
  [
    'another picture',
    ({ member, post: { id } }) =>
      editPost(member, id, () =>
        updatePost(member.workspaceId, id, { processedImage: '/api/media/other.jpg' }),
      ),
  ],
  ['a rewrite', ({ member, post }) => regenerateCaption(member, post.id)],
  ['a Story as well', ({ member, post }) => setPostOption(member, post.id, { alsoStory: true })],
  ['a time', ({ plan }) => plan()],
  [
    'words sent with a cancellation',
    ({ member, post }) =>
      applyPostAction(member, { id: post.id, action: 'cancel_schedule', caption: 'Başka' }),
  ],
])('after the approval, %s waits again', async (_name, change) => {
  // The post needs a place from the start, or leaving the place out would change nothing.
  const team = await makeTeam({ location: 'Moda' })
  await team.share()
  team.review(true)
  await change(team)
  // Each change must itself take the approval back, since no later share is tried.
  expect(team.stored().approval).toBe('pending')
  expect(copiesOf(team.shop)).toEqual([])
})

test('an approved plan runs at its time; one that a member moved afterwards does not', async () => {
  const [kept, moved] = [await makeTeam(), await makeTeam()]
  for (const { plan, review } of [kept, moved]) {
    plan()
    review(true)
  }
  // From 10 to 20 minutes ahead: the approval was given for the earlier time and does not move
  // along. The hour then passes both.
  moved.plan(moved.member, 20)
  await passAnHour()
  expect(kept.stored().status).toBe('published')
  expect(copiesOf(moved.shop)).toEqual([])
  // Both the owner, who was asked, and the member, whose post it is, find the lapse at the head of
  // their list.
  for (const told of [moved.shop, moved.member]) expect(titlesFor(told)[0]).toContain('saati geçti')
})

test('what was approved for its time goes out at no other, though a member shares it now', async () => {
  const { shop, plan, review, share } = await makeTeam()
  plan()
  review(true)
  // The approval covers the planned time too, so sharing at once is a different wish and asks
  // again.
  expect(await share()).toMatchObject({ results: [{ awaitsApproval: true }] })
  expect(copiesOf(shop)).toEqual([])
})

test('a draft that a member moves to a day waits like any plan', async () => {
  const { member, post, stored } = await makeTeam()
  // The post has no time yet, so here `isMove` gives it its first one.
  applyPostAction(member, { id: post.id, action: 'schedule', isMove: true, scheduledAt: inMinutes(10) })
  expect(stored()).toMatchObject({ status: 'scheduled', approval: 'pending' })
})

test('a plan that the owner only moves, without a look at it, goes on waiting', async () => {
  const { shop, post, plan, stored } = await makeTeam()
  plan()
  const scheduledAt = inMinutes(20)
  // `isMove` is what keeps this from approving; a plain 'schedule' by the owner does approve.
  const move = { id: post.id, action: 'schedule', isMove: true, scheduledAt } as const
  expect(applyPostAction(shop, move)).toEqual({ ok: true })
  expect(stored()).toMatchObject({ scheduledAt, approval: 'pending' })
  await passAnHour()
  expect(copiesOf(shop)).toEqual([])
})

test('a plan goes to the accounts that the owner left ticked', async () => {
  const { shop, post, plan } = await makeTeam({ targets: ['instagram', 'facebook'] })
  plan()
  const approveFor = (targets: PlatformId[]) => reviewPost(shop, { postId: post.id, approve: true, targets })
  // The post holds no video, so TikTok is refused, and that refusal leaves the plan open for the
  // approval that follows.
  expect(() => approveFor(['tiktok'])).toThrow('yalnız video')
  approveFor(['facebook'])
  await passAnHour()
  expect(copiesOf(shop).map(({ platform }) => platform)).toEqual(['facebook'])
})

test('the owner’s share of a member’s plan approves it for no account that it leaves out, even where it fails', async () => {
  const { shop, post, plan, share, stored } = await makeTeam({ targets: ['instagram', 'facebook'] })
  plan()
  // With Instagram gone the owner's sends must fail, yet Facebook is still linked and would get
  // the plan if they had approved it.
  disconnect(shop, 'instagram')
  for (const send of [
    () => share({ targets: ['instagram'] }, shop),
    () => publishPostNow(shop, { id: post.id, platforms: ['instagram'] }),
  ]) {
    expect(await send()).toMatchObject({ results: [{ ok: false }] })
    expect(stored()).toMatchObject({ status: 'scheduled', approval: 'pending' })
  }
  // Passing the planned time shows that Facebook was not approved along the way.
  await passAnHour()
  expect(copiesOf(shop)).toEqual([])
})

test.for<[changed: string, targets: PlatformId[], ask: Road[1], change: Road[1]]>([
  ['the time', ['x', 'instagram'], ({ plan }) => plan(), ({ plan }) => plan(undefined, 20)],
  [
    'the place',
    ['x'],
    ({ share }) => share({ platforms: ['x'] }),
    ({ member, post: { id } }) =>
      setPostLocation(member, { id, location: 'Kadıköy', locationPageId: '12345' }),
  ],
])('the owner’s share to X approves %s for Instagram only as its page showed it', async (row) => {
  // `test.for` hands over the row as one array, unlike `test.each`, which spreads it.
  const [, targets, ask, change] = row
  const team = await makeTeam({ targets })
  const { shop, member, post, share } = team
  await ask(team)
  // Taken before the member's change: this is the page that the owner still has open when sharing.
  const shown = shownOf(readPost(shop.workspaceId, post.id))
  await change(team)
  await share({ platforms: ['x'], targets: ['x', 'instagram'], shown }, shop)
  // Lets a plan come due, so that in the first row it could have brought the post to Instagram.
  await passAnHour()
  // Linked now, so that a missing account cannot be why Instagram gets no copy from the member's
  // attempt.
  link(shop, 'instagram')
  await publishPostNow(member, { id: post.id, platforms: ['instagram'] })
  expect(copiesOf(shop).map(({ platform }) => platform)).toEqual(['x'])
})

test('a member may stop the owner’s plan, who then hears who and what, and alone deletes the post', async () => {
  const { shop, member, post, plan, stored } = await makeTeam()
  const { id } = post
  updateAccount(member.userId, { fullName: 'Can Aksoy' })
  const cancel = () => applyPostAction(member, { id, action: 'cancel_schedule' })
  const remove = () => deletePost(member, id)
  // Planned by the owner, which is why the member may stop it but neither reject nor delete it.
  plan(shop)
  expect(() => applyPostAction(member, { id, action: 'reject' })).toThrow('yalnızca işletme sahibi')
  // A change of one's own before it takes nothing of this away.
  plan(member, 20)
  cancel()
  // Cancelling again is accepted without an error and, as the single notice below shows, is not
  // reported again.
  cancel()
  expect(stored()).toMatchObject({ status: 'review', scheduledAt: null })
  const told = listNotifications(shop).items.filter(({ title }) => title === 'Planlı bir gönderi durduruldu')
  expect(told.map(({ body }) => body)).toEqual([expect.stringMatching(/^Can Aksoy .*“Simit”/)])
  await expect(remove()).rejects.toThrow('yalnızca işletme sahibi')
  expect(() => applyPostAction(member, { id, action: 'reject' })).toThrow('yalnızca işletme sahibi')

  // With the rule off the same deletion succeeds, so it was the rule that held it back.
  switchApprovalRule(shop, false)
  await expect(remove()).resolves.toMatchObject({ failed: [] })
})

test.each<Road>([
  ['its account was gone', ({ shop }) => disconnect(shop, 'instagram')],
  ['its product had sold out', ({ shop }) => saveCards(shop.workspaceId, [{ name: 'Simit', stockCount: 0 }])],
])('a member doesn’t delete the owner’s plan that reached nobody because %s', async (_name, happen) => {
  const team = await makeTeam()
  const { member, post, plan, shop, stored } = team
  plan(shop)
  // Happens before the planned time, so the plan comes due with no way to reach anybody.
  happen(team)
  await passAnHour()
  // The plan is over by now, and the owner's claim on the post outlasts it.
  expect(stored().status).not.toBe('scheduled')
  await expect(deletePost(member, post.id)).rejects.toThrow('yalnızca işletme sahibi')
  expect(() => applyPostAction(member, { id: post.id, action: 'reject' })).toThrow('yalnızca işletme sahibi')
})

test('an account that the owner unticks while the plan runs gets nothing', async () => {
  const { shop, member, post, plan } = await makeTeam({ targets: ['instagram', 'facebook'] })
  plan(shop)
  // The synchronous call fires the job's timer but does not wait for its work, so the next two
  // changes land while the plan is running.
  vi.advanceTimersByTime(10 * 60_000)
  // The member's change makes the post wait again, which gives the owner something to approve, now
  // for Instagram alone.
  savePostText(member, { ...post, caption: 'Başka' })
  reviewPost(shop, { postId: post.id, approve: true, targets: ['instagram'] })
  await stopJobs()
  expect(copiesOf(shop).map(({ platform }) => platform)).toEqual(['instagram'])
})

test('a member who stops an approved plan cannot send at once what is left of it', async () => {
  const { shop, member, post, plan, share } = await makeTeam({ targets: ['instagram', 'facebook'] })
  plan(shop)
  // One of the two accounts is served early; what the member stops next is the part still owed to
  // Facebook.
  await publishPostNow(shop, { id: post.id, platforms: ['instagram'] })
  applyPostAction(member, { id: post.id, action: 'cancel_schedule' })
  expect(await share({ platforms: ['facebook'] })).toMatchObject({ results: [{ awaitsApproval: true }] })
})

test('what a member has changed after the first account got it waits also once its plan is cancelled', async () => {
  const { shop, member, post, plan, stored } = await makeTeam({ targets: ['instagram', 'facebook'] })
  plan(shop)
  await publishPostNow(shop, { id: post.id, platforms: ['instagram'] })
  savePostText(member, { ...post, caption: 'Başka' })
  applyPostAction(member, { id: post.id, action: 'cancel_schedule' })
  // Instagram already has the post, so cancelling leaves it published instead of turning it back
  // into a draft; the changed words still wait.
  expect(stored()).toMatchObject({ status: 'published', approval: 'pending' })
})

test('what a member changes waits also where it would only be repeated, or sent once more after a failure', async () => {
  // Two teams, because the cases need different histories: one post that is partly out and planned
  // again, and one whose plan failed.
  const [repeated, failed] = [await makeTeam({ targets: ['instagram', 'facebook'] }), await makeTeam()]
  const { shop, member, post, plan } = repeated
  plan(shop)
  await publishPostNow(shop, { id: post.id, platforms: ['instagram'] })
  applyPostAction(shop, {
    id: post.id,
    action: 'schedule',
    scheduledAt: inMinutes(20),
    platforms: ['facebook'],
  })
  setPostOption(member, post.id, { alsoStory: true })
  expect(repeated.stored().approval).toBe('pending')

  // The rule is off while the plan fails and on again before the edit, so the pending state comes
  // from that edit.
  switchApprovalRule(failed.shop, false)
  failed.plan(failed.shop)
  disconnect(failed.shop, 'instagram')
  await passAnHour()
  switchApprovalRule(failed.shop, true)
  savePostText(failed.member, { ...failed.post, caption: 'Başka' })
  expect(failed.stored()).toMatchObject({ status: 'failed', approval: 'pending' })
})

test('a plan that is sent back is a draft without a time, and cannot be approved any more', async () => {
  const { member, plan, review, stored } = await makeTeam()
  plan()
  // Sending back twice gives the same answer, and the member is told once.
  expect([review(false), review(false)]).toEqual([{ ok: true }, { ok: true }])
  expect(stored()).toMatchObject({ status: 'review', approval: 'changes', scheduledAt: null })
  expect(titlesFor(member)).toEqual(['Gönderin düzeltme için geri gönderildi'])
  expect(() => review(true)).toThrow('artık onay beklemiyor')
})

test('the owner’s own plan approves, and whoever has left the team hears nothing', async () => {
  const { shop, member, share, plan, stored } = await makeTeam()
  await share()
  // Leaving the team makes the member's next share fail, and the approval that follows is not
  // announced to them although they had asked for it.
  updateAccount(member.userId, { memberOf: null })
  await expect(share()).rejects.toThrow('Artık bu işletmede çalışmıyorsun.')
  // Planning without `isMove` counts as the owner's approval of the waiting post.
  expect(plan(shop)).toEqual({ ok: true })
  expect(stored()).toMatchObject({ status: 'scheduled', approval: 'approved' })
  expect(titlesFor(member)).toEqual([])
})

test('switching the rule off moves no post, but a member may then share it', async () => {
  const { shop, share, stored } = await makeTeam()
  await share()
  switchApprovalRule(shop, false)
  // The request stays pending after the switch; the member's next share publishes the post and
  // clears it.
  expect(stored().approval).toBe('pending')
  await share()
  expect(stored()).toMatchObject({ status: 'published', approval: null })
})

test('a published post takes no other words to a platform that still lacks it', async () => {
  const { shop, share } = await makeTeam({ targets: ['instagram', 'facebook'] })
  await share({}, shop)
  // Instagram already shows the first caption, so this share with another one brings nothing to
  // Facebook.
  await share({ platforms: ['facebook'], caption: 'Başka' })
  expect(copiesOf(shop).map(({ platform }) => platform)).toEqual(['instagram'])
})

test('of a member, a platform gets the video that was approved, and none from their device', async () => {
  const { shop, member, post, stored, review } = await makeTeam({ mediaKind: 'video', targets: ['tiktok'] })
  const { id: postId, caption, hashtags } = post
  const tiktok = { ...NO_TIKTOK_CHOICES, privacy: 'SELF_ONLY', musicConsent: true }
  const file = { mime: 'video/mp4', fileName: 'a.mp4', transport: 'browser', size: 50 } as const
  const upload = (by: Actor) =>
    startVideoUpload(by, { postId, platform: 'tiktok', caption, hashtags, tiktok, ...file })
  expect(await upload(member)).toMatchObject({ ok: false, awaitsApproval: true })
  await bringVideo(member, postId, 50)
  review(true)
  // The file matches the approved one in size, but an upload from the member's device is held back
  // all the same and takes the approval away, so the owner approves again.
  expect(await upload(member), 'of the same size').toMatchObject({ ok: false, awaitsApproval: true })
  review(true)
  expect(await upload(shop)).toMatchObject({ ok: true })
  // The owner's upload is open at this point, and the member cannot feed bytes into it. The range
  // includes its end, so 0 to 49 is 50 bytes.
  const slice = relayVideoSlice(member, postId, { start: 0, end: 49 }, new Uint8Array(50))
  await expect(slice).rejects.toThrow('açık değil')

  // The last argument makes a different file of equal size, so it is the content that the approval
  // depends on.
  await bringVideo(member, postId, 50, 1)
  expect(stored().approval, 'another one of the same size').toBe('pending')
  review(true)
  // Bringing the approved file once more keeps the approval, and publishing then uses the stored
  // video, as the copy's asset id shows.
  await bringVideo(member, postId, 50, 1)
  const { results } = await publishPostNow(member, { id: postId, platforms: ['tiktok'] })
  expect(results, 'the same file, picked again').toMatchObject([{ ok: true }])
  expect(copiesOf(shop)).toMatchObject([{ video: { bytes: 50, assetId: expect.any(String) } }])
})

test('notes name their writer, and a deleted post can be neither approved nor written on', async () => {
  const { shop, member, post, share, review } = await makeTeam()
  updateAccount(member.userId, { fullName: 'Can Aksoy' })
  await share()
  addNote(member, { postId: post.id, body: 'Fiyat doğru mu?' })
  // Read as the owner, so the member's note is not `mine`.
  expect(readReview(shop, post.id)).toMatchObject({
    owner: true,
    approval: 'pending',
    comments: [{ author: 'Can Aksoy', body: 'Fiyat doğru mu?', mine: false }],
  })

  // The member planned nothing of the owner's here, so deleting the waiting post is allowed even
  // with the rule on.
  await deletePost(member, post.id)
  expect(() => review(true)).toThrow('bulunamadı')
  expect(() => addNote(shop, { postId: post.id, body: 'Geç kaldım' })).toThrow('bulunamadı')
})
