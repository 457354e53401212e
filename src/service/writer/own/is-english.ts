import { plainLetters } from '#locale/letters.ts'

/** Without one of these a text is hardly English, and no Turkish note has them but in a loan. */
const LITTLE =
  /^(?:an?|and|any|are|by|closed|delivery|do|for|from|good|have|hello|hi|how|i|in|it|me|much|my|of|only|please|price|thanks|the|this|to|us|was|we|with|yes|your?)$/
const LOAN = /(?<!\p{L})(?:(?:made|check|all) in|to go)(?!\p{L})/gu
/** What else is English: words, and letters that hardly any Turkish word has side by side. */
const ENGLISH =
  /^(?:all|at|can|day|get|is|made|not|on|open|same|take|today|up)$|[wxq]|th|sh|ck|ph|gh|ee|ea|oo|ou|ie|ui|oa|[^aeiou]y$|ed$|ing$/

/** "High waist" and "cheesecake" stand in Turkish notes too, and Turkish letters in names: "Free delivery in Eskişehir". */
export function isEnglish(text: string): boolean {
  // "Cm" and "tl" are of no language.
  const words =
    plainLetters(text)
      .replace(LOAN, '')
      .match(/(?<![\p{L}\d])(?=\p{L}*[aeiouy])\p{L}+/gu) ?? []
  const little = words.filter((word) => LITTLE.test(word))
  const others = words.filter((word) => !LITTLE.test(word) && ENGLISH.test(word))
  const isKnown = little.length > 0 && little.length + others.length > words.length / 2
  return isKnown && !/[ığşİ]/.test(text.replace(/\p{Lu}\p{L}+/gu, ''))
}
