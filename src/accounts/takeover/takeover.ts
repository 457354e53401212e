import type { PlatformId } from '#core/config/platforms.ts'
import type { Post } from '#posts/post.ts'

/** Where a takeover's notice leads to. */
export const TAKEOVER_PATH = '/hesap-devri'

/** What ended when the owner of an address took over the account that was opened with it. */
export interface Takeover {
  ended: string[]
  /** Planned posts, the next one first, with the platforms for which an account must be connected again. */
  posts: (Pick<Post, 'id' | 'productName' | 'scheduledAt'> & { missing: PlatformId[] })[]
}
