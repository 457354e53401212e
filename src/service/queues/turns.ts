import type { Bilingual } from '#core/config/locale.ts'
import { DAY_MS, turkeyDay, wallToInstant } from '#locale/dates.ts'
import type { Post } from '#posts/post.ts'
import { NEW_QUEUE, type RepostQueue } from '#posts/queue/repost-queue.ts'
import { defineJob, defineRepeatingJob, type Job } from '#service/jobs/jobs.ts'
import { dailyAt, everyMinutes } from '#service/jobs/times.ts'
import { notify } from '#service/notifications/notify.ts'
import { findPost } from '#service/posts/posts.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { lacksApproval } from '#service/team/approval.ts'
import { may } from '#service/team/rights.ts'
import { canRepeat, planRepost } from './reposts.ts'

export interface Queue extends RepostQueue {
  createdAt: string
  /** It runs in this person's name, while they have the right. */
  savedBy: UserId
  lastTurnDay?: string
  lastPostId?: string
}

const STOPPED = { tr: 'Tekrarlayan plan durdu', en: 'A repeating plan has stopped' }
const REASONS = {
  noPosts: { tr: 'Yeniden yayınlanacak paylaşımı kalmadı.', en: 'None of its posts is left.' },
  unapproved: {
    tr: 'Paylaşımları ekip tarafından değiştirildi ve onaylanmadı.',
    en: 'The team has changed its posts, and they are not approved.',
  },
  noRight: {
    tr: 'Başlatan kişinin artık onaysız paylaşma yetkisi yok.',
    en: 'Whoever started it may no longer share without approval.',
  },
}

export const queues = collection<Queue>('repost-queue', {
  sortBy: (queue) => queue.createdAt,
  defaults: NEW_QUEUE,
})

/** The next time its hour comes, but never before the interval since the last turn has passed. */
function nextTurn({ hour, everyDays, lastTurnDay }: Omit<Queue, 'nextAt'>): Date {
  const lastDayBegan = lastTurnDay && wallToInstant(`${lastTurnDay}T00:00`)
  const restsUntil = lastDayBegan ? Date.parse(lastDayBegan) + everyDays * DAY_MS - 1 : 0
  return dailyAt(hour)(new Date(Math.max(Date.now(), restsUntil)))
}

/** The one way to store a queue, so that its job always waits for its `nextAt`. */
export function keepQueue(workspaceId: WorkspaceId, queue: Omit<Queue, 'nextAt'>): void {
  const dueAt = nextTurn(queue)
  const id = `queue/${queue.id}`
  transaction(() => {
    queues.put(workspaceId, queue.id, { ...queue, nextAt: dueAt.toISOString() })
    if (queue.active) queueTurnJob.start(workspaceId, queue.id, { id, dueAt })
    else queueTurnJob.cancel(workspaceId, id)
  })
}

/** Answers whether any was running. */
export function pauseQueues(workspaceId: WorkspaceId): boolean {
  const running = queues.list(workspaceId).filter((queue) => queue.active)
  for (const queue of running) keepQueue(workspaceId, { ...queue, active: false })
  return running.length > 0
}

function postsInTurn(workspaceId: WorkspaceId, { postIds, lastPostId = '' }: Queue): Post[] {
  const next = postIds.indexOf(lastPostId) + 1
  return [...postIds.slice(next), ...postIds.slice(0, next)]
    .map((id) => findPost(workspaceId, id))
    .filter((post) => canRepeat(workspaceId, post))
}

function stop(workspaceId: WorkspaceId, queue: Queue, reason: Bilingual): void {
  const name = queue.name && `“${queue.name}” `
  keepQueue(workspaceId, { ...queue, active: false })
  notify(ownerOf(workspaceId), {
    product: 'pelora',
    kind: 'scheduled_published',
    title: STOPPED,
    body: { tr: name + reason.tr, en: name + reason.en },
    path: '/settings',
  })
}

/** The new post and the next time are stored together, so a turn is taken once, whenever the service stops. */
function takeTurn({ owner: workspaceId, input: id, dueAt }: Job<string>): void {
  const queue = queues.get(workspaceId, id)
  if (!queue?.active || queue.nextAt !== dueAt) return
  const posts = postsInTurn(workspaceId, queue)
  const post = posts.find((one) => !lacksApproval(one))
  transaction(() => {
    if (!post) return stop(workspaceId, queue, posts.length > 0 ? REASONS.unapproved : REASONS.noPosts)
    if (!may({ userId: queue.savedBy, workspaceId }, 'sendDirectly'))
      return stop(workspaceId, queue, REASONS.noRight)
    keepQueue(workspaceId, { ...queue, lastTurnDay: turkeyDay(Date.now()), lastPostId: post.id })
    planRepost(workspaceId, post, queue.savedBy, dueAt)
  })
}

export const queueTurnJob = defineJob('take-queue-turn', takeTurn)

/** Turns that were set by a clock which ran ahead would only come when it stands there again. */
export const rightTurnsJob = defineRepeatingJob('right-queue-turns', everyMinutes(15), () => {
  const today = turkeyDay(Date.now())
  for (const { owner, value } of queues.everyone({ where: { active: true } })) {
    const queue = (value.lastTurnDay ?? '') > today ? { ...value, lastTurnDay: today } : value
    if (value.nextAt > nextTurn(queue).toISOString()) keepQueue(owner, queue)
  }
})
