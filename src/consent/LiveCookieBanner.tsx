/*
 * Swaps the served banner for a live one without losing the keyboard's place.
 */
import { useLayoutEffect, useRef } from 'react'
import { followHeight } from '#core/browser/follow-height.ts'
import { CookieBanner } from './CookieBanner.tsx'

const controlsOf = (parent: Element | null) => [...(parent?.querySelectorAll<HTMLElement>('a, button') ?? [])]

function keepAboveBottomBar({ style }: HTMLElement): () => void {
  return followHeight('.ui-bottom-bar', (height) => style.setProperty('--above-bar', `${height}px`))
}

/** Takes the served banner's place, to follow the language and to stay clear of a share bar. */
export function LiveCookieBanner() {
  const banner = useRef<HTMLDivElement>(null)

  // A layout effect runs before the paint, so the two banners are not seen together.
  useLayoutEffect(() => {
    if (!banner.current) return
    const served = document.querySelector('[data-served-banner]')
    // Read before the served banner is emptied, as removal drops the focus. It is -1 when the
    // focus is elsewhere, and then nothing is focused below.
    const focused = controlsOf(served).findIndex((control) => control === document.activeElement)
    served?.replaceChildren()
    controlsOf(banner.current)[focused]?.focus()
    return keepAboveBottomBar(banner.current)
  }, [])

  return <CookieBanner ref={banner} />
}
