import { anyOf, beforeEnding, plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { withFiguresInDigits } from '#service/words/number-words.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'

const ENDINGS = String.raw`(?:l[ae]r|s)?(?:s?[iu]|[iu]?n[iu]z|[iu]?m[iu]z)?(?:n?[iu]n|[ny]?[aeiu]|n?[dt][ae]n?)?`

/** "Ekmek" is also found in "ekmeğin", and the "balı" of "çiçek balı" in "bal". */
export function patternOf(word: string, endings = ENDINGS): string {
  const stem = word.length > 3 ? word.replace(/(?<=[aeiou])s[iu]$|[iu]$/, '') : word
  return beforeEnding(stem) + endings
}

/** In a text of `plainLetters`: "5 L", "500 gramlik", "1,5 lt'si", "bir kilo". */
const SIZE =
  /(?<![\d.,/])(\d+(?:[.,]\d+)?|(?<!\p{L})bir) ?((?:gram|kilo|lit[re]{2})\p{L}*|(?:gr?|kg|[mc]l|lt?)(?:'\p{L}+)?)(?!\p{L})/gu
const PACKAGE = /^(?:adet|bidon|cam|kavanoz|koli|kutu|paket|pet|poset|sise|teneke)$/

export const withoutSizes = (letters: string) => letters.replace(SIZE, ' ').replace(/\s+/g, ' ')

/** In grams or millilitres, which people do not tell apart either. */
const sizesIn = (letters: string) =>
  [...letters.matchAll(SIZE)].map(([, count = '', unit = '']) => {
    const factor = /^[kl]/.test(unit) ? 1000 : unit.startsWith('c') ? 10 : 1
    return (readNumber(count) ?? 1) * factor
  })

/** The words of a name, without its sizes and counts. */
const wordsOf = (name: string) => withoutSizes(plainLetters(name)).match(/\p{L}{3,}/gu) ?? []

/** The last word says what the thing is, unless it is what the thing comes in: "Defne sabunu 3'lü paket". */
function thingOf({ name }: ProductCard): string {
  const words = wordsOf(name)
  return words.findLast((word) => !PACKAGE.test(word)) ?? words.at(-1) ?? '(?!)'
}

export const thingPattern = (card: ProductCard) => patternOf(thingOf(card))

/** A shop may have thousands of products, and a pattern takes longer to make than to look for its first letters. */
const isSaidIn = (letters: string) => (word: string) =>
  letters.includes(word.slice(0, -1).slice(0, 3)) && anyOf(patternOf(word)).test(letters)

/** The cards that a text names. Of those that are the same kind of thing, only the ones that it names best. */
export function cardsNamedIn<Card extends ProductCard>(text: string, cards: Card[]): Card[] {
  const isSaid = isSaidIn(plainLetters(text))
  const sizes = sizesIn(plainLetters(withFiguresInDigits(text)))
  const named = cards
    .filter((card) => isSaid(thingOf(card)))
    .map((card) => ({
      card,
      thing: thingPattern(card),
      hits: [
        ...wordsOf(card.name).filter(isSaid),
        ...sizesIn(plainLetters(card.name)).filter((size) => sizes.includes(size)),
      ].length,
    }))
  const most = new Map<string, number>()
  for (const { thing, hits } of named) most.set(thing, Math.max(hits, most.get(thing) ?? 0))
  return named.filter(({ thing, hits }) => hits === most.get(thing)).map(({ card }) => card)
}

/** Those of the first text that names any. */
export function cardsMeantBy<Card extends ProductCard>(texts: string[], cards: Card[]): Card[] {
  return texts.map((text) => cardsNamedIn(text, cards)).find((named) => named.length > 0) ?? []
}
