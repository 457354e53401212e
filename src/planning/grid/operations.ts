/*
 * Exposes the grid's one read and two writes to signed-in users; the workspace is taken from the
 * actor in the context, not from the request's data, and the writes validate their input first.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as grid from '#service/planning/grid.ts'
import * as input from '#service/planning/inputs.ts'

export const getGridPreview = signedIn().handler(({ context }) =>
  grid.gridPreviewOf(context.actor.workspaceId),
)

export const togglePinnedPost = signedIn({ method: 'POST' })
  .validator(checked(input.pin))
  .handler(({ context, data }) => grid.togglePin(context.actor.workspaceId, data.id, data.pinned))

export const reorderPlannedPosts = signedIn({ method: 'POST' })
  .validator(checked(input.order))
  .handler(({ context, data }) => grid.reorderPlannedPosts(context.actor, data.ids))
