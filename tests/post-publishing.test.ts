/*
 * Follows a post from the page's publish and plan buttons to the copies that arrive on the
 * platforms. The page shows one result per platform, bakery.copiesOf names the platforms that
 * received a given text, and bakery.stored gives the post's own state; the tests compare these
 * views, because a message alone does not prove a delivery. Drafts are opened per test from one
 * shared bakery, so the searched texts must differ between tests or their copies would mix.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { failCall } from './kit/calls.ts'
import { button } from './kit/controls.ts'
import { step } from './kit/journey.ts'
import { trackedEvents } from './kit/outside.ts'
import { bakeryWithDrafts, captionField, publishNow, retitle, returnToTab, target } from './kit/post-page.ts'
import { PHONE } from './kit/visitor.ts'

const bakery = await bakeryWithDrafts()
/**
 * Every byte is 7, so the name and the type are what mark this as a video. The refused file
 * further down has the same bytes under a text name and type.
 */
const VIDEO = { name: 'hamur.mp4', mimeType: 'video/mp4', buffer: Buffer.alloc(200_000, 7) }

/**
 * Reads the rows once, in the order shown, without waiting for them. Callers either poll it or
 * first wait for something that appears when publishing has ended; read too early, it gives an
 * empty list.
 */
async function results(page: Page): Promise<string[]> {
  const rows = page.getByRole('list', { name: 'Yayın sonuçları' }).getByRole('listitem')
  return (await rows.allTextContents()).map((row) => row.trim())
}

test('a post goes out with the unsaved text, and its link leads to the copy', async () => {
  const { id, page } = await bakery.openDraft(
    { readyCaption: 'Eski metin', platforms: ['instagram', 'x'] },
    { site: 'tarvik', viewport: PHONE },
  )
  await retitle(page, 'Çıtır simit')
  await captionField(page).fill('Fırından yeni çıktı')
  // A double click stands for an impatient finger. The copies below must still be one per
  // platform.
  await button(page, 'Paylaş').dblclick()

  await page.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
  await expect.poll(() => results(page)).toEqual(["Instagram: Instagram'da yayınlandı", 'X: Yayınlandı.'])
  expect(await bakery.copiesOf('Fırından yeni çıktı')).toEqual(['Instagram', 'X'])
  expect(await bakery.stored(id)).toMatchObject({ status: 'published', productName: 'Çıtır simit' })
  // A post that is out everywhere it was meant to go has no text field left to edit.
  expect(await page.getByRole('main').getByRole('textbox').count()).toBe(0)
  // The button was pressed on a phone screen, and the page must end at the top, where scrollY is
  // 0.
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(0)
  expect(await accessibilityFaults(page)).toEqual([])

  await step('it is shared on one more platform', async () => {
    await button(page, 'Facebook').click()
    await button(page, 'Şimdi paylaş').click()
    // The wait for the new tab is registered before the click, as a tab that opened earlier would
    // go unnoticed.
    const opened = page.context().waitForEvent('page')
    await page.getByRole('link', { name: 'Facebook gönderisini aç' }).click()
    await (await opened).getByText('Fırından yeni çıktı').waitFor()
    expect(await button(page, 'Facebook').count()).toBe(0)
  })
})

test('the place goes along, unless it is switched off for the post', async () => {
  const locationPick = { id: '1234567', name: 'Moda Sahili' }
  const { id: postId, page } = await bakery.openDraft({ readyCaption: 'Konumsuz simit', locationPick })
  const off = page.getByRole('checkbox', { name: 'Bu paylaşımda kapat' })
  await page.getByText('Moda Sahili').click()
  // Fails a single call, so the first click must be undone on the page and the second one is
  // stored.
  await failCall(page, 'setPostLocationOff', undefined, { times: 1 })
  await off.click()
  await page.getByText('Kaydedilemedi. Yeniden dene.').waitFor()
  await expect.poll(() => off.isChecked()).toBe(false)
  await off.click()
  await expect.poll(() => bakery.call('GET', 'getPostLocationOff', { postId })).toEqual({ off: true })
  // The page may not know of the switch when the button is pressed.
  const readAgain = await failCall(page, 'getPostLocationOff')
  // The reload makes the page start without knowledge of the switch, as its reading now fails
  // until readAgain is called. Whether the place is left out must then be decided by what the
  // server has stored.
  await page.reload()

  const other = await bakery.openDraft({ readyCaption: 'Konumlu simit', locationPick }, {})
  for (const each of [page, other.page]) {
    await button(each, 'Paylaş').click()
    await each.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
  }
  // Both drafts carry the same place and both were published, so a single entry means that the
  // switched-off post went out without it.
  expect(await bakery.copiesOf('Moda Sahili')).toEqual(['Instagram'])
  await readAgain()
  await page.reload()
  await page.getByText('Konum Kapalı').waitFor()
})

