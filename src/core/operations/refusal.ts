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

/** Told to everybody, also where other failures keep their reason to themselves. */
export const NO_ROOM = {
  tr: 'Sunucuda yer kalmadı. Biraz sonra yeniden dene; sürerse bize yaz.',
  en: 'The server has run out of space. Try again later, and write to us if it goes on.',
}
