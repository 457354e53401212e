import { useSyncExternalStore } from 'react'
import { askNativeBridge, getNativeBridge } from '#core/browser/native-bridge.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isConsentGranted, LEGACY_CONSENT_STORAGE_KEY } from './consent.ts'
import { onConsentChange, readAdConsent } from './read-consent.ts'

/** The answer that the phone app has got by itself. Undefined in a browser, and in an app that does not ask. */
export function appConsent(): boolean | undefined {
  if (typeof getNativeBridge()?.getConsentStatus !== 'function') return undefined
  return isConsentGranted(askNativeBridge((app) => app.getConsentStatus?.()))
}

/** Whether another firm's script may be loaded. In the phone app a no holds, whether said to the app or to the site. */
export function isOutsideAllowed(): boolean {
  const choice = readAdConsent() ?? deviceStorage.read(LEGACY_CONSENT_STORAGE_KEY)
  return choice !== 'denied' && (appConsent() ?? isConsentGranted(choice))
}

export function useIsOutsideAllowed(): boolean {
  return useSyncExternalStore(onConsentChange, isOutsideAllowed, () => false)
}