test('a refused platform says why, is shown as lacking the post, and is tried again alone', async () => {
  const { page } = await bakery.openDraft({ readyCaption: 'Süresi dolan', platforms: ['instagram'] })
  // Each click toggles: LinkedIn and X are added to the Instagram that the draft starts with, and
  // Instagram is then removed. Removing it last keeps at least one platform chosen throughout.
  for (const name of ['LinkedIn', 'X', 'Instagram']) await target(page, name).click()
  await button(page, 'Paylaş').click()
  await button(page, 'Başarısızları yeniden dene').waitFor()
  // The refused platform stands first in the results, although X was published in the same run.
  expect((await results(page))[0]).toMatch(/^LinkedIn: .*süresi doldu/)
  expect(await bakery.copiesOf('Süresi dolan')).toEqual(['X'])

  await step('a second tab knows who has it, and who was never meant', async () => {
    // A new tab of the same browser context shares the session but not the memory of the first
    // page, so what it shows about the platforms has to come from the server.
    const tab = await page.context().newPage()
    await tab.goto(page.url())
    // The name of the account may have come between the two by then.
    await tab
      .getByRole('listitem')
      .filter({ hasText: /LinkedIn.*Yayında değil/ })
      .waitFor()
    await tab.getByRole('link', { name: 'X gönderisini aç' }).waitFor()
    // Instagram was taken off before publishing. Listing it as lacking the post would turn a
    // choice into a failure.
    expect(
      await tab
        .getByRole('listitem')
        .filter({ hasText: /Instagram.*Yayında değil/ })
        .count(),
    ).toBe(0)
    await tab.close()
  })

  await step('connecting it leads back to the post', async () => {
    // The address is kept before leaving, so that coming back can be checked against this very
    // post.
    const post = page.url()
    await page.getByRole('link', { name: 'Yeniden bağla' }).first().click()
    await button(page, 'LinkedIn: Yeniden bağla').click()
    await button(page, 'İzin ver').click()
    await page.waitForURL(post)
    await page.getByText('LinkedIn bağlandı.').waitFor()
    await page.getByRole('alert').getByText('Hesap artık bağlı.').waitFor()
  })
  await button(page, 'Yeniden dene').click()
  await page.getByRole('link', { name: 'LinkedIn gönderisini aç' }).waitFor()
  // X now reports that it already has the post, and it stands before LinkedIn. The copies below
  // confirm that the second attempt did not send to X again.
  await expect.poll(() => results(page)).toEqual(['X: Bu paylaşım zaten yayında.', 'LinkedIn: Yayınlandı.'])
  expect(await bakery.copiesOf('Süresi dolan')).toEqual(['LinkedIn', 'X'])
})

