import { type ComponentProps, useState } from 'react'
import { TextField } from '#core/ui/form/TextField.tsx'

/**
 * A date or time field has no value while a part of it is half typed, as after the 0 of "01". Setting one then
 * would wipe that digit, so it is left alone until it is whole again, or left.
 */
export function TimePartField({ value, onValue, ...field }: ComponentProps<typeof TextField>) {
  const [isHalfTyped, setHalfTyped] = useState(false)

  function take(typed: string) {
    setHalfTyped(!typed)
    onValue?.(typed)
  }

  return (
    <TextField
      {...field}
      value={isHalfTyped ? '' : value}
      onValue={take}
      onBlur={() => setHalfTyped(false)}
    />
  )
}
