import { hasReply, type InboxItem, isCommentChannel } from './inbox.ts'
import { type Bubble, bubblesOf, buildDmThreads, senderKey } from './threads.ts'

export type InboxTab = 'dm' | 'comments'
export type InboxFilter = 'all' | 'unreplied' | 'negative'

/** One row of the list: a conversation, or a comment. */
export interface Entry {
  /** Stays the same when the customer writes again. */
  key: string
  /** What a reply goes to: the customer's newest message, or the comment. */
  item: InboxItem
  bubbles: Bubble[]
  unreplied: boolean
  negative: boolean
}

export function entriesOf(items: InboxItem[]): Record<InboxTab, Entry[]> {
  const byId = new Map(items.map((item) => [item.id, item]))
  return {
    dm: buildDmThreads(items).map((thread) => ({
      ...thread,
      key: `dm/${senderKey(thread)}`,
      item: byId.get(thread.latestItemId)!,
    })),
    comments: items
      .filter(({ channel }) => isCommentChannel(channel))
      .map((item) => ({
        key: `comment/${item.id}`,
        item,
        bubbles: bubblesOf(item),
        unreplied: !hasReply(item),
        negative: item.negative,
      })),
  }
}

export const filterEntries = (entries: Entry[], filter: InboxFilter) =>
  filter === 'all' ? entries : entries.filter((entry) => entry[filter])

/** Whether the shop has written since. Of several direct messages, it may have answered only the last. */
export function isAnswered(itemId: string, { dm, comments }: Record<InboxTab, Entry[]>): boolean {
  const isAsked = ({ id }: Bubble) => id === itemId
  const bubbles = [...dm, ...comments].find((entry) => entry.bubbles.some(isAsked))?.bubbles ?? []
  return bubbles.slice(bubbles.findIndex(isAsked)).some(({ mine }) => mine)
}
