import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { AutoRulesInput } from './auto-rules.ts'
import type { KeywordRule, KeywordRuleInput } from './keyword-rule.ts'
import {
  deleteKeywordRule,
  getInboxAutoRules,
  listKeywordRules,
  saveInboxAutoRules,
  saveKeywordRule,
} from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    autoReplies: true
  }
}

/** Replies go out, and teammates turn switches, while a page stands open. */
const POLL_MS = 30_000

export const keywordRulesQuery = () =>
  queryOptions({
    queryKey: ['keyword-rules'],
    meta: { shows: ['autoReplies'] },
    queryFn: () => listKeywordRules(),
    refetchInterval: POLL_MS,
  })

export const autoRulesQuery = () =>
  queryOptions({
    queryKey: ['inbox-rules'],
    meta: { shows: ['autoReplies', 'ownKeys'] },
    queryFn: () => getInboxAutoRules(),
    refetchInterval: POLL_MS,
  })

export const saveRuleMutation = () =>
  mutationOptions({
    scope: { id: 'keyword-rules' },
    meta: { changes: ['autoReplies'] },
    mutationFn: (data: KeywordRuleInput) => saveKeywordRule({ data }),
    retry: retryIfLost,
  })

export const deleteRuleMutation = () =>
  mutationOptions({
    scope: { id: 'keyword-rules' },
    meta: { changes: ['autoReplies'] },
    mutationFn: ({ id }: KeywordRule) => deleteKeywordRule({ data: { id } }),
    retry: retryIfLost,
  })

export const saveAutoRulesMutation = () =>
  mutationOptions({
    meta: { changes: ['autoReplies'] },
    mutationFn: (data: AutoRulesInput) => saveInboxAutoRules({ data }),
    retry: retryIfLost,
  })
