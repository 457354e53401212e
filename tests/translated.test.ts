/*
 * Drives the shop's and visitors' pages while translatePages keeps swapping their texts, and
 * checks that the app still works from its own words. Every test sets the translator up before it
 * opens a page, so texts can be swapped from the start. Text carrying MARK, or listed by
 * translatedTexts, counts as the translator's work; the tests want it on the page, but not in
 * messages or in what is published. The first two tests go through every entry of MANNERS, and the
 * last holds the scripts back to look at a page before and after it comes to life.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { pickPhoto, share } from './kit/composer.ts'
import { button, field, press } from './kit/controls.ts'
import { customerWrites } from './kit/customer.ts'
import { ownApp, step, visitor } from './kit/journey.ts'
import { captionField, inSandbox } from './kit/post-page.ts'
import { type Manner, MARK, showOriginal, translatedTexts, translatePages } from './kit/translator.ts'
import { hydrated, open, PHONE } from './kit/visitor.ts'

/**
 * `puts` also names the step and, in the first test, the customers. It must differ between
 * entries, because `answer` finds a conversation by that name in one app that serves all of them.
 */
const MANNERS: Manner[] = [
  { puts: 'two fonts' },
  { puts: 'one font', afterMs: 200 },
  { puts: 'a font around it', isLate: true },
  { puts: 'other words', isLate: true },
]

/** The count beside "Mesajlar" in the menu. */
async function waiting(page: Page): Promise<number> {
  // parseInt takes the leading digits and drops what follows, so "2 yeni" would give 2.
  const words = await page.getByRole('link', { name: 'Mesajlar' }).locator('.shell-count').innerText()
  return parseInt(words)
}

async function answer(page: Page, name: string, words: string): Promise<void> {
  // Read before anything is sent, so the last check is relative: conversations left waiting by
  // others don't matter, only that there is exactly one fewer.
  const before = await waiting(page)
  await page.getByRole('tabpanel').getByRole('button', { name }).click()
  await page.getByRole('region', { name }).waitFor()
  await press(page, 'Yapay Zekâ Taslağı Üret')
  // The draft lands in the same field later. Words filled in before it came could be overwritten
  // by it.
  await expect.poll(() => field(page, 'Yanıt Gönder').inputValue()).not.toBe('')
  await field(page, 'Yanıt Gönder').fill(words)
  await press(page, 'Doğrudan Yanıtla ve Gönder')
  await page.getByRole('log').getByText(words).waitFor()
  await expect.poll(() => waiting(page)).toBe(before - 1)
}

test('replies go out and counts are true, whatever a translator puts in a text’s place', async () => {
  const app = await ownApp()
  for (const manner of MANNERS)
    await step(manner.puts, async () => {
      // One is answered while the page is translated, the other after the original is shown again
      // on the same page.
      for (const name of ['Ayşe', 'Mert'])
        await customerWrites(app, `${name}, ${manner.puts}`, 'Açık mısınız?')
      const page = await visitor({ app, as: 'shop' })
      await translatePages(page, manner)
      await open(page, '/mesajlar')
      await answer(page, `Ayşe, ${manner.puts}`, 'Bekleriz')
      // Without this the checks below would also pass if nothing had been translated.
      expect(await translatedTexts(page)).not.toEqual([])
      for (const written of ['Açık mısınız?', 'Bekleriz'])
        expect(await page.getByRole('log').innerText()).not.toContain(written + MARK)
      await showOriginal(page)
      expect(await translatedTexts(page)).toEqual([])
      await answer(page, `Mert, ${manner.puts}`, 'Sizi de bekleriz')
    })
})

test('a text that goes leaves nothing of what a translator has put in its place', async () => {
  for (const manner of MANNERS)
    await step(manner.puts, async () => {
      const page = await visitor()
      await translatePages(page, manner)
      await open(page, '/ui')
      const typed = page.getByPlaceholder('Ispanaklı börek')
      await typed.fill('Ballı ve susamlı çörek')
      // This name has 22 characters and brings up a text with "(-2)"; the 5 of "Çörek" must take
      // it away again, the translator's copy included.
      await expect.poll(async () => String(await translatedTexts(page))).toContain('(-2)')
      await typed.fill('Çörek')
      await expect.poll(() => page.locator('body').innerText()).not.toContain('(-2)')
    })
})

test('a post is made and published in its own words', async () => {
  const app = await ownApp()
  const page = await visitor({ app, as: 'shop', viewport: PHONE })
  await translatePages(page, { puts: 'two fonts', afterMs: 100 })
  await open(page, '/create')
  await pickPhoto(page, 'quarters.jpg')
  await page.locator('#product').fill('Mavi fincan')
  await share(page)
  await page.waitForURL('**/posts/*')
  await captionField(page).fill('Akşamın fincanı')
  await button(page, 'Paylaş').click()
  await page.getByRole('link', { name: 'Instagram gönderisini aç' }).waitFor()
  // count() doesn't wait, so the progress text must be gone by the time the link is there.
  expect(await page.getByText('Yayınlanıyor…').count()).toBe(0)
  expect(await inSandbox(app, 'Akşamın fincanı')).toContain('Instagram')
  expect((await app.request('/', { site: 'sandbox' })).text).not.toContain(MARK)
})

test('a page that was translated before its script came is taken over as it stands', async () => {
  const page = await visitor()
  await translatePages(page, { puts: 'two fonts' })
  let bringScripts = () => {}
  // All held scripts wait for this one promise; once it is resolved, later ones pass at once.
  const asked = new Promise<void>((resolve) => (bringScripts = resolve))
  await page.route('**/assets/*.js', async (route) => {
    await asked
    await route.continue()
  })
  // Waiting for the load event would never end here, as the scripts are held until bringScripts is
  // called.
  await page.goto('/login', { waitUntil: 'commit' })
  await page.locator('[name=email]').fill('ayla@example.com')
  await expect.poll(() => translatedTexts(page)).not.toEqual([])
  // A handle to this very element. If the script built the form anew instead of taking it over,
  // the element would no longer be connected.
  const served = await page.locator('[name=email]').elementHandle()
  bringScripts()
  await hydrated(page)
  expect(await served!.evaluate((field) => field.isConnected)).toBe(true)
  await expect.poll(() => page.locator('[name=email]').inputValue()).toBe('ayla@example.com')
  await press(page, 'Hesabın yok mu? Oluştur')
  await page.locator('[name=nickname]').waitFor()
})
