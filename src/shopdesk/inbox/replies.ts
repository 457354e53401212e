import { restOf } from '#core/typed/rest-of.ts'

/** What is typed, by the key of the conversation or comment that it answers. */
export type Replies = Record<string, { name: string; text: string } | undefined>

export const textFor = (key: string | undefined, replies: Replies) => (key && replies[key]?.text) || ''

export interface Addressee {
  key: string
  name: string
}

/** A late answer brings the text that it was about, and spares whatever has been typed since. */
export function withReply(
  replies: Replies,
  { key, name }: Addressee,
  text: string,
  over = textFor(key, replies),
): Replies {
  if (textFor(key, replies) !== over) return replies
  const { [key]: _former, ...others } = replies
  return text ? { ...others, [key]: { name, text } } : others
}

export const withoutSent = (replies: Replies, to: Addressee, sent: string) =>
  withReply(replies, to, restOf(textFor(to.key, replies), sent))

/** Those whose message or comment has gone. */
export const unsentIn = (replies: Replies, isListed: (key: string) => boolean) =>
  Object.entries(replies).flatMap(([key, reply]) =>
    reply?.text.trim() && !isListed(key) ? [{ key, ...reply }] : [],
  )
