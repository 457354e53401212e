import type { Browser, Page } from 'playwright-core'
import { afterAll, expect, inject, onTestFinished } from 'vitest'
import { App } from './app-client.ts'
import { type OwnApp, startApp } from './app.ts'
import { launchBrowser } from './chromium.ts'
import { emptyStorage, newVisitor, open, pageErrors, type VisitorOptions } from './visitor.ts'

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

/** One browser for all files that a worker runs; it ends with the worker. */
function launchOnce(): Promise<Browser> {
  const forget = () => void (browser = undefined)
  const launched = launchBrowser()
  launched.then((it) => it.on('disconnected', forget), forget)
  return launched
}

export interface VisitOptions extends VisitorOptions {
  app?: App
  /** Without this, an error in the page's console fails the test. */
  allowErrors?: boolean
}

/**
 * Without a graphics card the processor draws each frame. The blur behind an open dialog alone costs a journey a third
 * of its time, and what breathes or turns while something loads is drawn sixty times a second. Nor does a screen slide in:
 * two places on it would be measured a pixel apart.
 */
function drawLess(): void {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(`
    *, ::backdrop { backdrop-filter: none !important }
    .ui-skeleton, .ui-spinner, .frame-content { animation: none !important }
  `)
  document.adoptedStyleSheets.push(sheet)
}

async function newTab({ app = sharedApp, ...options }: VisitOptions): Promise<Page> {
  const page = await newVisitor(await (browser ??= launchOnce()), app, options)
  await page.addInitScript(drawLess)
  return page
}

/** A blank tab, for catching calls or planting storage before the first page. */
export async function visitor({ allowErrors, ...options }: VisitOptions = {}): Promise<Page> {
  const page = await newTab(options)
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

/** One tab for all tests of a file, as the last of them left it. */
export function keptTab({ allowErrors, ...options }: VisitOptions = {}): () => Promise<Page> {
  let tab: Promise<Page> | undefined
  afterAll(async () => (await tab)?.context().close())
  return async () => {
    const page = await (tab ??= newTab(options))
    onTestFinished(async () => {
      await page.unrouteAll({ behavior: 'ignoreErrors' })
      const errors = pageErrors(page).splice(0)
      if (!allowErrors) expect(errors, 'errors in the console').toEqual([])
    })
    return page
  }
}

/**
 * Opens paths in one tab for all tests of a file, which costs half of what a new visitor does. For tests that leave
 * nothing behind in the browser: no storage, no script of their own, no clock.
 */
export function sharedTab(options?: VisitOptions): (path: string) => Promise<Page> {
  const tab = keptTab(options)
  return async (path) => {
    const page = await tab()
    await open(page, path)
    return page
  }
}

/**
 * The same for tests that do store something: each finds the tab as empty as a new visitor's. No clock, no script and
 * no cookies here either. Without a path no page is opened yet, for catching calls or planting storage.
 */
export function emptiedTab(options?: VisitOptions): (path?: string) => Promise<Page> {
  const tab = keptTab(options)
  return async (path) => {
    const page = await tab()
    await emptyStorage(page)
    // From leaving the last test's page.
    pageErrors(page).splice(0)
    if (path) await open(page, path)
    return page
  }
}
