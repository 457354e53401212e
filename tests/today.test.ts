/*
 * Tests the start page of a shop at /bugun: approving posts, panels that fail, the guide for
 * newcomers, and the steps and ideas offered on the other site, with the merchant feed at the end.
 * Journeys that change data use the app started here, while others answer the page's calls
 * themselves and so leave the shared app as it was. Faked calls are set up before the page is
 * opened, since the page asks for its data as it loads.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import type { MerchantFeed } from '#shopdesk/merchant/merchant-feed.ts'
import type { TodayBoard } from '#shopdesk/today/today-board.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, catchCall, failCall, loseAnswer } from './kit/calls.ts'
import { doubleTextSize, pastTheEdge } from './kit/edges.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { open, SMALL_PHONE } from './kit/visitor.ts'

// One app for all that is changed: each journey changes something else.
const app = await startApp()
afterAll(() => app.stop())

/**
 * Narrows a search to one panel, because the same words and buttons can stand in several.
 */
const panel = (page: Page, name: string) => page.getByRole('region', { name })
/**
 * The exact name is needed, as Playwright otherwise accepts any button whose name contains this
 * word.
 */
const approve = (page: Page) => page.getByRole('button', { name: 'Onayla', exact: true })

test('the owner approves from the first view of a small phone, although the answer is lost', async () => {
  const member = await visit('/bugun', { app, as: 'member' })
  await member.getByRole('heading', { name: 'İşletme sahibinin onayını bekleyenler' }).waitFor()
  // count() does not wait, so the heading above has to appear first. A member sees that approval
  // is pending but gets no button for it.
  expect(await approve(member).count()).toBe(0)

  const phone = { viewport: SMALL_PHONE, inOldBrowser: true }
  const page = await visit('/bugun', { app, as: 'shop', allowErrors: true, ...phone })
  // Waits for a panel that loads separately, so that the button is measured once the page has its
  // content.
  await panel(page, 'Diğer masalardan').getByText('iyi gidiyor').waitFor()
  const { y, height } = (await approve(page).boundingBox())!
  // The button's lower edge, y plus height, must end more than 52 pixels above the bottom of the
  // screen, without scrolling.
  expect(y + height).toBeLessThan(SMALL_PHONE.height - 52)
  expect(await accessibilityFaults(page)).toEqual([])
  // Comes after the measurement, because larger text moves everything. Even then nothing may stick
  // out past the edge.
  await doubleTextSize(page)
  expect(await pastTheEdge(page)).toEqual([])

  await loseAnswer(page, 'reviewPost')
  await approve(page).click()
  // The pressed button has gone, and a screen reader stays where it was.
  await page.locator(':focus', { hasText: 'Hepsi onaylandı.' }).waitFor()
  expect(await page.getByText('onayını bekliyor').count()).toBe(0)
  // Asked of the app itself: the approval was carried out although the page did not get the
  // answer.
  expect(await app.call('GET', 'getShellSummary', { as: 'shop' })).toMatchObject({ pendingApprovals: 0 })
})

