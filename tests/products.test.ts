/*
 * Follows products through the app in a browser: from a CSV file to cards, and from a card to a
 * post, a store, an order or a campaign. The tests share one running app, so what one saves is
 * still there for the next, and later steps build on earlier ones. The page is worked by its
 * visible names, while direct calls to the app check what was stored or change it behind the
 * page's back. Some calls are made to fail, wait or lose their answer, to show what the page then
 * does.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, blockAddress, catchCall, failCall, holdCall, loseAnswer } from './kit/calls.ts'
import { finishedPreview, madePost, nameField, pickPhoto, share } from './kit/composer.ts'
import { button, field, unfold } from './kit/controls.ts'
import { step, visit } from './kit/journey.ts'
import { setStaffSettings } from './kit/outside.ts'
import { photo } from './kit/photos.ts'
import { open, PHONE, settled, SMALL_PHONE } from './kit/visitor.ts'

// One app for all: each journey has products of its own.
const app = await startApp()
afterAll(() => app.stop())

/**
 * `as const` keeps the literal types, which would otherwise widen to `string` when spread into the
 * options.
 */
const AT_ARDENA = { as: 'shop', site: 'tarvik' } as const

async function cardNamed(name: string): Promise<ProductCard | undefined> {
  const cards = await app.call<ProductCard[]>('GET', 'listProductCards', { as: 'shop' })
  return cards.find((card) => card.name === name)
}

async function pickCard(page: Page, name: string): Promise<void> {
  const tool = button(page, 'Karttan getir')
  // Once a photo is in the preview, the card button is reached through the other tools.
  // `isVisible` answers at once and does not wait, so a caller who expects a preview must have
  // waited for it before.
  if (await finishedPreview(page).isVisible()) await button(page, 'Diğer araçlar').click()
  await tool.click()
  // A name given as a string matches part of a button's name, so `Şal` finds the card called
  // `<b>Şal</b>`.
  await page.getByRole('dialog').getByRole('button', { name }).click()
}

