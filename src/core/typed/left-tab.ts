/**
 * A phone that needs its memory ends the whole browser while a call or the camera is in front, and the tab's storage
 * with it. So a page that goes out of sight leaves a copy of what is typed in it, which it finds when it is back.
 */
import { isPhoneApp } from '#core/browser/native-bridge.ts'
import { wasTabStorageEmpty } from '#core/browser/new-tab.ts'
import { deviceStorage, tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { lastUserId } from '#core/session/session.ts'
import { SHOP_PREFIX } from '#core/session/shop-of-page.ts'

export const TYPED_PREFIX = 'pelora-typed-'
const LEFT_KEY = 'pelora-left-tab'
const LEFT_FOR_MS = 3 * 24 * 60 * 60 * 1000

/** The phone app, and the site as it stands on a home screen. */
const hasOneTab = () => isPhoneApp() || matchMedia('(display-mode: standalone)').matches

/** A new tab navigates to its page, a restored one reloads it. Where there is but one, it is always opened anew. */
function isTabRestored(): boolean {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return wasTabStorageEmpty && (hasOneTab() || (load !== undefined && load.type !== 'navigate'))
}

function leaveCopy(): void {
  // With the shop for which it was typed.
  const typed = tabStorage
    .entries()
    .filter(([key]) => key.startsWith(TYPED_PREFIX) || key.startsWith(SHOP_PREFIX))
  // Whoever has signed out leaves nothing behind.
  const isLeft = document.visibilityState === 'hidden' && typed.length > 0 && lastUserId()
  if (isLeft)
    deviceStorage.write(LEFT_KEY, JSON.stringify({ at: Date.now(), typed: Object.fromEntries(typed) }))
  else deviceStorage.remove(LEFT_KEY)
}

export function takeUpLeftTab(): void {
  if (typeof document === 'undefined') return
  const left = deviceStorage.readJson(LEFT_KEY)
  if (
    isTabRestored() &&
    isRecord(left) &&
    isRecord(left.typed) &&
    Number(left.at) > Date.now() - LEFT_FOR_MS
  ) {
    for (const [key, text] of Object.entries(left.typed)) tabStorage.write(key, String(text))
  }
  deviceStorage.remove(LEFT_KEY)
  document.addEventListener('visibilitychange', leaveCopy)
}
