import type { Locale } from '#core/config/locale.ts'

const LONG_WORD = /(^|[^\p{L}\p{N}#@/._])(\p{L}{8,})/gu
const VOWELS = 'aeıioöuüâîûAEIİOÖUÜÂÎÛ'
const VOWEL = new RegExp(`[${VOWELS}]`)
const SYLLABLE_START = new RegExp(`[^${VOWELS}][${VOWELS}]`, 'gu')
/** As for `langOf`, whose file would be more script for every first view. */
const TURKISH = /[ığşçöüİĞŞÇÖÜ]/
/** Letters that Turkish hasn't, or never writes side by side ("sneakers", "delivery"), and beginnings ("customer"). */
const FOREIGN_SPELLING =
  /[qwx]|[cpst]h|c[ckt]|gh|e[ae]|o[aou]|io|[iu]e|[^aeiou]y(?![aeiou])|^c(?:o|us|a[lr])/i
/** Few long Turkish words end like these, and those few may stay whole. */
const FOREIGN_ENDING = /(?:[bcdgjs]|[ai]ble|an?ce|a[dgt]e|ive|[ct]ure|nt|ian|[^l]er)$/i
/** A name with one of these is English from end to end. */
const ENGLISH_WORD = /\b(?:and|for|of|the|to|with|your)\b/i

const isTurkish = (word: string) =>
  TURKISH.test(word) || !(FOREIGN_SPELLING.test(word) || FOREIGN_ENDING.test(word))

/** At a consonant that a vowel follows, with a vowel and at least two letters ahead of it in the word. */
const inSyllables = (word: string) =>
  word.replace(SYLLABLE_START, (start, place: number) =>
    place > 1 && VOWEL.test(word.slice(0, place)) ? `\u00AD${start}` : start,
  )

/**
 * Lets long Turkish names break between syllables (peş·ta·ma·lı); browsers cannot be relied on for it. English words
 * break elsewhere, so whatever may be one stays whole. For showing only: the result is not for saving, searching or
 * copying.
 */
export function softHyphens(name: string, locale: Locale): string {
  if ((locale === 'en' || ENGLISH_WORD.test(name)) && !TURKISH.test(name)) return name
  return name.replace(
    LONG_WORD,
    (_, before: string, word: string) => before + (isTurkish(word) ? inSyllables(word) : word),
  )
}
