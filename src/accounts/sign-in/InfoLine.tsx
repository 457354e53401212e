import { useEffect, useRef } from 'react'
import { cx } from '#core/ui/cx.ts'

/** Always in the page, so that a screen reader hears of a change. */
export function InfoLine({ info }: { info?: string }) {
  const line = useRef<HTMLParagraphElement>(null)
  useEffect(() => {
    if (info) line.current?.scrollIntoView({ block: 'nearest' })
  }, [info])

  return (
    <p
      ref={line}
      role="status"
      className={cx(
        'scroll-my-20 text-small font-medium',
        info ? 'rounded bg-ok-ground px-4 py-3 text-ok' : 'sr-only',
      )}
    >
      {info}
    </p>
  )
}
