/*
 * Checks that the post page tells the truth at each stage from draft to published, even when
 * answers get lost or the page has grown old. Most tests open a draft from one shared bakery, and
 * openPlanned takes it on to a planned post; a few use the established shop through visit. Visible
 * words are awaited with sees, the main action is found with filled, and the stored post or the
 * delivered copies confirm what the page claims. Lost, dropped and held calls separate what the
 * server did from what the page was told.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall, catchCall, dropCall, holdCall, loseAnswer } from './kit/calls.ts'
import { button, field, sees } from './kit/controls.ts'
import { doubleTextSize } from './kit/edges.ts'
import { step, visit } from './kit/journey.ts'
import { trackedEvents } from './kit/outside.ts'
import { bakeryWithDrafts, captionField, publishNow, retitle, returnToTab, target } from './kit/post-page.ts'
import { open, SMALL_PHONE } from './kit/visitor.ts'

const bakery = await bakeryWithDrafts()

/**
 * Finds the emphasised buttons of the main area and the bottom bar, leaving out those elsewhere,
 * such as in a dialog outside both. Tests click the result directly, which Playwright allows only
 * when a single button matches.
 */
const filled = (page: Page) => page.locator('.ui-button[data-variant=default]:is(main *, .ui-bottom-bar *)')

/** Whether all of it can be seen, under no bar and without scrolling. */
async function isInFirstView(page: Page, text: string): Promise<boolean> {
  return page
    .getByText(text)
    .locator('visible=true')
    .first()
    .evaluate((element) => {
      // Probes one point near the lower left corner: with left 16 and bottom 500 it asks what lies
      // at 24, 496. A covering bar is returned instead of the text, and a point outside the window
      // gives null, which contains answers with false.
      const { left, bottom } = element.getBoundingClientRect()
      return element.contains(document.elementFromPoint(left + 8, bottom - 4))
    })
}

async function openPlanned(wish: Partial<PostGenerationInput>) {
  const { id, page } = await bakery.openDraft(wish)
  // Plans through the server, so the page must be made to read the post again and is handed over
  // once it shows the plan. A plan that the page does not call automatic would never get past this
  // wait.
  await bakery.call('POST', 'applyPostAction', { id, action: 'schedule', scheduledAt: '2099-05-01T19:00' })
  await returnToTab(page)
  await sees(page, 'Otomatik Yayın Planlandı')
  return { id, page }
}

test('each stage shows its state, its time and its next step in the first view of a small phone', async () => {
  const page = await visit('/posts', { as: 'shop', viewport: SMALL_PHONE })
  const firstCard = await page.locator('.post-card').first().boundingBox()
  // The first card has to begin in the upper part of the screen, with the filters above it taking
  // no more than 260 pixels.
  expect(firstCard!.y).toBeLessThan(260)
  const drafts = await page.getByRole('button', { name: /^Taslak \d/ }).boundingBox()
  // Adding the width to the left edge gives the right edge, so the drafts filter must fit without
  // sideways scrolling.
  expect(drafts!.x + drafts!.width).toBeLessThanOrEqual(SMALL_PHONE.width)

  // Each row gives a post, the texts that must be in view, and the filled buttons expected. An
  // empty last list means that no button may be emphasised, since nothing is left to do.
  for (const [id, shown, next] of [
    ['spinach-borek-review', ['Taslak', 'Hazırlandı:', 'Gönderi açıklaması'], ['Paylaş']],
    ['sourdough-loaf-scheduled', ['Planlandı', '09:00', 'Planı Düzenle'], []],
    ['coffee-cup-failed', ['Gönderilemedi', 'LinkedIn izni bitti'], ['Yeniden bağla']],
    ['sesame-rings-published', ['Paylaşıldı', '08:15', 'X gönderisini aç', 'Günaydın Kadıköy!'], []],
  ] as const) {
    await open(page, `/posts/${id}`)
    // The text is passed as the message, so a failure names which of them was out of view.
    for (const text of shown) await expect.poll(() => isInFirstView(page, text), { message: text }).toBe(true)
    await expect
      .poll(() => filled(page).allInnerTexts())
      .toEqual(next.map((text) => expect.stringContaining(text)))
    expect(await accessibilityFaults(page)).toEqual([])
  }

  await step('a team member is not sent to accounts that only the owner connects', async () => {
    const member = await visit('/posts/coffee-cup-failed', { as: 'member', viewport: SMALL_PHONE })
    await sees(member, 'Hesabı işletme sahibi yeniden bağlayabilir.')
    await expect.poll(() => filled(member).allInnerTexts()).toEqual(['Yeniden dene'])
    // The only chosen account is the one whose permission has ended, so trying again is offered
    // but disabled until Instagram is added.
    await expect.poll(() => filled(member).isEnabled(), { message: 'with no account that works' }).toBe(false)
    await target(member, 'Instagram').click()
    await expect.poll(() => filled(member).isEnabled()).toBe(true)
  })
})

