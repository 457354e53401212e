import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/** Who sent the shop's answer, and with which press. The customer sees only its `author`. */
export interface Sender {
  sentBy: string
  /** Two people may have one name. Missing in automatic answers, and in those of an earlier release. */
  sentById?: UserId
  /** Missing in what was sent without a press, and by an earlier release. */
  key?: string
}

export interface Remark extends Partial<Sender> {
  id: string
  /** The name under which the platform shows it. */
  author: string
  text: string
  at: string
  hidden?: boolean
  /** Of a customer's words: somebody of the shop has opened them after an automatic reply, or too late to answer. */
  isSeen?: boolean
}

/** A comment under a published copy. It exists here alone: inbox, post page and figures all read this one. */
export interface CopyComment extends Remark {
  copyId: string
  senderId: string
  /** The shop's answers, oldest first. */
  replies: Remark[]
}

export const comments = collection<CopyComment>('sandbox-comment', { sortBy: (comment) => comment.at })

/** Newest first, hidden ones too. */
export const commentsOf = (workspaceId: WorkspaceId, copyId: string) =>
  comments.list(workspaceId, { where: { copyId } })

/** On each platform a name is one customer. */
export const senderIdOf = (platform: string, name: string) => `${platform}:${name.trim()}`
