import { type RefObject, useLayoutEffect, useRef } from 'react'

/** The `ref` of a text area with `field-sizing-content`, for browsers in which that alone does not make it grow. */
export function useFittingHeight(text: string): RefObject<HTMLTextAreaElement | null> {
  const ref = useRef<HTMLTextAreaElement>(null)
  useLayoutEffect(() => {
    const field = ref.current
    if (!field || CSS.supports('field-sizing', 'content')) return
    field.style.height = 'auto'
    field.style.height = `${field.scrollHeight + field.offsetHeight - field.clientHeight}px`
  }, [text])
  return ref
}
