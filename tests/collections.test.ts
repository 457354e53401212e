/*
 * Drives stock photos from search to finished post through a browser page, with Turkish labels as
 * the handles. The long journey writes to an app of its own, and its steps build on each other:
 * collection, picked photo, post, removal. The middle two tests take an emptied tab and replace or
 * drop single calls, while the last asks the shared app directly. Calls are rigged before the
 * press or page load that makes them, since a later rig would miss them.
 */
import { expect, test } from 'vitest'
import { proxyAddress } from '#collections/stock/stock-photo.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall, dropCall, loseAnswer } from './kit/calls.ts'
import { finishedPreview, madePost, nameField, share } from './kit/composer.ts'
import { button } from './kit/controls.ts'
import { emptiedTab, ownApp, sharedApp, step, visit } from './kit/journey.ts'
import { open, PHONE } from './kit/visitor.ts'

const tab = emptiedTab({ as: 'shop', allowErrors: true })

test('a stock photo goes from the search over a collection into a post, which joins it there', async () => {
  const app = await ownApp()
  const page = await visit('/koleksiyonlar', { app, as: 'owner', viewport: PHONE, allowErrors: true })

  await step('an idea becomes an open collection, although the answer is lost', async () => {
    // The new collection must still open empty after this, so the page has to recover from an
    // answer that never arrives.
    await loseAnswer(page, 'createCollection')
    await button(page, 'Özel günler').click()
    await page.getByText('Boş. Stok fotoğraf ya da gönderi ekle.').waitFor()
  })

  await step('the search filters the samples, and a pick is kept', async () => {
    await button(page, 'Stok fotoğraf').click()
    await page.getByText('Deneme ortamının örnek fotoğrafları.').waitFor()
    await page.getByRole('textbox', { name: 'Ara' }).fill('tulip')
    await button(page, 'Ara').click()
    await button(page, 'Tulips').waitFor()
    // Tulips may already stand among the unfiltered samples, so only a count of one shows that the
    // search narrowed them.
    await expect.poll(() => button(page, 'Koleksiyona ekle').count()).toBe(1)
    expect(await page.getByRole('dialog').innerText()).not.toContain('Pexels')
    expect(await accessibilityFaults(page)).toEqual([])
    await button(page, 'Tulips').click()
    await page.getByText('1 öğe').waitFor()
  })

  await step('it opens the composer as the photo', async () => {
    await page.getByRole('link', { name: 'Yeni gönderide kullan' }).click()
    await finishedPreview(page).waitFor()
    await nameField(page).fill('Laleler')
    await share(page)
  })
  const post = await madePost(page, app, 'owner')

  await step('the post is collected on its page, and the collection leads back to it', async () => {
    await button(page, 'Koleksiyon').click()
    await button(page, 'Özel günler').click()
    await page.getByText('Koleksiyona eklendi.').waitFor()
    await open(page, '/koleksiyonlar')
    // Two items: the photo kept earlier and the post just added.
    await page.getByRole('button', { name: /Özel günler 2 öğe/ }).click()
    await expect
      .poll(() => page.getByRole('link', { name: 'Laleler' }).getAttribute('href'))
      .toBe(`/posts/${post.id}`)
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('a removal that fails says so', async () => {
    // The second press succeeds only if the first used up both drops, so one press has to cover a
    // repeated call.
    await dropCall(page, 'removeCollectionItem', { times: 2 })
    await button(page, 'Çıkar').first().click()
    await page.getByText('Çıkarılamadı.').waitFor()
    await button(page, 'Çıkar').first().click()
    await page.getByText('1 öğe').waitFor()
  })
})

test('a link opens the search for its occasion, and a download that fails can be tried again', async () => {
  const page = await tab('/create?stock=anneler!')
  await button(page, 'Tulips').waitFor()
  await dropCall(page, '/api/stock-image')
  await button(page, 'Tulips').click()
  await page.getByText('Fotoğraf yüklenemedi.').waitFor()
  // Lifts the drop; without this the second press would meet the same dead route.
  await page.unrouteAll()
  await button(page, 'Tulips').click()
  await finishedPreview(page).waitFor()
  expect(await page.getByRole('dialog').count()).toBe(0)
})

test('a real provider is credited, and its failure is told', async () => {
  const page = await tab()
  // Both answers are set before the page opens, because the stock parameter starts the search on
  // load.
  await answerCall(page, 'stockPhotosForOccasion', {
    configured: true,
    provider: 'pixabay',
    suggestions: ['tea'],
  })
  await answerCall(page, 'searchStockPhotos', { status: 'error', photos: [] })
  await open(page, '/create?stock=')
  await page.getByRole('link', { name: 'Görseller: Pixabay' }).waitFor()
  await page.getByText('Fotoğraflar yüklenemedi. Tekrar dene.').waitFor()
})

test('the image proxy is closed to strangers', async () => {
  // No account is named in this request, so the refusal comes from the missing session.
  const { status } = await sharedApp.request(proxyAddress('https://images.pexels.com/sandbox/honey.jpg'))
  expect(status).toBe(401)
})
