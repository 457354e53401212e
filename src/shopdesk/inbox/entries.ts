import {
  hasReply,
  type InboxItem,
  isCommentChannel,
  isDmChannel,
  isWithinMessagingWindow,
  MAX_INQUIRY,
  needsLook,
} from './inbox.ts'
import { type Bubble, bubblesOf, buildDmThreads, senderKey } from './threads.ts'

export type InboxTab = 'dm' | 'comments'
export type InboxFilter = 'all' | 'unreplied' | 'negative'

/** One row of the list: a conversation, or a comment. */
export interface Entry {
  key: string
  /** The customer's. */
  name: string
  /** What a reply goes to: the customer's newest message, or the comment. */
  item: InboxItem
  bubbles: Bubble[]
  earlier: number
  unreplied: boolean
  needsLook: boolean
  negative: boolean
}

/** It waits, and the conversation says where to answer instead. */
export const isTooLate = ({ unreplied, item }: Entry) =>
  unreplied && isDmChannel(item.channel) && !isWithinMessagingWindow(item.timestamp, Date.now())

/** What the customer has written last, since the last answer, for many send one question in three messages. */
export function openTextOf({ bubbles, item }: Entry): string {
  const open = bubbles.slice(bubbles.findLastIndex(({ mine }) => mine) + 1)
  return (open.map(({ text }) => text).join('\n') || item.text).slice(-MAX_INQUIRY)
}

/** Stays the same when the customer writes again. */
export const entryKey = (item: Pick<InboxItem, 'id' | 'channel' | 'senderId' | 'senderName'>) =>
  isDmChannel(item.channel) ? `dm/${senderKey(item)}` : `comment/${item.id}`

export function entriesOf(items: InboxItem[]): Record<InboxTab, Entry[]> {
  const byId = new Map(items.map((item) => [item.id, item]))
  return {
    dm: buildDmThreads(items).map((thread) => {
      const item = byId.get(thread.latestItemId)!
      return { ...thread, key: entryKey(item), name: thread.senderName, item }
    }),
    comments: items
      .filter(({ channel }) => isCommentChannel(channel))
      .map((item) => ({
        key: entryKey(item),
        name: item.senderName,
        item,
        bubbles: bubblesOf(item),
        earlier: 0,
        unreplied: item.waits ?? !hasReply(item),
        needsLook: needsLook(item.replies?.at(-1), item),
        negative: item.negative,
      })),
  }
}

/** With all that its customer wrote. What the inbox lists of it is newer. */
export function wholeEntry(
  sought: string | undefined,
  written: InboxItem[],
  listed: InboxItem[],
): Entry | undefined {
  const customers = new Set(written.map(senderKey))
  const current = listed.filter((item) => customers.has(senderKey(item)))
  const items = new Map([...written, ...current].map((item) => [item.id, item]))
  const { dm, comments } = entriesOf([...items.values()])
  return [...dm, ...comments].find(({ key }) => key === sought)
}

/** What was only answered automatically stands behind what is unanswered. */
export function filterEntries(entries: Entry[], filter: InboxFilter): Entry[] {
  if (filter === 'all') return entries
  const matching = entries.filter((entry) => entry[filter])
  return filter === 'unreplied' ? [...matching, ...entries.filter((entry) => entry.needsLook)] : matching
}

/** The conversation, or the comment with its answers, in which this message stands. */
export const bubblesAround = (itemId: string, { dm, comments }: Record<InboxTab, Entry[]>) =>
  [...dm, ...comments].find(({ bubbles }) => bubbles.some(({ id }) => id === itemId))?.bubbles ?? []

function bubblesAfter(itemId: string, entries: Record<InboxTab, Entry[]>): Bubble[] {
  const bubbles = bubblesAround(itemId, entries)
  return bubbles.slice(bubbles.findIndex(({ id }) => id === itemId) + 1)
}

/** Whether the shop has written since. Of several direct messages, it may have answered only the last. */
export const isAnswered = (itemId: string, entries: Record<InboxTab, Entry[]>): boolean =>
  bubblesAfter(itemId, entries).some(({ mine }) => mine)

/** What the customer has written after this message. Any of it may call off what was asked. */
export const writtenAfter = (itemId: string, entries: Record<InboxTab, Entry[]>): Bubble[] =>
  bubblesAfter(itemId, entries).filter(({ mine }) => !mine)
