/*
 * Offers the deletion of the account as a quiet button that opens a dialog. The deletion itself is
 * left to the dialog, whose code is loaded only when it is first needed.
 */
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'

const DeleteAccountDialog = lazyDialog(
  async () => (await import('./DeleteAccountDialog.tsx')).DeleteAccountDialog,
)

const TITLE = defineTexts({ tr: 'Hesabı sil', en: 'Delete account' })

export function DeleteAccountButton() {
  const title = useTexts(TITLE)
  // The dialog is mounted only while this is true, so closing it discards its state.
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