test('a file from Excel becomes cards, and a card a post', async () => {
  const page = await visit('/urunler', { ...AT_ARDENA, app, viewport: PHONE })
  // With the photo's host blocked for the browser and the app's own route for photos failing too,
  // the photo can be had in neither way until `mend` is called.
  await blockAddress(page, 'https://magazam.example/*')
  const mend = await failCall(page, '/api/card-photo')

  await step('a name that is copied by hand has no hyphens, at which it may break', async () => {
    await settled(page)
    const name = page.locator('.product-row', { hasText: 'Fıstıklı baklava' }).locator('.text-name')
    // A copy event starts with empty clipboard data, so the listener finds a text only if the page
    // has put one there. It sits on the window, where a bubbling event arrives last, and so reads
    // after handlers on the elements within.
    await name.evaluate((element) => {
      getSelection()?.selectAllChildren(element)
      const keep = ({ clipboardData }: ClipboardEvent) =>
        sessionStorage.setItem('copied', clipboardData?.getData('text/plain') ?? '')
      window.addEventListener('copy', keep, { once: true })
    })
    await page.keyboard.press('Control+c')
    await expect.poll(() => page.evaluate(() => sessionStorage.getItem('copied'))).toBe('Fıstıklı baklava')
  })

  await step('the file', async () => {
    // The file is written with one byte for each character. `\xDE` becomes the byte DE, which is
    // `Ş` in the Turkish Windows code page, so the card must be called `<b>Şal</b>`. Read as
    // UTF-8, that byte would be invalid here.
    const rows = [
      'ad;foto;fiyat;stok;etiketler;Reyon',
      '<b>\xDEal</b>;https://magazam.example/s.jpg;1.250,50;2;#atki;A',
      'Kupa;;10;;',
    ]
    const file = { name: 'liste.csv', mimeType: 'text/csv', buffer: Buffer.from(rows.join('\r\n'), 'latin1') }
    await page.getByLabel('CSV dosyası seç').setInputFiles(file)
    await page.getByText('1 ürün kartı kaydedildi.').waitFor()
    // The heading counts as a row: it is 1, the row of `Şal` is 2, and `Kupa`, which has no photo,
    // is 3.
    await page.getByText('Satır 3: foto bağlantısı eksik.').waitFor()
    await page.getByText('Okunmayan sütunlar').waitFor()
    await page.getByText('Reyon', { exact: true }).waitFor()
  })

  await step('its card is low, and leads to the composer', async () => {
    await button(page, 'Az kalan').click()
    await expect
      .poll(() => page.locator('.product-row .text-name').allTextContents())
      .toEqual(['<b>Şal</b>', 'Süzme çiçek balı'])
    await button(page, '<b>Şal</b> Az kaldı').click()
    expect(await accessibilityFaults(page)).toEqual([])
    await page.getByRole('link', { name: 'Seçili ürünü paylaş' }).click()
    await expect.poll(() => nameField(page).inputValue()).toBe('<b>Şal</b>')
    const told = page.getByText('Kartın fotoğrafı alınamadı.')
    await told.waitFor()
    await page.setViewportSize(SMALL_PHONE)
    // A text meant for screen readers alone is commonly squeezed into a box of about one pixel, so
    // a height over 10 tells that this one is on show.
    expect((await told.boundingBox())?.height, 'seen, and not only heard').toBeGreaterThan(10)
    await page.setViewportSize(PHONE)
    await expect.poll(() => field(page, 'Detaylı konu').inputValue()).toBe('1.250,50 TL')
  })

  await step('a card whose photo cannot be read takes the earlier card’s photo and price away', async () => {
    await pickCard(page, 'Ekşi mayalı ekmek')
    await finishedPreview(page).waitFor()
    await pickCard(page, 'Şal')
    await page.getByText('Kartın fotoğrafı alınamadı.').waitFor()
    // The message has come by now, so a plain count will do. The bread's photo must be gone, or it
    // would stand beside the price of another product.
    expect(await finishedPreview(page).count()).toBe(0)
    await expect.poll(() => field(page, 'Detaylı konu').inputValue()).toBe('1.250,50 TL')
  })

  await step('where only the service may read it, the photo comes through it', async () => {
    // The failure is lifted, and the route then answers with a picture from the kit. The photo's
    // own host stays blocked, so the preview can come only through `/api/card-photo`.
    await mend()
    const body = Buffer.from(photo('quarters.jpg'))
    await catchCall(page, '/api/card-photo', (route) => route.fulfill({ contentType: 'image/jpeg', body }))
    await pickCard(page, 'Şal')
    await finishedPreview(page).waitFor()
    expect(await page.getByText('Kartın fotoğrafı alınamadı.').count()).toBe(0)
  })

  await step('a card fills the post, and the post updates the card', async () => {
    await pickCard(page, 'Filtre kahve')
    await page.getByText('"Filtre kahve" kartından getirildi').waitFor()
    await open(page, '/create')
    await finishedPreview(page).waitFor()
    await expect
      .poll(() => nameField(page).inputValue(), { message: 'after a look at another page' })
      .toBe('Filtre kahve')
    await unfold(page, 'Yazım tarzı, konum, ürün kartı')
    await page.getByRole('checkbox', { name: 'Ürün kartına kaydet.' }).check()
    await page.getByRole('switch', { name: 'Stok' }).click()
    await field(page, 'Stok').fill('40')
    await share(page)
    expect((await madePost(page, app)).caption).toContain('85 TL')
    await expect.poll(() => cardNamed('Filtre kahve')).toMatchObject({ priceTl: 85, stockCount: 40 })
    // This button shows that the page of the post is drawn. Counted before that, the missing
    // button for a new card would prove nothing.
    await button(page, 'Reddet').waitFor()
    expect(await button(page, 'Kart oluştur').count()).toBe(0)
  })

  await step('the page of a post whose product has no card offers one until it is saved', async () => {
    await open(page, '/posts/lemon-cake-review')
    await button(page, 'Kart oluştur').click()
    await page.getByRole('switch', { name: 'Fiyat belirt' }).click()
    await field(page, 'Fiyat belirt').fill('92,5')
    // The test never touches the switch for fixed tags. It must stand off while the name is that
    // of an existing card, yet the card saved under the new name has `hasSavedTags` true.
    await field(page, 'Ürün Adı *').fill('<b>Şal</b>')
    await page.getByRole('switch', { name: 'Sabit etiketler belirt', checked: false }).waitFor()
    await field(page, 'Ürün Adı *').fill('Soğuk kahve')
    expect(await accessibilityFaults(page)).toEqual([])
    await button(page, 'Kartı Kaydet').click()
    await button(page, 'Kart oluştur').waitFor({ state: 'detached' })
    expect(await cardNamed('Soğuk kahve')).toMatchObject({
      priceTl: 92.5,
      hasSavedTags: true,
      hasStock: false,
    })
  })
})

