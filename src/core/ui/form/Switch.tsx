/*
 * Draws on/off switches that keep no state: a click passes the opposite of the current value to
 * `onChange`, and the caller must render again with it.
 */
import type { ComponentProps } from 'react'

interface SwitchProps {
  label: string
  onChange: (on: boolean) => unknown
  disabled?: boolean
}

export function Switch({ on, label, onChange, disabled }: SwitchProps & { on: boolean }) {
  return <Track aria-checked={on} aria-label={label} disabled={disabled} onClick={() => onChange(!on)} />
}

export function ShellSwitch({
  checked,
  label,
  onChange,
  disabled,
  testId,
}: SwitchProps & { checked: boolean; testId?: string }) {
  return (
    <Track
      aria-checked={checked}
      aria-label={label}
      disabled={disabled}
      data-testid={testId}
      className="switch disabled:opacity-60"
      onClick={() => onChange(!checked)}
    />
  )
}

/**
 * `rest` comes after `className`, so a caller's class replaces `switch` entirely; that is why
 * `ShellSwitch` names it again.
 */
function Track({ 'aria-checked': checked, ...rest }: ComponentProps<'button'>) {
  return <button type="button" role="switch" aria-checked={checked} className="switch" {...rest} />
}
