import type { Browser, BrowserContextOptions, Page } from 'playwright-core'
import { CONSENT_COOKIE, type ConsentChoice } from '#consent/consent.ts'
import { type FamilySite, MAKER_DOMAIN } from '#core/config/hosts.ts'
import { LANG_COOKIE, type Locale } from '#core/config/locale.ts'
import { SUPPORT_CONFIG_PATH, supportWidgetAllowedOnPath } from '#core/config/support-widget.ts'
import type { PersonName } from '#service/accounts/people.ts'
import type { App } from './app-client.ts'
import { makeAnswersFull } from './full-answers.ts'
import { pressPatiently } from './patient-press.ts'

export const PHONE = { width: 390, height: 844 }
export const SMALL_PHONE = { width: 360, height: 640 }
export const DESK = { width: 1280, height: 800 }

/** The headless browser's own name counts as a robot's. */
export const ORDINARY_USER_AGENT =
  'Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 Chrome/158.0.0.0 Safari/537.36'

/**
 * Shorter than a test's limit, so that a failure names its step, and than the half minute after which the first screens
 * read anew by themselves.
 */
const STEP_TIMEOUT_MS = 20_000

export interface VisitorOptions extends Omit<BrowserContextOptions, 'locale'> {
  as?: PersonName
  site?: FamilySite
  /** The language this visitor has chosen. Without one the device is Turkish and nothing is stored. */
  locale?: Locale
  deviceLanguage?: string
  /** The answer to the cookie banner; a no, so that only a test that asks for it meets the banner. */
  consent?: ConsentChoice | 'undecided'
  /** In a browser that has only what all of the oldest have that the pages are built for. */
  inOldBrowser?: boolean
  /** The service answers in the hosted server's form. */
  isHosted?: boolean
}

const errorsOfPage = new WeakMap<Page, string[]>()

/** What the browser says of a failed request, and the router of code that no longer comes as the page is left. */
const FAILED_REQUEST = /^Failed to load resource|ChunkLoadError/

/** Uncaught errors and console errors so far, without the lines about failed requests. */
export function pageErrors(page: Page): string[] {
  return errorsOfPage.get(page) ?? []
}

/** A blank tab in a browser profile of its own. Paths given to it belong to the chosen site. */
export async function newVisitor(browser: Browser, app: App, options: VisitorOptions = {}): Promise<Page> {
  const {
    as,
    site,
    locale,
    deviceLanguage = 'tr-TR',
    consent = 'denied',
    inOldBrowser,
    isHosted,
    ...rest
  } = options
  const context = await browser.newContext({
    baseURL: app.url('', site),
    viewport: DESK,
    userAgent: ORDINARY_USER_AGENT,
    locale: deviceLanguage,
    timezoneId: 'Europe/Istanbul',
    ...rest,
  })
  context.setDefaultTimeout(STEP_TIMEOUT_MS)

  const pairs = [
    ...(as ? (await app.signInAs(as)).split('; ') : []),
    ...(locale ? [`${LANG_COOKIE}=${locale}`] : []),
    ...(consent === 'undecided' ? [] : [`${CONSENT_COOKIE}=${consent}`]),
  ]
  await context.addCookies(
    pairs.map((pair) => {
      const [name = '', value = ''] = pair.split(/=(.*)/)
      return { name, value, domain: `.${MAKER_DOMAIN}`, path: '/', sameSite: 'Lax' }
    }),
  )

  if (inOldBrowser) await (await import('./old-browser.ts')).makeOld(context)
  if (isHosted) await makeAnswersFull(context)
  const page = await context.newPage()
  await pressPatiently(page)
  const errors: string[] = []
  errorsOfPage.set(page, errors)
  page.on('pageerror', (error) => errors.push(error.message))
  page.on('console', (message) => {
    if (message.type() === 'error' && !FAILED_REQUEST.test(message.text())) errors.push(message.text())
  })
  return page
}

export async function hydrated(page: Page): Promise<void> {
  await page.locator('html[data-hydrated]').waitFor({ state: 'attached' })
}

const hasAskedFor = (path: string) =>
  performance.getEntriesByType('resource').some(({ name }) => name.includes(path))

/** Until the page has a file that it asks for by itself. */
export const fetched = (page: Page, name: string) => page.waitForFunction(hasAskedFor, name)

/**
 * Until the page has begun all that it does by itself: last of all, once it is idle, it asks for the support chat.
 * Under `page.clock` this cannot be seen.
 */
export async function settled(page: Page): Promise<void> {
  // A shop's own page has no chat, and begins nothing by itself.
  if (!supportWidgetAllowedOnPath(new URL(page.url()).pathname)) return hydrated(page)
  await fetched(page, SUPPORT_CONFIG_PATH)
}

/** Until the page has all that its screen shows, and nothing says any more that it is on its way. */
export async function loaded(page: Page): Promise<void> {
  await settled(page)
  // The gallery shows the signs of waiting on purpose.
  if (new URL(page.url()).pathname === '/ui') return
  await page.locator('.ui-skeleton:visible, .ui-spinner:visible').first().waitFor({ state: 'detached' })
}

const areClosedLayersGone = () =>
  !history.state?.openLayers || document.querySelector('dialog[open], :popover-open') !== null

/** A closed sheet leaves the history a moment later, by a step back that would stop a load. Nobody types that fast. */
async function closedLayersGone(page: Page): Promise<void> {
  // Most pages have none. Only waiting hands the page a third of a megabyte of script for it.
  const areGone = await page.evaluate(areClosedLayersGone).catch(() => false)
  if (!areGone) await page.waitForFunction(areClosedLayersGone)
}

/** Loads an address and waits until its script has taken over. */
export async function open(page: Page, address: string): Promise<void> {
  await closedLayersGone(page)
  await page.goto(address)
  await hydrated(page)
}

/** Leaves the page, and removes all that its site has stored in the browser, except for the cookies. */
export async function emptyStorage(page: Page): Promise<void> {
  await closedLayersGone(page)
  await page.goto('/robots.txt')
  await page.evaluate(async () => {
    sessionStorage.clear()
    localStorage.clear()
    for (const { name } of await indexedDB.databases()) indexedDB.deleteDatabase(name!)
  })
}

/** The text of every script that the page loads from now on. */
export function watchScripts(page: Page): () => Promise<string> {
  const scripts: Promise<string>[] = []
  page.on('response', (response) => {
    if (!response.url().endsWith('.js')) return
    const text = response.text()
    // A script may still be coming when the page is closed; that is a failure only for whoever asks for it.
    text.catch(() => {})
    scripts.push(text)
  })
  return async () => (await Promise.all(scripts)).join()
}
