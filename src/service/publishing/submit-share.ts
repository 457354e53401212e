import type { PlatformId } from '#core/config/platforms.ts'
import { isAsShown } from '#posts/goes-out.ts'
import { livePlatforms, targetsOf, type Post } from '#posts/post.ts'
import { SENT_FOR_APPROVAL, type Submitted } from '#posts/review/approval.ts'
import { NotTried, PostChanged, requireAsShown } from '#service/posts/change-as-seen.ts'
import { requirePost, updateDetails, updatePost } from '#service/posts/posts.ts'
import { withContent } from '#service/posts/read-post.ts'
import type { Submission } from '#service/sandbox/copies.ts'
import { transaction } from '#service/store/store.ts'
import { holdForApproval, submitPost } from '#service/team/approval.ts'
import { needsApproval, type Person } from '#service/team/rights.ts'
import type { Slot } from './delivery.ts'
import { dropPlan } from './planned.ts'
import { keepTargets, keepTexts, prepareSubmission, type ShareRequest } from './submission.ts'

/** The share is stored, and the owner was asked. */
export class AwaitsApproval extends NotTried {
  constructor() {
    super(SENT_FOR_APPROVAL)
  }
}

/** The accounts that a share approves: all that were ticked, unless what stood on its page is another post by now. */
function approvedBy({ workspaceId, postId, platform }: Slot, share: ShareRequest): PlatformId[] {
  const ticked = share.targets ?? share.ticked ?? [platform]
  const now = withContent(workspaceId, requirePost(workspaceId, postId))
  const shown = { ...share.shown, targets: undefined }
  return isAsShown(now, shown) && isAsShown(now, shown, ticked) ? ticked : [platform]
}

/** A share is for now, so a plan makes way for it. */
function keepForOwner({ workspaceId, postId, platform }: Slot, post: Post, share: ShareRequest): void {
  const targets = [...(share.targets ?? targetsOf(post)), platform, ...livePlatforms(post)]
  keepTexts(workspaceId, updatePost(workspaceId, postId, { targets: [...new Set(targets)] }), share)
  if (share.noLocation !== undefined) updateDetails(workspaceId, postId, { locationOff: share.noLocation })
  dropPlan(workspaceId, post)
}

/** Stores what a share brings, if its page showed what that platform gets. Whoever may approve does so with it. */
function submit(person: Person, slot: Slot, post: Post, share: ShareRequest): Submitted {
  const { workspaceId, postId, platform } = slot
  const mustAsk = needsApproval(person)
  return transaction<Submitted>(() => {
    requireAsShown(workspaceId, postId, share.shown, [platform])
    const keep = () =>
      mustAsk
        ? keepForOwner(slot, post, share)
        : keepTexts(workspaceId, keepTargets(workspaceId, post, share), share)
    const submitted = submitPost(person, postId, keep, approvedBy(slot, share))
    // What was to be sent for approval is not published, though it needs none by now.
    if (share.shown?.toOwner && !submitted.awaitsApproval) throw new PostChanged()
    // Nobody has seen the video that a device brings to a platform itself. An approved one is sent from here.
    return mustAsk && share.video ? holdForApproval(person, requirePost(workspaceId, postId)) : submitted
  })
}

/** What a share sends. One that has to wait for the owner ends here. */
export function prepareShare(person: Person, slot: Slot, share: ShareRequest): Submission {
  return prepareSubmission(slot, share, (post) => {
    if (submit(person, slot, post, share).awaitsApproval) throw new AwaitsApproval()
  })
}
