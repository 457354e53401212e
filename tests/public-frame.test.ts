/*
 * Drives the public question pages with their header, menus and footer in a browser, first as a
 * stranger and finally as somebody with a session. Tests that change the viewport, the language or
 * the session open a page of their own, while the first two go through one shared opener. The last
 * two follow the public frame as it gives way to the signed-in shell, where the content must
 * neither move nor be rebuilt.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { holdCall } from './kit/calls.ts'
import { doubleTextSize } from './kit/edges.ts'
import { sharedApp, sharedTab, step, visit, visitor } from './kit/journey.ts'
import { signInThroughForm } from './kit/sign-in.ts'
import { hydrated, open, PHONE } from './kit/visitor.ts'

/**
 * Exact matching keeps a short name from also finding a longer one that contains it.
 */
const link = (within: Page | Locator, name: string) => within.getByRole('link', { name, exact: true })

/**
 * This reads whatever matches at that moment and does not wait, so the elements must already be
 * there. The name is handed over as an argument because the callback runs in the browser and
 * cannot see this scope; an absent attribute comes back as null.
 */
const attributes = (elements: Locator, name: string) =>
  elements.evaluateAll((all, attribute) => all.map((each) => each.getAttribute(attribute)), name)

const openAsStranger = sharedTab()

test.each([
  [
    'pelora',
    '/sss',
    'Giriş yap',
    '',
    'sss-genel sss-paylasim-ve-hesaplar sss-gizlilik-ve-veriler sss-destek',
  ],
  ['tarvik', '/faq', 'Sign in', '&lang=en', 'faq-general faq-store-and-automation'],
] as const)(
  '%s answers its own questions at %s, and its sign-in leads back',
  async (site, path, signIn, lang, anchors) => {
    const page = await openAsStranger(sharedApp.url(path, site))
    // Comparing whole lists makes an extra, missing or moved heading fail as well.
    expect(await attributes(page.locator('main h2'), 'id')).toEqual(anchors.split(' '))
    // The return address is encoded because it is itself a URL inside a query. In the second row
    // `&lang=en` follows outside the encoded part, so it belongs to the login page and not to the
    // return address.
    await expect
      .poll(() => link(page, signIn).getAttribute('href'))
      .toBe(sharedApp.url(`/login?next=${encodeURIComponent(sharedApp.url('/bugun', site))}${lang}`, 'maker'))
    expect(await attributes(page.locator('#apps-menu [aria-current]'), 'href')).toEqual([
      sharedApp.url('/', site),
    ])
    expect(await accessibilityFaults(page)).toEqual([])
  },
)

test('the apps menu follows keyboard and pointer', async () => {
  const page = await openAsStranger('/sss')
  const button = page.getByRole('button', { name: 'Uygulamalar' })
  const panel = page.locator('#apps-menu')
  const becomes = (state: 'visible' | 'hidden') => panel.waitFor({ state })

  await step('Escape closes it and gives the focus back', async () => {
    await button.press('Enter')
    await becomes('visible')
    // The focus has to leave the button first, or finding it there after Escape would prove
    // nothing.
    await page.keyboard.press('Tab')
    await page.keyboard.press('Escape')
    await becomes('hidden')
    await expect.poll(() => page.locator(':focus').textContent()).toBe('Uygulamalar')
  })
  await step('tabbing out closes it', async () => {
    await button.press('Enter')
    await becomes('visible')
    await panel.getByRole('link').last().press('Tab')
    await becomes('hidden')
  })
  await step('a click under the pointer keeps it open, and leaving closes it', async () => {
    await button.hover()
    await becomes('visible')
    // Hovering has already opened the panel, so a click that merely toggled would close it again.
    await button.click()
    await expect.poll(() => button.getAttribute('aria-expanded')).toBe('true')
    await page.mouse.move(900, 500)
    await becomes('hidden')
  })
})