test('what is sold out is corrected where it is complained about', async () => {
  const page = await visit('/bugun', { ...AT_ARDENA, app, viewport: PHONE, inOldBrowser: true })
  const alert = page.getByRole('status', { name: 'Stok uyarıları' })
  await alert.getByRole('link', { name: 'Fıstıklı baklava' }).click()
  const form = page.getByRole('dialog', { name: 'Stok ve ürün bilgileri' })
  await form.getByRole('textbox', { name: 'Stok' }).fill('14')
  expect(await accessibilityFaults(page)).toEqual([])
  // The call is sent again, and its answer is as empty as the hosted server's.
  await answerCall(page, 'saveProductCard', null, { times: 1 })
  // The stock of 14 read back further down shows that the save arrived although its answer was
  // lost. The empty answer to the repeat must count as saved too, or the form would not close.
  await loseAnswer(page, 'saveProductCard')
  await form.getByRole('button', { name: 'Kartı Kaydet' }).click()
  await form.waitFor({ state: 'detached' })
  await button(page, 'Fıstıklı baklava Stokta').click()

  await page.getByRole('link', { name: 'Kartı düzenle' }).click()
  await expect.poll(() => form.getByRole('textbox', { name: 'Stok' }).inputValue()).toBe('14')
  await form.getByRole('textbox', { name: 'Stok' }).fill('15')
  // The save is held until `deliver()` is called. Meanwhile the visitor goes back and moves on to
  // another page. The late answer may then report the save, but must not change the address.
  const deliver = await holdCall(page, 'saveProductCard')
  await form.getByRole('button', { name: 'Kartı Kaydet' }).click()
  await page.goBack()
  await form.waitFor({ state: 'detached' })
  await page.getByRole('link', { name: 'Bugün', exact: true }).click()
  await page.getByRole('heading', { name: 'Taş Fırın' }).waitFor()
  deliver()
  await page.getByText('Fıstıklı baklava kaydedildi.').waitFor()
  expect(page.url(), 'a late answer leads nobody back').toMatch(/bugun$/)
  await alert.waitFor({ state: 'detached' })
})

