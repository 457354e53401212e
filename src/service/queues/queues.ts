/*
 * Lists a workspace's repost queues, gathers the published posts a queue can be made of, and saves
 * a form as a queue. Listing, planner and save share the canRepeat test, so what the planner
 * offers is what a save accepts, unless the post changes in between. A save finishes its refusals
 * before it stores anything. It then hands the record to keepQueue, which works out nextAt and
 * starts or cancels the job that takes the turns.
 */
import { randomUUID } from 'node:crypto'
import { setImmediate as nextTurn } from 'node:timers/promises'
import { Refusal } from '#core/operations/refusal.ts'
import { turkeyDay } from '#locale/dates.ts'
import { shortened } from '#locale/letters.ts'
import { cardCaption, livePlatforms } from '#posts/post.ts'
import { isVideoPlatform } from '#posts/publish/video-platform.ts'
import {
  isInRange,
  isSamePlan,
  OUT_OF_RANGE,
  type QueueForm,
  type RepostPlannerData,
  type RepostQueue,
} from '#posts/queue/repost-queue.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findPost, listPosts, requirePost } from '#service/posts/posts.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { requireRight } from '#service/team/rights.ts'
import { checkAccounts, usableAccounts } from './accounts.ts'
import { nearDayIn } from './passed-dates.ts'
import { passedOverReader, whyAllOutdated } from './passed-over.ts'
import { canRepeat, isOfToday } from './reposts.ts'
import { type Queue, queues } from './stored-queues.ts'
import { keepQueue } from './turns.ts'

const READ_AT_ONCE = 50
const SHOWN_LENGTH = 140

const REFUSALS = {
  notFound: { tr: 'Kuyruk bulunamadı.', en: 'Queue not found.' },
  noPosts: { tr: 'Kuyruk için en az bir gönderi seç.', en: 'Pick at least one post for the queue.' },
  notOffered: {
    tr: 'Seçtiğin paylaşımlardan biri silinmiş ya da yeniden yayınlanamıyor.',
    en: 'One of the posts you picked was deleted or cannot be published again.',
  },
}

/**
 * Posts that cannot be repeated are left out of the answer only; the stored queue keeps their ids.
 * A resting queue shows no next time, though its record still holds one.
 */
export function listRepostQueues(workspaceId: WorkspaceId): RepostQueue[] {
  const isOffered = (postId: string) => canRepeat(workspaceId, findPost(workspaceId, postId))
  return queues
    .list(workspaceId, { order: 'asc' })
    .map(({ id, name, postIds, everyDays, hour, active, nextAt, restsSince }) => ({
      id,
      name,
      everyDays,
      hour,
      active,
      nextAt: restsSince ? '' : nextAt,
      postIds: postIds.filter(isOffered),
    }))
}

/** A shop with years behind it has many posts, so others are answered in between. */
export async function readRepostPlanner(workspaceId: WorkspaceId): Promise<RepostPlannerData> {
  const whyPassedOver = passedOverReader(workspaceId)
  const posts: RepostPlannerData['posts'] = []
  for (const post of listPosts(workspaceId, { status: ['published', 'published_without_location'] })) {
    if (!canRepeat(workspaceId, post)) continue
    // The count is of posts already kept, so it waits before the 1st, the 51st, the 101st and so
    // on.
    if (posts.length % READ_AT_ONCE === 0) await nextTurn()
    const text = cardCaption(post)
    posts.push({
      id: post.id,
      name: post.productName ?? '',
      text: shortened(text.replace(/\s+/g, ' ').trim(), SHOWN_LENGTH),
      nearDay: nearDayIn(text),
      publishedAt: post.publishedAt ?? '',
      hidesOn: post.mediaKind === 'video' ? livePlatforms(post).filter(isVideoPlatform) : [],
      passedOver: whyPassedOver(post).why,
    })
  }
  // Read after the last wait, so queues saved while the posts were gathered are included.
  return { queues: listRepostQueues(workspaceId), posts }
}

