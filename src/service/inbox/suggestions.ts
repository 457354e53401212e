import type { Actor } from '#service/accounts/actor.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { listShownCards } from '#service/products/shown-cards.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { KeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import { entriesOf, openTextOf } from '#shopdesk/inbox/entries.ts'
import type { Inquiry, Suggestion } from '#shopdesk/inbox/inbox.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { findAnswer, hasWordFor } from './fitting-rule.ts'
import { findInboxItem, writtenBy } from './items.ts'
import { keywordRulesOf } from './keyword-rules.ts'
import { cardsMeantBy } from './named-cards.ts'
import { ownReply } from './own-reply.ts'
import { askForReply } from './provider-reply.ts'

export const suggestionJob = defineJob<Inquiry>(
  'reply-suggestion',
  async ({ owner, input }): Promise<Suggestion> => ({
    suggestedReply:
      (await askForReply(owner, input, { isReadFirst: true })) ??
      ownReply(input, listShownCards(owner), keywordRulesOf(owner)),
  }),
)

export function startSuggestion({ workspaceId, locale }: Actor, inquiry: Inquiry): { jobId: string } {
  requireSwitchedOn('feature_price_dm_assistant')
  return { jobId: suggestionJob.start(workspaceId, inquiry, { locale }) }
}

/**
 * The rule whose reply a person may want to send to this message or comment: one that answers it, else one that has a
 * word for it, unless the product has sold out.
 */
export function findSavedReply(workspaceId: WorkspaceId, itemId: string): KeywordRule | null {
  const rules = keywordRulesOf(workspaceId)
  const asked = rules.length > 0 && findInboxItem(workspaceId, itemId)
  const { dm, comments } = entriesOf(asked ? writtenBy(workspaceId, asked) : [])
  const entry = [...dm, ...comments].find(({ item }) => item.id === itemId)
  if (!entry) return null
  const [text, { postTitle }, cards] = [openTextOf(entry), entry.item, listShownCards(workspaceId)]
  const isSoldOut = cardsMeantBy(text, postTitle, cards).some((card) => stockState(card) === 'out')
  const answer = findAnswer(rules, text, postTitle, cards)
  return answer ?? rules.find((rule) => !isSoldOut && hasWordFor(text, rule)) ?? null
}
