import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/retry-if-lost.ts'
import { publishXPost, writeXPost } from './operations.ts'
import type { XPost, XWriteRequest } from './x-post.ts'

export const writeXPostMutation = () =>
  mutationOptions({
    mutationFn: (data: XWriteRequest) => writeXPost({ data }),
    meta: { changes: [] },
    retry: retryIfLost,
  })

/** A refusal may have found the connection expired. */
export const publishXPostMutation = () =>
  mutationOptions({
    mutationFn: (data: XPost) => publishXPost({ data }),
    // The same text and pictures again get the first answer.
    retry: retryIfLost,
    meta: { changes: ['posts', 'connections'], refreshInBackground: true },
  })
