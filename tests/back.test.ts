/*
 * Checks what the browser's "back" does on a phone: it closes open layers one by one, leads to the
 * screen before, and restores what was left there. Each open layer has an entry in the history,
 * and layersInHistory counts these, so the tests wait for that count before they go back. Most
 * journeys start on Today and move on by a link, which leaves a known screen underneath: arriving
 * there after the expected number of presses shows that no stray entry remained.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { catchCall, holdCall } from './kit/calls.ts'
import { button, press, sees } from './kit/controls.ts'
import { sharedApp, sharedTab, step, visit } from './kit/journey.ts'
import { accountButton, layersInHistory } from './kit/shell.ts'
import { signInThroughForm } from './kit/sign-in.ts'
import { PHONE } from './kit/visitor.ts'

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })
const tabs = (page: Page) => page.getByRole('navigation', { name: 'Alt menü' })
const more = (page: Page) => tabs(page).getByRole('button', { name: 'Diğer' })

/** As the browser's own button does. */
const back = (page: Page) => page.evaluate(() => history.back())

const gone = (layer: Locator) => layer.waitFor({ state: 'hidden' })
const path = (page: Page) => new URL(page.url()).pathname

/** Opens a layer, and waits until "back" knows of it. */
async function openLayer(page: Page, opener: Locator, layer: Locator): Promise<Locator> {
  const before = await layersInHistory(page)
  await opener.press('Enter')
  await layer.waitFor()
  // A layer can be visible before its entry exists, and a "back" in that gap would leave the
  // screen. The count is relative, so the third of three layers waits for 3, not for 1.
  await expect.poll(() => layersInHistory(page)).toBe(before + 1)
  return layer
}

const openOnPhone = sharedTab({ as: 'shop', viewport: PHONE })

/** On Today, and from there on this screen. */
async function openFromToday(link: string, openPath = openOnPhone): Promise<Page> {
  const page = await openPath('/bugun')
  await tabs(page).getByRole('link', { name: link }).click()
  await page.getByRole('heading', { level: 1, name: link }).waitFor()
  return page
}

// Openers and layers are functions of the page, because the table is built before any page exists.
test.each([
  ['a sheet', more, (page) => dialog(page, 'Daha fazla')],
  ['the drawer', accountButton, (page) => dialog(page, 'Ayarlar')],
  ['the bell’s panel', (page) => page.getByTestId('inbox-bell'), (page) => page.getByTestId('inbox-pop')],
] satisfies [string, (page: Page) => Locator, (page: Page) => Locator][])(
  '“back” closes %s, and costs no press more once that is closed',
  async (_name, opener, layer) => {
    const page = await openFromToday('Takvim')
    await openLayer(page, opener(page), layer(page))
    await back(page)
    await gone(layer(page))
    expect(path(page)).toBe('/calendar')

    await openLayer(page, opener(page), layer(page))
    await page.keyboard.press('Escape')
    // Escape closes the layer at once for the eye, but its entry must leave the history too.
    // Otherwise the single "back" below would be spent on that entry and not reach Today.
    await expect.poll(() => layersInHistory(page)).toBe(0)
    await back(page)
    await page.waitForURL('**/bugun')
  },
)

test('before all of the page’s script has come “back” closes a sheet, and a link leads to a title', async () => {
  const page = await openFromToday('Takvim')
  // The script's request is held until this promise resolves, so everything up to then happens
  // without it.
  const late = Promise.withResolvers<void>()
  // Listens before the reload, because the request can go out during it.
  const asked = page.waitForRequest('**/PageEffects-*.js')
  await page.route('**/PageEffects-*.js', (route) => late.promise.then(() => route.continue()))
  await page.reload()
  await openLayer(page, more(page), dialog(page, 'Daha fazla'))
  await back(page)
  await gone(dialog(page, 'Daha fazla'))
  expect(path(page)).toBe('/calendar')
  // Makes sure that the script was really requested and is being held, so that the steps above did
  // not run with it already loaded.
  await asked
  await page.getByRole('navigation', { name: 'Alt menü' }).getByRole('link', { name: 'Bugün' }).click()
  await page.getByRole('heading', { level: 1, name: 'Bugün' }).waitFor()
  late.resolve()
  // The heading takes the focus only after the script was let through, although the link was
  // followed before that.
  await page.locator('h1:focus').waitFor()
})

