import type { Bilingual } from '#core/config/locale.ts'

/** A "no" that a person can act on. Its sentence reaches the caller in the language of the request. */
export class Refusal extends Error {
  override name = 'Refusal'
  readonly sentence: Bilingual
  /** What a REST address answers with; operations always answer 200. */
  readonly status: number

  /** A plain text is a sentence that the hosted server sends in every language; the page translates it. */
  constructor(sentence: Bilingual | string, status = 400) {
    const both = typeof sentence === 'string' ? { tr: sentence, en: sentence } : sentence
    super(both.tr)
    this.sentence = both
    this.status = status
  }
}

/** The message of a call whose session has ended. */
export const UNAUTHORIZED = 'Unauthorized'

export function isUnauthorized(error: unknown): boolean {
  return error instanceof Error && error.message === UNAUTHORIZED
}

/** Of a call that a gateway refused on its way. One with a 4xx has changed nothing. */
export function refusedWith(error: unknown): number | undefined {
  return error instanceof Error && typeof error.cause === 'number' ? error.cause : undefined
}

/** These are told to everybody, also where other failures keep their reason to themselves. */
export const NO_ROOM = {
  tr: 'Sunucuda yer kalmadı. Biraz sonra yeniden dene; sürerse bize yaz.',
  en: 'The server has run out of space. Try again later, and write to us if it goes on.',
}

export const TOO_LARGE = { tr: 'Gönderilen veri çok büyük.', en: 'What was sent is too large.' }

export const TOO_MANY = {
  tr: 'Kısa sürede çok istek geldi. Biraz bekleyip yeniden dene.',
  en: 'Too many requests came at once. Wait a little and try again.',
}
