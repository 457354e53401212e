import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { DELIVERY_WORDS, ITEM, LIRA, MONEY, NUMBER } from '#locale/units.ts'
import { bareNumbersIn, NUMBER_WORD, NUMBERED, replacePlain } from '#service/words/number-words.ts'
import { DATE, PHONE } from '#service/writer/truth/figures.ts'

// All patterns are for `plainLetters`.

const NO_PRICE = new RegExp(
  String.raw`${PHONE.source}|${DATE.source}|(?<!\d|\d\d,? )(?:\d\d,? )+\d\d (?:beden|numara|yas|aras)|(?:${DELIVERY_WORDS})\p{L}*(?: \p{L}+)? ${MONEY}`,
  'gu',
)
/** "1400 tl kg", "450 liradan", "14 bin", and what stands before another number: "defter 45 80 yaprak". */
const PRICE = new RegExp(
  String.raw`(?:${NUMBER} ?${LIRA}['\p{L}]*|${MONEY}|(?<!\d)(?:\d+ bin(?! \d)|\d{2,}(?= (?:\d|${NUMBER_WORD}))))(?: (?:kg|kilo|metre|${ITEM})(?!\p{L}))?`,
  'gu',
)

function pricesIn(text: string): RegExpExecArray[] {
  const plain = plainLetters(text).replace(NO_PRICE, ({ length }) => '_'.repeat(length))
  const priced = [...plain.matchAll(PRICE)]
  return priced.length > 0 ? priced : bareNumbersIn(plain)
}

/** Leaves no number that could be the price. */
export const withoutPrices = (text: string) =>
  pricesIn(text).reduceRight(
    (rest, { index, 0: { length } }) => rest.slice(0, index) + rest.slice(index + length),
    text,
  )

const amountOf = (price: string) =>
  (readNumber(/\d[\d.,]*/.exec(price)?.[0] ?? '') ?? 0) * (price.includes(' bin') ? 1000 : 1)

/** "1850 TL", "(250 tl)" and "307", but not "A2", "36-42" or "iPhone 13". */
const IN_NAME = new RegExp(
  String.raw`(?:(?<![\s(–-])[\s(–-]+)?(?:(?<money>${MONEY})(?:'\p{L}+)?|(?<![\p{L}\d.,:/]|\d-|(?:${NUMBERED}) )\d[\d.,]*(?! bin|[\p{L}\d]))\)?`,
  'gu',
)

/** Where the notes name the price, any other number belongs to the name: "Peugeot 307". Else the last may be it. */
export function nameWithoutPrice(name: string, notes: string): string {
  const told = pricesIn(notes).flatMap(([price]) => (/\d{3}|tl|lira|bin/.test(price) ? amountOf(price) : []))
  return replacePlain(name, IN_NAME, ({ index, groups, 0: found }) => {
    const end = index + found.length
    const isPrice =
      told.length > 0
        ? told.includes(amountOf(found))
        : groups!.money || (end === name.length && amountOf(found) > 9)
    return isPrice ? '' : name.slice(index, end)
  }).trim()
}
