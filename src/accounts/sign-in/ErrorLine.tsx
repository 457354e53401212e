import { useEffect, useRef } from 'react'
import { Notice } from '#core/ui/status/Notice.tsx'
import type { Problem } from './login-form.ts'

/** For what is wrong with no single field. It comes into view: on a phone the button may be far below it. */
export function ErrorLine({ problem }: { problem?: Problem }) {
  const line = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (problem) line.current?.scrollIntoView({ block: 'nearest' })
  }, [problem])

  if (!problem || problem.field) return null
  return (
    <Notice ref={line} tone="failed" className="scroll-my-4">
      {problem.text}
    </Notice>
  )
}
