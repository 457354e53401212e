import type { Page } from 'playwright-core'
import type { App } from './app-client.ts'

/** Opens the mailbox and follows the link with these words in the newest mail to this address. */
export async function followMail(page: Page, app: App, to: string, link: string): Promise<string> {
  await page.goto(app.url(`/mailbox?to=${encodeURIComponent(to)}`, 'maker'))
  const anchor = page.getByRole('link', { name: link }).first()
  const address = await anchor.getAttribute('href')
  await anchor.click()
  return address ?? ''
}
