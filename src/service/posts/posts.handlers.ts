import type { Handlers } from '#service/feature.ts'
import { postJob } from './make-post.ts'
import { countAwaitingApproval } from './posts.ts'

export const handlers: Handlers = {
  jobs: [postJob],
  summary: ({ workspaceId }) => ({ pendingApprovals: countAwaitingApproval(workspaceId) }),
}
