/*
 * Wraps the boost operations as query and mutation options, so that components share the same keys
 * and retry rules.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { pollJobResult } from '#core/operations/poll-job.ts'
import type { BoostCampaignResult, BoostQuestion } from './boost.ts'
import { analyzeBoostEligibility, createBoostCampaign, getPostRealMetrics } from './operations.ts'

/** Read anew at each opening of the dialog. */
export const postMetricsQuery = (postId: string) =>
  queryOptions({
    queryKey: ['post-real-metrics', postId],
    meta: { shows: ['connections', 'posts', 'inbox'] },
    queryFn: () => getPostRealMetrics({ data: { postId } }),
    gcTime: 0,
  })

/**
 * The whole question is part of the key, so changed figures count as a different query and are
 * analysed afresh.
 */
export const boostAnalysisQuery = (question: BoostQuestion) =>
  queryOptions({
    queryKey: ['boost-analysis', question],
    queryFn: () => analyzeBoostEligibility({ data: question }),
    gcTime: 0,
  })

export const boostCampaignMutation = (postId: string) =>
  mutationOptions({
    async mutationFn(budget: number) {
      const { jobId } = await createBoostCampaign({ data: { postId, budget, confirmedByModal: true } })
      // The campaign is made by a job, so the mutation stays pending until polling ends. 25
      // attempts at 300 ms apart come to about 7.5 seconds, plus the time of the requests.
      return pollJobResult<BoostCampaignResult>(jobId, { intervalMs: 300, maxAttempts: 25 })
    },
    retry: retryIfLost,
  })
