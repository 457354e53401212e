/*
 * Drives the frame around the screens (drawer, bell, sidebar, palette, site switcher, tab bar,
 * toasts) in a browser. One journey at the desk and one on a phone run for both sites and with
 * both hands, and within a journey each step starts where the last one left the page, so their
 * order matters. Several of the single tests after them change what the browser offers, such as
 * its viewport, popovers or history. Those that need an init script take a page from `visitor` and
 * register the script before the first load.
 */
import type { Locator, Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import { THEME_COOKIE } from '#core/theme/theme.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { answerCall } from './kit/calls.ts'
import { emptiedTab, sharedTab, step, visit, visitor } from './kit/journey.ts'
import { accountButton, isFocused, tabTo } from './kit/shell.ts'
import { open, PHONE, settled } from './kit/visitor.ts'

/**
 * `site` picks the opener, while `name` and `other` are what the page shows: the row for tarvik
 * looks for Ardena and switches to Pelora. `as const` keeps `site` a literal type, so that it can
 * index the opener tables.
 */
const SITES = [
  { site: 'pelora', name: 'Pelora', entry: 'Takvim', path: '/calendar', other: 'Ardena' },
  { site: 'tarvik', name: 'Ardena', entry: 'Ürünler', path: '/urunler', other: 'Pelora' },
] as const

const AT_REST = { as: 'shop', reducedMotion: 'reduce' } as const
const openAtDesk = {
  pelora: sharedTab(AT_REST),
  tarvik: sharedTab({ ...AT_REST, site: 'tarvik' }),
}
/**
 * On a device set to dark, the `light` that the phone journey expects after pressing the theme
 * button cannot come from following the device.
 */
const IN_THE_DARK = { ...AT_REST, viewport: PHONE, colorScheme: 'dark' } as const
const openOnPhone = {
  pelora: emptiedTab(IN_THE_DARK),
  tarvik: emptiedTab({ ...IN_THE_DARK, site: 'tarvik' }),
}

const HANDS = {
  mouse: (control: Locator) => control.click(),
  async keyboard(control: Locator) {
    // Enter goes to whatever holds the focus, so the walk comes first. Playwright's own
    // `control.press` would focus the control by itself and pass even for one that the keyboard
    // cannot reach.
    await tabTo(control)
    await control.page().keyboard.press('Enter')
  },
}

const arrives = (page: Page, path: string) => page.waitForURL((url) => url.pathname + url.search === path)

/** Escape closes what is open and gives the focus back to what opened it. */
async function escapesTo(opener: Locator, opened: Locator) {
  // Without this wait Escape could be pressed before anything is open, and the wait for `hidden`
  // would then pass at once.
  await opened.waitFor()
  await opener.page().keyboard.press('Escape')
  await opened.waitFor({ state: 'hidden' })
  await expect.poll(() => isFocused(opener), { message: 'the focus is back' }).toBe(true)
}

/** How many elements the browser styles anew for one more in the content; a careless `:has()` makes it all. */
async function restyledByInsertion(page: Page): Promise<number> {
  const browser = page.context().browser()
  await browser?.startTracing(page, { categories: ['devtools.timeline'] })
  // Reading `offsetTop` forces style and layout inside this call, so the work falls between the
  // start and the end of the trace.
  await page.locator('main').evaluate((main) => main.appendChild(document.createElement('p')).offsetTop)
  const trace: { traceEvents: { args?: { elementCount?: number } }[] } = JSON.parse(
    String(await browser?.stopTracing()),
  )
  // Events with no count, or a count of 0, become Infinity and drop out: undefined, 0, 12 and 900
  // give 12. If no event has a count the result is Infinity, which fails the caller's upper limit.
  return Math.min(...trace.traceEvents.map(({ args }) => args?.elementCount || Infinity))
}

describe.each(['mouse', 'keyboard'] as const)('by %s', (hand) => {
  const use = HANDS[hand]
  // For the keyboard the `||` stops before the scan, so these scans run with the mouse alone.
  const isAccessible = async (page: Page) =>
    hand === 'keyboard' || expect(await accessibilityFaults(page)).toEqual([])

  test.each(SITES)('$name at the desk', async ({ site, name, entry, path, other }) => {
    const page = await openAtDesk[site]('/settings')
    const sidebar = page.getByRole('complementary', { name: `${name} menüsü` })
    const bar = page.getByRole('banner')

    await step('the drawer', async () => {
      const drawer = page.getByRole('dialog', { name: 'Ayarlar' })
      await use(accountButton(page))
      await drawer.waitFor()
      await isAccessible(page)
      await escapesTo(accountButton(page), drawer)
    })

    await step('the bell', async () => {
      await use(page.getByTestId('inbox-bell'))
      await page.getByTestId('inbox-item').first().waitFor()
      await isAccessible(page)
      if (hand === 'keyboard') await tabTo(page.getByTestId('inbox-item').first())
      await escapesTo(page.getByTestId('inbox-bell'), page.getByTestId('inbox-pop'))
    })

    await step('the sidebar', async () => {
      await use(sidebar.getByRole('link', { name: entry }))
      await arrives(page, path)
      await bar.getByText(entry).waitFor()
      await page.locator('h1:focus').waitFor()
      await expect.poll(() => sidebar.locator('nav [aria-current=page]').allInnerTexts()).toEqual([entry])
    })

    await step('the palette', async () => {
      const search = bar.getByRole('button', { name: 'Ara veya komut yaz' })
      await use(search)
      await page.getByRole('combobox', { name: 'Komut ara' }).waitFor()
      await isAccessible(page)
      await escapesTo(search, page.getByRole('dialog', { name: 'Komut paleti' }))
      await use(search)
      await page.keyboard.type('hafta')
      // The click needs exactly one option to match, as Playwright refuses an ambiguous locator.
      // Enter needs the hit to be chosen already, without an arrow key.
      await (hand === 'mouse' ? page.getByRole('option').click() : page.keyboard.press('Enter'))
      await arrives(page, '/calendar?planla=1')
      // A new screen begins at its title, also while a menu is open.
      await page.getByRole('heading', { level: 1, name: 'Takvim' }).waitFor()
      expect(await page.getByRole('combobox', { name: 'Komut ara' }).count()).toBe(0)
    })

    // This step has to be last: it leaves the page on the other site, where `sidebar`, bound to
    // the old name, finds nothing.
    await step('on to the other site', async () => {
      const switcher = sidebar.getByRole('button', { name: `Taş Fırın ${name}` })
      await use(switcher)
      await escapesTo(switcher, page.getByRole('menu'))
      await use(switcher)
      await use(page.getByRole('menuitem', { name: other }))
      await page.getByRole('complementary', { name: `${other} menüsü` }).waitFor()
    })
  })

  test.each(SITES)('$name on a phone', async ({ site, entry, path }) => {
    const page = await openOnPhone[site]('/bugun')
    const tabs = page.getByRole('navigation', { name: 'Alt menü' })
    const more = tabs.getByRole('button', { name: 'Diğer' })
    const sheet = page.getByRole('dialog', { name: 'Daha fazla' })

    await use(tabs.getByRole('link', { name: entry }))
    await arrives(page, path)
    await page.locator('h1:focus').waitFor()

    await use(more)
    await sheet.waitFor()
    await expect.poll(() => isFocused(sheet.getByRole('link').first())).toBe(true)
    await isAccessible(page)
    await escapesTo(more, sheet)

    await use(more)
    await use(sheet.getByRole('link', { name: 'Görünüm, dil, bildirim' }))
    const preferences = page.getByRole('dialog', { name: 'Görünüm, dil, bildirim' })
    await preferences.waitFor()
    await isAccessible(page)
    await use(preferences.getByRole('button', { name: 'Kapat' }))
    await page.getByRole('heading', { name: 'Ayarlar', level: 1 }).waitFor()
    await expect.poll(() => more.getAttribute('aria-current')).toBe('page')
    await isAccessible(page)

    await use(page.getByRole('button', { name: 'Tema: otomatik' }))
    await expect.poll(() => page.locator('html').getAttribute('data-theme')).toBe('light')
    // For whoever comes after this in the tab.
    await page.context().clearCookies({ name: THEME_COOKIE })

    await use(accountButton(page))
    await use(page.getByRole('dialog').getByRole('link', { name: 'Hesap bilgileri' }))
    await arrives(page, '/account')

    await use(tabs.getByRole('link', { name: 'Paylaş' }))
    await arrives(page, '/create')
  })
})

test('shortcuts work on the page and leave typing alone', async () => {
  const page = await visit('/settings', { as: 'shop', locale: 'en' })
  const field = page.getByRole('combobox', { name: 'Search commands' })
  await accountButton(page).waitFor()

  // At once, whether the palette's code has come or not.
  await page.keyboard.press('Control+k')
  // `n` is itself a shortcut, used further down to reach `/create`. Typed right after Control+k,
  // both letters have to end up in the palette, even if its field is not there yet.
  await page.keyboard.type('nn')
  await page.getByText('No results').waitFor()
  await page.keyboard.press('Enter')
  await page.keyboard.press('Control+k')
  await field.waitFor({ state: 'hidden' })
  await page.keyboard.press('Shift+N')
  expect(new URL(page.url()).pathname).toBe('/settings')

  await page.keyboard.press('n')
  await arrives(page, '/create')

  await page.keyboard.press('Meta+k')
  await expect.poll(() => field.inputValue()).toBe('')
  // From the first entry, a list that wraps goes to the last, the first, the second; one that
  // stops at its top would end on the third. So what Enter opens depends on this as well as on the
  // order of the commands.
  for (const key of ['ArrowUp', 'ArrowDown', 'ArrowDown', 'Enter']) await page.keyboard.press(key)
  await arrives(page, '/bugun')
})

test('the shell stays as it is while screens change, slow ones too', async () => {
  const page = await visitor({ as: 'shop', viewport: { width: 1024, height: 420 } })
  await answerCall(page, 'getShellSummary', { unreadMessages: 100, pendingApprovals: 0 })
  await open(page, '/bugun')
  // 100 is shown as `99+`, while 0 adds nothing: `exact` below fails if Bugün carries a count in
  // its name.
  await page.getByRole('link', { name: 'Mesajlar 99+ yeni' }).waitFor()
  await page.getByRole('link', { name: 'Bugün', exact: true }).waitFor()

  // A gate for the settings screen's code: the handler holds a request until `code.resolve()`, so
  // the screen is slow for as long as the test wants. It must be in place before the click.
  const code = Promise.withResolvers<void>()
  await page.route('**/assets/settings.route-*.js', (route) => code.promise.then(() => route.continue()))
  const entry = page.getByRole('link', { name: 'Ayarlar' })
  await entry.click()
  // Measured after the click, since clicking scrolls the entry into view, and before the new
  // screen comes. A navigation built anew would start at its top and give another `y`.
  const place = await entry.boundingBox()
  await page.getByRole('status', { name: 'Yükleniyor' }).waitFor()
  code.resolve()
  await page.getByRole('heading', { name: 'Ayarlar' }).and(page.locator(':focus')).waitFor()
  await page.getByRole('status', { name: 'Yükleniyor' }).waitFor({ state: 'detached' })
  expect(await entry.boundingBox(), 'the navigation is still scrolled').toEqual(place)
})

test('a menu that Tab has left does not cover the next control', async () => {
  const page = await openAtDesk.pelora('/bugun')
  const next = page.getByRole('link', { name: 'Yeni gönderi' }).first()
  await page.getByRole('button', { name: 'Taş Fırın Pelora' }).click()
  await page.getByRole('menu').waitFor()
  await tabTo(next)
  await page.getByRole('menu').waitFor({ state: 'hidden' })
  // Escape gives the focus back to the opener, but here the reader has moved on: closing the menu
  // must not pull the focus off the link.
  expect(await isFocused(next)).toBe(true)
})

test('a toast can be undone from the next screen', async () => {
  const page = await openOnPhone.pelora('/ui')
  const tabs = page.getByRole('navigation', { name: 'Alt menü' })
  await tabs.waitFor()
  // The toast's six seconds must not run out on a slow machine.
  await page.evaluate(`{
    const wait = setTimeout
    setTimeout = (run, ms) => wait(run, ms === 6000 ? 600_000 : ms)
  }`)

  // A timer already running would keep its six seconds, so the toast is called up only after
  // `setTimeout` has been replaced.
  await page.getByRole('button', { name: 'Düz', exact: true }).click()
  await tabs.getByRole('link', { name: 'Takvim' }).click()
  await page.getByRole('button', { name: 'Düz', exact: true }).waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'Geri al', exact: true }).click()
  await page.getByText('Geri alındı.').waitFor()
})

