import { hasExpired } from '#connections/expiry.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { hasCommentsPermission, NO_MESSAGES_PERMISSION } from '#service/sandbox/answers.ts'
import { AccessExpired } from '#service/sandbox/platform.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { may } from '#service/team/rights.ts'
import { hasReply, type Inbox, type InboxItem, isWithinMessagingWindow } from '#shopdesk/inbox/inbox.ts'
import { buildDmThreads } from '#shopdesk/inbox/threads.ts'
import { type InboxAccount, inboxAccounts, isByOther, readsMessages, senderOf, writtenBy } from './items.ts'
import { listReplyDrafts } from './replies.ts'
import { listInboxItems } from './shown-items.ts'

const whyUnread = (account: InboxAccount): Bilingual =>
  hasExpired(account) ? new AccessExpired(account.platform).sentence : NO_MESSAGES_PERMISSION

/** Names to the reader whatever somebody else has sent. */
function forReader(items: InboxItem[], { userId }: Actor): InboxItem[] {
  const reader = senderOf(userId)
  return items.map((item) => ({
    ...item,
    replies: item.replies?.map(({ fromId, ...reply }) => ({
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
  const unread = accounts.find((account) => !readsMessages(account))
  return {
    items: forReader(listInboxItems(workspaceId), actor),
    drafts: listReplyDrafts(workspaceId),
    connectedPlatforms: accounts.map(({ platform }) => platform),
    lastSyncedAt: new Date().toISOString(),
    metaPending: unread !== undefined,
    syncNote: unread ? whyUnread(unread)[actor.locale] : '',
    canApprove: may(actor, 'answerCustomers'),
  }
}

/**
 * Only what can still be answered here, so that the badge can be brought to nothing. With `since` also the customers
 * who have waited since then, and whom it is too late to answer.
 */
export function countUnanswered(workspaceId: WorkspaceId, since = Infinity): number {
  const account = inboxAccounts(workspaceId).find(({ platform }) => platform === 'instagram')
  if (!account?.professional || hasExpired(account)) return 0
  const items = listInboxItems(workspaceId)
  const conversations = buildDmThreads(items.filter(({ channel }) => channel === 'instagram_dm')).filter(
    ({ unreplied, lastInboundAt }) =>
      unreplied && (isWithinMessagingWindow(lastInboundAt, Date.now()) || Date.parse(lastInboundAt) >= since),
  )
  const comments = items.filter((item) => item.channel === 'instagram_comment' && !hasReply(item))
  return conversations.length + (hasCommentsPermission(account) ? comments.length : 0)
}
