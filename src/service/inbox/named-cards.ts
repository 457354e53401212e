import { anyOf, tidyLetters } from '#locale/letters.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { isCompound, isNoun, isNumber, isPackage, piecesOf, thingOf, wordsIn } from './asked-thing.ts'
import { type Candidate, candidatesFor, type CardWord } from './card-words.ts'
import { QUESTION } from './customer-words.ts'

// A text is about a thing, as "doğum günü için çikolatalı pasta ne kadar" is about pasta. It means the cards that have
// this word anywhere in their names, and of them those that share most words and numbers with it.

// However much somebody writes, nobody else waits until it is read.
const LONGEST_READ = 5000
const MOST_PIECES = 100
const LONGEST_QUESTION = 300

/**
 * The card's word is followed by what is really sold, as the "yağ" of "yağ filtresi", or the "iPhone 13" of "iPhone 13
 * kılıf" where somebody asks for just that. `said` are all words of the question.
 */
function isPartOf({ name }: Candidate<unknown>, thing: string, said: string[]): boolean {
  const [next = '', afterNext] = name
    .slice(name.findIndex(({ forms }) => forms.includes(thing)) + 1)
    .map(({ word }) => word)
  const isModel = isNumber(next) && said[said.lastIndexOf(thing) + 1] === next
  return isModel ? isNoun(afterNext) : isNoun(thing) && isCompound(next) && !isPackage(next)
}

/** The cards that a piece of a text means, which is about this thing. */
function cardsWith<Card>(thing: string, piece: string, candidates: Candidate<Card>[]): Card[] {
  const words = wordsIn(piece)
  const isSaid = ({ forms }: CardWord) => forms.some((form) => words.includes(form))
  // "Simit" comes before "kaşarlı simit".
  const scoreOf = ({ name }: Candidate<Card>) =>
    new Set(name.filter(isSaid)).size + (name.every(isSaid) ? 0.5 : 0)

  const scored = candidates
    .filter(({ name }) => name.some(({ forms }) => forms.includes(thing)))
    .filter((candidate) => !isPartOf(candidate, thing, words))
    .map((candidate) => ({ candidate, score: scoreOf(candidate) }))
  const most = Math.max(...scored.map(({ score }) => score))
  return scored.filter(({ score }) => score === most).map(({ candidate }) => candidate.card)
}

/** Something that a text is about. */
interface Thing<Card> {
  piece: string
  /** It may stand on no card: "keratin yapıyor musunuz". */
  thing: string | undefined
  named: Card[]
}

/** Reads the pieces of a text, in `plainLetters`. Of thousands of cards, it looks only at those that have a word of it. */
function pieceReader<Card extends ProductCard>(text: string, cards: Card[]) {
  const candidates = candidatesFor(tidyLetters(text), cards)
  const names = new Set(candidates.flatMap(({ name }) => name.flatMap(({ forms }) => forms)))

  return (piece: string): Thing<Card> => {
    const thing = thingOf(piece, names)
    return { piece, thing, named: thing ? cardsWith(thing, piece, candidates) : [] }
  }
}

/** What a text is about, thing by thing. */
export function thingsIn<Card extends ProductCard>(written: string, cards: Card[]): Thing<Card>[] {
  const text = written.slice(0, LONGEST_READ)
  const read = pieceReader(text, cards)
  const things: Thing<Card>[] = []
  for (const next of piecesOf(text).slice(0, MOST_PIECES).map(read)) {
    const last = things.at(-1)
    // "Beyaz ve siyah gömlek", "Simit var mı? Kaç para?", but not "Fiyatı ve kargo ücreti?"
    const isPart = last && !last.thing && !QUESTION.test(last.piece)
    const isOne = last && (isPart || !next.thing) && last.piece.length < LONGEST_QUESTION
    if (isOne) things.splice(-1, 1, read(`${last.piece} ${next.piece}`))
    else things.push(next)
  }
  return things
}

export function cardsNamedIn<Card extends ProductCard>(text: string, cards: Card[]): Card[] {
  // As the title of no post.
  if (!text) return []
  return [...new Set(thingsIn(text, cards).flatMap(({ named }) => named))]
}

const OTHERS = anyOf(String.raw`(?:başka|diğer)\p{L}*|others?`)

/** What a message under a post is about. Of several bicycles, "bu bisiklet" is the one in the post, and no "diğer". */
export function thingsAskedUnder<Card extends ProductCard>(
  postTitle: string,
  message: string,
  cards: Card[],
) {
  const shown = cardsNamedIn(postTitle, cards)
  return thingsIn(message, cards).map((thing) => {
    const inPost = thing.named.filter((card) => shown.includes(card))
    return inPost.length > 0 && !OTHERS.test(thing.piece) ? { ...thing, named: inPost } : thing
  })
}

/** Those that a customer's message names, else those of the post that it stands under. */
export function cardsMeantBy<Card extends ProductCard>(
  message: string,
  postTitle: string,
  cards: Card[],
): Card[] {
  const named = thingsAskedUnder(postTitle, message, cards).flatMap((each) => each.named)
  return named.length > 0 ? [...new Set(named)] : cardsNamedIn(postTitle, cards)
}
