import { askNativeBridge } from '#core/browser/native-bridge.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import type { AdRule } from '#core/settings/app-settings.ts'
import { toDateTimeLocalValue } from '#locale/dates.ts'

// Full-screen ads are the phone app's own. The page only says when one is due.

const AD_PACE_STORAGE_KEY = 'pelora-ad-pace'
const AD_SLOT_STORAGE_KEY = 'pelora-ad-slot'
const ANSWER_PATIENCE_MS = 20_000

/** Page views since the last interstitial, and when that was or the count began. */
interface AdPace {
  pages: number
  at: number
}

export function readAdPace(now: number): AdPace {
  const stored = deviceStorage.readJson(AD_PACE_STORAGE_KEY)
  const { pages, at } = isRecord(stored) ? stored : {}
  return typeof pages === 'number' && typeof at === 'number' ? { pages, at } : { pages: 0, at: now }
}

export function storeAdPace(pace: AdPace): void {
  deviceStorage.write(AD_PACE_STORAGE_KEY, JSON.stringify(pace))
}

export function isInterstitialDue(rule: Partial<AdRule>, { pages, at }: AdPace, now: number): boolean {
  const { everyPages = 0, everyMinutes = 0 } = rule
  return (everyPages > 0 && pages >= everyPages) || (everyMinutes > 0 && now - at >= everyMinutes * 60_000)
}

/** True when the app says that it showed an ad; false when it cannot, throws or never answers. */
export function showInterstitial(): Promise<boolean> {
  return new Promise((resolve) => {
    const patience = setTimeout(resolve, ANSWER_PATIENCE_MS, false)
    function settle(shown: unknown) {
      clearTimeout(patience)
      resolve(Boolean(shown))
    }
    const isAsked = askNativeBridge((app) => {
      if (!app.showInterstitial) return false
      window.__peloraInterstitial = settle
      app.showInterstitial()
      return true
    })
    if (!isAsked) settle(false)
  })
}

/** One name for two hours of Turkey time: 13:45 on 5 March 2024 is `2024-03-05T12`. */
function adSlotBucket(now: number): string {
  const [day, hour] = toDateTimeLocalValue(now).split(/[T:]/)
  return `${day}T${String(Number(hour) - (Number(hour) % 2)).padStart(2, '0')}`
}

/**
 * After publishing, at most once in two hours, and only on that post's page: whoever has gone on is busy with something
 * else. Nobody waits for the app's answer.
 */
export function offerShareInterstitial(postId: string, seesAds: boolean, now = Date.now()): void {
  const slot = adSlotBucket(now)
  const isHere = location.pathname === `/posts/${encodeURIComponent(postId)}`
  if (!seesAds || !isHere || deviceStorage.read(AD_SLOT_STORAGE_KEY) === slot) return
  deviceStorage.write(AD_SLOT_STORAGE_KEY, slot)
  void showInterstitial()
}
