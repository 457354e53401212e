/*
 * Wraps each growth job as a mutation that starts it and resolves with its typed result. `runJob`
 * gets a function that starts the job, not a started one.
 */
import { mutationOptions } from '@tanstack/react-query'
import { runJob } from '#core/data/run-job.ts'
import type {
  CommentAnalysisResult,
  CompetitorInput,
  CompetitorRadarResult,
  InfluencerRequest,
  InfluencerTemplatesResult,
} from './growth.ts'
import {
  startCommentAnalysisJob,
  startCompetitorRadarJob,
  startInfluencerTemplatesJob,
} from './operations.ts'

export const commentAnalysisMutation = () =>
  mutationOptions({
    mutationKey: ['comment-analysis'],
    // Sets its own pace: 1000 ms between attempts and 40 attempts, so roughly 40 seconds of
    // waiting.
    mutationFn: () =>
      runJob<CommentAnalysisResult>(() => startCommentAnalysisJob(), { intervalMs: 1000, maxAttempts: 40 }),
  })

export const radarMutation = () =>
  mutationOptions({
    mutationKey: ['radar'],
    // The operation validates an object, so the bare array is wrapped under `competitors`.
    mutationFn: (competitors: CompetitorInput[]) =>
      runJob<CompetitorRadarResult>(() => startCompetitorRadarJob({ data: { competitors } })),
  })

export const creatorMessagesMutation = () =>
  mutationOptions({
    mutationKey: ['creator-messages'],
    mutationFn: (data: InfluencerRequest) =>
      runJob<InfluencerTemplatesResult>(() => startInfluencerTemplatesJob({ data })),
  })
