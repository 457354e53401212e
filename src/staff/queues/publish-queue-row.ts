/** A post that has not gone out, as the staff see it: without its caption or picture. */
export interface PublishQueueRow {
  id: string
  productName: string
  /** The platforms that lack the post. */
  channel: string
  /** Empty for one that is to go out at once. */
  dueTime: string
  status: string
  apiResponse: string
  lastError: string
  /** A digest of all that would go out and of why it did not, by which the service knows what a press was about. */
  content?: string
}

export interface Requeued {
  requeuedCount: number
  /** Failed posts that are too old to be sent with all others. Only the local service says this. */
  leftCount?: number
}
