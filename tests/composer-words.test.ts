/*
 * Follows words from speech, tools, plans and photos into posts, on an app started for this file
 * and with one shop account. Steps inside a test share one page and build on the text left by the
 * step before. What the page shows is read from its fields, while saved posts are counted through
 * the API, so a repeat after a lost answer would show up. Photos waiting for a connection are
 * followed through the queue in local storage.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, it } from 'vitest'
import { SNAP_QUEUE_KEY } from '#composer/snap/queue/snap-queue.ts'
import type { Post } from '#posts/post.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, dropCall, loseAnswer } from './kit/calls.ts'
import { nameField, pickPhoto } from './kit/composer.ts'
import { button, sees } from './kit/controls.ts'
import { emptiedTab, step, visit, visitor } from './kit/journey.ts'
import { photoPath } from './kit/photos.ts'
import { scanQrCode } from './kit/qr-code.ts'
import { open, PHONE } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())

const onPhone = emptiedTab({ app, as: 'shop', viewport: PHONE })

/**
 * Limited to the dialog and to the exact label: a loose 'Ad' would also match 'Ürün adı', and the
 * editor behind has fields of its own.
 */
const field = (page: Page, label: string) => page.getByRole('dialog').getByLabel(label, { exact: true })
const spokenField = (page: Page) => field(page, 'Algılanan veya Yazılan Metin')
/**
 * Counts every waiting entry, whoever owns it; a missing key counts as zero.
 */
const queued = (page: Page) =>
  page.evaluate((key) => JSON.parse(localStorage[key] ?? '[]').length, SNAP_QUEUE_KEY)

async function chooseTool(page: Page, name: string): Promise<void> {
  await button(page, 'Diğer araçlar').click()
  await page.getByRole('dialog').getByRole('button', { name }).click()
}

/**
 * Asks the server rather than the page, so that duplicates the page does not show are counted as
 * well.
 */
async function postsNamed(name: string): Promise<Post[]> {
  const posts = await app.call<Post[]>('GET', 'listPosts', { as: 'shop' })
  return posts.filter((post) => post.productName === name)
}

