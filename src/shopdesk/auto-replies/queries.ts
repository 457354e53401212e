import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { AutoRulesInput } from './auto-rules.ts'
import type { KeywordRuleInput } from './keyword-rule.ts'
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

export const keywordRulesQuery = () =>
  queryOptions({
    queryKey: ['keyword-rules'],
    meta: { shows: ['autoReplies'] },
    queryFn: () => listKeywordRules(),
  })

export const autoRulesQuery = () =>
  queryOptions({
    queryKey: ['inbox-rules'],
    meta: { shows: ['autoReplies'] },
    queryFn: () => getInboxAutoRules(),
  })

export const saveRuleMutation = () =>
  mutationOptions({
    scope: { id: 'keyword-rules' },
    meta: { changes: ['autoReplies'] },
    mutationFn: (data: KeywordRuleInput) => saveKeywordRule({ data }),
  })

export const deleteRuleMutation = () =>
  mutationOptions({
    scope: { id: 'keyword-rules' },
    meta: { changes: ['autoReplies'] },
    mutationFn: ({ id }: { id: string }) => deleteKeywordRule({ data: { id } }),
  })

export const saveAutoRulesMutation = () =>
  mutationOptions({
    meta: { changes: ['autoReplies'] },
    mutationFn: (data: AutoRulesInput) => saveInboxAutoRules({ data }),
  })
