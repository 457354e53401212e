/*
 * Queries and mutations through which the pages read and change automatic replies. Queries name
 * the topics that they show and mutations those that they change, with `autoReplies` as the common
 * one. The saves and the deletion read the stored state again before they write, because the page
 * may show an older one. The rule mutations share the scope `keyword-rules`, so they run one after
 * another.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { resendIfLost, retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import type { Outcome } from '#core/operations/answers.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { type AutoRules, type AutoRulesInput, autoRulesInputOf } from './auto-rules.ts'
import { AUTO_REPLY_CHANGED, type KeywordRule, type KeywordRuleInput } from './keyword-rule.ts'
import {
  deleteKeywordRule,
  getInboxAutoRules,
  listKeywordRules,
  saveInboxAutoRules,
  saveKeywordRule,
} from './operations.ts'

/**
 * Makes `autoReplies` a known topic, for the `meta` of the queries and mutations.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    autoReplies: true
  }
}

/** Replies go out, and teammates turn switches, while a page stands open. */
const KEPT_CURRENT = { refetchInterval: 30_000, refetchOnWindowFocus: 'always' } as const

/** Another server may know no such prices. */
const NOT_ANSWERED = { otherPrices: [] }

export const keywordRulesQuery = () =>
  queryOptions({
    queryKey: ['keyword-rules'],
    meta: { shows: ['autoReplies'] },
    // The default comes first in the spread, so an answer that has `otherPrices` replaces the
    // empty list.
    queryFn: async () => ({ ...NOT_ANSWERED, ...(await listKeywordRules()) }),
    ...KEPT_CURRENT,
  })

export const autoRulesQuery = () =>
  queryOptions({
    queryKey: ['inbox-rules'],
    meta: { shows: ['autoReplies', 'ownKeys'] },
    queryFn: () => getInboxAutoRules(),
    ...KEPT_CURRENT,
  })

const findRule = async (id: string) => (await listKeywordRules()).rules.find((rule) => rule.id === id)

/** A rule that is there gets its switch turned, and keeps the words that it has by now. */
export const saveRuleMutation = () =>
  mutationOptions({
    scope: { id: 'keyword-rules' },
    meta: { changes: ['autoReplies'] },
    async mutationFn(shown: KeywordRuleInput): Promise<Outcome> {
      const { autoSend } = shown
      // The order matters: the stored rule overrides the words shown, and the wanted switch
      // overrides the stored one. A new rule, or one that is no longer found, stays as shown.
      const rule = { ...shown, ...(shown.id && (await findRule(shown.id))), autoSend }
      const isAsShown = rule.keywords === shown.keywords && rule.reply === shown.reply
      // Only switching on is refused. If the reply shown said 60 TL and the stored one says 90 TL,
      // switching off still goes through and keeps 90 TL.
      if (autoSend && !isAsShown) return { ok: false, message: AUTO_REPLY_CHANGED[pageLocale()] }
      return saveKeywordRule({ data: rule })
    },
    retry: retryIfLost,
  })

/** Answers the rule as it was in the end, for whoever wants it back. */
export const deleteRuleMutation = () =>
  mutationOptions({
    scope: { id: 'keyword-rules' },
    meta: { changes: ['autoReplies'] },
    async mutationFn({ id }: KeywordRule): Promise<KeywordRuleInput | undefined> {
      // Read before the deletion, since afterwards the list could no longer give the rule or its
      // place.
      const { rules } = await listKeywordRules()
      await resendIfLost(() => deleteKeywordRule({ data: { id } }))
      const place = rules.findIndex((rule) => rule.id === id)
      // For a rule that was not found, `place` is -1 and the result is undefined. The first rule
      // comes back with `place: 0`.
      return rules[place] && { ...rules[place], place }
    },
    retry: retryIfLost,
  })

const readSettings = async () => autoRulesInputOf((await getInboxAutoRules()).rules)

export const saveAutoRulesMutation = () =>
  mutationOptions({
    meta: { changes: ['autoReplies'] },
    mutationFn({ edits, shown }: { edits: Partial<AutoRulesInput>; shown: AutoRules }) {
      // What the user believes is being saved: the settings shown, with the edits on top. `banned`
      // is compared as joined text, so `['a', 'b']` counts as "a, b".
      const seen = { ...autoRulesInputOf(shown), ...edits }
      const save = overFresh(readSettings, async (data) => {
        const isAsShown = data.rule === seen.rule && data.banned === seen.banned
        // Thrown, where `saveRuleMutation` returns an outcome with `ok: false`. Edits that do not
        // turn `autoOn` on are saved without this check.
        if (edits.autoOn && !isAsShown) throw new Error(AUTO_REPLY_CHANGED[pageLocale()])
        return saveInboxAutoRules({ data })
      })
      return save(edits)
    },
    retry: retryIfLost,
  })
