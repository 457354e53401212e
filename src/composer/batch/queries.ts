/*
 * Ties starting the batch plan job and waiting for its result into one mutation.
 */
import { mutationOptions } from '@tanstack/react-query'
import { runJob } from '#core/data/run-job.ts'
import type { BatchPlan } from './batch-plan.ts'
import { startBatchPlanJob } from './operations.ts'

export const batchPlanMutation = () =>
  mutationOptions({
    mutationKey: ['batch-plan'],
    // Allows 35 attempts at an interval of 1000 ms.
    mutationFn: (data: Parameters<typeof startBatchPlanJob>[0]['data']) =>
      runJob<BatchPlan>(() => startBatchPlanJob({ data }), { intervalMs: 1000, maxAttempts: 35 }),
  })
