import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { type AppSettings, defaultAppSettings } from './app-settings.ts'

/** The last record that was loaded in this page; the defaults until then. */
export const appSettingsStore = createPageStore(defaultAppSettings())

/** True once the first load has answered or failed, for whoever must not act on the defaults before. */
export const appSettingsAskedStore = createPageStore(false)

export function useAppSettings(): AppSettings {
  return usePageStore(appSettingsStore)
}

export function useAdGraceMs(): number {
  return useAppSettings().adGraceMinutes * 60_000
}