test('a store keeps what is written to it, and sends products and orders back', async () => {
  const page = await visit('/connect', { ...AT_ARDENA, app })
  const storesPage = async () => (await app.request('/stores', { site: 'sandbox' })).text

  await step('two stores', async () => {
    await settled(page)
    await unfold(page, 'Mağaza ekle')
    await field(page, 'Mağaza adresi').fill('firin.myshopify.com')
    await page.getByLabel('Admin API access token').fill('wrong')
    await button(page, 'Mağazayı bağla').click()
    await page.getByText('Mağaza anahtarı kabul etmedi.').waitFor()
    await page.locator('input[type=password][aria-invalid=true]:focus').waitFor()
    await page.getByLabel('Admin API access token').fill('gizli')
    await button(page, 'Mağazayı bağla').click()
    await expect.poll(() => page.getByLabel('Admin API access token').inputValue()).toBe('')

    const site = page.getByLabel('Site', { exact: true })
    await site.selectOption('woocommerce')
    await expect.poll(() => field(page, 'Mağaza adresi').inputValue()).toBe('')
    await field(page, 'Mağaza adresi').fill('https://firin.example')
    await page.getByLabel('Consumer key + secret').fill('gizli')
    // The arrow keys change the site and change it back. Waiting for the secret's field to go
    // makes sure the first change was taken up. Without the wait, the second key could undo it
    // unseen.
    await site.press('ArrowDown')
    await page.getByLabel('Consumer secret').waitFor({ state: 'detached' })
    await site.press('ArrowUp')
    await page.getByLabel('Consumer secret').fill('gizli')
    await loseAnswer(page, 'connectCommerceStore')
    await button(page, 'Mağazayı bağla').click()
    await loseAnswer(page, 'importStoreProducts')
    await button(page, 'Ürünleri içe aktar').click()
    await page.getByText('3 ürün, ürün kartı olarak içe aktarıldı.').waitFor()
  })

  await step('a lost answer is no failure, and a second press doubles nothing', async () => {
    await page.locator('a[href="/create"]:visible').first().click()
    await pickCard(page, 'Susamlı simit')
    await finishedPreview(page).waitFor()
    await unfold(page, 'E-ticaret mağazaları')
    await page.getByRole('checkbox', { name: 'WooCommerce' }).check()
    await page.getByRole('checkbox', { name: 'Shopify' }).check()
    await loseAnswer(page, 'writeProductToStore')
    await button(page, 'Seçili mağazalara gönder').click()
    // Without an answer the page cannot know whether the product was written, and says so.
    // WooCommerce, the store still in doubt, stays ticked while Shopify does not, so the second
    // press goes to WooCommerce alone.
    await page.getByText('ürün yazılmış olabilir').waitFor()
    await expect.poll(() => page.getByRole('checkbox', { name: 'Shopify' }).isChecked()).toBe(false)
    await button(page, 'Seçili mağazalara gönder').click()
    await expect.poll(() => page.getByRole('checkbox', { name: 'WooCommerce' }).isChecked()).toBe(false)
    // One mention for each of the two stores. A product written twice would make it three.
    expect((await storesPage()).match(/Susamlı simit/g)).toHaveLength(2)
  })

  await step('a card that somebody has changed is shown before it is written', async () => {
    const card = await cardNamed('Susamlı simit')
    const changes = { cardId: card!.id, facts: ['priceTl'] }
    // Changed through the app while the page still holds the old price. The first press then only
    // tells that the card has changed, and the second writes 17.5, which the store shows as `17,50
    // TL`.
    const data = { ...card, saveCard: true, hasPrice: true, priceTl: 17.5, changes }
    await app.call('POST', 'saveProductCard', { as: 'shop', data })
    await page.getByRole('checkbox', { name: 'Shopify' }).check()
    await button(page, 'Seçili mağazalara gönder').click()
    await page.getByText('Ürün kartı bu arada değişti.').waitFor()
    await button(page, 'Seçili mağazalara gönder').click()
    await expect.poll(storesPage).toContain('17,50 TL')
  })

  await step(
    'the product of a planned post that somebody has corrected is shown before it is written',
    async () => {
      const posts = await app.call<Post[]>('GET', 'listPosts', { as: 'shop' })
      const { id, caption, hashtags } = posts.find(({ status }) => status === 'scheduled')!
      // The page is opened before the name is changed, so that it holds the old product. Opened
      // afterwards, it would have no change to tell of.
      await open(page, `/posts/${id}`)
      await unfold(page, 'E-ticaret mağazaları')
      await page.getByRole('checkbox', { name: 'Shopify' }).check()
      const data = { id, caption, hashtags, productName: 'Cevizli baklava' }
      await app.call('POST', 'savePostText', { as: 'shop', data })
      await button(page, 'Seçili mağazalara gönder').click()
      await page.getByText('Gönderi bu arada değişti.').waitFor()
      await button(page, 'Seçili mağazalara gönder').click()
      await page.getByText('1 mağazaya ürün yazıldı.').waitFor()
      expect(await storesPage()).toContain('Cevizli baklava')
    },
  )

  await step('a new stock by SKU', async () => {
    await unfold(page, 'Stok/fiyat gönder')
    await field(page, 'SKU').fill('LALE-1')
    // The letter is dropped: `12a` is sent as 12. No price is typed, and the store shows 650 TL
    // beside the new stock.
    await field(page, 'Stok').fill('12a')
    await button(page, 'Stok/fiyat gönder').click()
    await page.getByText('Stok/fiyat gönderildi: Lale buketi, stok 12').waitFor()
    expect(await storesPage()).toContain('SKU LALE-1 · 650 TL · Stok 12')
    expect(await accessibilityFaults(page)).toEqual([])
  })

  // A locator looks for its element only when it is used, so it can be made before the page has
  // gone to the stores, and it serves both this step and the next.
  const order = button(page.getByRole('listitem').filter({ hasText: 'Tahinli çörek' }), 'Sipariş ver')
  await step('the sandbox adds a product and orders it', async () => {
    await page.goto(app.url('/stores', 'sandbox'))
    await page.getByRole('radio', { name: 'Shopify' }).check()
    await field(page, 'Ürün adı').fill('Tahinli çörek')
    await field(page, 'Fiyat').fill('45,5')
    await button(page, 'Ürün ekle').click()
    await order.click()
    await page.getByText('Sipariş verildi.').waitFor()
    expect(await cardNamed('Tahinli çörek')).toMatchObject({ priceTl: 45.5 })
  })

  await step('an open list has read the orders before it, and the bell leads to the next', async () => {
    const list = await page.context().newPage()
    await open(list, '/siparisler')
    const notices = list.getByRole('link', { name: '1 × Tahinli çörek' })
    const unread = notices.filter({ has: list.getByRole('img', { name: 'okunmamış' }) })
    await list.getByRole('button', { name: /^Bildirimler/ }).click()
    await notices.waitFor()
    // The open list of orders counts as having read the first one, so its notice is there but
    // without the unread mark.
    await expect.poll(() => unread.count()).toBe(0)
    await list.keyboard.press('Escape')

    await order.click()
    await page.getByText('Sipariş verildi.').waitFor()
    await list.getByRole('button', { name: /^Bildirimler/ }).click()
    await unread.click()
    await expect
      .poll(() => list.getByRole('row', { name: /Tahinli çörek.*45,50 TL.*Yeni.*mağaza/ }).count())
      .toBe(2)
  })
})

