import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { type OnboardingProfile, profileOf } from './onboarding.ts'
import { saveOnboardingProfile } from './operations.ts'

export const onboardingMutation = () =>
  mutationOptions({
    mutationFn: (typed: OnboardingProfile) => saveOnboardingProfile({ data: profileOf(typed) }),
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })
