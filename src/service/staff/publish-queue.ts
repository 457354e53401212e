import { shownOf } from '#posts/goes-out.ts'
import type { Post } from '#posts/post.ts'
import { everyPost, updatePost } from '#service/posts/posts.ts'
import { withContent } from '#service/posts/read-post.ts'
import { lastRefusals } from '#service/publishing/delivery.ts'
import { startPlan } from '#service/publishing/planned.ts'
import { targetsLeft } from '#service/publishing/record-copy.ts'
import { digestOf } from '#service/secrets.ts'
import { ownerOf } from '#service/store/owner.ts'
import { type Stored, transaction } from '#service/store/store.ts'
import { lacksApproval } from '#service/team/approval.ts'
import type { PublishQueueRow } from '#staff/queues/publish-queue-row.ts'

const MOST_LISTED = 200
const STATE_ORDER = ['failed', 'pending_approval', 'scheduled']

const stateOf = (post: Post) => (lacksApproval(post) ? 'pending_approval' : post.status)
const rankOf = (post: Post) => STATE_ORDER.indexOf(stateOf(post))
const timeOf = (post: Post) => post.scheduledAt ?? post.createdAt

const contentOf = ({ owner, value }: Stored<Post>) =>
  digestOf(JSON.stringify(shownOf(withContent(owner, value))))

function rowOf(stored: Stored<Post>): PublishQueueRow {
  const { owner, value: post } = stored
  const platforms = targetsLeft(post)
  const reasons = Object.values(lastRefusals(owner, post.id, platforms)).map((reason) => reason.tr)
  return {
    id: post.id,
    productName: post.productName ?? '',
    channel: platforms.join(', '),
    dueTime: post.scheduledAt ?? '',
    status: stateOf(post),
    apiResponse: '',
    lastError: [...new Set(reasons)].join(' '),
    content: contentOf(stored),
  }
}

/** Of all shops: what failed, then what waits for approval, then what is planned. */
export function readPublishQueue(limit: number): PublishQueueRow[] {
  const planned = everyPost({ status: ['failed', 'scheduled'] }).filter(
    ({ value }) => value.approval !== 'pending',
  )
  return [...planned, ...everyPost({ approval: 'pending' })]
    .sort(({ value: a }, { value: b }) => rankOf(a) - rankOf(b) || timeOf(a).localeCompare(timeOf(b)))
    .slice(0, Math.min(limit, MOST_LISTED))
    .map(rowOf)
}

function requeue({ owner, value: post }: Stored<Post>): void {
  // A plan's time is the key of its attempts: under the old one the platforms' old refusals would be answered.
  const dueAt = new Date(Math.max(Date.now(), post.scheduledAt ? Date.parse(post.scheduledAt) + 1 : 0))
  updatePost(owner, post.id, { status: 'scheduled', scheduledAt: dueAt.toISOString() })
  startPlan(owner, { postId: post.id, plannedBy: ownerOf(owner) }, dueAt)
}

/**
 * Plans this failed post, or every one, for now. From there it goes the way of any plan. One that its shop has changed
 * since the list was read stays: `seen` holds each row's `content`.
 */
export function requeueFailed(postId?: string, seen: Record<string, string> = {}): { requeuedCount: number } {
  return transaction(() => {
    const failed = everyPost({ status: 'failed', id: postId }).filter(
      (stored) =>
        !lacksApproval(stored.value) && [undefined, contentOf(stored)].includes(seen[stored.value.id]),
    )
    failed.forEach(requeue)
    return { requeuedCount: failed.length }
  })
}
