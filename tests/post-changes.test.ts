/*
 * Changes a post behind the back of an open page, through a second page or a direct `bakery.call`,
 * and then presses a button on the page that does not know of it. Such a press is expected to
 * change nothing, to show what is new and to take effect when repeated; conflicting words need a
 * choice first, and a person's own changes must not count as somebody else's. `bakery.stored`
 * tells what the server holds and `bakery.copiesOf` where a text was published, so the tests check
 * the effect and not only the message.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { holdCall, loseAnswer } from './kit/calls.ts'
import { button, press, sees } from './kit/controls.ts'
import { step } from './kit/journey.ts'
import { bakeryWithDrafts, captionField, publishNow, target } from './kit/post-page.ts'
import { loaded, open, PHONE } from './kit/visitor.ts'

// Two screens have the same post open, and neither is read again before its button is pressed.
const bakery = await bakeryWithDrafts()

/**
 * Serves a first plan as well as a changed one, whose buttons have other names. It does not wait
 * for an outcome, because some callers expect the calendar and others the notice that the post has
 * changed.
 */
async function planFor(page: Page, day: string): Promise<void> {
  await press(page, /^Plan(?:la|ı Düzenle)$/)
  await page.getByLabel('Gün (gg.aa.yyyy)').fill(day)
  await press(page, /^Planı (?:Kaydet & Zamanla|Güncelle)$/)
}

test('a phone that was open before shows the price and the accounts of the computer before it moves the plan', async () => {
  const { id, page: computer } = await bakery.openDraft({
    readyCaption: 'Instagram\nBörek 120 TL\n\nX\nBörek 120',
    platforms: ['instagram', 'x'],
  })
  // Planned before the phone opens the post, so both screens start from the same plan.
  await planFor(computer, '2099-05-01')
  await computer.waitForURL('**/calendar')
  await computer.goBack()
  const phone = await bakery.openPost(id, { viewport: PHONE })

  await step('the computer corrects the price and adds an account', async () => {
    await captionField(computer).fill('Börek 150 TL')
    await target(computer, 'Facebook').click()
    await planFor(computer, '2099-05-01')
    await computer.waitForURL('**/calendar')
  })
  await step('the phone corrects the other text and moves the day', async () => {
    // Waits until the phone shows the old price. Were it to load later, it would already have the
    // computer's text and there would be nothing to discover.
    await expect.poll(() => captionField(phone).inputValue()).toBe('Börek 120 TL')
    await phone.getByRole('tab', { name: 'X' }).click()
    await captionField(phone).fill('Börek sıcak')
    await planFor(phone, '2099-05-02')
    await sees(phone, 'Gönderi bu arada değişti.')
    // The first press saved nothing, so the computer's day still stands. The two texts are merged
    // one by one: the phone keeps the X text typed on it and takes over the Instagram text it had
    // not touched.
    expect(await bakery.stored(id)).toMatchObject({ scheduledAt: expect.stringContaining('2099-05-01') })
    await expect.poll(() => captionField(phone).inputValue()).toBe('Börek sıcak')
    await phone.getByRole('tab', { name: 'Instagram' }).click()
    await expect.poll(() => captionField(phone).inputValue()).toBe('Börek 150 TL')
    // The day is not typed again, yet 2 May must be stored in the end: the notice may not discard
    // what was entered in the plan.
    await press(phone, 'Planı Düzenle')
    await press(phone, 'Planı Güncelle')
    await phone.waitForURL('**/calendar')
  })
  // One string holds the texts of all platforms, each under its platform's name and parted by an
  // empty line. Facebook has no block of its own and goes out with the Instagram text, as the
  // copies below show.
  expect(await bakery.stored(id)).toMatchObject({
    caption: 'Instagram\nBörek 150 TL\n\nX\nBörek sıcak',
    scheduledAt: expect.stringContaining('2099-05-02'),
    targets: ['instagram', 'x', 'facebook'],
  })

  await phone.goBack()
  await publishNow(phone)
  await phone.getByRole('link', { name: 'X gönderisini aç' }).waitFor()
  expect(await bakery.copiesOf('Börek 150 TL')).toEqual(['Facebook', 'Instagram'])
  expect(await bakery.copiesOf('Börek sıcak')).toEqual(['X'])
})

