/*
 * Makes single calls fail in different ways and checks that the screen tells the truth about it.
 * Reading screens must show an alert with a way on and recover later; actions must not report a
 * success that no proper answer confirmed. Each failure is set on the page by a helper, and the
 * reading test lifts it again before the next step so that failures do not pile up.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import { catchCall, dropCall, failCall, failureOf, meetPortal } from './kit/calls.ts'
import { button } from './kit/controls.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { open } from './kit/visitor.ts'

const NO_CONNECTION = 'Bağlantı kurulamadı.'

const alert = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text }).first()

/**
 * Looks up the path when the test runs, as the app chooses the id. It relies on the shop having a
 * post in review; without one the path would end in undefined.
 */
async function draftPath(): Promise<string> {
  const posts = await sharedApp.call<Post[]>('GET', 'listPosts', { as: 'shop' })
  return `/posts/${posts.find(({ status }) => status === 'review')?.id}`
}

test.each([
  ['listPosts', async () => '/posts'],
  ['getPost', draftPath],
  ['listConnections', async () => '/connect'],
])('the screen of %s says why it is empty, and comes with the network', async (call, path) => {
  const page = await visitor({ as: 'shop' })

  await step('an ended session leads to the sign-in', async () => {
    const restore = await failCall(page, call, 'Unauthorized')
    await open(page, await path())
    await alert(page, 'Oturumun kapanmış.').getByRole('link', { name: 'Yeniden giriş yap' }).waitFor()
    await restore()
  })
  await step('a failure without a word is one too', async () => {
    const nothing = { p: { k: ['error'], v: [{ t: 2, s: 1 }] }, t: 10 }
    // The answer is fulfilled with status 200, so the failure can be told from its content only.
    const restore = await catchCall(page, call, (route) =>
      route.fulfill({ json: nothing, headers: { 'x-tss-serialized': 'true' } }),
    )
    await open(page, await path())
    await button(page.getByRole('alert').first(), 'Yeniden dene').waitFor()
    await restore()
  })
  await step("a portal's page is no answer", async () => {
    const restore = await meetPortal(page, call)
    await open(page, await path())
    await alert(page, NO_CONNECTION).waitFor()
    await expect.poll(() => page.getByRole('heading', { level: 1 }).count()).toBe(1)
    await restore()
  })
  await step('offline it fails again, and does not wait', async () => {
    // The page is not opened again here, since that would fail offline. This step presses the
    // button of the alert that the portal step left behind.
    await page.context().setOffline(true)
    const restore = await dropCall(page, call)
    // The wait for the failure is set up before the click, or a quick failure could be missed.
    const failed = failureOf(page, call)
    await button(alert(page, NO_CONNECTION), 'Yeniden dene').click()
    await failed
    await alert(page, NO_CONNECTION).waitFor()
    await restore()
  })
  // Nobody presses the button this time: coming online must be enough to clear the alert.
  await page.context().setOffline(false)
  await alert(page, NO_CONNECTION).waitFor({ state: 'detached' })
})

test("a gateway's answer does not pass for a plan", async () => {
  const page = await visit(await draftPath(), { as: 'shop' })
  await catchCall(page, 'applyPostAction', (route) =>
    route.fulfill({ status: 503, json: { message: 'busy' } }),
  )
  await button(page, 'Planla').click()
  await button(page, 'Planı Kaydet & Zamanla').click()
  // A 503 from a gateway does not say whether the app acted, so the message must leave that open.
  await page.getByText('Yanıt gelmedi; işlem yapılmış olabilir.').waitFor()
  expect(await page.getByText('Takvime alındı').count()).toBe(0)
})

test("a portal's page does not pass for a mail that was sent", async () => {
  const page = await visit('/login')
  // Set after the sign-in page has loaded, so only the request for the mail meets the portal.
  await meetPortal(page, '/api/auth/request-password-reset')
  await button(page, 'Şifremi unuttum').click()
  await page.getByLabel('E-posta').fill('ayla@example.com')
  await button(page, 'Şifre yenileme e-postası gönder').click()
  await page.getByText(NO_CONNECTION).waitFor()
})
