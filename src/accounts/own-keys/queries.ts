import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getOwnAiKeys, removeOwnAiKey, saveOwnAiKey } from './operations.ts'
import type { OwnKeyProvider } from './own-ai-keys.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    ownKeys: true
  }
}

export const ownKeysQuery = () =>
  queryOptions({
    queryKey: ['p27-byok'],
    meta: { shows: ['ownKeys'] },
    queryFn: () => getOwnAiKeys(),
  })

export const saveKeyMutation = () =>
  mutationOptions({
    mutationFn: (data: { provider: OwnKeyProvider; key: string }) => saveOwnAiKey({ data }),
    meta: { changes: ['ownKeys'] },
    retry: retryIfLost,
    // The cache would otherwise hold the typed key for some minutes.
    gcTime: 0,
  })

export const removeKeyMutation = () =>
  mutationOptions({
    mutationFn: (provider: OwnKeyProvider) => removeOwnAiKey({ data: { provider } }),
    meta: { changes: ['ownKeys'] },
    retry: retryIfLost,
  })
