import { useCallback, useState, type ReactNode } from 'react'

/** Whether the marked edge of the content is scrolled out of its parent. */
function useHiddenEdge() {
  const [isHidden, setHidden] = useState(false)
  const mark = useCallback((edge: HTMLElement) => {
    const observer = new IntersectionObserver((seen) => setHidden(!seen.at(-1)?.isIntersecting), {
      root: edge.parentElement,
    })
    observer.observe(edge)
    return () => observer.disconnect()
  }, [])
  return [isHidden, mark] as const
}

/** What scrolls between a dialog's head and foot, with a hairline on each side where there is more. */
export function DialogBody({ children }: { children: ReactNode }) {
  const [moreAbove, markTop] = useHiddenEdge()
  const [moreBelow, markEnd] = useHiddenEdge()
  return (
    <div
      className="ui-dialog-body"
      data-more-above={moreAbove || undefined}
      data-more-below={moreBelow || undefined}
      // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- the keyboard must be able to scroll it
      tabIndex={moreAbove || moreBelow ? 0 : undefined}
    >
      <span ref={markTop} className="-mb-4" />
      {children}
      <span ref={markEnd} className="-mt-4" />
    </div>
  )
}
