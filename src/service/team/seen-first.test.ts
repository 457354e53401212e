// An owner and a member of their team press whatever they like on one post, often on a page that the other has outdated,
// while the platforms answer late or refuse. A fault names its walk, which goes the same way every time.
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PLACE_PLATFORMS } from '#business/place/business-place.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { shownOf } from '#posts/goes-out.ts'
import { POST_CHANGED, type Post, type PublishResult } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { savePostText, setPostLocation, setPostOption } from '#service/posts/edit-post.ts'
import { readPost } from '#service/posts/read-post.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { plannedPostJob } from '#service/publishing/planned.ts'
import { applyPostAction } from '#service/publishing/post-actions.ts'
import { publishPostDirect, publishPostNow } from '#service/publishing/publish.ts'
import { shareRingJob } from '#service/publishing/share-result.ts'
import { copies, newRemoteId, type Submission } from '#service/sandbox/copies.ts'
import { publishCopy } from '#service/sandbox/platform.ts'
import { transactionAtStart } from '#service/store/store.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { copiesOf, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { randomFrom } from '#tests/kit/random.ts'
import { reviewPost, switchApprovalRule } from './review.ts'

// Only publishCopy is replaced and the rest of the module stays real. The bare mock does nothing
// until a walk gives it an implementation that draws from that walk's own random numbers.
vi.mock(import('#service/sandbox/platform.ts'), async (original) => ({
  ...(await original()),
  publishCopy: vi.fn(),
}))

const WALKS = 300
const STEPS = 8
const SECOND = 1000
const ACCOUNTS: PlatformId[] = ['instagram', 'facebook', 'threads']
const PLACES = [
  { location: 'Moda', locationPageId: '12345' },
  { location: 'Kadıköy', locationPageId: '67890' },
]

// The clock is faked before the jobs start, so that timers they set run on it. Only these three
// functions are faked; other ways of waiting, such as promises, go on as usual.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  vi.setSystemTime('2027-03-01T09:00:00Z')
  startJobs([plannedPostJob, followUpJob, shareRingJob])
})

// The jobs stop while the fake clock is still in place, so none of them goes on in real time.
afterEach(async () => {
  await stopJobs()
  vi.useRealTimers()
})

/**
 * ISO strings in UTC have one fixed width, so comparing them as text also compares them in time.
 * The agreement and the freshness check below rely on this.
 */
const now = () => new Date().toISOString()

/**
 * Must list the same four values in the same order as contentOn, since the two strings are
 * compared whole. The defaults make a field that was left out equal to an empty place and no
 * story.
 */
const contentOf = ({ platform, text, place = '', alsoStory = false }: Submission) =>
  JSON.stringify([platform, text, place, alsoStory])

/** What a page says that a platform gets. */
function contentOn(page: Post, platform: PlatformId): string {
  const takesPlace = PLACE_PLATFORMS.includes(platform) && !page.locationOff
  return JSON.stringify([
    platform,
    textToPublish(page, platform),
    takesPlace ? page.location : '',
    platform === 'instagram' && page.alsoStory === true,
  ])
}

/** What the owner has agreed to, by pressing a button under it, and from when on it may go. */
function createAgreement() {
  // Maps each content to the earliest moment it may go out. Entries are never removed, so words
  // once agreed to stay agreed to even after a cancelled plan or a later edit.
  const from = new Map<string, string>()
  const accounts = new Set<PlatformId>()
  function add(page: Post, platforms: Iterable<PlatformId>, time = now()): void {
    for (const platform of platforms) {
      const content = contentOn(page, platform)
      accounts.add(platform)
      // Keeps the earlier of the two times. Agreed for 09:00:05 and then again for 09:00:02, the
      // content may go from 09:00:02; a later agreement does not push that back.
      from.set(content, [from.get(content) ?? time, time].toSorted()[0]!)
    }
  }
  return {
    add,
    /** What they change themselves in an approved post stays approved, for the accounts that it was. */
    addChange: (page: Post) => add(page, accounts),
    // Content without an entry is never covered: 'never' sorts after any time, because a letter
    // comes after the digits.
    covers: (content: string, time: string) => (from.get(content) ?? 'never') <= time,
  }
}

