import { mutationOptions } from '@tanstack/react-query'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import { publishXPost, writeXPost } from './operations.ts'
import type { XPost, XPublishAnswer, XWriteRequest } from './x-post.ts'

export const writeXPostMutation = () =>
  mutationOptions({
    mutationFn: (data: XWriteRequest) => writeXPost({ data }),
    retry: retryIfLost,
  })

const findOnX = async (text: string) => (await import('./find-on-x.ts')).findOnX(text)

/**
 * A tweet whose answer was lost is looked for among the posts that were not there before: an earlier one may have the
 * same words. It is never sent again unasked, since not every server would know it for the same one. A refusal may
 * have found the connection expired.
 */
export const publishXPostMutation = () =>
  mutationOptions({
    async mutationFn(data: XPost) {
      const before = await findOnX(data.text).catch(() => undefined)
      return recoverAnswer<XPublishAnswer>(publishXPost({ data }), async () => {
        const url = before && (await findOnX(data.text)).find((address) => !before.includes(address))
        return url !== undefined && { ok: true, url }
      })
    },
    meta: { changes: ['posts', 'connections'], refreshInBackground: true },
  })
