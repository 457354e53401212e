import type { Bilingual } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { formatDateTime } from '#locale/dates.ts'
import { isLive, livePlatforms, targetsLeft, type Post } from '#posts/post.ts'
import { recordRun } from '#service/automation/runs.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { notify, type Message, withdraw } from '#service/notifications/notify.ts'
import { findPost, listPosts, requireDetails, sendersOf, updatePost } from '#service/posts/posts.ts'
import { holdReader } from '#service/products/held-posts.ts'
import { forgetSkip, noteSkip } from '#service/products/skipped-posts.ts'
import { copies } from '#service/sandbox/copies.ts'
import { requireWithinLimits } from '#service/sandbox/limits.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { approvalTag, tellOfApproval } from '#service/team/approval-notices.ts'
import type { Person } from '#service/team/rights.ts'
import { BROKEN_OFF, deliver, resumeDelivery } from './deliver.ts'
import { isTooLate, readDelivery, unfinishedUploads, writeDelivery } from './delivery.ts'
import { tellOfMissed } from './missed-notice.ts'
import { asPublished } from './record-copy.ts'
import { endOf, type Miss, shareResultOf } from './share-result.ts'
import { skipNotice } from './skip-notice.ts'
import { prepareSubmission, submissionOf } from './submission.ts'

interface Plan {
  postId: string
  plannedBy: UserId
  /** The time that the shop had set, where the staff have sent a failed post again. */
  shopsTime?: string | null
}

const LATE_AFTER_MS = 60_000

const TITLES = {
  published: { tr: 'Planlı paylaşım yayınlandı', en: 'A scheduled post was published' },
  hidden: { tr: 'Planlı video gizli yüklendi', en: 'A scheduled video was uploaded as private' },
  failed: { tr: 'Planlı paylaşım yayınlanamadı', en: 'A scheduled post could not be published' },
  incomplete: { tr: 'Planlı paylaşım eksik yayınlandı', en: 'A scheduled post did not reach every account' },
  late: { tr: 'Planlı paylaşım geç yayınlandı', en: 'A scheduled post went out late' },
}
const lateBecause = (dueAt: string): Bilingual => ({
  tr: `Planlanan zamanda (${formatDateTime(dueAt)}) hizmet çalışmıyordu.`,
  en: `The service was not running at the planned time (${formatDateTime(dueAt, 'en')}).`,
})

const planId = (postId: string) => `plan/${postId}`

/** The post while this job's plan holds: not once it was moved, cancelled or overtaken, or the post deleted. */
function plannedPost({ owner, dueAt, input }: Job<Plan>): Post | undefined {
  const post = findPost(owner, input.postId)
  if (post?.scheduledAt !== dueAt) return undefined
  // The last delivery makes it a published post, before the plan itself has ended.
  const isPublishedSince = (post.publishedAt ?? '') >= dueAt
  return post.status === 'scheduled' || isPublishedSince ? post : undefined
}

function platformsLeft(job: Job<Plan>): PlatformId[] {
  const post = plannedPost(job)
  return post ? targetsLeft(post) : []
}

/**
 * Ends the plan, and tells the shop's owner and whoever sent or planned it. Both happen in one transaction, or a job that
 * runs again after a restart would tell them twice.
 */
function closePlan(
  { owner, input }: Job<Plan>,
  state: Partial<Post>,
  reportFor: (person: Person, post: Post) => Message,
): void {
  const { postId, plannedBy } = input
  transaction(() => {
    const post = updatePost(owner, postId, state)
    // The owner may have moved what somebody else had sent.
    const waiting = othersWaitingFor({ userId: plannedBy, workspaceId: owner }, post)
    const { repostOf } = requireDetails(owner, postId)
    for (const userId of new Set([ownerOf(owner), plannedBy, ...waiting])) {
      const report = reportFor({ userId, workspaceId: owner }, post)
      // After a month, the repeats that went well would have pushed everything else out of the bell.
      const tag = repostOf && report.severity === 'info' ? `repeat/${repostOf}` : report.tag
      // Whoever has had enough of "published" each day still hears of what was not.
      const kind = report.severity === 'info' ? 'scheduled_published' : undefined
      // That it was approved goes without saying now.
      withdraw(userId, approvalTag(postId))
      notify(userId, { ...report, tag, kind })
    }
    cancelPlan(owner, postId)
  })
}

