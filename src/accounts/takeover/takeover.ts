import type { PlatformId } from '#core/config/platforms.ts'
import type { Post } from '#posts/post.ts'

/** Where a takeover's notice leads to. */
export const TAKEOVER_PATH = '/hesap-devri'

/** What ended when the owner of an address took over the account that was opened with it. */
export interface Takeover {
  ended: string[]
  /** Planned posts that wait for a yes or for accounts, the next one first. `missing` needs an account again. */
  posts: (Pick<Post, 'id' | 'productName' | 'scheduledAt' | 'approval'> & { missing: PlatformId[] })[]
}
