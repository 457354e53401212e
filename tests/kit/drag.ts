import type { Locator, Page } from 'playwright-core'
import type { Point } from '#media/geometry.ts'

export async function middleOf(element: Locator): Promise<Point> {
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
  let at: Point = { x: 0, y: 0 }
  const touch = (type: 'touchStart' | 'touchMove', point: Point) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: [(at = point)] })
  const up = () => devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })

  async function moveTo(to: Point, steps = 5) {
    const { x, y } = at
    for (let step = 1; step <= steps; step++) {
      await touch('touchMove', { x: x + ((to.x - x) * step) / steps, y: y + ((to.y - y) * step) / steps })
    }
  }

  /** The first move is sent with the touch, or a busy machine would make a long press of it. */
  async function swipeUp(element: Locator) {
    const { x, y } = await middleOf(element)
    await Promise.all([touch('touchStart', { x, y }), touch('touchMove', { x, y: y - 30 })])
    await moveTo({ x, y: y - 150 })
    await up()
  }

  return {
    down: async (element: Locator) => touch('touchStart', await middleOf(element)),
    moveTo,
    up,
    swipeUp,
  }
}
