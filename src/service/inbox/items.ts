import { hasExpired } from '#connections/expiry.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { personName } from '#service/accounts/account.ts'
import type { MetaEvent } from '#service/automation/meta-payload.ts'
import { findConnection } from '#service/connections/connections.ts'
import { hasMessagesPermission } from '#service/sandbox/answers.ts'
import {
  comments,
  type CopyComment,
  type Remark,
  type Sender,
  senderIdOf,
} from '#service/sandbox/comments.ts'
import { copies, type Copy, copyUrl } from '#service/sandbox/copies.ts'
import { type DirectMessage, directMessages } from '#service/sandbox/direct-messages.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { type InboxItem, type InboxPlatform, kindOf } from '#shopdesk/inbox/inbox.ts'
import { type Bubble, bySender, parseTimeOrZero } from '#shopdesk/inbox/threads.ts'
import { isComplaint } from './complaints.ts'
import { waitingOf } from './waiting.ts'

/** Who signs an automatic reply, where a person's has their name. */
export const AUTOMATIC = 'Otomatik yanıt'
const PLATFORMS = ['instagram', 'facebook'] as const

export const senderOf = (userId: UserId): Sender => ({ sentBy: personName(userId), sentById: userId })

/** Whether somebody else than the reader sent an answer. By names alone, a reader without one cannot tell. */
export function isByOther(
  { from, fromId, automatic }: Pick<Bubble, 'from' | 'fromId' | 'automatic'>,
  reader: Sender,
): boolean {
  if (fromId || automatic) return fromId !== reader.sentById
  return reader.sentBy !== '' && from !== reader.sentBy
}

export type InboxAccount = PlatformConnection & { platform: InboxPlatform }

export function inboxAccounts(workspaceId: WorkspaceId): InboxAccount[] {
  return PLATFORMS.flatMap((platform) => {
    const account = findConnection(workspaceId, platform)
    return account?.oauth ? { ...account, platform } : []
  })
}

export const readsMessages = (account: InboxAccount) =>
  account.platform !== 'instagram' || hasMessagesPermission(account)

/** As it was written. Whether it complains is asked of what somebody reads, for a shop has years of messages. */
export type WrittenItem = Omit<InboxItem, 'negative'>

export const judged = (item: WrittenItem): InboxItem => ({ ...item, negative: isComplaint(item.text) })

function wordsOf({ id, senderId, author, text, at, replies, isSeen, hidden }: DirectMessage | CopyComment) {
  return {
    id,
    senderId,
    senderName: author,
    text,
    timestamp: at,
    isSeen,
    hidden,
    replies: replies.map((reply) => ({
      id: reply.id,
      text: reply.text,
      timestamp: reply.at,
      from: reply.sentBy || reply.author,
      fromId: reply.sentById,
      key: reply.key,
      automatic: reply.sentBy === AUTOMATIC,
    })),
  }
}

const messageItem = (message: DirectMessage): WrittenItem => ({
  ...wordsOf(message),
  kind: kindOf(message),
  channel: message.platform === 'instagram' ? 'instagram_dm' : 'facebook_message',
  postTitle: '',
  permalink: '',
})

const commentItem = (comment: CopyComment, copy: Copy): WrittenItem => ({
  ...wordsOf(comment),
  channel: copy.platform === 'instagram' ? 'instagram_comment' : 'facebook_comment',
  postTitle: copy.title,
  permalink: copyUrl(copy.id),
})

interface Part {
  senderId?: string | string[]
  /** Only what was written from then on. */
  from?: string
}

