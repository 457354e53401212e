/*
 * Takes visitors through the sign-in form in a browser: over wrong input, lost calls, scripts that
 * come late and a session that does not answer. The redirect tests need no page and read the
 * server's `location` header instead. The tests share one running app, and a call that is to fail
 * or to be answered by the test is set up before the press or load that sends it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall, catchCall, dropCall } from './kit/calls.ts'
import { press } from './kit/controls.ts'
import { doubleTextSize } from './kit/edges.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { sendSignInForm, signInThroughForm } from './kit/sign-in.ts'
import { hydrated, open, PHONE, settled, SMALL_PHONE } from './kit/visitor.ts'

const alertOf = (page: Page) => page.getByRole('alert').textContent()

// The last sign-in asks two things of the form: Turkish upper case turns `i` into `İ`, whose plain
// lower case is `i` plus a combining dot and so not the address again, and there is a space on
// either side.
test('a visitor comes from the landing, mends what was wrong, and arrives at the day', async () => {
  const shop = sharedApp.credentials('shop')
  const page = await visit('/', { viewport: PHONE })
  expect(await accessibilityFaults(page)).toEqual([])
  await page.getByRole('main').getByRole('link', { name: 'Ücretsiz başla' }).first().click()
  await page.getByRole('heading', { name: 'Hesap oluştur' }).waitFor()
  await press(page, 'Zaten hesabın var mı? Giriş yap')

  await step('a wrong address is told under its field, which gets the focus', async () => {
    await settled(page)
    await sendSignInForm(page, { ...shop, email: 'nermin @example.com' })
    expect(await alertOf(page)).toBe('E-posta geçersiz.')
    await page.locator('[name=email][aria-invalid]:focus').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })
  await step('a wrong password and a lost connection leave what was typed', async () => {
    await sendSignInForm(page, { ...shop, password: 'yanlış şifre' })
    await page.getByText('E-posta veya şifre hatalı').waitFor()
    // `times: 1` loses only the next sign-in call, so the real one at the end gets through.
    await dropCall(page, '/api/auth/sign-in/email', { times: 1 })
    await press(page, 'E-posta ile gir')
    await page.getByText('Bağlantı kurulamadı').waitFor()
    await expect.poll(() => page.getByLabel('Şifre').inputValue()).toBe('yanlış şifre')
  })
  // With Caps Lock on, a Turkish keyboard writes NERMİN.
  await signInThroughForm(page, { ...shop, email: ` ${shop.email.toLocaleUpperCase('tr')} ` })
  expect(page.url()).toBe(sharedApp.url('/bugun'))
})

test('what is typed before the script has come is sent once it is there', async () => {
  const { email, password } = sharedApp.credentials('shop')
  const page = await visitor()
  const script = Promise.withResolvers<void>()
  await page.route('**/assets/*.js', (route) => script.promise.then(() => route.continue()))
  // `commit` returns as soon as the answer begins; the load event would wait for the scripts that
  // are held back, and the test would hang.
  await page.goto('/login?next=%2Fposts%3Fa%3D1', { waitUntil: 'commit' })
  await page.getByLabel('E-posta').fill(email)
  await page.getByLabel('Şifre').fill(password)
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Apple ile giriş yap', disabled: true }).waitFor()

  script.resolve()
  // Nothing is typed again, so both values have to outlive the arrival of the script. `next` is
  // then decoded to `/posts?a=1`.
  await press(page, 'E-posta ile gir')
  await page.waitForURL('**/posts?a=1')
})

test.each([
  ['/urunler?sayfa=2', '/urunler?sayfa=2'],
  ['/login?next=/siparisler', '/siparisler'],
])('the shop desk hands %s to the shared sign-in and gets its visitor back', async (from, to) => {
  const page = await visitor({ site: 'tarvik', locale: 'en' })
  await page.goto(from, { waitUntil: 'commit' })
  await signInThroughForm(page, sharedApp.credentials('shop'))
  expect(page.url()).toBe(sharedApp.url(to, 'tarvik'))
})

test('the page stays on its own site for a path that would read as a host once it is tidied', async () => {
  // Resolving `/a/..//evil.example` leaves `//evil.example`, which as a link names another host.
  // The path is encoded so that it stays one value of `next`.
  const page = await visit(`/login?next=${encodeURIComponent('/a/..//evil.example')}`)
  await signInThroughForm(page, sharedApp.credentials('shop'))
  expect(new URL(page.url()).origin).toBe(sharedApp.url(''))
})

// URL parsers drop a tab, so `/%09/evil.example`, once decoded, reads as `//evil.example`; both
// have to end at `/`.
test.each([
  ['/', '/bugun'],
  ['/index', '/bugun'],
  ['/login?next=/posts', '/posts'],
  ['/login?next=/%C3%BCr%C3%BCn', '/%C3%BCr%C3%BCn'],
  ['/login?next=//evil.example', '/'],
  ['/login?next=/%09/evil.example', '/'],
])('the server sends a signed-in visitor of %s on to %s', async (from, to) => {
  const { headers } = await sharedApp.request(from, { as: 'shop' })
  // `location` may be relative, so it is resolved against the app. That also evens out the
  // spelling: `/ürün` and `/%C3%BCr%C3%BCn` give the same `href`.
  expect(new URL(headers.location ?? '', sharedApp.url('')).href).toBe(sharedApp.url(to))
})

