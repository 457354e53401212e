import type { Outcome } from '#core/operations/answers.ts'

export const COMMENT_REPLY_MAX = 300

export interface InstagramComment {
  id: string
  /** May be empty. */
  username: string
  text: string
  timestamp: string
  hidden: boolean
  replies: InstagramComment[]
}

export interface InstagramCommentsPage {
  /** `error` passes by itself, `scope` lacks the permission, and in `maintenance` comments cannot be read for now. */
  state: 'ok' | 'error' | 'scope' | 'maintenance'
  /** Says why, with every state but `ok`. */
  message?: string
  comments: InstagramComment[]
  /** The cursor of the next page; empty or absent on the last. */
  next?: string
  /** Counts on the first page only. */
  commentsEnabled?: boolean
}

export interface CommentsAnswer extends Outcome {
  /** After turning them on or off, where it is known. */
  commentsEnabled?: boolean
  /** The connection must be renewed. */
  reconnect?: boolean
}

/** Each holds the comment as it stood at the press. */
export type CommentChange =
  | { kind: 'reply'; comment: InstagramComment; message: string }
  | { kind: 'hide' | 'show' | 'delete'; comment: InstagramComment }

export const commentsIn = (pages: InstagramCommentsPage[]) =>
  pages.flatMap((page) => (page.state === 'ok' ? page.comments : []))

/** Whether a later reading shows that the change was made. */
export function showsChange(pages: InstagramCommentsPage[], change: CommentChange): boolean {
  if (pages.some((page) => page.state !== 'ok')) return false
  const now = commentsIn(pages)
    .flatMap((comment) => [comment, ...comment.replies])
    .find(({ id }) => id === change.comment.id)
  if (change.kind === 'delete') return !now
  if (change.kind !== 'reply') return now?.hidden === (change.kind === 'hide')
  const known = change.comment.replies.map(({ id }) => id)
  return Boolean(now?.replies.some(({ id, text }) => text === change.message && !known.includes(id)))
}
