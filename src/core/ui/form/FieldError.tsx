import type { ReactNode } from 'react'
import { State } from '#core/ui/status/State.tsx'

interface FieldErrorProps {
  id?: string
  /** Not read aloud when it comes, because something else has told it. */
  isTold?: boolean
  children?: ReactNode
}

/** The sentence under a field that says what is wrong; nothing while there is none. */
export function FieldError({ id, isTold, children }: FieldErrorProps) {
  if (!children) return null
  return (
    <State id={id} role={isTold ? undefined : 'alert'} tone="failed" className="flex">
      <span className="min-w-0">{children}</span>
    </State>
  )
}
