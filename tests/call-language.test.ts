/*
 * Checks which language the service answers in, from the first page and its calls to mails and the
 * plain pages of other services. The tests set the device language, the cookie and the address,
 * then read the words or headers that result.
 */
import { expect, test } from 'vitest'
import { answerTo, isCallOf } from './kit/calls.ts'
import { button } from './kit/controls.ts'
import { ownApp, sharedApp, step, visit, visitor } from './kit/journey.ts'
import { open } from './kit/visitor.ts'

const ENGLISH_DEVICE = { deviceLanguage: 'en-GB' }

// The rows give the order of precedence. `?lang` wins over everything, a header ending in
// `-x-page` wins over the cookie, and the cookie wins over a plain header. A plain `en` without a
// cookie still gives Turkish.
test.each([
  ['?lang=tr', 'en-x-page', 'en', 'tr'],
  ['', 'en-x-page', 'tr', 'en'],
  ['', 'tr-x-page', 'en', 'tr'],
  ['', 'tr', 'en', 'en'],
  ['', 'en', undefined, 'tr'],
] as const)(
  'asked with "%s", the header %s and the cookie %s, the service speaks %s',
  async (query, header, locale, lang) => {
    const { text } = await sharedApp.request(`/${query}`, {
      site: 'sandbox',
      locale,
      headers: { 'accept-language': header },
    })
    expect(text).toContain(`<html lang="${lang}">`)
  },
)

test('an English device that never chose is answered in English, until it chooses Turkish', async () => {
  const page = await visitor({ as: 'shop', ...ENGLISH_DEVICE })
  // A set keeps each value once, so finding a single entry means that no recorded call carried
  // another language.
  const marks = new Set<string | undefined>()
  page.on('request', (request) => {
    if (/\/_serverFn\/|\/api\/auth\//.test(request.url())) marks.add(request.headers()['accept-language'])
  })

  await step('from the first call on', async () => {
    // Set up before the page opens, or the answer could pass before anyone listens. The same holds
    // for `again` below.
    const refusal = answerTo(page, 'getPost')
    await open(page, '/posts/yok')
    expect(await (await refusal).text()).toMatch(/not found/i)
    expect([...marks]).toEqual(['en-x-page'])
  })
  await step('a change of language reads everything again', async () => {
    const again = page.waitForRequest(
      (request) =>
        isCallOf('getPost')(new URL(request.url())) && request.headers()['accept-language'] === 'tr-x-page',
    )
    await page.evaluate(() => dispatchEvent(new CustomEvent('dovrelworks_lang_change', { detail: 'tr' })))
    await again
  })
})

test('its mails and the plain pages on its way are English too', async () => {
  const app = await ownApp()
  const page = await visit('/login', { app, ...ENGLISH_DEVICE })

  await step('a mail', async () => {
    await page.getByRole('button', { name: 'Forgot password' }).click()
    await page.locator('input[name=email]').fill(app.credentials('shop').email)
    await page.locator('button[type=submit]').click()
    const mailbox = async () => (await app.request('/mailbox', { site: 'maker' })).text
    await expect.poll(mailbox).toContain('Reset your password')
  })
  await step("a provider's page", async () => {
    // The mail step left the page on the password form, so sign-in starts afresh.
    await open(page, '/login')
    await page.getByRole('button', { name: 'Apple' }).click()
    await button(page, 'Allow').click()
    await page.waitForURL('**/bugun')
  })
  await step("a platform's permission page", async () => {
    const shop = await visit('/connect', { app, as: 'shop', ...ENGLISH_DEVICE })
    await button(shop.getByRole('group', { name: 'Pinterest' }), 'Connect').click()
    await button(shop, 'Allow').waitFor()
  })
})
