import { anyOf, plainLetters } from '#locale/letters.ts'

const ENGLISH = anyOf(
  'hello|hi|the|is|are|you|your|my|how|much|price|have|thanks?|please|was|love',
  'this|these|with|and|for|from|every|fresh|free|delivery|handmade',
)

/** Of somebody who types without Turkish letters, and says "gluten free" or "handmade" too. */
const TURKISH = anyOf(
  String.raw`var|yok|çok|ne|kadar|kaç\p{L}*|bir|bu|için|m[iu](?:y[iu][mz]|s[iu]n\p{L}*)?|\p{L}+[iu]yor\p{L}*`,
  String.raw`merhaba|selam|slm|lütfen|ürün\p{L}*|fiyat\p{L}*`,
)

/** Turkish letters outweigh English words, unless they stand in a name: "Free delivery in Eskişehir". */
export function isEnglish(text: string): boolean {
  const letters = plainLetters(text)
  const withoutNames = text.replace(/\p{Lu}\p{L}+/gu, '')
  return ENGLISH.test(letters) && !TURKISH.test(letters) && !/[ığşİ]/.test(withoutNames)
}
