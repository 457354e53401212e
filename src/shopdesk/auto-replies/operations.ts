/*
 * Server operations for the keyword rules and for the AI's own replies. Each goes through
 * `signedIn()`, and those that write also have their input checked against a schema before the
 * handler passes it on to the service. The workspace and the actor come from the context, never
 * from the input.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as autoReplies from '#service/inbox/auto-replies.ts'
import { saveAutoRules } from '#service/inbox/auto-rules.ts'
import * as rules from '#service/inbox/keyword-rules.ts'
import { MAX_BANNED_LENGTH, MAX_INSTRUCTION_LENGTH } from './auto-rules.ts'
import { MAX_KEYWORDS_LENGTH } from './keyword-rule.ts'

const id = z.string().max(100)

/**
 * Without an `id` the rule is new. `place` is a position counted from 0, so 0 is a real value and
 * not the same as leaving it out.
 */
const keywordRule = z.object({
  id: id.optional(),
  keywords: z.string().max(MAX_KEYWORDS_LENGTH),
  reply: z.string().max(50_000),
  autoSend: z.boolean(),
  place: z.int().min(0).optional(),
})

const autoRules = z.object({
  autoOn: z.boolean(),
  rule: z.string().max(MAX_INSTRUCTION_LENGTH),
  // The page shows the stored words with a blank after each comma, and sends them back so.
  banned: z.string().max(2 * MAX_BANNED_LENGTH),
})

export const listKeywordRules = signedIn().handler(({ context }) =>
  autoReplies.listKeywordRules(context.actor.workspaceId),
)

export const saveKeywordRule = signedIn({ method: 'POST' })
  .validator(checked(keywordRule))
  .handler(({ context, data }) => rules.saveKeywordRule(context.actor, data))

export const deleteKeywordRule = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => rules.deleteKeywordRule(context.actor, data.id))

export const getInboxAutoRules = signedIn().handler(({ context }) =>
  autoReplies.readInboxAutoRules(context.actor.workspaceId),
)

export const saveInboxAutoRules = signedIn({ method: 'POST' })
  .validator(checked(autoRules))
  .handler(({ context, data }) => saveAutoRules(context.actor, data))
