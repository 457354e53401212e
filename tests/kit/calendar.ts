import type { Locator, Page } from 'playwright-core'
import { button } from './controls.ts'

export const dayCell = (page: Page, day: string): Locator => page.locator(`[data-drop="${day}"]`)

/** Turns the pages until this day is in view, for midnight may have begun another week meanwhile. */
export async function turnTo(page: Page, day: string): Promise<void> {
  const first = page.locator('[data-drop]').first()
  // On a phone the days that are over are folded.
  await first.waitFor({ state: 'attached' })
  while ((await dayCell(page, day).count()) === 0) {
    const isAhead = (await first.getAttribute('data-drop'))! < day
    await button(page, isAhead ? 'Sonraki' : 'Önceki').press('Enter')
  }
}
