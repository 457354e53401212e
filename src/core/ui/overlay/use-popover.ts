import { useLocation } from '@tanstack/react-router'
import { type FocusEvent, type ToggleEvent, useEffect, useId, useState } from 'react'

const hide = (id: string) => void document.getElementById(id)?.togglePopover(false)

/**
 * A popover of the browser's own: one at a time, closed by Escape or a press beside it, with the focus going
 * back to its button. A move to another screen closes it too.
 */
export function usePopover() {
  const id = useId()
  const [isOpen, setOpen] = useState(false)
  const path = useLocation({ select: (location) => location.pathname })
  useEffect(() => hide(id), [id, path])

  /** Left open, it would cover the control that the keyboard goes on to. */
  function closeWhenLeft({ currentTarget, relatedTarget: next }: FocusEvent) {
    if (next && !currentTarget.contains(next) && next.getAttribute('popovertarget') !== id) {
      // Once the focus has arrived, or the browser would take it back to the button.
      setTimeout(hide, 0, id)
    }
  }

  return {
    isOpen,
    close: () => hide(id),
    button: { popoverTarget: id, 'aria-expanded': isOpen },
    popover: {
      id,
      popover: 'auto' as const,
      onBlur: closeWhenLeft,
      onToggle: (event: ToggleEvent) => setOpen(event.newState === 'open'),
    },
  }
}
