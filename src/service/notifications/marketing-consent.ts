import type { MarketingConsent } from '#connections/notify/preferences.ts'
import { originOf } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { isSameSecret } from '#service/secrets.ts'
import { asUserId, type UserId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'

type Source = 'settings' | 'notification'

export const OPT_OUT_PATH = '/api/notify/opt-out'

const consents = collection<Required<MarketingConsent> & { source: Source }, UserId>('marketing-consent')

export function readMarketingConsent(userId: UserId): MarketingConsent {
  const consent = consents.get(userId, 'own')
  return consent ? { granted: consent.granted, updatedAt: consent.updatedAt } : { granted: false }
}

/** Saying the same again is no change, and leaves the time of the last one. */
export function setMarketingConsent(userId: UserId, granted: boolean, source: Source): MarketingConsent {
  if (granted !== readMarketingConsent(userId).granted) {
    consents.put(userId, 'own', { granted, source, updatedAt: new Date().toISOString() })
  }
  return readMarketingConsent(userId)
}

const proofOf = (userId: string) => deriveSecret(`campaign opt-out of ${userId}`)

/** It needs no session, so all that it can do is withdraw. */
export const optOutAddress = (userId: UserId, locale: Locale) =>
  `${originOf('pelora')}${OPT_OUT_PATH}/${userId}/${proofOf(userId)}?lang=${locale}`

/** False for an address that was never given out. */
export function optOut(userId: string, proof: string): boolean {
  if (!isSameSecret(proof, proofOf(userId))) return false
  setMarketingConsent(asUserId(userId), false, 'notification')
  return true
}
