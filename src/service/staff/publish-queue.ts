import { shownOf } from '#posts/goes-out.ts'
import { targetsLeft, type Post } from '#posts/post.ts'
import { everyPost, updatePost } from '#service/posts/posts.ts'
import { withContent } from '#service/posts/read-post.ts'
import { isTooLate, lastRefusals } from '#service/publishing/delivery.ts'
import { startPlan } from '#service/publishing/planned.ts'
import { digestOf } from '#service/secrets.ts'
import { ownerOf } from '#service/store/owner.ts'
import { type Stored, transaction } from '#service/store/store.ts'
import { lacksApproval } from '#service/team/approval.ts'
import type { PublishQueueRow, Requeued } from '#staff/queues/publish-queue-row.ts'

const MOST_LISTED = 200
const STATE_ORDER = ['failed', 'pending_approval', 'scheduled']

const stateOf = (post: Post) => (lacksApproval(post) ? 'pending_approval' : post.status)
const rankOf = (post: Post) => STATE_ORDER.indexOf(stateOf(post))
const timeOf = (post: Post) => post.scheduledAt ?? post.createdAt

const refusalsOf = ({ owner, value }: Stored<Post>) => lastRefusals(owner, value.id, targetsLeft(value))

const contentOf = (stored: Stored<Post>) =>
  digestOf(JSON.stringify([shownOf(withContent(stored.owner, stored.value)), refusalsOf(stored)]))

function rowOf(stored: Stored<Post>): PublishQueueRow {
  const { value: post } = stored
  const reasons = Object.values(refusalsOf(stored)).map((reason) => reason.tr)
  return {
    id: post.id,
    productName: post.productName ?? '',
    channel: targetsLeft(post).join(', '),
    dueTime: post.scheduledAt ?? '',
    status: stateOf(post),
    apiResponse: '',
    lastError: [...new Set(reasons)].join(' '),
    content: contentOf(stored),
  }
}

function compare({ value: a }: Stored<Post>, { value: b }: Stored<Post>): number {
  const byTime = timeOf(a).localeCompare(timeOf(b))
  return rankOf(a) - rankOf(b) || (stateOf(a) === 'failed' ? -byTime : byTime)
}

/** Of all shops: what failed, the latest first, then what waits for approval, then what is planned. */
export function readPublishQueue(limit: number): PublishQueueRow[] {
  const planned = everyPost({ status: ['failed', 'scheduled'] }).filter(
    ({ value }) => value.approval !== 'pending',
  )
  return [...planned, ...everyPost({ approval: 'pending' })]
    .sort(compare)
    .slice(0, Math.min(limit, MOST_LISTED))
    .map(rowOf)
}

function requeue({ owner, value: post }: Stored<Post>): void {
  const shopsTime = post.scheduledAt ?? null
  // A plan's time is the key of its attempts: under the old one the platforms' old refusals would be answered.
  const dueAt = new Date(Math.max(Date.now(), shopsTime ? Date.parse(shopsTime) + 1 : 0))
  updatePost(owner, post.id, { status: 'scheduled', scheduledAt: dueAt.toISOString() })
  startPlan(owner, { postId: post.id, plannedBy: ownerOf(owner), shopsTime }, dueAt)
}

/**
 * Plans this failed post for now; without an id, every one that may still go out unasked. The older ones are left to
 * their shops. From there it goes the way of any plan. One that has changed or was tried since the list was read stays:
 * `seen` holds each row's `content`.
 */
export function requeueFailed(postId?: string, seen: Record<string, string> = {}): Requeued {
  return transaction(() => {
    const failed = everyPost({ status: 'failed', id: postId }).filter(({ value }) => !lacksApproval(value))
    const meant = failed.filter(({ value }) => postId !== undefined || !isTooLate(timeOf(value)))
    const asSeen = meant.filter((stored) => [undefined, contentOf(stored)].includes(seen[stored.value.id]))
    asSeen.forEach(requeue)
    return { requeuedCount: asSeen.length, leftCount: failed.length - meant.length }
  })
}
