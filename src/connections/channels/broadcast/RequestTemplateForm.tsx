/*
 * Asks Meta for a new message template with the chosen post's image as the example. Each edit of
 * the name passes through `lowerCase` before it is stored, so the field, the store and the request
 * hold the same lowered text. It can be sent only with a name, a post and a saved account.
 */
import { ChangeForm } from '#connections/channels/ChangeForm.tsx'
import { ID_FIELD } from '#connections/channels/channels.ts'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { requestTemplateMutation } from './queries.ts'

const WHAT_META_GETS =
  'Seçili paylaşımın görseli örnek olarak Meta\'ya gider. Metin: "Yeni paylaşımımız: [açıklama] … DUR yaz." Meta inceler; onaylanınca listede "Onaylı" görünür.'

/** Not by Turkish rules: Meta takes neither "ı" nor the dot that "İ" leaves behind. */
const lowerCase = (text: string) => text.replaceAll('İ', 'i').toLowerCase()

export function RequestTemplateForm({ postId, hasAccount }: { postId: string; hasAccount: boolean }) {
  // Typing `YENİ_URUN` stores `yeni_urun`: the "İ" is replaced first, then the rest is lowered.
  const [name, setName, forget] = useTyped('whatsapp-template', '')
  const requesting = useChange(requestTemplateMutation(), {
    ...NOT_COMPLETED,
    // An answer means that Meta has the request, not that it approved it, so the status is shown
    // as it came.
    onDone({ status }, sent) {
      forget(sent.name)
      toast.success(`Şablon Meta'ya gönderildi. Durum: ${status}`)
    },
  })

  return (
    <ChangeForm
      button="Şablon iste"
      canSend={Boolean(name.trim() && postId && hasAccount)}
      working={requesting.isPending}
      onSend={() => requesting.send({ name, postId })}
    >
      <TextField
        {...ID_FIELD}
        label="Yeni şablon iste (ad: küçük harf, rakam, _)"
        placeholder="yeni_urun"
        hint={WHAT_META_GETS}
        value={name}
        onValue={(text) => setName(lowerCase(text))}
      />
    </ChangeForm>
  )
}
