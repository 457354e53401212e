import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { pollJobResult } from '#core/operations/poll-job.ts'
import type { Inquiry, ReplyRequest, Suggestion } from './inbox.ts'
import {
  decideInboxDraft,
  getInbox,
  listOrderLinks,
  sendInboxReply,
  startReplySuggestionJob,
} from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    /** Customers' messages and comments, their answers and the drafts of answers. */
    inbox: true
  }
}

export const INBOX_POLL_MS = 30_000

export const inboxQuery = () =>
  queryOptions({
    queryKey: ['pelora-inbox'],
    meta: { shows: ['inbox', 'connections'] },
    queryFn: () => getInbox(),
    refetchInterval: INBOX_POLL_MS,
  })

export const orderLinksQuery = () =>
  queryOptions({
    queryKey: ['order-links'],
    meta: { shows: ['products'] },
    queryFn: () => listOrderLinks(),
    staleTime: 60_000,
  })

export const sendReplyMutation = () =>
  mutationOptions({
    meta: { changes: ['inbox'] },
    mutationFn: (data: ReplyRequest) => sendInboxReply({ data }),
  })

export const decideDraftMutation = () =>
  mutationOptions({
    meta: { changes: ['inbox'] },
    mutationFn: (data: { draftId: string; approve: boolean }) => decideInboxDraft({ data }),
  })

export const suggestReplyMutation = () =>
  mutationOptions({
    meta: { changes: [] },
    async mutationFn(inquiry: Inquiry) {
      const { jobId } = await startReplySuggestionJob({ data: { inquiry } })
      return pollJobResult<Suggestion>(jobId, { intervalMs: 800, maxAttempts: 35 })
    },
  })
