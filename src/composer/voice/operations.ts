/*
 * Starts the server job that drafts a post from spoken words, for a signed-in user. The text is
 * trimmed before its length is checked, so blanks alone are refused.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { voicePostJob } from '#service/words/voice-post.ts'
import { SPOKEN_TEXT_MAX } from './voice-post.ts'

export const startVoicePostJob = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        spokenText: z.string().trim().min(1).max(SPOKEN_TEXT_MAX),
        businessName: z.string().max(200).optional(),
      }),
    ),
  )
  .handler(({ context, data }) => voicePostJob.startFor(context.actor, data.spokenText))
