import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { isAsShown, type Shown } from '#posts/goes-out.ts'
import { isLiveOn, POST_CHANGED, type Post } from '#posts/post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { requirePost } from './posts.ts'
import { withContent } from './read-post.ts'

/** Nothing was tried, so the page may ask again over what is stored now. */
export class PostChanged extends Refusal {
  constructor() {
    super(POST_CHANGED, 409)
  }
}

/** For whatever sends, plans or approves. A page of an earlier release doesn't say what it has shown. */
export function requireAsShown(
  workspaceId: WorkspaceId,
  postId: string,
  shown: Shown | undefined,
  platforms?: PlatformId[],
): void {
  const post = requirePost(workspaceId, postId)
  if (shown && !isAsShown(withContent(workspaceId, post), shown, platforms)) throw new PostChanged()
}

/** The same for a call of an earlier release, which names the post's `edits` alone. */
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
