import { mutationOptions } from '@tanstack/react-query'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { pollJobResult } from '#core/operations/poll-job.ts'
import type { BatchPlan } from './batch-plan.ts'
import { startBatchPlanJob } from './operations.ts'

export const batchPlanMutation = () =>
  mutationOptions({
    async mutationFn(data: Parameters<typeof startBatchPlanJob>[0]['data']) {
      const { jobId } = await resendIfLost(() => startBatchPlanJob({ data }))
      return pollJobResult<BatchPlan>(jobId, { intervalMs: 1000, maxAttempts: 35 })
    },
  })
