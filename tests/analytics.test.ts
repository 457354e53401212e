/*
 * Checks which events the page tracks on the web and inside the phone app, and which calls the
 * phone app receives for its banner and its interstitials. Event lists are compared whole, so a
 * doubled or unexpected event fails as surely as a missing one. The phone app's test is one
 * journey on a single page: its recorded calls and its count of visited pages grow from step to
 * step, so the steps cannot change places.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { startApp } from './kit/app.ts'
import { button, press } from './kit/controls.ts'
import { step, visit, visitor } from './kit/journey.ts'
import { cookieBanner, recordRequests, trackedEvents } from './kit/outside.ts'
import { IN_PHONE_APP, playPhoneApp } from './kit/phone-app.ts'
import { addDraft } from './kit/post-page.ts'
import { AYLA, fillSignUp, signInThroughForm } from './kit/sign-in.ts'
import { DESK, loaded, open } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())

/**
 * Moves by the sidebar's link instead of loading the address, so the path must be exactly the href
 * of such a link.
 */
async function goTo(page: Page, path: string): Promise<void> {
  await page.locator(`.shell-sidebar a[href="${path}"]`).click()
  await page.waitForURL(`**${path}`)
}

async function publishDraft(page: Page): Promise<void> {
  // The two platforms chosen here are what the share event later reports as platforms: 2.
  await open(page, `/posts/${await addDraft(app, { platforms: ['instagram', 'x'] })}`)
  await loaded(page)
  await button(page, 'Paylaş').click()
  await page.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
}

test('a sign-up, the moves after it and the web vitals reach the data layer, each once', async () => {
  const page = await visit('/login?next=/posts', { app })
  await fillSignUp(page, AYLA)
  await press(page, 'Hesabı aç')
  await page.waitForURL('**/posts')
  await goTo(page, '/connect')

  await expect
    .poll(() => trackedEvents(page))
    .toEqual([
      { event: 'sign_up', method: 'email' },
      { event: 'page_view', page_path: '/posts' },
      { event: 'page_view', page_path: '/connect' },
    ])
  const layer = () => page.evaluate(() => JSON.stringify(window.dataLayer))
  // The largest paint is reported in its own time, so the layer is polled. The check for personal
  // data comes after it and therefore covers the web vitals entry as well.
  await expect.poll(layer).toContain('"web_vitals":{"name":"LCP"')
  expect(await layer()).not.toMatch(/ayla@|111 22/)
})

test('a sign-in is counted by the method that really ended it', async () => {
  const logins = async (page: Page) => (await trackedEvents(page)).filter(({ event }) => event === 'login')
  const page = await visit('/login', { app })

  await step('a provider is given up, and the password is used', async () => {
    await press(page, 'Google ile oturum aç')
    // Waiting for the provider's own button shows that the sign-in there had really begun before
    // it is abandoned.
    await button(page, 'İzin ver').waitFor()
    await open(page, '/login?next=/posts')
    // Begun before the sign-in and awaited after it. Once the entry is in session storage the
    // events are read a single time, and a login counted for the abandoned provider would show up
    // in the list.
    const reported = page.waitForFunction(() => sessionStorage.getItem('pelora-signup-source'))
    await signInThroughForm(page, app.credentials('member'))
    await reported
    expect(await logins(page)).toEqual([{ event: 'login', method: 'email' }])
  })

  await step('somebody else comes back from the provider', async () => {
    const other = await visit('/login?next=/posts', { app })
    await press(other, 'Google ile oturum aç')
    await press(other, 'İzin ver')
    await other.waitForURL('**/posts')
    await expect
      .poll(() => logins(other))
      .toEqual([{ event: 'login', method: expect.stringContaining('google') }])
  })
})

test('in the phone app the app’s consent holds, and its ads come at their pace', async () => {
  // The viewport follows the spread so that it wins over one that IN_PHONE_APP might bring.
  const page = await visitor({ app, as: 'shop', consent: 'undecided', ...IN_PHONE_APP, viewport: DESK })
  // The array keeps filling while the page runs, so the helpers below count it anew at each call.
  const calls = await playPhoneApp(page)
  const interstitials = () => calls.filter(([method]) => method === 'showInterstitial').length
  const requests = recordRequests(page)

  await step('no banner of ours, but the app’s', async () => {
    await open(page, '/posts')
    await expect.poll(() => calls).toContainEqual(['setBannerVisible', true])
    await expect.poll(requests.standIns).toContain('/gtm.js')
    // The tag manager was requested although nobody answered a banner here; only after that does
    // the absence of the banner count.
    expect(await cookieBanner(page).count()).toBe(0)
  })

  await step('the fourth page would bring one, but it is the composer', async () => {
    // With the opening of /posts these make four pages: /posts, /settings, /posts, /create. The
    // fourth is the composer, so the interstitial is held back until the move to /settings after
    // it.
    for (const path of ['/settings', '/posts', '/create']) await goTo(page, path)
    await page.getByRole('heading', { level: 1 }).waitFor()
    expect(interstitials()).toBe(0)
    await goTo(page, '/settings')
    await expect.poll(interstitials).toBe(1)
  })

  await step('publishing is counted, and brings one more', async () => {
    await publishDraft(page)
    await expect
      .poll(() => trackedEvents(page))
      .toEqual([{ event: 'share_success', source: 'direct', platforms: 2 }])
    await expect.poll(interstitials).toBe(2)
  })

  await step('the app’s banner stays through all loads, and goes with the session', async () => {
    const banner = () => calls.filter(([method]) => method === 'setBannerVisible').map(([, isOn]) => isOn)
    // Several full loads lie behind this point, and none of them may have switched the banner off
    // in between.
    expect(banner()).not.toContain(false)
    // Cookies and session storage both go, so that the next load finds nothing left of the
    // session.
    await page.context().clearCookies()
    await page.evaluate(() => sessionStorage.clear())
    await open(page, '/login')
    await expect.poll(() => banner().at(-1)).toBe(false)
  })
})