test('where owner and member have changed the same, nothing is sent until the person has chosen', async () => {
  const { id, page: owner } = await bakery.openDraft({ readyCaption: 'İlk metin', platforms: ['instagram'] })
  // Opened before the owner saves, so this page still holds the first text. Both then change the
  // same text, which cannot be merged and has to be asked about.
  const member = await bakery.openPost(id, { as: 'member', viewport: PHONE })
  await captionField(owner).fill('Sahibin metni')
  await press(owner, 'Metni kaydet')
  await sees(owner, 'Metin kaydedildi')

  // A locator is looked up anew at each use, so it can be made before the dialog exists and serves
  // for both times the question appears.
  const question = member.getByRole('dialog', { name: 'Gönderi açıklaması: hangisi kalsın?' })
  await step('a question that is left sends nothing', async () => {
    await captionField(member).fill('Üyenin metni')
    await press(member, 'Paylaş')
    for (const text of ['Sahibin metni', 'Üyenin metni']) await sees(question, text)
    expect(await accessibilityFaults(member)).toEqual([])
    await member.keyboard.press('Escape')
    // The field is read only after the dialog is gone. Leaving the question must keep the member's
    // words on the page and the owner's in the store, with the post still in review.
    await question.waitFor({ state: 'detached' })
    await expect.poll(() => captionField(member).inputValue()).toBe('Üyenin metni')
    expect(await bakery.stored(id)).toMatchObject({ status: 'review', caption: 'Sahibin metni' })
  })
  await step('the choice is what goes out', async () => {
    await press(member, 'Paylaş')
    await press(question, 'Kayıtlı olan kalsın')
    await member.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
    expect(await bakery.copiesOf('Sahibin metni')).toEqual(['Instagram'])
    expect(await bakery.copiesOf('Üyenin metni')).toEqual([])
  })
  await step('the owner’s page, which still shows the draft, says that it is out', async () => {
    // This page was never loaded again and still offers to publish. The list must keep its single
    // entry: a second post on Instagram would be a duplicate that readers see.
    await press(owner, 'Paylaş')
    await sees(owner, "Bu paylaşım Instagram'da zaten yayında.")
    expect(await bakery.copiesOf('Sahibin metni')).toEqual(['Instagram'])
  })
})

test('a Story that somebody else wishes is shown before it goes out, and one’s own costs no second press', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Hikâyeli simit', platforms: ['instagram'] })
  // The state is part of the search, so waiting for `story(true)` also checks that the box is
  // ticked.
  const story = (checked: boolean) => page.getByRole('checkbox', { name: /hikâye olarak da/, checked })
  // The page must have shown the unticked box before the call below changes it, or the wish would
  // not be news to it.
  await story(false).waitFor()
  await bakery.call('POST', 'setAlsoStory', { postId: id, on: true })
  await press(page, 'Paylaş')
  const told = page.locator('[data-sonner-toast]', { hasText: 'Gönderi bu arada değişti.' })
  // Searched inside the notice, because the label of the checkbox speaks of the Story as well.
  await told.getByText('Hikâye', { exact: true }).waitFor()
  await story(true).waitFor()
  expect(await bakery.stored(id)).toMatchObject({ status: 'review' })

  // Holds back the page's own request to untick the box, so that publishing is pressed while that
  // change is still on its way. It must go out without a second press and without the Story, and
  // not take the person's own change for a foreign one.
  const letThrough = await holdCall(page, 'setAlsoStory')
  await story(true).click()
  await press(page, 'Paylaş')
  letThrough()
  await page.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
  expect(await bakery.stored(id)).toMatchObject({ alsoStory: false })
})

