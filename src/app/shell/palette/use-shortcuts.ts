import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent } from 'react'
import { useIsUnderMaintenance } from '#core/settings/use-maintenance.ts'
import { openModals } from '#core/ui/overlay/open-modals.ts'
import { keyN } from './key-n.ts'

function isTyping({ target }: KeyboardEvent): boolean {
  return (
    target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea, select'))
  )
}

interface Palette {
  isOpen: boolean
  toggle: () => void
  /** Gets each letter that is typed before the open palette is there to take it. */
  typeAhead: (letter: string) => void
}

/** Cmd or Ctrl with K for the palette, a bare N for a new post. Escape is the browser's own. */
export function useShortcuts({ isOpen, toggle, typeAhead }: Palette): void {
  const navigate = useNavigate()
  const isUnderMaintenance = useIsUnderMaintenance()

  const onKeyDown = useEffectEvent((event: KeyboardEvent) => {
    if (isUnderMaintenance) return
    const isCommand = event.metaKey || event.ctrlKey
    if (isCommand && event.key.toLowerCase() === 'k') {
      event.preventDefault()
      if (!event.repeat) toggle()
    } else if (isOpen && !openModals.get().length) {
      if (isCommand || event.altKey || event.key.length !== 1) return
      event.preventDefault()
      typeAhead(event.key)
    } else if (event.key === 'n' && !isCommand && !event.altKey) {
      // A dialog has asked something, and the page under it must not change.
      if (keyN.get() && !isTyping(event) && !openModals.get().length) void navigate({ to: '/create' })
    }
  })

  useEffect(() => {
    window.addEventListener('keydown', onKeyDown)
    return () => window.removeEventListener('keydown', onKeyDown)
  }, [])
}
