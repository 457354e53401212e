import { useState } from 'react'

/** A form's values. Only what was typed is held, so a fresh record fills the other fields and takes nothing away. */
export function useEdits<Values extends Record<keyof Values, string>>(stored: Values) {
  const [edits, setEdits] = useState<Partial<Values>>({})
  const values = { ...stored, ...edits }
  return {
    values,
    edits,
    isChanged: (Object.keys(edits) as (keyof Values)[]).some(
      (name) => values[name].trim() !== stored[name].trim(),
    ),
    set: (name: keyof Values, text: string) => setEdits((before) => ({ ...before, [name]: text })),
    /** Whatever was typed while the call was on its way has not been saved. */
    forgetSaved: () => setEdits((now) => (now === edits ? {} : now)),
  }
}

export type Edits<Values extends Record<keyof Values, string>> = ReturnType<typeof useEdits<Values>>