test('a change inside a screen leaves the styles of the rest alone', async () => {
  const page = await openAtDesk.pelora('/settings')
  await accountButton(page).waitFor()
  await settled(page)
  expect(await restyledByInsertion(page)).toBeLessThan(50)
})

test('the tab bar makes room for the on-screen keyboard, and the More sheet is for phones only', async () => {
  const page = await openOnPhone.pelora('/settings')
  const tabs = page.getByRole('navigation', { name: 'Alt menü' })
  // Plays a keyboard that covers so many pixels. The own property hides the browser's getter,
  // `configurable` lets the next call set it again, and the event is sent by hand because changing
  // the property sends none.
  const cover = (pixels: number) =>
    page.evaluate((covered) => {
      Object.defineProperty(visualViewport, 'height', { value: innerHeight - covered, configurable: true })
      visualViewport?.dispatchEvent(new Event('resize'))
    }, pixels)

  await tabs.waitFor()
  // The edge is tested from both sides: 81 covered pixels hide the bar and 80 leave it.
  await cover(81)
  await tabs.waitFor({ state: 'hidden' })
  await cover(80)
  await tabs.waitFor()

  // Android's keyboard makes the window lower, for as long as somebody types.
  const { width, height } = PHONE
  // The height set by `cover(80)` stays fixed from here on. With the window 300 lower,
  // `innerHeight` minus that height is -220, so the visual viewport no longer tells of a keyboard,
  // and the window's size and the focus have to. Without a focused field the bar stays.
  await page.setViewportSize({ width, height: height - 300 })
  await tabs.waitFor()
  await page.setViewportSize({ width, height })
  await page.getByRole('searchbox').first().focus()
  await page.setViewportSize({ width, height: height - 300 })
  await tabs.waitFor({ state: 'hidden' })
  // Turned and back, with the keyboard open all the while.
  await page.setViewportSize({ width: 640, height: 200 })
  // 640 by 200 is lower still, but the width has changed too, so this counts as turning the phone
  // and the bar shows. Back at the old width it must hide again.
  await tabs.waitFor()
  await page.setViewportSize({ width, height: height - 300 })
  await tabs.waitFor({ state: 'hidden' })
  await page.setViewportSize({ width, height })
  await tabs.getByRole('button').click()
  await page.getByRole('dialog').waitFor()
  await page.setViewportSize({ width: 844, height: 390 })
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
})

