import type { Locator, Page } from 'playwright-core'

export async function middleOf(element: Locator): Promise<{ x: number; y: number }> {
  const { x, y, width, height } = (await element.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/** Leaves the button down. */
export async function carryByMouse(page: Page, item: Locator, target: Locator): Promise<void> {
  await item.hover()
  await page.mouse.down()
  const { x, y } = await middleOf(target)
  await page.mouse.move(x, y, { steps: 4 })
}

/** Real touches, which the browser may take for a scroll or a tap. */
export async function fingerOn(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  let at = { x: 0, y: 0 }
  return {
    async down(element: Locator) {
      at = await middleOf(element)
      await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] })
    },
    async moveTo(to: { x: number; y: number }, steps = 5) {
      const from = at
      for (let step = 1; step <= steps; step++) {
        at = { x: from.x + ((to.x - from.x) * step) / steps, y: from.y + ((to.y - from.y) * step) / steps }
        await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [at] })
      }
    },
    up: () => devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  }
}