test('of three layers “back” closes one at a time, and a link in a sheet takes the place of its entry', async () => {
  const page = await openFromToday('Takvim')
  const drawer = await openLayer(page, accountButton(page), dialog(page, 'Ayarlar'))
  const popup = await openLayer(page, button(drawer, 'Gizlilik'), dialog(page, 'Gizlilik'))
  const text = await openLayer(page, button(popup, 'Çerezler'), dialog(page, 'Çerezler'))
  // The innermost layer comes first. Each one must still be visible when its turn comes, which
  // fails if the "back" before it closed two.
  for (const layer of [text, popup, drawer]) {
    await expect.poll(() => layer.isVisible()).toBe(true)
    await back(page)
    await gone(layer)
  }

  const sheet = await openLayer(page, more(page), dialog(page, 'Daha fazla'))
  await sheet.getByRole('link', { name: 'Bağlı hesaplar' }).click()
  await page.waitForURL('**/connect')
  // The link's target took over the sheet's entry, so the history reads Today, Calendar, Accounts.
  // Two presses lead home; a leftover entry would cost a third.
  await back(page)
  await page.waitForURL('**/calendar')
  await back(page)
  await page.waitForURL('**/bugun')
})

test('a popup that the address opens closes for good', async () => {
  const page = await openFromToday('Takvim')
  const sheet = await openLayer(page, more(page), dialog(page, 'Daha fazla'))
  await sheet.getByRole('link', { name: 'Görünüm, dil, bildirim' }).click()
  await dialog(page, 'Görünüm, dil, bildirim').waitFor()
  // The sheet has given way to the popup that the address opened, so there is one layer and not
  // two.
  await expect.poll(() => layersInHistory(page)).toBe(1)
  await back(page)
  await gone(dialog(page, 'Görünüm, dil, bildirim'))
  // The address has to lose the part that opened the popup, or a later visit to this entry would
  // open it again.
  await expect.poll(() => page.url()).toMatch(/settings$/)
  await back(page)
  await page.waitForURL('**/calendar')
})

test('a question stays while its answer is on the way, however often “back” is pressed', async () => {
  const page = await visit('/posts', { as: 'shop' })
  const sent = Promise.withResolvers<void>()
  // The call stays open until the test resolves the promise, and then fails, so that the question
  // has a message to show instead of closing.
  await catchCall(page, 'deletePost', async (route) => {
    await sent.promise
    await route.fulfill({ status: 500, contentType: 'text/plain', body: 'Şimdi silinemez.' })
  })
  const question = dialog(page, 'Paylaşım silinsin mi?')
  await openLayer(page, button(page, 'Sil: Un kurabiyesi'), question)
  await press(question, 'Sil')
  for (const _press of ['first', 'second']) {
    await back(page)
    // Each press uses up the layer's entry, and it has to be put back while the answer is pending.
    // Waiting for 1 lets the second press meet the same state as the first.
    await expect.poll(() => layersInHistory(page)).toBe(1)
  }
  await expect.poll(() => question.isVisible()).toBe(true)
  sent.resolve()
  await sees(question, 'Şimdi silinemez.')
  // With the answer here the question is an ordinary layer again, and one "back" closes it.
  await back(page)
  await gone(question)
  expect(path(page)).toBe('/posts')
})

test.each([
  ['pelora', 'Takvim', '/calendar'],
  ['tarvik', 'Ürünler', '/urunler'],
] as const)(
  'on %s a session that ends under an open popup is renewed, and “back” leads on from there',
  async (site, link, address) => {
    const page = await openFromToday(link, (today) => visit(today, { as: 'shop', viewport: PHONE, site }))
    const drawer = await openLayer(page, accountButton(page), dialog(page, 'Ayarlar'))
    await openLayer(page, button(drawer, 'Gizlilik'), dialog(page, 'Gizlilik'))
    await page.context().clearCookies()
    // The page is not reloaded: the cookies are gone, and this event leads it to find out that the
    // session has ended.
    await page.evaluate(() => window.dispatchEvent(new Event('online')))
    await signInThroughForm(page, sharedApp.credentials('shop'))
    expect(path(page)).toBe(address)
    // Two layers were open when the session ended, yet one press reaches Today, so neither may
    // have left an entry behind.
    await back(page)
    await page.waitForURL('**/bugun')
  },
)

