import { isConsentGranted } from '#consent/consent.ts'
import { readAdConsent } from '#consent/read-consent.ts'
import { getNativeBridge } from '#core/browser/native-bridge.ts'
import { AD_LIBRARY_URL } from '#core/config/outside-scripts.ts'
import { AD_SCRIPT_ID, AD_SCRIPT_URL } from './ad-config.ts'

/** A plain list until the network's library takes its place. */
interface AdQueue {
  push(request: object): unknown
  loaded?: boolean
  requestNonPersonalizedAds?: 0 | 1
}

declare global {
  interface Window {
    adsbygoogle?: AdQueue
  }
}

const MIN_AD_WIDTH = 120
const FILL_RETRIES = 16
const FILL_RETRY_MS = 500

const scriptsFrom = (address: string) => [...document.scripts].filter(({ src }) => src.startsWith(address))

export function loadAdScript(): void {
  if (!AD_SCRIPT_URL || getNativeBridge() || !isConsentGranted(readAdConsent())) return
  if (document.getElementById(AD_SCRIPT_ID) || scriptsFrom(AD_LIBRARY_URL).length > 0) return
  const script = document.createElement('script')
  Object.assign(script, { id: AD_SCRIPT_ID, async: true, crossOrigin: 'anonymous', src: AD_SCRIPT_URL })
  script.addEventListener('error', () => script.remove())
  document.head.append(script)
}

/** Not by the host alone, which the sandbox's stand-ins share. */
export function removeAdScripts(): void {
  if (!AD_LIBRARY_URL) return
  for (const script of scriptsFrom(new URL('/pagead/', AD_LIBRARY_URL).href)) script.remove()
}

function isAdSlotPushable(unit: HTMLElement): boolean {
  return unit.isConnected && !('adsbygoogleStatus' in unit.dataset) && unit.dataset.peloraPushed !== '1'
}

function pushUnit(unit: HTMLElement): void {
  unit.dataset.peloraPushed = '1'
  try {
    const queue: AdQueue = (window.adsbygoogle ??= [])
    queue.requestNonPersonalizedAds = isConsentGranted(readAdConsent()) ? 0 : 1
    queue.push({})
  } catch {
    // The unit stays empty, and goes.
  }
}

/** Asks for an ad once the unit has its width and the library has come. `signal` calls it off. */
export function fillUnit(unit: HTMLElement, signal: AbortSignal): void {
  function check(retries: number) {
    if (signal.aborted || !isAdSlotPushable(unit)) return
    const isWideEnough = unit.getBoundingClientRect().width >= MIN_AD_WIDTH
    if (isWideEnough && (window.adsbygoogle?.loaded || retries === 0)) pushUnit(unit)
    else if (retries > 0) setTimeout(check, FILL_RETRY_MS, retries - 1)
  }

  if (isAdSlotPushable(unit)) loadAdScript()
  check(FILL_RETRIES)
}