function writtenTo(workspaceId: WorkspaceId, account: InboxAccount, { senderId, from }: Part): WrittenItem[] {
  const where = { platform: account.platform, handle: account.handle }
  const posts = new Map(copies.list(workspaceId, { where }).map((copy) => [copy.id, copy]))
  const written = readsMessages(account)
    ? directMessages.list(workspaceId, { where: { ...where, senderId }, from })
    : []
  const commented = comments.list(workspaceId, { where: { copyId: [...posts.keys()], senderId }, from })
  // Once its permission has ended, an account brings nothing new. What had come before stays.
  const isHere = ({ at }: Remark) => !hasExpired(account) || at <= (account.tokenExpiresAt ?? at)
  return [
    ...written.filter(isHere).map(messageItem),
    ...commented.filter(isHere).map((comment) => commentItem(comment, posts.get(comment.copyId)!)),
  ]
}

export const newestFirst = (a: WrittenItem, b: WrittenItem) =>
  parseTimeOrZero(b.timestamp) - parseTimeOrZero(a.timestamp)

/** All that was ever written to the accounts that are connected now, or a part of it. */
export function listWritten(workspaceId: WorkspaceId, part: Pick<Part, 'senderId'> = {}): WrittenItem[] {
  const written = inboxAccounts(workspaceId)
    .flatMap((account) => writtenTo(workspaceId, account, part))
    .sort(newestFirst)
  const waiting = new Set(bySender(written).flatMap((items) => waitingOf(items)))
  return written.map((item) => ({ ...item, waits: waiting.has(item) }))
}

/** Who wrote lately, without a look at the years before. */
export const writersSince = (workspaceId: WorkspaceId, from: string): string[] =>
  inboxAccounts(workspaceId)
    .flatMap((account) => writtenTo(workspaceId, account, { from }))
    .map(({ senderId }) => senderId)

/** What a check asks before anything goes to a customer: the inbox shows only a part of it. */
export const writtenBy = (workspaceId: WorkspaceId, { senderId }: Pick<InboxItem, 'senderId'>): InboxItem[] =>
  listWritten(workspaceId, { senderId }).map(judged)

/** What was written to an account that another has replaced is not found: its answer would come from the wrong one. */
export function findInboxItem(workspaceId: WorkspaceId, id: string): InboxItem | undefined {
  const isCurrent = ({ platform, handle }: Copy | DirectMessage) =>
    (findConnection(workspaceId, platform)?.handle ?? handle) === handle

  const message = directMessages.get(workspaceId, id)
  if (message) return isCurrent(message) ? judged(messageItem(message)) : undefined
  const comment = comments.get(workspaceId, id)
  const copy = comment && copies.get(workspaceId, comment.copyId)
  return copy && isCurrent(copy) ? judged(commentItem(comment, copy)) : undefined
}

export function markSeen(workspaceId: WorkspaceId, id: string): { ok: true } {
  const seen = <T extends Remark>(held: T) => ({ ...held, isSeen: true })
  if (!directMessages.update(workspaceId, id, seen)) comments.update(workspaceId, id, seen)
  return { ok: true }
}

/** Keeps a new message or comment, and answers it as an item. Other events are none. */
export function receiveItem(workspaceId: WorkspaceId, event: MetaEvent): InboxItem | undefined {
  const { id, platform, eventType, text, kind = 'words', at, postId = '' } = event
  const author = event.senderName ?? event.senderId
  const account = findConnection(workspaceId, platform)
  const known = directMessages.get(workspaceId, id)
  if (known && kind === 'takenBack')
    return judged(messageItem(directMessages.put(workspaceId, id, { ...known, text: '', kind })))
  if (!author || !account || known || comments.get(workspaceId, id)) return undefined

  const remark = {
    id,
    author,
    text,
    at,
    senderId: event.senderId ?? senderIdOf(platform, author),
    replies: [],
  }
  if (eventType === 'messages') {
    const message = directMessages.put(workspaceId, id, { ...remark, kind, platform, handle: account.handle })
    return judged(messageItem(message))
  }
  const copy = eventType === 'comments' && copies.get(workspaceId, postId)
  if (!copy || copy.platform !== platform) return undefined
  return judged(commentItem(comments.put(workspaceId, id, { ...remark, copyId: copy.id }), copy))
}
