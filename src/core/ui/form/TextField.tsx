import { Input, type InputProps } from './Input.tsx'
import { Labelled, type LabelledProps } from './Labelled.tsx'

export function TextField({ label, hint, error, id, className, ...rest }: LabelledProps & InputProps) {
  return (
    <Labelled {...{ label, hint, error, id, className }}>
      {(control) => <Input {...control} {...rest} />}
    </Labelled>
  )
}
