/*
 * Drives the list of posts in a real browser: filters and search, the refresh by time, a very long
 * list, deleting, and Explore. The small helpers poll or wait, because the page changes some time
 * after a press. A test often sets how a call will be answered, then acts, and judges by cards,
 * address and words on the page. Order counts within a test, as the numbers of cards build on what
 * earlier steps have deleted or hidden.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import type { DiscoverItem, DiscoverPage } from '#posts/list/discover/discover.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall, failCall, loseAnswer } from './kit/calls.ts'
import { press } from './kit/controls.ts'
import { ownApp, sharedApp, step, visit, visitor } from './kit/journey.ts'
import { answerPosts, manyPosts } from './kit/many-posts.ts'
import { open, PHONE } from './kit/visitor.ts'

const cards = (page: Page) => page.locator('.shelves').getByRole('listitem')
/**
 * The whole href must match, so `post-1` does not also find `post-10`.
 */
const card = (page: Page, id: string) => page.locator(`a[href="/posts/${id}"]`)
const sees = (page: Page, text: string) => page.getByText(text, { exact: true }).first().waitFor()
const hasCards = (page: Page, count: number) => expect.poll(() => cards(page).count()).toBe(count)
const hasQuery = (page: Page, query: string) => page.waitForURL(({ search }) => search === query)

it('filters and searches, and keeps both in the address without new history entries', async () => {
  const page = await visit('/posts?grup=other&filtre=nonsense', { as: 'shop' })
  await hasCards(page, 10)
  await hasQuery(page, '')
  // Counted only after the address has been emptied of its unknown filter. The same number at the
  // end shows that filters and search replaced the entry and added none.
  const entries = await page.evaluate(() => history.length)
  expect(await accessibilityFaults(page)).toEqual([])
  await expect
    .poll(() => card(page, 'spinach-borek-review').locator('.line-clamp-2').innerText())
    .toMatch(/^Çay demlendiyse/)

  await press(page, 'Taslak 4')
  await page.getByRole('searchbox').fill(' ISPANAK ')
  await hasCards(page, 1)
  await hasQuery(page, '?filtre=drafts&q=ISPANAK')
  await press(page, 'Planlı 2')
  await sees(page, 'Burada henüz bir şey yok')
  await press(page, 'Temizle')
  await hasCards(page, 2)
  await press(page, 'Keşfet')
  await hasQuery(page, '?filtre=discover&grup=other')
  await expect.poll(() => page.evaluate(() => history.length)).toBe(entries)

  await step('the menu leads to the plain list, and back is where one was', async () => {
    await page.getByRole('navigation').getByRole('link', { name: 'Gönderiler' }).first().click()
    await hasCards(page, 10)
    await page.goBack()
    await page.getByRole('heading', { name: 'Keşfet' }).waitFor()
  })
})

it('shows by itself that a planned post has gone out', async () => {
  const page = await visitor({ as: 'shop' })
  // The clock must be replaced before the page loads, or timers started by the page could run on
  // real time.
  await page.clock.install()
  await open(page, '/posts?filtre=scheduled')
  await hasCards(page, 2)
  // Both cards have been seen before the answer changes, so the empty list can come only from a
  // call the page makes by itself during the ten minutes.
  await answerCall(page, 'listPosts', [])
  await page.clock.fastForward('10:00')
  await sees(page, 'Henüz paylaşım yok')
})

it('draws few of thousands of posts, and is where it was after a visit to one, on the shop desk too', async () => {
  const page = await visitor({ as: 'shop', site: 'tarvik', viewport: PHONE })
  await answerPosts(page, await manyPosts(sharedApp, 2000))
  await open(page, '/posts')
  await card(page, 'post-1').waitFor()

  await page.mouse.wheel(0, 60_000)
  await card(page, 'post-1').waitFor({ state: 'detached' })
  await expect.poll(() => cards(page).count()).toBeLessThan(20)
  // The seventh card drawn is named by its position in the whole list, since the seventh one drawn
  // after coming back could be another post.
  const chosen = card(page, `post-${await cards(page).nth(6).getAttribute('aria-posinset')}`)
  // A trial click scrolls the card into reach without opening it, so the real click does not move
  // the list after its place was measured.
  await chosen.click({ trial: true })
  const top = async () => Math.round((await chosen.boundingBox())?.y ?? Number.NaN)
  const before = await top()
  await chosen.click()
  await page.getByRole('searchbox').waitFor({ state: 'detached' })

  await page.goBack()
  await expect.poll(top).toBe(before)
})

