import type { Bilingual } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { formatDateTime } from '#locale/dates.ts'
import { livePlatforms, type Post } from '#posts/post.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { notify, type Message } from '#service/notifications/notify.ts'
import { findPost, requireDetails, updatePost } from '#service/posts/posts.ts'
import { forgetSkip, holdBackIfSoldOut } from '#service/products/stock-guard.ts'
import { requireWithinLimits } from '#service/sandbox/limits.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { tellOfApproval } from '#service/team/approval-notices.ts'
import { roleOf } from '#service/team/rights.ts'
import { deliver } from './deliver.ts'
import { asPublished, targetsLeft } from './record-copy.ts'
import { type Miss, resultOf } from './share-result.ts'
import { prepareSubmission, submissionOf } from './submission.ts'

interface Plan {
  postId: string
  plannedBy: UserId
}

type Report = Omit<Message, 'product'>

const LATE_AFTER_MS = 60_000

const TITLES = {
  published: { tr: 'Planlı paylaşım yayınlandı', en: 'A scheduled post was published' },
  failed: { tr: 'Planlı paylaşım yayınlanamadı', en: 'A scheduled post could not be published' },
  incomplete: { tr: 'Planlı paylaşım eksik yayınlandı', en: 'A scheduled post did not reach every account' },
  late: { tr: 'Planlı paylaşım geç yayınlandı', en: 'A scheduled post went out late' },
}
const soldOutReport = ({ id, productName }: Post): Report => ({
  title: { tr: 'Planlı paylaşım atlandı, stok yok', en: 'A scheduled post was skipped, out of stock' },
  body: {
    tr: `“${productName}” tükendi. Stok girince yeniden planla.`,
    en: `“${productName}” has sold out. Enter stock and plan it again.`,
  },
  severity: 'critical',
  path: `/posts/${id}`,
})
const BROKEN_OFF = { tr: 'Gönderim tamamlanamadı.', en: 'Sending could not be finished.' }
const lateBecause = (dueAt: string): Bilingual => ({
  tr: `Planlanan zamanda (${formatDateTime(dueAt)}) hizmet çalışmıyordu.`,
  en: `The service was not running at the planned time (${formatDateTime(dueAt, 'en')}).`,
})

const planId = (postId: string) => `plan/${postId}`

function reportOf(post: Post, dueAt: string, isLate: boolean, misses: Miss[]): Report {
  const missed = livePlatforms(post).length > 0 ? 'incomplete' : 'failed'
  return {
    ...resultOf(post, misses, isLate ? lateBecause(dueAt) : undefined),
    title: TITLES[misses.length > 0 ? missed : isLate ? 'late' : 'published'],
  }
}

/** Undefined once the plan was moved, cancelled or overtaken, or the post deleted. */
function plannedPost({ owner, dueAt, input }: Job<Plan>): Post | undefined {
  const post = findPost(owner, input.postId)
  const isOurs = post?.status === 'scheduled' || (post?.publishedAt ?? '') >= dueAt
  return post?.scheduledAt === dueAt && isOurs ? post : undefined
}

function platformsLeft(job: Job<Plan>): PlatformId[] {
  const post = plannedPost(job)
  return post ? targetsLeft(post) : []
}

/** With the job's end in one piece, or a restart would tell it twice. */
function closePlan({ owner, input }: Job<Plan>, state: Partial<Post>, report: Report): void {
  const { postId, plannedBy } = input
  transaction(() => {
    updatePost(owner, postId, state)
    const product = requireDetails(owner, postId).shareDesk
    const told = [...new Set([ownerOf(owner), plannedBy])].filter((userId) =>
      roleOf({ userId, workspaceId: owner }),
    )
    for (const userId of told) notify(userId, { ...report, product, kind: 'scheduled_published' })
    cancelPlan(owner, postId)
  })
}

function endPlan(job: Job<Plan>, isLate: boolean, misses: Miss[]): void {
  const post = plannedPost(job)
  if (!post) return
  const state: Partial<Post> = livePlatforms(post).length > 0 ? asPublished(post) : { status: 'failed' }
  closePlan(job, state, reportOf(post, job.dueAt, isLate, misses))
}

/** What some platform has already is no draft any more, and goes on to the others. */
function skipIfSoldOut(job: Job<Plan>): void {
  const post = plannedPost(job)
  if (!post || livePlatforms(post).length > 0 || !holdBackIfSoldOut(job.owner, post)) return
  closePlan(job, { status: 'review', scheduledAt: null }, soldOutReport(post))
}

/** Nothing goes out unapproved. The post goes on waiting, as a draft. */
function lapse(workspaceId: WorkspaceId, post: Post): void {
  transaction(() => {
    dropPlan(workspaceId, post)
    tellOfApproval('lapsed', workspaceId, post, [ownerOf(workspaceId)])
  })
}

async function runPlan(job: Job<Plan>): Promise<void> {
  const { owner, dueAt, input, signal } = job
  const isLate = Date.now() - Date.parse(dueAt) >= LATE_AFTER_MS
  const misses: Miss[] = []
  skipIfSoldOut(job)
  for (const platform of platformsLeft(job)) {
    const post = plannedPost(job)
    if (!post) return
    if (post.approval === 'pending') return lapse(owner, post)
    const slot = { workspaceId: owner, postId: input.postId, platform }
    const outcome = await deliver(slot, `plan/${dueAt}`, () => prepareSubmission(slot))
    if (signal.aborted) return
    if (!outcome.ok) misses.push({ platform, reason: outcome.message })
  }
  endPlan(job, isLate, misses)
}

/** Or the post would stay planned for a time that has passed. */
function giveUpPlan(job: Job<Plan>): void {
  endPlan(
    job,
    false,
    platformsLeft(job).map((platform) => ({ platform, reason: BROKEN_OFF })),
  )
}

export const plannedPostJob = defineJob('publish-planned-post', runPlan, { onGivenUp: giveUpPlan })

/** What is sure to be refused at its minute is refused now, while somebody is there to mend it. */
export function requireFitsPlan(workspaceId: WorkspaceId, post: Post): void {
  for (const platform of targetsLeft(post)) requireWithinLimits(submissionOf(workspaceId, post, platform))
}

/** A post has one plan: a second one takes the place of the first. */
export function startPlan(workspaceId: WorkspaceId, plan: Plan, dueAt: Date): void {
  forgetSkip(workspaceId, plan.postId)
  plannedPostJob.start(workspaceId, plan, { id: planId(plan.postId), dueAt })
}

export function cancelPlan(workspaceId: WorkspaceId, postId: string): void {
  plannedPostJob.cancel(workspaceId, planId(postId))
}

/** Leaves a planned post without a time: a draft, unless some platform has it already. */
export function dropPlan(workspaceId: WorkspaceId, post: Post): void {
  if (post.status !== 'scheduled') return
  cancelPlan(workspaceId, post.id)
  const state: Partial<Post> = livePlatforms(post).length > 0 ? asPublished(post) : { status: 'review' }
  updatePost(workspaceId, post.id, { ...state, scheduledAt: null })
}
