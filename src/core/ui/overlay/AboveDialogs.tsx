import { useLayoutEffect, useState, type ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { usePageStore } from '#core/browser/page-store.ts'
import { openModals } from './open-modals.ts'

/**
 * For messages with a fixed position. Outside an open dialog nothing can be pressed or is read aloud, so they
 * move into the topmost one and back, without being mounted anew. Render it in the browser only.
 */
export function AboveDialogs({ children }: { children: ReactNode }) {
  const [holder] = useState(() => Object.assign(document.createElement('div'), { className: 'contents' }))
  const topmost = usePageStore(openModals).at(-1)

  useLayoutEffect(() => {
    const parent = topmost ?? document.body
    parent.append(holder)
    return () => holder.remove()
  }, [holder, topmost])

  return createPortal(children, holder)
}
