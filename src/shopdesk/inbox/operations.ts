/*
 * Exposes the inbox service to the page as operations. Each is built on `signedIn`, those with
 * input check its shape and length, and the handler passes the service the actor or just its
 * workspace id. That identity comes from the context, and no input has a field for it. Operations
 * that send, decide, mark or start something are POSTs.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { readCustomer, readInbox } from '#service/inbox/inbox.ts'
import { markSeen } from '#service/inbox/items.ts'
import * as links from '#service/inbox/order-links.ts'
import * as replies from '#service/inbox/replies.ts'
import { findSavedReply, startSuggestion } from '#service/inbox/suggestions.ts'
import { MAX_INQUIRY } from './inbox.ts'

/**
 * Bounds the ids of items, customers and drafts alike, and the idempotency key as well.
 */
const id = z.string().max(300)

/** Far more than a reply may have: the service says so in a sentence. */
const text = z.string().max(50_000)

/**
 * When the shop last answered, as far as the page knew. The page sends an empty string where there
 * is no answer yet, so a minimum length would refuse first replies.
 */
const lastAnswerAt = z.string().max(100).optional()

const inquiry = z.object({
  id,
  customerName: z.string().max(300),
  channel: z.enum(['instagram_comment', 'instagram_dm']),
  customerMessage: z.string().max(MAX_INQUIRY),
  productContext: z.string().max(5000),
})

export const getInbox = signedIn().handler(({ context }) => readInbox(context.actor))

export const listCustomerItems = signedIn()
  .validator(checked(id))
  .handler(({ context, data }) => readCustomer(context.actor, data))

export const markInboxItemSeen = signedIn({ method: 'POST' })
  .validator(checked(id))
  .handler(({ context, data }) => markSeen(context.actor.workspaceId, data))

/**
 * The page repeats its `idempotencyKey` while an earlier try has had no answer, and takes a new
 * one once the service has said anything.
 */
export const sendInboxReply = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        itemId: id,
        text,
        lastAnswerAt,
        forApproval: z.boolean().optional(),
        idempotencyKey: id.optional(),
      }),
    ),
  )
  .handler(({ context, data }) => replies.sendInboxReply(context.actor, data))

export const decideInboxDraft = signedIn({ method: 'POST' })
  .validator(checked(z.object({ draftId: id, approve: z.boolean(), lastAnswerAt })))
  .handler(({ context, data }) => replies.decideInboxDraft(context.actor, data))

/**
 * Starts the job only; the page gets the suggestion itself through `runJob`.
 */
export const startReplySuggestionJob = signedIn({ method: 'POST' })
  .validator(checked(z.object({ inquiry })))
  .handler(({ context, data }) => startSuggestion(context.actor, data.inquiry))

export const getSavedReply = signedIn()
  .validator(checked(id))
  .handler(({ context, data }) => findSavedReply(context.actor.workspaceId, data))

export const listOrderLinks = signedIn().handler(({ context }) =>
  links.listOrderLinks(context.actor.workspaceId),
)
