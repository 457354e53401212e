import { mutationOptions } from '@tanstack/react-query'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import { publishXPost, writeXPost } from './operations.ts'
import type { XPost, XPublishAnswer, XWriteRequest } from './x-post.ts'

export const writeXPostMutation = () =>
  mutationOptions({
    mutationFn: (data: XWriteRequest) => writeXPost({ data }),
    meta: { changes: [] },
    retry: retryIfLost,
  })

/**
 * A tweet whose answer was lost is looked for among the posts. It is never sent again unasked, since not every server
 * would know it for the same one. A refusal may have found the connection expired.
 */
export const publishXPostMutation = () =>
  mutationOptions({
    mutationFn: (data: XPost) =>
      recoverAnswer<XPublishAnswer>(publishXPost({ data }), async () => {
        const { findOnX } = await import('./find-on-x.ts')
        const url = await findOnX(data.text)
        return url !== undefined && { ok: true, url }
      }),
    meta: { changes: ['posts', 'connections'], refreshInBackground: true },
  })
