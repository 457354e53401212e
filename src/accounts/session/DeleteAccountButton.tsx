import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { endSessionAndGo } from '#core/session/sign-out.ts'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { DELETE_CONFIRM_WORD, isDeleteConfirmWord } from './confirm-word.ts'
import { deleteAccount } from './operations.ts'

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
  const [isDeleting, setDeleting] = useState(false)
  const [failure, setFailure] = useState<unknown>()
  const isConfirmed = isDeleteConfirmWord(typed)

  async function submit() {
    if (!isConfirmed || isDeleting) return
    setDeleting(true)
    setFailure(undefined)
    try {
      const { ok, error } = await deleteAccount({ data: { confirm: typed } })
      if (ok) return endSessionAndGo('/login?hesap=silindi')
      setFailure(error || texts.failed)
    } catch (error) {
      setFailure(isUnauthorized(error) ? error : texts.failed)
    }
    setDeleting(false)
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
