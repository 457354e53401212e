/*
 * Adds one person to the WhatsApp broadcast list, together with where and how they gave their
 * consent. The five values form one object in the typed store: `field` binds the text inputs and
 * the select to it, `set` merges a change into it, and the whole object is sent. A number, a
 * source and the ticked box are required; name and note may stay empty.
 */
import { ChangeForm } from '#connections/channels/ChangeForm.tsx'
import { ID_FIELD, MAX_CHANNEL_FIELD_LENGTH } from '#connections/channels/channels.ts'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { BROADCAST_CONSENT_SOURCES, type ContactInput, MAX_CONTACT_NOTE_LENGTH } from './broadcast.ts'
import { addContactMutation } from './queries.ts'

/**
 * The empty `source` matches the 'Seç' option, so the person has to choose one before the form can
 * be sent.
 */
const EMPTY: ContactInput = { phone: '', name: '', source: '', note: '', confirmed: false }

export function AddContactForm() {
  const [form, setForm, forget] = useTyped('whatsapp-contact', EMPTY)
  const adding = useChange(addContactMutation(), {
    ...NOT_COMPLETED,
    onDone(_answer, sent) {
      forget(sent)
      toast.success('Kişi izin kaydıyla eklendi')
    },
  })
  // Merges into the latest values rather than those of this render, so quick changes do not undo
  // each other: `set({ note: 'kasa' })` leaves the number and the tick alone.
  const set = (changes: Partial<ContactInput>) => setForm((before) => ({ ...before, ...changes }))
  // `confirmed` is left out because it is a boolean and these inputs carry text; the checkbox
  // calls `set` directly.
  const field = (name: Exclude<keyof ContactInput, 'confirmed'>) => ({
    value: form[name],
    onValue: (text: string) => set({ [name]: text }),
  })

  return (
    <ChangeForm
      button="Kişiyi ekle"
      canSend={Boolean(form.phone.trim() && form.source && form.confirmed)}
      working={adding.isPending}
      onSend={() => adding.send(form)}
    >
      <TextField {...ID_FIELD} label="Numara" type="tel" placeholder="05xx xxx xx xx" {...field('phone')} />
      <TextField
        label="Ad (isteğe bağlı)"
        autoComplete="off"
        maxLength={MAX_CHANNEL_FIELD_LENGTH}
        {...field('name')}
      />
      <SelectField label="İzin nereden alındı" {...field('source')}>
        <option value="">Seç</option>
        {Object.entries(BROADCAST_CONSENT_SOURCES).map(([source, label]) => (
          <option key={source} value={source}>
            {label}
          </option>
        ))}
      </SelectField>
      <TextField
        label="Not"
        placeholder="ör. 12 Ekim, kasada sözlü izin"
        maxLength={MAX_CONTACT_NOTE_LENGTH}
        {...field('note')}
      />
      <Checkbox checked={form.confirmed} onChange={(confirmed) => set({ confirmed })}>
        Bu kişi işletmemden WhatsApp mesajı almaya izin verdi.
      </Checkbox>
    </ChangeForm>
  )
}
