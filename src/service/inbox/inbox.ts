/*
 * Puts together the inbox that one reader sees, and counts for the badge what still waits for an
 * answer. Reading takes the written items and passes them through forReader, which replaces each
 * reply's sender id with a byOther flag. Counting shows nothing to anybody, so it works on the
 * bare items and skips that step.
 */
import { hasExpired } from '#connections/expiry.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { lossOf } from '#service/connections/permissions.ts'
import { hasCommentsPermission, NO_MESSAGES_PERMISSION } from '#service/sandbox/answers.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { may } from '#service/team/rights.ts'
import { type Inbox, type InboxItem, isCommentChannel, isDmChannel } from '#shopdesk/inbox/inbox.ts'
import { senderKey } from '#shopdesk/inbox/threads.ts'
import {
  type InboxAccount,
  inboxAccounts,
  isByOther,
  listWritten,
  readsMessages,
  senderOf,
  writersSince,
  writtenBy,
} from './items.ts'
import { draftsToDecide } from './reply-drafts.ts'
import { listInboxItems } from './shown-items.ts'
import { COUNTED_MS, isOfThisWeek } from './waiting.ts'

/** For whoever may connect it, and whoever may not. */
function lossNote({ platform }: InboxAccount): Bilingual {
  const { title } = lossOf(platform)
  return {
    tr: `${title.tr}: yeni mesaj ve yorum gelmiyor.`,
    en: `${title.en}: no new messages or comments come in.`,
  }
}

/** Names to the reader whatever somebody else has sent. */
function forReader(items: InboxItem[], { userId }: Actor): InboxItem[] {
  const reader = senderOf(userId)
  // fromId goes back in for isByOther alone, since it decides before names do; neither it nor key
  // reaches the reader.
  return items.map((item) => ({
    ...item,
    replies: item.replies?.map(({ fromId, key: _key, ...reply }) => ({
      ...reply,
      byOther: isByOther({ ...reply, fromId }, reader),
    })),
  }))
}

/** All that one customer wrote, for whoever opens a conversation. */
export const readCustomer = (actor: Actor, senderId: string): InboxItem[] =>
  forReader(writtenBy(actor.workspaceId, { senderId }), actor)

export function readInbox(actor: Actor): Inbox {
  const { workspaceId } = actor
  const accounts = inboxAccounts(workspaceId)
  const lost = accounts.find((account) => hasExpired(account))
  // With no account connected, every() is true and nothing counts as unread. An expired account
  // takes precedence, so its note is shown and metaPending stays false.
  const isUnread = !lost && !accounts.every(readsMessages)
  const note = lost ? lossNote(lost) : isUnread && NO_MESSAGES_PERMISSION
  return {
    items: forReader(listInboxItems(workspaceId), actor),
    drafts: draftsToDecide(workspaceId),
    connectedPlatforms: accounts.map(({ platform }) => platform),
    lastSyncedAt: new Date().toISOString(),
    metaPending: isUnread,
    syncNote: note ? note[actor.locale] : '',
    canApprove: may(actor, 'answerCustomers'),
  }
}

/** Conversations and comments that wait for the shop. The badge asks every minute. */
export function countUnanswered(workspaceId: WorkspaceId): number {
  const account = inboxAccounts(workspaceId).find(({ platform }) => platform === 'instagram')
  if (!account?.professional) return 0
  // Recent items only tell whose threads to read. Those are then read in full, because waits is
  // worked out over all that a sender wrote.
  const senderId = writersSince(workspaceId, new Date(Date.now() - COUNTED_MS).toISOString())
  const waiting = listWritten(workspaceId, { senderId }).filter((item) => item.waits && isOfThisWeek(item))
  const conversations = new Set(waiting.filter(({ channel }) => isDmChannel(channel)).map(senderKey))
  const comments = waiting.filter(({ channel }) => isCommentChannel(channel))
  // Three waiting messages of one sender and two waiting comments make 3, or 1 without the
  // comments permission.
  return conversations.size + (hasCommentsPermission(account) ? comments.length : 0)
}
