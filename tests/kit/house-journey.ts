/*
 * Signs in through the form, saves a name for the business, then restarts the app and reads the
 * name back. The three steps share one page and build on each other, so their order matters.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import type { OwnApp } from './app.ts'
import { press } from './controls.ts'
import { signInThroughForm } from './sign-in.ts'
import { step } from './step.ts'
import { open } from './visitor.ts'

/** From a signed-out visit of the page's site, through guard and store, to the same words after a restart. */
export async function writeAndFindAgain(page: Page, app: OwnApp, words: string): Promise<void> {
  // A locator searches anew at each use, so this one still works after the page is reopened.
  const field = page.getByLabel('İşletme adı', { exact: true })

  await step('sign in and come back', async () => {
    await page.goto('/account')
    await signInThroughForm(page, app.credentials('shop'))
    await field.waitFor()
  })
  await step('write', async () => {
    await field.fill(words)
    await press(page, 'Kaydet')
    // Without this wait, the restart could overtake the save.
    await page.getByText('Profil kaydedildi').waitFor()
  })
  await step('find it again after a restart', async () => {
    await app.restart()
    await open(page, page.url())
    assert.equal(await field.inputValue(), words)
  })
}
