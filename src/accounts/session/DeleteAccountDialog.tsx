/*
 * Asks the person to type a confirmation word, sends the account deletion, and leads to the login
 * page once the account is gone. What is typed lives in local state and goes through
 * `isDeleteConfirmWord`, which gates both the button and `submit`. The request comes back as one
 * of three states: deleted ends the session and leaves, kept shows why, and unknown says that the
 * account may be gone. The last answer is handed to the next attempt, because `requestDeletion`
 * reads the same failure differently after an unknown one.
 */
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { endSessionAndGo } from '#core/session/sign-out.ts'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { DELETE_CONFIRM_WORD, isDeleteConfirmWord } from './confirm-word.ts'
import { type Deletion, requestDeletion } from './delete-account.ts'

const FIELD_ID = 'delete-account-confirm'
/**
 * Joins the input with its failure line for screen readers. The input refers to it only while
 * there is a failure to read.
 */
const ERROR_ID = 'delete-account-error'

/**
 * Both languages need the same shape, since the dialog picks `member` or `owner` and then reads
 * `goes` and `notes`. The sentence around the confirmation word is split in two because Turkish
 * has its verb after the word and English before it; the word itself is the same in both.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Hesabı sil',
    owner: {
      goes: 'Pelora ve Ardena hesabın birlikte, kalıcı olarak silinir: gönderiler, fotoğraflar, siparişler, müşteriler, ürün kartları, herkese açık sayfan, ekibin ve ayarlar. Bağlı sosyal hesap izinleri geri alınır. Bu işlem geri alınamaz.',
      notes: [
        'Fotoğraflar “Verilerimi indir” dosyasında yok; saklamak istediklerini gönderilerinin sayfasından indir.',
        'Herkese açık sayfan varsa adı bir yıl başkasına verilmez. Aynı e-posta adresini yeniden doğrularsan hemen geri alabilirsin.',
      ],
    },
    member: {
      goes: 'Pelora ve Ardena hesabın, kendi dükkânınla birlikte kalıcı olarak silinir. Ekip için hazırladıkların ekipte kalır. Bu işlem geri alınamaz.',
      notes: ['Kendi dükkânından saklamak istediğin fotoğraflar varsa önce ekipten ayrıl ve onları indir.'],
    },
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
    owner: {
      goes: 'Your Pelora and Ardena account is deleted as one, for good: posts, photos, orders, customers, product cards, your public page, your team and settings. Social account access is revoked. This cannot be undone.',
      notes: [
        'The file of “Download my data” holds no photos; download those you want to keep from their posts’ pages.',
        'If you have a public page, nobody else gets its name for a year. Confirm the same email address again, and you can take it back at once.',
      ],
    },
    member: {
      goes: 'Your Pelora and Ardena account is deleted for good, together with your own shop. What you made for the team stays with the team. This cannot be undone.',
      notes: ['If you want to keep photos of your own shop, leave the team first and download them.'],
    },
    beforeWord: 'To confirm, type ',
    afterWord: '.',
    submit: 'Delete account for good',
    deleting: 'Deleting…',
    cancel: 'Cancel',
    failed: 'The account could not be deleted. Try again a little later.',
    unknown: 'No answer came; your account may have been deleted. Check your internet and try again.',
  },
})

export function DeleteAccountDialog({ onClose }: { onClose: () => void }) {
  const texts = useTexts(TEXTS)
  // Only a clear 'no' picks the member's texts. Any other verdict shows the owner's, which name
  // the larger loss.
  const { goes, notes } = useRight('manage') === 'no' ? texts.member : texts.owner
  const [typed, setTyped] = useState('')
  // The word is taken from the current render, and the earlier answer comes as the argument of
  // `send`. `requestDeletion` turns a failed call into a state instead of throwing, so a finished
  // change does not mean a deleted account: `onDone` has to look for 'deleted' before it ends the
  // session.
  const deleting = useChange(
    { mutationFn: (earlier?: Deletion) => requestDeletion(typed, earlier) },
    { onDone: ({ state }) => state === 'deleted' && endSessionAndGo('/login?hesap=silindi') },
  )
  const outcome = deleting.answer
  // It stays at work until the next page is there.
  const isDeleting = deleting.isPending || outcome?.state === 'deleted'
  const isConfirmed = isDeleteConfirmWord(typed)
  // A kept account shows the reason that came with it, or the general text where there is none.
  // With no answer yet, or after a deletion, this is false, and the input then has no description.
  const failure =
    outcome?.state === 'kept' ? outcome.reason || texts.failed : outcome?.state === 'unknown' && texts.unknown

  // The condition of the button is checked again here, since the dialog's form calls this and not
  // the button. After an unknown answer, `outcome` is `{ state: 'unknown' }`; if the next attempt
  // is then refused as unauthorized, `requestDeletion` takes that as proof that the first one went
  // through. Without the argument the same refusal would read as a kept account.
  function submit() {
    if (isConfirmed && !isDeleting) void deleting.send(outcome)
  }

  // While the deletion runs, closing does nothing and both the cancel button and the field are
  // disabled, so the dialog is still there to tell what came of it.
  return (
    <Dialog
      title={texts.title}
      description={goes}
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
      {notes.map((note) => (
        <p key={note} className="text-small text-soft">
          {note}
        </p>
      ))}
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
