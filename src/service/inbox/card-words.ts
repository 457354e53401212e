import { plainLetters, tidyLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { WEIGHT_UNIT } from '#locale/units.ts'
import { TIME } from '#service/velko/read-times.ts'
import { cardLabel, type ProductCard } from '#shopdesk/products/product-card.ts'
import { askedWordsIn, isFormOf, isIn, isNumber, isPackage, STORY, wordsIn } from './asked-thing.ts'
import { STOCK } from './customer-words.ts'

/** In a text of `plainLetters`: "5 L", "500 gramlik", "1,5 lt'si", "bir kilo", "kilosu", "kilo fiyatı". */
const SIZE = new RegExp(
  String.raw`(?<![\p{L}\d.,/])(?:(\d+(?:[.,]\d+)?|bir) ?(${WEIGHT_UNIT}|[gl])|(kilo|(?:gram|litre)(?=s?[iu])))(?:'?s?[iu]|l[iu]k)?(?!\p{L})`,
  'gu',
)

/** In grams or millilitres, which people do not tell apart either. */
function sizeOf([, count = '', counted, unit = counted ?? '']: string[]): number {
  const factor = /^[kl]/.test(unit) ? 1000 : unit.startsWith('c') ? 10 : 1
  return (readNumber(count) ?? 1) * factor
}

/** A card that names no size, and no crate, tells the price of a kilo, a litre or a gram. */
const ONE = [1000, 1]

/** A question without the size that the card has. In place of any other stands a word that is on no card. */
export function withoutSizeOf(name: string, question: string): string {
  const letters = plainLetters(name)
  const named = [...letters.matchAll(SIZE)].map(sizeOf)
  const sizes = named.length > 0 || wordsIn(letters).some(isPackage) ? named : ONE
  return plainLetters(question).replace(SIZE, (...found) =>
    sizes.includes(sizeOf(found)) ? ' ' : ' baskaboy ',
  )
}

const COUNT = /^(?:\d.*|x*[sml]|(?:beden|numara)(?:s?[iu])?)$/u
/** An amount, or what the shop is asked to do: "kaça alırsınız", "örüyor musunuz". */
const CHANGES_PRICE = /^(?:\d|baskaboy)|s[iu]n[iu]z\b/

type Named = Pick<ProductCard, 'name'> & Partial<Pick<ProductCard, 'color'>>
const wordsOn = (card: Named) => wordsIn(plainLetters(cardLabel(card)))

/** What a text says beside a product, word by word. Where that is nothing, it is about this product alone. */
export function wordsBeside(card: Named, text: string): string[] {
  const known = wordsOn(card)
  const letters = withoutSizeOf(card.name, text)
  // "2 simit" and "M beden gömlek" ask for the price of any, but "15 kişilik pasta" for none of ten, and "40 var mı" for
  // a size.
  const isOfAny = !known.some(isNumber) && !STOCK.test(letters)
  const said = askedWordsIn(letters)
  const isCount = (word: string) => word === '1' || (isOfAny && COUNT.test(word))
  return said.every(isPackage) ? said : said.filter((word) => !isIn(known, word) && !isCount(word))
}

/** What of it touches the product, and so says that another kind is meant: "bayat ekmek", "ekmek bıçağı". */
export function kindsBeside(card: Named, question: string): string[] {
  const words = wordsIn(tidyLetters(question))
  const onCard = words.map((word) => isIn(wordsOn(card), word))
  const beside = wordsBeside(card, question)
  // A card knows no stock of another day.
  if (!onCard.includes(true) || (STOCK.test(question) && TIME.test(question))) return beside
  return beside.filter((word) => {
    const at = words.indexOf(word)
    const touches = (onCard[at - 1] || onCard[at + 1]) && !STORY.test(word)
    return touches || isPackage(word) || CHANGES_PRICE.test(`${word} ${words[at + 1]}`)
  })
}

/** A word of a card, and the forms in which a text has it. */
export interface CardWord {
  word: string
  forms: string[]
}

export interface Candidate<Card> {
  card: Card
  /** Behind its colour. */
  name: CardWord[]
}

/** A shop may have thousands, and one message is compared with them several times. */
const cardWords = new WeakMap<ProductCard, string[]>()

/** The cards that have any word of a text. */
export function candidatesFor<Card extends ProductCard>(letters: string, cards: Card[]): Candidate<Card>[] {
  const said = [...new Set(askedWordsIn(letters))]
  const found = new Map<string, CardWord>()
  function inText(word: string): CardWord {
    const read = found.get(word) ?? { word, forms: said.filter((other) => isFormOf(other, word)) }
    found.set(word, read)
    return read
  }

  return cards.flatMap((card) => {
    const words = cardWords.get(card) ?? wordsIn(plainLetters(`${card.color ?? ''} ${card.name}`))
    cardWords.set(card, words)
    const name = words.map(inText)
    return name.some(({ forms }) => forms.length > 0) ? [{ card, name }] : []
  })
}
