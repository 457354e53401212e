import { anyOf, beforeEnding, tidyLetters } from '#locale/letters.ts'
import { ITEM, PACKED_IN, SIZE_UNIT } from '#locale/units.ts'
import { TIME } from '#service/velko/read-times.ts'
import { UNIT_WORD, withFiguresInDigits } from '#service/words/number-words.ts'
import { KIN } from '#service/writer/own/statement.ts'
import { ASKING, BESIDE, DAYS_BESIDE, HOURS, PLACE, QUESTION, SHOP } from './customer-words.ts'

const ENDINGS = String.raw`(?:l[ae]r|s)?(?:s?[iu]|[iu]?n[iu]z|[iu]?m[iu]z)?(?:n?[iu]n|[ny]?[aeiu]|n?[dt][ae]n?)?`

/**
 * "Ekmek" is also found in "ekmeğin", the "balı" of "çiçek balı" in "bal", and "kapı" in "kapısı". Letters are no words:
 * the AA of a battery is not in "AAA".
 */
export function patternOf(word: string, endings = ENDINGS): string {
  if (/^(\p{L})\1*$/u.test(word)) return word
  const stem = word.length > 3 ? word.replace(/(?<=[aeiou])s[iu]$|[iu]$/, '') : word
  return beforeEnding(stem) + (stem.length === word.length - 1 ? '[iu]?' : '') + endings
}

/** As in "baklavanın", "simitler", "kartla" and "kargonuz", but neither "kargom" nor "baklavada", nor "fare" of "far". */
const SAME = '(?:l[ae]r)?(?:[iu]?n[iu]z|[sy]?[iu])?(?:n?[iu]n?|[ny]?l?(?<!^\\p{L}{3})[ae])?'
export const isFormOf = (form: string, word: string, endings?: string) =>
  form.startsWith(word.slice(0, 2)) && new RegExp(`^${patternOf(word, endings)}$`, 'u').test(form)
export const isIn = (words: string[], word: string) =>
  words.some((other) => isFormOf(word, other, SAME) || isFormOf(other, word))

/** Tells which or how many, and never what: "60 lık", "M beden", "kırmızısı". */
const MEASURE = new RegExp(
  `^(?:${[
    String.raw`(?!x)\p{L}|l[iu]k?|(?:x+[ls]|mt|m?ah|gb|inc|tl)(?:l[iu]k?)?`,
    `(?:${SIZE_UNIT}|${ITEM}|giga|metrekare|cift|kisi|beden|numara|boy(?!a)|ren[kg]|cesi[td]|marka|model|fiyat|ucret)(?:l[iu]k?)?${ENDINGS}`,
    `(?:buyu[kg]|kucu[kg]|orta|mini|midi|yeni|eski|hakiki|deri|beyaz|siyah|kirmizi|mavi|yesil|sari|mor|pembe|turuncu|gri)${ENDINGS}`,
  ].join('|')})$`,
  'u',
)

export const isNumber = (word = '') => /^\d/.test(word)
/**
 * "Elektrikli", "kiralık", "glutensiz" and "balıkçı (yaka)", but neither the "teli" of "gitar teli" nor the "ucu" of
 * "matkap ucu".
 */
const QUALITY = /^kiralik$|(?:[^aeiou]|\p{L}{2}[aeiou])l[iu]$|\p{L}{2}s[iu]z$|\p{L}{2}[fhkpst]c[iu]$/u
/** As far as an ending tells: "kızımın" is none. */
export const isNoun = (word = ''): boolean =>
  /\p{L}{2}(?<![iu]n)$/u.test(word) && !QUALITY.test(word) && !MEASURE.test(word)
/** As in "yağ filtresi", where the noun before it says which. */
export const isCompound = (word: string): boolean => /\p{L}{3}[iu]$/u.test(word) && isNoun(word)

const PACKAGE = new RegExp(`^(?!kasar)(?:${PACKED_IN})`)
/** In "gül buketi" it is still a rose that is sold. */
export const isPackage = (word: string): boolean => PACKAGE.test(word)
const AMOUNT = new RegExp(`^(?:\\d.*|basi|(?:${UNIT_WORD})(?:l[iu][kg])?${ENDINGS})$`, 'u')
/** "Kilosu", "5 litresi", "paketi". */
export const isAmount = (word: string): boolean => AMOUNT.test(word) || isPackage(word)