test('a page that shows a draft does not reject the plan that somebody has made of it', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Planlanan', platforms: ['instagram'] })
  await bakery.call('POST', 'applyPostAction', { id, action: 'schedule', scheduledAt: '2099-05-01T19:00' })
  await press(page, 'Reddet')
  // The page and the dialog both have a button of this name, so the second press is limited to the
  // dialog. That answer was given about a draft; for a plan a question with another title must
  // follow, and the post stays scheduled until it is answered.
  await press(page.getByRole('dialog', { name: 'Gönderi reddedilsin mi?' }), 'Reddet')
  await sees(page, 'Gönderi bu arada değişti.')
  await page.getByRole('dialog', { name: 'Planlı gönderi reddedilsin mi?' }).waitFor()
  await sees(page, 'Otomatik Yayın Planlandı')
  expect(await bakery.stored(id)).toMatchObject({ status: 'scheduled' })
})

test('a corrected draft that somebody has rejected is not planned, but comes back once that was seen', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Bayat simit', platforms: ['instagram'] })
  await bakery.call('POST', 'applyPostAction', { id, action: 'reject' })
  await captionField(page).fill('Taze simit')
  await planFor(page, '01.05.2099')
  await sees(page, 'Gönderi bu arada değişti.')
  await sees(page, 'Reddedildi')
  // Neither the plan nor the correction has been saved. Only the next press, made with the
  // rejection in view, stores the new words and returns the post to review.
  expect(await bakery.stored(id)).toMatchObject({ status: 'rejected', caption: 'Bayat simit' })
  await press(page, 'Metni kaydet')
  await button(page, 'Paylaş').waitFor()
  expect(await bakery.stored(id)).toMatchObject({ status: 'review', caption: 'Taze simit' })
})

test('a rewrite does not replace words that its page has not shown yet', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Gözleme 75 TL' })
  const texts = { caption: 'Gözleme 90 TL', hashtags: '', productName: 'Gözleme' }
  await bakery.call('POST', 'savePostText', { id, ...texts })
  await press(page, 'Yapay zekâ ile yeniden yaz')
  // Refused, since the page still shows 75 TL and a rewrite would replace a text nobody here has
  // read. Nothing was typed on this page, so the field can simply take the saved 90 TL, and the
  // same button then works.
  await press(page, 'Yeniden yaz')
  await sees(page, 'Gönderi bu arada değişti.')
  await expect.poll(() => captionField(page).inputValue()).toBe('Gözleme 90 TL')
  await press(page, 'Yeniden yaz')
  await sees(page, 'Gönderi açıklaması yenilendi')
})

test('a yes to the question about a draft does not delete the plan that somebody has made of it', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'Yeni plan', platforms: ['instagram'] })
  await open(page, '/posts')
  await loaded(page)
  await page.locator(`a[href="/posts/${id}"]`).click({ button: 'right' })
  const remove = button(page.getByRole('dialog', { name: 'Paylaşım silinsin mi?' }), 'Sil')
  // The question must be open before the plan is made; otherwise it would be asked about the
  // planned post and the yes would be valid.
  await remove.waitFor()
  await bakery.call('POST', 'applyPostAction', { id, action: 'schedule', scheduledAt: '2099-05-01T19:00' })
  await remove.click()
  await sees(page, 'Gönderi bu arada değişti.')
  expect(await bakery.stored(id)).toMatchObject({ status: 'scheduled' })
  // The same button under the same question now counts, because the notice has told of the plan.
  await remove.click()
  await sees(page, 'Paylaşım silindi')
})

test('words whose answer was lost are the person’s own, also after they were typed further', async () => {
  const { id, page } = await bakery.openDraft({ readyCaption: 'İlk metin' })
  // The page is left not knowing whether its words were saved. If they were, the store holds 120
  // TL while the page last heard of the first text, and the next save must not report that as
  // another person's change.
  await loseAnswer(page, 'savePostText', { times: 2 })
  await captionField(page).fill('Börek 120 TL')
  await press(page, 'Metni kaydet')
  await sees(page, 'Kaydedilemedi. Yeniden dene.')
  await captionField(page).fill('Börek 150 TL')
  await press(page, 'Metni kaydet')
  await sees(page, 'Metin kaydedildi')
  expect(await bakery.stored(id)).toMatchObject({ caption: 'Börek 150 TL' })
  await expect.poll(() => button(page, 'Metni kaydet').isEnabled()).toBe(true)
})
