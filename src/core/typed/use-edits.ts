import { useIsMutating } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { useTyped } from './typed-store.ts'

const isSame = (one: unknown, other: unknown) =>
  one === other || (typeof one === 'object' && JSON.stringify(one) === JSON.stringify(other))

/** Blanks around a text are no change. */
const plain = (value: unknown) => (typeof value === 'string' ? value.trim() : value)

/**
 * A form over stored values. Only what was changed is held, so a fresh record fills the other fields and takes nothing
 * away. A save sends `edits`, never `values`. What comes back from an earlier visit is marked by the field's `aside`,
 * an `UnsavedMark`. Once saved: `forget(sent)`, in the change's `onDone`, which is told also when the person has left
 * meanwhile. Until the record has come, `isLoaded` is false: a field that was emptied would look taken back.
 */
export function useEdits<Values extends object>(formName: string, stored: Values, isLoaded = true) {
  const [held, setHeld] = useTyped<Partial<Values>>(formName, {})
  const [earlier] = useState(held)
  const isSaving = useIsMutating() > 0
  const names = Object.keys(held) as (keyof Values)[]
  const isUnsaved = (name: keyof Values) => name in held && !isSame(plain(held[name]), plain(stored[name]))

  /** Whatever was typed since stays. */
  function forget(saved: Partial<Values>): void {
    const hasChanged = ([name, value]: [string, unknown]) => !isSame(saved[name as keyof Values], value)
    setHeld((now) => Object.fromEntries(Object.entries(now).filter(hasChanged)) as Partial<Values>)
  }

  // What was taken back is no change, or it would undo a later one of somebody else. While a save is under way the
  // stored value is about to be another, and comes a moment after its end. Blanks count here, or nobody could type a
  // second word.
  const isTakenBack = isLoaded && names.some((name) => isSame(held[name], stored[name]))
  useEffect(() => {
    if (!isTakenBack || isSaving) return
    const timer = setTimeout(() => forget(stored))
    return () => clearTimeout(timer)
  })

  /** With the focus goes a blank that was left behind the stored text. */
  function leave(name: keyof Values): void {
    const { [name]: value } = held
    if (name in held && !isUnsaved(name) && value !== stored[name])
      forget({ [name]: value } as Partial<Values>)
  }

  return {
    values: { ...stored, ...held },
    edits: Object.fromEntries(names.filter(isUnsaved).map((name) => [name, held[name]])) as Partial<Values>,
    isChanged: names.some(isUnsaved),
    isFromEarlier: (name: keyof Values) => name in earlier && isUnsaved(name),
    set: <Name extends keyof Values>(name: Name, value: Values[Name]) =>
      setHeld((now) => ({ ...now, [name]: value })),
    leave,
    forget,
  }
}

export type Edits<Values extends object> = ReturnType<typeof useEdits<Values>>
