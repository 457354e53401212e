import type { Bilingual } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { formatDateTime } from '#locale/dates.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { livePlatforms, type Post } from '#posts/post.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { notify, type Message } from '#service/notifications/notify.ts'
import { findPost, requireDetails, updatePost } from '#service/posts/posts.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { deliver } from './deliver.ts'
import { asPublished, targetsLeft } from './record-copy.ts'
import { prepareSubmission } from './submission.ts'

interface Plan {
  postId: string
  plannedBy: UserId
}

interface Miss {
  platform: PlatformId
  reason: Bilingual
}

const LATE_AFTER_MS = 60_000

const TITLES = {
  failed: { tr: 'Planlı paylaşım yayınlanamadı', en: 'A scheduled post could not be published' },
  incomplete: { tr: 'Planlı paylaşım eksik yayınlandı', en: 'A scheduled post did not reach every account' },
  late: { tr: 'Planlı paylaşım geç yayınlandı', en: 'A scheduled post went out late' },
}
const LIVE_ON = { tr: 'Yayında', en: 'Live' }
const lateBecause = (dueAt: string): Bilingual => ({
  tr: `Planlanan zamanda (${formatDateTime(dueAt)}) hizmet çalışmıyordu.`,
  en: `The service was not running at the planned time (${formatDateTime(dueAt, 'en')}).`,
})

const planId = (postId: string) => `plan/${postId}`

/** Nothing, when all went out in time. */
function reportOf(post: Post, dueAt: string, isLate: boolean, misses: Miss[]) {
  if (!isLate && misses.length === 0) return undefined
  const live = livePlatforms(post).map(platformDisplayName).join(', ')
  const body = (locale: keyof Bilingual) =>
    [
      post.productName && `“${post.productName}”`,
      ...misses.map(({ platform, reason }) => {
        const name = platformDisplayName(platform)
        return reason[locale].startsWith(name) ? reason[locale] : `${name}: ${reason[locale]}`
      }),
      live && `${LIVE_ON[locale]}: ${live}.`,
      isLate && lateBecause(dueAt)[locale],
    ]
      .filter(Boolean)
      .join(' ')
  return {
    title: TITLES[misses.length === 0 ? 'late' : live ? 'incomplete' : 'failed'],
    body: { tr: body('tr'), en: body('en') },
    severity: misses.length > 0 ? 'critical' : 'info',
    path: `/posts/${post.id}`,
  } satisfies Partial<Message>
}

async function runPlan({ owner, dueAt, input: { postId, plannedBy } }: Job<Plan>): Promise<void> {
  const isLate = Date.now() - Date.parse(dueAt) >= LATE_AFTER_MS
  /** Undefined once the plan was moved, cancelled or overtaken, or the post deleted. */
  const plannedPost = () => {
    const post = findPost(owner, postId)
    const isOurs = post?.status === 'scheduled' || (post?.publishedAt ?? '') >= dueAt
    return post?.scheduledAt === dueAt && isOurs ? post : undefined
  }

  const misses: Miss[] = []
  const before = plannedPost()
  for (const platform of before ? targetsLeft(before) : []) {
    if (!plannedPost()) return
    const slot = { workspaceId: owner, postId, platform }
    const outcome = await deliver(slot, `plan/${dueAt}`, () => prepareSubmission(slot))
    if (!outcome.ok) misses.push({ platform, reason: outcome.message })
  }

  const post = plannedPost()
  if (!post) return
  const report = reportOf(post, dueAt, isLate, misses)
  // With the job's end in one piece, or a restart would tell it twice.
  transaction(() => {
    updatePost(owner, postId, livePlatforms(post).length > 0 ? asPublished(post) : { status: 'failed' })
    const product = requireDetails(owner, postId).shareDesk
    if (report)
      for (const userId of new Set([ownerOf(owner), plannedBy])) notify(userId, { ...report, product })
    cancelPlan(owner, postId)
  })
}

export const plannedPostJob = defineJob('publish-planned-post', runPlan)

/** A post has one plan: a second one takes the place of the first. */
export function startPlan(workspaceId: WorkspaceId, plan: Plan, dueAt: Date): void {
  plannedPostJob.start(workspaceId, plan, { id: planId(plan.postId), dueAt })
}

export function cancelPlan(workspaceId: WorkspaceId, postId: string): void {
  plannedPostJob.cancel(workspaceId, planId(postId))
}
