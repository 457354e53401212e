import { X } from 'lucide-react'
import { createContext, use, useId, useState, type FormEvent, type ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { defineTexts } from '#core/config/locale.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useLocale } from '#locale/use-locale.ts'
import { DialogBody } from './DialogBody.tsx'
import { Modal } from './Modal.tsx'

export const CLOSE = defineTexts({ tr: 'Kapat', en: 'Close' })

const FootContext = createContext<HTMLElement | null>(null)

export interface DialogProps {
  title: ReactNode
  description?: ReactNode
  /** The buttons, the filled one last. They stay in view while the rest scrolls. */
  foot?: ReactNode
  /** The cross, Escape, or a press beside it. Without it only the dialog's own buttons lead out. */
  onClose?: () => void
  /** Makes the whole a form, so that a `submit` button in the foot and Enter in a field send it. */
  onSubmit?: (event: FormEvent<HTMLFormElement>) => unknown
  /** For a form that tells its fields' faults itself. */
  noValidate?: boolean
  /** A `sheet` lies at a phone's lower edge and is centred on wide screens; `side` is a drawer on the right. */
  placement?: 'sheet' | 'center' | 'side'
  /** Of the content, where it is not the reader's own. */
  lang?: string
  /** For its width, such as `md:max-w-xl`. */
  className?: string
  /** They stand under each other, evenly spaced. */
  children?: ReactNode
}

/**
 * Open for as long as it is mounted, so each opening starts afresh. The focus starts on the title, which raises
 * no keyboard on a phone, unless something inside is marked `data-autofocus`.
 */
export function Dialog({
  title,
  description,
  foot,
  onClose,
  onSubmit,
  noValidate,
  placement = 'sheet',
  lang,
  className,
  children,
}: DialogProps) {
  const { locale } = useLocale()
  const titleId = useId()
  const descriptionId = useId()
  const [footElement, setFootElement] = useState<HTMLElement | null>(null)
  const sheet = { className: cx('ui-dialog', className), 'data-placement': placement }

  function submit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault()
    onSubmit?.(event)
  }

  const content = (
    <>
      <div className="ui-dialog-head">
        <h2 id={titleId} tabIndex={-1} className="ui-dialog-title">
          <BreakableName isTitle>{title}</BreakableName>
        </h2>
        {onClose && (
          <Button variant="ghost" size="icon" className="-mr-3" onClick={onClose}>
            <X />
            <span lang={locale} className="sr-only">
              {CLOSE[locale]}
            </span>
          </Button>
        )}
      </div>
      <DialogBody>
        {description && <p id={descriptionId}>{description}</p>}
        <FootContext value={footElement}>{children}</FootContext>
      </DialogBody>
      <div ref={setFootElement} className="ui-dialog-foot">
        {foot}
      </div>
    </>
  )

  return (
    <Modal
      lang={lang}
      aria-labelledby={titleId}
      aria-describedby={description ? descriptionId : undefined}
      onDismiss={onClose}
    >
      {onSubmit ? (
        <form {...sheet} noValidate={noValidate} onSubmit={submit}>
          {content}
        </form>
      ) : (
        <div {...sheet}>{content}</div>
      )}
    </Modal>
  )
}

/** For a part inside a dialog, a late one mostly, that has the dialog's buttons: they go into its foot. */
export function DialogFoot({ children }: { children: ReactNode }) {
  const foot = use(FootContext)
  return foot && createPortal(children, foot)
}
