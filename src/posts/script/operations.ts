/*
 * Checks a script request and starts a job for it on behalf of the signed-in caller. The limits
 * and choices are those the form uses, so the two cannot drift apart.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { scriptJob } from '#service/words/script.ts'
import {
  SCRIPT_AUDIENCES,
  SCRIPT_DETAILS_MAX,
  SCRIPT_PLATFORMS,
  SCRIPT_SUBJECT_MAX,
  SCRIPT_TONES,
} from './reel-script.ts'

/**
 * The subject is trimmed before it is measured: three spaces become an empty string and fail
 * `min(1)`.
 */
export const startReelScriptJob = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        productName: z.string().trim().min(1).max(SCRIPT_SUBJECT_MAX),
        details: z.string().max(SCRIPT_DETAILS_MAX).optional(),
        brandVoice: z.enum(SCRIPT_TONES),
        audience: z.enum(SCRIPT_AUDIENCES),
        platform: z.enum(SCRIPT_PLATFORMS),
        businessName: z.string().max(200).optional(),
      }),
    ),
  )
  .handler(({ context, data }) => scriptJob.startFor(context.actor, data))
