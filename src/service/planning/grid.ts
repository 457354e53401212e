import { plansFor } from '#planning/calendar/calendar.ts'
import { type GridPreviewData, type GridTile, MAX_PINNED } from '#planning/grid/grid.ts'
import type { Submitted } from '#posts/review/approval.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { listPosts, updatePost } from '#service/posts/posts.ts'
import { holdReader } from '#service/products/held-posts.ts'
import { startPlan } from '#service/publishing/planned.ts'
import { copies, type Copy, copyUrl } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { editPost } from '#service/team/approval.ts'
import { needsApproval } from '#service/team/rights.ts'
import { copyPictureUrl, recentCopies } from './insights.ts'

/** For each account, the ids of its pinned copies, the last one pinned first. */
const pins = collection<string[]>('grid-pins')

/** A pinned copy keeps its place however old it gets, and frees it when it is deleted. */
const pinnedCopies = (workspaceId: WorkspaceId, handle: string) =>
  (pins.get(workspaceId, handle) ?? []).flatMap((id) => copies.get(workspaceId, id) ?? [])

const tileOf = (copy: Copy, slot: GridTile['slot']): GridTile => ({
  id: copy.id,
  slot,
  link: copyUrl(copy.id),
  image: copyPictureUrl(copy),
  caption: copy.text,
})

/** What is still to appear in the Instagram feed, latest first. */
function plannedForFeed(workspaceId: WorkspaceId) {
  return plansFor(listPosts(workspaceId, { status: 'scheduled' }), 'instagram')
    .filter((post) => post.igFormat !== 'story')
    .reverse()
}

export function gridPreviewOf(workspaceId: WorkspaceId): GridPreviewData {
  const hold = holdReader(workspaceId)
  const planned = plannedForFeed(workspaceId).map((post) => ({
    id: post.id,
    image: post.thumbnail,
    title: post.productName ?? '',
    when: post.scheduledAt,
    heldBy: hold(post).heldBy,
  }))
  const recent = recentCopies(workspaceId)
  if (recent.status !== 'ok') return { tiles: [], planned, liveError: 'no-instagram' }
  const pinned = pinnedCopies(workspaceId, recent.account.handle)
  const live = recent.copies.filter((copy) => !pinned.some(({ id }) => id === copy.id))
  return {
    tiles: [...pinned.map((copy) => tileOf(copy, 'pinned')), ...live.map((copy) => tileOf(copy, 'live'))],
    planned,
  }
}

/** Without `pinned` it turns what it finds, as the hosted server always does. */
export function togglePin(
  workspaceId: WorkspaceId,
  id: string,
  pinned?: boolean,
): { ok: boolean; reason?: 'limit' } {
  const copy = copies.get(workspaceId, id)
  if (copy?.platform !== 'instagram') return { ok: false }
  const known = pinnedCopies(workspaceId, copy.handle).map((other) => other.id)
  const others = known.filter((other) => other !== id)
  const next = (pinned ?? !known.includes(id)) ? [id, ...others] : others
  if (next.length > MAX_PINNED) return { ok: false, reason: 'limit' }
  pins.put(workspaceId, copy.handle, next)
  return { ok: true }
}

/**
 * The times stay, and go to the posts in the new order: all of them or none. A post that waits for approval goes
 * on waiting, since whoever moves its neighbour has not looked at it.
 */
export function reorderPlannedPosts(actor: Actor, ids: string[]): { ok: boolean } & Submitted {
  const { workspaceId, userId } = actor
  const awaitsApproval = needsApproval(actor)
  const planned = plannedForFeed(workspaceId)
  const wanted = new Set(ids)
  if (ids.length !== planned.length || !planned.every(({ id }) => wanted.has(id))) return { ok: false }

  const moves = planned.flatMap(({ id, scheduledAt }, place) =>
    ids[place] === id ? [] : { postId: ids[place]!, scheduledAt },
  )
  // A post whose minute has come is on its way out.
  if (moves.some(({ scheduledAt }) => Date.parse(scheduledAt) <= Date.now())) return { ok: false }
  transaction(() => {
    for (const { postId, scheduledAt } of moves) {
      editPost(actor, postId, () => {
        updatePost(workspaceId, postId, { scheduledAt })
        startPlan(workspaceId, { postId, plannedBy: userId }, new Date(scheduledAt))
      })
    }
  })
  return { ok: true, ...(awaitsApproval && { awaitsApproval }) }
}