it('deletes only after asking, by long press, right click and keyboard, and tells what stays up', async () => {
  const app = await ownApp()
  const page = await visit('/posts', { app, as: 'shop' })

  await step('a long press asks and does not open the post', async () => {
    await card(page, 'honey-approved').hover()
    // The button stays down until the question shows, so it is the holding that asks. Letting go
    // must not then count as a click on the link.
    await page.mouse.down()
    await sees(page, 'Paylaşım silinsin mi?')
    await page.mouse.up()
    expect(await accessibilityFaults(page)).toEqual([])
    await press(page, 'Vazgeç')
    await hasCards(page, 10)
  })

  await step('a refusal leaves the post; after a lost answer the list shows what is true', async () => {
    await failCall(page, 'deletePost', 'Şimdi olmaz.', { times: 1 })
    await card(page, 'honey-approved').click({ button: 'right' })
    await press(page, 'Sil')
    await sees(page, 'Şimdi olmaz.')
    // Set while the question is still open after the refusal. Nine cards afterwards show that the
    // post was deleted although the answer was lost.
    await loseAnswer(page, 'deletePost')
    await press(page, 'Sil')
    await page.getByRole('dialog').waitFor({ state: 'detached' })
    await hasCards(page, 9)
  })

  await step('by keyboard, and the focus stays in the list', async () => {
    await card(page, 'lemon-cake-review').focus()
    for (const key of ['Tab', 'Enter', 'Tab', 'Enter']) await page.keyboard.press(key)
    await sees(page, 'Paylaşım silindi')
    await hasCards(page, 8)
    // The deleted card takes its elements with it, and the focus would fall to the page's body if
    // nothing moved it to another place in the list.
    await expect.poll(() => page.locator('.shelves :focus').count()).toBe(1)
  })

  await step('a published post leaves its Instagram copy, with the way to it', async () => {
    await card(page, 'sesame-rings-published').click({ button: 'right' })
    await sees(page, 'Yayınlanmış paylaşım silinsin mi?')
    await page.getByRole('listitem').getByText('Facebook', { exact: true }).last().waitFor()
    await press(page, 'Sil')
    await sees(page, "Pelora'dan kalktı. Bazı hesaplarda elle silmen gerekir.")
    const [copy] = await Promise.all([
      page.context().waitForEvent('page'),
      press(page, "Instagram'dan da sil"),
    ])
    await copy.waitForURL('**/copies/*')
  })
})

it("shows other shops' photos in Explore until their owner takes them out", async () => {
  const app = await ownApp()
  const data = { desk: 'pelora', group: 'instagram' }
  const { items } = await app.call<DiscoverPage>('GET', 'listDiscoverPosts', { as: 'shop', data })
  const { image } = items.find((item) => !item.isOwn)!
  expect((await app.request(image)).status).toBe(401)
  const seen = await app.request(image, { as: 'shop' })
  // `no-cache` lets a browser keep the photo but makes it ask again before using it, so a photo
  // that is taken out stops showing. At the end the same address gives 404.
  expect(seen.headers).toMatchObject({ 'content-type': 'image/jpeg', 'cache-control': 'private, no-cache' })

  const page = await visit('/posts?filtre=discover', { app, as: 'owner', locale: 'en', viewport: PHONE })
  await hasCards(page, 4)
  expect(await accessibilityFaults(page)).toEqual([])
  await loseAnswer(page, 'hideFromDiscover')
  await press(page, 'Remove from Explore')
  await sees(page, 'Post removed from the Explore feed')
  await hasCards(page, 3)
  expect((await app.request(image, { as: 'shop' })).status).toBe(404)
})

it('pages through Explore while the posts fail, and links no address that is not safe', async () => {
  const item = (id: string, permalink: string): DiscoverItem => ({
    id,
    permalink,
    image: '/favicon.ico',
    username: `@@${id}`,
    isOwn: false,
  })
  const page = await visitor({ as: 'newcomer' })
  const mend = await failCall(page, 'listPosts')
  // `//example.com` starts with a slash like a path of the app, but a browser takes it to another
  // host. It gets no link, while the `https` address opens a new tab and the path stays in this
  // one.
  const items = [item('out', 'https://example.com/p'), item('in', '/posts/1'), item('odd', '//example.com')]
  await answerCall(page, 'listDiscoverPosts', { items, nextCursor: 'next' })
  await open(page, '/posts?filtre=discover')
  await hasCards(page, 3)
  const link = (name: string) => page.getByRole('link', { name, exact: true })
  expect([
    await link('@out').getAttribute('target'),
    await link('@in').getAttribute('target'),
    await link('@odd').count(),
  ]).toEqual(['_blank', null, 0])

  // This answer has no `nextCursor`, so three cards become four and the button for more goes.
  await answerCall(page, 'listDiscoverPosts', { items: [item('last', 'javascript:alert(1)')] })
  await press(page, 'Daha fazla')
  await hasCards(page, 4)
  expect(await page.getByRole('button', { name: 'Daha fazla' }).count()).toBe(0)

  await press(page, 'Tümü')
  await sees(page, 'Paylaşımlar yüklenemedi.')
  await mend()
  await press(page, 'Yeniden dene')
  await sees(page, 'Henüz paylaşım yok')
})
