/*
 * Registers the jobs that finish removals: the second pass and two repeating clean-ups.
 */
import type { Handlers } from '#service/feature.ts'
import { emptyLogs, rewriteFilesAtNight } from './remains.ts'
import { sweepRemovedAccount } from './remove-account.ts'

export const handlers: Handlers = { jobs: [sweepRemovedAccount, emptyLogs, rewriteFilesAtNight] }
