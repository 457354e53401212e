import { plainLetters } from '#locale/letters.ts'
import { ITEM, LIRA, SIZE_UNIT, WEIGHT_UNIT } from '#locale/units.ts'
import { NUMBER_WORD } from '#service/words/number-words.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { wordsIn } from './asked-thing.ts'
import { sizesIn } from './card-words.ts'
import { PRICE, STOCK } from './customer-words.ts'
import { isPackage } from './same-thing.ts'

const AMOUNT = String.raw`(?:${SIZE_UNIT}|${ITEM}|${LIRA}|kisilik)(?!\p{L})`

/**
 * In a text of `plainLetters`: "M beden", "XL", "24 jant", and the "38" of "38 var mı" or "38 babet var mı". "S.a."
 * greets, and the "m" of "I'm" is no size.
 */
const SIZE = new RegExp(
  [
    String.raw`(?<![\p{L}\d])(?:(?:\p{L}+|\d+) )?(?:beden|numara)\p{L}*`,
    String.raw`(?<![\p{L}\d']|\d )(?!s\.? ?a(?!\p{L}))(?:\dx+l|x*[sml]|small|medium|large)(?!\p{L})`,
    String.raw`(?<![\p{L}\d.,])\d+(?:[.,]\d+)?(?= ?(?:jant|inc(?:h|l[iu]k)?(?!\p{L}))|(?:[ ']?(?:l[iu]k|s?[iu]))? (?:${STOCK.source}))`,
    // As shoes and clothes have them. Less may be how many somebody wants.
    String.raw`(?<![\p{L}\d.,])(?:3[4-9]|4\d|5[0-4])(?! ${AMOUNT})(?=(?: \p{L}+){1,2} (?:${STOCK.source}))`,
  ].join('|'),
  'gu',
)

/**
 * Somebody wants a size that is not in the card's name. A card counts all sizes of its product together, so it does not
 * know whether there is this one.
 */
export function isOtherSize({ name }: Pick<ProductCard, 'name'>, question: string): boolean {
  const known = wordsIn(plainLetters(name))
  return (plainLetters(question).match(SIZE) ?? []).some((size) => !known.includes(wordsIn(size)[0]!))
}

const COUNT = String.raw`(?<![\p{L}\d.,])(?:\d+(?:[.,]\d+)?|${NUMBER_WORD}|yarim) ?`
/** "3 kilo", "yarım kilo" and "20 kişilik", but not "bir kilo" or "kilosu": most cards tell the price of one. */
const SIZED = new RegExp(String.raw`(?!(?:1|bir) ?\p{L})${COUNT}(?:${WEIGHT_UNIT}|kisilik)(?!\p{L})`, 'u')
/** "Yarım ekmek", "toptan simit", "half a kilo". */
const NOT_ONE = /(?<!\p{L})(?:yarim|ceyrek|toptan|half)(?= \p{L})/gu
/** "Bir kasa" and "kasası ne kadar", but not the box of "kutusu var mı". */
const PACKED = new RegExp(
  String.raw`(?<=${COUNT})\p{L}{3,}|(?<!\p{L})\p{L}+[iu](?= (?:${PRICE.source}))`,
  'gu',
)

/** A card's price is for one of it. Only one that names a crate tells that of "bir kasa portakal". */
export function isOtherAmount({ name }: Pick<ProductCard, 'name'>, question: string): boolean {
  const known = plainLetters(name)
  const amounts = [...(question.match(PACKED) ?? []).filter(isPackage), ...(question.match(NOT_ONE) ?? [])]
  const isSized = known.includes('kisilik') || sizesIn(known).length > 0
  return amounts.some((word) => !known.includes(word.slice(0, 4))) || (SIZED.test(question) && !isSized)
}
