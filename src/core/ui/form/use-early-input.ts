import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, type Ref, type RefObject } from 'react'
import { useHydrated } from '#core/browser/use-hydrated.ts'

/**
 * A field can be filled before the page's script has come, and React tells nobody. Put the returned ref on the
 * field: `takeOver` sees it once, as the person left it. A caller's own ref is served too.
 */
export function useEarlyInput<Field>(
  takeOver: (field: Field) => void,
  callersRef?: Ref<Field>,
): RefObject<Field | null> {
  const field = useRef<Field>(null)
  const fromServer = !useHydrated()
  const onTakeOver = useEffectEvent(takeOver)

  useImperativeHandle(callersRef, () => field.current as Field, [])
  useLayoutEffect(() => {
    if (fromServer && field.current) onTakeOver(field.current)
  }, [fromServer])

  return field
}
