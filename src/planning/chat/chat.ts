/*
 * Holds the shapes and limits that the chat's screen, queries and server operations share, and the
 * texts for its ready questions and posting hours. A message goes out as an `AssistantMessage` and
 * a `Transcript` comes back, whose turns replace those on the screen. The length limit and the
 * mode list also feed the schema that checks a message on the server.
 */
import type { OnboardingProfile } from '#accounts/onboarding/onboarding.ts'
import type { Desk } from '#core/config/desk.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'

export interface AssistantGate {
  /** The assistant runs on the service's own AI for this account. */
  direct: boolean
  hasKey: boolean
}

export interface ChatTurn {
  id: string
  /** Anything but `user` is an answer. */
  role: string
  text: string
}

export interface AssistantThreadSummary {
  id: string
  title: string
}

export interface Transcript {
  turns: ChatTurn[]
  /**
   * After an answer, a missing list leaves the shown one as it is; when a thread is loaded, it
   * becomes an empty one.
   */
  history?: AssistantThreadSummary[]
}

/**
 * One list for the type below and for the server's check, so the two cannot drift apart. Its
 * length also caps how many modes a message may carry.
 */
export const ASSISTANT_MODES = ['idea', 'hours', 'vision'] as const
export type AssistantMode = (typeof ASSISTANT_MODES)[number]

export interface AssistantMessage {
  message: string
  modes: AssistantMode[]
  /** A data URL with the mode `vision`, and empty otherwise. */
  imageData: string
  locale: Locale
  desk: Desk
  threadId: string
}

export interface PostingAdvice {
  hoursLabel: string
  /** In Turkish, or empty. */
  note: string
}

export interface OnboardingAnswers {
  answers: { sector: string; brand: string } & Partial<
    Pick<OnboardingProfile, 'tone' | 'storeType' | 'xmlFeedUrl'>
  >
}

export const MAX_CHAT_MESSAGE_LENGTH = 2000
export const MIN_KEY_LENGTH = 20

/** Earlier releases kept the AI key in the browser. */
export const OLD_CHAT_KEY_STORAGE_KEY = 'pelora-gemini-chat-key'

export const SHOP_ASSISTANT_PROMPTS = defineTexts({
  tr: [
    { title: 'Stok', body: 'Bitmek üzere olan ürünler.', q: 'Stokta biten ürünlerim hangileri?' },
    { title: 'Sipariş', body: 'Sipariş ve kargo.', q: 'Sipariş ve kargo durumunu nasıl görürüm?' },
    {
      title: 'Otomasyon',
      body: 'Ardena otomasyonu ne yapar.',
      q: 'Ardena otomasyonu stok bitince ne yapar?',
    },
  ],
  en: [
    { title: 'Stock', body: 'Products running low.', q: 'Which products are low on stock?' },
    { title: 'Orders', body: 'Orders and shipping.', q: 'How do I see my orders and shipping?' },
    {
      title: 'Automation',
      body: 'What store automation does.',
      q: 'What does store automation do when stock runs out?',
    },
  ],
})

export const HOURS_NOTES = {
  suggested: {
    tr: 'Henüz az paylaşımın var; saatler kategorine göre önerildi (Türkiye saati).',
    en: 'Not enough posts yet; hours are suggested for your category (Turkey time).',
  },
  liked: {
    tr: 'Son gönderilerindeki beğeni ve yorumlara göre (Türkiye saati).',
    en: 'From likes and comments on your recent posts (Turkey time).',
  },
  /** Only the hosted server says this. */
  personal: {
    tr: 'Bu saatler kendi paylaşım zamanların. Beğeni veya izlenme sayısı yok.',
    en: 'These are the hours you usually post. Likes and views are not counted.',
  },
}

/**
 * The Turkish wording is the key: a note equal to one of the `tr` texts comes back in the wanted
 * language, and any other comes back as it is. Once a `tr` text is reworded, notes with the old
 * wording no longer match.
 */
export function translateHoursNote(note: string, locale: Locale): string {
  return Object.values(HOURS_NOTES).find(({ tr }) => tr === note)?.[locale] ?? note
}
