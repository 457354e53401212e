import { anyOf, beforeEnding, plainLetters } from '#locale/letters.ts'
import { withFiguresInDigits } from '#service/words/number-words.ts'
import { POLITE, PRAISE, QUESTION } from './customer-words.ts'

const ENDINGS = String.raw`(?:l[ae]r|s)?(?:s?[iu]|[iu]?n[iu]z|[iu]?m[iu]z)?(?:n?[iu]n|[ny]?[aeiu]|n?[dt][ae]n?)?`

/** "Ekmek" is also found in "ekmeğin", and the "balı" of "çiçek balı" in "bal". */
export function patternOf(word: string, endings = ENDINGS): string {
  const stem = word.length > 3 ? word.replace(/(?<=[aeiou])s[iu]$|[iu]$/, '') : word
  return beforeEnding(stem) + endings
}

/** Tells which or how many, and never what. */
const MEASURE = new RegExp(
  `^(?:${[
    String.raw`(?!x)\p{L}|x+[ls]|l[iu]k?|gr|kg|[cm]l|lt|[cm]m|mt|m?ah|gb|inc|tl|gram|kilo|litre|metre|tane|aded|adet|cift`,
    'beden|numara|boy|ren[kg]|buyuk|kucuk|orta|beyaz|siyah|kirmizi|mavi|yesil|sari|mor|pembe|turuncu|gri|kahverengi',
    'lacivert|bordo|bej|turkuaz|white|black|red|blue|green',
  ].join('|')})(?:l[iu]k?)?${ENDINGS}$`,
  'u',
)

/** Stands beside a question without being what it is about, unless a card has the word. */
const PASSED_OVER = anyOf(
  String.raw`ne\p{L}?|nedir|[bş]u\p{L}{0,5}|o(?:nun|ndan|nlar\p{L}*|lan\p{L}*)?|yenisi|hangi\p{L}*|[sb]iz\p{L}*|eliniz\p{L}*`,
  String.raw`bugün|yarın|hala|daha|şimdi|çok|bir|bi|tek|de|da|ki|ya|ile|için|ama|lazım|gerek\p{L}*|m[ıu]\p{L}*`,
  String.raw`(?:ürün|çeşit|model|liste|bilgi|kutu|paket|tepsi)\p{L}*|güzel\p{L}*`,
  // Verbs.
  String.raw`\p{L}+(?:[ıiuü]yo\p{L}*|m[ae]k|[dt][ıiuü][mk]|m[ıiuü]ş\p{L}*|bilir)`,
  'the|an|is|are|it|this|that|any|some|for|of|your|you|do|there|what',
  PRAISE,
)
const GREETINGS = new RegExp(anyOf(...POLITE), 'gu')

export const isNumber = (word = '') => /^\d/.test(word)
export const isMeasure = (word = '') => MEASURE.test(word)

/** Of a text of `plainLetters`, without what follows an apostrophe: "21'li", "iPhone'un". */
export const wordsIn = (letters: string): string[] =>
  letters.replace(/'\p{L}+/gu, '').match(/\p{L}+|\d+(?:[.,]\d+)?/gu) ?? []

/** Each is about one thing: "Simit kaç para bir de börek var mı". */
export const piecesOf = (text: string): string[] =>
  plainLetters(withFiguresInDigits(text)).split(
    /[;!?\n]|[.,](?!\d)|(?<!\p{L})(?:bi(?:r )?de|ve|ayrica|and)(?!\p{L})|\d+ ?(?:tl|lira|₺)\S*/u,
  )

/**
 * The last noun before the words that ask, else the last one after them: "doğum günü için çikolatalı PASTA ne kadar".
 * Without a question it is the last word that a card has.
 */
export function thingOf(piece: string, isOnCard: (word: string) => boolean): string | undefined {
  const parts = piece.replace(GREETINGS, ' ').split(QUESTION)
  const isThing = (word: string) =>
    !isNumber(word) && !isMeasure(word) && (isOnCard(word) || (parts.length > 1 && !PASSED_OVER.test(word)))
  return parts.map((part) => wordsIn(part).findLast(isThing)).find(Boolean)
}
