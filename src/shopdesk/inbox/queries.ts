import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { pollJobResult } from '#core/operations/poll-job.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { type Inbox, type Inquiry, type Outcome, REPLY_DRAFTED, REPLY_SENT, type ReplyRequest, type Suggestion } from './inbox.ts'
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

export const inboxQuery = () =>
  queryOptions({
    queryKey: ['pelora-inbox'],
    meta: { shows: ['inbox', 'connections'] },
    queryFn: () => getInbox(),
    refetchInterval: 30_000,
  })

export const orderLinksQuery = () =>
  queryOptions({
    queryKey: ['order-links'],
    meta: { shows: ['products', 'bioPage'] },
    queryFn: () => listOrderLinks(),
    staleTime: 60_000,
  })

const countSent = (inbox: Inbox | undefined, { itemId, text }: ReplyRequest) =>
  inbox?.items.find(({ id }) => id === itemId)?.replies?.filter((reply) => reply.text === text).length ?? 0

const isDrafted = (inbox: Inbox | undefined, { itemId, text }: ReplyRequest) =>
  inbox?.canApprove === false && inbox.drafts.some((draft) => draft.itemId === itemId && draft.text === text)

export const sendReplyMutation = () =>
  mutationOptions({
    meta: { changes: ['inbox'] },
    async mutationFn(data: ReplyRequest, { client }): Promise<Outcome> {
      const known = countSent(client.getQueryData(inboxQuery().queryKey), data)
      try {
        return await sendInboxReply({ data })
      } catch (failure) {
        // Only the answer may have been lost.
        const inbox = await getInbox().catch(() => undefined)
        if (countSent(inbox, data) > known) return { ok: true, message: REPLY_SENT[pageLocale()] }
        if (isDrafted(inbox, data)) return { ok: true, message: REPLY_DRAFTED[pageLocale()] }
        throw failure
      }
    },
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
