import { anyOf, beforeEnding, plainLetters } from '#locale/letters.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'

const ENDINGS = String.raw`(?:l[ae]r|s)?(?:s?[iu]|[iu]?n[iu]z|[iu]?m[iu]z)?(?:n?[iu]n|[ny]?[aeiu]|n?[dt][ae]n?)?`

/** "Ekmek" is also found in "ekmeğin", and the "balı" of "çiçek balı" in "bal". */
export function patternOf(word: string, endings = ENDINGS): string {
  const stem = word.length > 3 ? word.replace(/(?<=[aeiou])s[iu]$|[iu]$/, '') : word
  return beforeEnding(stem) + endings
}

/** The words of a name, without its sizes and counts. The last says what the thing is. */
const wordsOf = (name: string) => plainLetters(name).match(/\p{L}{3,}/gu) ?? []

export const thingPattern = (card: ProductCard) => patternOf(wordsOf(card.name).at(-1) ?? '(?!)')

/** The cards that a text names. Of those that are the same kind of thing, only the ones that it names best. */
export function cardsNamedIn<Card extends ProductCard>(text: string, cards: Card[]): Card[] {
  const letters = plainLetters(text)
  const named = cards
    .filter((card) => anyOf(thingPattern(card)).test(letters))
    .map((card) => ({
      card,
      thing: thingPattern(card),
      hits: wordsOf(card.name).filter((word) => anyOf(patternOf(word)).test(letters)).length,
    }))
  return named
    .filter((one) => !named.some((other) => other.thing === one.thing && other.hits > one.hits))
    .map(({ card }) => card)
}

/** Those of the first text that names any. */
export function cardsMeantBy<Card extends ProductCard>(texts: string[], cards: Card[]): Card[] {
  return texts.map((text) => cardsNamedIn(text, cards)).find((named) => named.length > 0) ?? []
}
