import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { isLiveOn, POST_CHANGED, type Post } from '#posts/post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { requirePost } from './posts.ts'

/** Nothing was tried, so the page may ask again over what is stored now. */
export class PostChanged extends Refusal {
  constructor() {
    super(POST_CHANGED, 409)
  }
}

/** For a call that sends the post as it is stored: what its page had seen, unless the platforms have it already. */
export function requireAsSeen(post: Post, seen: number | undefined, platforms: PlatformId[]): void {
  if (seen !== undefined && seen !== (post.edits ?? 0) && !isLiveOn(post, platforms)) throw new PostChanged()
}

/**
 * Makes a change that a page asked for when the post had this many `edits`. Where it has more by now, the change would
 * bring an older text, time or account back, and is refused. One that changes nothing passes: it is the repeat of a call
 * whose answer was lost.
 */
export function changeAsSeen<T>(
  workspaceId: WorkspaceId,
  postId: string,
  seen: number | undefined,
  change: () => T extends Promise<unknown> ? never : T,
): T {
  return transaction<T>(() => {
    const before = requirePost(workspaceId, postId)
    const answer = change()
    const now = requirePost(workspaceId, postId)
    const isRepeat = now.edits === before.edits && now.status === before.status
    if (seen !== undefined && seen !== (before.edits ?? 0) && !isRepeat) throw new PostChanged()
    return answer
  })
}
