import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'

export const accountButton = (page: Page) =>
  page.getByRole('button', { name: /Hesap ve ayarlar|Account and settings/ })

export const isFocused = (control: Locator) =>
  control.evaluate((element) => element === document.activeElement)

/** Goes to a control with Tab alone; on the way the focus must always be seen. */
export async function tabTo(control: Locator): Promise<void> {
  const page = control.page()
  await control.waitFor()
  // Found once, for a search by role reads the whole page.
  let target = await control.elementHandle()
  let isThere = await isFocused(control)
  for (let presses = 0; !isThere; presses++) {
    expect(presses, `Tab reaches ${String(control)}`).toBeLessThan(80)
    await page.keyboard.press('Tab')
    const focus = await page.evaluate(lookAtFocus, target)
    expect(focus.withoutRing, 'focus that cannot be seen').toBe('')
    if (focus.isTargetGone) target = await control.elementHandle()
    isThere = focus.isTargetGone ? await isFocused(control) : focus.isOnTarget
  }
}

function lookAtFocus(target: Node | null) {
  const focused = document.activeElement
  const hasRing = (element: Element | null) => element && getComputedStyle(element).outlineStyle !== 'none'
  const isSeen = !focused || focused === document.body || hasRing(focused) || hasRing(focused.parentElement)
  return {
    isOnTarget: focused === target,
    isTargetGone: !target?.isConnected,
    withoutRing: isSeen ? '' : focused.outerHTML.slice(0, 200),
  }
}

/** Opens another screen and comes back. The address changes before the screen does, so its field has to go first. */
export async function lookElsewhere(page: Page, meanwhile?: () => Promise<unknown>): Promise<void> {
  const typedInto = await page.getByRole('textbox').first().elementHandle()
  await page.getByRole('link', { name: 'Bugün' }).click()
  await typedInto!.waitForElementState('hidden')
  await meanwhile?.()
  await page.goBack()
}

/** How many sheets and dialogs "back" would close. A closed one leaves the history a moment later. */
export const layersInHistory = (page: Page): Promise<number> =>
  page.evaluate(() => history.state.openLayers ?? 0)
