import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { tellOutcome } from '#core/errors/tell-outcome.ts'
import type { KeywordRuleInput } from './keyword-rule.ts'
import { saveRuleMutation } from './queries.ts'

/** For the form and the switches, whose saves go in turn. */
export const useSaveRule = (onSaved?: (rule: KeywordRuleInput) => void) =>
  useChange(saveRuleMutation(), {
    onDone(outcome, rule) {
      tellOutcome(outcome)
      if (outcome.ok) onSaved?.(rule)
    },
    title: SAVE_FAILED.tr,
  })
