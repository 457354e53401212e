import { wallToInstant } from '#locale/dates.ts'
import { isPublished, type Post } from '#posts/post.ts'

/** What a post's page shows and offers. `wished` is a draft with a time for which nothing is planned yet. */
export type PostStage = 'draft' | 'wished' | 'planned' | 'failed' | 'published' | 'rejected'

/** `wish` is Turkey wall text. One that has passed leads nowhere, so its post is a plain draft again. */
export function stageOf({ status }: Pick<Post, 'status'>, wish = '', now = 0): PostStage {
  if (isPublished(status)) return 'published'
  if (status === 'scheduled') return 'planned'
  if (status === 'failed' || status === 'rejected') return status
  return Date.parse(wallToInstant(wish) ?? '') > now ? 'wished' : 'draft'
}
