import type { Bilingual, Locale } from '#core/config/locale.ts'
import { DAY_MS } from '#locale/dates.ts'

export type InboxChannel = 'instagram_dm' | 'instagram_comment' | 'facebook_message' | 'facebook_comment'
export type InboxPlatform = 'instagram' | 'facebook'

/**
 * A `media` message is a photo, a voice message or something shared, with or without words. An `answer` is the
 * customer's, to a Story or to an earlier message.
 */
export type MessageKind = 'words' | 'answer' | 'media' | 'takenBack'

export interface InboxReply {
  id: string
  text: string
  timestamp: string
  /** Who sent it. */
  from: string
  fromId?: string
  /** Of the press that sent it. */
  key?: string
  /** Somebody else than the reader. */
  byOther?: boolean
  /** It went out by itself. */
  automatic?: boolean
}

/** One message or comment of a customer. */
export interface InboxItem {
  id: string
  channel: InboxChannel
  /** May be empty. */
  senderId: string
  senderName: string
  /** Empty in a photo, and in what the customer took back. */
  text: string
  /** The hosted server may not say it. */
  kind?: MessageKind
  timestamp: string
  replies?: InboxReply[]
  /** How many messages and answers of this conversation the inbox leaves out. The oldest that it shows says it. */
  earlier?: number
  /** Somebody of the shop has opened it after an automatic reply, or when it was too late to answer here. */
  isSeen?: boolean
  /** The shop has hidden this comment. */
  hidden?: boolean
  /** For the shop to answer it here. The hosted server may not say so. */
  waits?: boolean
  negative: boolean
  /** Of a comment's post; empty for a direct message, like `permalink`. */
  postTitle: string
  permalink: string
}

/** A preparer's reply, which waits for the owner or an approver. */
export interface InboxDraft {
  id: string
  itemId: string
  text: string
  author: string
}

export interface Inbox {
  items: InboxItem[]
  drafts: InboxDraft[]
  connectedPlatforms: InboxPlatform[]
  lastSyncedAt: string | null
  /** Instagram's direct messages may not be read. */
  metaPending: boolean
  /** Why messages are missing, also where an account is lost; else empty. */
  syncNote: string
  canApprove: boolean
}

export interface ReplyRequest {
  itemId: string
  text: string
  /** When the newest answer was sent that the page shows to this customer, or under this comment; empty for none. */
  lastAnswerAt?: string
  /** The button said that somebody approves it first. */
  forApproval?: boolean
  /** Of the press. After one that got no answer, the next brings the same. */
  idempotencyKey?: string
}

/** What a suggestion is asked for. */
export interface Inquiry {
  id: string
  customerName: string
  channel: 'instagram_comment' | 'instagram_dm'
  customerMessage: string
  productContext: string
}

export interface Suggestion {
  suggestedReply: string
}

export const MAX_INQUIRY = 5000
export const MAX_REPLY_LENGTH = 1000

const REPLY_FAULTS = {
  blank: { tr: 'Yanıt boş olamaz.', en: 'The reply cannot be empty.' },
  tooLong: {
    tr: 'Yanıt en fazla 1.000 karakter olabilir.',
    en: 'A reply can have 1,000 characters at most.',
  },
} satisfies Record<string, Bilingual>

export function replyFaultOf(text: string): Bilingual | undefined {
  if (!text.trim()) return REPLY_FAULTS.blank
  return text.length > MAX_REPLY_LENGTH ? REPLY_FAULTS.tooLong : undefined
}

export const REPLY_SENT = { tr: 'Yanıt gönderildi.', en: 'Reply sent.' }
export const REPLY_DRAFTED = {
  tr: 'Yanıtın taslak olarak kaydedildi. Onaylanınca gönderilecek.',
  en: 'Your reply was saved as a draft. It will be sent once it is approved.',
}
export const DRAFT_REJECTED = { tr: 'Taslak reddedildi.', en: 'Draft rejected.' }
export const REPLY_ON_FACEBOOK = {
  tr: "Facebook yanıtı buradan gönderilemiyor, Facebook'tan yanıtla.",
  en: 'Facebook replies cannot be sent from here. Reply on Facebook.',
}

const MEDIA_NOTES: Record<InboxPlatform, Bilingual> = {
  instagram: {
    tr: "Fotoğraf, ses ya da paylaşım: Instagram'da bak",
    en: 'A photo, audio or something shared: see it on Instagram',
  },
  facebook: {
    tr: "Fotoğraf, ses ya da paylaşım: Facebook'ta bak",
    en: 'A photo, audio or something shared: see it on Facebook',
  },
}
const TAKEN_BACK = { tr: 'Müşteri bu mesajı geri aldı', en: 'The customer took this message back' }

export const isDmChannel = (channel: InboxChannel) => /dm|message/.test(channel)
export const isCommentChannel = (channel: InboxChannel) => channel.includes('comment')
export const isReplyableChannel = (channel: InboxChannel) =>
  channel === 'instagram_dm' || channel === 'instagram_comment'
export const platformOf = (channel: InboxChannel): InboxPlatform =>
  channel.startsWith('instagram') ? 'instagram' : 'facebook'

type Written = Pick<InboxItem, 'kind' | 'text'>

export const kindOf = ({ kind = 'words', text }: Written): MessageKind =>
  text.trim() || kind === 'takenBack' ? kind : 'media'

/** Says what cannot be read here. */
export function noteOn(written: Written, channel: InboxChannel): Bilingual | undefined {
  const kind = kindOf(written)
  if (kind === 'takenBack') return TAKEN_BACK
  return kind === 'media' ? MEDIA_NOTES[platformOf(channel)] : undefined
}

/** A customer's words in quotation marks, and beside them what cannot be read here. */
export const quoted = (written: Written, channel: InboxChannel, locale: Locale): string =>
  [written.text.trim() && `"${written.text}"`, noteOn(written, channel)?.[locale]].filter(Boolean).join(' ')

export const hasReply = ({ replies }: Pick<InboxItem, 'replies'>) => Boolean(replies?.length)

/** The shop's last word is an automatic reply, and nobody has opened the message since. */
export const needsLook = (last: { automatic?: boolean } | undefined, { isSeen }: InboxItem) =>
  last?.automatic === true && !isSeen

/** Instagram takes a direct message for 24 hours after the customer's last one. */
export function isWithinMessagingWindow(lastInboundAt: string, now: number): boolean {
  return now - Date.parse(lastInboundAt) < DAY_MS
}

/** What an inquiry says where there is no post. */
export const NO_POST = 'Paylaşılan Ürün'

export function inquiryOf({ id, senderName, channel, text, postTitle }: InboxItem): Inquiry {
  return {
    id,
    customerName: senderName,
    channel: channel === 'instagram_comment' ? channel : 'instagram_dm',
    customerMessage: text,
    productContext: postTitle || NO_POST,
  }
}
