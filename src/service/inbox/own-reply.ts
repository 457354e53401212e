/*
 * Builds an answer to a customer's message from fixed sentences, product cards and keyword rules,
 * in Turkish or English. A complaint comes first and then a bereavement, and both return before
 * any card or rule is looked at. After that the message is cut into pieces, the cards answer what
 * they can, and what they leave open goes to the rules. Where neither has anything to say, a
 * polite sentence that states no fact is left.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { anyOf, capitalise, plainLetters, tidyLetters } from '#locale/letters.ts'
import { formatMoney } from '#locale/numbers.ts'
import { isEnglish } from '#service/writer/own/is-english.ts'
import { isBereaved } from '#service/writer/own/statement.ts'
import type { KeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import { type Inquiry, NO_POST } from '#shopdesk/inbox/inbox.ts'
import { cardLabel, priceToPay, type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { piecesOf, wordsIn } from './asked-thing.ts'
import { kindsBeside } from './card-words.ts'
import { isComplaint } from './complaints.ts'
import { GREETING, PRAISE, PRICE, STOCK } from './customer-words.ts'
import { findAnswer } from './fitting-rule.ts'
import { cardsNamedIn, thingsAskedUnder } from './named-cards.ts'

/** To each question. */
const MOST_PRODUCTS = 3
/**
 * Pieces past the eighth get no facts from the cards, but they still reach the rules, since what
 * is left is taken from the whole message.
 */
const MOST_QUESTIONS = 8
/** More may tell of something else: "Harika bir hizmet, üç gündür arıyorum". */
const LONGEST_PRAISE = 5
/**
 * Takes along the word in front of a greeting, so a name before it goes too.
 */
const NAMED = new RegExp(`(?:(?<!\\p{L})\\p{L}+ )?(?:${GREETING.source})`, 'gu')

const TEXTS = defineTexts({
  tr: {
    hello: 'Merhaba',
    sorry: 'bunu yaşadığınız için çok üzgünüz, özür dileriz.',
    details: 'Ne olduğunu ve sipariş gününü yazar mısınız?',
    detailsInPrivate: 'Ayrıntıları bize mesajla yazar mısınız?',
    loss: 'başınız sağ olsun.',
    // A discount of null or 0 adds nothing. With "160 TL" and 20 it reads "160 TL, %20 indirimli".
    price: (price: string, off: number | null) => (off ? `${price}, %${off} indirimli` : price),
    inStock: 'şu anda var',
    fewLeft: (count: number) => `var, son ${count} adet`,
    soldOut: 'şu anda tükendi',
    interest: 'ilginiz için teşekkür ederiz.',
    whichProduct: 'Hangi ürünü sormuştunuz?',
    praise: 'güzel sözleriniz için çok teşekkür ederiz!',
    thanks: 'yazdığınız için teşekkür ederiz.',
  },
  en: {
    hello: 'Hello',
    sorry: 'we are very sorry that this happened.',
    details: 'Could you tell us what went wrong, and the day of your order?',
    detailsInPrivate: 'Could you send us the details in a message?',
    loss: 'we are sorry for your loss.',
    // The product's label goes in front, so the English facts start with their verb.
    price: (price, off) => `is ${price}${off ? `, with ${off}% off at the moment` : ''}`,
    inStock: 'is in stock',
    fewLeft: (count) => `is in stock, with ${count} left`,
    soldOut: 'is sold out at the moment',
    interest: 'thank you for your interest.',
    whichProduct: 'Which product did you mean?',
    praise: 'thank you so much for your kind words!',
    thanks: 'thank you for writing.',
  },
})

/** Only what was asked and what the card knows; that it is sold out is said in any case. */
function factsAbout(card: ProductCard, question: string, locale: Locale): string[] {
  const texts = TEXTS[locale]
  const { priceTl, discountPercent, stockCount } = card
  const [wantsPrice, wantsStock] = [PRICE.test(question), STOCK.test(question)]
  const stock = stockState(card)
  const facts: string[] = []
  // A card without a price, or with a price of 0, stays silent here, though it may still tell of
  // its stock.
  if (wantsPrice && priceTl)
    facts.push(texts.price(formatMoney(priceToPay(card) ?? priceTl, locale), discountPercent))
  // Being sold out is told to those who ask for the price as well, while the two lines below need
  // a question about stock. A question about neither leaves the list empty, on which the fallback
  // in `ownReply` relies.
  if (stock === 'out' && (wantsPrice || wantsStock)) facts.push(texts.soldOut)
  if (stock === 'low' && wantsStock) facts.push(texts.fewLeft(stockCount ?? 0))
  if (stock === 'in' && wantsStock) facts.push(texts.inStock)
  return facts
}

