/*
 * Turns the start of a script job and the wait for its result into one mutation, which resolves
 * with the finished script.
 */
import { mutationOptions } from '@tanstack/react-query'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { pollJobResult } from '#core/operations/poll-job.ts'
import { startReelScriptJob } from './operations.ts'
import type { ReelScript } from './reel-script.ts'

export const writeScriptMutation = () =>
  mutationOptions({
    async mutationFn(data: Parameters<typeof startReelScriptJob>[0]['data']) {
      const { jobId } = await resendIfLost(() => startReelScriptJob({ data }))
      // 35 attempts at 800 ms apart come to about 28 seconds of waiting.
      return pollJobResult<ReelScript>(jobId, { intervalMs: 800, maxAttempts: 35 })
    },
  })
