import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatMoney, formatPercent } from '#locale/numbers.ts'
import type { Held, Post } from './post.ts'

const TEXTS = defineTexts({
  tr: {
    text: 'Metinde',
    picture: 'Görselde',
    post: (name: string) => `${name} paylaşımında`,
    date: (where: string, words: string) => `${where} “${words}” yazıyor`,
    price: (where: string, words: string, card: string) => `${where} ${words}, ${card}`,
    priceOfPost: (where: string, words: string, card: string) => `${where} ${words} yazıyor, ${card}`,
    card: (now: string, name: string) => `${name ? `“${name}” kartında` : 'kartta'} ${now}`,
    discount: (percent: string) => `${percent} indirim`,
    noDiscount: 'indirim yok',
  },
  en: {
    text: 'The text',
    picture: 'The picture',
    post: (name) => `The post ${name}`,
    date: (where, words) => `${where} says “${words}”`,
    price: (where, words, card) => `${where} says ${words}, ${card}`,
    priceOfPost: (where, words, card) => `${where} says ${words}, ${card}`,
    card: (now, name) => `the card ${name && `“${name}” `}${now}`,
    discount: (percent) => `${percent} off`,
    noDiscount: 'no discount',
  },
})

/** What to do once the time has passed. Whoever must ask the owner has another button. */
export const IF_RIGHT = {
  share: { tr: 'Doğruysa “Paylaş”a bas', en: 'If right, press “Share”' },
  ask: { tr: 'Doğruysa “Onaya gönder”e bas', en: 'If right, press “Send for approval”' },
}
export const IF_NOT = {
  tr: 'değilse düzeltip yeniden planla',
  en: 'or correct it and schedule it again',
}

/**
 * Which words of a post no longer hold, and against what: "Metinde 480 TL, kartta 520 TL". Where its page is not in sight,
 * the post is `named`: "Simit paylaşımında 15 TL yazıyor, kartta 20 TL". Empty where its text is not what holds it back.
 */
export function heldWordsOf(
  { heldWords: words, isOnPicture, priceNow, productName }: Held & Partial<Pick<Post, 'productName'>>,
  locale: Locale,
  isNamed = false,
): string {
  if (!words) return ''
  const texts = TEXTS[locale]
  const name = isNamed && productName
  const where = name ? texts.post(name) : isOnPicture ? texts.picture : texts.text
  if (!priceNow) return texts.date(where, words)
  const { priceTl, discountPercent, isOther } = priceNow
  const discount = discountPercent ? texts.discount(formatPercent(discountPercent, locale)) : texts.noDiscount
  const now = words.includes('%') || !priceTl ? discount : formatMoney(priceTl, locale)
  // In a list it has no "TL".
  const told = /^[\d.,]+$/.test(words) ? `${words} TL` : words
  return texts[name ? 'priceOfPost' : 'price'](where, told, texts.card(now, isOther ? priceNow.name : ''))
}
