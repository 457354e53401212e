/*
 * Checks the legal texts from the reader's side, partly in a browser and partly through plain
 * requests to one shared app. The browser tests follow a link into a dialog, out to the full page
 * and back, and compare what a stranger and a signed-in shop are shown. The request tests walk the
 * legal ids in both languages and search the answers for what must or must not be there.
 */
import { expect, test } from 'vitest'
import { LEGAL_IDS, legalJsonUrl, legalPageUrl } from '#locale/legal-urls.ts'
import { isLegalDocument } from '#locale/legal/legal-document.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { PHONE } from './kit/visitor.ts'

/**
 * Takes the path out of an absolute address, since new URL throws on a relative one, and sends it
 * to the shared app as the maker's site. The query is appended as it stands, so it has to bring
 * its own question mark.
 */
const fromMaker = (address: string, query = '') =>
  sharedApp.request(new URL(address).pathname + query, { site: 'maker' })

test('a legal link opens its text over the page; the full page leads back', async () => {
  const page = await visit('/faq', { viewport: PHONE })
  const cookies = page.getByRole('link', { name: 'Cookies', exact: true })
  const dialog = page.getByRole('dialog', { name: 'Cookie policy' })

  await step('reading and closing', async () => {
    await cookies.click()
    await dialog.getByRole('cell', { name: 'Keeps you signed in' }).waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
    await dialog.getByRole('button', { name: 'Close' }).click()
    await dialog.waitFor({ state: 'detached' })
    // The focus has to return to the link that opened the dialog. It is polled because this may
    // come after the dialog has left the page.
    await expect.poll(() => page.locator(':focus').textContent()).toBe('Cookies')
    expect(page.url()).toBe(sharedApp.url('/faq'))
  })
  await step('there and back', async () => {
    await cookies.click()
    await dialog.getByRole('link', { name: 'Open full page' }).click()
    await page.getByRole('heading', { level: 1, name: 'Cookie policy' }).waitFor()
    await page.getByRole('link', { name: 'Go back' }).click()
    await page.waitForURL('**/faq')
  })
})

test('the seller’s details are shown only with a session', async () => {
  const page = await visit('/sss')
  const reveal = async () => {
    await page.getByRole('link', { name: 'Satıcı bilgileri' }).click()
    await page.getByRole('button', { name: 'Satıcı bilgilerini göster' }).click()
  }
  await reveal()
  await page.getByText('Satıcı bilgileri giriş yaptığında gösterilir.').waitFor()
  // Closes the dialog, so that the second reveal can reach the link behind it.
  await page.keyboard.press('Escape')

  const signedIn = await visitor({ as: 'shop' })
  // Copies the session's cookies without a reload: the page that has just refused must show the
  // details on the next press.
  await page.context().addCookies(await signedIn.context().cookies())
  await reveal()
  await page.getByText('Örnek Vergi Dairesi · 0000000000').waitFor()
})

test('the maker’s site has every document in both languages, as record and as page', async () => {
  for (const lang of ['tr', 'en'] as const) {
    for (const id of LEGAL_IDS) {
      // An HTML answer in place of the record already fails here, in JSON.parse.
      const record = JSON.parse((await fromMaker(legalJsonUrl(id, lang))).text)
      expect(isLegalDocument(record), `${id} ${lang}`).toBe(true)
      // The title is compared unescaped, so one with an ampersand would fail if the page writes it
      // as an entity.
      expect((await fromMaker(legalPageUrl(id, lang))).text).toContain(`<h1>${record.title}</h1>`)
    }
  }
})

test('a full page keeps the seller and foreign return addresses from a stranger', async () => {
  const { text } = await fromMaker(legalPageUrl('satici-bilgileri', 'tr'), '?donus=https://example.com/')
  expect(text).not.toMatch(/example\.com|Vergi Dairesi/)
})

test('the licence page names what reaches a browser, with its text, and no tool', async () => {
  const { text } = await sharedApp.request('/licenses/third-party.html')
  expect(text).toMatch(/<summary>react-dom [\d.]+<\/summary><pre>MIT License/)
  expect(text).toContain('<summary>libheif-js ')
  expect(text).not.toContain('<summary>vitest ')
})