test('a wished time is no plan: the filled button leads to planning it, with a day that can be typed', async () => {
  const { id, page } = await bakery.openDraft(
    { readyCaption: 'İstenen saat', scheduledAt: '2099-12-30T08:00' },
    { viewport: SMALL_PHONE },
  )
  await sees(page, 'Henüz planlanmadı')
  // Enlarged text is the harder case for the small screen: the button must still be reachable and
  // the day field must still fit the view.
  await doubleTextSize(page)
  await filled(page).getByText('Planla · 30 Aralık 2099 08:00').click()
  await sees(page, 'Seçilen: 30.12.2099 08:00')
  await expect.poll(() => isInFirstView(page, 'Gün (gg.aa.yyyy)')).toBe(true)

  // The browser decides whether the day or the month comes first.
  await page.getByLabel('Gün (gg.aa.yyyy)').pressSequentially('01012098')
  await button(page, 'Planı Kaydet & Zamanla').click()
  // Only the day was retyped, so the wished 08:00 stays. In UTC that is 05:00.
  await expect
    .poll(() => bakery.stored(id))
    .toMatchObject({ status: 'scheduled', scheduledAt: '2098-01-01T05:00:00.000Z' })
  // Neither the wish nor the plan may have sent anything yet.
  expect(await bakery.copiesOf('İstenen saat')).toEqual([])
})

test('a plan says which of its words are over, and goes out once somebody who has read that plans it again', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Merhaba' })
  const heldBy = async () => (await bakery.stored(id)).heldBy
  // A date that has passed makes the caption outdated. The plan is accepted all the same, but held
  // back with the reason "ended".
  await captionField(page).fill('Son gün 1 Mart 2024')
  await button(page, 'Planla').click()
  await button(page, 'Planı Kaydet & Zamanla').click()
  await sees(page, 'Takvime alındı, ama bu hâliyle paylaşılmaz')
  expect(await heldBy()).toBe('ended')

  await open(page, `/posts/${id}`)
  await sees(page, 'Metinde “Son gün 1 Mart 2024” yazıyor')
  // The badge has to read exactly like this, as the reason is already given in the sentence above
  // and should not stand there twice.
  await expect
    .poll(() => page.locator('.post-stand .ui-state').first().innerText(), { message: 'not the same twice' })
    .toBe('Planlandı')
  // Leaving off the first letter matches the word with a capital and a small one. textContent
  // includes hidden text as well, so the promise may not even wait there unseen.
  expect(await page.locator('main').textContent()).not.toContain('tomatik')
  await button(page, 'Planı Düzenle').click()
  // The text has not been changed in between. Confirming the plan again is what releases it, so
  // heldBy must then be null.
  await button(page, 'Planı Güncelle').click()
  await sees(page, 'Takvime alındı ve otomatik planlandı')
  expect(await heldBy()).toBeNull()
  await open(page, `/posts/${id}`)
  await sees(page, 'otomatik olarak yayına alacaktır')
})

test('a plan that reaches no account does not promise to go out', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Merhaba', platforms: ['linkedin'] })
  // openPlanned would not do here: it waits for the words about an automatic publication, which
  // this page must not show.
  await bakery.call('POST', 'applyPostAction', { id, action: 'schedule', scheduledAt: '2099-05-01T19:00' })
  await returnToTab(page)
  await sees(page, 'yoksa gönderi oraya gitmez')
  expect(await page.locator('main').textContent()).not.toContain('tomatik')
})

test('a quick pick says the day that it picks', async () => {
  const page = await visit('/posts/lemon-cake-review', { as: 'shop' })
  // Fixes the page's date at 18:30 in Turkey on 1 May, while its timers keep running. "Tomorrow"
  // must therefore be 2 May, and 20:30 can still be offered for today.
  await page.clock.setFixedTime('2099-05-01T18:30:00+03:00')
  await button(page, 'Planla').click()
  await button(page, 'Yarın 18:00').click()
  await sees(page, 'Seçilen: 02.05.2099 18:00')
  await button(page, 'Bugün 20:30').waitFor()
})

