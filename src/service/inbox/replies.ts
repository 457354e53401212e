import type { Outcome } from '#core/operations/answers.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { personName } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { outcomeOf } from '#service/outcome.ts'
import { publishAnswer, requireAnswerable } from '#service/sandbox/answers.ts'
import type { Sender } from '#service/sandbox/comments.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { tellOfRejectedReply } from '#service/team/approval-notices.ts'
import { requireRight, verdictOn } from '#service/team/rights.ts'
import { bubblesAround, entriesOf } from '#shopdesk/inbox/entries.ts'
import {
  DRAFT_REJECTED,
  type InboxItem,
  isReplyableChannel,
  REPLY_DRAFTED,
  REPLY_ON_FACEBOOK,
  replyFaultOf,
  REPLY_SENT,
  type ReplyRequest,
} from '#shopdesk/inbox/inbox.ts'
import type { Bubble } from '#shopdesk/inbox/threads.ts'
import { findInboxItem, isByOther, senderOf, writtenBy } from './items.ts'
import { addReplyDraft, drafts, tellOfDrafts } from './reply-drafts.ts'

/** From a page that does not say what it shows, the same text within this time is a retry after a lost answer. */
const REPEAT_MS = 60_000

const REFUSALS = {
  gone: {
    tr: 'Bu mesaj ya da yorum artık yok. Yanıt gönderilmedi.',
    en: 'This message or comment is no longer there. The reply was not sent.',
  },
  decided: { tr: 'Bu taslak artık onay beklemiyor.', en: 'This draft is no longer waiting.' },
  answered: {
    tr: 'Bu arada başka bir yanıt gitti. Ona bak; seninki hâlâ gerekliyse yeniden gönder.',
    en: 'Another reply has gone out meanwhile. Look at it, and send yours again if it is still needed.',
  },
}

function requireSendable(workspaceId: WorkspaceId, { itemId, text }: ReplyRequest): InboxItem {
  const fault = replyFaultOf(text)
  if (fault) throw new Refusal(fault)
  const item = findInboxItem(workspaceId, itemId)
  if (!item) throw new Refusal(REFUSALS.gone)
  if (!isReplyableChannel(item.channel)) throw new Refusal(REPLY_ON_FACEBOOK)
  requireAnswerable(workspaceId, itemId)
  return item
}

/** Also by an earlier press whose answer was lost, or from another device of theirs, whose answer this page lacks. */
function wasSent(workspaceId: WorkspaceId, reply: ReplyRequest): boolean {
  const { itemId, text, idempotencyKey, lastAnswerAt } = reply
  const seen = lastAnswerAt ?? new Date(Date.now() - REPEAT_MS).toISOString()
  const { replies = [] } = findInboxItem(workspaceId, itemId) ?? {}
  return replies.some(
    (sent) =>
      (idempotencyKey && sent.key === idempotencyKey) || (sent.text === text && sent.timestamp > seen),
  )
}

/** Two people who answer at once would tell the customer two things. */
function requireSeen(
  workspaceId: WorkspaceId,
  item: InboxItem,
  { lastAnswerAt }: ReplyRequest,
  sender: Sender,
): void {
  if (lastAnswerAt === undefined) return
  const bubbles = bubblesAround(item.id, entriesOf(writtenBy(workspaceId, item)))
  const isNews = (bubble: Bubble) => bubble.mine && bubble.at > lastAnswerAt && isByOther(bubble, sender)
  if (bubbles.some(isNews)) throw new Refusal(REFUSALS.answered)
}

/** Every reply leaves through here, whoever wrote it. The caller has checked the right to send. */
export function deliverReply(workspaceId: WorkspaceId, reply: ReplyRequest, sender: Sender): void {
  if (wasSent(workspaceId, reply)) return
  const item = requireSendable(workspaceId, reply)
  requireSeen(workspaceId, item, reply, sender)
  publishAnswer(workspaceId, item.id, reply.text, { ...sender, key: reply.idempotencyKey })
}

/**
 * To a direct message or under a comment. A preparer's reply becomes a draft, and the message says so. It does too where
 * the page said so, and they may send by now.
 */
export function sendInboxReply(actor: Actor, { forApproval, ...reply }: ReplyRequest): Outcome {
  const { workspaceId, userId } = actor
  return outcomeOf(actor.locale, () => {
    const verdict = verdictOn(actor, 'answerCustomers')
    if (verdict === 'waits' || (verdict === 'yes' && forApproval)) {
      if (wasSent(workspaceId, reply)) return REPLY_SENT
      const { id: itemId } = requireSendable(workspaceId, reply)
      const draft = { itemId, text: reply.text, author: personName(userId) }
      if (addReplyDraft(actor, draft, reply.idempotencyKey)) tellOfDrafts(workspaceId, true)
      return REPLY_DRAFTED
    }
    requireRight(actor, 'answerCustomers')
    deliverReply(workspaceId, reply, senderOf(userId))
    return REPLY_SENT
  })
}

interface DraftDecision extends Pick<ReplyRequest, 'lastAnswerAt'> {
  draftId: string
  approve: boolean
}

/** A draft that cannot go out stays. */
export function decideInboxDraft(actor: Actor, decision: DraftDecision): Outcome {
  const { workspaceId, userId } = actor
  return outcomeOf(actor.locale, () => {
    requireRight(actor, 'answerCustomers')
    const draft = drafts.get(workspaceId, decision.draftId)
    if (!draft) throw new Refusal(REFUSALS.decided)
    if (decision.approve)
      deliverReply(workspaceId, { ...draft, lastAnswerAt: decision.lastAnswerAt }, senderOf(userId))
    drafts.remove(workspaceId, draft.id)
    tellOfDrafts(workspaceId)
    if (!decision.approve) tellOfRejectedReply(actor, draft)
    return decision.approve ? REPLY_SENT : DRAFT_REJECTED
  })
}
