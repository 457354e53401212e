import type { Handlers } from '#service/feature.ts'
import { queueTurnJob } from './turns.ts'

export const handlers: Handlers = { jobs: [queueTurnJob] }
