import type { ChangeEvent, Ref } from 'react'
import { useEarlyInput } from './use-early-input.ts'

export interface ValueProps {
  /** Told every change of the text, also what was typed before the script had come. */
  onValue?: (value: string) => void
}

interface FieldProps<Field> extends ValueProps {
  value?: unknown
  ref?: Ref<Field>
  onChange?: (event: ChangeEvent<Field, Field>) => void
}

/** Turns `onValue` into the attributes of an input, a text area or a select. */
export function useValueField<Field extends Element & { value: string }, Props>({
  onValue,
  onChange,
  ref,
  ...rest
}: Props & FieldProps<Field>) {
  const field = useEarlyInput<Field>(({ value }) => {
    if (value !== (rest.value ?? '')) onValue?.(value)
  }, ref)

  return {
    ...rest,
    ref: field,
    onChange(event: ChangeEvent<Field, Field>) {
      onChange?.(event)
      onValue?.(event.currentTarget.value)
    },
  }
}
