/*
 * Wraps the assistant's operations as query and mutation options, with their cache keys and their
 * rules for staleness and retries. The hard case is a message whose connection breaks after the
 * server has it: sending again could ask twice, so `sendMessageMutation` hands `recoverAnswer` a
 * search through the stored thread. `lateAnswerMutation` runs the same search by itself.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { Locale } from '#core/config/locale.ts'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import type { AssistantMessage, ChatTurn, Transcript } from './chat.ts'
import {
  clearAssistantThread,
  getAssistantGate,
  getOnboardingAnswers,
  getPostingAdvice,
  loadAssistantThread,
  openAssistantThread,
  saveAssistantApiKey,
  sendAssistantMessage,
} from './operations.ts'

export const assistantGateQuery = () =>
  queryOptions({
    queryKey: ['assistant-gate'],
    meta: { shows: ['ownKeys'] },
    queryFn: () => getAssistantGate(),
  })

export const postingAdviceQuery = (locale: Locale) =>
  queryOptions({
    queryKey: ['posting-advice', locale],
    meta: { shows: ['business', 'connections', 'posts'] },
    // The operation takes no language and uses the actor's; the key holds the locale so that a
    // switch does not show advice cached under the other one.
    queryFn: () => getPostingAdvice(),
  })

export const onboardingAnswersQuery = () =>
  queryOptions({
    queryKey: ['onboarding'],
    meta: { shows: ['business'] },
    queryFn: () => getOnboardingAnswers(),
    staleTime: Infinity,
  })

/** Forgotten with the screen, so that each visit begins a conversation of its own. */
export const newThreadQuery = () =>
  queryOptions({
    queryKey: ['assistant-thread'],
    meta: { shows: [] },
    queryFn: () => openAssistantThread(),
    staleTime: Infinity,
    gcTime: 0,
  })

export const saveAssistantKeyMutation = () =>
  mutationOptions({
    mutationFn: (apiKey: string) => saveAssistantApiKey({ data: { apiKey } }),
    meta: { changes: ['ownKeys'] },
    retry: retryIfLost,
    // The cache would otherwise hold the typed key for some minutes.
    gcTime: 0,
  })

export const loadThreadMutation = () =>
  mutationOptions({
    mutationFn: (threadId: string): Promise<Transcript> => loadAssistantThread({ data: { threadId } }),
    retry: retryIfLost,
  })

export const clearThreadMutation = () =>
  mutationOptions({
    mutationFn: (threadId: string) => clearAssistantThread({ data: { threadId } }),
    retry: retryIfLost,
  })

type Question = Pick<AssistantMessage, 'threadId' | 'message'> & { earlier: ChatTurn[] }
type SentMessage = AssistantMessage & Question

/** Together longer than a provider may take: where the connection broke meanwhile, the answer is yet to come. */
const LOOK_AFTER_SEC = [0, 1, 2, 4, 6, 8]

/**
 * Waits, then looks, up to six times with 21 seconds of waiting in all. A failed load counts as
 * not yet answered, and after the last look the result is false.
 */
async function findAnswer({ threadId, message, earlier }: Question): Promise<Transcript | false> {
  for (const seconds of LOOK_AFTER_SEC) {
    await new Promise((resolve) => setTimeout(resolve, seconds * 1000))
    const stored = await loadAssistantThread({ data: { threadId } }).catch(() => undefined)
    // With the answer stored last, its question is the turn before it. If `Merhaba` was asked
    // earlier and is asked again, the older one's id is in `earlier`, so the search goes on until
    // the new pair is there.
    const asked = stored?.turns.at(-2)
    if (asked?.text === message && earlier.every(({ id }) => id !== asked.id)) return stored!
  }
  return false
}

/** For a question that was left before its answer came. */
export const lateAnswerMutation = () => mutationOptions({ mutationFn: findAnswer })

export const sendMessageMutation = () =>
  mutationOptions({
    mutationFn(sent: SentMessage): Promise<Transcript> {
      // `earlier` serves the search alone and is left out of what goes to the server.
      const { earlier: _earlier, ...data } = sent
      return recoverAnswer(sendAssistantMessage({ data }), () => findAnswer(sent))
    },
  })
