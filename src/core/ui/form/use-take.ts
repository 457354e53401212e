import { type ComponentProps, type KeyboardEvent, useRef, useState } from 'react'

/**
 * A list tells each option that a key goes through as if it were chosen, and some browsers even the one at which it was
 * left. Only Enter takes one here. Mouse and finger choose as ever.
 */
export function useTake(value: ComponentProps<'select'>['value'], onTake?: (value: string) => void) {
  const [marked, setMarked] = useState<string>()
  const isByKey = useRef(false)
  const isLeft = useRef(false)

  return {
    isMarking: marked !== undefined,
    value: marked ?? value,
    onValue(chosen: string) {
      if (!isByKey.current) onTake?.(chosen)
      else if (!isLeft.current) setMarked(chosen)
    },
    onKeyDown(event: KeyboardEvent) {
      isByKey.current = true
      if (event.key !== 'Enter' || marked === undefined) return
      // A form would be sent with it.
      event.preventDefault()
      setMarked(undefined)
      if (marked !== value) onTake?.(marked)
    },
    onPointerDown() {
      isByKey.current = false
      // Else the marked one could not be chosen, as it would be no change.
      setMarked(undefined)
    },
    onFocus: () => void (isLeft.current = false),
    onBlur() {
      isLeft.current = true
      setMarked(undefined)
    },
  }
}