test('"publish now" goes to the chosen accounts, and calls a refusal no success', async () => {
  const { page } = await openPlanned({ readyCaption: 'Hemen gitsin', platforms: ['instagram'] })
  // Adds X to the choice on the page without touching the plan, so the page has to name both: the
  // plan is still for Instagram, while publishing now would go to the two.
  await target(page, 'X').click()
  await sees(page, 'Plan hâlâ şu hesaplar için: Instagram.')
  await button(page, 'Şimdi Yayınla').click()
  await sees(page, 'Saatini beklemeden gider: Instagram, X.')
  await button(page, 'Vazgeç').click()
  await button(page, 'Planı değiştir').click()
  // LinkedIn is added and Instagram removed, which leaves X and LinkedIn for the publication.
  for (const name of ['LinkedIn', 'Instagram']) await target(page, name).click()
  // The server carries out the call but the page never gets the answer, so the results below must
  // come from reading the post again.
  await loseAnswer(page, 'publishPostNow')
  await publishNow(page, page.getByRole('dialog'))
  await sees(page, 'Yayın sırasında hata oluştu.')
  await sees(page, /X: Yayınlandı\.\s+LinkedIn: .*süresi doldu/)
  expect(await bakery.copiesOf('Hemen gitsin')).toEqual(['X'])
  // X did receive the post, but LinkedIn refused it, and a partly refused publication must not be
  // counted as a success.
  expect(await trackedEvents(page)).not.toContainEqual(expect.objectContaining({ event: 'share_success' }))

  await step('with X live, cancelling the plan makes no draft', async () => {
    // A cancelled plan normally returns to a draft. With a copy already live, the message has to
    // say that this copy stays.
    await button(page.getByRole('dialog'), 'Planı İptal Et').click()
    await sees(page, 'Plan iptal edildi. Paylaşılmış olanlar yayında kalıyor.')
  })
})

test('a correction that is not saved says that the plan goes out without it, and can be saved in sight', async () => {
  const { id, page } = await openPlanned({ readyCaption: 'Gül 450 TL', platforms: ['instagram'] })
  // Without a change there is nothing to save, so the button may appear only after the typing
  // below.
  expect(await button(page, 'Metni kaydet').count()).toBe(0)
  await captionField(page).fill('Gül 400 TL')
  await sees(page, 'plan eski metinle çıkar')
  // The unsaved correction turns saving into the one emphasised action of the page. Once it is
  // saved, the button has to go again.
  await expect.poll(() => filled(page).allInnerTexts()).toEqual(['Metni kaydet'])
  await filled(page).click()
  await sees(page, 'Metin kaydedildi')
  await filled(page).waitFor({ state: 'detached' })
  // Saving the text must leave the plan itself standing.
  expect(await bakery.stored(id)).toMatchObject({ status: 'scheduled', caption: 'Gül 400 TL' })
})

test('a Story beside another platform shows the words that somebody will read', async () => {
  const { page } = await bakery.openDraft({
    readyCaption: 'Instagram\nHikâyede okunmaz\n\nX\nLale 350 TL\n\nLinkedIn\nLale',
    platforms: ['instagram', 'x', 'linkedin'],
    igFormat: 'story',
  })
  // Instagram comes first among the platforms, but as a Story it shows no caption, so the field
  // has to open with the section for X.
  await expect.poll(() => captionField(page).inputValue()).toBe('Lale 350 TL')
  await sees(page, 'Hikâyede açıklama ve etiket olmaz.')
  expect(await page.getByText('ayrı metin yok').count()).toBe(0)
  // The draft has no section for Facebook, where the Instagram text would serve instead. That
  // gives the Instagram section a reader again, so its tab must still lead to its words.
  await target(page, 'Facebook').click()
  await page.getByRole('tab', { name: 'Instagram' }).click()
  await expect.poll(() => captionField(page).inputValue()).toBe('Hikâyede okunmaz')
})

test('a plan says early what will stop it, and rejecting it asks first', async () => {
  const { id, page } = await openPlanned({ readyCaption: 'Vazgeçilen', platforms: ['instagram', 'linkedin'] })
  await sees(page, 'LinkedIn izni bitti')
  await page.getByRole('link', { name: 'Hesap bağla' }).waitFor()
  await button(page, 'Reddet').click()
  const question = page.getByRole('dialog', { name: 'Planlı gönderi reddedilsin mi?' })
  await question.waitFor()
  // Checked with the question still open, as the first press may not change the plan yet.
  expect((await bakery.stored(id)).status).toBe('scheduled')
  await button(question, 'Reddet').click()
  await page.getByRole('dialog', { name: 'Paylaşılmadı' }).waitFor()
  expect((await bakery.stored(id)).status).toBe('rejected')
})

