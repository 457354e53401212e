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
  const stopped = rules.map((rule) => ({ ...rule, autoSend: false }))
  lists.put(workspaceId, 'own', stopped)
  return true
}

/** Without an id it is the rule with the same words, so that one which is added twice is one. */
const isSameRule = ({ id, keywords, reply }: KeywordRuleInput, rule: KeywordRule) =>
  id === undefined ? rule.keywords === keywords && rule.reply === reply : rule.id === id

export function saveKeywordRule(actor: Actor, input: KeywordRuleInput): Outcome {
  return outcomeOf(actor.locale, () => {
    const known = keywordRulesOf(actor.workspaceId).find((rule) => isSameRule(input, rule))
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
  const others = rules.filter((rule) => rule.id !== id)
  lists.put(actor.workspaceId, 'own', others)
  return { ok: true }
}
