import { useEffect, useRef } from 'react'

/** Asks, after a wait, whether the part that asks is still on screen. */
export function useIsHere(): () => boolean {
  const isHere = useRef(false)
  useEffect(() => {
    isHere.current = true
    return () => void (isHere.current = false)
  }, [])
  return () => isHere.current
}
