import { addDays, wallToInstant } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { LIRA, MONEY, NUMBER, SOLD_BY } from '#locale/units.ts'
import { wordsIn } from '#service/inbox/asked-thing.ts'
import { thingsIn } from '#service/inbox/named-cards.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { sumsApart } from '#service/words/said-price.ts'
import { amountsIn, pricesIn } from '#service/writer/amounts.ts'
import { PHONE } from '#service/writer/truth/figures.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import type { FormerOffer, Offer, StoredCard } from './cards.ts'

/** What a card offers at this time or will on some later day, and what it no longer does. */
function offersOf(card: StoredCard, at: number): { now: Offer[]; former: FormerOffer[] } {
  const { priceTl, discountOn, formerOffers } = card
  const ofDays = Object.entries(discountOn).map(([day, discountPercent]) => {
    return { priceTl, discountPercent, until: wallToInstant(`${addDays(day, 1)}T00:00`)! }
  })
  const isOver = ({ until }: FormerOffer) => Date.parse(until) <= at
  return {
    now: [card, ...ofDays.filter((offer) => !isOver(offer))],
    // A price that was only taken away was true.
    former: [...formerOffers, ...ofDays.filter(isOver)].map((offer) =>
      priceTl ? offer : { ...offer, priceTl },
    ),
  }
}

const SUM = String.raw`${NUMBER}(?: ?${LIRA})?`
/** What nobody pays by now, or for anything: "500 TL yerine 400 TL", "1000 TL’ye kadar", "1990’dan beri". */
const NOT_PAID = new RegExp(
  [
    PHONE.source,
    String.raw`(?:\d ?x|en az|alt limit|over|spend):? ${SUM}`,
    String.raw`${SUM} ?yerine`,
    String.raw`${NUMBER} ?${LIRA}['’](?:ye kadar|den sonra)`,
    String.raw`${NUMBER}(?:['’]?[dt][ae]n beri| ?(?:yıl|metre|m²|kişi|misafir|takipçi))`,
  ].join('|'),
  'giu',
)

/** "%50 pamuk" is no discount. */
const discountsIn = (text: string) =>
  /indirim|iskonto|discount|(?<!\p{L})off(?!\p{L})/u.test(plainLetters(text))
    ? amountsIn(text).flatMap((amount) => (amount.includes('%') ? (readNumber(amount) ?? []) : []))
    : []

/** What a text may tell of a card, and where its offers have that. */
interface Kind {
  toldIn: (text: string) => number[]
  valuesOf: (offer: Offer) => (number | null)[]
}
const KINDS: Kind[] = [
  { toldIn: pricesIn, valuesOf: (offer) => [offer.priceTl, priceToPay(offer)] },
  { toldIn: discountsIn, valuesOf: ({ discountPercent }) => [discountPercent] },
]

/** What stands in a list between a name and its price: "Simit: 15", "Simit 🥯 15", "Simit .... 15". */
export const LEADER = String.raw`(?:[^\p{L}\d\n.,;!?%/+#@'’]|\.(?=\.)|(?<=\.)\.(?!\.))`

/** A number with the word before it, and the one behind it where no mark stands between them. */
const BEHIND_WORD = new RegExp(
  String.raw`(?=\d)(?<=(?<before>\p{L}+)${LEADER}*)${NUMBER}(?![.,]*\d|[\p{L}'’+]|:\d| ?(?:${LIRA}|[%/,–-] ?\d))(?: (?<after>\p{L}+))?`,
  'gu',
)
const SOLD = new RegExp(`^(?:kg|${SOLD_BY}s?[iu]?)$`)
const PRICE = /^fiyat(?:i|imiz)?$/

/**
 * Of a list many leave "TL" out: "Simit 15 / Açma 20", "Levrek kg 280,-". What stands right behind a card's name is its
 * price there, but not in "Bal 450 gr", "Bluz 38 beden" and "Simit 15'te". "Fiyat 950 kutulu" says so itself.
 */
function withLira(text: string, names: Set<string>): string {
  return replacePlain(text, BEHIND_WORD, ({ index, 0: found, groups }) => {
    const { before = '', after = '' } = groups!
    const words = text.slice(index, index + found.length)
    const isInList = (names.has(before) || SOLD.test(before)) && (!after || names.has(after))
    const isPrice = isInList || PRICE.test(before)
    return isPrice ? words.replace(/^\S+/, '$& TL') : words
  })
}

const AMOUNT = new RegExp(MONEY, 'giu')
const TOLD = new RegExp(String.raw`[%₺] ?${NUMBER}|${NUMBER}(?: ?(?:${LIRA}|%))?`, 'gi')

/** An amount as it was written: "5.640 tl", and in a list "15". */
const wordsOf = (value: number, text: string, isDiscount: boolean) =>
  (text.match(TOLD) ?? []).find((words) => readNumber(words) === value && words.includes('%') === isDiscount)

interface Span {
  /** Whoever let the post go then may mean what had ended before. */
  since: string
  at: number
  /** They have said so. Otherwise they don't where they have corrected it in another text. */
  isMeant: boolean
}

/**
 * Finds the card whose lost price or discount a post tells, by the cards of its product and its texts, and the words that
 * tell it.
 */
export function oldPriceReader(
  all: StoredCard[],
): (ofPost: StoredCard[], texts: string[], span: Span) => { card: StoredCard; words?: string } | undefined {
  const former = all.flatMap((card) => offersOf(card, Infinity).former)
  const lost = new Set(KINDS.flatMap(({ valuesOf }) => former.flatMap(valuesOf)))
  const names = new Set(all.flatMap(({ name }) => wordsIn(plainLetters(name))))

  return (ofPost, written, { since, at, isMeant }) => {
    const texts = written.map((text) => withLira(sumsApart(text).own.replace(NOT_PAID, ''), names))
    for (const { toldIn, valuesOf } of KINDS) {
      const offersAny = (card: StoredCard, told: number[]) =>
        offersOf(card, at).now.some((offer) => valuesOf(offer).some((value) => value && told.includes(value)))
      function hasLost(card: StoredCard, value: number): boolean {
        const isCorrected = !isMeant && texts.some((text) => offersAny(card, toldIn(text)))
        const from = isCorrected ? '' : since
        return offersOf(card, at).former.some(
          (offer) => offer.until > from && valuesOf(offer).includes(value),
        )
      }

      for (const text of texts) {
        const told = toldIn(text)
        const isPlain = told.length === 1 && ofPost.some((card) => offersAny(card, told))
        if (isPlain || !told.some((value) => lost.has(value))) continue
        // Of "Lale 450 TL, gül 600 TL" each is about what stands before it, which is found as in a question.
        const things = thingsIn(text.replace(AMOUNT, '$& ne kadar\n'), all).map(({ piece, named }) => ({
          meant: named.length > 0 ? named : ofPost,
          values: toldIn(piece),
        }))
        for (const { meant, values } of things) {
          const others = values.filter((value) => !meant.some((card) => offersAny(card, [value])))
          for (const card of meant) {
            const value = others.find((other) => hasLost(card, other))
            // Of "önce 600, şimdi 450 TL" both are true.
            const ofCard = things.flatMap((thing) => (thing.meant.includes(card) ? thing.values : []))
            if (value !== undefined && !offersAny(card, ofCard))
              return { card, words: wordsOf(value, written.join('\n'), toldIn === discountsIn) }
          }
        }
      }
    }
    return undefined
  }
}
