import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CardFactFields, type FactWords } from '#shopdesk/products/CardFactFields.tsx'

const TEXTS = defineTexts({
  tr: {
    save: 'Ürün kartına kaydet.',
    unticked: 'İşaretlenmezse hiçbir ürün kartı kaydedilmez.',
    note: 'Kart adı ve fotoğrafı formdan alınır. Aşağıdaki alanlar anahtarlıdır (varsayılan: kapalı). Kapalı alanlar kaydedilmez.',
  },
  en: {
    save: 'Save to a product card.',
    unticked: 'If unticked, no product card is saved.',
    note: 'The card name and photo come from the form. Each field below has a switch (off by default). Fields that are off are not saved.',
  },
})

const WORDS = defineTexts<FactWords>({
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

export function CardBox() {
  const texts = useTexts(TEXTS)
  const words = useTexts(WORDS)
  const { saveCard, cardForm } = useDraft()
  return (
    <div>
      <Checkbox checked={saveCard} onChange={(on) => changeDraft({ saveCard: on })}>
        {texts.save} <span className="block text-smallest text-soft">{texts.unticked}</span>
      </Checkbox>
      {saveCard && (
        <>
          <p className="mb-1 text-smallest text-soft">{texts.note}</p>
          <CardFactFields
            form={cardForm}
            words={words}
            onChange={(form) => changeDraft({ cardForm: form })}
          />
        </>
      )}
    </div>
  )
}
