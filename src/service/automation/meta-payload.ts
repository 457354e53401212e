import { z } from 'zod'
import { digestOf } from '#service/secrets.ts'
import { kindOf, type MessageKind } from '#shopdesk/inbox/inbox.ts'

const id = z.union([z.string().max(300), z.number().transform(String)])
const time = z.coerce.number().positive().max(1e13).optional()
const person = z.object({ id, username: z.string().optional(), name: z.string().optional() })

const message = z.object({
  sender: person.optional(),
  timestamp: time,
  message: z
    .object({
      mid: id.optional(),
      text: z.string().optional(),
      attachments: z.array(z.unknown()).optional().catch(undefined),
      reply_to: z.unknown().optional(),
      is_echo: z.boolean().optional(),
      is_deleted: z.boolean().optional(),
    })
    .optional(),
})

/** Instagram says `id`, `text` and `media`; a Page says `comment_id`, `message` and `post_id`. */
const remark = z.object({
  id: id.optional(),
  comment_id: id.optional(),
  from: person.optional(),
  text: z.string().optional(),
  message: z.string().optional(),
  media: z.object({ id }).optional(),
  media_id: id.optional(),
  post_id: id.optional(),
  item: z.string().optional(),
  verb: z.string().optional(),
})

const entry = z.object({
  /** The account's handle. */
  id,
  time,
  messaging: z.array(z.unknown()).default([]),
  changes: z.array(z.object({ field: z.string().max(100), value: z.unknown() })).default([]),
})

export const metaPayload = z.object({ object: z.string().max(100), entry: z.array(entry).max(1000) })

type MetaPayload = z.output<typeof metaPayload>
type Entry = MetaPayload['entry'][number]

/** Something that happened on a shop's Instagram account or Facebook Page. */
export interface MetaEvent {
  /** The platform's own id of the message or comment. */
  id: string
  platform: 'instagram' | 'facebook'
  /** `messages` and `comments` are new ones, on either platform; else the name of Meta's field. */
  eventType: string
  senderId?: string
  senderName?: string
  text: string
  /** Of a message. */
  kind?: MessageKind
  /** The platform's id of the post that was commented on. */
  postId?: string
  at: string
}

type Content = Omit<MetaEvent, 'id' | 'platform' | 'at'> & { id?: string; time?: number }

const senderOf = (sender?: z.output<typeof person>) => ({
  senderId: sender?.id,
  senderName: sender?.username ?? sender?.name,
})

/** Receipts and the echo of the shop's own answer are no events. */
function readMessage(value: unknown): Content | undefined {
  const { sender, timestamp, message: sent } = message.safeParse(value).data ?? {}
  if (!sent || sent.is_echo) return undefined
  const { mid, text = '', attachments = [], reply_to: answered, is_deleted: isTakenBack } = sent
  const kind = attachments.length > 0 ? 'media' : answered ? 'answer' : 'words'
  return {
    id: mid,
    eventType: 'messages',
    ...senderOf(sender),
    text,
    kind: isTakenBack ? 'takenBack' : kindOf({ kind, text }),
    time: timestamp,
  }
}

function readChange({ field, value }: Entry['changes'][number]): Content | undefined {
  if (field === 'messages') return readMessage(value)
  const change = remark.safeParse(value).data ?? {}
  const isComment = field === 'comments' || (change.item === 'comment' && (change.verb ?? 'add') === 'add')
  return {
    id: isComment ? (change.comment_id ?? change.id) : undefined,
    eventType: isComment ? 'comments' : field,
    ...senderOf(change.from),
    text: change.text ?? change.message ?? '',
    postId: change.media?.id ?? change.media_id ?? change.post_id,
  }
}

/** Meta counts some times in seconds and others in milliseconds. */
const instantOf = (count: number) =>
  new Date(Math.min(count < 1e11 ? count * 1000 : count, Date.now())).toISOString()

export function eventsOf(given: Entry, platform: MetaEvent['platform']): MetaEvent[] {
  const read = [
    ...given.messaging.map((value) => ({ value, content: readMessage(value) })),
    ...given.changes.map((value) => ({ value, content: readChange(value) })),
  ]
  return read.flatMap(({ value, content }) => {
    if (!content) return []
    const { id: ownId, time: ownTime, ...event } = content
    const at = instantOf(ownTime ?? given.time ?? Date.now())
    return { ...event, id: ownId ?? digestOf(JSON.stringify([given.time, value])), platform, at }
  })
}