/**
 * Runs one seeded sequence of presses and fails with its log if a copy breaks the rules. Every
 * choice is drawn from `random`, so adding, dropping or reordering a draw changes what all later
 * steps of a seed do.
 */
async function walk(seed: number): Promise<void> {
  const random = randomFrom(seed)
  const upTo = (count: number) => Math.floor(random() * count)
  const oneOf = <T>(list: readonly T[]) => list[upTo(list.length)]!
  // Never empty: each account is ticked with a chance of one half, and if none is, which happens
  // in one of eight cases, all three are taken.
  const someAccounts = () => {
    const ticked = ACCOUNTS.filter(() => random() < 0.5)
    return ticked.length > 0 ? ticked : ACCOUNTS
  }
  // Whether it refuses is drawn before the wait, but shows only after it, up to 2999 ms later. The
  // copy gets its time at the end of the wait, and a refusal leaves no copy behind.
  vi.mocked(publishCopy).mockImplementation(async (workspaceId, submission) => {
    const refuses = random() < 0.2
    await new Promise((resolve) => setTimeout(resolve, upTo(3 * SECOND)))
    if (refuses) throw new Refusal({ tr: 'Şimdi olmaz.', en: 'Not now.' })
    const copy = { ...submission, id: newRemoteId(), handle: 'tasfirin', publishedAt: now() }
    return copies.put(workspaceId, copy.id, copy)
  })

  const { shop, post } = await makeShopWithPost({ targets: ACCOUNTS })
  const { id } = post
  const people = { owner: shop, member: makeMember(shop) }
  type Who = keyof typeof people
  switchApprovalRule(shop, true)

  const agreement = createAgreement()
  const log = [`Walk ${seed}`]
  const faults: string[] = []
  const pressed: Promise<void>[] = []
  let [begun, ended] = [0, 0]
  // A page is a snapshot together with the number of presses begun by then. It is calm if none of
  // them was still under way, as an unfinished one could change the post after the reading.
  const readPage = () => ({ post: readPost(shop.workspaceId, id), begun, isCalm: begun === ended })
  const pages = { owner: readPage(), member: readPage() }

  function tell({ results }: { results: PublishResult[] }): void {
    for (const { platform, message } of results) log.push(`  ${platform}: ${message}`)
  }

  /** Each takes the page as it stands before that person. */
  const buttons: Record<string, (actor: Actor, page: Post, isOwner: boolean) => unknown> = {
    // The owner's agreement is noted before the call here and in the other buttons, because a copy
    // can go out while the call is still running.
    save(actor, page, isOwner) {
      const changed = { ...page, caption: `Simit ${1 + upTo(99)} TL` }
      if (isOwner) agreement.addChange(changed)
      return savePostText(actor, changed)
    },
    place(actor, page, isOwner) {
      const changed = { ...page, ...oneOf(PLACES) }
      if (isOwner) agreement.addChange(changed)
      return setPostLocation(actor, changed)
    },
    // The press flips what this page shows, not what is stored, so on an outdated page it may set
    // the value that the post already has.
    story(actor, page, isOwner) {
      const alsoStory = !page.alsoStory
      if (isOwner) agreement.addChange({ ...page, alsoStory })
      return setPostOption(actor, id, { alsoStory })
    },
    // One request for each account, one after the other and each with its own key, all with the
    // `shown` of the same page. If one throws, the accounts after it are not tried.
    async share(actor, page, isOwner) {
      const targets = someAccounts()
      if (isOwner) agreement.add(page, targets)
      const { caption, hashtags } = page
      const request = { postId: id, caption, hashtags, targets, shown: shownOf(page) }
      for (const platform of targets) {
        const call = { platforms: [platform], idempotencyKey: crypto.randomUUID() }
        tell(await publishPostDirect(actor, { ...request, ...call }))
      }
    },
    async publishNow(actor, page, isOwner) {
      const platforms = oneOf([undefined, someAccounts()])
      if (isOwner) agreement.add(page, platforms ?? page.targets)
      tell(await publishPostNow(actor, { id, platforms, shown: shownOf(page) }))
    },
    // The plan lies 1 to 8 seconds ahead and the agreement counts from then, so a copy that goes
    // out earlier is a fault.
    plan(actor, page, isOwner) {
      const scheduledAt = new Date(Date.now() + (1 + upTo(8)) * SECOND).toISOString()
      const platforms = oneOf([undefined, someAccounts()])
      if (isOwner) agreement.add(page, platforms ?? page.targets, scheduledAt)
      return applyPostAction(actor, { id, action: 'schedule', scheduledAt, platforms, shown: shownOf(page) })
    },
    cancel: (actor, page) => applyPostAction(actor, { id, action: 'cancel_schedule', shown: shownOf(page) }),
    // On a page that shows a plan, approving agrees to the planned time; without one, the post may
    // go at once.
    approve(actor, page, isOwner) {
      const targets = oneOf([undefined, someAccounts()])
      const time = page.status === 'scheduled' && page.scheduledAt
      if (isOwner) agreement.add(page, targets ?? page.targets, time || now())
      return reviewPost(actor, { postId: id, approve: true, targets, shown: shownOf(page) })
    },
  }

  // A refused press is an ordinary outcome: it is logged and the walk goes on. The faults are
  // judged separately.
  async function press(who: Who, button: string): Promise<void> {
    const page = pages[who]
    begun++
    log.push(`${who}: ${button}`)
    try {
      await buttons[button]!(people[who], page.post, who === 'owner')
    } catch (error) {
      log.push(`  ${String(error)}`)
    }
    ended++
    // A page looks again by itself once the time of its plan has come.
    const isFresh = page.isCalm && begun === page.begun + 1 && (page.post.scheduledAt ?? 'none') > now()
    // Fresh means that the page was read with nothing under way and that this press alone has
    // begun since. Read at 4 begun and 4 ended, it is fresh if `begun` is now 5, and no longer at
    // 6. The last line of the log is then surely from this press, which makes it right to look
    // there for the refusal.
    if (isFresh && log.at(-1)!.includes(POST_CHANGED.tr)) faults.push('Refused, though nobody has changed it')
    pages[who] = readPage()
  }

  // The member's plan comes first and is awaited, and the owner's page is read again after it, so
  // both start out from its result.
  await press('member', 'plan')
  pages.owner = readPage()
  for (let step = 0; step < STEPS; step++) {
    const who = oneOf(['owner', 'member'] as const)
    if (random() < 0.4) pages[who] = readPage()
    const waits = random() < 0.3
    // Not awaited, so that presses overlap: the clock moves on by less than 100 ms after a press,
    // while a platform may take almost 3 seconds. Awaiting it here would also stall, as only the
    // next line moves the clock.
    if (!waits) pressed.push(press(who, oneOf(Object.keys(buttons))))
    await vi.advanceTimersByTimeAsync(waits ? upTo(4 * SECOND) : upTo(100))
  }
  // Leaves room for plans up to 8 seconds ahead and for slow answers, so that the copies are
  // counted after the last press has ended.
  await vi.advanceTimersByTimeAsync(30 * SECOND)
  await Promise.all(pressed)

  const held = copiesOf(shop)
  for (const copy of held) {
    const content = contentOf(copy)
    if (!agreement.covers(content, copy.publishedAt)) faults.push(`Not agreed to: ${content}`)
  }
  // With two copies on one platform and one on another, the set holds 2 names for 3 copies.
  if (new Set(held.map(({ platform }) => platform)).size < held.length) faults.push('Twice on a platform')
  expect(faults, log.join('\n')).toEqual([])
}

test('whatever a platform holds, the owner has agreed to in just these words, on this account, once', async () => {
  // In one transaction the disk is written once, which is most of the time.
  await transactionAtStart(async () => {
    // One walk after the other, because they share the mocked publishCopy and the clock, which the
    // next walk would change under the one before.
    for (let seed = 1; seed <= WALKS; seed++) await walk(seed)
  })
})
