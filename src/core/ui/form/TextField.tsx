/*
 * Puts an `Input` under `Labelled`; `rest` is spread after `control`, so an attribute in both is
 * the caller's.
 */
import { Input, type InputProps } from './Input.tsx'
import { Labelled, type LabelledProps } from './Labelled.tsx'

export function TextField({ label, aside, hint, error, id, className, ...rest }: LabelledProps & InputProps) {
  return (
    <Labelled {...{ label, aside, hint, error, id, className }}>
      {(control) => <Input {...control} {...rest} />}
    </Labelled>
  )
}
