/*
 * Joins what is already stored about the shop with the saving of new answers. toldBefore merges
 * the profile and the earlier chat answers into one OnboardingProfile, which serves both as the
 * starting values of the form and as the fresh state that the mutation reads.
 */
import { mutationOptions } from '@tanstack/react-query'
import type { ProfileRead } from '#business/business-profile.ts'
import { getProfile } from '#business/operations.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import type { OnboardingAnswers } from '#planning/chat/chat.ts'
import { getOnboardingAnswers } from '#planning/chat/operations.ts'
import { categoryOfSector, type OnboardingProfile, profileOf } from './onboarding.ts'
import { saveOnboardingProfile } from './operations.ts'

/** What the shop has told already, here or elsewhere. */
export function toldBefore(read?: ProfileRead, told?: OnboardingAnswers): OnboardingProfile {
  // Either source may still be undefined, and each field then falls back by itself: texts to '',
  // choices to undefined.
  const { sector, tone, storeType, xmlFeedUrl = '' } = told?.answers ?? {}
  return {
    businessName: read?.profile.businessName ?? '',
    city: read?.profile.location ?? '',
    category: categoryOfSector(sector),
    tone,
    storeType,
    xmlFeedUrl,
  }
}

/**
 * Promise.all keeps the order of its calls, which must match the parameters of toldBefore. If one
 * read fails, the whole read fails.
 */
const readTold = async () => toldBefore(...(await Promise.all([getProfile(), getOnboardingAnswers()])))

export const onboardingMutation = () =>
  mutationOptions({
    mutationFn: overFresh(readTold, (answers) => saveOnboardingProfile({ data: profileOf(answers) })),
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })
