const LONG_WORD = /(?<![\p{L}\p{N}#@/._])\p{L}{8,}/gu
const VOWELS = 'aeıioöuüâîûAEIİOÖUÜÂÎÛ'
/** Before a consonant that a vowel follows, with a vowel and at least two letters ahead of it in the word. */
const SYLLABLE_START = new RegExp(`(?<=[${VOWELS}].*)(?<=..)(?=[^${VOWELS}][${VOWELS}])`, 'gu')

/**
 * Lets long Turkish names break between syllables (peş·ta·ma·lı); browsers cannot be relied on for it. For
 * showing only: the result is not for saving, searching or copying.
 */
export function softHyphens(name: string): string {
  return name.replace(LONG_WORD, (word) => word.replace(SYLLABLE_START, '\u00AD'))
}

/** Keeps "ready-to-post" on one line where it has room. For showing only, too. */
export const keepCompounds = (title: string) => title.replace(/(?<=\p{L}-)(?=\p{L})/gu, '\u2060')