test('a caption too long for one platform can be shortened after another has taken it', async () => {
  // 13 characters and 230 times 10 make 2313, or 2312 without the last space. That is over the
  // 2200 of Instagram as well as the 280 of X.
  const readyCaption = `Uzun hikâye. ${'Un ve su. '.repeat(230)}`
  const { page } = await bakery.openDraft({ readyCaption: 'Kısa', platforms: ['instagram', 'x'] })
  await captionField(page).fill(readyCaption)
  // Takes the element right after the notice, which shows the shortened text meant for X. Reading
  // it from the page avoids repeating the rule for shortening here.
  const forX = await page.getByText('X en fazla 280 karakter alır.').locator('+ *').textContent()
  await page.getByText('Metni kısaltmazsan reddeder: Instagram (en fazla 2200 karakter)').waitFor()
  await button(page, 'Paylaş').click()
  await button(page, 'Başarısızları yeniden dene').waitFor()
  expect(await button(page, 'Paylaş').count(), 'two buttons for the same').toBe(0)
  expect((await results(page))[0]).toMatch(/^Instagram: .*2\.?200/)
  // The angle brackets demand that the text fills its element from end to end, so a copy that went
  // on after the announced cut would not match.
  expect(await bakery.copiesOf(`>${forX}<`)).toEqual(['X'])

  await captionField(page).fill('Uzun hikâye. Kısaca: un ve su.')
  await button(page, 'Başarısızları yeniden dene').click()
  await page.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
  // Both texts open with "Uzun hikâye.", so this finds the old copy on X and the new one on
  // Instagram, while the next search fits only the shortened text.
  expect(await bakery.copiesOf('Uzun hikâye.')).toEqual(['Instagram', 'X'])
  expect(await bakery.copiesOf('Kısaca: un ve su.')).toEqual(['Instagram'])
  // Each tab must show the text that was meant for its platform: the short one for Instagram, the
  // long one for X. The long text is trimmed because its last repetition ends in a space.
  for (const [platform, text] of [
    ['Instagram', 'Uzun hikâye. Kısaca: un ve su.'],
    ['X', readyCaption.trim()],
  ] as const) {
    await page.getByRole('tab', { name: platform }).click()
    await page.getByRole('main').getByText(text, { exact: true }).waitFor()
  }
})

test('a plan is in Turkey time on any device, never in the past, and can be carried out at once', async () => {
  const { id, page } = await bakery.openDraft(
    { readyCaption: 'Plansız' },
    { timezoneId: 'America/Los_Angeles' },
  )
  // The browser runs in Los Angeles time, so a plan worked out from the device's own clock would
  // give a different moment from the one expected below.
  const day = page.getByLabel('Gün (gg.aa.yyyy)')
  await captionField(page).fill('Planlı metin')
  await button(page, 'Planla').click()
  await page.getByText('Önerilen zaman').waitFor()
  expect(await accessibilityFaults(page)).toEqual([])

  await step('a time in the past is refused', async () => {
    await day.fill('2020-05-01')
    await button(page, 'Planı Kaydet & Zamanla').click()
    await page.getByRole('alert').getByText('Bu zaman geçti.').waitFor()
    // Refusing the date must leave the post in review, not plan it and complain.
    expect((await bakery.stored(id)).status).toBe('review')
  })

  await step('a time ahead is planned', async () => {
    // The quick pick sets day and time together; filling the day afterwards replaces the date and
    // keeps 19:00.
    await button(page, 'Yarın 19:00').click()
    await day.fill('2099-05-01')
    await target(page, 'X').click()
    await button(page, 'Planı Kaydet & Zamanla').click()
    await page.waitForURL('**/calendar')
    await page.locator('[data-drop="2099-05-01"]').getByRole('link').waitFor()
    // 19:00 in Turkey is three hours ahead of UTC, hence 16:00Z. Read as Los Angeles time in May
    // it would have been 02:00Z on the next day.
    expect(await bakery.stored(id)).toMatchObject({
      status: 'scheduled',
      scheduledAt: '2099-05-01T16:00:00.000Z',
      targets: ['instagram', 'x'],
      caption: 'Planlı metin',
    })
  })

  await step('the suggestion does not replace it', async () => {
    await page.goBack()
    await page.getByText('Otomatik Yayın Planlandı 1 Mayıs 2099 19:00').waitFor()
    await button(page, 'Planı Düzenle').click()
    await page.getByText('Önerilen zaman').waitFor()
    // The suggested time is offered again in the dialog, but the chosen one must still be the
    // planned one.
    await page.getByText('Seçilen: 01.05.2099 19:00').waitFor()
    await page.keyboard.press('Escape')
  })

  await step('"publish now" sends what stands in the field', async () => {
    // Typed after planning and not saved, so finding it in the copies shows that publishing takes
    // the field and not the planned text.
    await captionField(page).fill('Son dakika metni')
    await publishNow(page)
    await page.getByRole('link', { name: 'X gönderisini aç' }).waitFor()
    expect(await bakery.copiesOf('Son dakika metni')).toEqual(['Instagram', 'X'])
    // Polled, because the event may be recorded a little after the link appears.
    await expect
      .poll(() => trackedEvents(page))
      .toContainEqual({ event: 'share_success', source: 'publish_now' })
  })
})