/** Of a plan that reached nobody. What the owner had approved, their team doesn't delete. */
const unsent = ({ approval }: Post, state: Partial<Post>): Partial<Post> => ({
  ...state,
  ...(approval === 'approved' && { ownersPlan: true }),
})

function endPlan(job: Job<Plan>, isLate: boolean, misses: Miss[]): void {
  const post = plannedPost(job)
  if (!post) return
  const { shopsTime: scheduledAt = post.scheduledAt } = job.input
  const state =
    livePlatforms(post).length > 0 ? asPublished(post) : unsent(post, { status: 'failed', scheduledAt })
  const result = shareResultOf(job.owner, post, misses, isLate ? lateBecause(job.dueAt) : undefined)
  const title = TITLES[isLate && misses.length === 0 ? 'late' : endOf(post, misses)]
  closePlan(job, state, () => ({ ...result, title }))
}

/** Makes a post that no longer holds a draft again. */
function skipIfHeld(job: Job<Plan>): void {
  const { owner } = job
  const post = plannedPost(job)
  if (!post || livePlatforms(post).length > 0) return
  const { heldBy, ...words } = holdReader(owner)(post)
  recordRun(owner, 'stock_guard', heldBy === 'soldOut' ? 1 : 0)
  if (!heldBy) return
  noteSkip(owner, post.id, heldBy, job.dueAt)
  closePlan(job, unsent(post, { status: 'review', scheduledAt: null }), (person, draft) =>
    skipNotice(person, draft, { heldBy, ...words }),
  )
}

/** A draft again, or published where some platform has it. */
function stateOfMissed(workspaceId: WorkspaceId, post: Post): Partial<Post> {
  const times = { scheduledAt: null, missedAt: post.scheduledAt }
  const live = post.publishRefs.find(isLive)
  if (live) {
    const publishedAt = copies.get(workspaceId, live.remoteId)?.publishedAt ?? post.scheduledAt
    return { ...asPublished(post), ...times, publishedAt }
  }
  // An approval was for the plan's time, and ends with it.
  const approval = post.approval === 'approved' ? null : post.approval
  return unsent(post, { status: 'review', approval, ...times })
}

/** Earliest first. One that still waits for approval lapses by itself, for that reason. */
function listMissed(workspaceId: WorkspaceId): Post[] {
  const timeOf = ({ scheduledAt }: Post) => scheduledAt ?? ''
  return listPosts(workspaceId, { status: 'scheduled' })
    .filter((post) => post.approval !== 'pending' && isTooLate(timeOf(post)))
    .sort((one, other) => timeOf(one).localeCompare(timeOf(other)))
}

/** Ends all plans of the shop whose time is long past, as the service was off, and tells of them at once. */
async function endMissedPlans(workspaceId: WorkspaceId): Promise<void> {
  // Right before the stop, some platform may have got one.
  for (const post of listMissed(workspaceId))
    for (const platform of targetsLeft(post)) await resumeDelivery({ workspaceId, postId: post.id, platform })
  transaction(() => {
    const owner = ownerOf(workspaceId)
    const missed = listMissed(workspaceId).map((planned) => {
      const plan = plannedPostJob.openInput(workspaceId, planId(planned.id))
      const post = { ...planned, scheduledAt: plan?.shopsTime ?? planned.scheduledAt }
      const people = [owner, ...othersWaitingFor({ userId: owner, workspaceId }, planned)]
      updatePost(workspaceId, post.id, stateOfMissed(workspaceId, post))
      noteSkip(workspaceId, post.id, 'missed', post.scheduledAt)
      cancelPlan(workspaceId, post.id)
      return { ...post, people }
    })
    for (const userId of new Set(missed.flatMap(({ people }) => people)))
      tellOfMissed(
        userId,
        workspaceId,
        missed.filter(({ people }) => people.includes(userId)),
      )
  })
}

