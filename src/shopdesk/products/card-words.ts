/*
 * Holds the words for a card's facts and brand voices in both languages. A fact has a short label
 * first and then a longer text with an example, which brandVoice lacks.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { FactWords } from './CardFactFields.tsx'

/**
 * The keys are no words to translate: those under facts are the names in FACTS, and those under
 * voices the values in BRAND_VOICES, so kısa, samimi and resmi stay Turkish in the English part
 * too.
 */
export const CARD_WORDS = defineTexts<FactWords>({
  tr: {
    facts: {
      priceTl: ['Fiyat', 'Fiyat (TL), örn. 150'],
      discountPercent: ['İndirim', 'İndirim oranı (%), örn. 20'],
      stockCount: ['Stok', 'Stok adedi, örn. 15'],
      material: ['Materyal', 'Materyal, örn. %100 Pamuk'],
      color: ['Renk', 'Renk, örn. Lacivert, Bej'],
      useInstruction: ['Kullanım', 'Kullanım talimatı, örn. 30 derecede yıkayınız'],
      location: ['Konum', 'Konum bilgisi, örn. Kadıköy, İstanbul'],
      savedTags: ['Sabit Etiketler', 'Sabit etiketler, örn. #elisi #butik'],
      brandVoice: ['Marka Tonu'],
    },
    voices: { kısa: 'Kısa', samimi: 'Samimi', resmi: 'Resmi' },
  },
  en: {
    facts: {
      priceTl: ['Price', 'Price (TL), e.g. 150'],
      discountPercent: ['Discount', 'Discount rate (%), e.g. 20'],
      stockCount: ['Stock', 'Units in stock, e.g. 15'],
      material: ['Material', 'Material, e.g. 100% cotton'],
      color: ['Colour', 'Colour, e.g. navy, beige'],
      useInstruction: ['Care', 'Care instructions, e.g. wash at 30°C'],
      location: ['Location', 'Location, e.g. Kadıköy, İstanbul'],
      savedTags: ['Fixed hashtags', 'Fixed hashtags, e.g. #handmade #boutique'],
      brandVoice: ['Brand voice'],
    },
    voices: { kısa: 'Short', samimi: 'Friendly', resmi: 'Formal' },
  },
})
