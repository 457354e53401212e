/*
 * Reads and changes the comments under the Instagram copy of a post. Reading goes straight from
 * the copy to a page of stored comments, while every change passes through changeCopy, which
 * checks the actor's right, the copy and the connection in that order before it runs the given
 * change. Changes to a single comment go through changeThread as well, which finds the stored
 * thread first. Replies live inside their comment's record, so hiding or deleting one rewrites the
 * whole thread.
 */
import { hasExpired } from '#connections/expiry.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { CommentsAnswer, InstagramComment, InstagramCommentsPage } from '#posts/comments/comments.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findConnection } from '#service/connections/connections.ts'
import { senderOf } from '#service/inbox/items.ts'
import { deliverReply } from '#service/inbox/replies.ts'
import { tellOfDrafts } from '#service/inbox/reply-drafts.ts'
import { outcomeOf } from '#service/outcome.ts'
import { requirePost } from '#service/posts/posts.ts'
import { hasCommentsPermission, NO_COMMENTS_PERMISSION } from '#service/sandbox/answers.ts'
import { comments, commentsOf, type CopyComment, type Remark } from '#service/sandbox/comments.ts'
import { copies, type Copy } from '#service/sandbox/copies.ts'
import { takesComments } from '#service/sandbox/customer.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { requireRight } from '#service/team/rights.ts'
import type { ReplyRequest } from '#shopdesk/inbox/inbox.ts'

const PAGE_SIZE = 20

const DONE = { tr: 'Tamam.', en: 'Done.' }

const HINDRANCES = {
  missing: {
    tr: 'Yorumlar için bu gönderinin Instagram hesabını bağla.',
    en: 'Connect this post’s Instagram account for its comments.',
  },
  expired: {
    tr: 'Instagram bağlantısının süresi doldu. Hesabı yeniden bağla.',
    en: 'The Instagram connection has expired. Connect it again.',
  },
}

const REFUSALS = {
  noCopy: { tr: "Bu gönderi Instagram'da yok.", en: 'This post is not on Instagram.' },
  gone: { tr: 'Bu yorum artık yok.', en: 'This comment is no longer there.' },
  story: { tr: 'Hikâyeye yorum yazılamaz.', en: 'A Story takes no comments.' },
  preparer: {
    tr: "Bunu işletme sahibi ya da bir onaylayan yapabilir. Yanıtını Mesajlar'da taslak olarak yazabilirsin.",
    en: 'The owner or an approver can do this. You can write your reply as a draft in the inbox.',
  },
}

interface OfComment {
  postId: string
  commentId: string
}

/**
 * The post must belong to the workspace, as requirePost looks it up there. A post that was never
 * on Instagram and one whose copy is gone end in the same 404.
 */
function requireCopy(workspaceId: WorkspaceId, postId: string): Copy {
  const ref = requirePost(workspaceId, postId).publishRefs.find(({ platform }) => platform === 'instagram')
  const copy = ref && copies.get(workspaceId, ref.remoteId)
  if (!copy) throw new Refusal(REFUSALS.noCopy, 404)
  return copy
}

/** Why the connection does not reach the copy's comments; connecting again mends each. */
function hindranceTo(workspaceId: WorkspaceId, copy: Copy): Bilingual | undefined {
  // The order decides the message: an expired connection to another account is reported as
  // missing, because renewing it would not reach this copy.
  const account = findConnection(workspaceId, 'instagram')
  if (!account?.oauth || account.handle !== copy.handle) return HINDRANCES.missing
  if (hasExpired(account)) return HINDRANCES.expired
  return hasCommentsPermission(account) ? undefined : NO_COMMENTS_PERMISSION
}

/**
 * Replies pass through the same function and come out with an empty list of their own. A remark
 * that was never hidden has no flag and reads as false.
 */
function asComment(remark: Remark & { replies?: Remark[] }): InstagramComment {
  const { id, author, text, at, hidden = false, replies = [] } = remark
  return { id, username: author, text, timestamp: at, hidden, replies: replies.map(asComment) }
}

