import { plainLetters } from '#locale/letters.ts'
import { BOX, LIRA, MONEY, NUMBER } from '#locale/units.ts'
import { PICTURE_BRIEF } from '#planning/growth/growth.ts'
import { replacePlain, UNIT_WORD } from '#service/words/number-words.ts'
import { sumsApart } from '#service/words/said-price.ts'
import type { Style } from '#service/writer/assignment.ts'
import { sortNotes, type Unwanted } from '#service/writer/notes/sort-notes.ts'
import { HAS_MONEY, PRICED } from '#shopdesk/products/split-name.ts'
import { styleAskedIn } from './style-words.ts'

/** What the shopkeeper noted about the product, sorted but never reworded. */
export interface Notes extends Pick<Style, 'tone' | 'length'> {
  without?: Unwanted[]
  /** Each sentence as its comma-separated pieces. */
  details: string[][]
  /** "90 TL", or with its own words, "kilosu 450 TL". */
  price?: string
  discount?: string
  /** The caption's first line. */
  opening?: string
}

/** A large number alone is a price, too, but for a year: what stood beside it may have been a secret. */
const BARE_PRICE = new RegExp(
  `^(?:(?:fiyatı?|price):?\\s*(${MONEY}|${NUMBER})|(${MONEY}|(?!(?:19[5-8]|20[0-3])[1-9]$|20[1-3]0$)\\d{3,5}))$`,
  'iu',
)
/** "Kilosu 450 TL", but neither "taze geldi 450 TL" nor "450 TL'den başlıyor", which are sentences. */
const ONLY_PRICE = new RegExp(
  `^(?:(?:sadece|yalnızca|only|from|yarım|bir|\\d+|${PRICED}) )*${MONEY}$|${BARE_PRICE.source}`,
  'iu',
)
/** "Yarım kilo 390" beside a price with its currency. */
const SECOND_PRICE = new RegExp(`(?:^| )(?:${PRICED}|(?:${BOX})s?[ıiu]|boyu?) \\d[\\d.,]*$`, 'iu')
const DISCOUNT = /^(?:%\s?\d+|\d+\s?%) (?:indirim(?:li)?|off|discount)$/i

/** A full stop ends a sentence after a word or a price; "3. kat" and "No. 5" go on. */
const SENTENCE_END =
  /(?:(?<!\s)\s+)?(?:\n|;| · )\s*|(?=\s)(?<=[!?]|(?:\p{L}{3}|TL|\d[\d.]{3,}|:\s?[\d.,]*\d)\.)\s+/iu

export const isBarePrice = (price: string) => BARE_PRICE.test(price) || /^[\d.,]+$/.test(price)

/** "Katkı olmadığını yaz" passes on what was reported, or it would lose its sense. */
const REPORTED = /(?:[dt][ıiuü]ğ|[ae]c[ae]ğ)[ıiuü](?:n|m[ıiuü]z)[ıiuü]$/u

/** Neither in "1.250,50" nor in "3 renk (rose, beyaz, sarı)". */
const BETWEEN_PIECES = /(?:,(?!\d)|(?<!\d),)(?![^()]*\))/

function splitIntoPieces(text: string): string[][] {
  return text
    .replace(/[^\S\n]+/g, ' ')
    .split(SENTENCE_END)
    .map((sentence) =>
      sentence
        .split(BETWEEN_PIECES)
        .map((piece) =>
          piece
            .replace(/^\s*[-•*] /, '')
            .trim()
            .replace(/(?<!\.)\.$/, '')
            .replace(REPORTED, '$& belirtelim'),
        )
        .filter((piece) => /[\p{L}\p{N}]/u.test(piece)),
    )
}

/** "“Hoş geldiniz!” diye başla", and in English "Begin with “Welcome!”". */
const OPENING = /["“]([^"“”\n]+)["”] (?:diye|ile) ba[şs]la\.?|(?:begin|start) with ["“]([^"“”\n]+)["”]\.?/iu

const isPriced = (piece: string) => HAS_MONEY.test(piece) || BARE_PRICE.test(piece)

/**
 * Under the name "Filtre kahve" the notes "filtre kahve, 90 TL" and "filtre kahve 90 TL" tell a price and nothing else.
 * Where more sums follow, each stands behind its own name.
 */
function nameReader(name: string): (piece: string) => string {
  const itself = new RegExp(
    String.raw`^${RegExp.escape(plainLetters(name))}(?:$| (?=\d[\d.,]* ?(?:${LIRA}|${UNIT_WORD})(?!\p{L})\D*$))`,
    'gu',
  )
  return (piece) => (name ? replacePlain(piece, itself, () => '') : piece)
}

/** Where nothing is for sale, an amount may be a wage, a rent or a prize, and stays where it stands. */
export function readNotes(text: string, name = '', isForSale = true): Notes {
  const [wish = '', ...opening] = OPENING.exec(text) ?? []
  const { told, wishes, without } = sortNotes(
    text
      .replace(wish, '')
      .replace(PICTURE_BRIEF, '')
      .replace(/(?:Etiketler:\s*)?#[\p{L}\p{N}_]{2,}/gu, ''),
  )
  const sentences = splitIntoPieces(told).map((pieces) => pieces.map(nameReader(name)).filter(Boolean))
  const priced = sentences
    .flat()
    // Behind a pause, as they stood: "vazo 150 TL" is a price only where the vase is the product.
    .filter((piece) => isPriced(sumsApart(`\n${piece}`).own.trim()) || SECOND_PRICE.test(piece))
  // Several prices stay where they stand, each beside what it belongs to.
  const price = isForSale && priced.length === 1 ? priced.find((piece) => ONLY_PRICE.test(piece)) : undefined
  // So does a discount after other words, which may be its condition.
  const discount = sentences
    .flatMap((sentence) => sentence.filter((_, place) => place === 0 || sentence[place - 1] === price))
    .find((piece) => DISCOUNT.test(piece))

  return {
    ...styleAskedIn(wishes.map(plainLetters)),
    without: without.length > 0 ? without : undefined,
    opening: opening.find(Boolean),
    details: sentences
      .map((sentence) => sentence.filter((piece) => piece !== price && piece !== discount))
      .filter((sentence) => sentence.length > 0),
    price: price?.replace(BARE_PRICE, '$1$2').replace(/(?<=\d)\s?tl\b/i, ' TL'),
    discount,
  }
}
