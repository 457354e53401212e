/*
 * Query and mutation options for chat links and own channels. Topics in `meta` tie them together:
 * unlinking changes `chatLinks`, and saving a channel's key changes `connections`. Every mutation
 * here is tried again when its answer is lost.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { TelegramChannelInput, WhatsAppNumberInput } from './channels.ts'
import {
  connectOwnTelegramChannel,
  createTelegramLink,
  getOwnChannels,
  getTelegramLink,
  getWhatsAppLink,
  removeTelegramLink,
  removeWhatsAppLink,
  requestWhatsAppLinkCode,
  saveWhatsAppCloudNumber,
} from './operations.ts'

/**
 * Adds the topic to the shared interface by declaration merging, which exists for type checks
 * only.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    chatLinks: true
  }
}

/** For what changes in another app, and is read again when the person comes back from there. */
export const CHANGES_ELSEWHERE = { staleTime: 0, refetchOnWindowFocus: true }

export const telegramLinkQuery = () =>
  queryOptions({
    queryKey: ['telegram-link'],
    meta: { shows: ['chatLinks'] },
    queryFn: () => getTelegramLink(),
    ...CHANGES_ELSEWHERE,
  })

/** A new code ends the one before, so a lost one is asked for again. */
export const createTelegramLinkMutation = () =>
  mutationOptions({ mutationFn: () => createTelegramLink(), retry: retryIfLost })

/**
 * One topic covers both chat apps, so ending either link also marks the other's query as changed.
 */
const unlinking = (mutationFn: () => Promise<unknown>) =>
  mutationOptions({ mutationFn, retry: retryIfLost, meta: { changes: ['chatLinks'] } })

export const removeTelegramLinkMutation = () => unlinking(() => removeTelegramLink())

export const whatsAppLinkQuery = () =>
  queryOptions({
    queryKey: ['whatsapp-link'],
    meta: { shows: ['chatLinks'] },
    queryFn: () => getWhatsAppLink(),
    ...CHANGES_ELSEWHERE,
  })

/**
 * Names no changed topic, as asking for a code does not yet link anything.
 */
export const whatsAppCodeMutation = () =>
  mutationOptions({
    mutationFn: (phone: string) => requestWhatsAppLinkCode({ data: { phone } }),
    retry: retryIfLost,
  })

export const removeWhatsAppLinkMutation = () => unlinking(() => removeWhatsAppLink())

/**
 * Has no reread on focus, unlike the link queries: its data changes through the mutations below,
 * which name the same topic.
 */
export const ownChannelsQuery = () =>
  queryOptions({
    queryKey: ['p27-channels'],
    meta: { shows: ['connections'] },
    queryFn: () => getOwnChannels(),
  })

/**
 * Both inputs carry a token. With `gcTime` at 0 the finished mutation is dropped as soon as no
 * component observes it, instead of staying in the cache for minutes.
 */
const keyChange = <Request, Answer>(mutationFn: (request: Request) => Promise<Answer>) =>
  mutationOptions({
    mutationFn,
    retry: retryIfLost,
    meta: { changes: ['connections'] },
    // The cache would keep the key among the call's variables.
    gcTime: 0,
  })

export const telegramChannelMutation = () =>
  keyChange((data: TelegramChannelInput) => connectOwnTelegramChannel({ data }))

export const whatsAppNumberMutation = () =>
  keyChange((data: WhatsAppNumberInput) => saveWhatsAppCloudNumber({ data }))