test('the queue moves up by one, also after a double click', async () => {
  // A real board serves as the template, and just its approvals are replaced below. Both calls are
  // then answered in the browser, so no post of the shared app is approved.
  const board = await sharedApp.call<TodayBoard>('GET', 'getTodayBoard', { as: 'shop' })
  // Both handlers below use this list. An approval takes an item out, and the next reading of the
  // board shows the rest. Only Simit counts as a sample, for the question in the last step.
  let approvals = ['Simit', 'Açma', 'Börek'].map((id) => ({
    id,
    title: id,
    thumbnail: '',
    at: '2030-01-05T15:00:00Z',
    isSample: id === 'Simit',
  }))
  const page = await visitor({ as: 'shop' })
  await catchCall(page, 'getTodayBoard', (route) =>
    route.fulfill({ json: { result: { ...board, approvals } } }),
  )
  await catchCall(page, 'reviewPost', (route) => {
    // An item is removed when the request body contains its id: a request for Börek leaves Simit
    // and Açma. With no body at all, nothing is removed.
    approvals = approvals.filter(({ id }) => !route.request().postData()?.includes(id))
    return route.fulfill({ json: { result: { ok: true } } })
  })
  await open(page, '/bugun')

  await page.getByRole('button', { name: 'Göster: Börek' }).click()
  // The second click must not reach the post that moves up. The panel has to stand at 2/3
  // afterwards, where two approvals would have made it 3/3.
  await approve(page).dblclick()
  await page.getByText('Gönderi onaylandı, planlı saatinde yayınlanacak.').waitFor()
  // The time is shown in Turkey's zone, three hours ahead of UTC: 15:00Z becomes 18:00.
  await panel(page, 'Onayını bekleyenler 2/3').getByText('18:00').waitFor()

  await page.getByRole('button', { name: 'Göster: Açma' }).click()
  await approve(page).click()
  await panel(page, 'Onayını bekleyenler 3/3').getByRole('heading', { name: 'Simit' }).waitFor()

  await step('one with the sample photo is asked about', async () => {
    const question = page.getByRole('dialog', { name: 'Örnek fotoğrafla gitsin mi?' })
    await approve(page).click()
    await question.getByRole('button', { name: 'Vazgeç' }).click()
    // Declining the question must leave the post in the queue, so no approval may have been sent.
    expect(approvals).toHaveLength(1)
    await approve(page).click()
    await question.getByRole('button', { name: 'Örnekle devam et' }).click()
    await page.getByText('Hepsi onaylandı.').waitFor()
  })
})

test('a reading that fails takes its own panel only, and claims nothing', async () => {
  const page = await visitor({ as: 'shop', locale: 'en', allowErrors: true })
  // The returned function lifts the failure again and is called further down. The other failing
  // call is left as it is.
  const mend = await failCall(page, 'getProfileInsights')
  await failCall(page, 'getShopScore')
  await open(page, '/bugun')
  await page.getByText('The data could not be loaded.').waitFor()
  await page.getByText('Store orders').waitFor()
  // A panel without data must not show a figure or say that there is nothing. This is counted
  // after both texts above have appeared, so that the page has settled.
  expect(await page.getByText(/Published from Pelora|Shop Score|No posts read/).count()).toBe(0)

  await mend()
  await page.getByRole('button', { name: 'Try again' }).click()
  await page.getByRole('link', { name: 'Turn into an ad' }).click()
  await page.getByText('Susamlı simit').waitFor()
})

test('a newcomer is led by the guide until an account is connected', async () => {
  const page = await visit('/bugun', { app, as: 'newcomer' })
  await page.getByText('Hoş geldin. Bugün ekranın').waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  await page.getByRole('link', { name: 'Bir hesap bağla' }).click()
  // The search is kept to the Instagram group, as other platforms may offer a button of the same
  // name.
  await page.getByRole('group', { name: 'Instagram' }).getByRole('button', { name: 'Bağla' }).click()
  await page.getByRole('button', { name: 'İzin ver' }).click()

  await page.getByRole('link', { name: 'Kurulum rehberi' }).click()
  await page.getByRole('listitem').filter({ hasText: 'Bir hesap bağla' }).getByText('Tamam').waitFor()
  await page.getByRole('link', { name: 'Bugün', exact: true }).click()
  // With an account connected, the guide gives way to the panel, which says honestly that nothing
  // has been read yet.
  await page.getByText("Instagram'dan okunan gönderi yok.").waitFor()
})