/**
 * Of a text of `plainLetters`, without what follows an apostrophe, and the dots of thousands: "21'li", "20.000". "27,5"
 * and "27.5" are one, and so are "PF-41" and "pf41".
 */
export const wordsIn = (letters: string): string[] =>
  letters
    .replace(/'\p{L}+|(?<=\d)\.(?=\d{3}(?!\d))|(?<=(?<!\p{L})\p{L}{1,2})-(?=\d)/gu, '')
    .replace(/(?<=\d),(?=\d)/g, '.')
    .match(/(?<![\p{L}\d])(?!x)\p{L}{1,2}\d+|\p{L}+|\d+(?:\.\d+)?/gu) ?? []

/** What is asked about, without the words that only ask, or only name a day. */
export function askedWordsIn(text: string, isForAnyDay = false): string[] {
  const letters = tidyLetters(text)
  const isOfShop = PLACE.test(letters) || HOURS.test(letters)
  const things = isOfShop ? letters.replace(SHOP, ' ') : letters
  return wordsIn(things.replace(ASKING, ' ').replace(isForAnyDay ? DAYS_BESIDE : BESIDE, ' '))
}

/** Also in "2 simit 1 çörek", but not in "iPhone 13 için 1 kılıf". */
const BETWEEN_THINGS =
  /[;!?\n]|,(?!\d)|(?<!\d)\.|(?<!\p{L})(?:bi(?:r )?de|ve|ayrica|and)(?!\p{L})|(?<=(?<!\p{L})\d+(?: \p{L}+){1,3})(?<! icin) (?=\d+ \p{L}{3})/u

/** Each is about one thing: "Simit kaç para bir de börek var mı". Without its mark, "şu" would be water. */
export const piecesOf = (text: string): string[] =>
  tidyLetters(withFiguresInDigits(text.replace(/(?<!\p{L})şu(?=n|\P{L}|$)/giu, 'bu'))).split(BETWEEN_THINGS)

/** By its ending it tells no kind of a thing, but a story around it: "gördüğüm", "rafta", "vitrindeki", "köpeğime". */
export const STORY = anyOf(
  String.raw`\p{L}+[dt][iu]g[iu](?:m|n|[mn][iu]z)|\p{L}+[iu]yor\p{L}*|\p{L}{3,}[ae]c[ae][gk]\p{L}*|\p{L}{2,}[iu]c[ae][kmz]\p{L}*|\p{L}{2,}(?:[dt][iu]m|m[iu]st[iu]k?|m[ae]k)`,
  String.raw`(?!toptan)\p{L}{3,}(?:(?<=[fhkpst])t|(?<![fhkpst])d)[ae](?:n|k[iu])?|${KIN}\p{L}*|eve|${TIME.source}`,
  String.raw`\p{L}+[iu]m(?:[iu]z)?(?:[ae]|[iu]n|l[ae])|\p{L}{3,}(?:[aeiou]y|g|[iu]n|l[ae]r)[ae]`,
)

/**
 * The last noun before the words that ask, else the last one after them: "doğum günü için çikolatalı PASTA ne kadar".
 * Without a question it is the last word that a card has.
 */
export function thingOf(piece: string, names: Set<string>): string | undefined {
  const parts = piece.split(QUESTION)
  const asked = parts.length > 1 ? askedWordsIn(piece) : []
  const isThing = (word: string) =>
    !isNumber(word) && !MEASURE.test(word) && (names.has(word) || (asked.includes(word) && !STORY.test(word)))
  return parts.map((part) => wordsIn(part).findLast(isThing)).find(Boolean)
}

/** Whether somebody wants to buy what a text only mends or washes: "çanta tamiri", "halı yıkama", no "tavuk çevirme". */
export function isOnlyPart(question: string, text: string): boolean {
  const isBuying = /\b(?:sat(?:iyor|il|is)|almak)/.test(question)
  const thing = isBuying && thingOf(question, new Set(askedWordsIn(question)))
  const places = thing && tidyLetters(text).match(new RegExp(`\\b${patternOf(thing)}\\b(?: \\w+)?`, 'g'))
  const isPart = (next = '') => /[aeiou]m[ae]$/.test(next) || (isCompound(next) && !isPackage(next))
  return places ? places.every((place) => isPart(place.split(' ')[1])) : false
}
