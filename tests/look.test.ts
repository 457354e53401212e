/*
 * Tests how the pages look and react in a real browser: themes, contrast of site and device,
 * dialogs, toasts, bars and text size. Some tests reuse a shared phone or desktop tab, while those
 * that block storage, hold scripts or replace answers open a visitor of their own, and do so
 * before the page loads. Results are read from computed styles, element boxes and, once, from the
 * pixels of a screenshot. Polling is used where the page may still be settling.
 */
import jpeg from 'jpeg-js'
import type { Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall, holdCall } from './kit/calls.ts'
import { launchBrowser } from './kit/chromium.ts'
import { button } from './kit/controls.ts'
import { sharedApp, sharedTab, step, visit, visitor } from './kit/journey.ts'
import { hydrated, newVisitor, open, PHONE, SMALL_PHONE } from './kit/visitor.ts'

const DARK_FLOOR = 'rgb(27, 27, 27)'

const floorOf = (page: Page) => page.evaluate(() => getComputedStyle(document.body).backgroundColor)
const focused = (page: Page) => page.evaluate(() => document.activeElement?.textContent)
const themeIs = (page: Page, theme: string) => page.locator(`html[data-theme=${theme}]`).waitFor()

/** Opens the gallery as a slow phone shows it, without its script. What this gives back lets the script come. */
async function openWithoutScript(page: Page, address = '/ui'): Promise<() => Promise<void>> {
  // One promise holds back each matching script. Once it is resolved, waiting requests go on, and
  // later ones pass without delay.
  const { promise, resolve } = Promise.withResolvers<void>()
  await page.route('**/assets/*.js', (route) => promise.then(() => route.continue()))
  // Waiting for the load event would hang here, because the page's scripts are being held. The two
  // waits below stand in for it: the last button shows that the markup has come, the style sheet
  // that colours can be read.
  await page.goto(address, { waitUntil: 'commit' })
  await button(page, 'Metinsiz hazırla').last().waitFor()
  await page.waitForFunction(() => document.styleSheets.length > 0)
  // The release is handed back instead of run, so that the caller can look at or fill in the page
  // first. It resolves when the page is hydrated.
  return () => {
    resolve()
    return hydrated(page)
  }
}

/** Whoever minds the colours sets them. */
const openOn = { phone: sharedTab({ viewport: PHONE }), desk: sharedTab() }

// Four of the eight combinations are enough to show each site in both themes and on both devices,
// and each theme on both devices.
test.each([
  ['pelora', 'light', 'phone'],
  ['pelora', 'dark', 'desk'],
  ['tarvik', 'light', 'desk'],
  ['tarvik', 'dark', 'phone'],
] as const)(
  'every primitive is accessible and fits the screen: %s, %s',
  async (site, colorScheme, device) => {
    const page = await openOn[device](sharedApp.url('/ui', site))
    await page.emulateMedia({ colorScheme })
    await themeIs(page, colorScheme)
    // Counting before the server's header is gone would find two banners, and the accessibility
    // check would then judge a page in transition.
    await expect
      .poll(() => page.getByRole('banner').count(), { message: "the server's header has stayed" })
      .toBe(1)
    expect(await accessibilityFaults(page)).toEqual([])
    // A document wider than the viewport would scroll sideways.
    await expect
      .poll(() => page.evaluate(() => document.documentElement.scrollWidth))
      .toBeLessThanOrEqual(page.viewportSize()!.width)
  },
)

test('the theme follows the system, and a choice holds on the other site before any script has come', async () => {
  const page = await visit('/ui', { colorScheme: 'dark' })
  // Changing the system's scheme on an open page shows that the theme follows it live, not just at
  // the first load.
  await page.emulateMedia({ colorScheme: 'light' })
  await themeIs(page, 'light')
  // Dark is chosen while the system says light, so a dark floor on the other site can come from
  // the choice alone.
  await button(page, 'Karanlık').click()

  const letScriptCome = await openWithoutScript(page, sharedApp.url('/ui', 'tarvik'))
  // Read while the scripts are still held: the colour must already be right in the first paint. It
  // is read again after hydration, which must not undo it.
  expect(await floorOf(page)).toBe(DARK_FLOOR)
  await letScriptCome()
  await page.getByRole('button', { name: 'Karanlık', exact: true, pressed: true }).waitFor()
  expect(await floorOf(page)).toBe(DARK_FLOOR)
})

