import type { Locale } from '#core/config/locale.ts'

const LONG_WORD = /(?<![\p{L}\p{N}#@/._])\p{L}{8,}/gu
const VOWELS = 'aeıioöuüâîûAEIİOÖUÜÂÎÛ'
/** Before a consonant that a vowel follows, with a vowel and at least two letters ahead of it in the word. */
const SYLLABLE_START = new RegExp(`(?<=[${VOWELS}].*)(?<=..)(?=[^${VOWELS}][${VOWELS}])`, 'gu')
/** As for `langOf`, whose file would be more script for every first view. */
const TURKISH = /[ığşçöüİĞŞÇÖÜ]/
/** Spellings that Turkish hasn't: "handmade throwing", "wheel". */
const ENGLISH = /[qwx]|[cpst]h|ck|ee|oo|ou|ea|io|(?:ing|able|ate|made|ture|ment)s?$/i

/**
 * Lets long Turkish names break between syllables (peş·ta·ma·lı); browsers cannot be relied on for it. For
 * showing only: the result is not for saving, searching or copying. English words break elsewhere, and stay whole.
 */
export function softHyphens(name: string, locale: Locale): string {
  if (locale === 'en' && !TURKISH.test(name)) return name
  return name.replace(LONG_WORD, (word) =>
    TURKISH.test(word) || !ENGLISH.test(word) ? word.replace(SYLLABLE_START, '\u00AD') : word,
  )
}

/** Keeps "ready-to-post" on one line where it has room. For showing only, too. */
export const keepCompounds = (title: string) => title.replace(/(?<=\p{L}-)(?=\p{L})/gu, '\u2060')
