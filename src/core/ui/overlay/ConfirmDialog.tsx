import { useState, type ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { Dialog, type DialogProps } from './Dialog.tsx'

const TEXTS = defineTexts({
  tr: { cancel: 'Vazgeç', confirm: 'Evet, devam et' },
  en: { cancel: 'Cancel', confirm: 'Yes, continue' },
})

export interface Question extends Pick<DialogProps, 'title' | 'description' | 'lang' | 'children'> {
  confirmLabel?: ReactNode
  cancelLabel?: ReactNode
  /** The answer deletes something: its button is red, and the focus starts on the other one. */
  destructive?: boolean
}

interface ConfirmDialogProps extends Question {
  workingLabel?: ReactNode
  /**
   * A promise is waited for. The question stays for another try when that resolves to `false`, and when it
   * rejects, in which case it tells the failure.
   */
  onConfirm: () => unknown
  /** Called after either answer. */
  onClose: () => void
}

export function ConfirmDialog({
  confirmLabel,
  cancelLabel,
  destructive,
  workingLabel,
  onConfirm,
  onClose,
  children,
  ...dialog
}: ConfirmDialogProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const [isWorking, setWorking] = useState(false)
  const [failure, setFailure] = useState<unknown>()

  async function confirm() {
    setFailure(undefined)
    try {
      const outcome = onConfirm()
      if (!(outcome instanceof Promise)) return onClose()
      setWorking(true)
      if ((await outcome) !== false) onClose()
    } catch (error) {
      setFailure(error)
    } finally {
      setWorking(false)
    }
  }

  return (
    <Dialog
      {...dialog}
      placement="center"
      // Once the answer is on its way, leaving would look like taking it back.
      onClose={() => !isWorking && onClose()}
      foot={
        <>
          <Button
            variant="outline"
            disabled={isWorking}
            data-autofocus={destructive || undefined}
            onClick={onClose}
          >
            {cancelLabel ?? <span lang={locale}>{texts.cancel}</span>}
          </Button>
          <WorkingButton
            variant={destructive ? 'destructive' : 'default'}
            data-confirm="yes"
            working={isWorking}
            workingLabel={workingLabel}
            onClick={confirm}
          >
            {confirmLabel ?? texts.confirm}
          </WorkingButton>
        </>
      }
    >
      {children}
      <FailureLine error={failure} />
    </Dialog>
  )
}
