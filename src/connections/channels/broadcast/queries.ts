/*
 * Query and mutation options for the broadcast panel. Queries name in `meta` the topics they show
 * and mutations those they change, which ties every change here to both the panel and the template
 * list. Changes made with `repeatable` are tried again when the answer is lost; adding a contact
 * and sending are not.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { CHANGES_ELSEWHERE } from '#connections/channels/queries.ts'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import { readMobileNumber } from '#core/session/phone.ts'
import type { Shown } from '#posts/goes-out.ts'
import type { BusinessAccountInput, ContactInput, WhatsAppBroadcast } from './broadcast.ts'
import {
  addBroadcastContact,
  getWhatsAppBroadcast,
  listWhatsAppTemplates,
  removeBroadcastContact,
  requestWhatsAppTemplate,
  saveWhatsAppBusinessAccount,
  selectWhatsAppTemplate,
  sendWhatsAppBroadcast,
} from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    broadcast: true
  }
}

/**
 * Spread before the answer, so the server's own `answers` win and only a missing field becomes an
 * empty list.
 */
const NO_ANSWERS: Partial<WhatsAppBroadcast> = { answers: [] }

/** The hosted server's answer may lack a new field. */
async function readBroadcast(): Promise<WhatsAppBroadcast> {
  return { ...NO_ANSWERS, ...(await getWhatsAppBroadcast()) }
}

export const broadcastQuery = () =>
  queryOptions({
    queryKey: ['wa-broadcast'],
    meta: { shows: ['broadcast', 'posts'] },
    queryFn: readBroadcast,
    ...CHANGES_ELSEWHERE,
  })

export const templatesQuery = () =>
  queryOptions({
    queryKey: ['wa-templates'],
    meta: { shows: ['broadcast'] },
    // Wrapped so that the query's context is not passed to the operation as its argument.
    queryFn: () => listWhatsAppTemplates(),
    retry: false,
    ...CHANGES_ELSEWHERE,
  })

const change = <Request, Answer>(mutationFn: (request: Request) => Promise<Answer>) =>
  mutationOptions({ mutationFn, meta: { changes: ['broadcast'] } })

const repeatable = <Request, Answer>(mutationFn: (request: Request) => Promise<Answer>) => ({
  ...change(mutationFn),
  retry: retryIfLost,
})

export const businessAccountMutation = () =>
  repeatable((data: BusinessAccountInput) => saveWhatsAppBusinessAccount({ data }))

/**
 * A lost answer is settled by reading the list again and looking for the contact, not by adding it
 * a second time.
 */
export const addContactMutation = () =>
  change((data: ContactInput) =>
    recoverAnswer(addBroadcastContact({ data }), async () => {
      const { contacts } = await getWhatsAppBroadcast()
      // The list holds digits with the country's code, while `data.phone` is as it was typed, so
      // it has to be normalised before the two can match.
      const added = contacts.find(({ phone }) => phone === readMobileNumber(data.phone))
      // A contact who is missing or has opted out gives false, so neither passes for added.
      return added?.optedOut === false && { ok: true as const }
    }),
  )

export const removeContactMutation = () =>
  repeatable((phone: string) => removeBroadcastContact({ data: { phone } }))

/**
 * Mutations with one scope ID run one after another, so picking A and then quickly B saves B last.
 */
export const selectTemplateMutation = () => ({
  ...repeatable((name: string) => selectWhatsAppTemplate({ data: { name } })),
  scope: { id: 'wa-template' },
})

export const requestTemplateMutation = () =>
  repeatable((data: { name: string; postId: string }) => requestWhatsAppTemplate({ data }))

/**
 * Adds no retry, since messages may have gone out although the answer was lost. The person is told
 * so and decides.
 */
export const sendBroadcastMutation = () =>
  change((data: { postId: string; shown?: Shown; people: number }) => sendWhatsAppBroadcast({ data }))
