import { type OnboardingProfile, UNNAMED_BUSINESS } from '#accounts/onboarding/onboarding.ts'
import { readAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { updateProfileSettings, updateShopSettings } from './shop-profile.ts'

const SECTORS = { butik: 'fashion', firin_kafe: 'food', eticaret: 'retail', hizmet: 'service' } as const
const TONES = { esnaf: 'samimi', samimi: 'eglenceli', kurumsal: 'profesyonel' } as const

const answers = collection<OnboardingProfile>('onboarding-answers')
const openings = collection<number, ServiceId>('onboarding-openings')

export function countOnboardingOpened(): { ok: true } {
  openings.put(SERVICE, 'all', (openings.get(SERVICE, 'all') ?? 0) + 1)
  return { ok: true }
}

/** A field that was left empty replaces nothing. Store type and feed are only kept. */
export function saveOnboarding(actor: Actor, given: OnboardingProfile): { ok: true } {
  requireRight(actor, 'manage')
  const { workspaceId, userId } = actor
  const keepsName = given.businessName === UNNAMED_BUSINESS && readAccount(userId).businessName !== ''
  transaction(() => {
    updateProfileSettings(actor, {
      businessName: keepsName ? undefined : given.businessName,
      location: given.city.trim() || undefined,
    })
    updateShopSettings(workspaceId, { sector: SECTORS[given.category], tone: TONES[given.tone] })
    answers.put(workspaceId, 'own', given)
  })
  return { ok: true }
}