test.each(['pelora', 'tarvik'] as const)(
  'where the browser darkens light pages by itself, the field follows to its edge: %s',
  async (site) => {
    const page = await visitor({ site, viewport: PHONE, colorScheme: 'light' })
    // The browser's own darkening has no Playwright option, so it is switched on through the
    // DevTools protocol, before the page is opened.
    const devTools = await page.context().newCDPSession(page)
    await devTools.send('Emulation.setAutoDarkModeOverride', { enabled: true })
    await open(page, '/ui')
    const { y } = (await page.locator('main .field').first().boundingBox())!
    // A small square at the left edge of the screen, 20 pixels below the top of the field, where a
    // field that stops short of the edge would show.
    const corner = { x: 1, y: y + 20, width: 8, height: 8 }
    const { data } = jpeg.decode(await page.screenshot({ type: 'jpeg', clip: corner }))
    // The first three bytes are red, green and blue of the first pixel. The brightest must stay
    // below 120 of 255; an undarkened white would give 255.
    expect(Math.max(...data.subarray(0, 3))).toBeLessThan(120)
  },
)

test('with storage blocked the page works and the cookie keeps the theme', async () => {
  const page = await visitor()
  // An init script runs before the page's own scripts on each navigation, so storage is blocked
  // for both openings below.
  await page.addInitScript(() => {
    for (const name of ['localStorage', 'sessionStorage']) {
      Object.defineProperty(window, name, {
        get() {
          throw new DOMException('Access is denied', 'SecurityError')
        },
      })
    }
  })
  await open(page, '/ui')
  await button(page, 'Karanlık').click()
  // The second load has no storage to read the choice from, so the dark theme has to come from the
  // cookie.
  await open(page, '/ui')
  await themeIs(page, 'dark')
})

