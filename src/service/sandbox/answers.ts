/*
 * Decides whether a shop may answer a direct message or a comment, and stores the answer. One id
 * serves both kinds: it is looked up among the direct messages first, and what is not found there
 * is treated as a comment. The check runs before the write and yields the connection whose handle
 * signs the answer, so nothing is stored after a refusal.
 */
import { COMMENTS_SCOPE, hasGrantedScope, MESSAGES_SCOPE } from '#connections/scopes.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { noteUse } from '#service/accounts/shop-use.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { isWithinMessagingWindow } from '#shopdesk/inbox/inbox.ts'
import { comments, type Remark, type Sender } from './comments.ts'
import { newRemoteId } from './copies.ts'
import { directMessages } from './direct-messages.ts'
import { requireAccess } from './platform.ts'

export const NO_MESSAGES_PERMISSION = {
  tr: 'Instagram bağlantısında mesaj izni yok. Hesabı yeniden bağla.',
  en: 'The Instagram connection has no messages permission. Connect it again.',
}
export const NO_COMMENTS_PERMISSION = {
  tr: 'Instagram bağlantısında yorum izni yok. Hesabı yeniden bağla.',
  en: 'The Instagram connection has no comments permission. Connect it again.',
}
const WINDOW_CLOSED = {
  tr: 'Instagram mesajı kabul etmedi: müşterinin son mesajı 24 saatten eski.',
  en: 'Instagram refused the message: the customer’s last message is older than 24 hours.',
}

export const hasMessagesPermission = (account: PlatformConnection) =>
  hasGrantedScope(account.publishScopes, MESSAGES_SCOPE)

export const hasCommentsPermission = (account: PlatformConnection) =>
  hasGrantedScope(account.publishScopes, COMMENTS_SCOPE)

/** Refuses as Instagram would. Answers the account that writes. */
export function requireAnswerable(workspaceId: WorkspaceId, id: string): PlatformConnection {
  const account = requireAccess(workspaceId, 'instagram')
  const message = directMessages.get(workspaceId, id)
  if (!message) {
    // A comment needs its own permission but has no time limit; the messaging window below holds
    // for direct messages alone.
    if (!hasCommentsPermission(account)) throw new Refusal(NO_COMMENTS_PERMISSION)
    return account
  }
  if (!hasMessagesPermission(account)) throw new Refusal(NO_MESSAGES_PERMISSION)
  // The window counts from this sender's last message to this handle, not from the one being
  // answered. A message 30 hours old can still be answered if the same sender wrote again an hour
  // ago.
  const where = { senderId: message.senderId, handle: message.handle }
  const [last = message] = directMessages.list(workspaceId, { where, limit: 1 })
  if (!isWithinMessagingWindow(last.at, Date.now())) throw new Refusal(WINDOW_CLOSED)
  return account
}

/** To the sender of this direct message, or under this comment. Sent twice, it stands there twice. */
export function publishAnswer(workspaceId: WorkspaceId, id: string, text: string, sender: Sender): Remark {
  const { handle } = requireAnswerable(workspaceId, id)
  noteUse(workspaceId)
  const answer = { id: newRemoteId(), author: handle, text, at: new Date().toISOString(), ...sender }
  // Appends at the end, which keeps replies oldest first, and builds new objects instead of
  // changing the held one. Being generic, it fits messages and comments alike.
  const answered = <T extends { replies: Remark[] }>(held: T) => ({
    ...held,
    replies: [...held.replies, answer],
  })
  // The comments are tried only when no direct message was updated, so an answer lands in one
  // place.
  if (!directMessages.update(workspaceId, id, answered)) comments.update(workspaceId, id, answered)
  return answer
}
