import { UnsavedMark } from './UnsavedMark.tsx'
import type { Edits } from './use-edits.ts'

/** Everything that ties a text field to a form over stored values. */
export const editedField = <Values extends object, Name extends keyof Values>(
  form: Edits<Values>,
  name: Values[Name] extends string ? Name : never,
  label: string,
) => ({
  label,
  aside: <UnsavedMark form={form} name={name} label={label} />,
  value: form.values[name] as string,
  onValue: (typed: string) => form.set(name, typed as Values[Name]),
  onBlur: () => form.leave(name),
})
