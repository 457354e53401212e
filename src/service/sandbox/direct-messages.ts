import { collection } from '#service/store/store.ts'
import type { InboxPlatform, MessageKind } from '#shopdesk/inbox/inbox.ts'
import type { Remark } from './comments.ts'

/** What a customer wrote to one of the shop's accounts. */
export interface DirectMessage extends Remark {
  platform: InboxPlatform
  handle: string
  senderId: string
  kind: MessageKind
  /** The shop's answers, oldest first. */
  replies: Remark[]
}

export const directMessages = collection<DirectMessage>('sandbox-message', {
  sortBy: (message) => message.at,
  defaults: { kind: 'words' },
})
