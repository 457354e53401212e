import { anyOf, plainLetters } from '#locale/letters.ts'

const ENGLISH = anyOf(
  'hello|hi|the|is|are|you|your|my|how|much|price|have|thanks?|please|was|love',
  'this|these|with|and|for|from|every|fresh|free|delivery|handmade',
)

/** Of somebody who types without Turkish letters, and says "gluten free" or "handmade" too. */
const TURKISH = anyOf(
  String.raw`var|yok|çok|ne|kadar|kaç\p{L}*|bir|bu|için|m[iu](?:y[iu][mz]|s[iu]n\p{L}*)?|\p{L}+[iu]yor\p{L}*`,
  String.raw`merhaba|selam|slm|lütfen|geldi|lira|ürün\p{L}*|fiyat\p{L}*|indirim\p{L}*`,
)

/** No Turkish note holds two of them, but for a name such as "Up and Down". */
const LITTLE_WORDS = new RegExp(
  anyOf('the|and|with|for|from|not|up|we|you|your|our|are|is|it|this|that|only|in|made').source,
  'gu',
)

/** Turkish letters outweigh English words, unless they stand in a name: "Free delivery in Eskişehir". */
const hasTurkish = (text: string) =>
  TURKISH.test(plainLetters(text)) || /[ığşİ]/.test(text.replace(/\p{Lu}\p{L}+/gu, ''))

export const isEnglish = (text: string) => ENGLISH.test(plainLetters(text)) && !hasTurkish(text)

/** Where Turkish is expected, "gluten free" and "handmade" are no English yet. */
export const isSurelyEnglish = (text: string) =>
  new Set(plainLetters(text).match(LITTLE_WORDS)).size > 1 && !hasTurkish(text)
