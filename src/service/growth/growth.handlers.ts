/*
 * Hands the growth feature's three jobs to the service as its handlers.
 */
import type { Handlers } from '#service/feature.ts'
import { commentAnalysisJob } from './comment-analysis.ts'
import { creatorMessagesJob } from './creator-messages.ts'
import { radarJob } from './radar.ts'

export const handlers: Handlers = { jobs: [commentAnalysisJob, radarJob, creatorMessagesJob] }
