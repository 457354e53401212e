/*
 * Puts a question between a press and its effect: the press raises a flag that mounts a
 * `ConfirmDialog`, whose yes runs `onConfirm`. The dialog lowers the flag through `onClose`, and
 * leaves it up while the work is under way or has failed.
 */
import { useState, type ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button, type ButtonProps } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { ConfirmDialog } from './ConfirmDialog.tsx'

const FOR_GOOD = defineTexts({ tr: 'Bu işlem geri alınamaz.', en: "This can't be undone." })

interface ConfirmButtonProps extends Omit<ButtonProps, 'onClick' | 'type'> {
  confirmTitle: ReactNode
  /**
   * Without it, or with `null`, the dialog says `FOR_GOOD` in the reader's locale.
   */
  confirmBody?: ReactNode
  confirmLabel?: ReactNode
  /** The question waits for a promise, as `ConfirmDialog` describes. */
  onConfirm: () => unknown
  /**
   * A press then calls `onConfirm` directly, and no dialog waits for its promise.
   */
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
  const { locale } = useLocale()
  const [asking, setAsking] = useState(false)

  return (
    <>
      <Button {...button} type="button" onClick={() => (skipConfirm ? onConfirm() : setAsking(true))} />
      {asking && (
        <ConfirmDialog
          destructive
          title={confirmTitle}
          description={confirmBody ?? <span lang={locale}>{FOR_GOOD[locale]}</span>}
          confirmLabel={confirmLabel}
          onConfirm={onConfirm}
          onClose={() => setAsking(false)}
        />
      )}
    </>
  )
}
