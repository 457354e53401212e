/*
 * Drives the page of a single post in a browser and compares what it shows with what the server
 * has stored. One bakery is set up for the file, and the tests that need a draft open their own
 * from it, so their posts stay apart. Typing goes through the page's controls, changes by somebody
 * else go straight to the server through bakery.call, and bakery.stored reads the outcome past the
 * page. Calls are dropped, failed or held by name to reach moments that a quick answer would hide.
 * Steps within a test build on one another, so their order matters.
 */
import { expect, test } from 'vitest'
import { listSections } from '#platforms/caption/sections.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { dropCall, failCall, holdCall, sentCall } from './kit/calls.ts'
import { button, field } from './kit/controls.ts'
import { step, visitor } from './kit/journey.ts'
import { bakeryWithDrafts, captionField, retitle, returnToTab, target } from './kit/post-page.ts'
import { lookElsewhere } from './kit/shell.ts'
import { open, PHONE } from './kit/visitor.ts'

/**
 * Awaited at the top level, so the bakery exists before a test is registered, and a failure here
 * fails the file as a whole.
 */
const bakery = await bakeryWithDrafts()

// One page lives through the four steps: the text typed here stays unsaved until the third step
// stores it.
test('what was typed survives a look elsewhere, a failed save and another person’s change, and is then saved', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'İlk metin' }, { viewport: PHONE })
  await captionField(page).fill('Benim metnim')

  await step('it waits while another screen is open', async () => {
    await lookElsewhere(page)
    await expect.poll(() => captionField(page).inputValue()).toBe('Benim metnim')
    await page.getByText('henüz kaydedilmedi').waitFor()
  })

  await step('the save fails while somebody else changes the title', async () => {
    // This is the caption that the draft already has, so the other person's save changes the title
    // and leaves the caption as it was.
    const caption = 'İlk metin'
    await bakery.call('POST', 'savePostText', { id, caption, hashtags: '', productName: 'Açma' })
    // With two calls dropped, a single silent repeat by the page would not rescue the save. The
    // drop ends after that, which lets the next step save with one press.
    await dropCall(page, 'savePostText', { times: 2 })
    await button(page, 'Metni kaydet').click()
    await page.getByText('Kaydedilemedi. Yeniden dene.').waitFor()
    // The new title can only come from reading the post again. Once it shows, the next line proves
    // that this reading did not overwrite the typed caption.
    await page.getByRole('heading', { name: 'Açma' }).waitFor()
    await expect.poll(() => captionField(page).inputValue()).toBe('Benim metnim')
  })

  await step('the save works, and the post cannot be read again', async () => {
    // The stored result is "#Kahve #çay": "#kahve" repeats the first tag in another case, "#çay"
    // is split off although no space precedes it, the one-letter "#a" is dropped, and the bare
    // "kahve" adds nothing.
    await field(page, 'Etiketler').fill('#Kahve #kahve#çay #a kahve')
    // Reading fails from here on, so the success message and the field must rest on the answer to
    // the save. The store is checked directly, since the page cannot reload the post.
    await dropCall(page, 'getPost')
    await button(page, 'Metni kaydet').click()
    await page.getByText('Metin kaydedildi').waitFor()
    await expect.poll(() => captionField(page).inputValue()).toBe('Benim metnim')
    expect(await bakery.stored(id)).toMatchObject({ caption: 'Benim metnim', hashtags: '#Kahve #çay' })
  })

  await step('a switch that could not be saved goes back', async () => {
    const alsoStory = page.getByRole('checkbox', { name: /hikâye olarak da/ })
    await failCall(page, 'setAlsoStory', 'Olmadı', { times: 1 })
    // The wait starts together with the click, because a response that arrived before the wait
    // began would be missed. Status 500 is the one condition, so another failing call at this
    // moment would satisfy it too.
    await Promise.all([page.waitForResponse((answer) => answer.status() === 500), alsoStory.click()])
    await page.getByRole('checkbox', { name: /hikâye olarak da/, checked: false }).waitFor()
    // The failure was limited to one call, so the same click now reaches the server, which is
    // asked for the switch directly.
    await alsoStory.click()
    await expect.poll(() => bakery.call('GET', 'getAlsoStory', { postId: id })).toEqual({ on: true })
  })
  expect(await accessibilityFaults(page)).toEqual([])
})

