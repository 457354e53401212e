/*
 * Edits the facts of one card in a dialog. What the user types is kept as edits under a key made
 * from the card's id, apart from the stored card, and the fields show `form.values`. Saving sends
 * only the facts that differ from the stored ones. The edits are forgotten once a save is done or
 * on Cancel, while closing through the dialog's own `onClose` leaves them.
 */
import { useRef } from 'react'
import { isWriting } from '#core/browser/take-focus.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { useEdits } from '#core/typed/use-edits.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { type CardForm, cardFormOf, changedFacts, firstFault } from './card-form.ts'
import { CARD_WORDS } from './card-words.ts'
import { CardFactFields } from './CardFactFields.tsx'
import { CardThumbnail } from './CardThumbnail.tsx'
import { DayDiscountsLine } from './DayDiscountsLine.tsx'
import { cardLabel, FACTS, type ProductCard } from './product-card.ts'
import { changeCardMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Stok ve ürün bilgileri',
    cancel: 'Vazgeç',
    save: 'Kartı Kaydet',
    saved: (name: string) => `${name} kaydedildi.`,
    oldPlan: 'Planlı gönderisinde eski fiyat yazıyor. Saatine kadar düzelt.',
    failed: 'Kart kaydedilemedi.',
  },
  en: {
    title: 'Stock and product details',
    cancel: 'Cancel',
    save: 'Save card',
    saved: (name: string) => `${name} saved.`,
    oldPlan: 'A planned post tells the old price. Correct it by its time.',
    failed: 'The card could not be saved.',
  },
})

export function EditCardDialog({ card, onClose }: { card: ProductCard; onClose: () => void }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // Worked out from the card in each render, so after a refetch the typed values are compared with
  // the newest stored ones.
  const stored = cardFormOf(card, locale)
  const form = useEdits<CardForm>(`card-of-${card.id}`, stored)
  // The edits that went out with the last save. The user can type on while the request runs, so
  // `onDone` forgets these and not whatever `form.edits` holds by then; otherwise the newer typing
  // would be lost unsaved.
  const sent = useRef(form.edits)
  const saving = useChange(changeCardMutation(), {
    inForm: texts.failed,
    onDone({ hasOldPlan }) {
      form.forget(sent.current)
      toast.success(texts.saved(cardLabel(card)), { description: hasOldPlan && texts.oldPlan })
    },
  })

  function change(next: CardForm) {
    // CardFactFields hands over a complete form in which one entry is a new object. Setting just
    // the entries whose reference differs keeps untouched facts from becoming edits.
    for (const fact of FACTS) if (next[fact] !== form.values[fact]) form.set(fact, next[fact])
  }

  function save() {
    // Has to be noted before the request is sent, because `onDone` reads it.
    sent.current = form.edits
    // Whoever writes on would take the later price for saved, too.
    void saving.send({ card, facts: changedFacts(stored, form.values) }, () => isWriting() || onClose())
  }

  /** A stock that was not to be saved must not go along with the next price. */
  function cancel() {
    form.forget(form.edits)
    onClose()
  }

  return (
    <Dialog
      title={texts.title}
      onClose={onClose}
      onSubmit={save}
      foot={
        <>
          <FailureLine error={saving.error} fallback={texts.failed} />
          <Button variant="outline" onClick={cancel}>
            {texts.cancel}
          </Button>
          <WorkingButton type="submit" working={saving.isPending} disabled={!!firstFault(form.values)}>
            {texts.save}
          </WorkingButton>
        </>
      }
    >
      <div className="flex items-center gap-3">
        <CardThumbnail photo={card.thumbnail || card.photo} />
        <p translate="no" className="min-w-0 text-name wrap-anywhere">
          <BreakableName>{cardLabel(card)}</BreakableName>
        </p>
      </div>
      <CardFactFields
        form={form.values}
        words={CARD_WORDS[locale]}
        onChange={change}
        aside={(fact, label) => (
          <>
            <UnsavedMark form={form} name={fact} label={label} />
            {fact === 'discountPercent' && <DayDiscountsLine card={card} />}
          </>
        )}
      />
    </Dialog>
  )
}
