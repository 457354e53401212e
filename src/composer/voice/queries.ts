/*
 * Wraps the voice job as a mutation: runJob is given the call that starts it, and the result is
 * typed as a draft.
 */
import { mutationOptions } from '@tanstack/react-query'
import { runJob } from '#core/data/run-job.ts'
import { startVoicePostJob } from './operations.ts'
import type { VoicePostDraft } from './voice-post.ts'

export const voicePostMutation = () =>
  mutationOptions({
    mutationFn: (data: Parameters<typeof startVoicePostJob>[0]['data']) =>
      runJob<VoicePostDraft>(() => startVoicePostJob({ data })),
  })