test('what was typed earlier gives way to the stored text on request', async () => {
  const { page } = await bakery.openDraft({ readyCaption: 'İlk metin' }, { viewport: PHONE })
  const code = Promise.withResolvers<void>()
  // Holds back the script chunk behind the "return to the stored text" control until the promise
  // resolves, so that the layout can be measured before and after it arrives. The pattern depends
  // on the chunk's file name and has to follow a rename.
  await page.route('**/assets/EarlierText-*.js', (route) => code.promise.then(() => route.continue()))
  await captionField(page).fill('Vazgeçilen')
  await lookElsewhere(page)

  // Both at one moment: the page may still be sliding.
  const roomAbove = () =>
    captionField(page).evaluate((field) => {
      // Measures from the heading to the field, so scrolling cancels out: with the heading at 100
      // and the field at 340 the result is 240, and after a scroll of 50 it still is. The zero
      // defaults serve the types, as both elements are in the array.
      const [top = 0, title = 0] = [field, document.querySelector('h1')!].map(
        (part) => part.getBoundingClientRect().top,
      )
      return top - title
    })
  // Has to be read before the chunk is released, or there is nothing to compare with.
  const whileItComes = await roomAbove()
  code.resolve()
  await button(page, 'Kayıtlı metne dön').waitFor()
  // Zero digits of precision lets the two distances differ by less than half a pixel, which
  // forgives rounding but not a shifted line.
  expect(await roomAbove(), 'nothing moves under the finger').toBeCloseTo(whileItComes, 0)

  await button(page, 'Kayıtlı metne dön').click()
  await button(page, 'Evet, devam et').click()
  await expect.poll(() => captionField(page).inputValue()).toBe('İlk metin')
  // After a reload the field could still be filled from remembered typing, so this shows that the
  // abandoned text was forgotten and not merely hidden.
  await page.reload()
  await expect.poll(() => captionField(page).inputValue()).toBe('İlk metin')
})

test('a rewrite replaces the text, knows the typed title, and brings a rejected post back', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'İlk metin' })
  await button(page, 'Yapay zekâ ile yeniden yaz').click()
  // The title is changed and not saved by a press of its own; finding it in the new caption shows
  // that the rewrite was given the typed title.
  await retitle(page, 'Tahinli çörek')
  await page.getByLabel('Uzunluk').selectOption('Kısa')
  await button(page, 'Yeniden yaz').click()
  await page.getByText('Gönderi açıklaması yenilendi').waitFor()
  await expect.poll(() => captionField(page).inputValue()).toMatch(/tahinli çörek/i)

  await button(page, 'Reddet').click()
  // The page and the dialog both have a button of this name, so the second press is looked up
  // inside the dialog.
  await button(page.getByRole('dialog', { name: 'Gönderi reddedilsin mi?' }), 'Reddet').click()
  await page.getByRole('dialog', { name: 'Paylaşılmadı' }).waitFor()
  expect((await bakery.stored(id)).status).toBe('rejected')
  await page.keyboard.press('Escape')
  await button(page.getByRole('region', { name: 'Sıradaki adım' }), 'Tekrar oluştur').click()
  await button(page, 'Paylaş').waitFor()
  // The caption is compared with whatever the field shows, because the wording is generated. Page
  // and store must agree once the post is back in review.
  expect(await bakery.stored(id)).toMatchObject({
    status: 'review',
    caption: await captionField(page).inputValue(),
  })
})

// Both rows show "Uzun metin" in the open field, but the first is stored in sections and the
// second as plain text. Undoing has to restore the stored form, not just the visible words.
test.each([
  ['platform by platform', 'Instagram\nUzun metin\n\nX\nKısa metin'],
  ['as the one text that it was', 'Uzun metin'],
])('a rewrite is taken back, %s', async (_, readyCaption) => {
  const { id, page } = await bakery.openDraft({ readyCaption, platforms: ['instagram', 'x'] })
  const { caption } = await bakery.stored(id)
  await button(page, 'Yapay zekâ ile yeniden yaz').click()
  await button(page, 'Yeniden yaz').click()
  await button(page, 'Geri al').click()
  await expect.poll(() => captionField(page).inputValue()).toBe('Uzun metin')
  // Undoing changes the field alone: the store still holds the rewrite until the save below.
  expect((await bakery.stored(id)).caption).not.toBe(caption)
  await button(page, 'Metni kaydet').click()
  // Exact equality matters for the second row, where a save that split the text into sections
  // would show the same words and still fail.
  await expect.poll(async () => (await bakery.stored(id)).caption).toBe(caption)
})

