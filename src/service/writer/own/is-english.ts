import { plainLetters } from '#locale/letters.ts'

/** Little words, and letters that hardly any Turkish word has side by side. */
const ENGLISH =
  /^(?:a|all|and|any|are|at|by|can|do|for|from|get|have|hello|hi|how|i|in|is|it|made|me|much|my|not|of|on|only|please|price|take|the|to|up|us|was|we|yes|your?)$|[wxq]|th|sh|ck|ph|gh|ee|ea|oo|ou|ie|ui|oa|[^aeiou]y$|ed$|ing$/

/** Most words look so, and Turkish letters stand in names only: "Free delivery in Eskişehir". */
export function isEnglish(text: string): boolean {
  // "Cm" and "tl" are of no language.
  const words = plainLetters(text).match(/(?<![\p{L}\d])(?=\p{L}*[aeiouy])\p{L}+/gu) ?? []
  const known = words.filter((word) => ENGLISH.test(word))
  // Beside a number, one word may be a name: "iPhone 11", "cheesecake 700".
  const enough = Math.max(words.length / 2, /\d/.test(text) ? 1 : 0)
  return known.length > enough && !/[ığşİ]/.test(text.replace(/\p{Lu}\p{L}+/gu, ''))
}
