import type { ReactNode } from 'react'
import { Button, type ButtonProps } from './Button.tsx'
import { Spinner } from './status/Spinner.tsx'

interface WorkingButtonProps extends Omit<ButtonProps, 'asChild'> {
  working: boolean
  /** What it is doing, such as "Kaydediliyor…". Without it the label stays. */
  workingLabel?: ReactNode
}

/**
 * While it works it takes no press and sends no form. It is not `disabled`, which would throw the keyboard's
 * focus out, and it does not shrink: the resting label keeps its room unseen.
 */
export function WorkingButton({ working, workingLabel, children, ...rest }: WorkingButtonProps) {
  if (!working) return <Button {...rest}>{children}</Button>
  return (
    <Button {...rest} disabled={false} aria-busy aria-disabled onClick={(event) => event.preventDefault()}>
      <span className="grid *:col-start-1 *:row-start-1 *:flex *:items-center *:justify-center *:gap-2">
        <span aria-hidden className="invisible">
          {children}
        </span>
        <span>
          <Spinner />
          {workingLabel ?? children}
        </span>
      </span>
    </Button>
  )
}
