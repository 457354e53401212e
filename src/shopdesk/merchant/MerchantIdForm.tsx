/*
 * Edits the merchant id and sends it to the server, or shows it as plain text to whoever lacks the
 * manage right. The saved id is the starting value, and edits on top of it live under the name
 * 'merchant'.
 */
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useRight } from '#core/session/use-right.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import { useEdits } from '#core/typed/use-edits.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { MAX_MERCHANT_ID_LENGTH } from './merchant-feed.ts'
import { merchantIdMutation } from './queries.ts'

export function MerchantIdForm({ saved }: { saved: string }) {
  const form = useEdits('merchant', { id: saved })
  const { id } = form.values
  // Blanks alone do not count as an id: '   ' trims to '' and keeps the button disabled.
  const canSave = form.isChanged && id.trim() !== ''
  const save = useChange(merchantIdMutation(), {
    onDone(_answer, sent) {
      // Takes the id that was sent, as the field may hold something newer by the time the answer
      // comes.
      form.forget({ id: sent })
      toast.success("Kaydedildi. Feed adresini Merchant Center'a ekle.")
    },
    ...NOT_COMPLETED,
  })

  // This return stands below the other hooks, so React meets them in the same order whatever the
  // right is.
  if (useRight('manage') === 'no') {
    return <p>Merchant Center kimliği: {saved || 'işletme sahibi henüz girmedi.'}</p>
  }

  return (
    <form
      className="flex flex-wrap items-end gap-2 *:first:flex-[1_1_10rem]"
      onSubmit={(event) => {
        event.preventDefault()
        if (canSave) void save.send(id)
      }}
    >
      <TextField
        {...editedField(form, 'id', 'Merchant Center kimliği')}
        inputMode="numeric"
        autoComplete="off"
        placeholder="örn. 123456789"
        maxLength={MAX_MERCHANT_ID_LENGTH}
      />
      <WorkingButton type="submit" working={save.isPending} disabled={!canSave}>
        Kaydet
      </WorkingButton>
    </form>
  )
}
