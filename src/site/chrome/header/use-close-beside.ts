import { type RefObject, useEffect } from 'react'

/** Closes an open menu with Escape, and once a press or the focus lands beside it. */
export function useCloseBeside(
  menu: RefObject<HTMLElement | null>,
  isOpen: boolean,
  close: () => void,
): void {
  useEffect(() => {
    if (!isOpen) return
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
    menu.current?.addEventListener(
      'focusout',
      ({ relatedTarget }) => relatedTarget && closeIfBeside(relatedTarget),
      { signal },
    )
    return () => listening.abort()
  }, [menu, isOpen, close])
}
