/*
 * Saves the onboarding answers and passes on what the rest of the shop uses: name and city go to
 * the profile, sector and tone to the shop settings. The raw answers are kept beside them, so they
 * can be read back as given.
 */
import {
  ONBOARDING_CATEGORIES,
  type OnboardingProfile,
  UNNAMED_BUSINESS,
} from '#accounts/onboarding/onboarding.ts'
import { readAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { SERVICE, type ServiceId, type WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { updateProfileSettings, updateShopSettings } from './shop-profile.ts'

/**
 * The same word differs on the two sides: samimi as an answer becomes eglenceli in the settings,
 * and esnaf becomes samimi.
 */
const TONES = { esnaf: 'samimi', samimi: 'eglenceli', kurumsal: 'profesyonel' } as const

const answers = collection<OnboardingProfile>('onboarding-answers')
const openings = collection<number, ServiceId>('onboarding-openings')

export function countOnboardingOpened(): { ok: true } {
  // One counter for the whole service, not per shop.
  openings.put(SERVICE, 'all', (openings.get(SERVICE, 'all') ?? 0) + 1)
  return { ok: true }
}

export const readOnboarding = (workspaceId: WorkspaceId): Partial<OnboardingProfile> =>
  answers.get(workspaceId, 'own') ?? {}

/** A question that was passed over replaces nothing. Store type and feed are only kept. */
export function saveOnboarding(actor: Actor, given: OnboardingProfile): { ok: true } {
  requireRight(actor, 'manage')
  const { workspaceId, userId } = actor
  // The default name is accepted only while the account has none.
  const keepsName = given.businessName === UNNAMED_BUSINESS && readAccount(userId).businessName !== ''
  // Profile, settings and answers change together or not at all.
  transaction(() => {
    updateProfileSettings(actor, {
      businessName: keepsName ? undefined : given.businessName,
      location: given.city.trim() || undefined,
    })
    updateShopSettings(workspaceId, {
      sector: given.category && ONBOARDING_CATEGORIES[given.category].sector,
      tone: given.tone && TONES[given.tone],
    })
    const before = readOnboarding(workspaceId)
    // These defaults step in for undefined alone.
    const { category = before.category, tone = before.tone, storeType = before.storeType } = given
    answers.put(workspaceId, 'own', { ...given, category, tone, storeType })
  })
  return { ok: true }
}
