import { X } from 'lucide-react'
import { createContext, use, useId, type ComponentProps, type ReactNode } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { Modal } from './Modal.tsx'

interface DialogProps {
  open: boolean
  onOpenChange: (open: boolean) => void
  children: ReactNode
}

const DialogContext = createContext({ open: false, close: () => {}, titleId: '', descriptionId: '' })

export function Dialog({ open, onOpenChange, children }: DialogProps) {
  const titleId = useId()
  const descriptionId = useId()
  return (
    <DialogContext value={{ open, close: () => onOpenChange(false), titleId, descriptionId }}>
      {children}
    </DialogContext>
  )
}

interface DialogContentProps extends ComponentProps<'div'> {
  /** `bottom` is a sheet at a phone's lower edge (centred on wide screens), `side` a drawer on the right. */
  placement?: 'center' | 'bottom' | 'side'
  overlayClassName?: string
  closeClassName?: string
}

/** Mounted only while the dialog is open, so each opening starts afresh. */
export function DialogContent({
  placement = 'center',
  className,
  overlayClassName,
  closeClassName,
  ...rest
}: DialogContentProps) {
  const { open, close, titleId, descriptionId } = use(DialogContext)
  if (!open) return null
  return (
    <Modal
      onDismiss={close}
      aria-labelledby={titleId}
      aria-describedby={descriptionId}
      className={overlayClassName}
    >
      <div className="ui-dialog-frame" data-placement={placement}>
        <div className={cx('ui-dialog', className)} {...rest} />
        <Button variant="ghost" size="icon" className={cx('ui-dialog-close', closeClassName)} onClick={close}>
          <X />
          <span lang="tr" className="sr-only">
            Kapat
          </span>
        </Button>
      </div>
    </Modal>
  )
}

export function DialogHeader({ className, ...rest }: ComponentProps<'div'>) {
  return <div className={cx('ui-dialog-header', className)} {...rest} />
}

export function DialogTitle({ className, children, ...rest }: ComponentProps<'h2'>) {
  return (
    <h2 id={use(DialogContext).titleId} className={cx('ui-dialog-title', className)} {...rest}>
      {children}
    </h2>
  )
}

export function DialogDescription(props: ComponentProps<'p'>) {
  return <p id={use(DialogContext).descriptionId} {...props} />
}

export function DialogFooter({ className, ...rest }: ComponentProps<'div'>) {
  return <div className={cx('ui-dialog-footer', className)} {...rest} />
}
