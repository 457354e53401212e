import { plainLetters } from '#locale/letters.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { isMeasure, isNoun, isNumber, isQuality, piecesOf, thingOf, wordsIn } from './asked-thing.ts'
import { type Candidate, candidatesFor, inPieces, modelsIn, sizesIn } from './card-words.ts'
import { PRICE, STOCK } from './customer-words.ts'

// A text is about a thing, as "doğum günü için çikolatalı pasta ne kadar" is about pasta. It means the cards that have
// this word anywhere in their names, and of them those that share most words and numbers with it.

/** As in "yağ filtresi", where the noun before it says which. */
const isCompound = (word: string) => /\p{L}{3}(?<!l)[iu]$/u.test(word) && !isMeasure(word)
/** In "gül buketi" it is still a rose that is sold. */
const PACKAGE =
  /^(?:bidon|buket|demet|dilim|kasa|kavanoz|koli|kutu|paket|porsiyon|poset|saksi|sepet|set|sise|tabag|takim|teneke|torba)/

const hasAll = (name: Candidate<unknown>['name'], said: string[]) =>
  said.every((word) => name.some(({ forms }) => forms.includes(word)))

/** The "abs" of "abs sensörü". */
function kindIn(said: string[], thing: string): string[] {
  const before = said[said.lastIndexOf(thing) - 1] ?? ''
  return isCompound(thing) && isNoun(before) ? [before] : []
}

/**
 * The card's word is followed by what is really sold, as the "yağ" of "yağ filtresi", or the "iPhone 13" of "iPhone 13
 * kılıf" where somebody asks for just that.
 */
function isPartOf({ name }: Candidate<unknown>, thing: string, said: string[]): boolean {
  const [next = '', afterNext] = name
    .slice(name.findIndex(({ forms }) => forms.includes(thing)) + 1)
    .map(({ word }) => word)
  const isModel = isNumber(next) && said[said.lastIndexOf(thing) + 1] === next
  return isModel ? isNoun(afterNext) : isNoun(thing) && isCompound(next) && !PACKAGE.test(next)
}

/** "iPhone 14" is no "iPhone 13", and "abs sensörü" no "krank sensörü". */
function isAnother({ name }: Candidate<unknown>, thing: string, said: string[]): boolean {
  const formsOf = (word: string) => name.find((each) => each.word === word)?.forms ?? []
  const isOtherModel = modelsIn(name.map(({ word }) => word)).some(({ word, number }) =>
    modelsIn(said).some((model) => formsOf(word).includes(model.word) && model.number !== number),
  )
  const isKind = name.some(({ word, forms }) => forms.includes(thing) && isCompound(word))
  return isOtherModel || (isKind && !hasAll(name, kindIn(said, thing)))
}

/** That there is yağ filtresi does not tell whether there is yağ, nor a bicycle that there is an "elektrikli" one. */
function isJustThat(candidate: Candidate<unknown>, thing: string, said: string[]): boolean {
  const qualities = said.slice(0, said.lastIndexOf(thing)).filter(isQuality)
  return !isPartOf(candidate, thing, said) && hasAll(candidate.name, [...kindIn(said, thing), ...qualities])
}

/** What a piece of a text is about, and the cards that it means. The thing may stand on none: "keratin yapıyor musunuz". */
function readPiece<Card>(piece: string, context: string, candidates: Candidate<Card>[]) {
  const code = inPieces(piece)
  const coded = candidates.filter(({ codes }) => codes.some((each) => code.includes(each)))
  if (coded.length > 0) return { piece, thing: code, named: coded.map(({ card }) => card) }

  const formsIn = (part: 'name' | 'color') =>
    new Set(candidates.flatMap((candidate) => candidate[part].flatMap(({ forms }) => forms)))
  const thing = thingOf(piece, formsIn('name'), formsIn('color'))
  if (!thing) return { piece, thing, named: [] }

  const words = wordsIn(piece)
  const said = new Set([...words, ...wordsIn(context)])
  const isSaid = ({ forms }: { forms: string[] }) => forms.some((form) => said.has(form))
  const sizes = sizesIn(`${piece} ${context}`)
  const meant = candidates
    .filter(({ name }) => name.some(({ forms }) => forms.includes(thing)))
    .filter((candidate) => !isAnother(candidate, thing, words))
    .filter((candidate) => !STOCK.test(piece) || isJustThat(candidate, thing, words))
    .map((candidate) => {
      const { card, name, color } = candidate
      const shared = new Set([...name, ...color].filter(isSaid)).size
      const sharedSizes = candidate.sizes.filter((size) => sizes.includes(size)).length
      // Between equals, a name that was said as a whole comes first.
      const isWhole = name.every(
        (each) => isSaid(each) || isNumber(each.word) || isMeasure(each.word) || PACKAGE.test(each.word),
      )
      const tie = (isWhole ? 0.5 : 0) - (isPartOf(candidate, thing, words) ? 0.5 : 0)
      return { card, score: shared + sharedSizes + tie }
    })
  const best = Math.max(...meant.map(({ score }) => score))
  return { piece, thing, named: meant.filter(({ score }) => score === best).map(({ card }) => card) }
}

/** What a text is about, thing by thing. The `context` only helps to tell cards apart. */
export function thingsIn<Card extends ProductCard>(text: string, cards: Card[], context = '') {
  const around = plainLetters(context)
  const candidates = candidatesFor(`${plainLetters(text)} ${around}`, cards)
  const read = (piece: string) => readPiece(piece, around, candidates)
  const things: ReturnType<typeof read>[] = []
  for (const next of piecesOf(text).map(read)) {
    const last = things.at(-1)
    // "Beyaz ve siyah gömlek", "Simit var mı? Kaç para?"
    const isOne = last && (!last.thing || !next.thing)
    if (isOne) things.splice(-1, 1, read(`${last.piece} ${next.piece}`))
    else things.push(next)
  }
  return things
}

export function cardsNamedIn<Card extends ProductCard>(text: string, cards: Card[], context = ''): Card[] {
  return [...new Set(thingsIn(text, cards, context).flatMap(({ named }) => named))]
}

/** Those that a customer's message names, else those of the post that it stands under. */
export function cardsMeantBy(message: string, postTitle: string, cards: ProductCard[]): ProductCard[] {
  const named = cardsNamedIn(message, cards)
  // "Çok hoşmuş ne kadar" asks for the price of the post's product, but "kredi kartı var mı" for something else.
  const isElsewhere = thingsIn(message, cards).some(({ thing, piece }) => thing && !PRICE.test(piece))
  return named.length > 0 || isElsewhere ? named : cardsNamedIn(postTitle, cards, message)
}
