import { useId, type ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'
import { FieldError } from './FieldError.tsx'
import { Label } from './Label.tsx'

export interface LabelledProps {
  label: ReactNode
  /** Stands at the other end of the label's line: a `CharacterCounter`, or a small button. */
  aside?: ReactNode
  hint?: ReactNode
  error?: ReactNode
  id?: string
  /** For the whole: label, control and the lines under it. */
  className?: string
}

interface ControlAttributes {
  id: string
  'aria-invalid': true | undefined
  'aria-describedby': string | undefined
}

/** Any control with its name above it and its error and hint under it, tied together for screen readers. */
export function Labelled({
  label,
  aside,
  hint,
  error,
  id,
  className,
  children,
}: LabelledProps & { children: (control: ControlAttributes) => ReactNode }) {
  const ownId = useId()
  const controlId = id ?? ownId
  const errorId = error ? `${ownId}-error` : undefined
  const hintId = hint ? `${ownId}-hint` : undefined

  return (
    <div className={cx('flex min-w-0 flex-col gap-1.5', className)}>
      <div className="flex flex-wrap items-baseline justify-between gap-x-3">
        <Label htmlFor={controlId} className="min-w-0 grow">
          {label}
        </Label>
        {aside}
      </div>
      {children({
        id: controlId,
        'aria-invalid': error ? true : undefined,
        'aria-describedby': cx(errorId, hintId) || undefined,
      })}
      <FieldError id={errorId}>{error}</FieldError>
      {hint && (
        <p id={hintId} className="text-smallest text-soft">
          {hint}
        </p>
      )}
    </div>
  )
}
