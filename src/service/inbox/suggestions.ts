import type { Actor } from '#service/accounts/actor.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { listCards } from '#service/products/cards.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import type { Inquiry, Suggestion } from '#shopdesk/inbox/inbox.ts'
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
