import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { endSessionAndGo } from '#core/session/sign-out.ts'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { DELETE_CONFIRM_WORD, isDeleteConfirmWord } from './confirm-word.ts'
import { type Deletion, requestDeletion } from './delete-account.ts'

const FIELD_ID = 'delete-account-confirm'
const ERROR_ID = 'delete-account-error'

const TEXTS = defineTexts({
  tr: {
    title: 'Hesabı sil',
    warning:
      'Hesabın ve verilerin kalıcı olarak silinir: gönderiler, görseller, bağlı hesaplar ve ayarlar. Bağlı sosyal hesap izinleri geri alınır. Bu işlem geri alınamaz.',
    beforeWord: 'Onaylamak için ',
    afterWord: ' yaz.',
    submit: 'Hesabı kalıcı olarak sil',
    deleting: 'Siliniyor…',
    cancel: 'Vazgeç',
    failed: 'Hesap silinemedi. Biraz sonra tekrar dene.',
    unknown: 'Yanıt gelmedi; hesabın silinmiş olabilir. İnternetini kontrol edip yeniden dene.',
  },
  en: {
    title: 'Delete account',
    warning:
      'Your account and data are deleted for good: posts, images, linked accounts and settings. Social account access is revoked. This cannot be undone.',
    beforeWord: 'To confirm, type ',
    afterWord: '.',
    submit: 'Delete account for good',
    deleting: 'Deleting…',
    cancel: 'Cancel',
    failed: 'The account could not be deleted. Try again a little later.',
    unknown: 'No answer came; your account may have been deleted. Check your internet and try again.',
  },
})

export function DeleteAccountButton() {
  const { title } = useTexts(TEXTS)
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Button variant="ghost" className="w-full" onClick={() => setOpen(true)}>
        {title}
      </Button>
      {isOpen && <DeleteAccountDialog onClose={() => setOpen(false)} />}
    </>
  )
}

function DeleteAccountDialog({ onClose }: { onClose: () => void }) {
  const texts = useTexts(TEXTS)
  const [typed, setTyped] = useState('')
  const deleting = useChange(
    { mutationFn: (earlier?: Deletion) => requestDeletion(typed, earlier) },
    { onDone: ({ state }) => state === 'deleted' && endSessionAndGo('/login?hesap=silindi') },
  )
  const outcome = deleting.answer
  // It stays at work until the next page is there.
  const isDeleting = deleting.isPending || outcome?.state === 'deleted'
  const isConfirmed = isDeleteConfirmWord(typed)
  const failure =
    outcome?.state === 'kept' ? outcome.reason || texts.failed : outcome?.state === 'unknown' && texts.unknown

  function submit() {
    if (isConfirmed && !isDeleting) void deleting.send(outcome)
  }

  return (
    <Dialog
      title={texts.title}
      description={texts.warning}
      onClose={() => !isDeleting && onClose()}
      onSubmit={submit}
      foot={
        <>
          <Button variant="outline" disabled={isDeleting} onClick={onClose}>
            {texts.cancel}
          </Button>
          <WorkingButton
            type="submit"
            variant="destructive"
            disabled={!isConfirmed}
            working={isDeleting}
            workingLabel={texts.deleting}
          >
            {texts.submit}
          </WorkingButton>
        </>
      }
    >
      <div className="grid grid-cols-1 gap-1.5">
        <label htmlFor={FIELD_ID}>
          {texts.beforeWord}
          <b lang="tr">{DELETE_CONFIRM_WORD}</b>
          {texts.afterWord}
        </label>
        <Input
          id={FIELD_ID}
          autoComplete="off"
          autoCapitalize="characters"
          spellCheck={false}
          disabled={isDeleting}
          aria-describedby={failure ? ERROR_ID : undefined}
          value={typed}
          onValue={setTyped}
        />
        <FailureLine id={ERROR_ID} error={failure} fallback={texts.failed} />
      </div>
    </Dialog>
  )
}