/** "Çanta 900 TL. Çanta (Siyah, Bej) şu anda tükendi." */
function answersAbout(cards: ProductCard[], question: string, locale: Locale): string[] {
  // Cards whose names have the same plain letters are one product in several colours, so the limit
  // below counts products and not cards.
  const things = [...Map.groupBy(cards, ({ name }) => plainLetters(name)).values()]
  return things.slice(0, MOST_PRODUCTS).flatMap((colours) => {
    const told = colours.flatMap((card) => factsAbout(card, question, locale).map((fact) => ({ card, fact })))
    // Colours that share a fact share a sentence. With three bags at 900 TL, two of them sold out,
    // the price is held by 3 of 3 and names no colour, while "tükendi" is held by 2 of 3 and names
    // both.
    return [...Map.groupBy(told, ({ fact }) => fact)].map(([fact, alike]) => {
      // A product with a single card keeps its colour in the label, hence the check for more than
      // one.
      const isOfAll = alike.length > 1 && alike.length === colours.length
      const color = isOfAll ? '' : alike.flatMap(({ card }) => card.color || []).join(', ')
      return `${capitalise(cardLabel({ name: colours[0]!.name, color }), locale)} ${fact}.`
    })
  })
}

/** Each part of it, but for greetings and names: "Ayşe Hanım, ellerinize sağlık". */
function isPraise(letters: string): boolean {
  const praises = (part: string) => anyOf(PRAISE).test(part) && wordsIn(part).length <= LONGEST_PRAISE
  const parts = letters.split(/[.,;:!?\n]| (?:ama|fakat|ancak) /)
  // Parts without letters, or with nothing beside a greeting and a name, are dropped and don't
  // spoil the praise. Praise is tested first, so it counts even where it holds a greeting.
  const telling = parts.filter((part) => praises(part) || /\p{L}/u.test(part.replace(NAMED, '')))
  // `every` is true of an empty list, so without the length a bare greeting would pass for praise.
  return telling.length > 0 && telling.every(praises)
}

/** Written without a provider, in the customer's language. It states nothing but what cards and rules hold. */
export function ownReply(inquiry: Inquiry, cards: ProductCard[], rules: KeywordRule[]): string {
  const { customerMessage: message, customerName, channel } = inquiry
  // The marker for "no post" must not be searched for product names.
  const postTitle = inquiry.productContext === NO_POST ? '' : inquiry.productContext
  const letters = tidyLetters(message)
  const locale = isEnglish(message) ? 'en' : 'tr'
  const texts = TEXTS[locale]
  // " Elif Ak " gives "Merhaba Elif", and an empty name gives "Merhaba" without a trailing space.
  const greeting = `${texts.hello} ${customerName.trim().split(/\s/)[0]}`.trim()
  const say = (...sentences: string[]) => `${greeting}, ${sentences.join(' ')}`

  if (isComplaint(message)) {
    return say(texts.sorry, channel === 'instagram_dm' ? texts.details : texts.detailsInPrivate)
  }
  // Whatever else they ask, the shop adds it in its own words.
  if (isBereaved(message)) return say(texts.loss)

  const asked = thingsAskedUnder(postTitle, message, cards)
  // The post's products stand in only while no piece names a card.
  const ofPost = asked.some((each) => each.named.length > 0) ? [] : cardsNamedIn(postTitle, cards)
  const told = asked.slice(0, MOST_QUESTIONS).map(({ piece, thing, named }) => {
    // A piece that names a thing without a card gets no facts, rather than those of the post's
    // product.
    const meant = (thing ? named : ofPost).filter((card) => kindsBeside(card, piece).length === 0)
    const own = answersAbout(meant, piece, locale)
    // A piece may name the product while another asks the price. When the piece alone yields
    // nothing, the whole message decides what was asked.
    return { piece, facts: own.length > 0 ? own : answersAbout(meant, letters, locale) }
  })
  const facts = told.flatMap((each) => each.facts)
  // The two ways of cutting may differ in length, so being contained in an answered piece is
  // enough.
  const isTold = (piece: string) => told.some((each) => each.facts.length > 0 && each.piece.includes(piece))
  const left = piecesOf(message).filter((piece) => !isTold(piece))
  const rule = findAnswer(rules, left.join('? '), postTitle, cards)
  // Two pieces that fall back to the whole message can yield the same sentence, and the set drops
  // the repeat.
  if (facts.length > 0) return [`${greeting}!`, ...new Set(facts), ...(rule ? [rule.reply] : [])].join(' ')
  if (rule) return rule.reply

  const isClear = asked.some(({ thing }) => thing) || ofPost.length > 0
  const asksBack = isClear || channel !== 'instagram_dm' ? [] : [texts.whichProduct]
  // Reached when nothing could be told, as for a product without a price. It asks which product
  // was meant only in a direct message, and only if neither message nor post makes it clear.
  if (PRICE.test(letters) || (STOCK.test(letters) && !isClear)) return say(texts.interest, ...asksBack)
  return say(isPraise(letters) ? texts.praise : texts.thanks)
}
