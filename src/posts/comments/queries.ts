/*
 * Defines how a post's comments are read and changed. Reading goes page by page with a cursor, and
 * every change to a comment goes through one mutation that picks the operation by its kind. If the
 * answer to a change is lost, the comments are read again and showsChange judges whether it was
 * made.
 */
import { infiniteQueryOptions, mutationOptions } from '@tanstack/react-query'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import { withReplyKey } from '#shopdesk/inbox/reply-key.ts'
import { type CommentChange, type CommentsAnswer, showsChange } from './comments.ts'
import {
  deleteInstagramComment,
  listInstagramComments,
  replyToInstagramComment,
  setInstagramCommentHidden,
  setInstagramCommentsEnabled,
} from './operations.ts'

/**
 * Stands in for a lost answer. The message can stay empty because the hook shows its own text when
 * `ok` is true.
 */
const DONE: CommentsAnswer = { ok: true, message: '' }

export const commentsQuery = (postId: string) =>
  infiniteQueryOptions({
    queryKey: ['ig-comments', postId],
    meta: { shows: ['inbox', 'connections'] },
    queryFn: ({ pageParam }) => listInstagramComments({ data: { postId, after: pageParam } }),
    initialPageParam: '',
    // An empty cursor becomes undefined, which React Query takes as the end of the list. A page
    // that is not ok ends it too, even if it carries a cursor.
    getNextPageParam: (last) => (last.state === 'ok' && last.next) || undefined,
  })

function sendChange(postId: string, change: CommentChange, idempotencyKey?: string): Promise<CommentsAnswer> {
  const data = { postId, commentId: change.comment.id }
  if (change.kind === 'reply') {
    // The last reply as it stood at the press, or an empty string when there was none.
    const lastAnswerAt = change.comment.replies.at(-1)?.timestamp ?? ''
    return replyToInstagramComment({
      data: { ...data, message: change.message, lastAnswerAt, idempotencyKey },
    })
  }
  if (change.kind === 'delete') return deleteInstagramComment({ data })
  return setInstagramCommentHidden({ data: { ...data, hide: change.kind === 'hide' } })
}

export const changeCommentMutation = (postId: string) =>
  mutationOptions({
    mutationFn(change: CommentChange, { client }) {
      const send = (idempotencyKey?: string) =>
        recoverAnswer(sendChange(postId, change, idempotencyKey), async () => {
          // With staleTime 0 the cache is not accepted as an answer: pages read before the change
          // would prove nothing.
          const { pages } = await client.fetchInfiniteQuery({ ...commentsQuery(postId), staleTime: 0 })
          return showsChange(pages, change) && DONE
        })
      if (change.kind !== 'reply') return send()
      // Only replies need a key, made from comment and text: sent twice, a reply could appear
      // twice, while hiding or deleting twice ends in the same state.
      return withReplyKey({ itemId: change.comment.id, text: change.message }, send)
    },
    meta: { changes: ['inbox'] },
  })

export const commentsEnabledMutation = (postId: string) =>
  mutationOptions({
    mutationFn: (enabled: boolean) => setInstagramCommentsEnabled({ data: { postId, enabled } }),
    meta: { changes: ['inbox'] },
    retry: retryIfLost,
  })
