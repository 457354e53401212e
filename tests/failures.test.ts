/*
 * Breaks a browser page in several ways and checks what the reader is left with: scripts renamed
 * by a release, requests that fail, code that throws, unknown addresses and bad error reports.
 * Most tests bring a page to rest, then fail its requests with `page.route` or restart the app on
 * another build, move on with `goWithin`, and compare the screen with the navigations that
 * `watchReloads` has gathered. The tests that restart the server take an app of their own, and
 * share one renamed build.
 */
import { cpSync, globSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { TEST_BUILD } from './kit/app.ts'
import { fileField, finishedPreview, nameField, pickPhoto } from './kit/composer.ts'
import { button, press } from './kit/controls.ts'
import { ownApp, sharedApp, visit, visitor } from './kit/journey.ts'
import { photoPath } from './kit/photos.ts'
import { fetched, hydrated, open, PHONE, settled } from './kit/visitor.ts'

const PUBLIC_CHROME = '**/assets/PublicChrome-*.js'
const CONTACT_SCREEN = '**/assets/iletisim.route-*.js'

/** As a link of the router would, without loading a new page. */
const goWithin = (page: Page, path: string) => page.evaluate((to) => history.pushState(null, '', to), path)

/**
 * Records navigation requests from the moment of the call, so it has to be called before the step
 * under test. The move by `goWithin` makes no request, so an entry here means that the page really
 * loaded anew or tried to.
 */
function watchReloads(page: Page): string[] {
  const addresses: string[] = []
  page.on('request', (request) => {
    if (request.isNavigationRequest()) addresses.push(request.url())
  })
  // The listener goes on filling this array, so tests read it later without asking again.
  return addresses
}

/** The same build with other names for all its scripts, which is what a release looks like to an open page. */
function buildNextRelease(): string {
  const build = mkdtempSync(`${TEST_BUILD}-`)
  cpSync(TEST_BUILD, build, { recursive: true })

  // The compressed copies hold the old names where a text replacement cannot reach them, so they
  // are deleted instead of renamed.
  for (const file of globSync(join(build, '**/*.js.br'))) rmSync(file)
  const scripts = new Set(readdirSync(join(build, 'client/assets')))
  // Serves for paths and for code alike. With `AppShell-x1.js` among the assets,
  // `./AppShell-x1.js` becomes `./next-AppShell-x1.js`, while a script that is not in
  // `client/assets` keeps its name.
  const renamed = (text: string) =>
    text.replace(/(?<=\/)[\w.-]+\.js\b/g, (name) => (scripts.has(name) ? `next-${name}` : name))
  for (const file of globSync(join(build, '**/*.js'))) {
    const code = readFileSync(file, 'utf8')
    // The old file has to go, or an open page would still find its scripts under the old names. A
    // file whose name does not change is written back to the same path.
    rmSync(file)
    writeFileSync(renamed(file), renamed(code))
  }
  return build
}

let built: string | undefined
/**
 * Built on first use and then kept. If no test asks for it, `built` stays undefined and the
 * clean-up has nothing to remove.
 */
const nextRelease = () => (built ??= buildNextRelease())
afterAll(() => built && rmSync(built, { recursive: true }))

test('a page that was open during a release reloads once, at the screen that was asked for', async () => {
  const app = await ownApp()
  const page = await visit('/sss', { app, allowErrors: true })
  // Until the page has fetched all it wants by itself.
  await page.waitForFunction(() => localStorage.getItem('pelora-site-texts'))
  await settled(page)
  await app.restart({ BUILD_DIR: nextRelease() })

  const reloads = watchReloads(page)
  // The wait starts before the move, because the load could be over by the time `goWithin`
  // returns.
  const reloaded = page.waitForEvent('load')
  await goWithin(page, '/iletisim?konu=fatura')
  await reloaded
  await hydrated(page)
  // Makes the page tall enough to scroll, so that the check at the end can tell a kept place from
  // a jump to the top.
  await page.addStyleTag({ content: 'main { padding-bottom: 3000px }' })
  await page.evaluate(() => scrollTo(0, 500))

  await page.waitForURL('**/iletisim?konu=fatura')
  // One reload, with the query that was asked for and a `_yeni` number added. The wait above has
  // already seen that number leave the address again.
  expect(reloads).toEqual([expect.stringMatching(/\/iletisim\?konu=fatura&_yeni=\d+$/)])
  // The count of reloads is cleared once the screen has opened, so a later release starts from
  // nothing.
  await expect.poll(() => page.evaluate(() => sessionStorage.getItem('pelora-chunk-reload'))).toBeNull()
  expect(await page.getByText('Sayfa açılamadı').count()).toBe(0)
  await expect
    .poll(() => page.evaluate(() => scrollY), { message: 'the reader keeps their place' })
    .toBeGreaterThan(0)
})

test('after a release an open composer offers a reload, which brings the words and the photo just picked', async () => {
  const app = await ownApp()
  const page = await visit('/create', { app, as: 'shop', viewport: PHONE, allowErrors: true })
  await settled(page)
  // It keeps the photo, and after the release it could not be had any more.
  await fetched(page, 'kept-files')
  await nameField(page).fill('Simit')
  await app.restart({ BUILD_DIR: nextRelease() })

  // Opening a photo needs a script that went with the old build. Here the page must not reload by
  // itself, since there is unsaved work, but offer it.
  await fileField(page).setInputFiles(photoPath('quarters.jpg'))
  const offer = page.locator('[data-sonner-toast]', { hasText: 'Fotoğrafı açan bölüm yüklenemedi.' })
  await Promise.all([page.waitForEvent('load'), press(offer, 'Sayfayı yenile')])
  await finishedPreview(page).waitFor()
  await expect.poll(() => nameField(page).inputValue()).toBe('Simit')
})

test('without a line the next screen says so, stays, and opens by itself', async () => {
  const page = await visit('/sss', { allowErrors: true })
  await settled(page)
  // The device counts as online, but nothing comes through.
  await page.route('**', (route) => route.abort())
  const reloads = watchReloads(page)
  await goWithin(page, '/iletisim')
  const notice = page.getByRole('alert').getByText('İnternet bağlantısı yok.')
  await notice.waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  // A retry while nothing comes through must end in the same notice. Even a failed attempt to
  // reload would show up in `reloads`.
  await press(page, 'Yeniden dene')
  await notice.waitFor()
  expect(reloads).toEqual([])

  // Nobody presses anything after this: the page has to notice by itself that requests succeed
  // again, and gets there with one reload.
  await page.unroute('**')
  await page.getByRole('heading', { level: 1, name: 'İletişim' }).waitFor()
  expect(reloads).toHaveLength(1)
})

test('a screen that stays missing is given up after two reloads, and a retry brings it', async () => {
  const page = await visit('/sss', { allowErrors: true })
  await page.route(CONTACT_SCREEN, (route) => route.fulfill({ status: 404 }))
  const reloads = watchReloads(page)
  await goWithin(page, '/iletisim')

  await expect.poll(() => reloads.length).toBe(2)
  // Waits for the address of the second reload, so that the heading is looked for in the last
  // document and not in one about to be replaced.
  await page.waitForURL(reloads[1]!)
  await page.getByRole('heading', { name: 'Sayfa açılamadı' }).waitFor()
  expect(reloads).toEqual([expect.stringContaining('_yeni='), expect.stringContaining('_yeni=')])

  await page.unroute(CONTACT_SCREEN)
  await Promise.all([page.waitForEvent('load'), page.getByRole('button', { name: 'Yeniden dene' }).click()])
  await hydrated(page)
  expect(await page.getByText('Sayfa açılamadı').count()).toBe(0)
})

test('a shell that stays missing is given up after two reloads', async () => {
  const page = await visitor({ as: 'shop', allowErrors: true })
  await page.route('**/assets/AppShell-*.js', (route) => route.fulfill({ status: 404 }))
  const loads = watchReloads(page)
  await page.goto('/posts', { waitUntil: 'commit' })
  // Three navigations: the `goto` itself, which is counted because the watch began before it, and
  // two reloads.
  await expect.poll(() => loads.length).toBe(3)
  await page.waitForURL(loads[2]!, { waitUntil: 'commit' })
  await button(page, 'Sayfayı yenile').waitFor()
  expect(loads).toHaveLength(3)
})

test('a late part that does not come costs no photo and no word; each press says so and tries again', async () => {
  const page = await visitor({ as: 'shop', allowErrors: true, viewport: PHONE })
  await page.route('**/assets/{AccountDrawer,NotificationPanel}-*.js', (route) =>
    route.fulfill({ status: 404 }),
  )
  await open(page, '/create')
  // Begins after the page is open, so the list has to stay empty to the end: a reload here could
  // cost the photo and the name.
  const reloads = watchReloads(page)
  await pickPhoto(page, 'quarters.jpg')
  await nameField(page).fill('Simit')

  await page.getByTestId('inbox-bell').click()
  await page.getByTestId('inbox-pop').getByRole('button', { name: 'Sayfayı yenile' }).waitFor()
  await page.keyboard.press('Escape')

  await button(page, 'Hesap ve ayarlar').click()
  await page
    .locator('[data-sonner-toast]', { hasText: 'Bu bölüm yüklenemedi.' })
    .getByRole('button', { name: 'Sayfayı yenile' })
    .waitFor()

  await page.unrouteAll()
  // The toast lies over the buttons, and stays for as long as the pointer rests on it.
  await button(page, 'Hesap ve ayarlar').press('Enter')
  await page.getByRole('dialog').getByRole('button', { name: 'Çıkış' }).first().waitFor()
  await page.keyboard.press('Escape')
  await page.getByTestId('inbox-bell').press('Enter')
  await page.getByTestId('inbox-pop').getByRole('heading', { name: 'Bildirimler' }).waitFor()

  expect(reloads).toEqual([])
  await expect.poll(() => nameField(page).inputValue()).toBe('Simit')
  await expect.poll(() => finishedPreview(page).count()).toBe(1)
})

test('a screen that throws shows a calm page and is reported', async () => {
  const page = await visit('/sss', { app: await ownApp(), allowErrors: true, viewport: PHONE })
  // Stands in for the screen's module and throws as soon as it renders. The message carries a mail
  // address, which the report must replace with `[e-posta]`.
  const body = 'export function component() { throw new TypeError("ayse@example.com is not a function") }'
  await page.route(CONTACT_SCREEN, (route) => route.fulfill({ contentType: 'text/javascript', body }))
  const reported = page.waitForResponse('**/api/errors')
  await goWithin(page, '/iletisim')

  await page.getByRole('alert').getByText('Sayfa yüklenirken beklenmeyen bir sorun oluştu.').waitFor()
  const answer = await reported
  expect(answer.status()).toBe(200)
  expect(answer.request().postDataJSON()).toMatchObject({
    message: '[e-posta] is not a function',
    context: 'sayfa=/iletisim',
  })
  expect(await accessibilityFaults(page)).toEqual([])
})

test('when the header’s code does not come, the page stays and offers another try', async () => {
  const page = await visitor({ allowErrors: true })
  // Runs before the page's own scripts and makes the two reloads look used up, so the failure is
  // shown at once instead of starting a reload.
  await page.addInitScript(() => sessionStorage.setItem('pelora-chunk-reload', '2'))
  await page.route(PUBLIC_CHROME, (route) => route.abort())
  await page.goto('/sss')
  await page.getByText('Bu bölüm yüklenemedi.').waitFor()
  await page.getByRole('heading', { name: 'Sık sorulan sorular' }).waitFor()

  await page.unrouteAll()
  await page.getByRole('button', { name: 'Yeniden dene' }).click()
  await page.getByRole('banner').waitFor()
  await page.getByRole('contentinfo').waitFor()
})

test('when the frame itself fails, the last screen still has its look and a way out', async () => {
  const page = await visitor({ allowErrors: true })
  const body =
    'export function PublicChrome({ side }) { if (!window.isMended) throw new Error(); return side }'
  await page.route(PUBLIC_CHROME, (route) => route.fulfill({ contentType: 'text/javascript', body }))
  await page.goto('/sss')

  const title = page.getByRole('heading', { name: 'Bir sorunla karşılaştık' })
  expect(await title.evaluate((element) => getComputedStyle(element).fontFamily)).toContain('Calistoga')
  expect(await accessibilityFaults(page)).toEqual([])

  // The replaced module reads this flag at each render. It lives on the current window and would
  // be lost with a new document.
  await page.evaluate('window.isMended = true')
  await page.getByRole('button', { name: 'Sayfayı Yenile' }).click()
  await page.getByRole('heading', { name: 'Sık sorulan sorular' }).waitFor()
})

test('an unknown address answers 404 with a way home', async () => {
  const page = await visitor({ locale: 'en', viewport: PHONE })
  expect((await page.goto('/posts/1/nowhere'))?.status()).toBe(404)
  await hydrated(page)
  await expect
    .poll(() => page.getByRole('link', { name: 'Back to home' }).getAttribute('href'))
    .toBe('/?lang=en')
  expect(await accessibilityFaults(page)).toEqual([])
})

// The first body does not parse, the second parses but has a number for its message, and the third
// is well formed but 20,014 bytes long.
test.each([
  ['no JSON', '{', 400],
  ['of another shape', '{"message":7}', 400],
  ['too large', JSON.stringify({ message: 'x'.repeat(20_000) }), 413],
])('a report that is %s is refused', async (_name, body, status) => {
  expect((await sharedApp.request('/api/errors', { body })).status).toBe(status)
})

test.each<[string, (page: Page) => Promise<unknown>]>([
  ['the other site', (page) => page.getByRole('menuitem', { name: 'Ardena' }).click()],
  [
    'a platform',
    (page) =>
      page
        .getByRole('listitem')
        .filter({ hasText: 'Pinterest' })
        .getByRole('button', { name: 'Bağla' })
        .click(),
  ],
])('without a line %s does not take the page’s place', async (_, leave) => {
  const page = await visit('/connect', { as: 'shop' })
  await settled(page)
  await button(page, 'Taş Fırın Pelora').click()
  await page.getByRole('menuitem', { name: 'Ardena' }).waitFor()
  // Set only once the page has settled and the menu is open, so that leaving is the first thing to
  // fail.
  await page.route('**', (route) => route.abort())
  await leave(page)
  await page.getByText('Bağlantı kurulamadı. İnternetini kontrol edip yeniden dene.').waitFor()
  // The overlay must not stay over a page that the reader never left. This wait also passes if
  // there was none.
  await page.locator('#dw-transition-overlay').waitFor({ state: 'detached' })
  expect(new URL(page.url()).pathname).toBe('/connect')
})