/** Newest first. */
export function listInstagramComments(
  { workspaceId, locale }: Actor,
  { postId, after }: { postId: string; after?: string },
): InstagramCommentsPage {
  const copy = requireCopy(workspaceId, postId)
  const hindrance = hindranceTo(workspaceId, copy)
  if (hindrance) return { state: 'scope', message: hindrance[locale], comments: [] }
  // An empty cursor counts as none and gives the first page.
  const range = { where: { copyId: copy.id }, limit: PAGE_SIZE, cursor: after || undefined }
  const { items, nextCursor } = comments.page(workspaceId, range)
  return {
    state: 'ok',
    comments: items.map(asComment),
    next: nextCursor,
    commentsEnabled: takesComments(copy),
  }
}

/**
 * A refusal thrown inside becomes an answer with ok false and a message in the actor's language,
 * so callers need not catch it.
 */
function changeCopy(actor: Actor, postId: string, change: (copy: Copy) => unknown): CommentsAnswer {
  // Kept outside the callback, because the refusal thrown there would otherwise lose the reason
  // that connecting again would help.
  let reconnect = false
  const outcome = outcomeOf(actor.locale, () => {
    requireRight(actor, 'answerCustomers', REFUSALS.preparer)
    const copy = requireCopy(actor.workspaceId, postId)
    const hindrance = hindranceTo(actor.workspaceId, copy)
    reconnect = Boolean(hindrance)
    if (hindrance) throw new Refusal(hindrance)
    change(copy)
    return DONE
  })
  return { ...outcome, reconnect }
}

/** The thread is the comment with that id, or the one that has a reply with it. */
function changeThread(
  actor: Actor,
  { postId, commentId }: OfComment,
  change: (thread: CopyComment) => unknown,
) {
  // The search covers only this copy's comments, so a comment id from another post or shop ends as
  // gone even when the post itself is the actor's own.
  return changeCopy(actor, postId, (copy) => {
    const thread = commentsOf(actor.workspaceId, copy.id).find((comment) =>
      [comment, ...comment.replies].some(({ id }) => id === commentId),
    )
    if (!thread) throw new Refusal(REFUSALS.gone)
    change(thread)
  })
}

export function replyToComment(
  actor: Actor,
  request: OfComment & Pick<ReplyRequest, 'lastAnswerAt' | 'idempotencyKey'> & { message: string },
): CommentsAnswer {
  const { message: text, lastAnswerAt, idempotencyKey } = request
  // The id is that of the thread, not the requested one: an answer to a reply joins the comment
  // above it. lastAnswerAt lets the delivery hold back a reply written without knowledge of a
  // newer answer.
  return changeThread(actor, request, ({ id }) =>
    deliverReply(
      actor.workspaceId,
      { itemId: id, text, lastAnswerAt, idempotencyKey },
      senderOf(actor.userId),
    ),
  )
}

export function setCommentHidden(actor: Actor, request: OfComment & { hide: boolean }): CommentsAnswer {
  // Runs over the comment and each of its replies but changes only the one with the requested id,
  // so hiding a comment leaves the flags of its replies alone.
  const marked = <Said extends Remark>(remark: Said) =>
    remark.id === request.commentId ? { ...remark, hidden: request.hide } : remark
  return changeThread(actor, request, (thread) =>
    comments.put(actor.workspaceId, thread.id, { ...marked(thread), replies: thread.replies.map(marked) }),
  )
}

/** A comment takes its replies along. */
export function deleteComment(actor: Actor, request: OfComment): CommentsAnswer {
  const { workspaceId } = actor
  return changeThread(actor, request, (thread) => {
    const replies = thread.replies.filter(({ id }) => id !== request.commentId)
    // When the thread itself was not meant, the id belonged to a reply, and the comment is stored
    // again without it.
    if (thread.id !== request.commentId) return comments.put(workspaceId, thread.id, { ...thread, replies })
    comments.remove(workspaceId, thread.id)
    // Drafts waiting on this comment have lost their target, so the list of drafts and its
    // notification must be brought up to date after the removal.
    return tellOfDrafts(workspaceId)
  })
}

export function setCommentsEnabled(
  actor: Actor,
  { postId, enabled }: { postId: string; enabled: boolean },
): CommentsAnswer {
  // A story is refused inside the change, so it gets the same kind of answer as the other
  // refusals.
  const answer = changeCopy(actor, postId, (copy) => {
    if (copy.isStory) throw new Refusal(REFUSALS.story)
    copies.put(actor.workspaceId, copy.id, { ...copy, closeComments: !enabled })
  })
  // The new state is reported only after it was stored; a refused change says nothing about it.
  return answer.ok ? { ...answer, commentsEnabled: enabled } : answer
}
