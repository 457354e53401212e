import { plainLetters } from '#locale/letters.ts'
import { isCompound, isNoun, isNumber, isPackage, patternOf, wordsIn } from '#service/inbox/asked-thing.ts'
import { candidatesFor, type CardWord, withoutSizeOf } from '#service/inbox/card-words.ts'
import { withoutEnding } from '#service/words/noun-endings.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'

/** Takes the name out with any ending, "simide" and "simitleri". A day in it, as in "Pazar simidi", tells no time. */
export function withoutName(order: string, name: string): string {
  const words = wordsIn(plainLetters(name)).map((word) => patternOf(word))
  return replacePlain(order, new RegExp(`(?<!\\p{L})${words.join('\\P{L}+')}(?!\\p{L})`, 'gu'), () => '')
}

/**
 * "Turta" means the "elmalı turta 6 dilim" and "bisiklet" the "bisiklet 27 jant", but "gümüşe %20 indirim" is for more
 * than the "gümüş künye".
 */
function isMeant(name: CardWord[], said: string[]): boolean {
  const thing = name.findLastIndex(
    ({ word }, place) =>
      isNoun(word) && (isCompound(word) || !isPackage(word)) && !isNumber(name[place - 1]?.word),
  )
  const isThingSaid = name.slice(thing).some(({ forms }) => forms.length > 0)
  return isThingSaid && said.every((word) => name.some(({ forms }) => forms.includes(word)))
}

/** The only card that has all that was said. "Tahinli simit" is no "susamlı simit", and "börek" one of several. */
export function onlyCardFor<Card extends ProductCard>(cards: Card[], subject: string): Card | undefined {
  const [only, other] = candidatesFor(plainLetters(subject), cards)
    // "850 gramlık bal" is the "Bal 850 gr", and no other.
    .filter(({ card, name }) => isMeant(name, wordsIn(withoutSizeOf(card.name, subject))))
    .map(({ card }) => card)
  return other ? undefined : only
}

const SEVERAL = / ve |\p{L}{2}l[ae]r(?:[iu]n)?[dt]?[ae]?n?$/u

/**
 * Many get a discount that are no product: "öğrenciye", "tatlılarda", "simit ve çayda". So it takes a card, or a thing
 * that the writer knows and that stands on no card.
 */
export function isProduct(subject: string, cards: ProductCard[]): boolean {
  const letters = plainLetters(subject)
  const isOnCards = candidatesFor(/\S*$/.exec(letters)![0], cards).length > 0
  const isKnown = !SEVERAL.test(letters) && findKind(withoutEnding(subject), 'tr') !== undefined
  return isOnCards ? onlyCardFor(cards, subject) !== undefined : isKnown
}
