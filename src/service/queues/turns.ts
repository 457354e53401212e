import type { Bilingual, Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { addDays, DAY_MS, formatDayTime, turkeyDay, wallToInstant } from '#locale/dates.ts'
import { isRemembrance, upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { livePlatforms, type Post } from '#posts/post.ts'
import { queueTitle } from '#posts/queue/repost-queue.ts'
import { noteWork } from '#service/current-work.ts'
import { forEachAlone } from '#service/failure.ts'
import { defineJob, defineRepeatingJob, type Job } from '#service/jobs/jobs.ts'
import { dailyAt, everyMinutes } from '#service/jobs/times.ts'
import { notify, withdraw } from '#service/notifications/notify.ts'
import { isTooLate } from '#service/publishing/delivery.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { lacksApproval } from '#service/team/approval.ts'
import { may } from '#service/team/rights.ts'
import { checkAccounts } from './accounts.ts'
import { passedOverReader, whyAllOutdated } from './passed-over.ts'
import { isOfToday, planRepost, repeatedLately } from './reposts.ts'
import { postsInTurn, type Queue, queues } from './stored-queues.ts'

const STOPPED = { tr: 'Tekrarlayan plan durdu', en: 'A repeating plan has stopped' }
const REASONS = {
  noPosts: { tr: 'Yeniden yayınlanacak gönderisi kalmadı.', en: 'None of its posts is left.' },
  unapproved: {
    tr: 'Paylaşımları ekip tarafından değiştirildi ve onaylanmadı.',
    en: 'The team has changed its posts, and they are not approved.',
  },
  noRight: {
    tr: 'Başlatan kişinin artık onaysız paylaşma yetkisi yok.',
    en: 'Whoever started it may no longer share without approval.',
  },
}

const stopTag = (id: string) => `queue-stopped/${id}`
const missedTag = (id: string) => `queue-missed/${id}`

/** On a day of remembrance nothing is sold. */
const restsOn = (day: string) => upcomingSpecialDays(day, 0).some(isRemembrance)

/** The next time its hour comes, but never before the interval since the last turn has passed. */
function nextTurn({ hour, everyDays, lastTurnDay }: Omit<Queue, 'nextAt'>): Date {
  const lastDayBegan = lastTurnDay && wallToInstant(`${lastTurnDay}T00:00`)
  const restsUntil = lastDayBegan ? Date.parse(lastDayBegan) + everyDays * DAY_MS - 1 : 0
  const next = dailyAt(hour)(new Date(Math.max(Date.now(), restsUntil)))
  return restsOn(turkeyDay(next)) ? dailyAt(hour)(next) : next
}

/** Whatever changes a queue's times stores it here, so that its job always waits for its `nextAt`. */
export function keepQueue(workspaceId: WorkspaceId, queue: Omit<Queue, 'nextAt'>): void {
  const dueAt = nextTurn(queue)
  const id = `queue/${queue.id}`
  transaction(() => {
    queues.put(workspaceId, queue.id, { ...queue, nextAt: dueAt.toISOString() })
    if (queue.active) queueTurnJob.start(workspaceId, queue.id, { id, dueAt })
    else queueTurnJob.cancel(workspaceId, id)
    withdraw(ownerOf(workspaceId), stopTag(queue.id))
    if (!queue.active || !queue.hasMissedTurn) withdraw(ownerOf(workspaceId), missedTag(queue.id))
  })
}

/** Answers whether any was running. */
export function pauseQueues(workspaceId: WorkspaceId): boolean {
  const running = queues.list(workspaceId).filter((queue) => queue.active)
  for (const queue of running) keepQueue(workspaceId, { ...queue, active: false })
  return running.length > 0
}

function stop(workspaceId: WorkspaceId, queue: Queue, reason: Bilingual): void {
  const name = queue.name && `“${queue.name}”: `
  keepQueue(workspaceId, { ...queue, active: false })
  notify(ownerOf(workspaceId), {
    product: 'pelora',
    title: STOPPED,
    body: { tr: name + reason.tr, en: name + reason.en },
    path: '/settings#tekrar',
    isOpen: true,
    tag: stopTag(queue.id),
  })
}

/** Its hour may always find the service off, and then it would never share anything. Told once for that hour. */
function tellOfMissedTurns(workspaceId: WorkspaceId, queue: Queue, turn: Date): void {
  const which = (locale: Locale) => `“${queueTitle(queue)}”, ${formatDayTime(turn, locale)}`
  notify(ownerOf(workspaceId), {
    product: 'pelora',
    title: { tr: 'Tekrarlayan plan üst üste atlandı', en: 'A repeating plan keeps missing its turns' },
    body: {
      tr: `${which('tr')}: hizmet yine çalışmıyordu. Çalıştığı bir saat seç.`,
      en: `${which('en')}: the service was off again. Pick a time at which it runs.`,
    },
    path: '/settings#tekrar',
    isOpen: true,
    key: `missed-turns/${queue.id}/${queue.hour}`,
    tag: missedTag(queue.id),
  })
}

/** The last turn that has come by now. A stop may have missed several. */
function turnOf({ everyDays }: Queue, dueAt: string): Date {
  const periodMs = everyDays * DAY_MS
  const missed = Math.floor((Date.now() - Date.parse(dueAt)) / periodMs)
  return new Date(Date.parse(dueAt) + missed * periodMs)
}

/** A turn that came a day later than usual, because a plan rested, leaves it its weekday. */
function usualDayOf(turn: Date, { lastTurnDay, everyDays }: Queue): string {
  const [day, dayBefore] = [turkeyDay(turn), addDays(turkeyDay(turn), -1)]
  const wasUsual = lastTurnDay && addDays(lastTurnDay, everyDays) === dayBefore
  return wasUsual && restsOn(dayBefore) ? dayBefore : day
}

/** What a plan repeats speaks of no hour, so a late turn still comes on its day. */
const isOver = (turn: Date) => isTooLate(turn.toISOString()) && turkeyDay(turn) !== turkeyDay(Date.now())

/** The new post and the next time are stored together, so a turn is taken once, whenever the service stops. */
function takeTurn({ owner: workspaceId, input: id, dueAt }: Job<string>): void {
  transaction(() => {
    checkAccounts(workspaceId)
    const queue = queues.get(workspaceId, id)
    if (!queue?.active || queue.nextAt !== dueAt) return
    const posts = postsInTurn(workspaceId, queue)
    const approved = posts.filter((post) => !lacksApproval(post))
    if (approved.length === 0)
      return stop(workspaceId, queue, posts.length > 0 ? REASONS.unapproved : REASONS.noPosts)
    const whyPassedOver = passedOverReader(workspaceId)
    const outdated = whyAllOutdated(approved, whyPassedOver)
    if (outdated) return stop(workspaceId, queue, outdated)
    if (!may({ userId: queue.savedBy, workspaceId }, 'sendDirectly'))
      return stop(workspaceId, queue, REASONS.noRight)

    const turn = turnOf(queue, dueAt)
    const hasMissedTurn = isOver(turn)
    if (hasMissedTurn && queue.hasMissedTurn) tellOfMissedTurns(workspaceId, queue, turn)
    const reaches = (platform: PlatformId) => !queue.lacks.includes(platform)
    const lately = repeatedLately(workspaceId, posts.length > 1)
    const isFresh = (one: Post) => isOfToday(one) || lately.includes(one.id)
    const canGo = (one: Post) => !whyPassedOver(one).why && !isFresh(one) && livePlatforms(one).some(reaches)
    const post = hasMissedTurn ? undefined : approved.find(canGo)
    keepQueue(workspaceId, {
      ...queue,
      lastTurnDay: usualDayOf(turn, queue),
      lastPostId: post?.id ?? queue.lastPostId,
      hasMissedTurn,
    })
    if (post) planRepost(workspaceId, post, queue.savedBy, reaches)
  })
}

export const queueTurnJob = defineJob('take-queue-turn', takeTurn)

/**
 * Turns that were set by a clock which ran ahead would only come when it stands there again. And once an account is back,
 * the plans that waited for it go on.
 */
export const rightTurnsJob = defineRepeatingJob('right-queue-turns', everyMinutes(15), () => {
  const today = turkeyDay(Date.now())
  const lacking = new Set<WorkspaceId>()
  forEachAlone(queues.everyone({ where: { active: true } }), ({ owner, value }) => {
    noteWork({ shop: owner })
    const queue = (value.lastTurnDay ?? '') > today ? { ...value, lastTurnDay: today } : value
    if (value.nextAt > nextTurn(queue).toISOString()) keepQueue(owner, queue)
    if (value.lacks.length > 0) lacking.add(owner)
  })
  forEachAlone(lacking, (owner) => {
    noteWork({ shop: owner })
    checkAccounts(owner)
  })
})