test('a video is planned only with its file, and goes to YouTube and TikTok from the device', async () => {
  const { id, page } = await bakery.openDraft({
    readyCaption: 'Hamur açılıyor',
    mediaKind: 'video',
    platforms: ['youtube', 'tiktok'],
  })
  await page.getByRole('link', { name: 'Hesap bağla' }).waitFor()
  await bakery.connect(page, 'youtube')
  await bakery.connect(page, 'tiktok')
  // The accounts were connected outside this page, which notices them when its tab comes back into
  // view.
  await returnToTab(page)
  await page.getByText('Video yayını için dosyayı yeniden seç.').waitFor()

  // Leaves the outcome to the caller: without a file the dialog stays open with an error, with one
  // the page moves on to the calendar.
  async function plan() {
    await button(page, 'Planla').click()
    await button(page, 'Planı Kaydet & Zamanla').click()
  }

  await step('without the file', async () => {
    await plan()
    await page.getByText('Video dosyası yüklenmemiş.').waitFor()
    await page.keyboard.press('Escape')
    await page
      .locator('main input[type=file]')
      .setInputFiles({ ...VIDEO, name: 'a.txt', mimeType: 'text/plain' })
    await page.getByText('Bu video açılamadı.').waitFor()
  })

  await step('with the file, which the page still holds after the plan is cancelled', async () => {
    await page.locator('main input[type=file]').setInputFiles(VIDEO)
    await plan()
    await page.waitForURL('**/calendar')
    await page.goBack()
    await button(page, 'Planı İptal Et (Taslak)').click()
    await page.getByText('Plan iptal edildi').waitFor()
    expect((await bakery.stored(id)).status).toBe('review')
    // A blob address points to a file held in the browser's memory, so this shows that the picked
    // video survived the way to the calendar and back.
    await page.locator('video[src^="blob:"]').waitFor()
  })

  // No file is picked again before this press, so both platforms get the video that the page still
  // holds.
  await button(page, 'Paylaş').click()
  // TikTok's own questions come before the upload: who may see the video, and the consent about
  // music.
  await page.getByRole('radio', { name: 'Yalnız ben' }).check()
  await page.getByRole('checkbox', { name: /müzik/i }).check()
  await button(page, 'TikTok’a yayınla').click()
  await page.getByRole('link', { name: 'TikTok gönderisini aç' }).waitFor()
  expect(await bakery.copiesOf('Hamur açılıyor')).toEqual(['TikTok', 'YouTube'])
})

test('the sample photo is told as such, and goes out only for whoever wants that', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Deneme böreği', isSample: true })
  await page.getByText('Örnek fotoğraf', { exact: true }).waitFor()
  const question = page.getByRole('dialog', { name: 'Örnek fotoğrafla gitsin mi?' })
  await button(page, 'Paylaş').click()
  await question.getByRole('button', { name: 'Vazgeç' }).click()
  // Waits until the question is gone before reading the store, so that a publication started by
  // the wrong button has had its chance to show.
  await question.waitFor({ state: 'detached' })
  expect(await bakery.stored(id)).toMatchObject({ status: 'review', publishRefs: [] })
  // An earlier refusal is not remembered as an answer, so the question must come up a second time.
  await button(page, 'Paylaş').click()
  await question.getByRole('button', { name: 'Örnekle devam et' }).click()
  await page.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
})
