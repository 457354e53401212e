/*
 * Reads, stores and applies the choice between light, dark and system. The choice lives in a
 * cookie and in the device's storage, without a copy in memory, so whoever needs it reads it there
 * again. Choosing stores first and paints the page second, and the event sent in between tells
 * subscribed components to read.
 */
import { useSyncExternalStore } from 'react'
import { readCookies, writeFamilyCookie } from '#core/browser/cookie.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import {
  DARK_SCHEME_QUERY,
  THEME_CHANGE_EVENT,
  THEME_COLORS,
  THEME_COOKIE,
  THEME_COOKIE_PATTERN,
  THEME_STORAGE_KEY,
  type ThemePreference,
} from './theme.ts'

/** The cookie wins: it may have been set on another site of the family. */
export function readThemePreference(): ThemePreference {
  // A cookie that says system wins as well: light in storage is then passed over.
  const stored = THEME_COOKIE_PATTERN.exec(readCookies())?.[1] ?? deviceStorage.read(THEME_STORAGE_KEY)
  // Null and unknown words count as system.
  return stored === 'light' || stored === 'dark' ? stored : 'system'
}

function storeThemePreference(preference: ThemePreference): void {
  deviceStorage.write(THEME_STORAGE_KEY, preference)
  writeFamilyCookie(THEME_COOKIE, preference)
  // Comes after both writes, because listeners read the preference as soon as they hear it.
  window.dispatchEvent(new Event(THEME_CHANGE_EVENT))
}

export function applyTheme(preference: ThemePreference): void {
  const dark = preference === 'dark' || (preference !== 'light' && matchMedia(DARK_SCHEME_QUERY).matches)
  const theme = dark ? 'dark' : 'light'
  const root = document.documentElement
  root.dataset.theme = theme
  root.style.colorScheme = theme
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', THEME_COLORS[theme])
}

export function chooseTheme(preference: ThemePreference): void {
  storeThemePreference(preference)
  applyTheme(preference)
}

/** Keeps the page in step with the system, other tabs and the family's other sites. Returns how to stop. */
export function followTheme(): () => void {
  // Starting from the stored choice at each event keeps an explicit light or dark when the
  // system's scheme changes.
  const apply = () => applyTheme(readThemePreference())
  const scheme = matchMedia(DARK_SCHEME_QUERY)
  apply()
  scheme.addEventListener('change', apply)
  document.addEventListener('visibilitychange', apply)
  window.addEventListener('focus', apply)
  return () => {
    scheme.removeEventListener('change', apply)
    document.removeEventListener('visibilitychange', apply)
    window.removeEventListener('focus', apply)
  }
}

function subscribe(listener: () => void): () => void {
  window.addEventListener(THEME_CHANGE_EVENT, listener)
  window.addEventListener('focus', listener)
  return () => {
    window.removeEventListener(THEME_CHANGE_EVENT, listener)
    window.removeEventListener('focus', listener)
  }
}

export function useThemePreference(): ThemePreference {
  // Rendering on the server and hydration both use system, as neither cookie nor storage is read
  // there.
  return useSyncExternalStore(subscribe, readThemePreference, () => 'system')
}