it('turns speech into the post, switches the microphone off, and hands on what the other tools write', async () => {
  const page = await visitor({ app, as: 'shop', viewport: PHONE })
  // An init script runs before the page's own scripts on each load, so it has to be added before
  // the page is opened.
  await page.addInitScript(() => {
    class Recogniser {
      onresult?: (event: unknown) => void
      /**
       * Delivers both results inside start, so the page must have set its handler beforehand. The
       * mark on the body stands for a microphone that is on.
       */
      start() {
        document.body.dataset.microphone = 'on'
        this.onresult?.({
          results: [[{ transcript: 'seramik kupa' }], [{ transcript: ' iki yüz elli lira mat siyah' }]],
        })
      }
      /**
       * Nothing else clears the mark, so its disappearance proves that the page itself called
       * stop.
       */
      stop = () => delete document.body.dataset.microphone
    }
    Object.assign(window, { SpeechRecognition: Recogniser })
  })
  await open(page, '/create')
  const readyCaption = () => page.locator('[data-step="2"] textarea').first().inputValue()

  await step('voice', async () => {
    await chooseTool(page, 'Sesli Not ile Yaz')
    await sees(page, 'Yapay zekâ anahtarı yok')
    await button(page, 'Konuşmaya başla').click()
    await page.locator('body[data-microphone]').waitFor()
    // Cancelling must switch the microphone off but keep the words: the tool is reopened without
    // speaking, and the draft still comes from the transcript.
    await button(page, 'Vazgeç').click()
    await page.locator('body:not([data-microphone])').waitFor()
    await chooseTool(page, 'Sesli Not ile Yaz')
    await button(page, 'İçerik Oluştur').click()
    await sees(page, 'içerik taslağına dönüştürüldü')
    await expect.poll(() => nameField(page).inputValue()).toBe('Seramik kupa')
    // The spoken number becomes a price: 'iki yüz elli lira' gives 250 TL, and the words left
    // after name and price follow it.
    await expect.poll(() => page.getByLabel('Detaylı konu').inputValue()).toBe('Fiyat: 250 TL. mat siyah')
    await chooseTool(page, 'Sesli Not ile Yaz')
    await spokenField(page).fill('müşterimiz iade etti hiç kullanılmadı 200 lira')
    await button(page, 'İçerik Oluştur').click()
    await expect.poll(() => page.getByLabel('Detaylı konu').inputValue()).toMatch(/^müşterimiz .* 200 TL$/)
    // This sentence names no product, so the existing name stays and only the details are
    // replaced.
    await expect.poll(() => nameField(page).inputValue()).toBe('Seramik kupa')
    await chooseTool(page, 'Sesli Not ile Yaz')
    await spokenField(page).fill('Yarın kapalıyız')
    await button(page, 'İçerik Oluştur').click()
    await expect.poll(() => nameField(page).inputValue()).toBe('Yarın kapalıyız')
    // An announcement becomes the name itself, and the details of the previous product must not
    // linger under it.
    await expect.poll(() => page.getByLabel('Detaylı konu').inputValue()).toBe('')
    await chooseTool(page, 'Sesli Not ile Yaz')
    // Restores product and price, which the script and bundle steps below expect to find in the
    // editor.
    await spokenField(page).fill('seramik kupa iki yüz elli lira mat siyah')
    await button(page, 'İçerik Oluştur').click()
    await expect.poll(() => nameField(page).inputValue()).toBe('Seramik kupa')
  })
  await step('script', async () => {
    await chooseTool(page, 'Reels / Hikâye Senaryosu')
    await field(page, 'Platform').selectOption('YouTube Shorts')
    await button(page, 'Senaryo Üret').click()
    await sees(page, 'kanala abone olun')
    await button(page, 'Ana Editöre Aktar').click()
    // The class [^] matches line breaks too, so name, price and tag may stand on different lines.
    await expect.poll(readyCaption).toMatch(/Seramik kupa[^]*250 TL[^]*#seramikkupa/)
  })
  await step('bundle', async () => {
    await chooseTool(page, 'Kombin')
    await page.getByPlaceholder('Tamamlayıcı 1').fill('Altlık')
    await page.getByRole('radio', { name: '%25' }).click()
    await button(page, 'Kombin Oluştur').click()
    // Changing the rate after the bundle is made must not alter it: it still reads 25 percent.
    await page.getByRole('radio', { name: '%10' }).click()
    await sees(page, '%25 İNDİRİM')
    await button(page, 'Ana Editöre Aktar').click()
    await expect.poll(readyCaption).toMatch(/Seramik kupa[^]*Altlık/)
  })
  await step('week', async () => {
    await chooseTool(page, '7 Günlük')
    await field(page, '2. ürünün adı').fill('Keten gömlek')
    await button(page, 'Planı Oluştur').click()
    // Index 4 is the fifth button; the day behind it must carry the second product, not the first.
    await button(page, 'Bu Günü Editöre Al').nth(4).click()
    await expect.poll(() => nameField(page).inputValue()).toBe('Keten gömlek')
    await expect.poll(readyCaption).toContain('Söz sizde')
  })
})

it('opens a linked plan of Velko’s, and saves its draft once although the answer is lost', async () => {
  const data = { text: 'Cevizli baklava için yarın paylaş, reklam ver' }
  const { id } = await app.call<{ id: string }>('POST', 'createVelkoPlan', { as: 'shop', data })
  const page = await onPhone(`/create?velko=${id}`)
  // The first approval reaches the server although its answer is lost, so the page ends up
  // reporting the step as already approved, with one post saved.
  await loseAnswer(page, 'approveVelkoPlanStep')
  await button(page, 'Paylaşım taslağını kaydet').click()
  await sees(page, 'Bu adım zaten onaylı.')
  expect(await postsNamed('Cevizli baklava')).toHaveLength(1)
  expect(await accessibilityFaults(page)).toEqual([])
  await button(page, 'Cevizli baklava: reklam taslağı').click()
  await sees(page, 'Hiçbir reklam yayınlanmaz')
})

it('opens the week’s plan where Velko is told the name of its button', async () => {
  const page = await onPhone('/create')
  await button(page, "Velko'ya söyle").click()
  await spokenField(page).fill('Haftamı planla')
  await button(page, 'Planı çıkar').click()
  await button(page, /taslağı ekle/).waitFor()
  // Read after the wait for the calendar's button, because the address changes only once the move
  // is under way.
  expect(new URL(page.url()).pathname).toBe('/calendar')
})

it('keeps a Snap through a weak line, a reload and a lost call, and takes it to its targets', async () => {
  const page = await onPhone('/create')
  await pickPhoto(page, 'quarters.jpg')
  await chooseTool(page, 'Snap')
  await button(page, 'Mikrofon').click()
  await spokenField(page).fill('tahinli çörek kırk beş lira')
  await button(page, 'Metni kullan').click()
  // Only the page's own view of the line is changed, and the reload below discards it, so the
  // queue is tried again by then.
  await page.evaluate(() => Object.defineProperty(navigator, 'onLine', { value: false, configurable: true }))
  await button(page, 'Metni hazırla').click()
  await sees(page, 'Fotoğraf sıraya alındı')

  // Set before the reload, because the reloaded page tries the queue by itself. Both drops are
  // spent on that, and the photo must still be waiting.
  await dropCall(page, 'draftSnapPost', { times: 2 })
  await page.reload()
  await sees(page, 'Bağlantı kurulamadı')
  expect(await queued(page)).toBe(1)
  // Stands in for the browser's own signal, and is enough to start another try without a press.
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await sees(page, 'Metin hazır.')
  await expect.poll(() => queued(page)).toBe(0)

  await loseAnswer(page, 'approveSnapDraft')
  await button(page, 'Onayla').click()
  await sees(page, 'Ardena ürünü kaydedildi.')
  const drafts = await postsNamed('Tahinli çörek')
  // Matching a list also fixes its length, so the lost approval may not have left a second draft.
  expect(drafts).toMatchObject([{ status: 'review' }])
  // The code holds a share link with name and price on two lines; 'kırk beş lira' has become 45
  // TL.
  expect(await scanQrCode(page)).toBe(`https://wa.me/?text=${encodeURIComponent('Tahinli çörek\n45 TL')}`)
  expect(await accessibilityFaults(page)).toEqual([])

  await open(page, `/posts/${drafts[0]?.id}`)
  await button(page, 'Reddet').waitFor()
  // A count of zero would also hold on an unfinished page, hence the wait for another button
  // first.
  expect(await button(page, 'Kart oluştur').count(), 'the product has its card').toBe(0)
})

it('takes a first photo into Snap after the connection has gone, and goes on when it is back', async () => {
  const page = await visit('/create', { app, as: 'shop', viewport: PHONE })
  // Listening starts before the press, or a worker that starts quickly would be missed.
  const started = page.waitForEvent('worker')
  await page.getByRole('button', { name: /^Snap/ }).click()
  const worker = await started
  // The worker sets its handler when its script runs. Cutting the line earlier could leave it half
  // loaded, and the photo could not be prepared offline.
  await expect.poll(() => worker.evaluate(() => self.onmessage !== null)).toBe(true)
  await page.getByRole('region', { name: 'Bildirimler' }).first().waitFor({ state: 'attached' })

  await page.context().setOffline(true)
  await page.getByRole('dialog').locator('input[type=file]').first().setInputFiles(photoPath('quarters.jpg'))
  await button(page, 'Metni hazırla').click()
  await expect.poll(() => queued(page)).toBe(1)
  // Nothing is pressed after this: the return of the connection alone must empty the queue and
  // bring the draft.
  await page.context().setOffline(false)
  await field(page, 'Ürün adı').waitFor()
  await expect.poll(() => queued(page)).toBe(0)
})

it('leaves another person’s queued photo alone, and lets a shelf be filled in by hand or merged', async () => {
  const page = await onPhone()
  const foreign = JSON.stringify([
    { id: '1', kind: 'shelf', image: 'data:image/jpeg;base64,', at: 1, userId: 'other' },
  ])
  // Stored before the composer opens, so the page meets another user's entry at its start.
  await page.evaluate(([key, value]) => localStorage.setItem(key!, value!), [SNAP_QUEUE_KEY, foreign])
  await open(page, '/create')
  await chooseTool(page, 'Raf tarama')
  const pickShelf = () =>
    page.getByRole('dialog').locator('input[type=file]').setInputFiles(photoPath('quarters.jpg'))
  await pickShelf()
  await field(page, 'Ad').fill('Çam balı')
  await loseAnswer(page, 'saveShelfProducts')
  await button(page, 'Onaylananları kaydet').click()
  await sees(page, '1 ürün kaydedildi.')
  // The one entry left is the other person's; the save must not have taken it along.
  expect(await queued(page)).toBe(1)

  // With x at 0 and 0.5 and a width of 0.4, the two boxes stand side by side without overlapping.
  const find = (name: string, x: number, confidence: number) => ({
    name,
    category: 'Reçel',
    color: '',
    size: '',
    confidence,
    box: { x, y: 0, w: 0.4, h: 0.5 },
  })
  await answerCall(page, 'detectShelfProducts', [
    find('İncir', 0, 0.9),
    { ...find('Vişne', 0.5, 0.6), suggestedPrice: 12.5 },
  ])
  await pickShelf()
  await sees(page, 'güven %90')
  // all() lists what is there at that moment without waiting, so the results must already be
  // visible.
  for (const mark of await field(page, 'Birleştir').all()) await mark.check()
  await button(page, 'Seçilen iki ürünü birleştir').click()
  // Merging joins the names and takes the price from the find that has one, written with a decimal
  // comma.
  expect([await field(page, 'Ad').inputValue(), await field(page, 'Fiyat').inputValue()]).toEqual([
    'İncir / Vişne',
    '12,5',
  ])
  // The merged product keeps the lower confidence: 0.9 and 0.6 give 60 percent.
  await sees(page, 'Reçel · güven %60')
  expect(await accessibilityFaults(page)).toEqual([])
})
