import { type RefObject, useEffect } from 'react'

/**
 * Closes a menu with Escape, and once a press or the focus lands beside it. It also listens while the menu is closed: the
 * browser tells that one of its own has opened a moment later, when somebody may have pressed already.
 */
export function useCloseBeside(menu: RefObject<HTMLElement | null>, close: () => void): void {
  useEffect(() => {
    const listening = new AbortController()
    const { signal } = listening
    const isInside = (target: EventTarget | null) => target instanceof Node && menu.current?.contains(target)

    function closeOnEscape({ key, target }: KeyboardEvent) {
      if (key !== 'Escape') return
      if (isInside(target)) menu.current?.querySelector<HTMLElement>('button, summary')?.focus()
      close()
    }
    function closeIfBeside(target: EventTarget | null) {
      if (!isInside(target)) close()
    }

    document.addEventListener('keydown', closeOnEscape, { signal })
    document.addEventListener('pointerdown', (event) => closeIfBeside(event.target), { signal })
    // A press on plain words in the menu takes the focus nowhere.
    document.addEventListener(
      'focusout',
      ({ target, relatedTarget }) => relatedTarget && isInside(target) && closeIfBeside(relatedTarget),
      { signal },
    )
    return () => listening.abort()
  }, [menu, close])
}