test("the staff's tokens win over site and theme, and their favicon is used", async () => {
  const page = await visitor({ site: 'tarvik', colorScheme: 'dark', reducedMotion: 'reduce' })
  const tokens = { accent: '#7a1f00', radius: 2, spacing: '', logo: '' }
  // Both answers are put in place before the page opens, since it may ask for them while loading.
  await answerCall(page, 'getSiteTexts', { version: 1, tr: {}, en: {}, tokens })
  await answerCall(page, '/api/brand', { pelora: { favicon: '/icon-192.png' } })
  await open(page, '/ui')
  await page.locator('#site-tokens').waitFor({ state: 'attached' })
  await page.locator('link[rel=icon][href="/icon-192.png"]').waitFor({ state: 'attached' })

  const drawn = await button(page, 'Ürün paylaş').evaluate((element) => {
    const { backgroundColor, borderRadius, color } = getComputedStyle(element)
    return { backgroundColor, borderRadius, color }
  })
  // The accent #7a1f00 is 122, 31, 0 in decimal, and the radius 2 becomes 2px. In oklch, lightness
  // 1 with chroma 0 is white, here the colour of the letters.
  expect(drawn).toEqual({
    backgroundColor: 'rgb(122, 31, 0)',
    borderRadius: '2px',
    color: expect.stringMatching(/^oklch\(1 0 /),
  })
})

test('dialogs keep the focus, close one by one, and leave toasts within reach', async () => {
  const page = await openOn.phone('/ui')
  const sheet = page.getByRole('dialog', { name: 'Paylaşım taşınsın mı?' })
  await button(page, 'Alt sayfa').click()
  await sheet.locator('input:focus').waitFor()

  await step('Escape closes only the question on top', async () => {
    await sheet.getByRole('button', { name: 'Sil' }).click()
    await button(page, 'Evet, devam et').waitFor()
    await page.keyboard.press('Escape')
    await button(page, 'Evet, devam et').waitFor({ state: 'detached' })
    // The focus goes back to the button inside the sheet that raised the question, which also
    // shows that the sheet itself is still there.
    expect(await focused(page)).toBe('Sil')
  })

  await step('the foot stays, under a hairline while there is more', async () => {
    const { y, height } = (await button(page, 'Taşı').boundingBox())!
    expect(y + height).toBeLessThan(PHONE.height)
    // The attribute is present while the body can be scrolled further. After scrolling to the end
    // the same locator must match nothing.
    await sheet.locator('[data-more-below]').waitFor()
    await sheet.locator('[data-more-below]').evaluate((body) => body.scrollTo(0, body.scrollHeight))
    await sheet.locator('[data-more-below]').waitFor({ state: 'detached' })
    // The button may not have moved down once the hairline is gone.
    expect((await button(page, 'Taşı').boundingBox())?.y).toBeLessThanOrEqual(y)
  })

  await step('a toast can be pressed over the dialog', async () => {
    await button(page, 'Taşı').click()
    await button(page, 'Geri al').click()
    await sheet.getByText('Geri alındı.').waitFor()
  })

  await step('only a press that begins beside the sheet closes it', async () => {
    // The press starts inside the sheet and is released beside it, as when text is selected with a
    // careless drag. That must leave the sheet open; the click that follows both starts and ends
    // at the same outside point and closes it.
    await sheet.getByLabel('Yeni saat').hover()
    await page.mouse.down()
    await page.mouse.move(200, 4)
    await page.mouse.up()
    await expect.poll(() => sheet.isVisible()).toBe(true)
    await page.mouse.click(200, 4)
    await sheet.waitFor({ state: 'detached' })
    expect(await focused(page)).toBe('Alt sayfa')
  })
})

// A window of 1280 by 1024 at 400 % zoom leaves 320 by 256 CSS pixels. A phone with its keyboard
// up can be just as low, so size alone cannot decide: the same viewport expects no lifted bar on a
// desktop and three on a touch device.
test.each([
  ['at 400 % no bar stays over the page', {}, 0],
  ["above a phone's keyboard they stay", { isMobile: true, hasTouch: true }, 3],
] as const)('%s', async (_, device, count) => {
  const page = await visit('/chat', { as: 'shop', viewport: { width: 320, height: 256 }, ...device })
  await page.locator('.ui-bottom-bar').waitFor()
  await page.locator('.shell-tabs').waitFor()
  const bars = page.locator('.shell-bar, .shell-tabs, .ui-bottom-bar')
  const positions = await bars.evaluateAll((all) => all.map((bar) => getComputedStyle(bar).position))
  expect(positions.filter((position) => position !== 'relative')).toHaveLength(count)
})

test('a new toast takes the place of the old one, under the header', async () => {
  const page = await visit('/ui', { viewport: PHONE, reducedMotion: 'reduce' })
  await button(page, 'Sürüyor').click()
  await page.getByText('Arka plan kaldırılıyor…').waitFor()
  await button(page, 'Olmadı').click()
  await page.getByText('Arka plan kaldırılıyor…').waitFor({ state: 'detached' })

  const header = (await page.getByRole('banner').boundingBox())!
  // The header's height serves as its lower edge, which holds while it sits at the top of the
  // screen. The toast is polled because it may still be moving.
  await expect
    .poll(async () => (await page.locator('.ui-toast').boundingBox())?.y)
    .toBeGreaterThan(header.height)
})

test('what was typed, ticked and picked before the script came is taken over', async () => {
  const page = await visitor()
  const letScriptCome = await openWithoutScript(page)
  const zone = page.getByLabel('Fotoğrafı sürükle veya seç')
  const photo = { name: 'simit.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('photo') }
  await page.getByLabel('Ürün Adı').fill('Simit')
  await page.getByLabel('okudum, onaylıyorum').uncheck()
  await zone.setInputFiles(photo)
  await letScriptCome()

  // Simit has five letters. The count shows that the script has read the value typed before it
  // came, and has not started from an empty field.
  await page.getByText('5 harf').waitFor()
  await page.getByRole('switch', { name: 'Instagram yorumları', checked: false }).waitFor()
  await page.getByText('simit.jpg').waitFor()
  // Emptied, so that the same file can be picked again.
  await expect.poll(() => zone.inputValue()).toBe('')
})

test('a tool of the composer that is offered late moves no other', async () => {
  const page = await visitor({ as: 'shop', viewport: PHONE })
  // The call is held before the page opens, so the first measurement is taken without the late
  // tool.
  const letCardsCome = await holdCall(page, 'listProductCards')
  await open(page, '/create')
  const places = () =>
    Promise.all(
      ['Örnekle dene', 'Diğer araçlar', 'Hazır metinler'].map((name) => button(page, name).boundingBox()),
    )
  const before = await places()
  letCardsCome()
  await button(page, 'Karttan getir').waitFor()
  // Position and size are both compared, so a neighbour that merely shrinks to make room fails
  // too.
  expect(await places()).toEqual(before)
})

test('where the device enlarges the letters alone, hours and names of days stay whole', async () => {
  // It leaves `rem` alone, as Android's web views do.
  const browser = await launchBrowser(['--blink-settings=minimumFontSize=20'])
  onTestFinished(() => browser.close())
  const page = await newVisitor(browser, sharedApp, { as: 'shop', viewport: SMALL_PHONE })
  await open(page, '/ui')
  const stop = () => getComputedStyle(document.documentElement).getPropertyValue('--text-stop')
  // The tangent of atan2 is the plain ratio of the two lengths, here 24 / 30 = 0.8, a number
  // without a unit.
  expect(await page.evaluate(stop), 'older Chromium divides pixels only').toBe('tan(atan2(24px, 30px))')
  for (const [path, words] of [
    ['/bugun', '.day-row > b'],
    ['/calendar', '.calendar-weekday'],
  ] as const) {
    await open(page, path)
    // A phone folds the days of the week that are over.
    const inSight = page.locator(words).filter({ visible: true })
    await inSight.first().waitFor()
    // A range over the word's contents gives one rectangle for each line box, so a word broken in
    // two gives 2.
    const lines = await inSight.evaluateAll((all) =>
      all.map((word) => {
        const range = document.createRange()
        range.selectNodeContents(word)
        return range.getClientRects().length
      }),
    )
    // The set folds equal counts together: 1, 1, 1 passes, while 1, 2, 1 leaves two values and
    // fails. An empty list fails as well.
    expect(new Set(lines), path).toEqual(new Set([1]))
  }
})
