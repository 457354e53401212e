import { useState, type ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button, type ButtonProps } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from './Dialog.tsx'

const TEXTS = defineTexts({
  tr: { body: 'Bu işlem geri alınamaz.', cancel: 'Vazgeç', confirm: 'Evet, devam et' },
  en: { body: "This can't be undone.", cancel: 'Cancel', confirm: 'Yes, continue' },
})

interface ConfirmButtonProps extends Omit<ButtonProps, 'onClick' | 'type'> {
  confirmTitle: ReactNode
  confirmBody?: ReactNode
  confirmLabel?: ReactNode
  onConfirm: () => unknown
  skipConfirm?: boolean
}

/** A button that asks before it does what cannot be undone. */
export function ConfirmButton({
  confirmTitle,
  confirmBody,
  confirmLabel,
  onConfirm,
  skipConfirm,
  ...button
}: ConfirmButtonProps) {
  const texts = useTexts(TEXTS)
  const [asking, setAsking] = useState(false)

  function confirm() {
    setAsking(false)
    onConfirm()
  }

  return (
    <>
      <Button {...button} type="button" onClick={skipConfirm ? confirm : () => setAsking(true)} />
      <Dialog open={asking} onOpenChange={setAsking}>
        <DialogContent className="max-w-sm">
          <DialogHeader>
            <DialogTitle>{confirmTitle}</DialogTitle>
            <DialogDescription>{confirmBody ?? texts.body}</DialogDescription>
          </DialogHeader>
          <DialogFooter>
            <Button variant="secondary" onClick={() => setAsking(false)}>
              {texts.cancel}
            </Button>
            <Button variant="destructive" data-confirm="yes" onClick={confirm}>
              {confirmLabel ?? texts.confirm}
            </Button>
          </DialogFooter>
        </DialogContent>
      </Dialog>
    </>
  )
}
