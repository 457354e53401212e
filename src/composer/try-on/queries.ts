/*
 * Wraps the try-on's server functions as query and mutation options. The topics in `meta` tie them
 * together: generating changes `tryOn` and drafting changes `posts`, and the view names both among
 * what it shows.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { generateTryOn } from './generate-try-on.ts'
import { addTryOnToDraft, getTryOnView } from './operations.ts'

/**
 * Declaration merging adds `tryOn` to the shared topic names.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    tryOn: true
  }
}

export const tryOnViewQuery = () =>
  queryOptions({
    queryKey: ['tryon-view'],
    meta: { shows: ['tryOn', 'products', 'posts'] },
    queryFn: () => getTryOnView(),
  })

export const generateMutation = () =>
  mutationOptions({
    mutationKey: ['try-on'],
    mutationFn: generateTryOn,
    meta: { changes: ['tryOn'], refreshInBackground: true },
  })

export const addToDraftMutation = () =>
  mutationOptions({
    mutationFn: (jobId: string) => addTryOnToDraft({ data: { jobId } }),
    meta: { changes: ['posts'], refreshInBackground: true },
    retry: retryIfLost,
  })
