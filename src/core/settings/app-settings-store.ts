import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { type AppSettings, defaultAppSettings } from './app-settings.ts'

/** The last record that was loaded in this page; the defaults until then. */
export const appSettingsStore = createPageStore(defaultAppSettings())

export function useAppSettings(): AppSettings {
  return usePageStore(appSettingsStore)
}
