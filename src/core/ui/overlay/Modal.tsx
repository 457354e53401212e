import { useLayoutEffect, useRef, type ComponentProps } from 'react'
import { createPortal } from 'react-dom'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { cx } from '#core/ui/cx.ts'
import { openModals } from './open-modals.ts'
import { useBackToClose } from './use-back-to-close.ts'

interface ModalProps extends Omit<ComponentProps<'dialog'>, 'open' | 'ref'> {
  /** "Back", Escape, or a press beside the content. Without it the modal stays. */
  onDismiss?: () => void
  /** A press beside the content may be a stray one, and is none. */
  ignoresGround?: boolean
  /** It stands for the whole page, so "back" leaves that. */
  isPage?: boolean
}

/**
 * The dimmed ground of every dialog, open for as long as it is mounted. The browser keeps the focus inside and
 * gives it back; an element marked `data-autofocus` gets it first, else a title that can take it.
 */
export function Modal(props: ModalProps) {
  return useHydrated() ? createPortal(<OpenModal {...props} />, document.body) : null
}

function OpenModal({ onDismiss, ignoresGround, isPage, className, ...rest }: ModalProps) {
  const ref = useRef<HTMLDialogElement>(null)
  // Selecting text and letting go outside the sheet is a click on the ground too, but no wish to leave.
  const pressedOnGround = useRef(false)
  useBackToClose(!isPage, onDismiss)

  useLayoutEffect(() => {
    const dialog = ref.current
    if (!dialog) return
    dialog.showModal()
    const first = dialog.querySelector<HTMLElement>('[data-autofocus]')
    const title = dialog.querySelector<HTMLElement>('h2[tabindex]')
    if (first) first.focus()
    else title?.focus()
    openModals.set([...openModals.get(), dialog])
    return () => {
      // Only a dialog that is closed while still in the page gives the focus back.
      dialog.close()
      openModals.set(openModals.get().filter((other) => other !== dialog))
    }
  }, [])

  return (
    // oxlint-disable-next-line jsx-a11y/click-events-have-key-events, jsx-a11y/no-noninteractive-element-interactions -- the key is Escape, which arrives as `cancel`
    <dialog
      {...rest}
      ref={ref}
      className={cx('ui-modal', className)}
      onPointerDown={(event) => {
        pressedOnGround.current = !ignoresGround && event.target === event.currentTarget
      }}
      onClick={(event) => {
        if (pressedOnGround.current && event.target === event.currentTarget) onDismiss?.()
      }}
      // React hands an event on to the form in which the dialog was opened, although it stands outside it.
      onSubmit={(event) => event.stopPropagation()}
      onCancel={(event) => {
        // A file picker and a dialog inside this one send the same event.
        if (event.target !== event.currentTarget) return
        event.preventDefault()
        onDismiss?.()
      }}
      onClose={({ currentTarget: dialog }) => {
        // A second Escape closes it without asking; whether it is open is the caller's to say.
        if (dialog.isConnected && !dialog.open) dialog.showModal()
      }}
    />
  )
}
