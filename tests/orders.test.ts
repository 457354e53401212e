/*
 * Follows a sale from the public bio page to the shop's list of orders: a tap is counted, the link
 * carries a code, and the code ties the order to its campaign. Other tests cover the page itself,
 * in its served HTML, its links and QR codes and on an old browser, and the way from a campaign to
 * the composer. Answers are lost or held on purpose, to show that a repeated press adds nothing
 * and that typed text stays.
 */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { CAMPAIGN_TEMPLATES } from '#shopdesk/campaigns/campaign-templates.ts'
import type { BioClickStats } from '#site/bio/bio-taps.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { failCall, holdCall, loseAnswer } from './kit/calls.ts'
import { press } from './kit/controls.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { answerBanner } from './kit/outside.ts'
import { readQrCode, scanQrCode } from './kit/qr-code.ts'
import { lookElsewhere } from './kit/shell.ts'
import { open, PHONE, watchScripts } from './kit/visitor.ts'

// One app for all that is changed: each journey has a shop of its own.
const app = await startApp()
afterAll(() => app.stop())

test('a campaign link leads to an order that is linked to the campaign, once', async () => {
  const tapsFromFacebook = async () => {
    const { bySource } = await app.call<BioClickStats>('GET', 'getBioClicks', { as: 'shop' })
    // A source without taps may be missing from the list, which counts as 0.
    return bySource.find(({ source }) => source === 'facebook')?.count ?? 0
  }
  const stranger = await visit('/@tasfirin?utm_source=facebook&utm_campaign=bahar', { app, viewport: PHONE })
  const honey = stranger.getByRole('link', { name: /Süzme çiçek balı/ })

  await step('a stranger sees the pictures and taps a product', async () => {
    // The count is taken first and compared as before + 1, so taps made earlier do no harm.
    const before = await tapsFromFacebook()
    // decode() rejects when a picture cannot be loaded, which a mere look at the element would
    // miss.
    await honey.locator('img').evaluate((image: HTMLImageElement) => image.decode())
    // The browser is kept from following the link, while the page's own listeners still hear the
    // tap.
    await stranger.evaluate(() => addEventListener('click', (event) => event.preventDefault()))
    await honey.click()
    await expect.poll(tapsFromFacebook).toBe(before + 1)
    expect(await accessibilityFaults(stranger)).toEqual([])
  })

  // The second condition waits until the address holds the code, so it is not read too early.
  const link = await honey.and(stranger.locator('[href*="Ref"]')).getAttribute('href')
  // The code is the six word characters in the closing bracket: "(Ref: a1B2c3)" gives "a1B2c3". It
  // is entered in small letters below, so its case must not matter.
  const [, code = ''] = /\(Ref: (\w{6})\)$/.exec(decodeURIComponent(link ?? '')) ?? []
  const page = await visit('/siparisler', {
    app,
    as: 'member',
    site: 'tarvik',
    viewport: { width: 360, height: 640 },
  })
  const amount = page.getByLabel('Tutar')

  await step('an amount that is no number is not sent', async () => {
    await press(page, 'Yeni sipariş')
    await page.getByLabel('Ürün kartı').selectOption({ label: 'Süzme çiçek balı' })
    await page.getByLabel('Reklam kodu').fill(code.toLowerCase())
    await amount.fill('bin lira')
    await press(page, 'Sipariş ekle')
    await page.getByText('Tutar bir sayı olmalı.').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step(
    'pressed again after lost answers and a look at another screen, the order is there once',
    async () => {
      // In Turkish the dot parts thousands and the comma decimals, so this is one thousand two
      // hundred and fifty and a half.
      await amount.fill('1.250,50')
      // Two answers are lost although the service did the work. The order may exist already when
      // the page reports a failure, and pressing again must not add a second.
      await loseAnswer(page, 'addShopOrder', { times: 2 })
      await press(page, 'Sipariş ekle')
      await page.getByText('Bağlantı kurulamadı').waitFor()
      // Leaving the screen must keep both the form and the knowledge that it is the same order.
      await lookElsewhere(page)
      await press(page, 'Sipariş ekle')
      await page.getByText('Sipariş reklam kampanyasına bağlandı.').waitFor()
      await expect
        .poll(() => page.getByRole('row', { name: /Süzme çiçek balı.*1\.250,50 TL.*katalog/ }).count())
        .toBe(1)
      await expect.poll(() => amount.inputValue()).toBe('')
      const newest = await page.getByRole('rowheader').first().boundingBox()
      // The screen is 640 high, so the row has to begin at least 100 above its lower edge.
      expect(newest?.y, 'the new order stands above the tab bar').toBeLessThan(540)
    },
  )

  await step('whoever writes on while an order is saved is not interrupted', async () => {
    const name = page.getByLabel('Ürün veya sipariş adı')
    await press(page, 'Yeni sipariş')
    await name.fill('Kuru pasta')
    // The save is held so that the name can be changed before it ends. The new text must then
    // neither be cleared nor taken for the order just saved.
    const deliver = await holdCall(page, 'addShopOrder')
    await press(page, 'Sipariş ekle')
    await name.fill('Yaş pasta')
    deliver()
    await page.getByText('Formda yazan yeni bir sipariş olur.').waitFor()
    await name.and(page.locator(':focus')).waitFor()
    await expect.poll(() => name.inputValue()).toBe('Yaş pasta')
    await name.fill('')
    await press(page, 'Yeni sipariş')
  })

  await step('an order is found by its name', async () => {
    const search = page.getByLabel('Sipariş ara')
    await search.fill('cicek BALI')
    await expect
      .poll(() => page.getByRole('rowheader').allTextContents())
      .toEqual(['Süzme çiçek balı', 'Süzme çiçek balı'])
    await search.fill('Nermin')
    await page.getByText('Bu isimle sipariş yok.').waitFor()
  })
})

/** The file's name and width, and what a camera reads from it. */
async function scanDownload(page: Page, button: string, type: string) {
  // The wait for the download starts together with the press, or a quick file could be missed.
  const [file] = await Promise.all([page.waitForEvent('download'), press(page, button)])
  // As a data address the file can be drawn and read by the page itself.
  const source = `data:${type};base64,${readFileSync(await file.path(), 'base64')}`
  const { width, text } = await readQrCode(page, source)
  return [file.suggestedFilename(), width, text]
}

test('on paper the orders stand without a bar or a menu over them', async () => {
  const page = await visit('/siparisler', { app, as: 'shop', site: 'tarvik', viewport: PHONE })
  await page.getByRole('table').waitFor()
  await page.emulateMedia({ media: 'print' })
  // Elements that the print styles hide have no role to be found by, so a count of 0 covers hidden
  // and absent alike.
  expect(await page.getByRole('navigation').or(page.getByRole('banner')).count()).toBe(0)
  expect((await page.getByRole('heading', { level: 1 }).boundingBox())!.y).toBeLessThan(40)
})

test('a new shop opens its bio page, and its link and codes lead there', async () => {
  const page = await visit('/bio', {
    app,
    as: 'newcomer',
    permissions: ['clipboard-read', 'clipboard-write'],
  })
  const name = page.getByLabel('Bio bağlantı sayfası')

  await step('a name that is missing or taken is told, and what was typed stays', async () => {
    await press(page, 'Kaydet')
    await page.getByText('Ad en az 3 karakter olmalı.').waitFor()
    await name.fill('Taş Fırın')
    await page.getByLabel('WhatsApp').fill('0532 111 22 33')
    await press(page, 'Kaydet')
    await page.getByRole('alert').getByText('Bu ad alınmış').waitFor()
    // The typed name is turned into an address, without the space and with ş and ı as s and i.
    // This is also the form in which it is already taken.
    await expect.poll(() => name.inputValue()).toBe('tasfirin')
  })

  await step('a lost answer is no failure', async () => {
    await name.fill('Elif Seramik')
    await loseAnswer(page, 'saveBioSettings')
    await press(page, 'Kaydet')
    await page.getByText('Bağlantı sayfası kaydedildi.').waitFor()
    await page.getByText('Son 30 günde henüz tıklama yok.').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('the codes are made of the saved name, not of the one being typed', async () => {
    // This name is typed but not saved, and both files must still lead to the saved one.
    await name.fill('baska')
    const link = app.url('/@elifseramik?utm_source=qr')
    expect(await scanDownload(page, 'QR kod (PNG)', 'image/png')).toEqual([
      'pelora-elifseramik-qr.png',
      1024,
      link,
    ])
    expect(await scanDownload(page, 'SVG', 'image/svg+xml')).toEqual([
      'pelora-elifseramik-qr.svg',
      1024,
      link,
    ])
    // The number typed as 0532 111 22 33 has its leading 0 replaced by the country code 90.
    expect(await scanQrCode(page)).toMatch(/^https:\/\/wa\.me\/905321112233\?text=Merhaba/)
  })

  await page.getByLabel('Kopyalanan bağlantı').selectOption('tiktok')
  await press(page, 'Bağlantıyı kopyala')
  await page.getByText('Bağlantı kopyalandı.').waitFor()
  // The copied link is opened, not just compared, so it has to lead to the page as well.
  await open(page, await page.evaluate(() => navigator.clipboard.readText()))
  expect([page.url(), await page.title()]).toEqual([
    app.url('/@elifseramik?utm_source=tiktok'),
    'Elif Seramik | Pelora',
  ])
})

test("the bio page is whole in the server's HTML, and Pelora's on both sites", async () => {
  // No browser is involved, so what matches here stands in the HTML before a script runs. The
  // request goes to the other site, yet the mark of the desk must stay the same.
  const { text } = await sharedApp.request('/@tasfirin', { site: 'tarvik' })
  expect(text.match(/<title>.*?<\/title>|<meta name="description".*?>|data-desk="\w+"/g)).toEqual([
    'data-desk="pelora"',
    '<title>Taş Fırın | Pelora</title>',
    expect.stringContaining('Mahallenin fırını'),
  ])
  expect(text).toMatch(/href="https:\/\/wa\.me\/.*>380 TL</s)

  const missing = await sharedApp.request('/@kimse')
  expect(missing.text).toMatch(/<title>Pelora<\/title>.*Bu sayfa bulunamadı\./s)
  // An unknown name gets the plain title and no description.
  expect(missing.text).not.toContain('name="description"')
})

test('the bio page works on a phone that has had no new browser for years', async () => {
  const page = await visitor({ viewport: PHONE, consent: 'undecided' })
  await page.addInitScript(() => {
    const missing: [object, string[]][] = [
      [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toSorted', 'toReversed', 'with']],
      [Object, ['hasOwn', 'groupBy']],
      [Map, ['groupBy']],
      [window, ['structuredClone', 'requestIdleCallback', 'CSSLayerBlockRule']],
      [AbortSignal, ['timeout', 'any']],
    ]
    // This runs before the page's own scripts, so they start without these functions.
    // Reflect.deleteProperty answers false where delete would throw.
    for (const [holder, names] of missing) for (const name of names) Reflect.deleteProperty(holder, name)
  })
  const loaded = watchScripts(page)
  await open(page, '/@tasfirin')
  await page.getByRole('link', { name: /Susamlı simit/ }).waitFor()
  // With the banner's own script comes the one that keeps the focus.
  await page.locator('[data-served-banner] button').first().waitFor({ state: 'detached' })
  await answerBanner(page, 'Reddet')
  await page.locator('main :focus').waitFor()
  // Such a browser finds nothing in the file of the layers.
  await page.evaluate(() => {
    // Sheets loaded from a file are switched off and those written into the page stay.
    for (const sheet of document.styleSheets) sheet.disabled = sheet.href !== null
  })
  // A document no wider than the screen means that nothing sticks out sideways with the remaining
  // styles.
  await expect.poll(() => page.evaluate(() => document.documentElement.scrollWidth)).toBe(PHONE.width)
  // One pattern that looks behind itself, and such a browser reads nothing of its script.
  const scripts = await loaded()
  // The pattern finds lookbehinds, "(?<=" and "(?<!", but not named groups, and skips those right
  // after a quote mark. The length is checked too, since no scripts at all would also contain
  // none.
  expect([scripts.length > 0, /[^`'"]\(\?<[=!]/.test(scripts)]).toEqual([true, false])
})

test.each([
  ['no JSON', 'simit', 400],
  ['an unknown kind', '{"slug":"tasfirin","kind":"drop","target":"","src":""}', 400],
  ['too much', 'x'.repeat(2000), 413],
])('a tap of %s is refused', async (_case, body, status) => {
  // The second case is well-formed and fails on its kind alone; the third is refused for its 2000
  // characters.
  expect((await sharedApp.request('/api/bio-click', { method: 'POST', body })).status).toBe(status)
})

test("a campaign's caption arrives whole in the composer, also when the accounts cannot be read", async () => {
  const page = await visitor({ as: 'shop' })
  const letThrough = await failCall(page, 'listConnections')
  await open(page, '/kampanyalar')
  await page.getByText('Bağlı hesaplar yüklenemedi.').waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  // The failure is lifted before going on, so that the composer can read the accounts again.
  await letThrough()

  await page.getByRole('link', { name: 'Hediye & Çekiliş' }).click()
  const texts = () =>
    page.locator('textarea').evaluateAll((fields: HTMLTextAreaElement[]) => fields.map(({ value }) => value))
  // The third template must be the one whose link was pressed, so a change in their order has to
  // be followed here.
  await expect.poll(texts).toContain(CAMPAIGN_TEMPLATES[2]!.caption)
})
