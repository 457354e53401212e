/*
 * Puts a `Textarea` under `Labelled`, which supplies the id and the ARIA attributes that point to
 * error and hint.
 */
import { Labelled, type LabelledProps } from './Labelled.tsx'
import { Textarea, type TextareaProps } from './Textarea.tsx'

export function TextareaField({
  label,
  aside,
  hint,
  error,
  id,
  className,
  ...rest
}: LabelledProps & TextareaProps) {
  return (
    <Labelled {...{ label, aside, hint, error, id, className }}>
      {(control) => <Textarea {...control} {...rest} />}
    </Labelled>
  )
}