test('a text that is being written anew takes no words, also after a look at another screen', async () => {
  const { page } = await bakery.openDraft({ readyCaption: 'İlk metin' }, { viewport: PHONE })
  await button(page, 'Yapay zekâ ile yeniden yaz').click()
  const release = await holdCall(page, 'regenerateCaption')
  // The call is held, so the page stays in the middle of the rewrite until release is called.
  // Listening starts with the click, since the request may leave at once.
  await Promise.all([sentCall(page, 'regenerateCaption'), button(page, 'Yeniden yaz').click()])
  await lookElsewhere(page)
  await button(page, 'Yeniden yaz').waitFor()
  // Read once without polling, so the line above first waits until the rewrite panel is back on
  // the screen.
  expect(await captionField(page).isEditable()).toBe(false)
  release()
  await expect.poll(() => captionField(page).isEditable()).toBe(true)
  expect(await captionField(page).inputValue()).not.toBe('İlk metin')
})

test('a plan goes out with a rewrite only once somebody has read it', async () => {
  const { id, page } = await bakery.openDraft({
    readyCaption: 'Instagram\nOkunmuş\n\nX\nKısa',
    platforms: ['instagram', 'x'],
  })
  // Planned behind the page's back; the page learns of it when returnToTab makes it read the post
  // again.
  await bakery.call('POST', 'applyPostAction', { id, action: 'schedule', scheduledAt: '2099-05-01T19:00' })
  await returnToTab(page)
  await page.getByText('Otomatik Yayın Planlandı').waitFor()
  const { caption } = await bakery.stored(id)
  await button(page, 'Yapay zekâ ile yeniden yaz').click()
  const question = page.getByRole('dialog', { name: 'Yeni metin kullanılsın mı?' })
  const rewrite = () => button(page, 'Yeniden yaz').click()
  await rewrite()
  await question.getByRole('heading', { name: 'Instagram' }).waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  await button(question, 'Eskisi kalsın').click()
  await rewrite()
  await question.waitFor()
  // Read while the second question is open: neither the refused rewrite nor the one still waiting
  // for an answer may have reached the stored plan.
  expect((await bakery.stored(id)).caption).toBe(caption)
  await button(question, 'Bunu kullan').click()
  await page.getByText('Gönderi açıklaması yenilendi').waitFor()
  expect(await bakery.stored(id)).toMatchObject({
    status: 'scheduled',
    caption: expect.not.stringContaining('Okunmuş'),
  })
})

test('each tab edits its own section of the caption', async () => {
  // One letter more than the preview shows: it cuts after 125 and adds the ellipsis, while the
  // field further down must keep the full 126.
  const readyCaption = `Instagram\n${'a'.repeat(126)}\n\nX\nKısa metin`
  const { id, page } = await bakery.openDraft({ readyCaption, platforms: ['instagram', 'x'] })
  await page.getByText("Instagram'da böyle görünecek").click()
  const preview = page.getByRole('figure', { name: 'Instagram önizlemesi' })
  await preview.getByText(`tasfirin ${'a'.repeat(125)}… devamı`).waitFor()

  await expect.poll(() => captionField(page).inputValue()).toBe('a'.repeat(126))
  await page.getByRole('tab', { name: 'X' }).click()
  await expect.poll(() => captionField(page).inputValue()).toBe('Kısa metin')
  await captionField(page).clear()
  await page.getByText('X için ayrı metin yok; Instagram metni gider.').waitFor()
  // The typed text holds a platform name on a line of its own after a blank line, just as a
  // section heading stands. Typing key by key also takes the field through the half-written
  // states. The stored caption must still split into two sections, with "Facebook" as ordinary
  // words of X.
  await captionField(page).pressSequentially('Bizi bulun:\n\nFacebook\ntaş fırın')
  await button(page, 'Metni kaydet').click()
  await page.getByText('Metin kaydedildi').waitFor()
  expect(listSections((await bakery.stored(id)).caption)).toEqual([
    ['instagram', 'a'.repeat(126)],
    ['x', 'Bizi bulun:\n\nFacebook\ntaş fırın'],
  ])
})

