/*
 * Renders the provider inside a small in-memory router and reads the outcome from one button: the
 * page's language, the chrome's language and a translated label. `open` sets up a visit from
 * address, host, cookie, storage and device languages, and the site texts come from a mock.
 */
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { act } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { markPageUsable } from '#core/browser/page-usable.ts'
import { render } from '#core/testing/render.tsx'
import { useSiteLang } from '#site/chrome/site-lang.ts'
import { LocaleProvider } from './LocaleProvider.tsx'
import { useDictionary } from './use-dictionary.ts'
import { useLocale } from './use-locale.ts'

markPageUsable()

/**
 * `vi.mock` is lifted above the imports, so the mock that its factory hands out has to be hoisted
 * too.
 */
const getSiteTexts = vi.hoisted(() => vi.fn())
vi.mock('./site-texts/operations.ts', () => ({ getSiteTexts }))

beforeEach(() => {
  getSiteTexts.mockReset()
  localStorage.clear()
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

function Screen() {
  const { locale, setLocale } = useLocale()
  const t = useDictionary()
  return (
    <button data-page={locale} data-chrome={useSiteLang()} onClick={() => setLocale('tr')}>
      {t('nav.settings')}
    </button>
  )
}

interface Visit {
  address?: string
  host?: string
  cookie?: string
  stored?: Record<string, string>
  device?: string[]
}

async function open({
  address = '/bugun',
  host = 'pelora.example',
  cookie = '',
  stored = {},
  device = ['tr'],
}: Visit) {
  // The address, cookie, languages and storage have to be in place before the render, because the
  // provider reads them as it starts.
  vi.stubGlobal('location', new URL(address, `https://${host}`))
  vi.spyOn(document, 'cookie', 'get').mockReturnValue(cookie)
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue(device)
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value)

  const rootRoute = createRootRoute({
    component: () => (
      <LocaleProvider>
        <Screen />
      </LocaleProvider>
    ),
  })
  // `/nowhere` is left out, so that its row below covers an address without a route.
  const screens = ['/', '/bugun', '/faq'].map((path) =>
    createRoute({ getParentRoute: () => rootRoute, path }),
  )
  const history = createMemoryHistory({ initialEntries: [address] })
  const router = createRouter({ routeTree: rootRoute.addChildren(screens), history })
  await router.load()

  const container = await render(<RouterProvider router={router} />)
  // Messages and other code arrive by dynamic import; waiting for them lets the tests read the
  // final label.
  await act(() => vi.dynamicImportSettled())
  return container.querySelector('button')!
}

// The query goes before the cookie, the cookie before storage, and storage before the device. A
// value that is no known language is passed over: `lang=de` falls to the cookie's `en`, although
// storage says `tr`. Among the device's languages Turkish wins even behind `en-US`. `/faq` stays
// English against query and cookie, and `/` stays Turkish against the cookie but follows
// `?lang=en`.
test.each<[Visit, string]>([
  [{ address: '/bugun?lang=tr', cookie: 'dovrel_lang=en' }, 'tr'],
  [{ address: '/bugun?lang=de', cookie: 'dovrel_lang=en', stored: { 'pelora-locale': 'tr' } }, 'en'],
  [{ cookie: 'dovrel_lang=de', stored: { 'pelora-locale': 'en' } }, 'en'],
  [{ stored: { 'pelora-locale': '{"a":1}' }, device: ['de', 'en'] }, 'en'],
  [{ device: ['en-US', 'TR-tr'] }, 'tr'],
  [{ address: '/faq/?lang=tr', cookie: 'dovrel_lang=tr' }, 'en'],
  [{ address: '/', cookie: 'dovrel_lang=en' }, 'tr'],
  [{ address: '/?lang=en' }, 'en'],
  [{ address: '/nowhere', cookie: 'dovrel_lang=en' }, 'en'],
])('%j is in %s', async (visit, locale) => {
  expect((await open(visit)).dataset.page).toBe(locale)
})

test('of what decides the language at first, only the query is remembered', async () => {
  await open({ cookie: 'dovrel_lang=en' })
  // Has to be checked before the second visit, which does write the key.
  expect(localStorage.getItem('pelora-locale')).toBeNull()
  await open({ address: '/bugun?lang=en' })
  expect(localStorage.getItem('pelora-locale')).toBe('en')
})

test('a choice changes screen and chrome, and is kept', async () => {
  const screen = await open({ device: ['en'] })
  const writeCookie = vi.spyOn(document, 'cookie', 'set')
  // An event with an unknown language must leave the label as it was.
  act(() => void window.dispatchEvent(new CustomEvent('dovrelworks_lang_change', { detail: 'de' })))
  expect(screen.textContent).toBe('Settings')

  act(() => screen.click())
  expect([screen.textContent, screen.dataset.chrome]).toEqual(['Ayarlar', 'tr'])
  expect(['pelora-locale', 'dovrelworks_lang'].map((key) => localStorage.getItem(key))).toEqual(['tr', 'tr'])
  // Only each cookie's name and value are compared; the attributes after the first semicolon are
  // cut off.
  expect(writeCookie.mock.calls.map(([cookie]) => cookie.split(';')[0])).toEqual([
    'googtrans=',
    'dovrel_lang=tr',
    'dovrelworks_lang=tr',
  ])
})

test('where the address fixes the language, only the chrome follows a choice', async () => {
  const screen = await open({ address: '/faq' })
  act(() => screen.click())
  expect([screen.dataset.page, screen.dataset.chrome]).toEqual(['en', 'tr'])
})

/**
 * `Eski` differs from the built-in `Ayarlar`, so the label shows which source it came from.
 */
const CACHED = { 'pelora-site-texts': JSON.stringify({ tr: { 'msg.nav.settings': 'Eski' }, en: {} }) }

// A usable answer replaces the cached texts, and a blank or non-text entry in it falls back to the
// built-in label, not to the cached one. A list or nothing at all is no answer, so the cache
// stays.
test.each([
  [{ tr: { 'msg.nav.settings': 'Yeni' } }, 'Yeni'],
  [{ tr: { 'msg.nav.settings': '  ' }, en: { 'msg.nav.settings': 'New' } }, 'Ayarlar'],
  [{ tr: { 'msg.nav.settings': { deep: 1 } }, tokens: 'none' }, 'Ayarlar'],
  [['a list'], 'Eski'],
  [undefined, 'Eski'],
])('after the site texts %j a label reads %s', async (answer, label) => {
  getSiteTexts.mockResolvedValue(answer)
  expect((await open({ stored: CACHED })).textContent).toBe(label)

  // Storage is not cleared between the two visits, so the second one shows what the first left in
  // the cache.
  getSiteTexts.mockRejectedValue(new TypeError('Failed to fetch'))
  expect((await open({})).textContent, 'on the next page, without a network').toBe(label)
})

test("the shop desk's landing asks for the site texts once, after the first input", async () => {
  await open({ address: '/', host: 'ardena.localhost' })
  expect(getSiteTexts).not.toHaveBeenCalled()
  // Two inputs of different kinds, to show that the second does not ask again.
  for (const input of ['scroll', 'keydown']) window.dispatchEvent(new Event(input))
  await act(() => vi.dynamicImportSettled())
  expect(getSiteTexts).toHaveBeenCalledOnce()
})
