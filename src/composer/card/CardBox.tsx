/*
 * Lets the user choose whether the post's product is also saved as a card, and with which facts.
 * Both the tick and the fields live in the draft, so this component keeps nothing itself.
 */
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CARD_WORDS } from '#shopdesk/products/card-words.ts'
import { CardFactFields } from '#shopdesk/products/CardFactFields.tsx'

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

export function CardBox() {
  const texts = useTexts(TEXTS)
  const words = useTexts(CARD_WORDS)
  // Unticking changes saveCard alone. The cardForm stays in the draft, so the fields come back
  // filled when the box is ticked again.
  const { saveCard, cardForm } = useDraft()
  // The facts are drawn only while the box is ticked, and each edit replaces the whole cardForm.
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
