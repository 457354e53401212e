import { addDays, wallToInstant } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { LIRA, MONEY, NUMBER } from '#locale/units.ts'
import { thingsIn } from '#service/inbox/named-cards.ts'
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
/** What nobody pays for the product: "500 TL yerine 400 TL", "kapora 500 TL", "500 TL'lik alışverişe", "1990'dan beri". */
const NOT_PAID = new RegExp(
  [
    PHONE.source,
    String.raw`(?:\d ?x|taksitle(?: ayda)?|hediye çeki|kapora\p{L}*|ön ödeme|en az|minimum(?: sipariş)?|alt limit|deposit(?: of)?|over|spend):? ${SUM}`,
    String.raw`${SUM} ?(?:yerine|(?:ve )?(?:üzeri|üstü)|kapora|ön ödeme)`,
    String.raw`${NUMBER} ?${LIRA}(?: ?(?:değerinde|tutarında|indirim(?!\p{L}))|['’]?(?:l[iı]k (?:alışveriş|sipariş|hediye|çek)|ye kadar|den sonra))`,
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

/** A price or a discount, and the card that has lost it. */
interface OldPrice {
  card: StoredCard
  value: number
}

interface Span {
  /** Whoever let the post go then may mean what had ended before. */
  since: string
  at: number
  /** They have said so. Otherwise they don't where they have corrected it in another text. */
  isMeant: boolean
}

function compareWithCards({ toldIn, valuesOf }: Kind, texts: string[], { since, at, isMeant }: Span) {
  const offersAny = (card: StoredCard, told: number[]) =>
    offersOf(card, at).now.some((offer) => valuesOf(offer).some((value) => value && told.includes(value)))

  function hasLost(card: StoredCard, value: number): boolean {
    const isCorrected = !isMeant && texts.some((text) => offersAny(card, toldIn(text)))
    const from = isCorrected ? '' : since
    return offersOf(card, at).former.some((offer) => offer.until > from && valuesOf(offer).includes(value))
  }

  /** Of these cards the one that has lost what is told of them. Of "önce 600, şimdi 450 TL" both are true. */
  function findOld(named: StoredCard[], told: number[], text: string): OldPrice | undefined {
    const others = told.filter((value) => !named.some((card) => offersAny(card, [value])))
    for (const card of named) {
      const value = others.find((other) => hasLost(card, other))
      if (value !== undefined && !offersAny(card, toldIn(text))) return { card, value }
    }
    return undefined
  }

  return { offersAny, findOld }
}

const AMOUNT = new RegExp(MONEY, 'giu')
/** In a list only the last price may have its "TL": "Domates 35, biber 60, patlıcan 50 TL". */
const LISTED = /(?<=\p{L} )\d+(?= *(?:[,;/|\n]|[-–] ))/gu

const TOLD = new RegExp(String.raw`[%₺] ?${NUMBER}|${NUMBER}(?: ?(?:${LIRA}|%))?`, 'gi')

/** An amount as it was written: "5.640 tl", and in a list "15". */
const wordsOf = (value: number, text: string, isDiscount: boolean) =>
  (text.match(TOLD) ?? []).find((words) => readNumber(words) === value && words.includes('%') === isDiscount)

/**
 * Finds the card whose lost price or discount a post tells, by the cards of its product and its texts, and the words that
 * tell it.
 */
export function oldPriceReader(
  all: StoredCard[],
): (ofPost: StoredCard[], texts: string[], span: Span) => { card: StoredCard; words?: string } | undefined {
  const former = all.flatMap((card) => offersOf(card, Infinity).former)
  const lost = new Set(KINDS.flatMap(({ valuesOf }) => former.flatMap(valuesOf)))
  return (ofPost, written, span) => {
    const texts = written.map((text) => text.replace(NOT_PAID, ''))
    for (const kind of KINDS) {
      const { offersAny, findOld } = compareWithCards(kind, texts, span)
      const isInDoubt = (value: number) => lost.has(value) && !ofPost.some((card) => offersAny(card, [value]))
      for (const text of texts) {
        const list = text.search(AMOUNT) < 0 ? text : text.replace(LISTED, '$& TL')
        if (!kind.toldIn(list).some(isInDoubt)) continue
        const tellIt = ({ card, value }: OldPrice) => {
          return { card, words: wordsOf(value, text, kind.toldIn === discountsIn) }
        }
        const own = findOld(ofPost, kind.toldIn(text), text)
        if (own) return tellIt(own)
        // Of "Lale 450 TL, gül 600 TL" each is about what stands before it, which is found as in a question.
        for (const { piece, named } of thingsIn(list.replace(AMOUNT, '$& ne kadar\n'), all)) {
          const other = findOld(named, kind.toldIn(piece), text)
          if (other) return tellIt(other)
        }
      }
    }
    return undefined
  }
}
