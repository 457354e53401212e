/*
 * Makes videos, a review card and try-on results in the shop's pages, and follows some of them to
 * the sandbox platform. Template videos are really encoded in the browser, and their files are
 * read back for frames, codecs and sound. What a server would have to generate, such as voices, AI
 * clips and try-on pictures, is replaced by prepared answers built on the app's real state. Each
 * test starts from a tab of its own, but drafts and posts stay in the shared app. Overrides made
 * inside a page last until it next loads, so they are put in place just before the button that
 * needs them.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import type { TryOnView } from '#composer/try-on/try-on.ts'
import type { AiVideoState } from '#composer/video/ai-video.ts'
import type { Post } from '#posts/post.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, answerTo, catchCall, dropCall, holdCall, loseAnswer } from './kit/calls.ts'
import { fileField, madePost, nameField, preview, share } from './kit/composer.ts'
import { button, field, sees } from './kit/controls.ts'
import { emptiedTab, step } from './kit/journey.ts'
import { photoDataUrl, photoPath } from './kit/photos.ts'
import { inSandbox } from './kit/post-page.ts'
import { lookElsewhere } from './kit/shell.ts'
import { downloadLink, readOfferedVideo, toneClip } from './kit/videos.ts'
import { open } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())

const tab = emptiedTab({ app, as: 'shop' })
/**
 * For tests that drop calls or lose answers, where errors on the page are expected.
 */
const faultyTab = emptiedTab({ app, as: 'shop', allowErrors: true })

const playClip = (page: Page, path: string) =>
  catchCall(page, path, (route) => route.fulfill({ path: 'tests/fixtures/red-clip.webm' }))

/**
 * videoWidth is 0 until the browser has read the clip's metadata, so anything above 0 means that
 * it could open the file.
 */
const clipWidth = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.videoWidth)

/** Of the cover's left edge, from 0 to 255: there the first photo is the last to arrive. */
async function brightnessAtEdge({ poster }: HTMLVideoElement): Promise<number> {
  // Draws the cover, moved up by a quarter of its height, on a canvas of one pixel. For a cover
  // 720 high that pixel is the one at the left edge in row 180. This runs inside the page and
  // can't use anything from the test.
  const image = await createImageBitmap(await (await fetch(poster)).blob())
  const context = new OffscreenCanvas(1, 1).getContext('2d')!
  context.drawImage(image, 0, -image.height / 4)
  // The fourth value is opacity, 255 in any solid picture, and would hide a black edge; only red,
  // green and blue count.
  return Math.max(...context.getImageData(0, 0, 1, 1).data.slice(0, 3))
}

/** As in a tab that is not looked at, where a page gets no animation frames. */
function hide(page: Page) {
  return page.evaluate(() => {
    // An own property on document covers the browser's getter, and the event tells code that
    // listens for the change. requestAnimationFrame then takes callbacks without ever running
    // them, so drawing that waits for a frame would stand still.
    Object.defineProperty(document, 'hidden', { value: true })
    document.dispatchEvent(new Event('visibilitychange'))
    window.requestAnimationFrame = () => 0
  })
}

/** As older phones do, which know the plainest profile of H.264 only. */
function writePlainVideos(): void {
  // Still a working encoder; only the question of what is supported is answered differently.
  // Codecs that start with avc1.42 get the browser's own answer and all others a no, so the page
  // has to settle for that profile.
  window.VideoEncoder = class extends VideoEncoder {
    static override async isConfigSupported(config: VideoEncoderConfig) {
      return config.codec.startsWith('avc1.42')
        ? super.isConfigSupported(config)
        : { supported: false, config }
    }
  }
}

async function publish(page: Page): Promise<void> {
  // Needs a page that shows a finished post. The link appears once the platform has it, which may
  // take up to 40 seconds.
  await button(page, 'Paylaş').first().click()
  await page.getByRole('link', { name: 'Instagram gönderisini aç' }).first().waitFor({ timeout: 40_000 })
}

