/*
 * Takes a WABA ID and an optional app ID and saves both in one call. The typed text sits in the
 * typed store under `waba` and `waba-app` and is given up only when the save is answered. Stored
 * IDs appear as placeholders and are not sent, so a WABA ID has to be typed even to change the app
 * ID alone.
 */
import { ChangeForm } from '#connections/channels/ChangeForm.tsx'
import { ID_FIELD } from '#connections/channels/channels.ts'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import type { BusinessAccountInput } from './broadcast.ts'
import { businessAccountMutation } from './queries.ts'

export function BusinessAccountForm({ stored }: { stored: BusinessAccountInput }) {
  const [wabaId, setWabaId, forgetWabaId] = useTyped('waba', '')
  const [appId, setAppId, forgetAppId] = useTyped('waba-app', '')
  const saving = useChange(businessAccountMutation(), {
    ...NOT_COMPLETED,
    onDone({ subscribed, error }, sent) {
      // Both forget calls get the ID as it was sent, since the field may hold other text by the
      // time the answer comes.
      forgetWabaId(sent.wabaId)
      forgetAppId(sent.appId)
      // The account is saved in both cases. `subscribed` tells only whether delivery reports were
      // turned on, so its absence is a warning with the reason.
      if (subscribed) toast.success('Hesap kaydedildi; teslim bildirimleri açık.')
      else toast.warning(`Hesap kaydedildi ama teslim bildirimi açılamadı. ${error}`)
    },
  })

  return (
    <ChangeForm
      button="Kaydet"
      canSend={Boolean(wabaId.trim())}
      working={saving.isPending}
      onSend={() => saving.send({ wabaId, appId })}
    >
      <TextField
        {...ID_FIELD}
        label="WABA ID"
        inputMode="numeric"
        placeholder={stored.wabaId || '1234567890'}
        value={wabaId}
        onValue={setWabaId}
      />
      <TextField
        {...ID_FIELD}
        label="Meta uygulama kimliği (App ID, görselli şablon isteği için)"
        inputMode="numeric"
        placeholder={stored.appId || 'isteğe bağlı'}
        value={appId}
        onValue={setAppId}
      />
    </ChangeForm>
  )
}
