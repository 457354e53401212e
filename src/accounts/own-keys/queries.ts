/*
 * Wraps the own-key operations as query and mutation options. The query is marked as showing the
 * topic ownKeys and both mutations as changing it, which ties the card to every save and removal.
 * That link rests on the topic's name alone, so it must be the same in all three.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getOwnAiKeys, removeOwnAiKey, saveOwnAiKey } from './operations.ts'
import type { OwnAiKeys, OwnKeyProvider } from './own-ai-keys.ts'

/**
 * Adds the topic to the shared interface by declaration merging, so that `meta` can name it with
 * type checking.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    ownKeys: true
  }
}

/**
 * Spread before the answer, so failures that the server does send replace it. Without this
 * default, isWriting and the card would throw on reading a provider from undefined.
 */
const NO_FAILURES: Pick<OwnAiKeys, 'failures'> = { failures: {} }

export const ownKeysQuery = () =>
  queryOptions({
    queryKey: ['p27-byok'],
    meta: { shows: ['ownKeys'] },
    // The hosted server's answer may lack the failures.
    queryFn: async (): Promise<OwnAiKeys> => ({ ...NO_FAILURES, ...(await getOwnAiKeys()) }),
  })

export const saveKeyMutation = () =>
  mutationOptions({
    // The provider and the typed key become the mutation's variables, which the mutation cache
    // keeps together with the result.
    mutationFn: (data: { provider: OwnKeyProvider; key: string }) => saveOwnAiKey({ data }),
    meta: { changes: ['ownKeys'] },
    retry: retryIfLost,
    // The cache would otherwise hold the typed key for some minutes.
    gcTime: 0,
  })

/**
 * Needs no gcTime of its own, since its variables hold only the provider's name.
 */
export const removeKeyMutation = () =>
  mutationOptions({
    mutationFn: (provider: OwnKeyProvider) => removeOwnAiKey({ data: { provider } }),
    meta: { changes: ['ownKeys'] },
    retry: retryIfLost,
  })
