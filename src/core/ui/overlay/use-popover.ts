import { useLocation } from '@tanstack/react-router'
import { type FocusEvent, type ToggleEvent, useEffect, useEffectEvent, useId, useState } from 'react'
import { useBackToClose } from './use-back-to-close.ts'

/** Safari before 17 and older web views have no popovers. There the page shows and hides the element itself. */
const IS_NATIVE = typeof HTMLElement === 'undefined' || 'togglePopover' in HTMLElement.prototype

const buttonOf = (id: string) => document.querySelector<HTMLElement>(`[popovertarget="${id}"]`)

/**
 * A popover of the browser's own: one at a time, closed by "back", Escape or a press beside it, with the focus going
 * back to its button. A move to another screen closes it too.
 */
export function usePopover() {
  const id = useId()
  const [isOpen, setOpen] = useState(false)
  const path = useLocation({ select: (location) => location.pathname })

  function close() {
    const element = document.getElementById(id)
    if (IS_NATIVE) return void element?.togglePopover(false)
    if (element?.contains(document.activeElement)) buttonOf(id)?.focus()
    setOpen(false)
  }

  useBackToClose(isOpen, close)
  const dismiss = useEffectEvent(close)
  useEffect(() => () => dismiss(), [path])

  useEffect(() => {
    if (IS_NATIVE || !isOpen) return
    const shown = new AbortController()
    const own = [document.getElementById(id), buttonOf(id)]
    const isBeside = (press: Event) => !own.some((part) => part && press.composedPath().includes(part))
    document.addEventListener('pointerdown', (press) => isBeside(press) && dismiss(), {
      signal: shown.signal,
    })
    document.addEventListener('keydown', ({ key }) => key === 'Escape' && dismiss(), { signal: shown.signal })
    return () => shown.abort()
  }, [id, isOpen])

  /** Left open, it would cover the control that the keyboard goes on to. */
  function closeWhenLeft({ currentTarget, relatedTarget: next }: FocusEvent) {
    if (next && !currentTarget.contains(next) && next !== buttonOf(id)) {
      // Once the focus has arrived, or the browser would take it back to the button.
      setTimeout(close)
    }
  }

  return {
    isOpen,
    close,
    button: {
      popoverTarget: id,
      'aria-expanded': isOpen,
      onClick: IS_NATIVE ? undefined : () => setOpen(!isOpen),
    },
    popover: {
      id,
      onBlur: closeWhenLeft,
      ...(IS_NATIVE
        ? { popover: 'auto' as const, onToggle: (event: ToggleEvent) => setOpen(event.newState === 'open') }
        : { 'data-popover': '', hidden: !isOpen }),
    },
  }
}