test('without the browser’s popovers the shell stands, and bell and switcher open and close', async () => {
  const page = await visitor({ as: 'shop' })
  await page.addInitScript(() => {
    for (const name of ['popover', 'showPopover', 'hidePopover', 'togglePopover'])
      Reflect.deleteProperty(HTMLElement.prototype, name)
    // The attribute means nothing there either.
    new MutationObserver(() =>
      document.querySelectorAll('[popover]').forEach((element) => element.removeAttribute('popover')),
    ).observe(document, { childList: true, subtree: true })
  })
  await open(page, '/settings')
  const bell = page.getByTestId('inbox-bell')
  const panel = page.getByTestId('inbox-pop')

  await bell.click()
  await tabTo(page.getByTestId('inbox-item').first())
  await escapesTo(bell, panel)

  await bell.click()
  await panel.waitFor()
  // The browser closes an open `auto` popover when another one opens. Here that falls to the
  // shell, so the switcher has to close the panel.
  await page.getByRole('button', { name: 'Taş Fırın Pelora' }).click()
  await panel.waitFor({ state: 'hidden' })
  await page.getByRole('menuitem', { name: 'Pelora' }).click()
  await arrives(page, '/bugun')
  await bell.waitFor()
})

test('a crash of the shell is reported', async () => {
  const page = await visitor({ as: 'shop', allowErrors: true })
  await page.addInitScript(() => {
    // The tab bar reads it, to make room for the keyboard.
    Object.defineProperty(window, 'visualViewport', {
      get() {
        throw new Error('The shell broke')
      },
    })
  })
  // Listening starts before the page loads; after `goto` the report might already have gone by.
  const report = page.waitForRequest('**/api/errors')
  await page.goto('/settings')
  await page.getByText('Bir sorunla karşılaştık').waitFor()
  expect((await report).postDataJSON()).toMatchObject({ message: 'The shell broke' })
})

test.each(['nid=gone', 'from=tarvik'])(
  'a scrolled page stays put when %s leaves the address',
  async (value) => {
    const page = await visitor({ as: 'shop', viewport: PHONE, reducedMotion: 'reduce' })
    await page.addInitScript(() => {
      // The reader is far down by the time the address is tidied.
      const { replaceState } = Object.getOwnPropertyDescriptors(History.prototype)
      History.prototype.replaceState = function (state, unused, address) {
        // Picks out the tidying call: `location.search` still holds `?nid=gone`, since the
        // original has not run yet, and the new address `/sss` has no query. `String` is there
        // because an address may also be a URL object.
        if (address && location.search && !String(address).includes('?'))
          scrollTo({ top: 400, behavior: 'instant' })
        replaceState.value?.call(this, state, unused, address)
      }
    })
    await answerCall(page, 'markNotificationsRead', { ok: true })
    await open(page, `/sss?${value}`)
    await arrives(page, '/sss')
    await settled(page)
    await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThan(300)
  },
)