test('a Story for Instagram alone has no caption', async () => {
  const { page } = await bakery.openDraft({
    readyCaption: 'Metin',
    platforms: ['instagram', 'x'],
    igFormat: 'story',
  })
  await captionField(page).waitFor()
  await target(page, 'X').click()
  // X has just been taken off, so this click is on the last chosen platform. The box must read as
  // ticked afterwards: the last one cannot be let go.
  await target(page, 'Instagram').click()
  await captionField(page).waitFor({ state: 'detached' })
  await page.getByText('Hikâyede açıklama ve etiket olmaz.').waitFor()
  await expect.poll(() => target(page, 'Instagram').isChecked()).toBe(true)
  await expect.poll(() => button(page, 'Metni kaydet').isEnabled()).toBe(true)
})

test('the way to connecting an account keeps what was typed, and leads back', async () => {
  const { id, page } = await bakery.openDraft({
    readyCaption: 'İlk metin',
    mediaKind: 'video',
    // One account works, and the other has its way beside it.
    platforms: ['x', 'youtube'],
  })
  await captionField(page).fill('Bağlanmadan önce')
  await page.getByRole('link', { name: 'Hesap bağla' }).click()
  await page.waitForURL('**/connect')
  // No save button was pressed, so the text got here because following the link stored it.
  await expect.poll(() => bakery.stored(id)).toMatchObject({ caption: 'Bağlanmadan önce' })
  // Refusing comes first: the same button must then be there for a second attempt, and only the
  // consent leads back to the post.
  for (const answer of ['Reddet', 'İzin ver']) {
    await button(page.getByRole('listitem').filter({ hasText: 'YouTube' }), 'Bağla').click()
    await button(page, answer).click()
  }
  await page.waitForURL(`**/posts/${id}`)
  await target(page, 'YouTube').waitFor()
})

test('a post deleted in another tab says so in the shell, and leaves the typed text to be copied', async () => {
  const { page } = await bakery.openDraft({ readyCaption: 'İlk metin' })
  await captionField(page).fill('Emek verdiğim metin')
  // Asking for an unknown id rejects, and the message of that error becomes the answer to getPost.
  // The page thus meets the server's own wording instead of a copy kept here.
  await failCall(page, 'getPost', await bakery.stored('gone').then(String, (error: Error) => error.message))
  await returnToTab(page)

  await page.getByRole('heading', { name: 'Paylaşım bulunamadı.' }).waitFor()
  // The editor is gone with the post, so the words reappear in a field of their own.
  await expect.poll(() => field(page, 'Yazdığın metin').inputValue()).toBe('Emek verdiğim metin')
  expect(await button(page, 'Paylaş').count()).toBe(0)
  await page.getByRole('link', { name: 'Bağlı hesaplar' }).waitFor()
})

test('what could not be read is called neither missing nor unconnected', async () => {
  const page = await visitor({ as: 'shop' })
  // Both reads stay broken until their restore function is called, which lets the two failures be
  // mended one at a time.
  const restorePost = await dropCall(page, 'getPost')
  const restoreAccounts = await dropCall(page, 'listConnections')
  await open(page, '/posts/lemon-cake-review')
  await page.getByText('Gönderi yüklenemedi.').waitFor()

  await restorePost()
  await button(page, 'Yeniden dene').click()
  // The post is readable by now and the accounts are not, so the page must say that they could not
  // be loaded, not that none is connected, and must keep publishing disabled.
  await page.getByRole('alert').getByText('Bağlı hesaplar yüklenemedi.').waitFor()
  expect(await page.getByText(/bağlı değil/i).count()).toBe(0)
  await expect.poll(() => button(page, 'Paylaş').isDisabled()).toBe(true)

  await restoreAccounts()
  await button(page, 'Yeniden dene').click()
  await target(page, 'Instagram').waitFor()
})
