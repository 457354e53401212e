import { useEffect, useRef } from 'react'
import type { Problem } from './login-form.ts'

/** For what is wrong with no single field. It comes into view: on a phone the button may be far below it. */
export function ErrorLine({ problem }: { problem?: Problem }) {
  const line = useRef<HTMLParagraphElement>(null)
  useEffect(() => {
    if (problem) line.current?.scrollIntoView({ block: 'nearest' })
  }, [problem])

  if (!problem || problem.field) return null
  return (
    <p
      ref={line}
      role="alert"
      className="scroll-my-4 rounded bg-bad-ground px-4 py-3 text-small font-medium text-bad"
    >
      {problem.text}
    </p>
  )
}