test('campaigns are written, logged and taken whole to the composer', async () => {
  const page = await visit('/otomasyon', { ...AT_ARDENA, app })
  const tab = (name: string) => page.getByRole('tab', { name }).click()
  const tile = (name: string) => page.locator('summary', { hasText: name })

  await step('a run that fails stands in the log', async () => {
    await tab('Ölü Stok Eritme')
    await page.getByRole('tabpanel').getByLabel('Ürün kartı').selectOption('Süzme çiçek balı')
    await expect.poll(() => field(page, 'Durgun Ürün Adı').inputValue()).toBe('Süzme çiçek balı')
    await failCall(page, 'startDeadStockCampaignJob', 'Sunucu hatası', { times: 1 })
    await button(page, 'Eritme Kampanyası Üret').click()
    await tile('Ölü stok eritme').getByText('Sorunlu').waitFor()
    await button(page, 'Eritme Kampanyası Üret').click()
    await page.getByText('%35 İNDİRİM', { exact: true }).waitFor()
    await tile('Ölü stok eritme').getByText('Aktif').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('the weather, once there is one', async () => {
    await tab('Hava Durumu Kampanyası')
    await button(page, 'Hava Kampanyası Üret').click()
    await page.getByRole('tabpanel').getByText('Hava verisi bağlı değil').waitFor()
    setStaffSettings(app, { weather: { temp: 4, description: 'karlı' } })
    await button(page, 'Hava Kampanyası Üret').click()
    await page.getByText('Kadıköy · 4°C (karlı)').waitFor()
  })

  await step('the first result has waited behind its tab', async () => {
    // Another tab was used in between, and nothing is produced again here, so the first result
    // must have been kept.
    await tab('Ölü Stok Eritme')
    await page.getByRole('link', { name: 'İçerik Stüdyosuna Git' }).click()
    await page.getByText('"Süzme çiçek balı" kartından getirildi').waitFor()
    // 35% of 380 is 133, which leaves 247. `[^]*` also runs over line breaks, at which a dot would
    // stop.
    await expect
      .poll(() => field(page, 'Hazır metin').inputValue())
      .toMatch(/380 TL yerine 247 TL \(%35 indirim\)[^]*\n\n#süzmeçiçekbalı #sonşans/)
  })
})

test('a long list stands under the upload, and is drawn wherever one looks', async () => {
  const page = await visit('/urunler', { ...AT_ARDENA, app, viewport: PHONE })
  await blockAddress(page, 'https://magazam.example/*')
  const good = Array.from(
    { length: 90 },
    (_, n) => `Paslanmaz çelik vida numara ${n};https://magazam.example/${n}.jpg;1`,
  )
  // Ninety names come twice, first with the price 1 and then with 10, as a `0` is put behind the
  // row. Ten more rows have neither photo nor price. Ninety saved cards mean that a repeated name
  // makes no second one.
  const rows = [
    'ad;foto;fiyat',
    ...good,
    ...good.map((row) => `${row}0`),
    ...Array<string>(10).fill('Somun;;'),
  ]
  const file = { name: 'liste.csv', mimeType: 'text/csv', buffer: Buffer.from(rows.join('\n')) }
  await page.getByLabel('CSV dosyası seç').setInputFiles(file)
  await page.getByText('90 ürün kartı kaydedildi.').waitFor()

  const lastRow = page.getByRole('button', { name: 'Paslanmaz çelik vida numara 89' })
  // Scrolling is repeated in each try, because the page may grow taller as further rows are drawn.
  await expect
    .poll(async () => {
      await page.evaluate(() => window.scrollTo(0, document.body.scrollHeight))
      return lastRow.isVisible()
    })
    .toBe(true)
  const [upload, list] = [button(page, 'CSV yükle'), page.locator('.product-row').first()]
  expect((await upload.boundingBox())!.y).toBeLessThan((await list.boundingBox())!.y)
  // This function runs inside the page, so it can use nothing from the test around it. After the
  // jump upwards a row must lie at this point, and not a blank.
  const isDrawn = () => document.elementFromPoint(150, 100)?.closest('.product-row') !== null
  await page.evaluate(() => window.scrollBy(0, -2000))
  await expect.poll(() => page.evaluate(isDrawn)).toBe(true)

  const search = page.getByRole('searchbox', { name: 'Ürün ara' })
  // Typed without its cedilla, `celik` must still find `çelik`, and the number leaves one row of
  // the ninety.
  await search.fill('celik vida numara 77')
  await expect.poll(() => page.locator('.product-row .text-name').allTextContents()).toHaveLength(1)

  await open(page, '/siparisler')
  await button(page, 'Yeni sipariş').click()
  await field(page, 'Ürün veya sipariş adı').fill('Yarım kalan sipariş')
  // Enter in the search must not send the order form. If it did, there would be an order under the
  // name typed just above, which the count at the end of this part rules out.
  await search.fill('numara 77')
  await page.keyboard.press('Enter')
  await page.getByLabel('Ürün kartı').selectOption({ index: 1 })
  await button(page, 'Sipariş ekle').click()
  await page.getByRole('rowheader', { name: 'Paslanmaz çelik vida numara 77' }).waitFor()
  expect(await page.getByRole('rowheader', { name: 'Yarım kalan sipariş' }).count(), 'sent by Enter').toBe(0)

  await open(page, '/create')
  await button(page, 'Karttan getir').click()
  await page.getByRole('dialog').getByRole('listitem').first().waitFor()
  // The difference is how far the body of the dialog can be scrolled, and zero means not at all.
  const room = await page.locator('.ui-dialog-body').evaluate((it) => it.scrollHeight - it.clientHeight)
  expect(room, 'empty room under the cards').toBe(0)
})

test('a shop without products makes its first card with a price, and each press begins another', async () => {
  const page = await visit('/urunler', { as: 'newcomer', site: 'tarvik', app, viewport: SMALL_PHONE })
  const saves = page.getByRole('checkbox', { name: 'Ürün kartına kaydet.' })
  await page.getByRole('link', { name: 'Fotoğraf ekle' }).click()
  await pickPhoto(page, 'quarters.jpg')
  await nameField(page).fill('Ceviz reçeli')
  await field(page, 'Fiyat').fill('180')
  await page.getByRole('switch', { name: 'Stok', checked: false }).waitFor()
  await share(page)
  await madePost(page, app, 'newcomer')

  await page.getByRole('link', { name: 'Ürünler' }).click()
  await button(page, 'Ceviz reçeli Stok takibi yok').waitFor()
  const [card] = await app.call<ProductCard[]>('GET', 'listProductCards', { as: 'newcomer' })
  expect(card).toMatchObject({ name: 'Ceviz reçeli', priceTl: 180 })

  const add = page.getByRole('link', { name: 'Ürün ekle' })
  await add.click()
  await nameField(page).fill('Yarım reçel')
  await page.getByRole('link', { name: 'Ürünler' }).click()
  // The second press must give an empty draft with the box for the card ticked, while the
  // unfinished one is kept, offered by its name and brought back on request.
  await add.click()
  await page.getByText('Yarım kalan: Yarım reçel').waitFor()
  await expect.poll(() => nameField(page).inputValue()).toBe('')
  await expect.poll(() => saves.isChecked()).toBe(true)
  await button(page, 'Devam et').click()
  await expect.poll(() => nameField(page).inputValue()).toBe('Yarım reçel')
})
