/*
 * Checks the contact, deletion, Android download and seller pages, both as full pages and as
 * sheets over the settings. Browser journeys type, press and read visible text, while the download
 * and seller tests compare raw responses. The contact journey and the package test change data, so
 * they run on an app started here and stopped at the end; the others use the shared one. Failures
 * are injected per call name or path, just before the action that should meet them.
 */
import { createHash } from 'node:crypto'
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { afterAll, expect, test } from 'vitest'
import { BEARER_TOKEN_STORAGE_KEY } from '#core/session/bearer-token.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { dropCall, failCall, holdCall, loseAnswer } from './kit/calls.ts'
import { button, sees } from './kit/controls.ts'
import { sharedApp, sharedTab, step, visit, visitor } from './kit/journey.ts'
import { hydrated, open, PHONE } from './kit/visitor.ts'

// For the two journeys that write: one to the maker, the other beside the data.
const app = await startApp()
afterAll(() => app.stop())

/**
 * The markup must reach the mailbox as plain characters: the final search looks for the tags as
 * text, which rendered bold type would not match.
 */
const MESSAGE = '<b>Merhaba</b>, bir sorum var.'

test('a message typed before script and session arrives once, whatever fails on the way', async () => {
  const page = await visitor({ app, as: 'shop' })
  const message = page.getByLabel('Mesaj / Message')
  const send = () => button(page, 'Gönder').click()
  // Scripts and session are held separately, which lets the test type before hydration and then
  // pass through the moment when script runs but the session is still unknown.
  const releaseScripts = await holdCall(page, '/assets/index-')
  const releaseSession = await holdCall(page, '/api/auth/get-session')

  // Waiting for the load event would hang here, because the held script keeps it from firing.
  await page.goto('/iletisim', { waitUntil: 'commit' })
  await page.getByLabel('Ad / Name').fill(' Nermin ')
  await page.getByLabel('E-posta / Email').fill('nermin@example.com')
  await message.fill(MESSAGE)
  // Enter is pressed while no script runs, so the form's plain behaviour must not lose what was
  // typed.
  await page.getByLabel('Ad / Name').press('Enter')
  // Proves that the typing above really came before hydration; otherwise the test would pass
  // without testing it.
  expect(await page.locator('html[data-hydrated]').count()).toBe(0)
  releaseScripts()
  await hydrated(page)
  releaseSession()
  await page.getByRole('navigation', { name: 'Yasal', exact: true }).waitFor()

  await send()
  await sees(page, 'Göndermek için KVKK aydınlatma metnini onayla.')
  await page.getByRole('checkbox').check()
  expect(await accessibilityFaults(page)).toEqual([])

  await step('only a Turkish refusal is shown as it came', async () => {
    // Each refusal is set for one call, so the next press meets the next one. The English text is
    // replaced by a general sentence, the Turkish one appears unchanged.
    await failCall(page, 'sendContactMessage', 'Column missing.', { times: 1 })
    await send()
    await sees(page, 'Gönderilemedi. Biraz sonra yeniden dene.')
    await failCall(page, 'sendContactMessage', 'Çok fazla mesaj.', { times: 1 })
    await send()
    await sees(page, 'Çok fazla mesaj.')
  })

  // The page must report success although the answer is lost, and the count of one in the mailbox
  // below shows that no repeat stored a second message.
  await loseAnswer(page, 'sendContactMessage')
  await send()
  await sees(page, 'Talebin alındı')
  await expect.poll(() => message.inputValue()).toBe('')
  // After sending, the message empties but the consent stays ticked.
  await expect.poll(() => page.getByRole('checkbox').isChecked()).toBe(true)

  await page.goto(app.url('/mailbox', 'maker'))
  // The name was typed as ' Nermin ' with spaces around it and arrives trimmed.
  await expect.poll(() => page.getByText(`${MESSAGE} Gönderen: Nermin, nermin@example.com`).count()).toBe(1)
})

test('a deletion code is done, unknown or not loaded, each in its own words', async () => {
  const page = await visit('/veri-silme?code=ornek-silme')
  await sees(page, 'Silme isteğin tamamlandı. / This deletion request is done.')
  expect(await accessibilityFaults(page)).toEqual([])
  await step('in either language', async () => {
    await button(page, 'EN – English').click()
    // The code has to survive the change of language in both directions, or the status would be
    // lost on the way.
    await page.waitForURL('**/data-deletion?code=ornek-silme')
    await sees(page, 'This deletion request is done.')
    await hydrated(page)
    await page.getByRole('contentinfo').getByRole('link', { name: 'Türkçe' }).click()
    await page.waitForURL('**/veri-silme?code=ornek-silme')
  })
  await open(page, `/veri-silme?code=${'1'.repeat(120)}`)
  await sees(page, 'Bu bağlantı bir silme kaydı açmadı.')
  await dropCall(page, 'getDataDeletionStatus')
  await open(page, '/veri-silme?code=ornek-silme')
  await sees(page, 'Silme kaydı şu an yüklenemedi.')
})