test('a partly published post is sent on with the title and text that its fields show', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Poğaça 20 TL', platforms: ['x', 'linkedin'] })
  await button(page, 'Paylaş').click()
  // X takes the post and LinkedIn refuses it, which leaves a partly published post whose fields
  // can still be edited.
  await button(page, 'Başarısızları yeniden dene').waitFor()

  await captionField(page).fill('Poğaça 25 TL')
  await button(page, 'Facebook').click()
  await button(page, 'Şimdi paylaş').click()
  await sees(page, 'Facebook: paylaşıldı')
  // The new price was typed but not saved, so the repost must have taken it from the field. X is
  // missing here because it keeps the copy with the old price.
  expect(await bakery.copiesOf('Poğaça 25 TL')).toEqual(['Facebook'])

  await retitle(page, 'Zeytinli poğaça')
  await button(page, 'Başarısızları yeniden dene').click()
  // Trying again has to store the new title first; its arrival is what is checked, not whether
  // LinkedIn accepts the post.
  await expect.poll(() => bakery.stored(id)).toMatchObject({ productName: 'Zeytinli poğaça' })
})

test('a video that is picked anew is the one that a plan and a repost send', async () => {
  const { id, page } = await bakery.openDraft({
    readyCaption: 'Yeni çekim',
    mediaKind: 'video',
    platforms: ['x'],
  })
  // The buffer is filled with the file's name over and over, so the three videos differ in content
  // as well as in name.
  const pick = (name: string) =>
    page
      .locator('main input[type=file]')
      .setInputFiles({ name, mimeType: 'video/mp4', buffer: Buffer.alloc(999, name) })
  let stored = 0
  // Lets each upload through and counts it once the request has been passed on. The number shows
  // whether picking a file really sent it.
  await catchCall(page, 'attachPostVideo', (route) => route.continue().then(() => stored++))
  await pick('ilk.mp4')
  await button(page, 'Planla').click()
  await button(page, 'Planı Kaydet & Zamanla').click()
  await sees(page, 'Takvime alındı')

  await open(page, `/posts/${id}`)
  // On a planned post, picking a file replaces the stored video at once, with no press in between.
  // That is the second upload; planning the first file was the other.
  await pick('ikinci.mp4')
  await sees(page, 'Planlanan video değiştirildi')
  expect(stored).toBe(2)

  await publishNow(page)
  await button(page, 'Facebook').click()
  // Picked while the repost is being prepared, so it must be uploaded as the third video instead
  // of sending the planned one along.
  await pick('son.mp4')
  await button(page, 'Şimdi paylaş').click()
  await sees(page, 'Facebook: paylaşıldı')
  expect(stored).toBe(3)
})

test('what happened although its answer was lost is told as done', async () => {
  // Loses the answer to the named call, presses the buttons in order and waits for the words that
  // report the result. The last match is pressed because a dialog repeats the name of the button
  // that opened it, as with the two presses of "Şimdi Yayınla".
  async function stillTells(page: Page, call: string, presses: string[], told: string) {
    await loseAnswer(page, call)
    for (const name of presses) await button(page, name).last().click()
    await sees(page, told)
  }
  const wish = { readyCaption: 'Yanıtsız', platforms: ['x' as const] }
  const { page: draft } = await bakery.openDraft(wish)
  const rewrite = ['Yapay zekâ ile yeniden yaz', 'Yeniden yaz']
  await stillTells(draft, 'regenerateCaption', rewrite, 'Gönderi açıklaması yenilendi')

  const { page } = await openPlanned(wish)
  // Has to come before the repost, which needs a post that is already published.
  await stillTells(page, 'publishPostNow', ['Şimdi Yayınla', 'Şimdi Yayınla'], 'X gönderisini aç')
  await stillTells(page, 'repostToPlatforms', ['Facebook', 'Şimdi paylaş'], 'Facebook: paylaşıldı')
})

test('a call that was given up and arrives later ends as published, without another press', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Geç varan', platforms: ['x'] })
  // The request does not get through, but the page cannot know that, so it must speak of a
  // possible publication rather than of an error.
  await dropCall(page, 'publishPostDirect')
  await button(page, 'Paylaş').click()
  await sees(page, 'Yanıt gelmedi; yayınlanmış olabilir.')
  expect(await page.getByText('Sorun oluştu').count()).toBe(0)

  // Stands for the delayed call finally reaching the server. The link must then appear without a
  // press, so the page has to keep looking by itself.
  await bakery.call('POST', 'publishPostNow', { id })
  await page.getByRole('link', { name: 'X gönderisini aç' }).waitFor()
})

