import { targetsOf } from '#composer/channels/selection.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { checkTargets, type PostWish } from '#composer/rules/check-targets.ts'
import { useXCounter } from '#composer/rules/x-counter.ts'
import { useLocale } from '#locale/use-locale.ts'

/** The same check that stands before the post is made, while the person types. */
export function useTargetChecks(draft: Draft) {
  const { locale } = useLocale()
  const wish: PostWish = { ...draft, targets: targetsOf(draft).ruleTargets, locale }
  return { wish, checks: checkTargets(wish, useXCounter(wish.targets)) }
}
