import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { type OwnApp, startApp } from './kit/app.ts'
import { launchBrowser } from './kit/chromium.ts'
import { doubleTextSize, pastTheEdge } from './kit/edges.ts'
import { PATHS } from './kit/paths.ts'
import { newVisitor, open, pageErrors, SMALL_PHONE } from './kit/visitor.ts'

/** An address for each path that has a parameter, or that leads elsewhere without one. */
const SAMPLES: Record<string, string> = {
  '/@{$slug}': '/@tasfirin',
  '/rehber/$slug': '/rehber/instagram-gonderi-boyutlari',
  '/en/guides/$slug': '/en/guides/instagram-post-sizes',
  '/araclar/$slug': '/araclar/instagram-boyut-donusturucu',
  '/en/tools/$slug': '/en/tools/hashtag-generator',
  '/veri-silme': '/veri-silme?code=ornek-silme',
  '/data-deletion': '/data-deletion?code=ornek-silme',
  '/admin': '/admin?bolum=rapor',
  '/davet/$code': '/davet/ABCD2345',
  '/posts/$id': '/posts/sesame-rings-published',
}

const ON_ARDENA = [
  '/mesajlar',
  '/musteriler',
  '/otoyanit',
  '/otomasyon',
  '/kampanyalar',
  '/siparisler',
  '/urunler',
]
/** These are other screens on the other site. */
const ON_BOTH = ['/index', '/bugun', '/connect', '/create', '/chat', '/topluluk']

/** It ends the session that the other screens need; `account.test.ts` opens it. */
const LEFT_OUT = '/oturum-sifirla'

const screens = PATHS.filter((path) => path !== LEFT_OUT).flatMap((path) => [
  ...(ON_ARDENA.includes(path) ? [] : [{ path, site: 'pelora' as const }]),
  ...([...ON_ARDENA, ...ON_BOTH].includes(path) ? [{ path, site: 'tarvik' as const }] : []),
])

let app: OwnApp
let browser: Browser
beforeAll(async () => {
  app = await startApp()
  browser = await launchBrowser()
})
afterAll(async () => {
  await browser.close()
  await app.stop()
})

const tabs = new Map<string, Promise<Page>>()

/** One tab for each person and site: a browser that has the scripts opens a screen in half the time. */
function tabOf(as: 'shop' | 'newcomer', site: 'pelora' | 'tarvik'): Promise<Page> {
  const key = `${as} ${site}`
  const tab =
    tabs.get(key) ?? newVisitor(browser, app, { as, site, viewport: SMALL_PHONE, reducedMotion: 'reduce' })
  tabs.set(key, tab)
  return tab
}

test.each(screens)('$path on $site stands, for the bakery and for the newcomer', async ({ path, site }) => {
  const address = SAMPLES[path] ?? path
  expect(address, 'a sample address').not.toContain('$')

  const stands = async (as: 'shop' | 'newcomer') => {
    const page = await tabOf(as, site)
    await open(page, address)
    await page.getByRole('heading', { level: 1 }).first().waitFor({ state: 'attached' })
    await page.waitForLoadState('networkidle')
    // The gallery shows the signs of waiting on purpose.
    if (path !== '/ui')
      await page.locator('.ui-skeleton:visible, .ui-spinner:visible').first().waitFor({ state: 'detached' })
    const untaken = await page.evaluate(() => [...(window.__peloraEarly?.keys() ?? [])])
    expect.soft(untaken, `asked for early, and not by the screen, ${as}`).toEqual([])
    expect.soft(await accessibilityFaults(page), as).toEqual([])
    expect.soft(await pastTheEdge(page), as).toEqual([])
    await doubleTextSize(page)
    expect.soft(await pastTheEdge(page), `${as}, with large text`).toEqual([])
    expect.soft(pageErrors(page).splice(0), `errors in the console, ${as}`).toEqual([])
  }
  await Promise.all([stands('shop'), stands('newcomer')])
})
