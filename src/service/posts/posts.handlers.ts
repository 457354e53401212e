import type { Handlers } from '#service/feature.ts'
import { deletionJob } from './delete-post.ts'
import { postJob } from './make-post.ts'
import { countAwaitingApproval } from './posts.ts'

export const handlers: Handlers = {
  jobs: [postJob, deletionJob],
  summary: ({ workspaceId }) => ({ pendingApprovals: countAwaitingApproval(workspaceId) }),
}
