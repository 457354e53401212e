/*
 * Opens screens that need a session in a real browser and checks who gets to see them when the
 * session is missing, unreadable, ended or replaced by another person's. Most cases either block
 * or watch the session call, or clear cookies, and then wait for the address or text that the page
 * settles on. Waits for a request or a failure are set up before the step that causes it, because
 * an event that has already passed would not be seen.
 */
import { expect, test } from 'vitest'
import { operationId } from '../scripts/build/operation-ids.ts'
import { dropCall, failureOf } from './kit/calls.ts'
import { field } from './kit/controls.ts'
import { sharedApp, visit, visitor } from './kit/journey.ts'
import { returnToTab } from './kit/post-page.ts'
import { signInThroughForm } from './kit/sign-in.ts'
import { open } from './kit/visitor.ts'

const SESSION = '/api/auth/get-session'
const SCREEN = 'Katalogdaki ürün kartları.'

test.each(['pelora', 'tarvik'] as const)(
  'a stranger on %s is sent to sign in, with the way back',
  async (site) => {
    const page = await visitor({ site })
    await page.goto('/urunler?sayfa=2#son')
    await page.waitForURL((url) => url.pathname === '/login')
    const url = new URL(page.url())
    expect([url.origin, url.searchParams.get('next')]).toEqual([
      sharedApp.url(''),
      sharedApp.url('/urunler?sayfa=2#son', site),
    ])
  },
)

test('a signed-in page asks for person and records once, while its scripts are on their way', async () => {
  const page = await visitor({ as: 'shop' })
  const calls = [SESSION, `/_serverFn/${operationId('getPost')}`]
  // Both waits exist before the page opens. The route below holds every matching script until they
  // resolve, so a call that depended on one of those scripts would leave the test hanging.
  const asked = Promise.all(
    calls.map((call) => page.waitForRequest((request) => request.url().includes(call))),
  )
  // No other script comes before both are asked for.
  await page.route('**/assets/*.js', (route) => asked.then(() => route.continue()))
  await open(page, '/posts/sesame-rings-published')
  await page.getByRole('heading', { level: 1 }).waitFor()
  const sent = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))
  // Exactly one entry each: the app's own code, once it has arrived, must use the early answer
  // instead of asking again.
  for (const call of calls) expect(sent.filter((name) => name.includes(call))).toHaveLength(1)
})

test('a session that cannot be read ends in a message, not in the sign-in', async () => {
  const page = await visitor({ as: 'shop' })
  // The clock has to be installed before the page sets its timers, or the jump of 8000 ms below
  // would not move them.
  await page.clock.install()
  const reconnect = await dropCall(page, SESSION)
  await open(page, '/urunler')
  await page.clock.fastForward(8000)
  await page.getByText('Giriş doğrulanamadı').waitFor()

  await reconnect()
  // Blocking a call does not take the browser offline, so the event that tells a page of a
  // returned network is sent by hand.
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await page.getByText(SCREEN).waitFor()
})

test('a known session outlasts a failed read; only an answer without a user sends away', async () => {
  const page = await visit('/urunler', { as: 'shop' })
  // The handle stays tied to this one node. If the screen were torn down and drawn again, the same
  // text would be found, but this node would no longer be connected.
  const screen = await page.getByText(SCREEN).elementHandle()

  await dropCall(page, SESSION, { times: 1 })
  await Promise.all([failureOf(page, SESSION), returnToTab(page)])
  expect(await screen?.evaluate((element) => element.isConnected)).toBe(true)

  await page.context().clearCookies()
  await returnToTab(page)
  await page.waitForURL((url) => url.pathname === '/login')
  await page.getByText('Oturumun kapanmış').waitFor()
})

test('a dead token in the tab does not hide the session of the cookie', async () => {
  const page = await visitor({ as: 'shop' })
  await page.addInitScript(() => sessionStorage.setItem('duda-auth.bearer-token', 'ended'))
  await open(page, '/urunler')
  await page.getByText(SCREEN).waitFor()
})

test('a tab that was left open goes to whoever signs in next, without what the last person typed', async () => {
  const left = await visit('/account', { as: 'shop' })
  await field(left, 'Ad soyad').fill('Nermin Yeni')
  // Both tabs share one context and so one set of cookies: the sign-in in the second tab also
  // counts for the one left open.
  await left.context().clearCookies({ name: /session/ })
  const other = await left.context().newPage()
  await open(other, '/login')
  await signInThroughForm(other, sharedApp.credentials('owner'))
  await expect.poll(() => field(left, 'Ad soyad').inputValue()).toBe('Selin Yurt')
})

test('an invitation that signing in interrupted is taken up once', async () => {
  const token = 'a'.repeat(24)
  const page = await visit('/sss', { as: 'shop' })
  await page.evaluate((value) => localStorage.setItem('pelora-team-invite', value), token)
  await page.goto('/urunler')
  await page.waitForURL(`**/ekip/katil?t=${token}`)
  // The stored token has to go, or a later visit could be sent to the invitation again.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('pelora-team-invite'))).toBeNull()
})
