import { randomUUID } from 'node:crypto'
import type { Bilingual } from '#core/config/locale.ts'
import { DAY_MS, formatDayTime } from '#locale/dates.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { notifyOnce, withdraw } from '#service/notifications/notify.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import type { Person } from '#service/team/rights.ts'
import { type InboxDraft, isDmChannel, type ReplyRequest } from '#shopdesk/inbox/inbox.ts'
import { findInboxItem, writtenBy } from './items.ts'

const TAG = 'reply-drafts'

const titleFor = (count: number): Bilingual => ({
  tr: `${count === 1 ? 'Bir' : count} yanıt onayını bekliyor`,
  en: `${count === 1 ? 'A reply is' : `${count} replies are`} waiting for your approval`,
})
const untilFor = (hour: number): Bilingual => ({
  tr: `İlki için son gönderim: ${formatDayTime(hour, 'tr')}`,
  en: `The first can be sent until ${formatDayTime(hour, 'en')}`,
})

/** The `idempotencyKey` and `writtenBy` are missing in drafts of an earlier release. */
interface StoredDraft extends InboxDraft, Pick<ReplyRequest, 'idempotencyKey'> {
  at: string
  writtenBy?: UserId
}

export const drafts = collection<StoredDraft>('inbox-draft', { sortBy: (draft) => draft.at })

/** Oldest first. A reply to a comment that was deleted has gone with it. */
export function listReplyDrafts(workspaceId: WorkspaceId): InboxDraft[] {
  return drafts
    .list(workspaceId, { order: 'asc' })
    .filter(({ itemId }) => findInboxItem(workspaceId, itemId))
    .map(({ id, itemId, text, author }) => ({ id, itemId, text, author }))
}

/** Whether it is a new one. */
export function addReplyDraft(
  { userId: writtenBy, workspaceId }: Person,
  draft: Omit<InboxDraft, 'id'>,
  idempotencyKey?: string,
): boolean {
  if (drafts.count(workspaceId, { where: draft }) > 0) return false
  const id = randomUUID()
  drafts.put(workspaceId, id, { ...draft, id, idempotencyKey, writtenBy, at: new Date().toISOString() })
  return true
}

/** When Instagram stops taking this reply: a day after the customer's last message. Comments have no such hour. */
function lastHourOf(workspaceId: WorkspaceId, { itemId }: InboxDraft): number {
  const item = findInboxItem(workspaceId, itemId)
  if (!item || !isDmChannel(item.channel)) return Infinity
  const [latest = item] = writtenBy(workspaceId, item).filter(({ channel }) => isDmChannel(channel))
  return Date.parse(latest.timestamp) + DAY_MS
}

/** For the page, which shows the first: those that Instagram no longer takes come last. */
export function draftsToDecide(workspaceId: WorkspaceId): InboxDraft[] {
  const drafts = listReplyDrafts(workspaceId)
  const late = drafts.filter((draft) => lastHourOf(workspaceId, draft) <= Date.now())
  return [...drafts.filter((draft) => !late.includes(draft)), ...late]
}

/** The owner hears of a new draft, while it can be sent. What else changes, changes what the bell says. */
export function tellOfDrafts(workspaceId: WorkspaceId, isNews = false): void {
  const hours = listReplyDrafts(workspaceId)
    .map((draft) => lastHourOf(workspaceId, draft))
    .filter((hour) => hour > Date.now())
  const owner = ownerOf(workspaceId)
  if (hours.length === 0) return withdraw(owner, TAG)

  const next = Math.min(...hours)
  const isLimited = Number.isFinite(next)
  notifyOnce(
    owner,
    {
      product: 'pelora',
      title: titleFor(hours.length),
      body: isLimited ? untilFor(next) : undefined,
      path: '/mesajlar',
      dueAt: isLimited ? new Date(next).toISOString() : undefined,
      isOpen: true,
      tag: TAG,
    },
    isNews,
  )
  if (isLimited) lastHourJob.start(workspaceId, null, { id: TAG, dueAt: new Date(next) })
}

/** Once the hour that the notice names has passed, the next one stands there. */
export const lastHourJob = defineJob<null>('reply-drafts', async ({ owner }) => tellOfDrafts(owner))
