/** One message to one device, as the staff see it. Nothing in it names the device's address. */
export interface NotificationOutboxRow {
  id: string
  /** The message's kind. */
  type: string
  channel: string
  status: 'pending' | 'sent' | 'failed'
  dedupeKey: string
  /** Empty until it is sent. */
  sentAt: string
  notBefore: string
  lastError: string
}
