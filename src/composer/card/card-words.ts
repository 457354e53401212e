import { type Draft, typedFacts } from '#composer/draft/draft.ts'
import { plainLetters } from '#locale/letters.ts'
import { formatMoney } from '#locale/numbers.ts'
import { factsToSave } from '#shopdesk/products/card-form.ts'
import { factsOf, type FlaggedFacts, type ProductCard } from '#shopdesk/products/product-card.ts'
import { HAS_MONEY } from '#shopdesk/products/split-name.ts'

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

/** A price of 0 is not worth telling. */
function topicsOf(card: FlaggedFacts): string[] {
  const { priceTl, discountPercent, material, color, useInstruction } = factsOf(card)
  return [
    priceTl && priceWords(priceTl),
    discountPercent && discountWords(discountPercent),
    material,
    color,
    useInstruction,
  ].flatMap((topic) => topic || [])
}

/** What the writer is told of the product. */
export const topicOf = (card: FlaggedFacts) => topicsOf(card).join(', ')

/** The notes for the writer, with what was typed for the product's card alone. */
export function briefOf(draft: Draft): string {
  const { productName, topicBrief, saveCard, fromCard } = draft
  const typed = typedFacts(draft)
  if (!saveCard || Object.keys(typed).length === 0) return topicBrief
  // Or the post would tell the price that the card had.
  if (topicBrief === fromCard?.topicBrief) return topicOf(factsToSave({ ...fromCard.cardForm, ...typed }))
  const said = plainLetters(`${productName} ${topicBrief}`)
  // "Fiyat için DM" wants no price.
  const isPriced = HAS_MONEY.test(said) || /fiyat|price/.test(said)
  const isSaid = (topic: string) => (HAS_MONEY.test(topic) ? isPriced : said.includes(plainLetters(topic)))
  const unsaid = topicsOf(factsToSave(typed)).filter((topic) => !isSaid(topic))
  return [topicBrief, unsaid.join(', ')].filter(Boolean).join('\n')
}
