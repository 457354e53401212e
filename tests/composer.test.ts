/*
 * Takes the composer from photo and words to a saved post, and checks both what the person sees
 * and what the server stored. Pictures are compared by size and by colours at chosen points, and
 * posts are counted by name through the API to catch doubles. Most tests rig single calls to fail,
 * stall or lose their answer, then press again on the same page, so the order of steps matters.
 * The app is started for this file alone, and posts from one test stay for the next, which is why
 * each count uses its own product name.
 */
import { afterAll, expect, it } from 'vitest'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import type { Post } from '#posts/post.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, catchCall, failCall, holdCall, loseAnswer } from './kit/calls.ts'
import {
  fileField,
  finishedPreview,
  madePost,
  measure,
  nameField,
  pickPhoto,
  preview,
  share,
} from './kit/composer.ts'
import { button, sees, press } from './kit/controls.ts'
import { middleOf } from './kit/drag.ts'
import { emptiedTab, step, visit } from './kit/journey.ts'
import { colourDistance, photoDataUrl, photoPath } from './kit/photos.ts'
import { open, PHONE, settled } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())

/**
 * Reduced motion keeps previews and bars from moving while they are measured or pressed; 'as
 * const' keeps 'reduce' a literal type.
 */
const AT_REST = { app, reducedMotion: 'reduce' } as const
const atDesk = emptiedTab({ ...AT_REST, as: 'shop' })
/**
 * Touch has to be enabled here for the test that scrolls with a finger.
 */
const onPhone = emptiedTab({ ...AT_REST, as: 'shop', viewport: PHONE, hasTouch: true })
const asOwner = emptiedTab({ ...AT_REST, as: 'owner' })

/**
 * Compares the full name, so posts made by other tests do not enter the count.
 */
async function countPosts(productName: string): Promise<number> {
  const posts = await app.call<Post[]>('GET', 'listPosts', { as: 'shop' })
  return posts.filter((post) => post.productName === productName).length
}

it('makes one draft on a phone, and its picture is the one that the preview showed', async () => {
  const page = await onPhone('/create')
  await step('photo and name', async () => {
    await sees(page, 'Önce bir fotoğraf seç.')
    await pickPhoto(page, 'quarters.jpg')
    await expect.poll(() => button(page, 'Oluştur').isDisabled()).toBe(true)
    // The press has to move the focus into the name field, since the next line types at whatever
    // has the focus.
    await button(page, 'Ürün adını yaz').click()
    await page.keyboard.type('Susamlı açma')
    await page.getByLabel('Detaylı konu').fill('Tanesi 25 TL')
    await button(page, 'X').click()
    await page.getByRole('radio', { name: 'Sonra' }).click()
    await page.getByLabel('Yayın zamanı').fill('2031-05-01T10:00')
  })

  // Beside the middle, where the quarters meet: a crop that is not kept gives other colours. Last, the layout's band.
  const points: [number, number][] = [
    [0.6, 0.3],
    [0.6, 0.7],
    [0.9, 0.3],
    [0.8, 0.97],
  ]
  const shown = await step('format and crop', async () => {
    await page.getByTestId('ig-format-square').click()
    await button(page, 'Kadrajı ayarla').click()
    await button(page, 'Otomatik').click()
    const surface = page.getByRole('button', { name: 'Fotoğrafı ok tuşlarıyla taşı' })
    // Drags the photo 80 pixels to the right on the same surface, which brings the red quarter
    // past the middle.
    await surface.dragTo(surface, { sourcePosition: { x: 100, y: 100 }, targetPosition: { x: 180, y: 100 } })
    expect(await accessibilityFaults(page)).toEqual([])
    await button(page, 'Bitti').click()
    // A trial press waits until the button could take a real one, without making the post yet.
    await button(page, 'Oluştur').click({ trial: true })
    expect(await accessibilityFaults(page)).toEqual([])
    await finishedPreview(page).waitFor()
    // The preview is photographed as rendered, so layout and crop are included, and is measured at
    // the same points as the stored picture later.
    const screenshot = await preview(page).locator('.preview-frame').screenshot({ animations: 'disabled' })
    return measure(page, `data:image/png;base64,${screenshot.toString('base64')}`, points)
  })

  await button(page, 'Oluştur').click()
  await page
    .getByRole('dialog')
    .getByRole('button', { name: 'Hazırla' })
    .evaluate((yes: HTMLElement) => {
      // Two presses in one go, with no time for the page to redraw between them; the count below
      // allows one post.
      yes.click()
      yes.click()
    })
  const post = await madePost(page, app)
  expect(post).toMatchObject({
    status: 'review',
    targets: ['instagram', 'x'],
    scheduledAt: '2031-05-01T07:00:00.000Z',
    caption: expect.stringContaining('25 TL'),
  })
  expect(await countPosts('Susamlı açma')).toBe(1)
  const sent = await measure(page, post.processedImage, points)
  expect(sent.size).toEqual([1080, 1080])
  // A distance is allowed because the preview is a scaled screenshot while the stored picture is
  // 1080 pixels wide.
  expect(colourDistance(sent.colours, shown.colours)).toBeLessThan(16)
  // The first point lies at 0.6 of the width, right of the middle, so a strong red there means
  // that the drag was kept.
  expect(sent.colours[0]![0], 'the red quarter was dragged past the middle').toBeGreaterThan(180)

  // Going back after the post is made must lead to an empty composer, not to the finished draft.
  await page.goBack()
  await sees(page, 'Önce bir fotoğraf seç.')
  await expect.poll(() => nameField(page).inputValue()).toBe('')
})

