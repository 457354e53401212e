import { DAY_MS } from '#locale/dates.ts'
import { allOf, anyOf, plainLetters, tidyLetters } from '#locale/letters.ts'
import { hasReply, isDmChannel, isReplyableChannel, isWithinMessagingWindow } from '#shopdesk/inbox/inbox.ts'
import { type Bubble, conversationOf, parseTimeOrZero } from '#shopdesk/inbox/threads.ts'
import { needsPerson } from './complaints.ts'
import { GREETING, PRAISE } from './customer-words.ts'
import type { WrittenItem } from './items.ts'

/** A "+" takes what was offered. */
const SAYS_SOMETHING = /[\p{L}\p{N}?❓❔⁉+➕]/u
const FRIENDS = /@[\p{L}\p{N}._]+/gu
const THANKS = allOf(
  PRAISE,
  'çok|ederi[mz]|sağ ?ol(?:un)?|eyvallah|tamam(?:dır)?|tmm|peki|okay|ok|thank you|(?:so|very) much',
  'rica|allah razı olsun',
)

/** "Teşekkürler 🙏", "tamam, iyi günler". A greeting alone begins something, and a message without text is a photo. */
function isThanks(text: string): boolean {
  const letters = tidyLetters(text)
  const others = letters.replace(THANKS, ' ')
  const rest = others === letters ? letters : others.replace(GREETING, ' ')
  return text.trim() !== '' && !SAYS_SOMETHING.test(rest) && !needsPerson(text)
}

/** Also "isterseniz ayırırız" and "istersen ayırırım". A "👍" to it is an order. */
const ASKS = anyOf(
  String.raw`m[ıiuü](?:y[ıiuü][mz]|s[ıiuü]n(?:[ıiuü]z)?)?|\p{L}+(?:s[ae]n[ıi]z|[rz]s[ae]n)|onay\p{L}*`,
  String.raw`(?:kaç|hangi)\p{L}*|ne(?:rede|reye| zaman| kadar)`,
)
/** Links to products have a "?" too. */
const LINK = /https?:\/\/\S+/g

function asks({ text }: Bubble): boolean {
  const words = text.replace(LINK, ' ')
  return words.includes('?') || ASKS.test(plainLetters(words))
}

/** Whom it is too late to answer here waits until somebody has read where to answer instead, be it after a winter. */
const waitsStill = ({ timestamp, isSeen }: WrittenItem, now: number) =>
  isWithinMessagingWindow(timestamp, now) || !isSeen

/** One tap on a Story sends it. Another first message of a sign alone may be an order. */
const isStoryHeart = ({ kind, text }: Bubble) => kind === 'answer' && !SAYS_SOMETHING.test(text)

function waitingMessages(items: WrittenItem[], now: number): WrittenItem[] {
  const latest = items.find(({ kind }) => kind !== 'takenBack')
  if (!latest || !waitsStill(latest, now)) return []
  const bubbles = conversationOf(items)
  const place = bubbles.findLastIndex(({ mine }) => mine)
  const answer = bubbles[place]
  const open = bubbles.slice(place + 1).filter(({ kind }) => kind !== 'takenBack')
  const asksNothing = answer ? !asks(answer) : open.every(isStoryHeart)
  const isOver = asksNothing && open.every(({ text, kind }) => kind !== 'media' && isThanks(text))
  return isOver ? [] : items.filter((item) => open.some(({ id }) => id === item.id))
}

/** Of one customer, under one post. */
function waitingComments(items: WrittenItem[]): WrittenItem[] {
  const answers = conversationOf(items).filter(({ mine }) => mine)
  return items.filter((item) => {
    if (item.hidden || hasReply(item)) return false
    const answer = answers.findLast(({ at }) => parseTimeOrZero(at) <= parseTimeOrZero(item.timestamp))
    if (answer && asks(answer)) return true
    return SAYS_SOMETHING.test(item.text.replace(FRIENDS, ' ')) && !(answer && isThanks(item.text))
  })
}

/**
 * What waits for the shop to answer it here, of all that one customer wrote, newest first. Whatever counts, marks or
 * keeps in sight who waits asks this.
 */
export function waitingOf(items: WrittenItem[], now = Date.now()): WrittenItem[] {
  const here = items.filter(({ channel }) => isReplyableChannel(channel))
  const places = Map.groupBy(here, ({ channel, permalink }) => (isDmChannel(channel) ? '' : permalink))
  return [...places].flatMap(([post, written]) =>
    post ? waitingComments(written) : waitingMessages(written, now),
  )
}

/** Older ones wait too, but no count names them. */
export const COUNTED_MS = 7 * DAY_MS

export const isOfThisWeek = ({ timestamp }: Pick<WrittenItem, 'timestamp'>, now = Date.now()) =>
  now - parseTimeOrZero(timestamp) < COUNTED_MS
