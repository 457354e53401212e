import type { Actor } from '#service/accounts/actor.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { listShownCards } from '#service/products/shown-cards.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { KeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import { entriesOf, type Entry, openTextOf } from '#shopdesk/inbox/entries.ts'
import type { Inquiry, Suggestion } from '#shopdesk/inbox/inbox.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { findAnswer, hasWordFor } from './fitting-rule.ts'
import { findInboxItem, writtenBy } from './items.ts'
import { keywordRulesOf } from './keyword-rules.ts'
import { cardsMeantBy } from './named-cards.ts'
import { ownReply } from './own-reply.ts'
import { askForReply } from './provider-reply.ts'

/** The conversation that ends with this message, or the comment. */
function findEntry(workspaceId: WorkspaceId, itemId: string): Entry | undefined {
  const item = findInboxItem(workspaceId, itemId)
  const { dm, comments } = entriesOf(item ? writtenBy(workspaceId, item) : [])
  return [...dm, ...comments].find((entry) => entry.item.id === itemId)
}

export const suggestionJob = defineJob<Inquiry>(
  'reply-suggestion',
  async ({ owner, input }): Promise<Suggestion> => {
    // A conversation that has only just opened shows its newest message alone.
    const entry = findEntry(owner, input.id)
    const inquiry = entry ? { ...input, customerMessage: openTextOf(entry) } : input
    const suggestedReply =
      (await askForReply(owner, inquiry, { isReadFirst: true })) ??
      ownReply(inquiry, listShownCards(owner), keywordRulesOf(owner))
    return { suggestedReply }
  },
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
  const entry = rules.length > 0 && findEntry(workspaceId, itemId)
  if (!entry) return null
  const [text, { postTitle }, cards] = [openTextOf(entry), entry.item, listShownCards(workspaceId)]
  const isSoldOut = cardsMeantBy(text, postTitle, cards).some((card) => stockState(card) === 'out')
  const answer = findAnswer(rules, text, postTitle, cards)
  return answer ?? rules.find((rule) => !isSoldOut && hasWordFor(text, rule)) ?? null
}