// In each row, removing the dot segments leaves at least two slashes at the front; `%2e` counts as
// a dot too.
test.each(['/.//evil.example', '/a/..//evil.example', '/%2e//evil.example', '/.//.//evil.example'])(
  'the server does not let %s out of the site',
  async (next) => {
    const { headers } = await sharedApp.request(`/login?next=${encodeURIComponent(next)}`, { as: 'shop' })
    expect(new URL(headers.location ?? '', sharedApp.url('')).origin).toBe(sharedApp.url(''))
  },
)

test.each([
  ['pelora', '/', 'Ürün fotoğrafından'],
  ['pelora', '/en', 'Turn a product photo'],
  ['tarvik', '/', 'Dükkanının bugününü'],
  ['tarvik', '/en/', 'See your shop'],
  ['tarvik', '/index', 'Ürün fotoğrafından'],
] as const)('on %s, %s is the landing that begins "%s"', async (site, path, title) => {
  const { text } = await sharedApp.request(path, { site })
  // The title may be split into spans, so these tags are taken out before the words are compared;
  // the pattern lets the `h1` have attributes.
  expect(text.replaceAll(/<\/?span[^>]*>/g, '')).toMatch(new RegExp(`<h1[^>]*>${title}`))
})

test('a session that only the page knows of leads from the landing to the day', async () => {
  const token = await sharedApp.tokenOf('shop')
  const page = await visitor()
  // No session cookie goes with the request, so the server sends the landing, and it takes a
  // script in the page to find this token and lead on.
  await page.addInitScript((kept) => sessionStorage.setItem('duda-auth.bearer-token', kept), token)
  await page.goto('/', { waitUntil: 'commit' })
  await page.waitForURL('**/bugun')
})

test('an address that the server wants confirmed gets the mail again, after a wait', async () => {
  const page = await visitor({ locale: 'en' })
  // The clock is replaced before the page loads, so that the countdown runs on it and 15 seconds
  // pass at once.
  await page.clock.install()
  await catchCall(page, '/api/auth/sign-in/email', (route) =>
    route.fulfill({ status: 403, json: { code: 'EMAIL_NOT_VERIFIED' } }),
  )
  await open(page, '/login')
  await sendSignInForm(page, { email: 'ayla@example.com', password: 'çok gizli' })
  expect(await alertOf(page)).toBe('Verify your email first. Tap the link in your inbox.')

  await dropCall(page, '/api/auth/send-verification-email', { times: 1 })
  await press(page, 'Resend verification email')
  await page.getByText('The verification email could not be sent').waitFor()
  // A failed send locks the button for a while as well, not only a successful one.
  await page.getByRole('button', { name: /^Wait \d+s to resend$/, disabled: true }).waitFor()

  await page.clock.fastForward(15_000)
  await answerCall(page, '/api/auth/send-verification-email', { status: true })
  await press(page, 'Resend verification email')
  await page.getByRole('status').getByText('Verification email sent again').waitFor()
  await page.getByRole('button', { name: /^Wait \d+s to resend$/, disabled: true }).waitFor()
})

test('a session that does not answer is told after a while, and the form stays usable', async () => {
  const page = await visitor()
  await page.clock.install()
  const letThrough = await dropCall(page, '/api/auth/get-session')
  await page.goto('/login?hesap=silindi')
  // The timer that gives up on the session must be running before the clock jumps, or the 8
  // seconds would pass without it.
  await hydrated(page)
  await page.getByText('Hesabın ve verilerin silindi.').waitFor()
  await page.clock.fastForward(8000)
  await page.getByText('Oturum doğrulanamadı.').waitFor()
  await letThrough()
  await signInThroughForm(page, sharedApp.credentials('shop'))
})

test('the shop desk’s landing does not ask for the session of a visitor known to be signed out', async () => {
  const page = await visitor({ site: 'tarvik' })
  const asked: string[] = []
  // Listening starts before the page opens, and `settled` gives a late request time to show.
  page.on('request', (request) => asked.push(new URL(request.url()).pathname))
  await open(page, '/')
  await settled(page)
  expect(asked).not.toContain('/api/auth/get-session')
})

test('a small phone shows the way to sign-up at once, and cuts nothing off at twice the text size', async () => {
  const page = await visit('/login', { viewport: SMALL_PHONE })
  await page.evaluate(() => document.fonts.ready)
  const wayToSignUp = page.getByRole('button', { name: 'Hesabın yok mu? Oluştur' })
  expect(await wayToSignUp.evaluate((link) => link.getBoundingClientRect().bottom)).toBeLessThanOrEqual(640)

  await doubleTextSize(page)
  // Parts that end beyond 360 count as cut off, with half a pixel left for rounding: 360.4 passes
  // and 361 does not.
  const cutOff = await page
    .locator('main *')
    .evaluateAll((all) => all.filter((part) => part.getBoundingClientRect().right > 360.5).length)
  expect(cutOff).toBe(0)
})
