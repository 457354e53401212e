import { defineTexts } from '#core/config/locale.ts'
import type { FactWords } from './CardFactFields.tsx'

/** For the forms that save a card by itself. */
export const CARD_WORDS = defineTexts<FactWords>({
  tr: {
    facts: {
      priceTl: ['Fiyat belirt', 'Fiyat (TL)'],
      discountPercent: ['İndirim oranı belirt', 'İndirim yüzdesi (%)'],
      stockCount: ['Stok adedi belirt', 'Stok adedi'],
      material: ['Malzeme belirt', 'Ör. 100% Pamuk, Hakiki Deri, Masif Ahşap'],
      color: ['Renk belirt', 'Ör. Taba, Gece Mavisi, Mat Siyah'],
      useInstruction: ['Kullanım talimatı belirt', 'Ör. Elde 30 derecede yıkayınız'],
      location: ['Konum belirt', 'Ör. Kadıköy Moda, İzmir Alsancak'],
      savedTags: ['Sabit etiketler belirt', 'Ör. #elyapimi #tasarim #butik'],
      brandVoice: ['Marka dili (ton) belirt'],
    },
    voices: { samimi: 'Samimi & Sıcak', kısa: 'Kısa & Öz', resmi: 'Resmi & Kurumsal' },
  },
  en: {
    facts: {
      priceTl: ['Fiyat belirt', 'Fiyat (TL)'],
      discountPercent: ['Add a discount rate', 'Discount percentage (%)'],
      stockCount: ['Stok adedi belirt', 'Stok adedi'],
      material: ['Malzeme belirt', 'e.g. 100% cotton, genuine leather, solid wood'],
      color: ['Renk belirt', 'e.g. Tan, midnight blue, matte black'],
      useInstruction: ['Add care or use instructions', 'e.g. Hand wash at 30°C'],
      location: ['Konum belirt', 'e.g. Kadıköy Moda, İzmir Alsancak'],
      savedTags: ['Sabit etiketler belirt', 'e.g. #handmade #design #boutique'],
      brandVoice: ['Marka dili (ton) belirt'],
    },
    voices: { samimi: 'Friendly & warm', kısa: 'Short & to the point', resmi: 'Formal & corporate' },
  },
})
