/*
 * Turns the choices of the idea generator into one line of text for the assistant, and reads the
 * type and the note back out of such a line. Both directions use `WORDS` and `IDEA_KINDS`, so a
 * new wording changes writing and reading together, but messages in the old wording are then no
 * longer recognised.
 */
import type { Bilingual } from '#core/config/locale.ts'

export const IDEA_MODES = [
  { id: 'scratch', tr: 'Sıfırdan', en: 'From scratch' },
  { id: 'image', tr: 'Görselden', en: 'From an image' },
  { id: 'free', tr: 'Serbest fikir', en: 'Free idea' },
] as const

export const IDEA_TYPES = [
  { id: 'trend', tr: 'Trend', en: 'Trend' },
  { id: 'evergreen', tr: 'Kalıcı', en: 'Evergreen' },
  { id: 'hook', tr: 'Viral kanca', en: 'Viral hook' },
] as const

export type IdeaMode = (typeof IDEA_MODES)[number]['id']
export type IdeaType = (typeof IDEA_TYPES)[number]['id']

export interface IdeaPromptInput {
  mode: IdeaMode
  type: IdeaType
  /** The person's note, or in the mode `free` their idea. */
  text: string
  business: string
  /** Its label in the language of the page. */
  sector: string
  en: boolean
}

export const MAX_IDEA_NOTE_LENGTH = 600

const IDEA_KINDS: Record<IdeaType, Bilingual> = {
  trend: {
    tr: 'şu dönemin gündemine ve mevsimine uyan trend fikirler',
    en: 'trend ideas that fit this season and what people talk about now',
  },
  evergreen: {
    tr: 'aylarca işe yarayacak kalıcı fikirler',
    en: 'evergreen ideas that stay useful for months',
  },
  hook: {
    tr: 'viral kanca fikirleri: ilk cümle kaydırmayı durdurmalı',
    en: 'viral hook ideas: the first line must stop the scroll',
  },
}

const WORDS = {
  tr: {
    scratch: () => 'Bu işletme için sıfırdan başla.',
    image: () => 'Ekteki fotoğrafa bak.',
    // The note must stand last, before the full stop: `readIdeaPrompt` calls this with an empty
    // note and cuts one character off to get the bare opening.
    free: (note: string) => `Şu fikirden yola çık: ${note}.`,
    business: 'İşletme',
    note: 'Not',
    request: (kind: string) =>
      `5 Instagram gönderisi için ${kind} ver. Her biri için: kısa başlık, ilk cümle (kanca) ve ne gösterileceğini anlatan bir cümle. Numaralı liste, giriş cümlesi yok.`,
  },
  en: {
    scratch: () => 'Start from scratch for this business.',
    image: () => 'Look at the attached photo.',
    free: (note: string) => `Start from this idea: ${note}.`,
    business: 'Business',
    note: 'Note',
    request: (kind: string) =>
      `Give 5 Instagram post ${kind}. For each: a short title, the first line (hook) and one sentence on what to show. Numbered list, no intro.`,
  },
}

/** What the idea generator sends to the assistant as the person's message. */
export function buildIdeaPrompt({ mode, type, text, business, sector, en }: IdeaPromptInput): string {
  const locale = en ? 'en' : 'tr'
  const words = WORDS[locale]
  const who = [business, sector].filter(Boolean).join(', ')
  // Cut before whitespace is collapsed, so the 600 characters include line breaks and double
  // spaces that disappear below.
  const note = text.trim().slice(0, MAX_IDEA_NOTE_LENGTH)
  // Empty and false parts drop out. In English, the mode `image` with the business `A`, no sector
  // and the note `b` begins `Look at the attached photo. Business: A. Note: b. Give 5`.
  return [
    words[mode](note || '-'),
    who && `${words.business}: ${who}.`,
    mode !== 'free' && note && `${words.note}: ${note}.`,
    words.request(IDEA_KINDS[type][locale]),
  ]
    .filter(Boolean)
    .join(' ')
    .replace(/\s+/g, ' ')
}

/** The type and the note of a message that `buildIdeaPrompt` wrote; undefined for any other. */
export function readIdeaPrompt(message: string): { type: IdeaType; note: string } | undefined {
  for (const locale of ['tr', 'en'] as const) {
    const words = WORDS[locale]
    // The leading `. ` also takes the full stop of the sentence before, so `start` ends without
    // one.
    const requestOf = (type: IdeaType) => `. ${words.request(IDEA_KINDS[type][locale])}`
    const type = IDEA_TYPES.find(({ id }) => message.endsWith(requestOf(id)))?.id
    if (!type) continue
    const start = message.slice(0, -requestOf(type).length)
    const freeOpening = words.free('').slice(0, -1)
    // In a free idea the note runs from the opening to the business sentence, if there is one. In
    // the other modes it is what follows the label: `Note: b` gives `b`, and no label gives an
    // empty note.
    const note = start.startsWith(freeOpening)
      ? start.slice(freeOpening.length).split(`. ${words.business}: `)[0]
      : new RegExp(`\\. ${words.note}: (.+)`).exec(start)?.[1]
    return { type, note: note ?? '' }
  }
  return undefined
}
