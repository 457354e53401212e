/*
 * Declares the requests by which a signed-in user creates, opens and approves a plan. Their inputs
 * pass a schema first; the handlers then add the actor, or the actor's workspace id, and leave the
 * work to the plan service.
 */
import { z } from 'zod'
import { RECORDING_MAX_BYTES, SPOKEN_TEXT_MAX } from '#composer/voice/voice-post.ts'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { approveStep, createPlan, openPlan } from '#service/velko/plans.ts'
import { VELKO_STEPS } from './velko-plan.ts'

/**
 * Takes either written text or a recording. Text is trimmed before it is measured, so blanks alone
 * fail `min(1)`. Base64 makes 4 letters of 3 bytes, so twice the byte limit has room for a full
 * recording.
 */
export const createVelkoPlan = signedIn({ method: 'POST' })
  .validator(
    checked(
      z
        .union([
          z.object({ text: z.string().normalize().trim().min(1).max(SPOKEN_TEXT_MAX) }),
          z.object({ audioBase64: z.string().max(RECORDING_MAX_BYTES * 2), audioMime: z.string().max(100) }),
        ])
        .and(z.object({ businessName: z.string().max(200).optional() })),
    ),
  )
  .handler(({ context, data }) => createPlan(context.actor, data))

/**
 * The workspace comes from the actor, not from the caller's data, which names only the plan.
 */
export const openVelkoPlan = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id: z.string().max(100) })))
  .handler(({ context, data }) => openPlan(context.actor.workspaceId, data.id))

export const approveVelkoPlanStep = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id: z.string().max(100), step: z.enum(VELKO_STEPS) })))
  .handler(({ context, data }) => approveStep(context.actor, data.id, data.step))

export const takeFiles = [createVelkoPlan]
