import { useLayoutEffect, useRef } from 'react'
import { CookieBanner } from './CookieBanner.tsx'

const controlsOf = (parent: Element | null) => [...(parent?.querySelectorAll<HTMLElement>('a, button') ?? [])]

/** Bars come and go with the screens, and grow by a sentence. Returns the function that stops following them. */
function keepAboveBottomBars(banner: HTMLElement): () => void {
  const bars = document.getElementsByClassName('ui-bottom-bar')
  function lift() {
    const heights = [...bars].map((bar) => bar.getBoundingClientRect().height)
    banner.style.setProperty('--above-bar', `${Math.ceil(Math.max(0, ...heights))}px`)
  }
  const sizes = new ResizeObserver(lift)
  function follow() {
    sizes.disconnect()
    for (const bar of bars) sizes.observe(bar)
    if (bars.length === 0) lift()
  }

  const changes = new MutationObserver(follow)
  changes.observe(document.body, { childList: true, subtree: true })
  follow()
  return () => {
    changes.disconnect()
    sizes.disconnect()
  }
}

/** Takes the served banner's place, to follow the language and to stay clear of a share bar. */
export function LiveCookieBanner() {
  const banner = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    if (!banner.current) return
    const served = document.querySelector('[data-served-banner]')
    const focused = controlsOf(served).findIndex((control) => control === document.activeElement)
    served?.replaceChildren()
    controlsOf(banner.current)[focused]?.focus()
    return keepAboveBottomBars(banner.current)
  }, [])

  return <CookieBanner ref={banner} />
}
