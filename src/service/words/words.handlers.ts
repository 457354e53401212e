/*
 * Registers the jobs that write scripts, voice posts, batch plans and bundles with the service.
 */
import type { Handlers } from '#service/feature.ts'
import { batchPlanJob } from './batch-plan.ts'
import { bundleJob } from './bundle.ts'
import { scriptJob } from './script.ts'
import { voicePostJob } from './voice-post.ts'

export const handlers: Handlers = { jobs: [scriptJob, voicePostJob, batchPlanJob, bundleJob] }
