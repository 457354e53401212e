import { createServerFn } from '@tanstack/react-start'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as grid from '#service/planning/grid.ts'
import * as input from '#service/planning/inputs.ts'

export const getGridPreview = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => grid.gridPreviewOf(context.actor.workspaceId))

export const togglePinnedPost = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.pin))
  .handler(({ context, data }) => grid.togglePin(context.actor.workspaceId, data.id, data.pinned))

export const reorderPlannedPosts = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.order))
  .handler(({ context, data }) => grid.reorderPlannedPosts(context.actor, data.ids))
