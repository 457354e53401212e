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
 * Whether a card sells this thing. Behind its word may follow what is really sold, as in "yağ filtresi", or in "iPhone 13
 * kılıf" where somebody asks for an iPhone 13. `said` are all words of the question.
 */
function isOfThing({ name }: Candidate<unknown>, thing: string, said: string[]): boolean {
  const place = name.findIndex(({ forms }) => forms.includes(thing))
  const [next = '', afterNext] = name.slice(place + 1).map(({ word }) => word)
  const isModel = isNumber(next) && said[said.lastIndexOf(thing) + 1] === next
  const isPart = isModel ? isNoun(afterNext) : isNoun(thing) && isCompound(next) && !isPackage(next)
  return place >= 0 && !isPart
}

/** The cards that a piece of a text means, which is about this thing. */
function cardsWith<Card>(thing: string, piece: string, candidates: Candidate<Card>[]): Card[] {
  const words = wordsIn(piece)
  const isSaid = ({ word, forms }: CardWord) => [word, ...forms].some((form) => words.includes(form))
  // "Simit" comes before "kaşarlı simit".
  const scoreOf = ({ name }: Candidate<Card>) =>
    new Set(name.filter(isSaid)).size + (name.every(isSaid) ? 0.5 : 0)
  const found = candidates.filter((candidate) => isOfThing(candidate, thing, words))
  const byScore = Map.groupBy(found, scoreOf)
  return (byScore.get(Math.max(...byScore.keys())) ?? []).map(({ card }) => card)
}

/** What a text is about, thing by thing. Some stand on no card: "keratin yapıyor musunuz". */
export function thingsIn<Card extends ProductCard>(written: string, cards: Card[]) {
  const text = written.slice(0, LONGEST_READ)
  const candidates = candidatesFor(tidyLetters(text), cards)
  const names = new Set(candidates.flatMap(({ name }) => name.flatMap(({ forms }) => forms)))
  const read = (piece: string) => {
    const thing = thingOf(piece, names)
    return { piece, thing, named: thing ? cardsWith(thing, piece, candidates) : [] }
  }
  const things: ReturnType<typeof read>[] = []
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
