import { mutationOptions } from '@tanstack/react-query'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { pollJobResult } from '#core/operations/poll-job.ts'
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

const POLLING = { intervalMs: 800, maxAttempts: 35 }

export const commentAnalysisMutation = () =>
  mutationOptions({
    async mutationFn() {
      const { jobId } = await resendIfLost(() => startCommentAnalysisJob())
      return pollJobResult<CommentAnalysisResult>(jobId, { intervalMs: 1000, maxAttempts: 40 })
    },
  })

export const radarMutation = () =>
  mutationOptions({
    async mutationFn(competitors: CompetitorInput[]) {
      const { jobId } = await resendIfLost(() => startCompetitorRadarJob({ data: { competitors } }))
      return pollJobResult<CompetitorRadarResult>(jobId, POLLING)
    },
  })

export const creatorMessagesMutation = () =>
  mutationOptions({
    async mutationFn(data: InfluencerRequest) {
      const { jobId } = await resendIfLost(() => startInfluencerTemplatesJob({ data }))
      return pollJobResult<InfluencerTemplatesResult>(jobId, POLLING)
    },
  })
