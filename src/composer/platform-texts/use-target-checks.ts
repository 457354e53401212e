import { draftTargets } from '#composer/channels/selection.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { instagramFormatOf } from '#composer/draft/frame.ts'
import { useLocale } from '#locale/use-locale.ts'
import { checkTargets, type PostWish } from '#platforms/rules/check-targets.ts'
import { useXCounter } from '#platforms/rules/x-counter.ts'

/** The same check that stands before the post is made, while the person types. */
export function useTargetChecks(draft: Draft) {
  const { locale } = useLocale()
  const { ruleTargets: targets } = draftTargets(draft)
  const wish: PostWish = { ...draft, targets, isStory: instagramFormatOf(draft) === 'story', locale }
  return { wish, checks: checkTargets(wish, useXCounter(wish.targets)) }
}
