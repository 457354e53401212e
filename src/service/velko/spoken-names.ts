import { plainLetters } from '#locale/letters.ts'
import {
  isCompound,
  isMeasure,
  isNumber,
  isPartSize,
  isQuality,
  patternOf,
  wordsIn,
} from '#service/inbox/asked-thing.ts'
import { candidatesFor, type CardWord } from '#service/inbox/card-words.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { hasAll, isPackage } from '#service/inbox/same-thing.ts'
import { withoutEnding } from '#service/words/noun-endings.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'

/** Finds a name with any ending: "simide", "simitleri". */
const inflected = (name: string) =>
  wordsIn(plainLetters(name))
    .map((word) => patternOf(word))
    .join('\\P{L}+')

/** The cards whose whole names are said. Words that belong to a longer name name no second card. */
export function cardsSaidIn<Card extends ProductCard>(cards: Card[], order: string): Card[] {
  let said = plainLetters(order)
  return candidatesFor(said, cards)
    .map(({ card }) => card)
    .sort((one, other) => other.name.length - one.name.length)
    .filter(({ name }) => {
      const before = said
      said = said.replace(new RegExp(`(?<![\\p{L}\\d])${inflected(name)}(?![\\p{L}\\d])`, 'gu'), ',')
      return said !== before
    })
}

/** A day in a name, as in "Pazar kahvaltısı", says nothing of when. */
export const withoutName = (order: string, name: string): string =>
  replacePlain(order, new RegExp(`(?<!\\p{L})${inflected(name)}(?!\\p{L})`, 'gu'), () => '')

/** "Gümüşe %20 indirim" is for more than the "gümüş künye". */
function isThingSaid(name: CardWord[]): boolean {
  // The "dilim" of "turta 6 dilim", but not the "tabağı" of "peynir tabağı".
  const isPortion = (word: string) => isPackage(word) && !isCompound(word)
  const tellsWhich = [isNumber, isMeasure, isPartSize, isQuality, isPortion]
  const thing = name.findLastIndex(({ word }) => !tellsWhich.some((tells) => tells(word)))
  return name.slice(thing).some(({ forms }) => forms.length > 0)
}

/** The only card that has all that was said. "Tahinli simit" is no "susamlı simit", and "börek" one of several. */
export function onlyCardFor<Card extends ProductCard>(cards: Card[], subject: string): Card | undefined {
  const words = wordsIn(plainLetters(subject))
  const alike = candidatesFor(plainLetters(subject), cards)
    .filter(({ name }) => hasAll(name, words) && isThingSaid(name))
    .map(({ card }) => card)
  const [card, other] = cardsNamedIn(`${subject} var mı`, alike)
  const isSure = card && !other && (alike.length === 1 || cardsSaidIn([card], subject).length > 0)
  return isSure ? card : undefined
}

const IN_PLURAL = /\p{L}{2}l[ae]r(?:[iu]n)?[dt]?[ae]?n?$/u

/** As in "öğrencilere simit", "çarşıda simit". */
const WHOM_OR_WHERE = /(?:[dt]|l[ae]r|[aeiu]y)[ae] /

/** Whoever writes the post knows what this is: "keten gömleğe", but not "öğrenciye". "Tatlılarda" means several. */
export const namesThing = (subject: string) =>
  ![IN_PLURAL, WHOM_OR_WHERE].some((words) => words.test(plainLetters(subject))) &&
  findKind(withoutEnding(subject), 'tr') !== undefined
