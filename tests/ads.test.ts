/*
 * Checks where ads appear on an article, for whom, how many, and that they do not shift the page.
 * All tests share one app, and its staff settings are state they have in common: these are reset
 * before each test, so a test that needs others sets them before it opens the page. The tests that
 * begin undecided answer the banner themselves; the rest start with consent already granted,
 * several of them through one helper that also reports whether the ad library was requested.
 */
import type { Page } from 'playwright-core'
import { afterAll, beforeEach, expect, test } from 'vitest'
import { startApp } from './kit/app.ts'
import { dropCall, holdCall } from './kit/calls.ts'
import { visit, visitor, type VisitOptions } from './kit/journey.ts'
import { answerBanner, recordRequests, setStaffSettings } from './kit/outside.ts'
import { open, PHONE, settled } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())
beforeEach(() => setStaffSettings(app, {}))

const ARTICLE = '/rehber/instagram-hashtag-secimi'
const AD_LIBRARY = '/pagead/js/adsbygoogle.js'

/**
 * A slot with data-rail counts as a rail whatever its placement says; the others give their
 * placement. Slots without the sample ad's text are left out, so polling this list also waits for
 * the filling.
 */
const placements = (page: Page) =>
  page
    .locator('.ad-slot:has-text("Örnek reklam")')
    .evaluateAll((slots) => slots.map(({ dataset }) => (dataset.rail ? 'rail' : dataset.placement)))

/** Reads the article after a yes, and says whether the network's library was asked for. */
async function read(options: VisitOptions) {
  const page = await visitor({ app, consent: 'granted', ...options })
  // Recording starts before the page opens, so that requests of the first load are caught too.
  const requests = recordRequests(page)
  await open(page, ARTICLE)
  await settled(page)
  // What comes at the first input may not listen for it yet.
  await expect
    .poll(() => page.keyboard.press('Shift').then(requests.standIns))
    .toContain('/translate/element.js')
  // This is read after the translate script was asked for, so a false here does not just mean that
  // the page was still loading.
  return { page, hasLibrary: requests.standIns().includes(AD_LIBRARY) }
}

test('a visitor’s yes fills the rails of an article, and they go with it', async () => {
  const page = await visit(ARTICLE, { app, consent: 'undecided' })
  await answerBanner(page, 'Kabul et')
  await expect.poll(() => placements(page)).toEqual(['rail', 'rail'])

  await page.getByRole('banner').getByRole('link', { name: 'Özellikler' }).click()
  await expect.poll(() => page.locator('.ad-slot, #pelora-adsense').count()).toBe(0)
})

test('on a phone an ad that fills its place moves nothing in sight', async () => {
  const page = await visit(ARTICLE, { app, consent: 'undecided', viewport: PHONE })
  const places = () =>
    page
      .locator('article :is(h1, h2)')
      .evaluateAll((all) => all.map((each) => each.getBoundingClientRect().top))
  // Tops are measured before the yes and compared exactly afterwards, so a shift of a single pixel
  // in any heading fails the test.
  const before = await places()
  await answerBanner(page, 'Kabul et')
  await expect.poll(() => placements(page)).toEqual(['rail', 'rail'])
  await page.locator('.ad-slot[data-filled=true]').nth(1).waitFor()
  expect(await places()).toEqual(before)
})

test('the bakery gets as many units in the text as the staff’s rule says', async () => {
  const before = await read({ as: 'shop' })
  await expect.poll(() => placements(before.page)).toEqual(['guide', 'guide', 'guide'])

  // The rule changes between two readings by separate visitors: the first finds three units, the
  // second one.
  setStaffSettings(app, { adRules: { slots: 1 } })
  const { page } = await read({ as: 'shop' })
  await expect.poll(() => placements(page)).toEqual(['guide'])
})

test.for([
  // On a busy machine the account of the seeds is half an hour old by now.
  { who: 'a new account', as: 'newcomer', settings: { adGraceMinutes: 1440 } },
  { who: 'the service’s owner', as: 'owner', settings: {} },
  { who: 'a visitor while ads are off', as: undefined, settings: { adsEnabled: false } },
] as const)('the ad network hears nothing of $who', async ({ as, settings }) => {
  setStaffSettings(app, settings)
  const { page, hasLibrary } = await read({ as })
  expect([hasLibrary, await page.locator('.ad-slot').count()]).toEqual([false, 0])
})

test('the rails wait for the staff’s settings, and not for a session that cannot be read', async () => {
  const page = await visitor({ app, consent: 'granted' })
  const letGo = await holdCall(page, '/api/remote-config')
  await dropCall(page, '/api/auth/get-session')
  // The wait is set up before the page opens, since the response could otherwise come before
  // anyone listens.
  const unitLoaded = page.waitForResponse(/AllowedAdUnit.*\.js/)
  await open(page, ARTICLE)
  await unitLoaded
  await page.locator('script[src*="/beacons/"]').first().waitFor({ state: 'attached' })
  // Finding no slot proves something only now: the unit's code has loaded and a beacon script is
  // attached, so just the held settings can be missing.
  expect(await page.locator('.ad-slot').count()).toBe(0)
  letGo()
  await expect.poll(() => placements(page)).toEqual(['rail', 'rail'])
})

test('behind an ad blocker the units take no room, and then go', async () => {
  const page = await visitor({ app, consent: 'granted', viewport: PHONE })
  await page.route(`**${AD_LIBRARY}*`, (route) => route.abort())
  // The clock has to be replaced before the page loads, so that the page's timers run on it and
  // can be moved on below.
  await page.clock.install()
  await open(page, ARTICLE)
  const slots = page.locator('.ad-slot')
  const heights = () => slots.evaluateAll((all) => all.map((slot) => slot.getBoundingClientRect().height))
  // Two zeros mean that both units are there without taking room; the empty list further down
  // means that they are gone.
  await expect.poll(heights).toEqual([0, 0])
  // Waits for the fonts first, because a font that arrives late could change the height between
  // the two measurements.
  const height = () => page.evaluate(() => document.fonts.ready.then(() => document.body.scrollHeight))
  const withWaitingUnits = await height()

  await page.clock.fastForward(10_000)
  await expect.poll(heights).toEqual([])
  expect(await height()).toBe(withWaitingUnits)
})
