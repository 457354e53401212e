/*
 * Starts the three growth jobs for a signed-in user. The two that take input have it checked here,
 * against the limits in growth.ts, before their service sees it.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { startCommentAnalysis } from '#service/growth/comment-analysis.ts'
import { creatorMessagesJob } from '#service/growth/creator-messages.ts'
import { radarJob } from '#service/growth/radar.ts'
import { MAX_COMPETITORS, MAX_GROWTH_FIELD_LENGTH, MAX_NOTES_LENGTH } from './growth.ts'

/**
 * Trimming comes before the length checks, so a field of spaces counts as empty and is refused.
 */
const field = z.string().trim().min(1).max(MAX_GROWTH_FIELD_LENGTH)
/**
 * The notes may be an empty string, but the handle may not.
 */
const competitor = z.object({ handle: field, pastedCaptionsOrNotes: z.string().max(MAX_NOTES_LENGTH) })

export const startCommentAnalysisJob = signedIn({ method: 'POST' }).handler(({ context }) =>
  startCommentAnalysis(context.actor),
)

export const startCompetitorRadarJob = signedIn({ method: 'POST' })
  .validator(checked(z.object({ competitors: z.array(competitor).min(1).max(MAX_COMPETITORS) })))
  .handler(({ context, data }) => radarJob.startFor(context.actor, data.competitors))

/**
 * The niche may be left out, but an empty string fails `min(1)`: a blank field has to be sent as
 * undefined.
 */
export const startInfluencerTemplatesJob = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({ profileHandleOrUrl: field, offeredGiftProduct: field, influencerNiche: field.optional() }),
    ),
  )
  .handler(({ context, data }) => creatorMessagesJob.startFor(context.actor, data))
