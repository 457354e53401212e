import type { Actor } from '#service/accounts/actor.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { listCards } from '#service/products/cards.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { KeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import type { InboxItem, Inquiry, Suggestion } from '#shopdesk/inbox/inbox.ts'
import { findFittingRule } from './fitting-rule.ts'
import { findInboxItem } from './items.ts'
import { keywordRulesOf } from './keyword-rules.ts'
import { ownReply } from './own-reply.ts'
import { askForReply } from './provider-reply.ts'

export const suggestionJob = defineJob<Inquiry>(
  'reply-suggestion',
  async ({ owner, input }): Promise<Suggestion> => ({
    suggestedReply:
      (await askForReply(owner, input)) ?? ownReply(input, listCards(owner), keywordRulesOf(owner)),
  }),
)

export function startSuggestion({ workspaceId, locale }: Actor, inquiry: Inquiry): { jobId: string } {
  requireSwitchedOn('feature_price_dm_assistant')
  return { jobId: suggestionJob.start(workspaceId, inquiry, { locale }) }
}

/** The saved reply that answers a message or comment. */
export function findSavedReply(workspaceId: WorkspaceId, itemId: string): KeywordRule | null {
  const item = findInboxItem(workspaceId, itemId)
  const find = ({ text, postTitle }: InboxItem) =>
    findFittingRule(text, postTitle, keywordRulesOf(workspaceId), listCards(workspaceId))
  return (item && find(item)) ?? null
}