it('checks, shortens and sends own words as they stand, for each platform', async () => {
  // One sentence with its space is 34 characters; ten of them, trimmed, make 339, which is 59 over
  // the 280 that X takes.
  const long = 'Sabunlarımız altı hafta dinlendi. '.repeat(10).trim()
  const page = await atDesk(`/create?product=Sabun&caption=${encodeURIComponent(long)}`)
  await pickPhoto(page, 'quarters.jpg')
  await button(page, 'X').click()

  await step('too long for X', async () => {
    await share(page)
    await page.getByRole('alert').getByText('X (Twitter): Metin 59 karakter aşıyor').waitFor()
    await button(page, 'Kısaltılmışı kullan').click()
    await page.getByText('X en fazla 280 karakter alır').waitFor({ state: 'detached' })
    await page.getByText('Platforma Özel Ayarlar').click()
    await page.locator('.ui-filters').getByRole('button', { name: 'X' }).click()
    // Puts the full text into the field for X alone, so the automatic correction has to shorten it
    // a second time, there.
    await page.getByLabel('Platform Açıklaması').fill(long)
    await button(page, 'Otomatik düzelt').click()
    await sees(page, 'X (Twitter) kurallarına uygun.')
  })
  // Read before the post is made, to compare what was shown with what was stored.
  const forX = await page.getByLabel('Platform Açıklaması').inputValue()

  // Six tags bring a question, not a refusal: the post can still be made after a yes.
  const tags = '#a1 #a2 #a3 #a4 #a5 #a6'
  await step('more tags than Instagram advises', async () => {
    await page.locator('.ui-filters').getByRole('button', { name: 'Instagram' }).click()
    await page.getByLabel('Etiketler').fill(tags)
    expect(await accessibilityFaults(page)).toEqual([])
    await share(page)
    await page.getByRole('button', { name: 'Evet, devam et' }).waitFor()
    // Checked while the question is open; writing must not have begun before it is answered.
    expect(await page.getByText('Açıklama yazılıyor').count()).toBe(0)
    await page.getByRole('button', { name: 'Evet, devam et' }).click()
  })

  const post = await madePost(page, app)
  // Instagram keeps the full text, with the tags after a blank line, while X gets its own
  // shortened version.
  expect(textToPublish(post, 'instagram')).toBe(`${long}\n\n${tags}`)
  expect(textToPublish(post, 'x')).toBe(forX)

  await step('a tap that was meant for the waiting bar publishes nothing', async () => {
    const { x, y } = await middleOf(button(page, 'Paylaş'))
    // A raw click at the coordinates skips the checks of a normal press, like a finger landing
    // just as the button appears. The trial press afterwards waits until the button takes presses,
    // and the post must still be in review.
    await page.mouse.click(x, y)
    await button(page, 'Paylaş').click({ trial: true })
    expect((await madePost(page, app)).status).toBe('review')
  })
})

