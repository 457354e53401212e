/*
 * Follows an unfinished post through everything that can interrupt it: reloads, an ended session,
 * links that bring other content, a lost connection and a file too big to keep. Each test fills in
 * the create form, leaves it in some way, and checks that the same photo and texts stand there
 * again or wait behind a line that offers them. All tests share one app, started here, and the
 * signed-in shop, so posts add up over the file.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, it } from 'vitest'
import type { Post } from '#posts/post.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { failureOf, loseAnswer } from './kit/calls.ts'
import { fileField, finishedPreview, madePost, nameField, pickPhoto, preview, share } from './kit/composer.ts'
import { button, press, sees } from './kit/controls.ts'
import { emptiedTab, step, visit } from './kit/journey.ts'
import { endBrowser } from './kit/phone-app.ts'
import { endSession, signInThroughForm } from './kit/sign-in.ts'
import { open, SMALL_PHONE } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())

const SHOP = { app, as: 'shop', reducedMotion: 'reduce' } as const
const onPhone = emptiedTab({ ...SHOP, viewport: SMALL_PHONE })
const atDesk = emptiedTab(SHOP)

const notes = (page: Page) => page.getByLabel('Detaylı konu')
/**
 * Name and notes are read as a pair, so that a form mixed from two drafts cannot pass by having
 * one of the fields right.
 */
const nameAndNotes = (page: Page) => Promise.all([nameField(page).inputValue(), notes(page).inputValue()])

it('stands again after a reload, another site and signing in anew, for its maker alone', async () => {
  const page = await visit('/create', { ...SHOP, viewport: SMALL_PHONE })
  // The values are polled because a form may fill in shortly after the page has loaded. The text
  // is a parameter since the notes change along the way, while photo, name and format stay the
  // same.
  async function seesAll(text: string) {
    await finishedPreview(page).waitFor()
    await expect.poll(() => nameField(page).inputValue()).toBe('Börek')
    await expect.poll(() => notes(page).inputValue()).toBe(text)
    await expect.poll(() => page.getByTestId('ig-format-square').getAttribute('aria-checked')).toBe('true')
  }
  await pickPhoto(page, 'quarters.jpg')
  await nameField(page).fill('Börek')
  await page.getByTestId('ig-format-square').click()
  await notes(page).fill('Tanesi 25 TL')

  await step('a reload', async () => {
    await page.reload()
    await seesAll('Tanesi 25 TL')
  })
  await step('a call, for which the phone ended the browser', async () => {
    await endBrowser(page)
    await page.reload()
    await seesAll('Tanesi 25 TL')
  })
  await step('the other site', async () => {
    await open(page, app.url('/bugun', 'tarvik'))
    await page.goBack()
    await seesAll('Tanesi 25 TL')
  })
  await step('a session that ended in the pocket', async () => {
    await endSession(page)
    // Typed after the session has ended, so the new price can come back only from what the browser
    // kept. Had the text stayed at 25 TL, an older copy would pass as well.
    await notes(page).fill('Tanesi 30 TL')
    await share(page)
    await page.getByRole('link', { name: 'Yeniden giriş yap' }).first().click()
    await signInThroughForm(page, app.credentials('shop'))
    await seesAll('Tanesi 30 TL')
  })
  await step('somebody else', async () => {
    // The reload makes the page meet the ended session. The same tab then belongs to another
    // account, which must find neither the photo nor the name.
    await endSession(page)
    await page.reload()
    await signInThroughForm(page, app.credentials('member'))
    await sees(page, 'Önce bir fotoğraf seç.')
    await expect.poll(() => nameField(page).inputValue()).toBe('')
  })
})

