/*
 * Follows the language from the first byte of an answer through switches, the step to the other
 * site, and storage that is broken or blocked. Some addresses fix a language and have a twin, as
 * /sss is Turkish and /faq English; on others the stored choice or the device decides. The last
 * test turns to the look that the staff's tokens give a page.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { answerCall, answerTo } from './kit/calls.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { hydrated, open, settled } from './kit/visitor.ts'

/** Its address fixes no language. */
const UNKNOWN_PAGE = '/boyle-bir-sayfa-yok'

const heading = (page: Page, name: string) => page.getByRole('heading', { name }).waitFor()
const switchTo = (page: Page, lang: string) => page.getByTestId(`lang-switch-${lang}`).click()

// Each row holds an address, the stored choice and the language expected. /sss stays Turkish
// against a stored 'en', `lang=en` beats a stored 'tr', and /bugun follows the cookie, or is
// Turkish without one.
test.each([
  ['/sss', 'en', 'tr'],
  ['/faq', 'tr', 'en'],
  ['/?lang=en', undefined, 'en'],
  ['/login?lang=en', 'tr', 'en'],
  ['/bugun', 'en', 'en'],
  ['/bugun', undefined, 'tr'],
  [UNKNOWN_PAGE, 'en', 'en'],
  ['/sss/yok', 'en', 'en'],
  ['/rehber/yok', 'en', 'en'],
] as const)('%s with the cookie %s is in %s from the first byte', async (path, locale, lang) => {
  const { text, headers } = await sharedApp.request(path, { locale })
  expect(/<html[^>]* lang="(\w+)"/.exec(text)?.[1]).toBe(lang)
  // The same address can differ by cookie, so a shared cache must not hand one visitor's page to
  // another.
  expect(headers['cache-control']).toContain('private')
})

test('a choice outlasts the device language, on both sites', async () => {
  const page = await visitor({ deviceLanguage: 'de-DE' })

  await step('a foreign device is led to the English twin', async () => {
    // The page moves on by itself, so this waits only for the first answer and leaves the rest to
    // the wait for the new address.
    await page.goto('/sss?from=friend', { waitUntil: 'commit' })
    await page.waitForURL('**/faq?from=friend')
    await hydrated(page)
  })
  await step('the switch leads back, and the page stays', async () => {
    await switchTo(page, 'tr')
    await page.waitForURL('**/sss')
    await hydrated(page)
    // Still on the Turkish page after its script has started: the choice now outweighs the German
    // device.
    await page.getByRole('button', { name: 'TR – Türkçe', pressed: true }).waitFor()
  })
  await step('the shop desk knows the choice', async () => {
    // The device is German, so Turkish here has to come from the choice made on the other site.
    await open(page, sharedApp.url(UNKNOWN_PAGE, 'tarvik'))
    await heading(page, 'Sayfa bulunamadı')
  })
  await step('a page without a twin changes in place', async () => {
    await switchTo(page, 'en')
    await heading(page, 'Page not found')
    await expect.poll(() => page.title()).toBe('Page not found (404) | Ardena')
    await expect.poll(() => page.locator('html').getAttribute('lang')).toBe('en')
  })
  await step('and the product knows that choice', async () => {
    // The address is Turkish, but the English chosen on the other site leads on to its twin.
    await page.goto('/sss', { waitUntil: 'commit' })
    await page.waitForURL('**/faq')
  })
})

test.each([
  ['/connect?connected=instagram', 'shop', 'Instagram connected.'],
  ['/login?error=access_denied', undefined, 'Sign-in was not completed. Try again, or sign in another way.'],
] as const)('what %s says on arrival is in the language of the device', async (path, as, sentence) => {
  const page = await visit(path, { as, deviceLanguage: 'en-GB' })
  await page.getByText(sentence).waitFor()
})

test('stored values of any shape leave the defaults', async () => {
  const page = await visitor({ deviceLanguage: 'en-GB' })
  // Runs before the page's own scripts, so they meet these values at their first read: a cookie
  // that cannot be percent-decoded, JSON of the wrong type, and lists or numbers where objects
  // belong.
  await page.addInitScript(() => {
    document.cookie = 'dovrel_lang=%E0%A4%A'
    localStorage.setItem('pelora-locale', '["tr"]')
    localStorage.setItem('dovrelworks_lang', 'null')
    localStorage.setItem('pelora-site-texts', '{"tr":[1],"en":{"msg.theme.label":{}},"tokens":7}')
  })
  await open(page, UNKNOWN_PAGE)
  await heading(page, 'Page not found')
})

test('with storage and cookies blocked the language can still be switched', async () => {
  const page = await visitor()
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Blocked', 'SecurityError')
    }
    // Merely reading the property throws, so even a check whether storage exists has to be
    // guarded.
    for (const name of ['localStorage', 'sessionStorage'])
      Object.defineProperty(window, name, { get: refuse })
    Object.defineProperty(document, 'cookie', { get: refuse, set: refuse })
  })
  await open(page, UNKNOWN_PAGE)
  await switchTo(page, 'en')
  await heading(page, 'Page not found')
})

test("the staff's tokens win over the look, survive an odd answer, and go when they are unset", async () => {
  const page = await visit(UNKNOWN_PAGE, { site: 'tarvik', colorScheme: 'dark' })
  const buttonLook = () =>
    page.getByRole('link', { name: 'Ana sayfaya dön' }).evaluate((button) => {
      const { backgroundColor, borderRadius } = getComputedStyle(button)
      return `${backgroundColor} ${borderRadius}`
    })
  async function reloadWith(answer: unknown) {
    // The page that is left has asked for its own by then.
    await settled(page)
    // Good for one call only, which is why the page left behind must have made its own before.
    await answerCall(page, 'getSiteTexts', answer, { times: 1 })
    // The wait begins before the page opens, so that a quick answer is not missed.
    const answered = answerTo(page, 'getSiteTexts')
    await open(page, UNKNOWN_PAGE)
    await answered
  }
  const ownLook = await buttonLook()

  await reloadWith({ tokens: { accent: 'rgb(200, 80, 0)', radius: 4 } })
  await expect.poll(buttonLook).toBe('rgb(200, 80, 0) 4px')

  // An answer of the wrong shape must leave the tokens of the last good one in force.
  await reloadWith('<html>Bad Gateway</html>')
  await expect.poll(buttonLook).toBe('rgb(200, 80, 0) 4px')

  // No answer is staged this time, so the tokens are unset and the look measured at the start must
  // return.
  await open(page, UNKNOWN_PAGE)
  await expect.poll(buttonLook).toBe(ownLook)
})