test('a list that has grown old asks the question of the post as it is now', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Eski liste', platforms: ['instagram', 'x'] })
  await open(page, '/posts')
  const card = page.locator(`a[href="/posts/${id}"]`)
  await card.waitFor()
  // The list on the screen was read before this, so it still takes the post for a draft.
  await bakery.call('POST', 'publishPostNow', { id })
  // Holding the read keeps the page on its old knowledge long enough for the draft question to be
  // shown and answered.
  const letRead = await holdCall(page, 'getPost')

  await card.click({ button: 'right' })
  await button(page.getByRole('dialog', { name: 'Paylaşım silinsin mi?' }), 'Sil').click()
  letRead()
  const question = page.getByRole('dialog', { name: 'Yayınlanmış paylaşım silinsin mi?' })
  // The press above answered a question about a draft and may not count for a published post. An
  // enabled button in the new dialog shows that it is waiting for a fresh answer.
  await question.getByRole('button', { name: 'Vazgeç', disabled: false }).waitFor()
  expect((await bakery.stored(id)).status).toBe('published')

  await loseAnswer(page, 'deletePost')
  await button(question, 'Sil').click()
  await sees(page, 'Instagram gönderisi buradan silinemez; yayında kalıyor.')
  // With the answer lost, the page cannot tell whether X removed its copy. It has to call that
  // uncertain and offer the post for a look, whereas Instagram is known to stay.
  const inDoubt = page.getByRole('listitem').filter({ hasText: 'X gönderisi hâlâ yayında olabilir.' })
  await button(inDoubt, 'Gönderiyi aç').waitFor()
})

test('the open text is copied as it stands, also for Google, and the original is not cropped again', async () => {
  const { page } = await bakery.openDraft(
    {
      readyCaption: 'Instagram\nUzun metin\n\nX\nKısa metin',
      platforms: ['instagram', 'x'],
      crop: { x: 0.1, y: 0, scale: 2 },
    },
    { permissions: ['clipboard-read', 'clipboard-write'] },
  )
  await page.getByRole('tab', { name: 'X' }).click()
  await captionField(page).fill('Kaydedilmemiş metin')
  await field(page, 'Etiketler').fill('#simit')
  await button(page, 'Kopyala').click()
  await sees(page, 'Metin kopyalandı')
  // Text and tags are taken from the fields although neither was saved, and a blank line separates
  // them. Reading the clipboard here needs the permissions given when the page was opened.
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toBe('Kaydedilmemiş metin\n\n#simit')

  // Set on the context, since a route on this page alone would not cover the tab that opens for
  // Google.
  await page.context().route('https://business.google.com/', (route) => route.fulfill({ body: 'Google' }))
  await button(page, "Google'a kopyala").click()
  const openGoogle = button(page, "Google'ı aç")
  await openGoogle.waitFor()
  // Copying must not open a tab by itself; one page means that the opening waits for a press of
  // its own.
  expect(page.context().pages(), 'what Safari would refuse').toHaveLength(1)
  const [google] = await Promise.all([page.context().waitForEvent('page'), openGoogle.click()])
  await google.getByText('Google').waitFor()
  await google.close()

  await page.getByRole('button', { name: /^Görsel İşlenmiş/ }).click()
  await page.getByRole('radio', { name: 'Orijinal' }).click()
  const photo = page.getByRole('dialog').getByRole('img', { name: 'Susamlı simit' })
  // The draft is stored with a crop of scale 2. The original has to be shown untouched, for which
  // the browser reports "none" as the transform.
  expect(await photo.evaluate((image) => getComputedStyle(image).transform)).toBe('none')
})

test('no address from the server becomes a link unless it is safe', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Bağlantılı', platforms: ['x'] })
  const url = 'javascript:alert(1)'
  const publishRefs = [{ platform: 'facebook', url, remoteId: '1' }]
  // Puts the script address in the two places where a post that is read carries one, and the next
  // answer adds it to a publication result. The names and messages must still be shown, as plain
  // text.
  await answerCall(page, 'getPost', { ...(await bakery.stored(id)), adsHandoffUrl: url, publishRefs })
  await answerCall(page, 'publishPostDirect', {
    results: [{ platform: 'x', ok: true, message: 'Tamam', url }],
  })
  await button(page, 'Paylaş').click()
  await sees(page, 'X: Tamam')
  await sees(page, 'Facebook Yayında')
  // Links to a post end in "aç", as in "X gönderisini aç". Counted after both platforms have
  // appeared, since an earlier zero would prove nothing.
  expect(await page.getByRole('link', { name: / aç$/ }).count()).toBe(0)
})
