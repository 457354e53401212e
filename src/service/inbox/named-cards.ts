import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { PRICE } from './customer-words.ts'
import { isMeasure, isNumber, patternOf, piecesOf, thingOf, wordsIn } from './words-of-things.ts'

/** In a text of `plainLetters`: "5 L", "500 gramlik", "1,5 lt'si", "bir kilo". */
const SIZE =
  /(?<![\d.,/])(\d+(?:[.,]\d+)?|(?<!\p{L})bir) ?((?:gram|kilo|lit[re]{2})\p{L}*|(?:gr?|kg|[mc]l|lt?)(?:'\p{L}+)?)(?!\p{L})/gu

/** In grams or millilitres, which people do not tell apart either. */
const sizesIn = (letters: string) =>
  [...letters.matchAll(SIZE)].map(([, count = '', unit = '']) => {
    const factor = /^[kl]/.test(unit) ? 1000 : unit.startsWith('c') ? 10 : 1
    return (readNumber(count) ?? 1) * factor
  })

/** "BP-1123-X", but not "750W". */
const CODE =
  /(?<![\p{L}\d])(?=[\p{L}\d/-]*\d{3})(?!\d{1,5}\p{L}*(?![\p{L}\d/-]))[\p{L}\d]+(?:[/-][\p{L}\d]+)*/gu
const joined = (letters: string) => letters.replace(/[^\p{L}\d]+/gu, '')

/** A word and the number after it are one: "iPhone 13", "PF-41". */
const modelsIn = (words: string[]) =>
  words.flatMap((word, place) => {
    const [number = '', unit] = words.slice(place + 1)
    return !isNumber(word) && isNumber(number) && !isMeasure(unit) ? [{ word, number }] : []
  })

/** A card's word, and the forms in which it stands in a text. */
interface Word {
  word: string
  forms: string[]
}

interface Candidate<Card> {
  card: Card
  letters: string
  words: Word[]
}

/** The cards that have any word of a text. A shop may have thousands, so each word is looked for once. */
function candidatesFor<Card extends ProductCard>(text: string, cards: Card[]): Candidate<Card>[] {
  const said = [...new Set(wordsIn(text))]
  const known = new Map<string, Word>()
  function find(word: string): Word {
    const start = word.slice(0, -1).slice(0, 3)
    const alike = said.filter((other) => other.startsWith(start))
    const pattern = new RegExp(`^${alike.length > 0 ? patternOf(word) : ''}$`, 'u')
    const found = { word, forms: alike.filter((other) => pattern.test(other)) }
    known.set(word, found)
    return found
  }
  return cards
    .map((card) => {
      const letters = plainLetters(`${card.name} ${card.color ?? ''}`)
      return { card, letters, words: wordsIn(letters).map((word) => known.get(word) ?? find(word)) }
    })
    .filter(({ words }) => words.some(({ forms }) => forms.length > 0))
}

/** What a piece of a text is about, and the cards that have it. `context` only helps to tell these apart. */
function readPiece<Card>(piece: string, context: string, candidates: Candidate<Card>[]) {
  const code = joined(piece)
  const coded = candidates.filter(({ letters }) =>
    letters.match(CODE)?.some((each) => code.includes(joined(each))),
  )
  if (coded.length > 0) return { piece, thing: code, named: coded.map(({ card }) => card) }

  const has = (words: Word[], thing: string) => words.some(({ forms }) => forms.includes(thing))
  const thing = thingOf(piece, (word) => candidates.some(({ words }) => has(words, word)))
  if (!thing) return { piece, thing, named: [] }

  const models = modelsIn(wordsIn(piece))
  const isOther = ({ words }: Candidate<Card>) =>
    modelsIn(words.map(({ word }) => word)).some(({ word, number }) => {
      const forms = words.find((each) => each.word === word)?.forms
      return models.some((said) => forms?.includes(said.word) && said.number !== number)
    })
  const said = new Set(wordsIn(`${piece} ${context}`))
  const sizes = sizesIn(`${piece} ${context}`)
  const holders = candidates
    .filter((each) => has(each.words, thing) && !isOther(each))
    .map(({ card, letters, words }) => ({
      card,
      shared:
        new Set(words.filter(({ forms }) => forms.some((form) => said.has(form)))).size +
        sizesIn(letters).filter((size) => sizes.includes(size)).length,
    }))
  const most = Math.max(...holders.map(({ shared }) => shared))
  return { piece, thing, named: holders.filter(({ shared }) => shared === most).map(({ card }) => card) }
}

/** What a text is about, thing by thing. `thing` may stand on no card: "keratin yapıyor musunuz". */
export function thingsIn<Card extends ProductCard>(text: string, cards: Card[], context = '') {
  const letters = plainLetters(context)
  const candidates = candidatesFor(`${plainLetters(text)} ${letters}`, cards)
  const read = (piece: string) => readPiece(piece, letters, candidates)
  return piecesOf(text).reduce<ReturnType<typeof read>[]>((things, piece) => {
    const [last, next] = [things.at(-1), read(piece)]
    // "Beyaz ve siyah gömlek", "Simit var mı? Kaç para?"
    const isOne = last && (!last.thing || !next.thing)
    return isOne ? [...things.slice(0, -1), read(`${last.piece} ${piece}`)] : [...things, next]
  }, [])
}

/** Those that have a thing which a text is about, and of them the ones that share most words with it. */
export function cardsNamedIn<Card extends ProductCard>(text: string, cards: Card[], context = ''): Card[] {
  return [...new Set(thingsIn(text, cards, context).flatMap(({ named }) => named))]
}

/** Whether a question is about something, even if no card has it. */
export const namesThing = (text: string, cards: ProductCard[]) =>
  thingsIn(text, cards).some(({ thing }) => thing)

/** Those of the first text that names any. */
export function cardsMeantBy<Card extends ProductCard>(texts: string[], cards: Card[]): Card[] {
  for (const [place, text] of texts.entries()) {
    const things = thingsIn(text, cards, texts.slice(0, place).join(' '))
    const named = things.flatMap((each) => each.named)
    // Under a post "çok hoşmuş ne kadar" asks for its price, but "kredi kartı var mı" for something else.
    const isElsewhere = things.some(({ thing, piece }) => thing && !PRICE.test(piece))
    if (named.length > 0 || isElsewhere) return [...new Set(named)]
  }
  return []
}
