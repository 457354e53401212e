import { keepPreviousData, mutationOptions, queryOptions } from '@tanstack/react-query'
import type { NotificationItem } from '#connections/notify/notification.ts'
import { markNotificationsRead } from '#connections/notify/operations.ts'
import { notificationsQuery } from '#connections/notify/queries.ts'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import { runJob } from '#core/data/run-job.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { bubblesAround, entriesOf, type Entry, openTextOf } from './entries.ts'
import {
  DRAFT_REJECTED,
  type Inbox,
  type InboxDraft,
  type InboxItem,
  type Inquiry,
  inquiryOf,
  REPLY_DRAFTED,
  REPLY_SENT,
  type ReplyRequest,
  type Suggestion,
} from './inbox.ts'
import {
  decideInboxDraft,
  getInbox,
  getSavedReply,
  listCustomerItems,
  listOrderLinks,
  markInboxItemSeen,
  sendInboxReply,
  startReplySuggestionJob,
} from './operations.ts'
import { withReplyKey } from './reply-key.ts'
import type { Bubble } from './threads.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    /** Customers' messages and comments, their answers and the drafts of answers. */
    inbox: true
  }
}

export const inboxQuery = () =>
  queryOptions({
    queryKey: ['pelora-inbox'],
    meta: { shows: ['inbox', 'connections', 'posts'] },
    queryFn: () => getInbox(),
    refetchInterval: 30_000,
    // Whoever takes the page up again has mostly just heard of a new message.
    staleTime: 0,
    refetchOnWindowFocus: true,
  })

/**
 * All that one customer wrote, of which the inbox may show only the latest part. What that leaves out grows with each
 * answer, and is then read anew.
 */
export const customerItemsQuery = (customer = '', leftOut = 0) =>
  queryOptions({
    queryKey: ['customer-items', customer, leftOut],
    meta: { shows: ['inbox', 'connections', 'posts'] },
    queryFn: () => listCustomerItems({ data: customer }),
    placeholderData: keepPreviousData,
  })

/** The inbox stays open all day, and these go to customers: with their prices, and for what is not sold out. */
const KEPT_CURRENT = { staleTime: 60_000, refetchInterval: 60_000, refetchOnWindowFocus: 'always' } as const

export const orderLinksQuery = () =>
  queryOptions({
    queryKey: ['order-links'],
    meta: { shows: ['products', 'bioPage'] },
    queryFn: () => listOrderLinks(),
    ...KEPT_CURRENT,
  })

export const savedReplyQuery = ({ id }: InboxItem) =>
  queryOptions({
    queryKey: ['saved-reply', id],
    meta: { shows: ['autoReplies', 'products'] },
    queryFn: () => getSavedReply({ data: id }),
    ...KEPT_CURRENT,
  })

/** Of the shop's answers. */
const timeOfLast = (bubbles: Bubble[]) => bubbles.findLast(({ mine }) => mine)?.at ?? ''

const countSent = (inbox: Inbox | undefined, { itemId, text }: ReplyRequest) =>
  inbox?.items.find(({ id }) => id === itemId)?.replies?.filter((reply) => reply.text === text).length ?? 0

const isDrafted = (inbox: Inbox, { itemId, text }: ReplyRequest) =>
  !inbox.canApprove && inbox.drafts.some((draft) => draft.itemId === itemId && draft.text === text)

export const sendReplyMutation = () =>
  mutationOptions({
    // The inbox stays open all day, so a reply also finds out whether its writer still needs approval.
    meta: { changes: ['inbox', 'account'] },
    mutationFn({ entry, ...reply }: { entry: Entry; text: string; forApproval: boolean }, { client }) {
      const data = { itemId: entry.item.id, ...reply, lastAnswerAt: timeOfLast(entry.bubbles) }
      const sentBefore = countSent(client.getQueryData(inboxQuery().queryKey), data)
      return withReplyKey(data, (idempotencyKey) =>
        recoverAnswer(sendInboxReply({ data: { ...data, idempotencyKey } }), async () => {
          const inbox = await getInbox()
          if (countSent(inbox, data) > sentBefore) return { ok: true, message: REPLY_SENT[pageLocale()] }
          return isDrafted(inbox, data) && { ok: true, message: REPLY_DRAFTED[pageLocale()] }
        }),
      )
    },
  })

export const decideDraftMutation = () =>
  mutationOptions({
    meta: { changes: ['inbox'] },
    mutationFn({ draft, approve }: { draft: InboxDraft; approve: boolean }, { client }) {
      const shown = client.getQueryData(inboxQuery().queryKey)
      const sentBefore = countSent(shown, draft)
      const lastAnswerAt = timeOfLast(bubblesAround(draft.itemId, entriesOf(shown?.items ?? [])))
      return recoverAnswer(
        decideInboxDraft({ data: { draftId: draft.id, approve, lastAnswerAt } }),
        async () => {
          const inbox = await getInbox()
          // A teammate may have decided it the other way meanwhile.
          const isDecidedSo =
            !inbox.drafts.some(({ id }) => id === draft.id) &&
            approve === countSent(inbox, draft) > sentBefore
          return isDecidedSo && { ok: true, message: (approve ? REPLY_SENT : DRAFT_REJECTED)[pageLocale()] }
        },
      )
    },
  })

/** Whoever sees what a notice leads to here has looked, also without a press on the bell. */
export const lookMutation = () =>
  mutationOptions({
    meta: { changes: ['notifications'] },
    async mutationFn(_: void, { client }) {
      const told = await client.fetchQuery({ ...notificationsQuery(), staleTime: 0 })
      const isHere = ({ url }: NotificationItem) => /\/mesajlar(?:\?|$)/.test(url)
      const ids = told.filter((item) => !item.readAt && isHere(item)).map(({ id }) => id)
      if (ids.length > 0) await markNotificationsRead({ data: { ids } })
    },
  })

/** Several rows may be opened in turn before the first answer has come. */
export const markSeenMutation = () =>
  mutationOptions({
    scope: { id: 'inbox-seen' },
    meta: { changes: ['inbox'] },
    mutationFn: ({ id }: InboxItem) => markInboxItemSeen({ data: id }),
    retry: retryIfLost,
  })

export const suggestReplyMutation = () =>
  mutationOptions({
    meta: { changes: [] },
    /** `text` is what stands in the reply's field as it is asked for. */
    mutationFn({ entry }: { entry: Entry; text: string }) {
      const inquiry: Inquiry = { ...inquiryOf(entry.item), customerMessage: openTextOf(entry) }
      return runJob<Suggestion>(() => startReplySuggestionJob({ data: { inquiry } }))
    },
  })
