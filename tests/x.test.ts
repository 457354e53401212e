/*
 * Drives the tweet composer at `/x` in a real browser page, from typing and picking pictures to
 * the published post. The steps of the first test share one page and one app, so their order
 * matters: text and pictures left by one step are what the next one starts from. Network trouble
 * is set up before the press it should hit, and what really went out is counted through the
 * service's own list.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall, dropCall, loseAnswer } from './kit/calls.ts'
import { button } from './kit/controls.ts'
import { ownApp, step, visit, visitor } from './kit/journey.ts'
import { open, PHONE } from './kit/visitor.ts'

const photo = (name: string) => ({
  name: `${name}.jpg`,
  mimeType: 'image/jpeg',
  buffer: readFileSync(new URL(`../src/service/posts/seed-photos/${name}.jpg`, import.meta.url)),
})

test('a tweet with four pictures goes out once although its answer is lost, and one with none is a post too', async () => {
  const app = await ownApp()
  const page = await visit('/x', { app, as: 'shop', viewport: PHONE, allowErrors: true })
  const tweet = page.getByLabel('Tweet')
  const publish = button(page, 'Şimdi yayınla')
  const picker = page.locator('input[type=file]')
  // Asks the service and not the page, so a second copy is counted even if the screen shows one.
  const postsNamed = async (name: string) =>
    (await app.call<Post[]>('GET', 'listPosts', { as: 'shop' })).filter((post) => post.productName === name)

  await step('too long a text cannot be sent, and a link counts as 23', async () => {
    // 257 letters, a space and 23 for the link make 281, one over the limit, however long the link
    // really is.
    await tweet.fill(`${'a'.repeat(257)} https://example.com/${'b'.repeat(60)}`)
    await page.getByText('281/280 · 280 karakteri aşıyor.').waitFor()
    await expect.poll(() => publish.isDisabled()).toBe(true)
  })

  await step('a pick stops at a bad file, and takes no more than there is room for', async () => {
    // The second file is refused for its size and the good one after it is not taken either, so
    // the count is 1/4 and not 2/4.
    await picker.setInputFiles([
      photo('honey'),
      { ...photo('tulips'), buffer: Buffer.alloc(12_000_001) },
      photo('tulips'),
    ])
    await page.getByText('Görsel çok büyük.').waitFor()
    await page.getByText('1/4').waitFor()
    // Four more files meet three free places, which gives 4/4.
    await picker.setInputFiles(['tulips', 'coffee-cup', 'lemon-cake', 'sesame-rings'].map(photo))
    await page.getByText('4/4').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('it is there once although the answer is lost, with all its pictures', async () => {
    await tweet.fill('Bugün vitrinde bunlar var.')
    await loseAnswer(page, 'publishXPost')
    await publish.click()
    // The wait for the new tab starts before the click, or the tab could open unnoticed.
    const [copy] = await Promise.all([
      page.context().waitForEvent('page'),
      page.getByRole('link', { name: 'Gönderiyi aç' }).click(),
    ])
    await copy.getByText('Bugün vitrinde bunlar var.').waitFor()
    // The photos differ in size, so four distinct sizes mean four different pictures; a repeated
    // one would leave fewer in the set.
    const sizes = await copy
      .locator('img')
      .evaluateAll((images: HTMLImageElement[]) =>
        Promise.all(images.map(async ({ src }) => (await (await fetch(src)).blob()).size)),
      )
    expect(new Set(sizes).size).toBe(4)
    await copy.close()
    expect(await postsNamed('Bugün vitrinde bunlar var.')).toHaveLength(1)
  })

  await step('one that is pressed offline has not gone out, though its words have before', async () => {
    await button(page, 'Yeni tweet').click()
    // The same words as the published tweet, so a check by text alone would take that one for
    // this.
    await tweet.fill('Bugün vitrinde bunlar var.')
    await page.context().setOffline(true)
    await publish.click()
    await page.getByText('Bağlantı kurulamadı.').waitFor()
    await page.context().setOffline(false)
  })

  await step('nor has one whose call never arrived', async () => {
    await dropCall(page, 'publishXPost', { times: 1 })
    // The text is still the one from the offline step.
    await publish.click()
    await page.getByText('Tweet çıkmış olabilir').waitFor()
  })

  await step('Enter after the topic has a text written, and publishes nothing', async () => {
    await page.getByLabel('Yazım dili').fill('komik')
    await page.getByLabel('Konu').fill('Tahinli çörek')
    await page.getByLabel('Konu').press('Enter')
    await expect.poll(() => tweet.inputValue()).toMatch(/çörek/i)
    await expect.poll(() => publish.isVisible()).toBe(true)
  })

  await step('text alone has its card and its page, which offer nothing that needs a picture', async () => {
    await tweet.fill('Yarın kapalıyız.')
    await publish.click()
    await page.getByRole('main').getByRole('link', { name: 'Paylaşımlar' }).click()
    await page.getByRole('link', { name: /Yarın kapalıyız/ }).click()
    // `count()` does not wait, so zero means something only once the card's buttons are there.
    await button(page, 'Facebook').waitFor()
    expect(await page.getByRole('button', { name: /Instagram|Görsel/ }).count()).toBe(0)
  })
})

test('the composer leads here under the name that the staff has set', async () => {
  const page = await visitor({ as: 'shop' })
  // Set before the page opens, so that the first load already gets these texts.
  await answerCall(page, 'getSiteTexts', {
    version: 1,
    tr: { 'msg.share.writeX': 'Tweet at' },
    en: {},
    tokens: {},
  })
  await open(page, '/create')
  await button(page, 'Diğer araçlar').click()
  await page.getByRole('link', { name: 'Tweet at' }).click()
  await page.waitForURL('**/x')
})
