/*
 * Checks the landings of both sites in a browser: what the first HTML brings, how they fit a small
 * phone, and how they follow a move inside the page or a change of language. The last test needs
 * no browser and follows the links in the served HTML. Whatever listens or answers in a page's
 * place is set up before the step that triggers it, or it would come too late.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall } from './kit/calls.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { hydrated, open, PHONE, settled, SMALL_PHONE, watchScripts } from './kit/visitor.ts'

const strip = (page: Page) => page.getByRole('region', { name: 'Paylaştığı yerler' }).getByRole('listitem')

test('the landing stands whole in the first HTML, and no script brings its islands or the other landing', async () => {
  const page = await visitor({ viewport: PHONE })
  // Hears only the responses that come after it, so it has to stand before the page is opened.
  const loaded = watchScripts(page)
  await open(page, '/')
  await settled(page)
  // Sentences from the landings' own text: one of them in a script would mean that the browser
  // loads again what the HTML already holds.
  expect(await loaded()).not.toMatch(/Neden Pelora\?|Kadın Butik Giyim|Ardena ne yapar\?/)
  await expect.poll(() => strip(page).count()).toBe(6)
  await page.getByText('Telefonda kullanabilir miyim?').click()
  await page.getByText('Telefonda da bilgisayarda da').waitFor()

  await step('the link to English is a choice, although nothing in the footer runs', async () => {
    // With Turkish stored as the choice, the press has to bring the English landing all the same.
    await page
      .context()
      .addCookies([{ name: 'dovrel_lang', value: 'tr', domain: '.dovrel.localhost', path: '/' }])
    await page.getByRole('contentinfo').getByRole('link', { name: 'English' }).click()
    await page.getByRole('heading', { name: 'Why Pelora?' }).waitFor()
    await hydrated(page)
    await expect
      .poll(() => page.getByRole('region', { name: 'Social media guides' }).getByRole('link').count())
      .toBe(10)
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await page.getByRole('button', { name: /^TR/ }).click()
  await page.getByRole('heading', { name: 'Neden Pelora?' }).waitFor()
})

test('on a small phone the cookie banner leaves the way in free', async () => {
  const page = await visitor({ viewport: SMALL_PHONE, consent: 'undecided' })
  for (const home of ['/', '/en', sharedApp.url('/', 'tarvik'), sharedApp.url('/en', 'tarvik')]) {
    await page.goto(home)
    // Until the fonts are in, lines may break elsewhere and move the link that is measured.
    await page.evaluate(() => document.fonts.ready)
    // In one go, because the page's own banner takes the served one's place at some moment.
    const gap = await page.evaluate(() => {
      const boxOf = (selector: string) => document.querySelector(selector)!.getBoundingClientRect()
      // A banner that begins at 500 and a link that ends at 470 leave 30; a negative gap means
      // that the banner covers part of the link.
      return boxOf('[data-cookie-banner]').top - boxOf('main a[href*="/register"]').bottom
    })
    expect(gap, home).toBeGreaterThanOrEqual(0)
  }
})

test('on a small phone no word of the landing’s title stands alone', async () => {
  const page = await visit('/en', { viewport: SMALL_PHONE })
  await page.evaluate(() => document.fonts.ready)
  const lines = await page.getByRole('heading', { level: 1 }).evaluate((title) => {
    const words = document.createRange()
    words.selectNodeContents(title)
    // The range yields a box for each run of text. Boxes with the same rounded top make up one
    // line, as wide as from its leftmost to its rightmost edge.
    const lines = Map.groupBy([...words.getClientRects()], ({ top }) => Math.round(top))
    const widthOf = (parts: DOMRect[]) =>
      Math.max(...parts.map(({ right }) => right)) - Math.min(...parts.map(({ left }) => left))
    return [...lines.values()].map(widthOf)
  })
  // Even the narrowest line must be wider than 180 pixels, half of the screen's 360.
  expect(Math.min(...lines)).toBeGreaterThan(SMALL_PHONE.width / 2)
})

test('after a move inside the page the landing comes whole, and its strip is live', async () => {
  const page = await visit('/ozellikler')
  // Staged before the move that leads to the landing. The answer names X and Pinterest, and the
  // strip must then list neither.
  await answerCall(page, 'getPlatformSoon', ['X', 'Pinterest'])
  await page.getByRole('link', { name: 'Ana sayfa' }).click()
  await page.locator('[data-landing]').waitFor()
  await expect
    .poll(() => page.getByRole('heading', { name: 'İlk gönderin birkaç dakika uzakta' }).count())
    .toBe(1)
  await expect
    .poll(() => strip(page).allInnerTexts())
    .toEqual(['Instagram', 'Facebook', 'TikTok', 'YouTube', 'LinkedIn'])
})

test('the shop desk’s landing follows the family’s language event, title included', async () => {
  const page = await visitor({ site: 'tarvik', colorScheme: 'dark' })
  const loaded = watchScripts(page)
  await open(page, '/')
  expect(await loaded()).not.toContain('pelora-page')
  expect(await accessibilityFaults(page)).toEqual([])

  // Nothing is loaded anew: the window event alone has to change both the heading and the title.
  await page.evaluate(() => dispatchEvent(new CustomEvent('dovrelworks_lang_change', { detail: 'en' })))
  await page.getByRole('heading', { name: 'What Ardena does' }).waitFor()
  await expect.poll(() => page.title()).toBe('Ardena – Dovrel Works | Shop day')
})

test.each(['pelora', 'tarvik'] as const)('no link on the public pages of %s leads nowhere', async (site) => {
  const paths = new Set<string>()
  for (const page of ['/', '/en', '/ozellikler', '/features', '/hakkimizda', '/contact', '/demo', '/indir']) {
    const { text } = await sharedApp.request(page, { site })
    // Takes only addresses that begin with a slash, and the set asks for each of them once.
    for (const [, path = ''] of text.matchAll(/<a [^>]*href="(\/[^"]*)"/g)) paths.add(path)
  }
  const broken = []
  for (const path of paths) if ((await sharedApp.request(path, { site })).status >= 400) broken.push(path)
  // Proves that links were found at all: with an empty set, the list of broken ones would be empty
  // too.
  expect(paths).toContain('/register?lang=en')
  expect(broken).toEqual([])
})
