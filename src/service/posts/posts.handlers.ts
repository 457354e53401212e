/*
 * Registers two background jobs and a summary whose count of pending approvals is 0 for actors who
 * may not manage.
 */
import type { Handlers } from '#service/feature.ts'
import { may } from '#service/team/rights.ts'
import { deletionJob } from './delete-post.ts'
import { postJob } from './make-post.ts'
import { countAwaitingApproval } from './posts.ts'

export const handlers: Handlers = {
  jobs: [postJob, deletionJob],
  // For whoever can give it.
  summary: (actor) => ({
    pendingApprovals: may(actor, 'manage') ? countAwaitingApproval(actor.workspaceId) : 0,
  }),
}
