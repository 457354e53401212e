/*
 * Describes how the credits are fetched and cached: an answer counts as fresh for 30 seconds.
 */
import { queryOptions } from '@tanstack/react-query'
import { getAiCredits } from './operations.ts'

/**
 * Merges the topic into the shared interface.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    aiCredits: true
  }
}

export const aiCreditsQuery = () =>
  queryOptions({
    queryKey: ['ai-credits'],
    meta: { shows: ['aiCredits'] },
    queryFn: () => getAiCredits(),
    staleTime: 30_000,
  })
