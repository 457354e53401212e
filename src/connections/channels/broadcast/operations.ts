/*
 * The server calls behind the broadcast panel. Each goes through `signedIn`, those that take input
 * check it against a schema, and the handler passes the work on to the service. Who acts, and for
 * which workspace, comes from the context and not from the data sent.
 */
import { z } from 'zod'
import { MAX_CHANNEL_FIELD_LENGTH } from '#connections/channels/channels.ts'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as account from '#service/channels/broadcast/account.ts'
import { readBroadcast, sendBroadcast } from '#service/channels/broadcast/broadcast.ts'
import { addContact, removeContact } from '#service/channels/broadcast/contacts.ts'
import { shown } from '#service/posts/inputs.ts'
import { MAX_CONTACT_NOTE_LENGTH } from './broadcast.ts'

/**
 * Limits the length alone: 100 characters pass and 101 do not. An empty string passes too, which
 * the optional app ID relies on.
 */
const field = z.string().max(MAX_CHANNEL_FIELD_LENGTH)
/**
 * All five fields must be present, so an empty name or note is sent as an empty string and not
 * left out.
 */
const contactInput = z.object({
  phone: field,
  name: field,
  source: field,
  note: z.string().max(MAX_CONTACT_NOTE_LENGTH),
  confirmed: z.boolean(),
})

export const getWhatsAppBroadcast = signedIn().handler(({ context }) => readBroadcast(context.actor))

export const saveWhatsAppBusinessAccount = signedIn({ method: 'POST' })
  .validator(checked(z.object({ wabaId: field, appId: field })))
  .handler(({ context, data }) => account.saveBusinessAccount(context.actor, data))

export const addBroadcastContact = signedIn({ method: 'POST' })
  .validator(checked(contactInput))
  .handler(({ context, data }) => addContact(context.actor, data))

export const removeBroadcastContact = signedIn({ method: 'POST' })
  .validator(checked(z.object({ phone: field })))
  .handler(({ context, data }) => removeContact(context.actor, data.phone))

/**
 * Templates are looked up by workspace, so the service is given that ID and not the whole actor.
 */
export const listWhatsAppTemplates = signedIn().handler(({ context }) =>
  account.listMessageTemplates(context.actor.workspaceId),
)

export const selectWhatsAppTemplate = signedIn({ method: 'POST' })
  .validator(checked(z.object({ name: field })))
  .handler(({ context, data }) => account.selectTemplate(context.actor, data.name))

export const requestWhatsAppTemplate = signedIn({ method: 'POST' })
  .validator(checked(z.object({ name: field, postId: field })))
  .handler(({ context, data }) => account.requestTemplate(context.actor, data))

/**
 * `people` may be left out, but must be whole if given. The panel sends its active count: 42
 * contacts of whom 2 opted out give 40.
 */
export const sendWhatsAppBroadcast = signedIn({ method: 'POST' })
  .validator(checked(z.object({ postId: field, shown, people: z.int().optional() })))
  .handler(({ context, data }) => sendBroadcast(context.actor, data.postId, data.shown, data.people))
