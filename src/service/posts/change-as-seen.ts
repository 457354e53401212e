import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { isAsShown, type Shown } from '#posts/goes-out.ts'
import { POST_CHANGED } from '#posts/post.ts'
import type { Submitted } from '#posts/review/approval.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { requirePost } from './posts.ts'
import { withContent } from './read-post.ts'

/** A share that no platform has heard of, so none has refused it. */
export class NotTried extends Refusal {}

/** The page may ask again over what is stored now. */
export class PostChanged extends NotTried {
  constructor() {
    super(POST_CHANGED, 409)
  }
}

/** For whatever sends, plans or approves. */
export function requireAsShown(
  workspaceId: WorkspaceId,
  postId: string,
  shown: Shown | undefined,
  platforms?: PlatformId[],
): void {
  const post = requirePost(workspaceId, postId)
  if (shown && !isAsShown(withContent(workspaceId, post), shown, platforms)) throw new PostChanged()
}

/**
 * Stores the texts of a page that stayed open since the post had this many `edits`. Where it has more by now, they would
 * bring an older text back, and are refused. A change of nothing passes: it is the repeat of a call whose answer was lost.
 */
export function changeAsSeen(
  workspaceId: WorkspaceId,
  postId: string,
  seen: number | undefined,
  change: () => Submitted,
): Submitted {
  return transaction<Submitted>(() => {
    const before = requirePost(workspaceId, postId)
    const answer = change()
    const now = requirePost(workspaceId, postId)
    const isRepeat = now.edits === before.edits && now.status === before.status
    if (seen !== undefined && seen !== (before.edits ?? 0) && !isRepeat) throw new PostChanged()
    return answer
  })
}
