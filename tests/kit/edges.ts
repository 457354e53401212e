import type { Page } from 'playwright-core'

/**
 * The outermost elements whose box passes the side of the screen. Boxes are measured, because clipping hides a
 * fault from `scrollWidth`. What scrolls sideways on purpose, and a picture cut by its frame, is in order.
 */
export function pastTheEdge(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    function faultsIn(element: Element): string[] {
      const { left, right, width } = element.getBoundingClientRect()
      const isShown =
        width > 1 && element.checkVisibility({ visibilityProperty: true, opacityProperty: true })
      const isPicture = element.matches('img, canvas, svg, [aria-hidden=true]')
      if (isShown && !isPicture && (left < -1 || right > innerWidth + 1))
        return [element.outerHTML.slice(0, 160)]
      const { overflowX, clipPath } = getComputedStyle(element)
      const scrollsSideways = overflowX === 'auto' || overflowX === 'scroll'
      const isForScreenReaders = clipPath === 'inset(50%)'
      return isPicture || scrollsSideways || isForScreenReaders ? [] : [...element.children].flatMap(faultsIn)
    }
    return [...document.body.children].flatMap(faultsIn)
  })
}

export async function doubleTextSize(page: Page): Promise<void> {
  await page.evaluate(() => void (document.documentElement.style.fontSize = '200%'))
}
