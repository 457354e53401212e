/*
 * Server calls for linking a person's own chats and for connecting the workspace's own channels.
 * Each passes `signedIn` and hands over to one of two services. Links are read and removed by user
 * and the channels are read by workspace, both taken from the context, so a caller cannot name
 * another's.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as links from '#service/channels/chat-links.ts'
import * as channels from '#service/channels/own-channels.ts'
import { MAX_CHANNEL_FIELD_LENGTH, MAX_CHANNEL_KEY_LENGTH } from './channels.ts'

const field = z.string().max(MAX_CHANNEL_FIELD_LENGTH)
/**
 * Keys may have 1000 characters, where other fields stop at 100.
 */
const token = z.string().max(MAX_CHANNEL_KEY_LENGTH)

export const getTelegramLink = signedIn().handler(({ context }) =>
  links.readTelegramLink(context.actor.userId),
)

export const createTelegramLink = signedIn({ method: 'POST' }).handler(({ context }) =>
  links.createTelegramLink(context.actor),
)

/**
 * Both removals share `removeLink`, and the channel's name alone decides which link ends.
 */
export const removeTelegramLink = signedIn({ method: 'POST' }).handler(({ context }) =>
  links.removeLink(context.actor.userId, 'telegram'),
)

export const getWhatsAppLink = signedIn().handler(({ context }) =>
  links.readWhatsAppLink(context.actor.userId),
)

export const requestWhatsAppLinkCode = signedIn({ method: 'POST' })
  .validator(checked(z.object({ phone: field })))
  .handler(({ context, data }) => links.requestWhatsAppCode(context.actor.userId, data.phone))

export const removeWhatsAppLink = signedIn({ method: 'POST' }).handler(({ context }) =>
  links.removeLink(context.actor.userId, 'whatsapp'),
)

export const getOwnChannels = signedIn().handler(({ context }) =>
  channels.readOwnChannels(context.actor.workspaceId),
)

export const connectOwnTelegramChannel = signedIn({ method: 'POST' })
  .validator(checked(z.object({ token, chat: field })))
  .handler(({ context, data }) => channels.connectTelegramChannel(context.actor, data))

/**
 * `lang` accepts only `tr`; any other value is refused before the handler runs.
 */
export const saveWhatsAppCloudNumber = signedIn({ method: 'POST' })
  .validator(checked(z.object({ phoneNumberId: field, token, lang: z.literal('tr') })))
  .handler(({ context, data }) => channels.saveWhatsAppNumber(context.actor, data))
