/*
 * Registers the jobs for boosts and for the monthly report mail.
 */
import type { Handlers } from '#service/feature.ts'
import { boostJob } from './boost.ts'
import { monthlyMailJob } from './monthly-mail.ts'

export const handlers: Handlers = { jobs: [boostJob, monthlyMailJob] }
