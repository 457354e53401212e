import { type InboxItem, isDmChannel, type MessageKind, needsLook } from './inbox.ts'

export interface Bubble {
  id: string
  text: string
  kind?: MessageKind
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
  /** How many more there are, which come when the conversation is opened. */
  earlier: number
  latestItemId: string
  lastInboundAt: string
  /** It waits for the shop. */
  unreplied: boolean
  needsLook: boolean
  negative: boolean
}

export const parseTimeOrZero = (time: string) => Date.parse(time) || 0

type Sender = Pick<InboxItem, 'senderId' | 'senderName'>

export const senderKey = (sender: Sender) => sender.senderId || sender.senderName

/** Each sender's items, in the order of the list. */
export function bySender<Item extends Sender>(items: Item[]): [Item, ...Item[]][] {
  const groups = new Map<string, [Item, ...Item[]]>()
  for (const item of items) {
    const group = groups.get(senderKey(item))
    if (group) group.push(item)
    else groups.set(senderKey(item), [item])
  }
  return [...groups.values()]
}

type Exchange = Pick<InboxItem, 'id' | 'text' | 'kind' | 'timestamp' | 'replies'>

export function bubblesOf({ id, text, kind, timestamp, replies = [] }: Exchange): Bubble[] {
  return [
    { id, text, kind, at: timestamp, mine: false },
    ...replies.map(({ timestamp: answeredAt, ...reply }) => ({
      ...reply,
      at: answeredAt,
      mine: true,
    })),
  ]
}

/** Oldest first. */
export const conversationOf = (items: Exchange[]): Bubble[] =>
  items
    .flatMap(bubblesOf)
    // Read once each: the service sorts years of conversations.
    .map((bubble) => ({ bubble, time: parseTimeOrZero(bubble.at) }))
    .sort((a, b) => a.time - b.time)
    .map(({ bubble }) => bubble)

function threadOf(items: [InboxItem, ...InboxItem[]]): DmThread {
  const said = items.filter(({ kind }) => kind !== 'takenBack')
  const latest = (said.length > 0 ? said : items).reduce((newest, item) =>
    parseTimeOrZero(item.timestamp) >= parseTimeOrZero(newest.timestamp) ? item : newest,
  )
  const bubbles = conversationOf(items)
  const lastAnswer = bubbles.findLast(({ mine }) => mine)
  const answered = items.find(({ replies = [] }) => replies.some(({ id }) => id === lastAnswer?.id))
  const unreplied = latest.waits ?? !bubbles.at(-1)?.mine
  return {
    senderId: items[0].senderId,
    senderName: latest.senderName,
    bubbles,
    earlier: items.reduce((sum, { earlier = 0 }) => sum + earlier, 0),
    latestItemId: latest.id,
    lastInboundAt: latest.timestamp,
    unreplied,
    // Also when the customer has only thanked for it.
    needsLook: !unreplied && needsLook(lastAnswer, latest) && !answered?.isSeen,
    negative: items.some((item) => item.negative),
  }
}

/** Whoever wrote last comes first. */
export function buildDmThreads(items: InboxItem[]): DmThread[] {
  return bySender(items.filter((item) => isDmChannel(item.channel)))
    .map(threadOf)
    .sort((a, b) => parseTimeOrZero(b.lastInboundAt) - parseTimeOrZero(a.lastInboundAt))
}