test('the Android package is offered only while there is a file, with that file’s size and digest', async () => {
  const downloads = ['/apk/dovrelworks.apk', '/apk/pelora-release.apk']
  const { text } = await app.request('/indir')
  expect(text).toContain('Kurulum dosyası henüz yayında değil')
  expect(text).toContain('content="noindex,follow"')
  expect(text).not.toMatch(/apk-download|imzalıdır|MobileApplication/)
  // Checked before the folder exists, so these paths must answer 404 rather than fail on a missing
  // directory.
  for (const path of [...downloads, '/apk/latest.json']) expect((await app.request(path)).status).toBe(404)

  mkdirSync(join(app.facts.dataDir, 'apk'))
  // Both rounds write the same number of bytes with different content, so a digest remembered by
  // file size would fail the second round.
  for (const filler of ['a', 'b']) {
    // 6,730,432 / 1,048,576 is about 6.42, hence 6.4 MB; counted in millions of bytes it would
    // read 6.7.
    const bytes = Buffer.alloc(6_730_432, filler)
    const sha256 = createHash('sha256').update(bytes).digest('hex')
    writeFileSync(join(app.facts.dataDir, 'apk/dovrelworks.apk'), bytes)
    // The s flag lets the pattern run across lines, from the meta tag down to the digest. The dot
    // in 6.4 matches a comma too.
    expect((await app.request('/indir')).text).toMatch(
      new RegExp(`content="index,.*APK indir \\(v13.1.0, 6.4 MB\\).*${sha256}`, 's'),
    )
    expect(JSON.parse((await app.request('/apk/latest.json')).text)).toMatchObject({
      sha256,
      size: bytes.length,
      sizeFormatted: '6,4 MB',
    })
    for (const path of downloads) expect((await app.request(path)).bytes.equals(bytes)).toBe(true)
  }
})

test('the seller’s details go to a live token, not to a cookie', async () => {
  const bearer = await sharedApp.tokenOf('shop')
  // Every request carries the shop's session, so the two null answers show that a session without
  // a live token in the data reveals nothing.
  const ask = (data: object) => sharedApp.call('GET', 'getSellerDetails', { as: 'shop', data })
  expect(await ask({ bearer })).toMatchObject({ name: 'Örnek Satıcı' })
  expect([await ask({}), await ask({ bearer: 'dead' })]).toEqual([null, null])
})

test('the settings’ sheet shows texts and seller, and Back closes it alone', async () => {
  const page = await visit('/settings', { as: 'shop', viewport: PHONE })
  const sheet = (name: string) => page.getByRole('dialog', { name, exact: true })
  await button(page, 'Gizlilik').click()
  // Read after the sheet has opened, because the press itself may scroll the page to its button.
  const scrolledTo = await page.evaluate(() => scrollY)

  // With a token in session storage the seller's details can be shown here; the last test covers a
  // tab that has none.
  await page.evaluate(([key, token]) => sessionStorage.setItem(key, token), [
    BEARER_TOKEN_STORAGE_KEY,
    await sharedApp.tokenOf('shop'),
  ] as const)
  await button(page, 'Mesafeli satış').click()
  await sees(page, 'Yürürlük: 07.10.2026')
  await page.getByLabel('Satıcı bilgilerini göster.').click()
  await sees(page, 'Örnek Vergi Dairesi · 0000000000')
  expect(await accessibilityFaults(page)).toEqual([])
  // Back must take away the upper sheet alone; the steps that follow press buttons in the privacy
  // sheet beneath it.
  await page.goBack()
  await sheet('Mesafeli satış').waitFor({ state: 'hidden' })

  await step('a text that does not load leaves the way to its page', async () => {
    await dropCall(page, '/yasal/cerezler.json')
    await button(page, 'Çerezler').click()
    await sees(page, 'Metin şu an yüklenemedi.')
    await page.getByRole('link', { name: 'Tam sayfada aç' }).waitFor()
    await page.keyboard.press('Escape')
    await sheet('Çerezler').waitFor({ state: 'hidden' })
  })

  await step('a message outlives the step back', async () => {
    await button(page, 'İletişim').click()
    await page.getByLabel('Mesaj / Message').fill(MESSAGE)
    // Closing by Back must not discard the typed message, which is read again after reopening.
    await page.goBack()
    await sheet('İletişim').waitFor({ state: 'hidden' })
    await button(page, 'İletişim').click()
    await expect.poll(() => page.getByLabel('Mesaj / Message').inputValue()).toBe(MESSAGE)
    await page.keyboard.press('Escape')
    await sheet('İletişim').waitFor({ state: 'hidden' })
  })

  await button(page, 'Satıcı bilgileri').click()
  await page.getByRole('checkbox').check()
  await sees(page, 'Registered Address: Örnek Mahallesi')
  await page.getByRole('checkbox').uncheck()
  // Taking the tick away has to remove the details from the sheet again, not just leave them
  // standing.
  expect(await sheet('Satıcı bilgileri').innerText()).not.toContain('Örnek Mahallesi')
  // The privacy sheet is still open underneath, so the last matching button is taken.
  await button(page, 'Kapat').last().click()
  await sheet('Satıcı bilgileri').waitFor({ state: 'hidden' })

  await expect.poll(() => sheet('Gizlilik').isVisible()).toBe(true)
  // After all the opening and closing, the page stands where it was and the current history entry
  // carries no sheet state.
  await expect
    .poll(() => page.evaluate(() => [scrollY, history.state.settingsInfo]))
    .toEqual([scrolledTo, undefined])
})

const openAsShop = sharedTab({ as: 'shop' })

test.for([
  { isReachable: true, told: 'Registered Address: Örnek Mahallesi' },
  { isReachable: false, told: 'Satıcı bilgileri şu an yüklenemedi.' },
])('a tab without a token asks the legal site for the seller: $told', async ({ isReachable, told }) => {
  const page = await openAsShop('/settings')
  // Only the second case cuts this path; the seller is then reported as not loaded instead of the
  // sheet staying blank.
  if (!isReachable) await dropCall(page, '/api/seller')
  await button(page, 'Gizlilik').click()
  await button(page, 'Satıcı bilgileri').click()
  await page.getByRole('checkbox').check()
  await sees(page, told)
})
