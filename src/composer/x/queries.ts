import { mutationOptions } from '@tanstack/react-query'
import { publishXPost, writeXPost } from './operations.ts'
import type { XPost, XWriteRequest } from './x-post.ts'

export const writeXPostMutation = () =>
  mutationOptions({
    mutationFn: (data: XWriteRequest) => writeXPost({ data }),
    meta: { changes: [] },
  })

/** A refusal may have found the connection expired. */
export const publishXPostMutation = () =>
  mutationOptions({
    mutationFn: (data: XPost) => publishXPost({ data }),
    meta: { changes: ['posts', 'connections'], refreshInBackground: true },
  })
