import { useCallback, useState, type ReactNode } from 'react'

const CONTROLS = 'a, button, input, select, textarea, summary, [tabindex="0"]'

/** Whether the marked edge of the content is scrolled out of its parent, and whether that is all text. */
function useHiddenEdge() {
  const [edge, setEdge] = useState({ isHidden: false, isInText: false })
  const mark = useCallback((element: HTMLElement) => {
    const root = element.parentElement
    const observer = new IntersectionObserver(
      (seen) => {
        const isHidden = !seen[seen.length - 1]?.isIntersecting
        setEdge({ isHidden, isInText: isHidden && !root?.querySelector(CONTROLS) })
      },
      { root },
    )
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return [edge, mark] as const
}

/** What scrolls between a dialog's head and foot, with a hairline on each side where there is more. */
export function DialogBody({ children }: { children: ReactNode }) {
  const [top, markTop] = useHiddenEdge()
  const [end, markEnd] = useHiddenEdge()
  const scrolls = top.isHidden || end.isHidden
  return (
    <div
      className="ui-dialog-body"
      data-more-above={top.isHidden || undefined}
      data-more-below={end.isHidden || undefined}
      // Firefox stops at whatever scrolls, unless it is told not to.
      // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- the keyboard scrolls it from any control in it, or from here
      tabIndex={top.isInText || end.isInText ? 0 : scrolls ? -1 : undefined}
    >
      <span ref={markTop} className="-mb-4" />
      {children}
      <span ref={markEnd} className="-mt-4" />
    </div>
  )
}
