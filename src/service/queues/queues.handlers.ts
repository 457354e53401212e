/*
 * Registers the jobs from turns.ts that keep repeating plans moving.
 */
import type { Handlers } from '#service/feature.ts'
import { queueTurnJob, rightTurnsJob } from './turns.ts'

export const handlers: Handlers = { jobs: [queueTurnJob, rightTurnsJob] }