it('makes way for what a link names, and comes back from its line', async () => {
  const page = await onPhone('/create?occasion=Bayram&brief=Tatil')
  await sees(page, 'Gün: Bayram')
  await open(page, '/create')
  await pickPhoto(page, 'quarters.jpg')
  // The first link had filled in the notes, but nothing was typed or picked, so no draft is left
  // of it.
  await expect.poll(() => notes(page).inputValue(), { message: 'a link that was left alone' }).toBe('')
  await nameField(page).fill('Börek')

  await open(page, '/create?occasion=Bayram&brief=Şeker')
  await finishedPreview(page).waitFor()
  // The notes were still empty, so this link adds its brief to the form in progress, and photo and
  // name stay.
  await expect.poll(() => nameAndNotes(page)).toEqual(['Börek', 'Şeker'])

  // Now the link names a product while the form already has one. Börek is set aside whole, and the
  // form starts again for Bal without a photo.
  await open(page, `/create?product=Bal&caption=${encodeURIComponent('Çiçek balı')}`)
  await sees(page, 'Yarım kalan: Börek')
  await sees(page, 'Önce bir fotoğraf seç.')
  await expect.poll(() => nameField(page).inputValue()).toBe('Bal')
  expect(await accessibilityFaults(page)).toEqual([])
  await pickPhoto(page, 'quarters.png')

  await press(page, 'Devam et')
  // Continuing swaps the two: Börek returns with its own photo and notes, and Bal takes its place
  // in the line.
  await sees(page, 'Yarım kalan: Bal')
  await finishedPreview(page).waitFor()
  await expect.poll(() => nameAndNotes(page)).toEqual(['Börek', 'Şeker'])
  await page.reload()
  await finishedPreview(page).waitFor()
  await expect.poll(() => nameField(page).inputValue()).toBe('Börek')

  await open(page, app.url('/bugun', 'tarvik'))
  await open(page, `/create?product=Bal&caption=${encodeURIComponent('Çiçek balı')}`)
  // The same link finds the draft of Bal again instead of starting an empty one, which its
  // finished preview shows.
  await sees(page, 'Yarım kalan: Börek')
  await finishedPreview(page).waitFor()
  await expect.poll(() => nameField(page).inputValue()).toBe('Bal')
  await press(page, 'Devam et')
  await finishedPreview(page).waitFor()
  await share(page)
  expect((await madePost(page, app)).productName).toBe('Börek')

  await page.goBack()
  // The link leads back to its own post. Until the new post's page has come, the form still shows the one just made.
  await expect.poll(() => nameField(page).inputValue()).toBe('Bal')
  await finishedPreview(page).waitFor()
  // Neither Kek nor Simit is touched after its link has opened, so they leave no drafts, and the
  // line still names Bal.
  await open(page, '/create?product=Kek')
  await open(page, '/create?product=Simit')
  await sees(page, 'Yarım kalan: Bal')
  await press(page, 'Yarım kalan gönderiyi sil')
  await press(page, 'Geri al')
  // Reloading after the undo shows that the draft is back in what the browser keeps, not just on
  // the screen.
  await page.reload()
  await press(page, 'Devam et')
  await finishedPreview(page).waitFor()
  await expect.poll(() => nameField(page).inputValue()).toBe('Bal')
})

it('comes to each of three in turn, and a cleared form comes back', async () => {
  const page = await onPhone()
  const begin = async (product: string) => {
    await open(page, `/create?product=${product}`)
    await notes(page).fill('Taze')
  }
  await begin('Kolye')
  await begin('Küpe')
  await open(page, '/create?occasion=Bayram&brief=Hediye')
  await expect.poll(() => nameAndNotes(page)).toEqual(['', 'Hediye'])
  await nameField(page).fill('Yüzük')
  // Two drafts wait at this point, Küpe and Kolye: the line names one and counts the other.
  await page.getByText('ve 1 tane daha').waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  for (const [product, text] of [
    ['Küpe', 'Taze'],
    ['Kolye', 'Taze'],
    ['Yüzük', 'Hediye'],
  ]) {
    // The form that is left goes to the end of the queue. Yüzük is in the form while Küpe and
    // Kolye wait; the first press leaves Kolye and Yüzük waiting, the second Yüzük and Küpe, and
    // the third brings Yüzük back. If it went to the front instead, the second press would return
    // to Yüzük and Kolye would not be reached.
    await press(page, 'Devam et')
    await expect.poll(() => nameAndNotes(page)).toEqual([product, text])
  }

  await pickPhoto(page, 'quarters.jpg')
  await press(page, 'Diğer araçlar')
  await press(page, 'Formu temizle')
  await sees(page, 'Önce bir fotoğraf seç.')
  await expect.poll(() => nameField(page).inputValue()).toBe('')
  await press(page, 'Geri al')
  await finishedPreview(page).waitFor()
  await expect.poll(() => nameField(page).inputValue()).toBe('Yüzük')
})

