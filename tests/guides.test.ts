/*
 * Walks through the public guides as a reader would: search, open a guide, go back, and read an
 * article in either language. Besides what is visible, the tests look at the scripts a page loads,
 * so that an article's text is sent once and the other guides' texts are not sent along. The
 * script watch has to start before the navigation it is meant to measure.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { hydrated, open, PHONE, watchScripts } from './kit/visitor.ts'

const STORY_GUIDE = '/rehber/instagram-hikaye-boyutu'

const cards = (page: Page) => page.getByRole('link', { name: /^Rehberi Oku/ })
const searchField = (page: Page) => page.getByRole('searchbox', { name: 'Rehberlerde ara' })

test('a reader searches the guides, opens one without loading the others, and comes back to the result', async () => {
  // Los Angeles lies behind UTC, which puts the date check below to the test: midnight UTC on 10
  // October is still 17:00 on 9 October there, so formatting in local time would show the wrong
  // day.
  const page = await visit('/rehber', { viewport: PHONE, timezoneId: 'America/Los_Angeles' })
  await expect.poll(() => cards(page).count()).toBe(20)

  await step('digits are searched as text', async () => {
    await searchField(page).fill('1080')
    await page.getByRole('button', { name: 'Ara', exact: true }).click()
    await page.waitForURL('**/rehber?q=1080')
    await hydrated(page)
    await expect.poll(() => cards(page).count()).toBe(1)
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('the guide brings its own text and questions only', async () => {
    const loaded = watchScripts(page)
    await cards(page).click()
    await page.getByRole('heading', { name: 'Hikaye ile Reels aynı boyutta mı?' }).waitFor()
    await expect.poll(() => page.locator('article time').innerText()).toBe('10 Ekim 2026')
    expect(await loaded()).toContain('Güvenli alan nerede?')
    expect(await loaded()).not.toMatch(/Işığı pencereden al|Portre modunu kullanmalı mıyım/)
    expect(await accessibilityFaults(page)).toEqual([])
  })

  // Going back has to restore the result as well as the typed text, both of which belong to the
  // address with q=1080.
  await page.goBack()
  await expect.poll(() => cards(page).count()).toBe(1)
  await expect.poll(() => searchField(page).inputValue()).toBe('1080')
})

test('a search without a result repeats what was typed, as text', async () => {
  const page = await visitor()
  // Each value breaks a different shortcut: markup put in unescaped, 1e3 read as the number 1000,
  // quotes taken for syntax, and a text that is too long.
  for (const typed of ['<script>alert(1)</script>', '1e3', '"story"', 'ş'.repeat(90)]) {
    await open(page, `/rehber?${new URLSearchParams({ q: typed })}`)
    // The limit is 80 characters: the 90 letters are cut to 80, while the three shorter values
    // come through whole.
    const query = typed.slice(0, 80)
    await expect
      .poll(() => page.getByRole('main').getByRole('status').innerText())
      .toContain(`“${query}” araması için`)
    await expect.poll(() => searchField(page).inputValue()).toBe(query)
  }
})

test('an article stands whole in the first HTML, and no script brings it again', async () => {
  // Asked for without a browser, so no script can have added anything. The s flag lets the pattern
  // span lines, and its order demands heading, link and further guides in turn.
  const { text } = await sharedApp.request(STORY_GUIDE)
  expect(text).toMatch(/<h2>Pelora&#x27;da hikaye hazırla<\/h2>.*Hikaye olarak paylaş.*Diğer rehberler/s)

  const page = await visitor({ locale: 'en' })
  const loaded = watchScripts(page)
  await open(page, '/en/guides/instagram-story-size')
  expect(await loaded()).not.toContain('Where is the safe zone?')
  const target = (name: string) => page.getByRole('article').getByRole('link', { name }).getAttribute('href')
  expect(await target('Resize for stories')).toBe('/en/tools/instagram-resizer')
  expect(await target('Türkçe oku')).toBe(STORY_GUIDE)
  await expect
    .poll(() => page.getByRole('complementary', { name: 'More guides' }).getByRole('link').count())
    .toBe(9)
})
