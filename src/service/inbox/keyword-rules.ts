import { randomUUID } from 'node:crypto'
import type { Outcome } from '#core/operations/answers.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { turkeyDay } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { outcomeOf } from '#service/outcome.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { type KeywordRule, type KeywordRuleInput, ruleFaultOf } from '#shopdesk/auto-replies/keyword-rule.ts'

const MOST_RULES = 50

const SAVED = { tr: 'Kural kaydedildi.', en: 'Rule saved.' }

const REFUSALS = {
  gone: { tr: 'Bu kural artık yok.', en: 'This rule is no longer there.' },
  tooMany: {
    tr: `En fazla ${MOST_RULES} kural olabilir. Önce birini sil.`,
    en: `There can be ${MOST_RULES} rules at most. Delete one first.`,
  },
}

interface StoredRule extends KeywordRule {
  /** When somebody last saw what it says. Rules of an earlier release do not know. */
  savedDay?: string
}

/** One record for the shop, since the order of the rules decides between them. */
const lists = collection<StoredRule[]>('keyword-rules')

export const keywordRulesOf = (workspaceId: WorkspaceId) => lists.get(workspaceId, 'own') ?? []

/** A replaced rule keeps its place. */
export function putKeywordRule(
  workspaceId: WorkspaceId,
  { id = randomUUID(), place, ...input }: KeywordRuleInput,
): void {
  const rules = keywordRulesOf(workspaceId)
  const known = rules.findIndex((rule) => rule.id === id)
  const isNew = known < 0
  if (isNew && rules.length >= MOST_RULES) throw new Refusal(REFUSALS.tooMany)
  const at = isNew ? (place ?? rules.length) : known
  const savedDay = turkeyDay(Date.now())
  lists.put(workspaceId, 'own', rules.toSpliced(at, isNew ? 0 : 1, { ...input, id, savedDay }))
}

/** The rules stay, but only suggest. Answers whether any has sent by itself. */
export function stopKeywordReplies(workspaceId: WorkspaceId): boolean {
  const rules = keywordRulesOf(workspaceId)
  if (!rules.some((rule) => rule.autoSend)) return false
  lists.put(
    workspaceId,
    'own',
    rules.map((rule) => ({ ...rule, autoSend: false })),
  )
  return true
}

/** Without an id it is the rule with the same words, so that one which is added twice is one. */
function findSameRule(rules: KeywordRule[], { id, keywords, reply }: KeywordRuleInput) {
  return rules.find((rule) =>
    id === undefined ? rule.keywords === keywords && rule.reply === reply : rule.id === id,
  )
}

export function saveKeywordRule(actor: Actor, input: KeywordRuleInput): Outcome {
  return outcomeOf(actor.locale, () => {
    const known = findSameRule(keywordRulesOf(actor.workspaceId), input)
    if (input.id !== undefined && !known) throw new Refusal(REFUSALS.gone)
    if (input.autoSend || known?.autoSend) requireRight(actor, 'autoReply')
    const fault = ruleFaultOf(input)
    if (fault) throw new Refusal(fault.text)
    putKeywordRule(actor.workspaceId, { ...input, id: known?.id })
    return SAVED
  })
}

export function deleteKeywordRule(actor: Actor, id: string): { ok: true } {
  const rules = keywordRulesOf(actor.workspaceId)
  if (rules.some((rule) => rule.id === id && rule.autoSend)) requireRight(actor, 'autoReply')
  lists.put(
    actor.workspaceId,
    'own',
    rules.filter((rule) => rule.id !== id),
  )
  return { ok: true }
}
