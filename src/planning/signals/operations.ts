/*
 * Runs the radar's one read and two draft actions for a signed-in user, handing the signals
 * service the actor from the context and no caller input.
 */
import { signedIn } from '#core/operations/guards.ts'
import * as signals from '#service/planning/signals.ts'

export const getRadarCard = signedIn().handler(({ context }) =>
  signals.radarCardOf(context.actor.workspaceId),
)

export const createRadarPostDraft = signedIn({ method: 'POST' }).handler(({ context }) =>
  signals.draftPostFromSignal(context.actor),
)

export const createRadarAdDraft = signedIn({ method: 'POST' }).handler(({ context }) =>
  signals.draftAdFromSignal(context.actor),
)
