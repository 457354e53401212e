/*
 * Lets a person save the post's product as a card, from a form filled with the post's own name,
 * place and hashtags. What is typed lies over those values and is stored under the post's id,
 * apart from them, so untouched fields keep following the post. Saving checks the name and photo,
 * asks maySendSample, then sends the facts. After a success the typed values are cleared and the
 * caller is told, unless somebody is still writing in the open dialog.
 */
import { useQuery } from '@tanstack/react-query'
import { isWriting } from '#core/browser/take-focus.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { maySendSample } from '#posts/sample-photo.ts'
import { type CardForm, factsToSave, firstFault } from '#shopdesk/products/card-form.ts'
import { isCardOf } from '#shopdesk/products/card-keys.ts'
import { CardFactFields, type FactWords } from '#shopdesk/products/CardFactFields.tsx'
import { CARD_NAME_MAX, type Fact } from '#shopdesk/products/product-card.ts'
import { productCardsQuery, saveCardMutation } from '#shopdesk/products/queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Ürün kartına kaydet',
    name: 'Ürün Adı *',
    namePlaceholder: 'Örnek: Hakiki Deri El Yapımı Cüzdan',
    preview: 'Önizleme',
    photo: 'Kayıtlı Fotoğraf',
    photoNote: 'Bu gönderinin görseli ürün kartı fotoğrafı olarak kullanılır.',
    cancel: 'Vazgeç',
    save: 'Kartı Kaydet',
    required: 'Ürün adı ve fotoğraf zorunludur.',
    saved: 'Ürün kartına kaydedildi',
  },
  en: {
    title: 'Save to product card',
    name: 'Product name *',
    namePlaceholder: 'e.g. Handmade genuine leather wallet',
    preview: 'Preview',
    photo: 'Saved photo',
    photoNote: "This post's image is used as the product card photo.",
    cancel: 'Cancel',
    save: 'Save card',
    required: 'Product name and photo are required.',
    saved: 'Saved as a product card',
  },
})

/**
 * The voice keys `samimi`, `kısa` and `resmi` are the same in both languages. Only their labels
 * are translated.
 */
const WORDS = defineTexts<FactWords>({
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

/**
 * Used twice: as the title given to the mutation, and as the fallback of the failure line in the
 * dialog's foot.
 */
const FAILED = 'Kart kaydedilemedi.'

/**
 * `onSaved` does not follow every successful save: it is left out while somebody writes on in the
 * open dialog. `onClose` leaves the typed values as they are.
 */
interface PostProductCardDialogProps {
  open: boolean
  onClose: () => void
  onSaved: () => void
}

export function PostProductCardDialog({ open, onClose, onSaved }: PostProductCardDialogProps) {
  const texts = useTexts(TEXTS)
  const words = useTexts(WORDS)
  const { post, own } = usePostDetail()
  // Only what was changed here is held; the rest follows the post.
  const [typedName, setTypedName] = useTyped<string | undefined>(`card-name-${post.id}`, undefined)
  // Holds whole entries by fact, and a fact that is missing here is taken from the post. Undefined
  // and an empty object both mean that nothing was changed.
  const [edits, setEdits] = useTyped<CardForm | undefined>(`card-${post.id}`, undefined)
  const cards = useQuery(productCardsQuery()).data
  // `quiet` follows `open` because the open dialog shows the error in its own foot, which is not
  // drawn once it is closed.
  const saving = useChange(saveCardMutation(), {
    title: FAILED,
    quiet: open,
    onDone() {
      toast.success(texts.saved)
      // Whoever writes on would take the later price for saved, too.
      if (open && isWriting()) return
      // Both are cleared together, so that the next opening starts from the post again and not
      // from what has been saved.
      setTypedName(undefined)
      setEdits(undefined)
      onSaved()
    },
  })
  // Stands below all the hooks, which must run in the same order whether the dialog is open or
  // not. The component stays mounted when closed, and the mutation with it.
  if (!open) return null

  // `??` lets an emptied field stay empty: a typed '' is kept, and only undefined falls back to
  // the post. With `||` the product name would jump back as soon as the last letter was deleted.
  const name = typedName ?? (post.productName || own.valueOf('title'))
  // Without the post's layout and words, which the card's next post gets anew.
  const photo = post.originalImage || post.processedImage
  // The tags and the place that the product's card has already stay, unless they are switched on here.
  const filledWith = (fact: 'location' | 'savedTags', text: string) => ({
    on: text.trim() !== '' && !!cards?.every((card) => !card[fact] || !isCardOf(name, card.name)),
    text,
  })
  // Both start switched off until the cards have loaded, since nobody can tell before that whether
  // the product has its own place or tags. With no cards at all, `every` is true and any text that
  // isn't blank is switched on. If a card of this name already has a location, the post's location
  // is filled in but switched off.
  const filled: CardForm = {
    location: filledWith('location', post.location),
    savedTags: filledWith('savedTags', own.valueOf('hashtags')),
  }
  // The edits come last, so a changed entry replaces the filled one as a whole, its switch and its
  // text together.
  const form = { ...filled, ...edits }

  // Takes the whole form back from the fields and stores just what differs from the post's values.
  function change(changed: CardForm) {
    // Compares by identity, not by content. An untouched location is still the very object from
    // `filled` and is dropped, so it goes on following the post, while a new object counts as an
    // edit even if its text is the same. Facts that `filled` lacks are kept as soon as they have
    // an entry.
    const isEdit = ([fact, entry]: [string, unknown]) => entry !== filled[fact as Fact]
    setEdits(Object.fromEntries(Object.entries(changed).filter(isEdit)))
  }

  // The name goes out trimmed, so one of spaces alone counts as missing. Nothing is sent unless
  // maySendSample agrees.
  async function save() {
    if (!name.trim() || !photo) toast.error(texts.required)
    else if (await maySendSample(post)) await saving.send({ name: name.trim(), photo, ...factsToSave(form) })
  }

  // A blank name or a faulty fact disables the submit button, but a missing photo does not: that
  // is told by the message in `save`.
  return (
    <Dialog
      title={texts.title}
      description={
        <span lang="tr">
          İsim ve bir fotoğraf zorunludur. Diğer tüm alanlar isteğe bağlıdır; kapalı veya boş alanlar karta
          kaydedilmez.
        </span>
      }
      onClose={onClose}
      onSubmit={save}
      foot={
        <>
          {saving.error && (
            <p>
              <FailureLine error={saving.error} fallback={FAILED} />
            </p>
          )}
          <Button variant="outline" onClick={onClose}>
            {texts.cancel}
          </Button>
          <WorkingButton
            type="submit"
            working={saving.isPending}
            disabled={!name.trim() || !!firstFault(form)}
          >
            {texts.save}
          </WorkingButton>
        </>
      }
    >
      <TextField
        required
        label={texts.name}
        placeholder={texts.namePlaceholder}
        maxLength={CARD_NAME_MAX}
        autoComplete="off"
        value={name}
        onValue={setTypedName}
      />
      <div className="flex items-center gap-3">
        {photo && (
          <img src={photo} alt={texts.preview} className="size-[56px] flex-none rounded-[6px] object-cover" />
        )}
        <p className="min-w-0 text-smallest text-soft">
          <strong className="block text-small font-semibold text-ink">{texts.photo}</strong>
          {texts.photoNote}
        </p>
      </div>
      <CardFactFields form={form} words={words} onChange={change} />
    </Dialog>
  )
}
