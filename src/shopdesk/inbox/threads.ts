import { type InboxItem, isDmChannel, needsLook } from './inbox.ts'

export interface Bubble {
  id: string
  text: string
  at: string
  /** The shop's answer. */
  mine: boolean
  from?: string
  fromId?: string
  byOther?: boolean
  automatic?: boolean
}

/** The direct messages of one sender, with the shop's answers. */
export interface DmThread {
  senderId: string
  senderName: string
  /** Oldest first. */
  bubbles: Bubble[]
  latestItemId: string
  lastInboundAt: string
  /** The customer has the last word. */
  unreplied: boolean
  needsLook: boolean
  negative: boolean
}

export const parseTimeOrZero = (time: string) => Date.parse(time) || 0

export const senderKey = (sender: Pick<InboxItem, 'senderId' | 'senderName'>) =>
  sender.senderId || sender.senderName

/** Each sender's items, in the order of the list. */
export function bySender(items: InboxItem[]): [InboxItem, ...InboxItem[]][] {
  const groups = new Map<string, [InboxItem, ...InboxItem[]]>()
  for (const item of items) {
    const group = groups.get(senderKey(item))
    if (group) group.push(item)
    else groups.set(senderKey(item), [item])
  }
  return [...groups.values()]
}

export function bubblesOf({ id, text, timestamp, replies = [] }: InboxItem): Bubble[] {
  return [
    { id, text, at: timestamp, mine: false },
    ...replies.map(({ timestamp: answeredAt, ...reply }) => ({
      ...reply,
      at: answeredAt,
      mine: true,
    })),
  ]
}

function threadOf(items: [InboxItem, ...InboxItem[]]): DmThread {
  const latest = items.reduce((newest, item) =>
    parseTimeOrZero(item.timestamp) >= parseTimeOrZero(newest.timestamp) ? item : newest,
  )
  const bubbles = items.flatMap(bubblesOf).sort((a, b) => parseTimeOrZero(a.at) - parseTimeOrZero(b.at))
  return {
    senderId: items[0].senderId,
    senderName: latest.senderName,
    bubbles,
    latestItemId: latest.id,
    lastInboundAt: latest.timestamp,
    unreplied: !bubbles.at(-1)?.mine,
    needsLook: needsLook(bubbles.at(-1), latest),
    negative: items.some((item) => item.negative),
  }
}

/** Whoever wrote last comes first. */
export function buildDmThreads(items: InboxItem[]): DmThread[] {
  return bySender(items.filter((item) => isDmChannel(item.channel)))
    .map(threadOf)
    .sort((a, b) => parseTimeOrZero(b.lastInboundAt) - parseTimeOrZero(a.lastInboundAt))
}
