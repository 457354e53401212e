/*
 * Joins a `Select` to its label, hint and error; `className` goes to the whole, not to the select.
 */
import { Labelled, type LabelledProps } from './Labelled.tsx'
import { Select, type SelectProps } from './Select.tsx'

export function SelectField({
  label,
  aside,
  hint,
  error,
  id,
  className,
  ...rest
}: LabelledProps & SelectProps) {
  return (
    <Labelled {...{ label, aside, hint, error, id, className }}>
      {(control) => <Select {...control} {...rest} />}
    </Labelled>
  )
}
