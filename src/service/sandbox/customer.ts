/*
 * Takes what a sandbox customer writes, brings it to the shops, and reads it back with their
 * answers. `writeAsCustomer` has `readRemark` check the form, then `form.to` decides: a reachable
 * account gets a direct message, the id of a copy gets a comment. `tellShop` passes either on as a
 * Meta event. `exchangesOf` collects both kinds from their two collections for the page.
 */
import { hasExpired } from '#connections/expiry.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { HOUR_MS } from '#locale/dates.ts'
import { takeMetaEvents } from '#service/automation/meta-events.ts'
import type { MetaEvent } from '#service/automation/meta-payload.ts'
import { everyConnection } from '#service/connections/connections.ts'
import { receiveItem } from '#service/inbox/items.ts'
import { accountKey, type AudienceAccount, hasAudience, NO_AUDIENCE } from './audience.ts'
import { comments, type Remark, senderIdOf } from './comments.ts'
import { copies, type Copy, newRemoteId } from './copies.ts'
import { directMessages } from './direct-messages.ts'

export const MAX_CUSTOMER_NAME_LENGTH = 100
export const MAX_TEXT_LENGTH = 2200
/**
 * One year, 8760 hours. The page's number field and the refusal sentence use the same value.
 */
export const MOST_HOURS_AGO = 24 * 365

const REFUSALS = {
  empty: { tr: 'Adını ve mesajını yaz.', en: 'Write your name and your message.' },
  tooLong: { tr: 'Ad ya da mesaj çok uzun.', en: 'The name or the message is too long.' },
  hours: {
    tr: `Saat 0 ile ${MOST_HOURS_AGO} arasında bir sayı olmalı.`,
    en: `The hours must be a number from 0 to ${MOST_HOURS_AGO}.`,
  },
  noPhoto: { tr: 'Yoruma fotoğraf eklenmez.', en: 'A comment takes no photo.' },
  closed: { tr: 'Bu gönderi yoruma kapalı.', en: 'This post takes no comments.' },
}

export interface CustomerForm {
  /** An account, as `instagram:tasfirin`, or the id of a copy. */
  to: string
  name: string
  text: string
  hoursAgo?: string
  /** Set for a message that brings one. */
  photo?: string
  /** The same id again is the same message. */
  id?: string
}

/** Something that a customer wrote, with where it went and what came back. */
export interface Exchange extends Remark {
  to: string
  replies: Remark[]
}

/**
 * Both the recipient list and `writeAsCustomer` ask this, so a copy closed after the page was
 * drawn is still refused.
 */
export const takesComments = (copy: Copy) => hasAudience(copy) && !copy.closeComments && !copy.isStory

/** Each once, also where two shops have connected it. */
export function reachableAccounts(): AudienceAccount[] {
  const accounts = everyConnection().map(({ value }) => value)
  // A later connection with the same key replaces the earlier value but keeps its place in the
  // list.
  return [...new Map(accounts.filter(hasAudience).map((each) => [accountKey(each), each])).values()]
}

/** Oldest first. */
export function exchangesOf(author: string): Exchange[] {
  // Both kinds get a `to` in the form's own shape, an account key or a copy's id. It is also part
  // of the grouping key, so one id sent to two recipients stays two exchanges.
  const written = [
    ...directMessages
      .everyone({ where: { author } })
      .filter(({ value }) => value.kind !== 'takenBack')
      .map(({ value }) => ({ ...value, to: accountKey(value) })),
    ...comments.everyone({ where: { author } }).map(({ value }) => ({ ...value, to: value.copyId })),
  ]
  // Shops that share an account each hold the message, with their own answers.
  return [...Map.groupBy(written, ({ id, to }) => `${to}/${id}`).values()]
    .map((held) => ({ ...held[0]!, replies: held.flatMap(({ replies }) => replies) }))
    .sort((a, b) => a.at.localeCompare(b.at))
}