test('a template video has all its frames, also from a hidden tab, and goes through the composer to the platform', async () => {
  const page = await tab('/settings')
  await button(page, 'Video şablonları').click()
  await button(page, 'Kaydır (kare) · 8 sn').click()
  await page.getByRole('dialog').getByRole('checkbox').nth(0).check()
  await page.getByRole('dialog').getByRole('checkbox').nth(1).check()
  expect(await accessibilityFaults(page)).toEqual([])

  await page.evaluate(writePlainVideos)
  await hide(page)
  await button(page, 'Video oluştur').click()
  // Any percentage from 1 up will do: it shows that frames are made although the tab counts as
  // hidden.
  await page.getByText(/^Hazırlanıyor… %[1-9]/).waitFor({ timeout: 30_000 })
  await downloadLink(page).waitFor({ timeout: 60_000 })
  const video = await readOfferedVideo(page)
  // 240 frames in 8 seconds are 30 a second, so a frame skipped in the hidden tab would show in
  // the count. The second codec is that of the sound, which this template lacks.
  expect(video).toEqual({
    download: 'pelora-kaydir.mp4',
    codecs: ['avc', undefined],
    size: [720, 720],
    frames: 240,
    seconds: 8,
    hasSound: false,
  })

  // The wait is set up together with the click; started after it, it could miss the download.
  const [download] = await Promise.all([page.waitForEvent('download'), downloadLink(page).click()])
  await open(page, '/create')
  await page.getByRole('radio', { name: 'Video' }).click()
  const buffer = await readFile(await download.path())
  await fileField(page).setInputFiles({ name: video.download, mimeType: 'video/mp4', buffer })
  const cover = preview(page).locator('video[poster^="data:image/jpeg"]')
  // A cover taken before the first photo had reached the edge would be dark there.
  expect(await cover.evaluate(brightnessAtEdge)).toBeGreaterThan(20)
  await nameField(page).fill('Vitrin videosu')
  await share(page)
  expect(await madePost(page, app)).toMatchObject({ mediaKind: 'video' })
  await publish(page)
})

test('closing the popup ends its video without a word', async () => {
  const page = await tab('/settings')
  // Encoders can't leave the page, so a handle to the list is kept and only their states are read
  // out. Each new encoder enters itself in the list through its `place` field.
  const encoders = await page.evaluateHandle(() => {
    const made: VideoEncoder[] = []
    window.VideoEncoder = class extends VideoEncoder {
      place = made.push(this)
    }
    return made
  })
  const states = () => encoders.evaluate((made) => made.map(({ state }) => state))
  await button(page, 'Video şablonları').click()
  await button(page, 'Fiyatlı (dikey) · 12 sn').click()
  await page.getByRole('dialog').getByRole('checkbox').first().check()
  await button(page, 'Video oluştur').click()
  // Exactly one encoder, and at work, so Escape below interrupts a video that is really being
  // made.
  await expect.poll(states).toEqual(['configured'])

  await page.keyboard.press('Escape')
  await expect.poll(states).toEqual(['closed'])
  // Opened again, the popup must offer a fresh start. Waiting for its button matters, as the count
  // below doesn't wait and would find nothing on a page still being drawn.
  await button(page, 'Video şablonları').click()
  await button(page, 'Video oluştur').waitFor()
  expect(await page.locator('.ui-toast').or(downloadLink(page)).count()).toBe(0)
})

