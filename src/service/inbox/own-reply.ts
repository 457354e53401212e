import { defineTexts, type Locale } from '#core/config/locale.ts'
import { anyOf, capitalise, plainLetters } from '#locale/letters.ts'
import { formatMoney } from '#locale/numbers.ts'
import { isEnglish } from '#service/writer/own/is-english.ts'
import { BEREAVED } from '#service/writer/own/statement.ts'
import type { KeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import type { Inquiry } from '#shopdesk/inbox/inbox.ts'
import { type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { isComplaint } from './complaints.ts'
import { HOW_MUCH, PRAISE } from './customer-words.ts'
import { findFittingRule, isAboutDelivery } from './fitting-rule.ts'
import { cardsMeantBy, cardsNamedIn, thingPattern, withoutSizes } from './named-cards.ts'

/** To each question. */
const MOST_PRODUCTS = 3
const MOST_QUESTIONS = 8

const TEXTS = defineTexts({
  tr: {
    hello: 'Merhaba',
    sorry: 'bunu yaşadığınız için çok üzgünüz, özür dileriz.',
    details: 'Ne olduğunu ve sipariş gününü yazar mısınız?',
    detailsInPrivate: 'Ayrıntıları bize mesajla yazar mısınız?',
    loss: 'başınız sağ olsun.',
    price: (name: string, price: string) => `${name} ${price}.`,
    discount: (percent: number) => `Şu anda %${percent} indirim var.`,
    inStock: (name: string) => `${name} şu anda var.`,
    fewLeft: (name: string, count: number) => `${name} var, son ${count} adet.`,
    soldOut: (name: string) => `${name} şu anda tükendi.`,
    interest: 'ilginiz için teşekkür ederiz.',
    whichProduct: 'Hangi ürünü sormuştunuz?',
    praise: 'güzel sözleriniz için çok teşekkür ederiz!',
    question: 'sorunuz için teşekkür ederiz.',
    thanks: 'yazdığınız için teşekkür ederiz.',
  },
  en: {
    hello: 'Hello',
    sorry: 'we are very sorry that this happened.',
    details: 'Could you tell us what went wrong, and the day of your order?',
    detailsInPrivate: 'Could you send us the details in a message?',
    loss: 'we are sorry for your loss.',
    price: (name, price) => `${name} is ${price}.`,
    discount: (percent) => `There is ${percent}% off at the moment.`,
    inStock: (name) => `${name} is in stock.`,
    fewLeft: (name, count) => `${name} is in stock, with ${count} left.`,
    soldOut: (name) => `${name} is sold out at the moment.`,
    interest: 'thank you for your interest.',
    whichProduct: 'Which product did you mean?',
    praise: 'thank you so much for your kind words!',
    question: 'thank you for your question.',
    thanks: 'thank you for writing.',
  },
})

const PRICE = anyOf(String.raw`(?:fiyat|ücret)\p{L}*`, HOW_MUCH, 'prices?|costs?|how much')
const STOCK = anyOf(
  String.raw`sto[kğ]\p{L}*|kaldı mı|mevcut\p{L}*|tükendi mi|(?:^|hala |daha |bugün )var mı`,
  'in stock|available|do you have|any left|sold out',
)

const asksForStock = (letters: string, card: ProductCard) =>
  STOCK.test(letters) || anyOf(`${thingPattern(card)} var ?mı\\p{L}*`).test(letters)

/** Only what was asked and what the card knows; that it is sold out is said in any case. */
function factsAbout(card: ProductCard, question: string, locale: Locale): string[] {
  const texts = TEXTS[locale]
  const letters = withoutSizes(plainLetters(question))
  const { priceTl, discountPercent, stockCount } = card
  const name = capitalise(card.name, locale)
  const [wantsPrice, wantsStock] = [PRICE.test(letters), asksForStock(letters, card)]
  const stock = stockState(card)
  const facts: string[] = []
  if (wantsPrice && priceTl) {
    facts.push(texts.price(name, formatMoney(priceTl, locale)))
    if (discountPercent) facts.push(texts.discount(discountPercent))
  }
  if (stock === 'out' && (wantsPrice || wantsStock)) facts.push(texts.soldOut(name))
  if (stock === 'low' && wantsStock) facts.push(texts.fewLeft(name, stockCount ?? 0))
  if (stock === 'in' && wantsStock) facts.push(texts.inStock(name))
  return facts
}

/** Written without a provider, in the customer's language. It states nothing but what cards and rules hold. */
export function ownReply(inquiry: Inquiry, cards: ProductCard[], rules: KeywordRule[]): string {
  const { customerMessage: message, customerName, productContext, channel } = inquiry
  const letters = plainLetters(message)
  const locale = isEnglish(message) ? 'en' : 'tr'
  const texts = TEXTS[locale]
  const greeting = `${texts.hello} ${customerName.trim().split(/\s/)[0]}`.trim()
  const say = (...sentences: string[]) => `${greeting}, ${sentences.join(' ')}`

  if (isComplaint(message)) {
    return say(texts.sorry, channel === 'instagram_dm' ? texts.details : texts.detailsInPrivate)
  }

  // "Kargo ne kadar?" asks for a price that no card holds.
  const isAboutProduct = !isAboutDelivery(message)
  const asked = message.split(/(?<=[.,;!?])\s+|\n/, MOST_QUESTIONS).filter((piece) => !isAboutDelivery(piece))
  const askedIn = (piece: string, about: ProductCard[]) =>
    about.slice(0, MOST_PRODUCTS).map((card) => ({ card, piece }))
  const named = asked.flatMap((piece) => askedIn(piece, cardsNamedIn(piece, cards)))
  const isOpen = isAboutProduct && named.length === 0
  const meant = isOpen ? askedIn(message, cardsMeantBy([message, productContext], cards)) : named
  const facts = meant.flatMap(({ card, piece }) => {
    const own = factsAbout(card, piece, locale)
    return own.length > 0 ? own : factsAbout(card, asked.join(' '), locale)
  })
  const rule = findFittingRule(message, productContext, rules, cards)
  const isBereaved = BEREAVED.test(letters)
  if (facts.length > 0) {
    const answers = [...new Set(facts), ...(rule && !isAboutProduct ? [rule.reply] : [])]
    return isBereaved ? say(texts.loss, ...answers) : `${greeting}! ${answers.join(' ')}`
  }
  if (rule) return rule.reply
  if (isBereaved) return say(texts.loss)

  if (PRICE.test(letters) || STOCK.test(letters)) {
    const isUnclear = isAboutProduct && meant.length === 0 && channel === 'instagram_dm'
    return isUnclear ? say(texts.interest, texts.whichProduct) : say(texts.interest)
  }
  if (message.includes('?')) return say(texts.question)
  return say(anyOf(PRAISE).test(letters) ? texts.praise : texts.thanks)
}
