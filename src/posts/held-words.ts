import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatMoney, formatPercent } from '#locale/numbers.ts'
import type { Held, Post } from './post.ts'

const TEXTS = defineTexts({
  tr: {
    date: (words: string, name: string) => `${name ? `${name} paylaşımında` : 'Metinde'} “${words}” yazıyor`,
    price: (words: string, card: string, name: string) =>
      name ? `${name} paylaşımında ${words} yazıyor, ${card}` : `Metinde ${words}, ${card}`,
    card: (now: string, name: string) => `${name ? `“${name}” kartında` : 'kartta'} ${now}`,
    discount: (percent: string) => `${percent} indirim`,
    noDiscount: 'indirim yok',
  },
  en: {
    date: (words, name) => `${name ? `The post ${name}` : 'The text'} says “${words}”`,
    price: (words, card, name) => `${name ? `The post ${name}` : 'The text'} says ${words}, ${card}`,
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
  { heldWords: words, priceNow, productName }: Held & Partial<Pick<Post, 'productName'>>,
  locale: Locale,
  isNamed = false,
): string {
  if (!words) return ''
  const texts = TEXTS[locale]
  const name = isNamed ? (productName ?? '') : ''
  if (!priceNow) return texts.date(words, name)
  const { priceTl, discountPercent, isOther } = priceNow
  const discount = discountPercent ? texts.discount(formatPercent(discountPercent, locale)) : texts.noDiscount
  const now = words.includes('%') || !priceTl ? discount : formatMoney(priceTl, locale)
  // In a list it has no "TL".
  const told = /^[\d.,]+$/.test(words) ? `${words} TL` : words
  return texts.price(told, texts.card(now, isOther ? priceNow.name : ''), name)
}
