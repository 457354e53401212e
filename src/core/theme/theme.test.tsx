/*
 * Checks that the boot script and the page's own functions reach the same theme from the same
 * cookie, storage and system scheme, and that toggle and segments stay in step. Cookie and media
 * query are faked for the first, and local storage is emptied after each test.
 */
import { runInNewContext } from 'node:vm'
import { afterEach, expect, test, vi } from 'vitest'
import { press, render } from '#core/testing/render.tsx'
import { applyTheme, readThemePreference } from './preference.ts'
import { THEME_BOOT_SCRIPT } from './theme-boot.ts'
import { ThemeSegmented } from './ThemeSegmented.tsx'
import { ThemeToggle } from './ThemeToggle.tsx'

const root = document.documentElement

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  localStorage.clear()
})

// The cookie's pattern wants a whole name and a whole value, so dw_theme=darker and
// old_dw_theme=light leave the decision to storage. dw_theme=system does match: the stored light
// is ignored and the dark system decides.
test.each([
  ['a=1; dw_theme=dark', 'light', 'light', 'dark'],
  ['dw_theme=system', 'light', 'dark', 'dark'],
  ['dw_theme=darker', 'light', 'dark', 'light'],
  ['old_dw_theme=light', 'dark', 'light', 'dark'],
  ['', '{"odd":1}', 'dark', 'dark'],
  ['', '', 'light', 'light'],
])(
  'cookie "%s", stored "%s", system %s: boot script and page both show %s',
  (cookie, stored, system, shown) => {
    const matchMedia = () => ({ matches: system === 'dark' })
    vi.stubGlobal('matchMedia', matchMedia)
    vi.spyOn(document, 'cookie', 'get').mockReturnValue(cookie)
    localStorage.setItem('pelora-theme', stored)

    const twins = [
      () => runInNewContext(THEME_BOOT_SCRIPT, { document, localStorage, matchMedia }),
      () => applyTheme(readThemePreference()),
    ]
    for (const apply of twins) {
      // Wiped so that the second twin cannot pass on what the first one left.
      root.removeAttribute('data-theme')
      root.removeAttribute('style')
      apply()
      expect([root.dataset.theme, root.style.colorScheme]).toEqual([shown, shown])
    }
  },
)

test('the toggle steps on from what is stored, and the segments follow', async () => {
  const page = await render(
    <>
      <ThemeToggle />
      <ThemeSegmented />
    </>,
  )
  const pressed = () => page.querySelector('[aria-pressed="true"]')?.textContent

  // Chosen in another tab, which this one has not heard of yet.
  localStorage.setItem('pelora-theme', 'light')
  // The label is still that of the last render, but the click reads light and steps to dark.
  await press('Tema: Otomatik')
  expect([pressed(), root.dataset.theme]).toEqual(['Karanlık', 'dark'])
  await press('Tema: Karanlık')
  expect(pressed()).toBe('Otomatik')
  await press('Aydınlık')
  await press('Tema: Aydınlık')
  expect(pressed()).toBe('Karanlık')
})