test('“back” finds the month that was left, and a link to the calendar begins with today’s week', async () => {
  const page = await openFromToday('Takvim')
  const month = page.getByRole('radio', { name: 'Ay', exact: true })
  await month.click()
  // Moves on from the month shown at first, so that a calendar which merely started afresh would
  // not match the remembered range.
  await press(page, 'Sonraki')
  const range = page.getByText('sürükleyerek gün değiştir')
  const shown = await range.innerText()
  await tabs(page).getByRole('link', { name: 'Bugün' }).click()
  await page.waitForURL('**/bugun')
  await back(page)
  await page.waitForURL('**/calendar')
  await expect.poll(() => range.innerText()).toBe(shown)

  // This time the calendar is reached by a link and not by "back", so the chosen month view must
  // not be kept.
  await tabs(page).getByRole('link', { name: 'Bugün' }).click()
  await tabs(page).getByRole('link', { name: 'Takvim' }).click()
  await page.getByRole('heading', { level: 1, name: 'Takvim' }).waitFor()
  await expect.poll(() => month.isChecked()).toBe(false)
})

test('the page is where it was left, after “back” and after a reload', async () => {
  const page = await openOnPhone('/posts')
  const place = () => page.evaluate(() => scrollY)
  // The first ones change their places in the course of the day.
  const last = page.locator('a.post-card').last()
  const openLast = async () => {
    await last.click()
    await page.waitForURL('**/posts/*')
    await page.locator('h1').waitFor()
  }
  await last.scrollIntoViewIfNeeded()
  const left = await place()
  // Were the list too short to scroll, the comparisons below would hold without anything being
  // restored.
  expect(left).toBeGreaterThan(0)

  await step('from another screen', async () => {
    await openLast()
    await expect.poll(place).toBe(0)
    await back(page)
    await expect.poll(place).toBe(left)
  })
  await step('from a reload', async () => {
    await page.reload()
    await expect.poll(place).toBe(left)
  })
  await step('from a screen that was loaded anew, so that the list has to come again', async () => {
    await openLast()
    await page.reload()
    // The hold is set after the reload, so it catches the request that "back" causes. Without the
    // list the page is too short for the old position, and the position must be restored once the
    // list arrives.
    const release = await holdCall(page, 'listPosts')
    await back(page)
    await page.getByRole('heading', { level: 1, name: 'Gönderiler' }).waitFor()
    expect(await place()).toBeLessThan(left)
    release()
    await expect.poll(place).toBe(left)
  })
})

test('“back” finds what was looked for in the settings, and the week’s proposals, however late, as they were ticked', async () => {
  const page = await openOnPhone('/settings')
  const search = page.getByRole('main').getByRole('searchbox')
  await search.fill('ekip')
  await tabs(page).getByRole('link', { name: 'Takvim' }).click()
  const release = await holdCall(page, 'proposeWeekPlan')
  await button(page, 'Taslakları hazırla').click()
  await button(page, 'Hazırlanıyor…').waitFor()
  await tabs(page).getByRole('link', { name: 'Bugün' }).click()
  await page.waitForURL('**/bugun')
  await tabs(page).getByRole('link', { name: 'Takvim' }).click()
  // The calendar was left and opened again while the plan was pending, and it still has to show
  // that it is waiting.
  await button(page, 'Hazırlanıyor…').waitFor()
  release()
  const proposal = page.getByRole('checkbox', { name: /seç$/ }).first()
  await proposal.uncheck()
  const add = page.getByRole('button', { name: /taslağı ekle$/ })
  // Read after the box was unticked, so the label already reflects the smaller choice that "back"
  // must bring back.
  const offered = await add.innerText()
  await tabs(page).getByRole('link', { name: 'Bugün' }).click()
  await page.waitForURL('**/bugun')

  await back(page)
  await page.waitForURL('**/calendar')
  await expect.poll(() => add.innerText()).toBe(offered)
  await expect.poll(() => proposal.isChecked()).toBe(false)
  // The entries are settings, calendar, Today, calendar, Today. The "back" above went from the
  // fifth to the fourth, so three steps further lead to the first.
  await page.evaluate(() => history.go(-3))
  await page.waitForURL('**/settings')
  await expect.poll(() => search.inputValue()).toBe('ekip')
})
