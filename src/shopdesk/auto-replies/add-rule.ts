import { mutationOptions } from '@tanstack/react-query'
import { resendIfLost, retryIfLost } from '#core/data/lost-answer.ts'
import type { Outcome } from '#core/operations/answers.ts'
import { type EarlierAnswer, findEarlierAnswer, inPlaceOf } from './earlier-answer.ts'
import type { KeywordRule, KeywordRuleInput } from './keyword-rule.ts'
import { listKeywordRules, saveKeywordRule } from './operations.ts'

interface AddedRule {
  rule: KeywordRuleInput
  /** What the shop was asked about, and whether the new reply takes its place. */
  asked?: { earlier: KeywordRule; isReplaced: boolean }
}

/** Where an earlier rule seems to answer the same, it saves nothing and gets that back, to be asked about. */
export const addRuleMutation = () =>
  mutationOptions({
    scope: { id: 'keyword-rules' },
    meta: { changes: ['autoReplies'] },
    async mutationFn({ rule, asked }: AddedRule): Promise<Outcome | EarlierAnswer> {
      const found = findEarlierAnswer(rule, (await listKeywordRules()).rules)
      // Somebody may have changed or deleted it since the question.
      const isAsShown =
        found?.earlier.id === asked?.earlier.id && found?.earlier.reply === asked?.earlier.reply
      if (found && !isAsShown) return found
      const data = found && asked?.isReplaced ? inPlaceOf(found.earlier, rule) : rule
      return resendIfLost(() => saveKeywordRule({ data }))
    },
    retry: retryIfLost,
  })