test("Ardena's board leads with what has sold out, and its hook arrives in the composer", async () => {
  const page = await visit('/bugun', { as: 'shop', site: 'tarvik', viewport: SMALL_PHONE })
  await page.getByRole('status', { name: 'Stok uyarıları' }).getByText('Fıstıklı baklava').waitFor()
  expect(await accessibilityFaults(page)).toEqual([])
  await doubleTextSize(page)
  expect(await pastTheEdge(page)).toEqual([])

  await step('the post that the badge counts leads to its approval', async () => {
    await panel(page, 'Onayını bekleyenler').getByRole('link').click()
    // More than one approve button may be on that page, so waiting for the first is enough. Going
    // back returns to the board for the next step.
    await approve(page).first().waitFor()
    await page.goBack()
  })

  await step('a step that was opened stays ticked', async () => {
    await page.getByText('Sıradaki adımlar').click()
    await page.getByRole('link', { name: 'Mağaza bağlantısını aç' }).click()
    await page.waitForURL('**/otomasyon')
    // Opened afresh, so the tick has to come from something stored. The list is folded again and
    // needs another click.
    await open(page, '/bugun')
    await page.getByText('Sıradaki adımlar').click()
    await page.getByRole('link', { name: 'Mağaza bağlantısını aç (tamam)' }).waitFor()
  })

  await page.getByText('Günün Viral Kancası').click()
  await page.getByRole('button', { name: 'Başka Fikir' }).click()
  await page.getByRole('link', { name: 'Bu Fikirle Paylaş' }).click()
  // Text in a textarea is its value and not part of the page's text, so a search by text would not
  // find it. Any of the composer's fields may hold the idea.
  await page.waitForFunction(() =>
    [...document.querySelectorAll('textarea')].some(({ value }) => value.startsWith('“Bugün kendinize')),
  )
})

test("a development host that plays the shop desk shows the product's steps, the goal's first", async () => {
  const page = await visitor({ as: 'shop' })
  // The goal and the progress are fixed here. One step of five is then done, and the calendar
  // step, which belongs to this goal, must come first.
  await answerCall(page, 'getNextSteps', { challenge: 'strategy', progress: { connected: true } })
  await open(page, '/bugun?desk=tarvik')
  const steps = panel(page, 'Sıradaki adımlar')
  await steps.getByText('1/5').waitFor()
  await expect.poll(() => steps.getByRole('link').first().textContent()).toContain('Takvimine plan ekle')
  // The desk is chosen in the address, on a host of the other site. The stock panel must stay
  // away, and the steps awaited above prove that the page has been drawn.
  expect(await page.getByText('Stok uyarıları').count()).toBe(0)
  await steps.getByRole('button', { name: 'Gizle' }).click()
  await steps.waitFor({ state: 'detached' })
})

test('a stranger fetches the merchant feed and its pictures', async () => {
  const page = await visit('/settings', { app, as: 'shop', site: 'tarvik' })
  await page.getByRole('button', { name: "Google'da ücretsiz listele" }).click()
  await page.getByLabel('Merchant Center kimliği').fill('123456789')
  await page.getByRole('button', { name: 'Kaydet' }).click()
  const address = await page.getByLabel('Feed adresi').inputValue()

  // Asks without an account, as someone outside would. Just the path of the address is used, and
  // the test app's own site stands in for the host.
  const fetchAsStranger = (url: string) => app.request(new URL(url).pathname, { site: 'tarvik' })
  // Parsed in the page, because Node has no DOMParser of its own. The selector goes by the local
  // name, so a namespace prefix on the element does not matter.
  const pictures = await page.evaluate(
    (feed) =>
      [...new DOMParser().parseFromString(feed, 'text/xml').querySelectorAll('item > image_link')].map(
        ({ textContent }) => textContent,
      ),
    (await fetchAsStranger(address)).text,
  )
  const { products } = await app.call<MerchantFeed>('GET', 'getMerchantFeed', { as: 'shop' })
  // One main picture for each product that the app counts in the feed. The first is then fetched
  // to show that a picture is really served there.
  expect(pictures).toHaveLength(products)
  expect((await fetchAsStranger(pictures[0]!)).headers['content-type']).toBe('image/jpeg')
})
