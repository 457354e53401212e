import { useQuery } from '@tanstack/react-query'
import { profileQuery } from '#business/queries.ts'
import { useUser } from '#core/session/session.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { onboardingAnswersQuery } from '#planning/chat/queries.ts'
import { toldBefore } from './queries.ts'

/** The answers over what the shop has told already. A visitor who is not signed in has told nothing. */
export function useOnboardingForm() {
  const enabled = useUser() !== null
  const profile = useQuery({ ...profileQuery(), enabled })
  const answers = useQuery({ ...onboardingAnswersQuery(), enabled })
  const isLoaded = !profile.isLoading && !answers.isLoading
  const form = useEdits('onboarding-answers', toldBefore(profile.data, answers.data), isLoaded)
  return { form, isLoaded }
}