it('takes over from a free tool, keeps everything through failures, and still makes one post', async () => {
  const page = await atDesk()
  const failure = (text: string) => page.getByRole('main').getByRole('alert').getByText(text).waitFor()
  await step('the hand-off', async () => {
    const image = { dataUrl: photoDataUrl('quarters.jpg') }
    // The hand-off is written in the app's own origin before the composer opens, and carries the
    // current time as its date.
    const handoff = JSON.stringify({ hashtags: ['incir'], image, at: Date.now() })
    await page.evaluate((text) => sessionStorage.setItem('pelora.tool-handoff', text), handoff)
    await open(page, '/create?product=Kuru+incir')
    await sees(page, 'Ücretsiz araçtan aktarıldı.')
    await expect.poll(() => page.getByLabel('Detaylı konu').inputValue()).toBe('Etiketler: #incir')
    await page.getByLabel('Detaylı konu').fill('Aydın, yeni mahsul')
  })

  await step('a file that is no photo', async () => {
    // Name and type claim a JPEG but the bytes are plain text, so the refusal has to come from
    // trying to open it.
    await fileField(page).setInputFiles({
      name: 'a.jpg',
      mimeType: 'image/jpeg',
      buffer: Buffer.from('hello'),
    })
    await sees(page, 'Dosyası eksik ya da bozuk olabilir: başka bir fotoğraf seç.')
  })
  await step('the upload is refused', async () => {
    // From here each step fails in a different place on the same page, and the next share must
    // start from the words and photo that are still there.
    await failCall(page, '/api/media/upload', 'Depo dolu', { times: 1 })
    await share(page)
    await failure('Sorun oluştu, tekrar dene.')
  })
  await step('the answer is lost, and lost again', async () => {
    // Two lost answers: the first is covered by a repeat, the second ends in the message. The
    // server may have taken the job both times, yet one post is counted at the end.
    await loseAnswer(page, 'startPostGenerationJob', { times: 2 })
    await share(page)
    await failure('Bağlantı koptu. Yazdıkların duruyor; yeniden dene.')
  })
  await step('the writer fails', async () => {
    // The job itself is reported as failed, which needs another path than a lost connection: the
    // message asks to try again.
    await answerCall(page, '/api/jobs/', { status: 'failed', error: 'quota' }, { times: 1 })
    await share(page)
    await failure('Sorun oluştu, tekrar dene.')
  })
  await step('the writer is slow, and the person looks elsewhere meanwhile', async () => {
    // The job's status is held back, so leaving for the calendar and returning happens while the
    // text is still being written.
    const release = await holdCall(page, '/api/jobs/')
    await share(page)
    await page.getByRole('link', { name: 'Takvim' }).first().click()
    await page.waitForURL('**/calendar')
    await page.goBack()
    await sees(page, 'Açıklama yazılıyor…')
    await expect.poll(() => page.getByLabel('Detaylı konu').inputValue()).toBe('Aydın, yeni mahsul')
    release()
  })

  expect((await madePost(page, app)).caption).toContain('yeni mahsul')
  // All the failed and repeated shares above belong to one wish, so they must end in a single
  // post.
  expect(await countPosts('Kuru incir')).toBe(1)
})

