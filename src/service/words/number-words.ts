import { plainLetters } from '#locale/letters.ts'

const ONES = ['bir', 'iki', 'uc', 'dort', 'bes', 'alti', 'yedi', 'sekiz', 'dokuz']
const TENS = ['on', 'yirmi', 'otuz', 'kirk', 'elli', 'altmis', 'yetmis', 'seksen', 'doksan']
const WORD = [...ONES, ...TENS, 'yuz', 'bin', 'bucuk'].join('|')

/** Words, apart or joined, and digits around "bin", as a phone writes them down: "2 bin 500". */
const PIECE = String.raw`(?:${WORD}|\d{1,3}(?= bin)|(?<=bin )\d{1,3})`
const NUMBER = String.raw`(?<![\p{L}\d]|\d[.,])(?:${PIECE}(?: ?${PIECE}){0,9}|\d+(?:[.,]\d+)*(?: bucuk)?)`
const END = String.raw`(?![\p{L}\d])`

const MONEY = new RegExp(
  String.raw`(${NUMBER}) ?(?:(?:turk )?lira(?:si|dan|ya|dir)?|tl(?:'?(?:den|ye|dir))?|₺)(?: (${NUMBER}) kurus\p{L}*)?${END}|₺ ?(${NUMBER})`,
  'gu',
)
const PERCENTAGE = new RegExp(`(?<!\\p{L})yuzde (${NUMBER})${END}|(${NUMBER}) ?%(?! ?\\d)`, 'gu')
const HOUR = new RegExp(`(?<=saat |sabah |aksam |oglen |gece )(${NUMBER})(?:'?[dt][ae])?(?<!\\d)${END}`, 'gu')

const AMOUNT = String.raw`(?:%\d+|\d[\d.,]* tl)`
const REPLACED_AMOUNT = new RegExp(
  String.raw`${AMOUNT} (?:(?:degil|yerine),? (?=${AMOUNT})|(${AMOUNT}) (?:dustu|indi)${END})`,
  'gu',
)

function valueOf(words: string): number {
  let [thousands, rest] = [0, 0]
  for (const word of words.match(new RegExp(`${WORD}|\\d+`, 'g')) ?? []) {
    if (word === 'bin') [thousands, rest] = [(rest || 1) * 1000, 0]
    else if (word === 'yuz') rest = (rest || 1) * 100
    else if (word === 'bucuk') rest += 0.5
    else rest += Number(word) || ONES.indexOf(word) + 1 || (TENS.indexOf(word) + 1) * 10
  }
  return thousands + rest
}

function inDigits(number: string, cents?: string): string {
  if (!cents && /^[\d.,]+$/.test(number)) return number
  const value = valueOf(number.replaceAll('.', '')) + valueOf(cents ?? '') / 100
  return Number.isInteger(value) ? String(value) : value.toFixed(2).replace('.', ',')
}

function asTime(number: string): string {
  if (/\d[.,]\d/.test(number)) return number
  const hours = valueOf(number)
  return `${Math.floor(hours)}:${Number.isInteger(hours) ? '00' : '30'}`
}

/** Looks for the pattern in the plain letters, and replaces it in the text as it was written. */
export function replacePlain(
  text: string,
  pattern: RegExp,
  replace: (found: RegExpExecArray) => string,
): string {
  return [...plainLetters(text).matchAll(pattern)].reduceRight(
    (rest, found) => rest.slice(0, found.index) + replace(found) + rest.slice(found.index + found[0].length),
    text,
  )
}

/**
 * Writes spoken amounts as "250 TL" and "%10". Other number words stay, for "bir" is also an article and "yüz"
 * a face.
 */
export function withAmountsInDigits(spoken: string): string {
  const text = spoken.replace(/[^\S\n]+/g, ' ').trim()
  const priced = replacePlain(
    text,
    MONEY,
    ([, lira, cents, signed]) => `${inDigits(lira ?? signed!, cents)} TL`,
  )
  return replacePlain(priced, PERCENTAGE, ([, said, signed]) => `%${inDigits(said ?? signed!)}`)
}

/** Leaves out an amount that the next one replaces: "15 TL değil 20 TL", "900 TL 700 TL düştü". */
export const withoutReplacedAmounts = (text: string) =>
  replacePlain(text, REPLACED_AMOUNT, ([, lowered]) => lowered?.toUpperCase() ?? '')

/** Writes "akşam yedi buçukta" as "akşam 7:30". */
export const withHoursInDigits = (text: string) => replacePlain(text, HOUR, ([, hour]) => asTime(hour!))
