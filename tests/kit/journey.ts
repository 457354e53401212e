import type { Browser, Page } from 'playwright-core'
import { afterAll, expect, inject, onTestFinished } from 'vitest'
import { App } from './app-client.ts'
import { type OwnApp, startApp } from './app.ts'
import { launchBrowser } from './chromium.ts'
import { newVisitor, open, pageErrors, type VisitorOptions } from './visitor.ts'

export { step } from './step.ts'

/** Shared by all journeys, so only for reading. */
export const sharedApp = new App(inject('sharedApp'))

/** An app of this test alone, for whatever writes, deletes or restarts. */
export async function ownApp(settings?: Record<string, string>): Promise<OwnApp> {
  const app = await startApp(settings)
  onTestFinished(() => app.stop())
  return app
}

let browser: Promise<Browser> | undefined
afterAll(async () => (await browser)?.close())

export interface VisitOptions extends VisitorOptions {
  app?: App
  /** Without this, an error in the page's console fails the test. */
  allowErrors?: boolean
}

/** Without a graphics card the blur behind an open dialog costs a journey a third of its time. */
function withoutBlur(): void {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync('*, ::backdrop { backdrop-filter: none !important }')
  document.adoptedStyleSheets.push(sheet)
}

/** A blank tab, for catching calls or planting storage before the first page. */
export async function visitor({
  app = sharedApp,
  allowErrors,
  ...options
}: VisitOptions = {}): Promise<Page> {
  const page = await newVisitor(await (browser ??= launchBrowser()), app, options)
  await page.addInitScript(withoutBlur)
  onTestFinished(async () => {
    const errors = [...pageErrors(page)]
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    await page.context().close()
    if (!allowErrors) expect(errors, 'errors in the console').toEqual([])
  })
  return page
}

/** A new visitor on this path, the page ready for use. */
export async function visit(path: string, options?: VisitOptions): Promise<Page> {
  const page = await visitor(options)
  await open(page, path)
  return page
}
