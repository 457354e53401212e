/*
 * Server operations of the assistant: each pairs a guard with a call into the service and, where
 * input comes in, a schema that checks it first. The workspace and the person come from
 * `context.actor`, never from the input. Saving a key asks for the guard `shopOwner`, the rest for
 * `signedIn`.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import { gateOf, onboardingAnswersOf, postingAdviceOf } from '#service/assistant/advice.ts'
import { clearThread, loadThread, openThread, sendMessage } from '#service/assistant/threads.ts'
import { saveOwnKey } from '#service/writer/own-keys.ts'
import { ASSISTANT_MODES, MAX_CHAT_MESSAGE_LENGTH } from './chat.ts'

/**
 * Counts the characters of the data URL, not the bytes of the photo: Base64 needs 4 characters for
 * 3 bytes, so this allows about 1.5 MB.
 */
const MAX_PHOTO_LENGTH = 2_000_000

const thread = z.object({ threadId: z.string().min(1).max(100) })

export const getAssistantGate = signedIn().handler(({ context }) => gateOf(context.actor.workspaceId))

export const saveAssistantApiKey = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ apiKey: z.string().trim().max(500) })))
  .handler(({ context, data }) => saveOwnKey(context.actor, { provider: 'gemini', key: data.apiKey }))

export const getPostingAdvice = signedIn().handler(({ context }) =>
  postingAdviceOf(context.actor.workspaceId, context.actor.locale),
)

export const getOnboardingAnswers = signedIn().handler(({ context }) =>
  onboardingAnswersOf(context.actor.workspaceId),
)

export const openAssistantThread = signedIn({ method: 'POST' }).handler(({ context }) =>
  openThread(context.actor),
)

export const loadAssistantThread = signedIn()
  .validator(checked(thread))
  .handler(({ context, data }) => loadThread(context.actor, data.threadId))

export const clearAssistantThread = signedIn({ method: 'POST' })
  .validator(checked(thread))
  .handler(({ context, data }) => clearThread(context.actor, data.threadId))

/**
 * Trimming comes before the length is counted, so a message of spaces alone is refused.
 */
export const sendAssistantMessage = signedIn({ method: 'POST' })
  .validator(
    checked(
      thread.extend({
        message: z.string().trim().min(1).max(MAX_CHAT_MESSAGE_LENGTH),
        modes: z.array(z.enum(ASSISTANT_MODES)).max(ASSISTANT_MODES.length),
        imageData: z.string().max(MAX_PHOTO_LENGTH),
        locale: z.enum(['tr', 'en']),
        desk: z.enum(['pelora', 'tarvik']),
      }),
    ),
  )
  .handler(({ context, data }) => sendMessage(context.actor, data))

export const takeFiles = [sendAssistantMessage]