function readRemark({ id, name, text, photo, hoursAgo = '' }: CustomerForm): Remark {
  // Line breaks are made single before the length is measured; otherwise 2,199 characters and one
  // `\r\n` would count as 2,201 and be refused. An empty hours field becomes 0, which means now.
  const [author, words, hours] = [name.trim(), text.replaceAll('\r\n', '\n').trim(), Number(hoursAgo)]
  if (!author || !(words || photo)) throw new Refusal(REFUSALS.empty)
  if (author.length > MAX_CUSTOMER_NAME_LENGTH || words.length > MAX_TEXT_LENGTH)
    throw new Refusal(REFUSALS.tooLong)
  // Written as "not within the range" because text such as `abc` gives `NaN`, which fails both
  // comparisons and so is refused too.
  if (!(hours >= 0 && hours <= MOST_HOURS_AGO)) throw new Refusal(REFUSALS.hours)
  const at = new Date(Date.now() - hours * HOUR_MS).toISOString()
  // An empty id gets a new one as well, because `||` passes over the empty string.
  return { id: id?.slice(0, 100) || newRemoteId(), author, text: words, at }
}

/**
 * A `copyId` makes it a comment under `changes`; without one it is a message under `messaging`.
 * The entry's time comes from `at`, so a message written for 5 hours ago arrives with that date.
 */
function tellShop(
  { platform, handle }: AudienceAccount,
  { id, author, text, at }: Remark,
  { copyId, photo }: { copyId?: string; photo?: string },
): void {
  const sender = { id: senderIdOf(platform, author), name: author }
  const attachments = photo ? [{ type: 'image' }] : undefined
  const events = copyId
    ? { changes: [{ field: 'comments', value: { id, text, from: sender, media: { id: copyId } } }] }
    : { messaging: [{ sender, message: { mid: id, text, attachments } }] }
  takeMetaEvents({
    object: platform === 'instagram' ? 'instagram' : 'page',
    entry: [{ id: handle, time: Date.parse(at), ...events }],
  })

  // Whoever has lost the account is told nothing, and finds it there after connecting the account again.
  const event: MetaEvent = {
    id,
    platform: platform === 'instagram' ? 'instagram' : 'facebook',
    eventType: copyId ? 'comments' : 'messages',
    senderId: sender.id,
    senderName: author,
    text,
    kind: photo ? 'media' : 'words',
    postId: copyId,
    at,
  }
  // Each owner with an expired connection to this account gets an item of their own.
  for (const { owner, value } of everyConnection())
    if (accountKey(value) === accountKey({ platform, handle }) && hasExpired(value)) receiveItem(owner, event)
}

/**
 * The account is looked for first, and only then a copy. Nothing is stored or sent before the
 * checks for the chosen path have passed.
 */
export function writeAsCustomer(form: CustomerForm): void {
  const remark = readRemark(form)
  const account = reachableAccounts().find((each) => accountKey(each) === form.to)
  if (account) return tellShop(account, remark, { photo: form.photo })
  // `readRemark` has let this through, so an empty text here means a photo alone.
  if (!remark.text) throw new Refusal(REFUSALS.noPhoto)

  const { owner, value: copy } = copies.findByKey(form.to) ?? {}
  if (!owner || !copy || !hasAudience(copy)) throw new Refusal(NO_AUDIENCE)
  if (!takesComments(copy)) throw new Refusal(REFUSALS.closed)
  // Only a connection of the copy's own owner counts; another shop's connection to the same
  // account does not.
  const isHeard = everyConnection().some(
    (link) => link.owner === owner && accountKey(link.value) === accountKey(copy),
  )
  if (isHeard) return tellShop(copy, remark, { copyId: copy.id })

  // The copy outlives the shop's connection, and still takes comments.
  const senderId = senderIdOf(copy.platform, remark.author)
  // A remark already stored under this id is left alone, since putting it again would empty its
  // `replies`.
  if (!comments.get(owner, remark.id))
    comments.put(owner, remark.id, { ...remark, copyId: copy.id, senderId, replies: [] })
}