test('menus and questions open without the script', async () => {
  const page = await visitor({ javaScriptEnabled: false })
  await page.goto('/sss')
  // With scripts off, only HTML and CSS can react, so focus alone has to reveal the panel.
  await page.getByRole('button', { name: 'Uygulamalar' }).focus()
  await page.locator('#apps-menu').waitFor()

  await page.setViewportSize(PHONE)
  await page.getByText('Pelora nedir?').click()
  await page.getByText('paylaşım uygulamasıdır').waitFor()
  await page.getByLabel('Menü', { exact: true }).click()
  await link(page.getByRole('navigation', { name: 'Mobil menü' }), 'Özellikler').click()
  await page.waitForURL('**/ozellikler')
})

test('the header is one row at every width, and large text makes no page scroll sideways', async () => {
  const page = await visit('/sss')
  // Fonts that arrive late change text widths, and the rows could wrap differently after they were
  // measured.
  await page.evaluate(() => document.fonts.ready)
  for (const width of [360, 425, 768, 1024, 1280]) {
    await page.setViewportSize({ width, height: 800 })
    expect((await page.getByRole('banner').boundingBox())?.height, `${width} px`).toBeLessThanOrEqual(64)
  }
  await page.setViewportSize({ width: 360, height: 800 })
  const menu = page.getByRole('navigation', { name: 'Mobil menü' })
  // Both ways out are tried on a freshly opened menu; the click lands near the lower left corner
  // of the 360 by 800 viewport.
  for (const leave of [() => page.keyboard.press('Escape'), () => page.mouse.click(20, 780)]) {
    await page.getByLabel('Menü', { exact: true }).click()
    await menu.waitFor()
    await leave()
    await menu.waitFor({ state: 'hidden' })
  }
  await doubleTextSize(page)
  // The scroll width is not smaller than the viewport, so exactly 360 means that nothing sticks
  // out sideways.
  await expect.poll(() => page.evaluate(() => document.documentElement.scrollWidth)).toBe(360)
})

test('the footer’s link to the other language wins over the stored choice', async () => {
  const page = await visit('/faq', { locale: 'en' })
  await link(page, 'Türkçe').click()
  await page.getByRole('heading', { name: 'Sık sorulan sorular' }).waitFor()
  // Once the page's script runs it could still switch the language, so the address is read only
  // after that point.
  await hydrated(page)
  expect(page.url()).toBe(sharedApp.url('/sss'))
})

test('for somebody signed in a public page stands in its place before the shell comes', async () => {
  const page = await visitor({ as: 'shop' })
  // Holding the session answer keeps the page in the state where it does not yet know its visitor,
  // and no banner may show until `answer()` lets it through.
  const answer = await holdCall(page, '/api/auth/get-session')
  await open(page, '/sss')
  const place = () => page.getByRole('heading', { level: 1 }).boundingBox()
  const before = await place()
  expect(await page.getByRole('banner').count()).toBe(0)
  answer()
  await page.getByRole('banner').waitFor()
  expect(await place()).toEqual(before)
})

test('the content stays as it is when a sign-in in another tab turns the frame into the shell', async () => {
  const page = await visit('/sss')
  await page.getByText('Pelora nedir?').click()
  // A handle points at this very DOM node, whereas a locator would also find a newly rendered
  // replacement.
  const question = await page.locator('main details[open]').elementHandle()

  // A page of the same context shares its cookies, so the sign-in here counts for the first tab
  // too.
  const other = await page.context().newPage()
  await other.goto('/login')
  await signInThroughForm(other, sharedApp.credentials('shop'))
  await page.locator('.frame[data-chrome="shell"]').getByRole('banner').waitFor()
  await page.locator('.family-header, .family-footer').first().waitFor({ state: 'detached' })
  // A rebuilt question would leave this node disconnected, and a reset one would leave it closed;
  // both make the check fail.
  expect(await question?.evaluate((element: HTMLDetailsElement) => element.isConnected && element.open)).toBe(
    true,
  )
})
