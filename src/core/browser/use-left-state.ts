import { useRouter } from '@tanstack/react-router'
import { type Dispatch, type SetStateAction, useLayoutEffect, useState } from 'react'
import { onNextPerson } from '#core/session/session.ts'

/** By the history entry of the page that was left, and the state's name. */
const left = new Map<string, unknown>()
onNextPerson(() => left.clear())

/**
 * What a screen shows of its data, such as a filter or a month. "Back" finds it as it was left; a link to the same
 * screen begins anew.
 */
export function useLeftState<T>(name: string, initial: T): [T, Dispatch<SetStateAction<T>>] {
  const router = useRouter()
  const [state, setState] = useState(() => {
    const place = `${router.history.location.state.__TSR_key} ${name}`
    return left.has(place) ? (left.get(place) as T) : initial
  })

  useLayoutEffect(
    () =>
      router.subscribe('onBeforeNavigate', ({ fromLocation, pathChanged }) => {
        if (pathChanged) left.set(`${fromLocation?.state.__TSR_key} ${name}`, state)
      }),
    [router, name, state],
  )

  return [state, setState]
}