it('lets go of the form once its draft is there, and the next product is a wish of its own', async () => {
  const page = await atDesk('/create')
  async function make(photo: string, product: string) {
    await pickPhoto(page, photo)
    await nameField(page).fill(product)
    await share(page)
  }

  await step('the page is loaded anew before it has heard of its draft', async () => {
    await loseAnswer(page, 'startPostGenerationJob')
    // Set up before the form is sent, and awaited before the reload, so that the page is left at
    // the moment when the answer is lost and not earlier.
    const isLost = failureOf(page, 'startPostGenerationJob')
    await make('quarters.jpg', 'Papatya')
    await isLost
    await page.reload()
    // The post was begun although its answer did not arrive. The reloaded page has to find it, and
    // the form has to be empty afterwards, or the same product could be sent twice.
    expect((await madePost(page, app)).productName).toBe('Papatya')
    await open(page, '/create')
    await sees(page, 'Önce bir fotoğraf seç.')
    await expect.poll(() => nameField(page).inputValue()).toBe('')
  })
  await step('the line breaks off, and the person turns to the next product', async () => {
    await loseAnswer(page, 'startPostGenerationJob', { times: 2 })
    await make('quarters.jpg', 'Gül')
    await page.getByRole('main').getByRole('alert').getByText('Bağlantı koptu.').waitFor()
    // Filled in over the form that just failed. The new photo and name have to count as a new
    // wish, not as another try for Gül.
    await make('quarters.png', 'Lale')
    await madePost(page, app)
  })
  const posts = await app.call<Post[]>('GET', 'listPosts', { as: 'shop' })
  const names = posts.map(({ productName }) => productName)
  // Newest first. Gül stands there once although the answer to its call was lost twice, so asking
  // again did not make a second post.
  expect(names.slice(0, 3)).toEqual(['Lale', 'Gül', 'Papatya'])
})

it('keeps a video where there is room, and else names the file', async () => {
  const page = await atDesk('/create?product=Atölye')
  await page.getByRole('radio', { name: 'Video' }).click()
  const pick = async () => {
    await fileField(page).setInputFiles('tests/fixtures/red-clip.webm')
    // A poster with a data address shows that a still picture of the clip has been made, which is
    // later than the mere choice of the file.
    await preview(page).locator('video[poster^="data:"]').waitFor()
  }
  await pick()
  await page.reload()
  await preview(page).locator('video[poster^="data:"]').waitFor()

  await page.evaluate(() => {
    // Reports 1000 bytes of room, too little for the clip. The replacement lives in this document
    // alone, so the reload below brings back the browser's real estimate.
    navigator.storage.estimate = async () => ({ quota: 1000, usage: 0 })
  })
  await pick()
  await page.reload()
  await sees(page, 'Yeniden seç: red-clip.webm')
  // Without its file the post cannot be made; the name of the file tells the person which one to
  // pick again.
  await expect.poll(() => button(page, 'Oluştur').isDisabled()).toBe(true)
  expect(await accessibilityFaults(page)).toEqual([])
  await pick()
  expect(await page.getByText('Yeniden seç').count()).toBe(0)
})
