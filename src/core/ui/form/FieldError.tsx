import type { ReactNode } from 'react'
import { State } from '#core/ui/status/State.tsx'

/** The sentence under a field that says what is wrong; nothing while there is none. */
export function FieldError({ id, children }: { id?: string; children?: ReactNode }) {
  if (!children) return null
  return (
    <State id={id} role="alert" tone="failed" className="flex items-baseline">
      <span className="min-w-0">{children}</span>
    </State>
  )
}
