import { useEffect, useEffectEvent, useState } from 'react'
import { useTyped } from './typed-store.ts'

/** Blanks around a text are no change. */
const plain = (value: unknown) => (typeof value === 'string' ? value.trim() : JSON.stringify(value))

/**
 * A form over stored values. Only what was changed is held, so a fresh record fills the other fields and takes nothing
 * away. What comes back from an earlier visit is marked by the field's `aside`, an `UnsavedMark`. Once saved:
 * `forget(sent)`, in the change's `onDone`, which is told also when the person has left meanwhile.
 */
export function useEdits<Values extends object>(formName: string, stored: Values) {
  const [edits, setEdits] = useTyped<Partial<Values>>(formName, {})
  const [earlier] = useState(edits)
  const isUnsaved = (name: keyof Values) => name in edits && plain(edits[name]) !== plain(stored[name])

  /** Whatever was typed since stays. */
  function forget(saved: Partial<Values>): void {
    const hasChanged = ([name, value]: [string, unknown]) => saved[name as keyof Values] !== value
    setEdits((now) => Object.fromEntries(Object.entries(now).filter(hasChanged)) as Partial<Values>)
  }

  // A page that was left while it saved could not hear the answer.
  const forgetStored = useEffectEvent(() => forget(stored))
  useEffect(() => forgetStored(), [])

  return {
    values: { ...stored, ...edits },
    edits,
    isChanged: (Object.keys(edits) as (keyof Values)[]).some(isUnsaved),
    isFromEarlier: (name: keyof Values) => name in earlier && isUnsaved(name),
    set: <Name extends keyof Values>(name: Name, value: Values[Name]) =>
      setEdits((now) => ({ ...now, [name]: value })),
    forget,
  }
}

export type Edits<Values extends object> = ReturnType<typeof useEdits<Values>>
