import { mutationOptions } from '@tanstack/react-query'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { pollJobResult } from '#core/operations/poll-job.ts'
import { startVoicePostJob } from './operations.ts'
import type { VoicePostDraft } from './voice-post.ts'

export const voicePostMutation = () =>
  mutationOptions({
    async mutationFn(data: Parameters<typeof startVoicePostJob>[0]['data']) {
      const { jobId } = await resendIfLost(() => startVoicePostJob({ data }))
      return pollJobResult<VoicePostDraft>(jobId, { intervalMs: 800, maxAttempts: 35 })
    },
  })