it('makes the post of what shop and product say by now, and waits for no answer that does not come', async () => {
  const page = await atDesk()
  const [card] = await app.call<ProductCard[]>('GET', 'listProductCards', { as: 'shop' })
  await open(page, `/create?card=${card!.id}`)
  await finishedPreview(page).waitFor()
  // Waits until the composer is ready, so the picture remembered next is the finished one and not
  // an earlier state.
  await button(page, 'Oluştur').click({ trial: true })
  const before = await finishedPreview(page).getAttribute('src')

  await step('changed on another device', async () => {
    // These calls go straight to the server, so the open page is not told and must find the
    // changes when it is pressed.
    const elsewhere = (name: string, data: object) => app.call('POST', name, { as: 'shop', data })
    await elsewhere('updateProfileSettings', { phone: '0216 555 01 99' })
    await elsewhere('saveProductCard', { ...card, hasPrice: true, priceTl: 137, saveCard: true })
    await button(page, 'Oluştur').click()
    await button(page, 'Hazırla').waitFor()
    await expect.poll(() => page.getByLabel('Detaylı konu').inputValue()).toContain('137 TL')
    // A new picture as well as a new text: the preview may not keep the one made from the old
    // data.
    await expect.poll(() => finishedPreview(page).getAttribute('src')).not.toBe(before)
    await button(page, 'Vazgeç').click()
  })
  await step('a line that has become slow', async () => {
    // This hold is not released, so the post must be made without the profile's answer, and with
    // the price read before.
    await holdCall(page, 'getProfile')
    await share(page)
    expect((await madePost(page, app)).caption).toContain('137 TL')
  })
})

it('without a line, the first press blames the line, and the next one makes the post', async () => {
  // Opened fresh, so what is needed to open a photo has not been loaded by an earlier pick and its
  // absence can be met offline.
  const page = await visit('/create', { ...AT_REST, as: 'shop', viewport: PHONE, allowErrors: true })
  await settled(page)
  await page.context().setOffline(true)
  await fileField(page).setInputFiles(photoPath('quarters.jpg'))
  await sees(page, 'Bu fotoğrafı açmak için internet gerekiyor.')
  // The lost line is the cause, so the page must not ask for a reload.
  expect(await page.getByText('Sayfayı yenile').count()).toBe(0)
  await page.context().setOffline(false)
  await pickPhoto(page, 'quarters.jpg')
  // The photo is opened online and the line cut afterwards, so this time the share is what fails.
  await page.context().setOffline(true)
  await nameField(page).fill('Çömlek')
  await share(page)
  await page.getByRole('main').getByRole('alert').getByText('Bağlantı koptu. Yazdıkların duruyor').waitFor()
  expect(await page.getByText('Sayfayı yenile').count()).toBe(0)
  await page.context().setOffline(false)
  await share(page)
  expect((await madePost(page, app)).productName).toBe('Çömlek')
})

it('brings photo, words and crop back from connecting an account, which is then selected', async () => {
  const page = await asOwner()
  await open(page, app.url('/create', 'tarvik'))
  await pickPhoto(page, 'quarters.heic')
  await nameField(page).fill('Lale buketi')
  await page.getByTestId('ig-format-portrait').click()
  await button(page, 'Kadrajı ayarla').click()
  await button(page, 'Otomatik').click()
  await button(page, 'Bitti').click()
  // Takes Instagram out of the selection, so the expected target is Facebook alone.
  await button(page, 'Instagram').click()

  await button(page, 'Facebook · Bağla').click()
  await button(page, 'İzin ver').click()
  // Nobody presses Facebook again after the permission; connecting the account has to select it.
  await page.getByRole('button', { name: 'Facebook', exact: true, pressed: true }).waitFor()
  await sees(page, 'Facebook Sayfası bağlandı.')
  await finishedPreview(page).waitFor()
  // This button makes the post without text, hence the empty caption below.
  await share(page, 'Metinsiz hazırla')

  const post = await madePost(page, app, 'owner')
  expect(post).toMatchObject({ productName: 'Lale buketi', targets: ['facebook'], caption: '' })
  // The crop was set before leaving for the permission, so the scale shows that it survived the
  // way there and back.
  expect(post.crop?.scale).toBeCloseTo(1.953, 2)
})

