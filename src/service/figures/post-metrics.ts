/*
 * Gathers the engagement figures of one post, together with the workspace's usual engagement rate
 * to hold them against. copiesOf turns the id into the copies held for it, postMetricsOf picks one
 * of them, and figuresOf reads that copy's figures. What cannot be read stays null, so a missing
 * figure is not mistaken for zero.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { PostRealMetrics } from '#posts/boost/boost.ts'
import { POST_NOT_FOUND } from '#posts/post.ts'
import { recentCopies, totalsOf } from '#service/planning/insights.ts'
import { requirePost } from '#service/posts/posts.ts'
import { copies, type Copy } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const UNKNOWN = { reach: null, likes: null, comments: null, saves: null, shares: null, views: null }
const THREADS_NOTICE = 'Threads bu uygulamaya istatistik vermiyor; rakamları Threads uygulamasında gör.'

/** An `ig_` id names a copy that has no post here: made elsewhere, or left up when its post was deleted. */
function copiesOf(workspaceId: WorkspaceId, postId: string): Copy[] {
  // A publish ref whose copy is not held is skipped, so the list may be empty without an error.
  if (!postId.startsWith('ig_'))
    return requirePost(workspaceId, postId).publishRefs.flatMap(
      ({ remoteId }) => copies.get(workspaceId, remoteId) ?? [],
    )
  const copy = copies.get(workspaceId, postId.slice('ig_'.length))
  if (!copy) throw new Refusal(POST_NOT_FOUND, 404)
  return [copy]
}

/** Only the account that has the copy, and only while it is connected, tells its figures. */
function figuresOf(workspaceId: WorkspaceId, { id, platform, publishedAt }: Copy) {
  // The window is the single moment of publishing; the id then tells apart copies that share it.
  const read = recentCopies(workspaceId, platform, { from: publishedAt, upTo: publishedAt })
  return read.status === 'ok' ? read.copies.find((copy) => copy.id === id)?.figures : undefined
}

function baselineOf(workspaceId: WorkspaceId): number | null {
  const recent = recentCopies(workspaceId)
  const rate = recent.status === 'ok' ? totalsOf(recent.copies).rate : undefined
  // From percent to fraction: 4.5 becomes 0.045.
  return rate === undefined ? null : rate / 100
}

export function postMetricsOf(workspaceId: WorkspaceId, postId: string): PostRealMetrics {
  const held = copiesOf(workspaceId, postId)
  const on = (platform: Copy['platform']) => held.find((copy) => copy.platform === platform)
  // Instagram wins over Facebook and their figures are not added up. With neither, copy is
  // undefined, the spread adds nothing and the nulls of UNKNOWN remain.
  const copy = on('instagram') ?? on('facebook')
  return {
    metrics: { ...UNKNOWN, ...(copy && figuresOf(workspaceId, copy)) },
    baselineEngagementRate: baselineOf(workspaceId),
    ...(held.length === 1 && on('threads') && { notice: THREADS_NOTICE }),
  }
}
