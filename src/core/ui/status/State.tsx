import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'

/** Still to come are `idle` (draft), `due` (planned), `ready` (under way) and `turn` (waits for the user). */
export type StateTone = 'done' | 'idle' | 'due' | 'ready' | 'turn' | 'warning' | 'failed'

interface StateProps extends ComponentProps<'span'> {
  tone: StateTone
  /** On its own ground, as it lies on a photo. */
  pill?: boolean
}

/** A state's sign with its word. */
export function State({ tone, pill, className, ...rest }: StateProps) {
  return (
    <span data-tone={tone} data-pill={pill || undefined} className={cx('ui-state', className)} {...rest} />
  )
}
