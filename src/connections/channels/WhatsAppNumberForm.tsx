/*
 * Saves the id of a WhatsApp Business number with its access key, for a first connection or to
 * change the key. Sending needs both values, and an answer clears both.
 */
import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { ChangeForm } from './ChangeForm.tsx'
import { ID_FIELD, KEY_FIELD } from './channels.ts'
import { whatsAppNumberMutation } from './queries.ts'

/**
 * `isReady` changes the wording only: a new key still has to be sent with the number id.
 */
export function WhatsAppNumberForm({ isReady }: { isReady: boolean }) {
  const [phoneNumberId, setPhoneNumberId, forget] = useTyped('whatsapp-number', '')
  // Not put in the typed store as the id is, so the key is gone when the form unmounts.
  const [token, setToken] = useState('')
  const saving = useChange(whatsAppNumberMutation(), {
    ...NOT_COMPLETED,
    // `ok` does not part success from failure here: both values are told as saved, and true adds
    // that the account was verified.
    onDone({ ok }, sent) {
      setToken('')
      forget(sent.phoneNumberId)
      toast.success(ok ? 'WhatsApp Business hesabı doğrulandı ve kaydedildi' : 'Kaydedildi')
    },
  })

  return (
    <ChangeForm
      button={isReady ? 'Anahtarı değiştir' : 'Bağla'}
      canSend={Boolean(phoneNumberId.trim() && token.trim())}
      working={saving.isPending}
      onSend={() => saving.send({ phoneNumberId, token, lang: 'tr' })}
    >
      <TextField
        {...ID_FIELD}
        label="Telefon numarası kimliği (Phone number ID)"
        inputMode="numeric"
        value={phoneNumberId}
        onValue={setPhoneNumberId}
      />
      <TextField
        {...KEY_FIELD}
        label={isReady ? 'Erişim anahtarı (değiştirmek için)' : 'Erişim anahtarı'}
        value={token}
        onValue={setToken}
      />
    </ChangeForm>
  )
}