it('keeps the draft while an account is connected on the accounts screen', async () => {
  const page = await asOwner('/create')
  await pickPhoto(page, 'quarters.jpg')
  await nameField(page).fill('Orkide')
  // Unlike the test above, this one leaves by a link and returns by another, so the draft must
  // outlast the move between screens.
  await page.getByRole('link', { name: 'Bağlı hesaplar' }).first().click()
  await page
    .getByRole('listitem')
    .filter({ hasText: 'LinkedIn' })
    .getByRole('button', { name: /Bağla/ })
    .click()
  await button(page, 'İzin ver').click()
  await sees(page, 'LinkedIn bağlandı.')

  await page.getByRole('link', { name: 'Yeni gönderi' }).first().click()
  await finishedPreview(page).waitFor()
  await expect.poll(() => nameField(page).inputValue()).toBe('Orkide')
})

it('shows an account whose permission has run out as expired, and a refusal does not renew it', async () => {
  const page = await onPhone('/create')
  const x = { platform: 'x', oauth: true, handle: 'x', publishScopes: [], tokenExpiresAt: '2020-01-01' }
  // The shop's own data already has an expired LinkedIn account; the rigged list further down adds
  // X.
  await button(page, 'LinkedIn Süresi doldu').waitFor()
  await button(page, 'LinkedIn · Yenile').click()
  await button(page, 'İzin ver').waitFor()

  // Set while the permission screen is open, so the composer reads this list on return. Going back
  // without allowing counts as the refusal.
  await answerCall(page, 'listConnections', [x, { ...x, platform: 'linkedin' }])
  await page.goBack()
  await button(page, 'X Süresi doldu').waitFor()
  // An expired account whose renewal was refused must not come back selected.
  await expect.poll(() => button(page, 'LinkedIn Süresi doldu').getAttribute('aria-pressed')).toBe('false')
})

