import type { InboxChannel } from '#shopdesk/inbox/inbox.ts'

/** Somebody who wrote to the shop. */
export interface Customer {
  key: string
  name: string
  lastText: string
  /** The message or comment that says so. The hosted server may not tell it. */
  lastItemId?: string
  /** The latest first. */
  channels: InboxChannel[]
  /** How many of their messages and comments wait for an answer. */
  unreplied: number
  lastAt: string
}
