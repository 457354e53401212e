import { formatMoney } from '#locale/numbers.ts'
import { factsOf, type ProductCard } from '#shopdesk/products/product-card.ts'

// These words are Turkish in both languages.
const priceWords = (price: number) => formatMoney(price, 'tr')
const discountWords = (percent: number) => `%${percent} indirim`

export function factsLine(card: ProductCard): string {
  const { priceTl, discountPercent, brandVoice } = factsOf(card)
  const facts = [
    typeof priceTl === 'number' && priceWords(priceTl),
    discountPercent && discountWords(discountPercent),
    brandVoice && `Ton: ${brandVoice}`,
  ]
  return facts.filter(Boolean).join(' · ') || 'Standart kart'
}

/** What the writer is told of the product. A price of 0 is not worth telling. */
export function topicOf(card: ProductCard): string {
  const { priceTl, discountPercent, material, color, useInstruction } = factsOf(card)
  return [
    priceTl && priceWords(priceTl),
    discountPercent && discountWords(discountPercent),
    material,
    color,
    useInstruction,
  ]
    .filter(Boolean)
    .join(', ')
}
