import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import * as signals from '#service/planning/signals.ts'

export const getRadarCard = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => signals.radarCardOf(context.actor.workspaceId))

export const createRadarPostDraft = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .handler(({ context }) => signals.draftPostFromSignal(context.actor))

export const createRadarAdDraft = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .handler(({ context }) => signals.draftAdFromSignal(context.actor))