/** A new queue that equals a stored one is that one: it was sent again after a lost answer. */
function storedQueue(workspaceId: WorkspaceId, form: QueueForm): Queue | undefined {
  if (!form.id) {
    // Names are stored trimmed, so the form's must be trimmed to match.
    const namesakes = queues.list(workspaceId, { where: { name: form.name.trim() } })
    return namesakes.find((queue) => isSamePlan(queue, form))
  }
  const queue = queues.get(workspaceId, form.id)
  // An unknown id is refused, not created, so a late save cannot bring back a queue that is gone.
  if (!queue) throw new Refusal(REFUSALS.notFound, 404)
  return queue
}

/** A post that was deleted since it was queued is left out. Any other that is not offered is refused. */
function checkedPostIds(workspaceId: WorkspaceId, form: QueueForm, stored?: Queue): string[] {
  // The order is the order of turns, and a repeated id keeps its first place. postsInTurn finds
  // its place with indexOf: in a, b, a, c the second a would lead back to b, and c would wait as
  // long as a and b can go.
  const postIds = [...new Set(form.postIds)].filter((id) => {
    if (canRepeat(workspaceId, findPost(workspaceId, id))) return true
    if (stored?.postIds.includes(id)) return false
    throw new Refusal(REFUSALS.notOffered)
  })
  // Only a stored queue that is saved as paused may be left without posts.
  if (postIds.length === 0 && (form.active || !stored)) throw new Refusal(REFUSALS.noPosts)
  return postIds
}

/** Where the last turn's post is taken out, the one before it marks the place. */
function lastPostAmong(postIds: string[], { postIds: before, lastPostId = '' }: Queue): string | undefined {
  // With a, b, c, d stored, c last and c now removed, the slice is a, b, c and the answer b, so d
  // comes next. If the last post is not in the old list, the slice is empty and turns begin at the
  // top.
  return before.slice(0, before.indexOf(lastPostId) + 1).findLast((id) => postIds.includes(id))
}

export function saveRepostQueue(actor: Actor, form: QueueForm): { ok: true } {
  requireRight(actor, 'sendDirectly')
  const { workspaceId, userId } = actor
  for (const field of ['everyDays', 'hour'] as const) {
    if (!isInRange(field, form[field])) throw new Refusal(OUT_OF_RANGE[field])
  }
  const stored = storedQueue(workspaceId, form)
  const postIds = checkedPostIds(workspaceId, form, stored)
  const posts = postIds.map((id) => requirePost(workspaceId, id))
  // Asked only of an active queue, because takeTurn would stop it for the same reason.
  const outdated = form.active && whyAllOutdated(posts, passedOverReader(workspaceId))
  if (outdated) throw new Refusal(outdated)
  // It begins an interval after them, and not within the hour.
  const isAllOfToday = posts.every(isOfToday)
  // hasMissedTurn and restsSince are not carried over, so a save starts both afresh. If all posts
  // of a new queue went out today, today counts as its last turn: saved on a Monday with everyDays
  // 3, it first comes on Thursday, or a day later if that is a day of remembrance.
  keepQueue(workspaceId, {
    ...form,
    id: stored?.id ?? randomUUID(),
    name: form.name.trim(),
    postIds,
    // What the owner has begun goes on in their name, also when whoever changes it has left.
    savedBy: stored?.savedBy === ownerOf(workspaceId) ? stored.savedBy : userId,
    createdAt: stored?.createdAt ?? new Date().toISOString(),
    lastTurnDay: stored?.lastTurnDay ?? (isAllOfToday ? turkeyDay(Date.now()) : undefined),
    lastPostId: stored && lastPostAmong(postIds, stored),
    accounts: usableAccounts(workspaceId),
    lacks: stored?.lacks ?? [],
  })
  // It gets only the workspace, so it can take this save into account only once keepQueue has
  // stored it.
  checkAccounts(workspaceId)
  return { ok: true }
}
