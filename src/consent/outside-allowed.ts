import { useSyncExternalStore } from 'react'
import { askNativeBridge, getNativeBridge } from '#core/browser/native-bridge.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isConsentGranted, LEGACY_CONSENT_STORAGE_KEY } from './consent.ts'
import { onConsentChange, readAdConsent } from './read-consent.ts'

/** Whether another firm's script may be loaded. The phone app asks for consent by itself, and its word holds. */
export function isOutsideAllowed(): boolean {
  return isConsentGranted(
    typeof getNativeBridge()?.getConsentStatus === 'function'
      ? askNativeBridge((app) => app.getConsentStatus?.())
      : (readAdConsent() ?? deviceStorage.read(LEGACY_CONSENT_STORAGE_KEY)),
  )
}

export function useIsOutsideAllowed(): boolean {
  return useSyncExternalStore(onConsentChange, isOutsideAllowed, () => false)
}