test('where the server makes voices and videos, the panel records the one and follows the other', async () => {
  const state = await app.call<AiVideoState>('GET', 'getAiVideoState', { as: 'shop' })
  const page = await faultyTab()
  // Answers with the app's real state, with AI video switched on and the given list in place of
  // its own. Calling it again changes what the page hears the next time it asks.
  const offer = (...videos: object[]) =>
    answerCall(page, 'getAiVideoState', { ...state, veoAvailable: true, videos })
  await offer()
  await open(page, '/settings')
  await button(page, 'Şablon video').click()

  await step('a suggested text, asked for twice, gives back what was typed while it came', async () => {
    // The answer is held back so that the title is typed while the suggestion is still on its way.
    const release = await holdCall(page, 'suggestVideoText')
    await button(page, 'AI metin öner').click()
    await field(page, 'Başlık').fill('Benim başlığım')
    release()
    await button(page, 'Geri al').waitFor()
    // Asks a second time, with the first suggestion now in the field. Undo must still lead back to
    // the typed title, not to that suggestion.
    await Promise.all([answerTo(page, 'suggestVideoText'), button(page, 'AI metin öner').click()])
    await button(page, 'AI metin öner').waitFor()
    await button(page, 'Geri al').click()
    await expect.poll(() => field(page, 'Başlık').inputValue()).toBe('Benim başlığım')
  })

  await step('the voice is in the file, which is offered although the list never hears of it', async () => {
    await answerCall(page, 'synthesizeVoiceover', { audioBase64: toneClip(3) })
    // The finished video can't be entered in the list, yet its file must be offered.
    await dropCall(page, 'recordTemplateVideo')
    await page.locator('dialog input[type=file]').setInputFiles(photoPath('quarters.jpg'))
    await sees(page, '1 fotoğraf eklendi')
    // The added photo must outlive a reload, so it can't be kept in the page's memory alone.
    await page.reload()
    await button(page, 'Şablon video').click()
    await sees(page, '1 fotoğraf eklendi')
    await field(page, 'Başlık').fill('Yeni sezon')
    await page.getByRole('checkbox', { name: 'İsteğe bağlı ses' }).check()
    await button(page, 'Şablon video oluştur').click()
    await page.getByText('Şablon video hazır.').waitFor({ timeout: 30_000 })
    expect(await readOfferedVideo(page)).toMatchObject({
      download: 'pelora-sablon.mp4',
      codecs: ['avc', 'aac'],
      frames: 120,
      hasSound: true,
    })
  })

  await step('a closed panel keeps the video and its photo until they are removed', async () => {
    await page.keyboard.press('Escape')
    // Waits until the old link is gone; otherwise the check after reopening could read it before
    // the panel had closed.
    await page.getByText('Videoyu indir').waitFor({ state: 'detached' })
    await button(page, 'Şablon video').click()
    await sees(page, '1 fotoğraf eklendi')
    expect((await readOfferedVideo(page)).frames).toBe(120)
    await button(page, 'Fotoğrafları kaldır').click()
    await page.getByText('1 fotoğraf eklendi').waitFor({ state: 'detached' })
    // A photo is put back because the next step asks for a video again.
    await page.locator('dialog input[type=file]').setInputFiles(photoPath('quarters.jpg'))
    await sees(page, '1 fotoğraf eklendi')
  })

  await step('a browser that writes no videos says so', async () => {
    // Lasts for the rest of this page's life. The step after it doesn't mind, since its clip comes
    // ready-made from the server.
    await page.evaluate('delete window.VideoEncoder')
    await button(page, 'Şablon video oluştur').click()
    await page.getByText('Bu tarayıcı video kaydetmeyi desteklemiyor.').waitFor()
  })

  await step('a video whose start got no answer is found running, and asked for until it plays', async () => {
    const clip = { id: 'one', prompt: 'Dönen seramik kupa', status: 'running', ready: false, error: '' }
    await page.getByRole('radio', { name: 'AI video (Gemini)' }).click()
    await field(page, 'Videoyu anlat').fill(clip.prompt)
    // The start call fails, but the list holds a running clip with the same prompt, and the page
    // must take that for its own. The second entry has failed and has to be shown as such beside
    // it.
    await dropCall(page, 'startAiVideo')
    await offer(clip, { ...clip, id: 'two', status: 'error' })
    await button(page, 'Video üret').click()
    await page.getByText('Video hazırlanıyor; birkaç dakika sürebilir.').waitFor()
    await page.getByText('Üretilemedi.').waitFor()
    // The file has to be in place before the list calls the clip ready, as the page may fetch it
    // at once.
    await playClip(page, '/api/video/ai/one')
    await offer({ ...clip, status: 'done', ready: true })
    await page.locator('video').waitFor({ timeout: 30_000 })
    await expect.poll(() => clipWidth(page)).toBeGreaterThan(0)
  })
})

