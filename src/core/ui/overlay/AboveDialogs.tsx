import { useLayoutEffect, useState, type ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { usePageStore } from '#core/browser/page-store.ts'
import { openModals } from './open-modals.ts'

interface AboveDialogsProps {
  /** Only these are covered, and whichever opens later lies over the messages. Otherwise all are. */
  covered?: HTMLDialogElement[]
  children: ReactNode
}

/**
 * For messages with a fixed position. Outside an open dialog nothing can be pressed or is read aloud, so they
 * move into the topmost one and back, without being mounted anew. Render it in the browser only.
 */
export function AboveDialogs({ covered, children }: AboveDialogsProps) {
  const [holder] = useState(() => Object.assign(document.createElement('div'), { className: 'contents' }))
  const topmost = usePageStore(openModals)
    .filter((modal) => !covered || covered.includes(modal))
    .pop()

  useLayoutEffect(() => {
    const parent = topmost ?? document.body
    parent.append(holder)
    return () => holder.remove()
  }, [holder, topmost])

  return createPortal(children, holder)
}
