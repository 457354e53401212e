import { anyOf, plainLetters } from '#locale/letters.ts'

const ENGLISH = anyOf(
  'hello|hi|the|is|are|you|your|my|how|much|price|have|thanks?|please|was|love',
  'this|these|with|and|for|from|every|fresh|free|delivery|handmade',
)

/** Turkish letters outweigh English words, unless they stand in a name: "Free delivery in Eskişehir". */
export function isEnglish(text: string): boolean {
  const withoutNames = text.replace(/\p{Lu}\p{L}+/gu, '')
  return ENGLISH.test(plainLetters(text)) && !/[ığşİ]/.test(withoutNames)
}