test('a review card is one draft after a lost answer, and can be published', async () => {
  const page = await faultyTab('/settings')
  await button(page, 'Yorum kartı').click()
  await field(page, 'Yorum').fill('Simitler sıcacıktı')
  await field(page, 'Müşteri adı (yalnız ilk ad görünür)').fill('Elif Karaca')
  // The draft is made but the page gets no reply. It must still report success, and the list below
  // must hold one card, not two.
  await loseAnswer(page, 'createReviewCardDraft')
  await button(page, 'Kartı oluştur').click()
  await page.getByText("Yorum kartı taslak olarak Paylaşımlar'a eklendi").waitFor()

  const posts = await app.call<Post[]>('GET', 'listPosts', { as: 'shop' })
  const cards = posts.filter((post) => post.productName === 'Müşteri yorumu')
  expect(cards).toHaveLength(1)
  await open(page, '/posts')
  // The ratio is 0/0, so NaN, until the picture has loaded, hence the poll. 0.8 is four to five,
  // as in 1080 by 1350.
  const tile = page.getByRole('link', { name: /Müşteri yorumu/ }).locator('img')
  // As upright as its place in the list, so nothing is cut from its sides.
  await expect
    .poll(() => tile.evaluate((image: HTMLImageElement) => image.naturalWidth / image.naturalHeight))
    .toBe(0.8)
  await tile.click()
  await page.waitForURL(`**/posts/${cards[0]!.id}`)
  await publish(page)
  expect(await inSandbox(app, 'Simitler sıcacıktı')).toHaveLength(1)
})

test('try-on says why it is off; where it is on, a result keeps its kind and outlasts the screen', async () => {
  const page = await tab('/giydirme')
  await expect.poll(() => button(page, 'Giydirme: bağlantı bekleniyor').isDisabled()).toBe(true)
  expect(await accessibilityFaults(page)).toEqual([])

  const view = await app.call<TryOnView>('GET', 'getTryOnView', { as: 'shop' })
  // Switches try-on and its video on for this page alone. The app itself still has it off, so
  // every later try-on call needs a prepared answer as well.
  await answerCall(page, 'getTryOnView', { ...view, inactiveReason: null, video: { systemOn: true } })
  const sheet = page.getByRole('dialog', { name: 'Giydirme' })
  async function openSheet() {
    await button(page, 'Diğer araçlar').click()
    await page.getByText('Manken seç, ürünü giydir').click()
  }
  await open(page, '/create')
  await openSheet()
  // With no product picture chosen, the sheet must ask for one instead of starting.
  await button(page, 'Üret').click()
  await page.getByText('Ürün görseli seç.').waitFor()

  const started = { ok: true, jobId: 'job', status: 'ok' }
  await answerCall(page, 'startTryOn', { ...started, kind: 'photo', resultUrl: photoDataUrl('quarters.jpg') })
  await sheet.getByTitle(view.gallery[0]!.name).first().click()
  await button(page, 'Üret').click()
  await button(page, 'Paylaşım taslağına ekle').waitFor()
  // Choosing Video for the next result must not rename the photo already there: its download stays
  // a .jpg.
  await sheet.getByRole('radio', { name: 'Video' }).click()
  await expect
    .poll(() => sheet.getByRole('link', { name: 'İndir' }).getAttribute('download'))
    .toBe('giydirme.jpg')

  // Still running and without a result, so the page has to ask getTryOnVideoStatus. The clip is
  // then served under the job's id, not under the resultUrl given there.
  await answerCall(page, 'startTryOn', { ...started, kind: 'video', status: 'running', resultUrl: null })
  await answerCall(page, 'getTryOnVideoStatus', { status: 'ok', resultUrl: '/clip' })
  await playClip(page, '/api/video/tryon/job')
  await button(page, 'Üret').click()
  // The sheet is closed while the video is being made; the news must reach the shop on another
  // screen, and the reopened sheet must play the clip.
  await page.keyboard.press('Escape')
  await lookElsewhere(page, () => page.getByText('Video hazır.').waitFor())
  await openSheet()
  await expect.poll(() => clipWidth(page)).toBeGreaterThan(0)
})