/** Ends the plan of a post that nobody has approved in time. It goes on waiting for that, as a draft. */
function lapse(workspaceId: WorkspaceId, post: Post): void {
  const userId = ownerOf(workspaceId)
  transaction(() => {
    const others = othersWaitingFor({ userId, workspaceId }, post)
    dropPlan(workspaceId, post)
    tellOfApproval('lapsed', workspaceId, post, [userId, ...others])
  })
}

async function runPlan(job: Job<Plan>): Promise<void> {
  const { owner, dueAt, input, signal } = job
  const misses: Miss[] = []
  if (isTooLate(dueAt)) await endMissedPlans(owner)
  skipIfHeld(job)
  const left = platformsLeft(job)
  const isLate = left.length > 0 && Date.now() - Date.parse(dueAt) >= LATE_AFTER_MS
  for (const platform of left) {
    // The machine may have slept since the one before.
    if (isTooLate(dueAt)) await endMissedPlans(owner)
    const post = plannedPost(job)
    if (!post) return
    if (post.approval === 'pending') return lapse(owner, post)
    // The one before may have taken its time, and the accounts may be others by now.
    if (!targetsLeft(post).includes(platform)) continue
    const slot = { workspaceId: owner, postId: input.postId, platform }
    const outcome = await deliver(slot, `plan/${dueAt}`, () => prepareSubmission(slot))
    // At the time limit the job was given up, and its plan ended there.
    if (signal.aborted) return
    if (!outcome.ok) misses.push({ platform, reason: outcome.message })
  }
  endPlan(job, isLate, misses)
}

/** Ends the plan of a job that failed for good, or its post would stay planned for a time that has passed. */
function giveUpPlan(job: Job<Plan>): void {
  endPlan(
    job,
    false,
    platformsLeft(job).map((platform) => ({ platform, reason: BROKEN_OFF })),
  )
}

export const plannedPostJob = defineJob('publish-planned-post', runPlan, { onGivenUp: giveUpPlan })

/** Refuses a planned post that its platforms would refuse at the planned minute, when nobody is there to mend it. */
export function requireFitsPlan(workspaceId: WorkspaceId, post: Post): void {
  for (const platform of targetsLeft(post)) requireWithinLimits(submissionOf(workspaceId, post, platform))
}

/** Where an upload has broken off, the plan tells how it ends, and not a failure hours later. */
function takeOverUploads(workspaceId: WorkspaceId, postId: string): void {
  for (const platform of unfinishedUploads(workspaceId, postId)) {
    const slot = { workspaceId, postId, platform }
    const { attempt, ...rest } = readDelivery(slot)
    if (attempt) writeDelivery(slot, { ...rest, attempt: { ...attempt, sharedBy: undefined } })
  }
}

/** A post has one plan: a second one takes the place of the first. */
export function startPlan(workspaceId: WorkspaceId, plan: Plan, dueAt: Date): void {
  takeOverUploads(workspaceId, plan.postId)
  forgetSkip(workspaceId, plan.postId)
  plannedPostJob.start(workspaceId, plan, { id: planId(plan.postId), dueAt })
}

export function cancelPlan(workspaceId: WorkspaceId, postId: string): void {
  plannedPostJob.cancel(workspaceId, planId(postId))
}

/** Whoever else has sent this post for approval or planned it counts on it. */
export function othersWaitingFor({ userId, workspaceId }: Person, { id, approval }: Post): UserId[] {
  const senders = approval ? sendersOf(workspaceId, id) : []
  const planner = plannedPostJob.openInput(workspaceId, planId(id))?.plannedBy ?? userId
  return [...senders, planner].filter((one) => one !== userId)
}

/** Leaves a planned post without a time: a draft, unless some platform has it already. */
export function dropPlan(workspaceId: WorkspaceId, post: Post): void {
  if (post.status !== 'scheduled') return
  cancelPlan(workspaceId, post.id)
  const state: Partial<Post> = livePlatforms(post).length > 0 ? asPublished(post) : { status: 'review' }
  updatePost(workspaceId, post.id, { ...state, scheduledAt: null })
}
