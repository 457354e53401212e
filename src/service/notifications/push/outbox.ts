// A push is stored with the event that it tells of, and sent later by a job. Its row is marked before the push
// service hears of it, so one that a kill left in doubt fails instead of ringing twice.
import { randomUUID } from 'node:crypto'
import type { NotificationOutboxRow } from '#connections/notify/outbox-row.ts'
import type { Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { shortened } from '#locale/letters.ts'
import type { PushPayload } from '#push/push-message.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { addressOf, bell, holdsFor, type Told } from '#service/notifications/items.ts'
import { optOutAddress } from '#service/notifications/marketing-consent.ts'
import { earliestPush, wantsPush } from '#service/notifications/switches.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { browsersOf, isReachable, subscriptionOf, type Target, targets } from './targets.ts'
import { sendWebPush } from './web-push.ts'

interface Push {
  row: NotificationOutboxRow
  itemId: string
  targetId: string
  createdAt: string
  isUnderWay?: boolean
}

const KEPT_FOR_EACH_PERSON = 1000
const MOST_LISTED = 200
/** A whole push holds 4 KB. */
const LONGEST = { title: 120, body: 400 }
const GONE = [404, 410]

/** For the staff, whose console is Turkish. */
const ERRORS = {
  inDoubt: 'Hizmet gönderim sırasında durdu; ulaşıp ulaşmadığı bilinmiyor.',
  noAnswer: 'Bildirim hizmeti yanıt vermedi.',
  gone: 'Cihazın kaydı artık yok.',
  unwanted: 'Gönderilmedi: bildirim okunmuş ya da kapatılmış.',
  refused: (status: number) => `Bildirim hizmeti reddetti (${status}).`,
}

const outbox = collection<Push, UserId>('push-outbox', {
  keyBy: ({ row }) => row.id,
  sortBy: (push) => push.createdAt,
})

function schedule(userId: UserId, push: Push, dueAt: Date): void {
  const { id } = push.row
  transaction(() => {
    outbox.put(userId, id, {
      ...push,
      row: { ...push.row, status: 'pending', notBefore: dueAt.toISOString() },
    })
    pushJob.start(userId, id, { id: `push/${id}`, dueAt })
  })
}

/** One row for each of the person's browsers, if they want to hear of it. */
export function queuePush(userId: UserId, told: Told, now: Date): void {
  if (!wantsPush(userId, told)) return
  for (const target of browsersOf(userId)) {
    const row: NotificationOutboxRow = {
      id: randomUUID(),
      type: told.kind ?? 'notice',
      channel: 'web',
      status: 'pending',
      dedupeKey: `${told.key ?? told.id}/${target.id.slice(0, 8)}`,
      sentAt: '',
      notBefore: '',
      lastError: '',
    }
    const push = { row, itemId: told.id, targetId: target.id, createdAt: told.createdAt }
    schedule(userId, push, earliestPush(userId, told, now))
  }
  outbox.keepLatest(userId, KEPT_FOR_EACH_PERSON)
}

/** Without an error it was sent. */
function end(userId: UserId, id: string, lastError = ''): void {
  const outcome = lastError
    ? ({ status: 'failed' } as const)
    : ({ status: 'sent', sentAt: new Date().toISOString() } as const)
  outbox.update(userId, id, (push) => ({
    ...push,
    isUnderWay: false,
    row: { ...push.row, ...outcome, lastError },
  }))
}

/** What was never tried has not failed. What the staff sent again stays, so that they see what became of it. */
function withdraw(userId: UserId, { id, lastError }: NotificationOutboxRow): void {
  if (lastError) end(userId, id, ERRORS.unwanted)
  else outbox.remove(userId, id)
}

function payloadOf(userId: UserId, told: Told, locale: Locale): PushPayload {
  return {
    title: shortened(told.title[locale], LONGEST.title),
    body: shortened(told.body?.[locale] ?? '', LONGEST.body),
    url: addressOf(told),
    tag: told.tag ?? told.id,
    ...(told.kind === 'campaign' && { optOut: optOutAddress(userId, locale) }),
  }
}

/** Answers what went wrong, if anything did. */
async function send(userId: UserId, told: Told, target: Target): Promise<string | undefined> {
  try {
    const payload = payloadOf(userId, told, target.locale)
    const isUrgent = told.severity === 'critical' || Boolean(told.dueAt)
    const status = await sendWebPush(subscriptionOf(userId, target), payload, isUrgent)
    if (GONE.includes(status)) {
      targets.remove(userId, target.id)
      // The other site may still be on in this browser.
      const { sessionId } = target
      const [other] = sessionId ? targets.list(userId, { where: { sessionId } }) : []
      if (other) return await send(userId, told, other)
    }
    return status >= 200 && status < 300 ? undefined : ERRORS.refused(status)
  } catch (error) {
    // Any other error's own words may hold the device's address.
    return error instanceof Refusal ? error.sentence.tr : ERRORS.noAnswer
  }
}

async function runPush({ owner: userId, input: id }: Job<string, UserId>): Promise<void> {
  const push = outbox.get(userId, id)
  if (push?.row.status !== 'pending') return
  if (push.isUnderWay) return end(userId, id, ERRORS.inDoubt)
  const told = bell.get(userId, push.itemId)
  if (!told || told.readAt || !holdsFor(userId, told) || !wantsPush(userId, told))
    return withdraw(userId, push.row)
  const target = targets.get(userId, push.targetId)
  if (!target || !isReachable(target)) return end(userId, id, ERRORS.gone)

  const now = new Date()
  const earliest = earliestPush(userId, told, now)
  if (earliest > now) return schedule(userId, push, earliest)
  outbox.put(userId, id, { ...push, isUnderWay: true })
  end(userId, id, await send(userId, told, target))
}

export const pushJob = defineJob('send-push', runPush, {
  onGivenUp: ({ owner, input }) => end(owner, input, ERRORS.inDoubt),
})

/** Everybody's, newest first. */
export function listOutbox(limit: number): NotificationOutboxRow[] {
  return outbox.everyone({ limit: Math.min(limit, MOST_LISTED) }).map(({ value }) => value.row)
}

/** Only a failed row is sent again, and it passes the switches and the night like a new one. */
export function resendPush(id: string): { ok: boolean } {
  const found = outbox.findByKey(id)
  if (!found || !targets.get(found.owner, found.value.targetId)) return { ok: false }
  if (found.value.row.status === 'failed') schedule(found.owner, found.value, new Date())
  return { ok: true }
}
