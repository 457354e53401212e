import type { Shown } from '#posts/goes-out.ts'
import type { HeldBy } from '#posts/post.ts'

export const BROADCAST_CONSENT_SOURCES: Record<string, string> = {
  dukkan: 'Dükkanda yazılı/sözlü izin',
  form: 'Web formu / bio sayfası',
  whatsapp: "WhatsApp'tan kendisi yazdı",
  telefon: 'Telefonda izin verdi',
  diger: 'Diğer (notta açıkla)',
}

export const BROADCAST_STATUS_LABELS: Record<string, string> = {
  accepted: 'Gönderildi',
  sent: 'İletildi (WhatsApp)',
  delivered: 'Teslim edildi',
  read: 'Okundu',
  failed: 'Başarısız',
}

export const MAX_CONTACT_NOTE_LENGTH = 300

export interface BroadcastContact {
  /** Digits, with the country's code. */
  phone: string
  name: string
  source: string
  optInAt: string
  optedOut: boolean
}

export interface ContactInput extends Pick<BroadcastContact, 'phone' | 'name' | 'source'> {
  note: string
  confirmed: boolean
}

export interface BusinessAccountInput {
  wabaId: string
  /** May be empty. */
  appId: string
}

export interface WhatsAppTemplate {
  name: string
  language: string
  /** `APPROVED`, or another state of Meta's review. */
  status: string
}

/** What a customer has written to the shop's number. */
export interface BroadcastAnswer extends Pick<BroadcastContact, 'phone' | 'name'> {
  id: string
  text: string
  at: string
}

interface BroadcastSend {
  phone: string
  status: string
  error: string
}

interface BroadcastPost {
  id: string
  title: string
  hasImage: boolean
  /** Missing in the hosted server's answer. */
  isSample?: boolean
  /** What it tells no longer holds. Likewise. */
  heldBy?: HeldBy | null
  /** What the customers would get, as it was when the list was read. */
  shown?: Shown
}

export interface WhatsAppBroadcast extends BusinessAccountInput {
  /** Why delivery reports are off; empty while they are on. */
  webhookError: string
  contacts: BroadcastContact[]
  posts: BroadcastPost[]
  /** The chosen template's name. */
  template: string
  /** Messages of this month. */
  used: number
  /** Newest first, as all that is sent. */
  answers: BroadcastAnswer[]
  recent: BroadcastSend[]
}

export interface BroadcastResult {
  sent: number
  failed: number
  errors: string[]
}

export const countActive = (contacts: BroadcastContact[]) =>
  contacts.filter(({ optedOut }) => !optedOut).length