it('scrolls under a finger on the preview, and has the channels in the first view at the desk', async () => {
  const page = await onPhone('/create')
  await pickPhoto(page, 'quarters.jpg')
  await finishedPreview(page).scrollIntoViewIfNeeded()
  const before = (await finishedPreview(page).boundingBox())!
  const touch = await page.context().newCDPSession(page)
  // The first value, 0, is falsy and starts the touch; the other three move the finger 30 pixels
  // further each, 90 in all.
  for (const down of [0, 30, 60, 90]) {
    const touchPoints = [{ x: before.x + 60, y: before.y + 60 + down }]
    await touch.send('Input.dispatchTouchEvent', { type: down ? 'touchMove' : 'touchStart', touchPoints })
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  // Following the finger by more than 40 of its 90 pixels is enough, since browsers use up part of
  // a touch before they scroll.
  await expect.poll(async () => (await finishedPreview(page).boundingBox())?.y).toBeGreaterThan(before.y + 40)

  const desk = await atDesk('/create')
  await pickPhoto(desk, 'quarters.jpg')
  const channel = (await button(desk, 'Instagram').boundingBox())!
  const bar = (await desk.locator('.ui-bottom-bar').boundingBox())!
  // The lower edge of the channel may at most touch the upper edge of the bar, so the bar does not
  // cover it.
  expect(channel.y + channel.height).toBeLessThanOrEqual(bar.y)
})

it('shows the layouts on the own photo', async () => {
  const page = await onPhone('/create')
  await pickPhoto(page, 'quarters.jpg')
  await button(page, 'Görsel düzeni').click()
  const choice = await page.getByTestId('template-picker').locator('img').first().getAttribute('src')
  const points: [number, number][] = [
    [0.3, 0.2],
    [0.7, 0.6],
  ]
  const shown = await measure(page, (await finishedPreview(page).getAttribute('src'))!, points)
  // Compares the first layout's thumbnail with the preview, both made from the same photo; the
  // limit is wider than for the stored picture because a thumbnail is coarser.
  expect(colourDistance((await measure(page, choice!, points)).colours, shown.colours)).toBeLessThan(50)
  expect(await accessibilityFaults(page)).toEqual([])
})

it('with a server that sees: forecasts the reach, and reads a title only while there is no name', async () => {
  // Opened without a path, so the answers below are in place before the composer loads.
  const page = await atDesk()
  await answerCall(page, 'getUploadConfig', { blob: false, vision: true })
  // An empty title from a busy service has to tell the person to wait, not leave the name blank
  // without a word.
  await answerCall(page, 'suggestTitleFromThumbnail', { title: '', isBusy: true })
  // Stays failing for the whole test; the picture's score further down must appear all the same.
  await failCall(page, 'analyzePostImage')
  // The five reaches run from 1,000 to 5,000, and the forecast leaves out the lowest and the
  // highest.
  const posts = [1000, 2000, 3000, 4000, 5000].map((reach) => ({ metrics: { reach } }))
  await answerCall(page, 'getProfileInsights', { status: 'ok', posts })
  await open(page, '/create')
  await sees(page, 'Tahmini erişim 2.000 ile 4.000')
  await pickPhoto(page, 'quarters.png')
  await sees(page, 'başlık için bir dakika bekle')
  await answerCall(page, 'suggestTitleFromThumbnail', { title: 'Renkli karo' })
  await pickPhoto(page, 'quarters.jpg')
  await sees(page, 'Başlık görselden çıkarıldı.')
  await expect.poll(() => nameField(page).inputValue()).toBe('Renkli karo')
  await page.getByRole('button', { name: /^Görsel skor \d+/ }).click()
  await page.getByRole('group', { name: 'Görsel skor' }).waitFor()
  await page.keyboard.press('Escape')

  const late = Promise.withResolvers<void>()
  // The title is held until the name has been typed, then passed on to the earlier answer. If it
  // still counted, the post would be called 'Renkli karo'.
  await catchCall(page, 'suggestTitleFromThumbnail', (route) => late.promise.then(() => route.fallback()))
  await pickPhoto(page, 'quarters.png')
  // Typing begins once the picture is being read, so the late title really competes with the typed
  // name.
  await sees(page, 'Yapay zeka görseli inceliyor')
  await nameField(page).fill('Çini')
  late.resolve()
  await share(page)
  expect((await madePost(page, app)).productName).toBe('Çini')
})

it("writes a Story's line from the whole name, and leaves a typed line alone", async () => {
  const page = await visit('/create', { ...AT_REST, as: 'shop', locale: 'en' })
  await pickPhoto(page, 'quarters.jpg')
  await page.getByTestId('ig-format-story').click()
  await nameField(page).fill('Lemon')
  await preview(page).getByRole('button', { name: /lemon/i }).waitFor()
  await nameField(page).fill('Lemon cake')
  // The line for 'Lemon' cannot satisfy this wait, so it shows that the text was written again for
  // the longer name.
  await preview(page)
    .getByRole('button', { name: /lemon cake/i })
    .waitFor()

  await step('no caption is asked for', async () => {
    expect(await button(page, 'Caption library').count()).toBe(0)
    expect(await page.getByText('Platform Customization').count()).toBe(0)
  })
  await step('a line for an earlier name, which is not sent, is not shown either', async () => {
    // With no new line to come, the old one must disappear at once instead of standing beside a
    // name it does not fit.
    await failCall(page, 'generateStoryText')
    await nameField(page).fill('Orange cake')
    expect(await page.locator('button', { hasText: /lemon cake/i }).count()).toBe(0)
    await expect.poll(() => page.getByLabel('Story text').inputValue()).toBe('')
  })

  await page.getByLabel('Story text').fill('Today only')
  await nameField(page).fill('Lemon tart')
  await button(page, 'X').click()
  expect(await accessibilityFaults(page)).toEqual([])
  // The name has changed since the line was typed; a line of the person's own must not be replaced
  // by a generated one.
  await expect.poll(() => page.getByLabel('Story text').inputValue()).toBe('Today only')
  // Waiting starts before the share, or the request could pass unseen. Requests without a body
  // give null and are skipped.
  const sentCall = page.waitForRequest((request) => request.postData()?.includes('wishId') ?? false)
  await share(page, 'Create')

  expect((await sentCall).postData(), 'X gets a 4:5 version').toContain('"feed"')
  const post = await madePost(page, app)
  expect((await measure(page, post.processedImage)).size).toEqual([1080, 1920])
})

/** An iPhone loads no frame of a video until it is to play. */
function loadNoFrames(): void {
  // Holds back the event for videos that are not set to play by themselves, so code that waits for
  // a frame without autoplay would wait in vain.
  const hold = (event: Event) => {
    if (!(event.target as HTMLVideoElement).autoplay) event.stopImmediatePropagation()
  }
  // Bound to the document, because the native method fails when called without it.
  const create = document.createElement.bind(document)
  document.createElement = (name: string) => {
    const element = create(name)
    // Added at creation, ahead of the page's own listeners, which is why stopping the event here
    // keeps it from them.
    if (name === 'video') element.addEventListener('loadeddata', hold)
    return element
  }
}

it("makes a video's draft with a frame of it as the cover", async () => {
  const page = await onPhone('/create?product=Atölye')
  // Changes only the page as loaded now, so it runs after opening and before a video is made.
  await page.evaluate(loadNoFrames)
  // Photo and video keep their files separately: the switch to video asks for one, and switching
  // back finds the photo again.
  await pickPhoto(page, 'quarters.jpg')
  await page.getByRole('radio', { name: 'Video' }).click()
  await sees(page, 'Önce bir video seç.')
  await page.getByRole('radio', { name: 'Fotoğraf' }).click()
  await finishedPreview(page).waitFor()
  await page.getByRole('radio', { name: 'Video' }).click()
  await fileField(page).setInputFiles({ name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('a') })
  await sees(page, 'Bu video açılamadı. Başka bir video seç.')

  await step('a video that this browser cannot play still gets a cover', async () => {
    // Content and type say nothing here, so the name ending in .mov must be enough to accept it,
    // unlike the text file before.
    await fileField(page).setInputFiles({ name: 'clip.mov', mimeType: '', buffer: Buffer.from('a') })
    await preview(page).locator('video[poster^="data:image/jpeg"]').waitFor()
  })

  await fileField(page).setInputFiles('tests/fixtures/red-clip.webm')
  // Switching away and back must keep the chosen clip, which is not picked again before sharing.
  await page.getByRole('radio', { name: 'Fotoğraf' }).click()
  await finishedPreview(page).waitFor()
  await page.getByRole('radio', { name: 'Video' }).click()
  await page.getByRole('radio', { name: 'Hikâye (9:16)' }).click()
  // Only attaching the video fails, and once. The post is still made, and its page offers the
  // rest.
  await failCall(page, 'attachPostVideo', 'Depo dolu.', { times: 1 })
  await share(page)
  await sees(page, 'Video yüklenemedi: Depo dolu.')

  const post = await madePost(page, app)
  expect(post).toMatchObject({ mediaKind: 'video', igFormat: 'story', status: 'review' })
  const cover = await measure(page, post.processedImage, [[0.5, 0.5]])
  // 720 by 405 is 16:9, so the cover keeps the shape of the clip although the post is a 9:16
  // Story.
  expect(cover.size).toEqual([720, 405])
  expect(colourDistance(cover.colours, [[200, 30, 30]])).toBeLessThan(30)

  await step('its page says that the server lacks the video, and sends only what is missing', async () => {
    const parts: string[] = []
    // Listening starts before the press. The list stays empty if the parts sent with the first
    // share are used again and only the attaching is repeated.
    page.on('request', (request) => {
      if (request.method() === 'PUT') parts.push(request.url())
    })
    await sees(page, 'Video henüz yüklenmedi')
    await press(page, 'Videoyu yükle')
    await sees(page, 'Video hazır')
    await page.getByText('Video henüz yüklenmedi').waitFor({ state: 'detached' })
    expect(parts).toEqual([])
  })
})
