import { type RefObject, useEffect, useRef } from 'react'
import { REDUCED_MOTION } from '#core/browser/use-media-query.ts'

/** On a phone an answer appears beyond the screen's edge. Scrolls just far enough, once for each new `subject`. */
export function useBroughtIntoView(subject: unknown): RefObject<HTMLDivElement | null> {
  const element = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!subject) return
    const calm = window.matchMedia(REDUCED_MOTION).matches
    element.current?.scrollIntoView({ block: 'nearest', behavior: calm ? 'instant' : 'smooth' })
  }, [subject])
  return element
}
