import type { ComponentProps } from 'react'
import { TextField } from '#core/ui/form/TextField.tsx'

const DIGITS = 6

type AppCodeFieldProps = ComponentProps<typeof TextField> & { onValue: (code: string) => void }

/** Cuts the text itself: `maxLength` would take the last digit off a pasted "123 456". */
export function AppCodeField({ onValue, ...rest }: AppCodeFieldProps) {
  return (
    <TextField
      name="code"
      inputMode="numeric"
      autoComplete="one-time-code"
      required
      onValue={(typed) => onValue(typed.replace(/\s/g, '').slice(0, DIGITS))}
      {...rest}
    />
  )
}
