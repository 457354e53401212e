/*
 * Adds the console's health job to the service and reports two lines, the console's address and
 * its code.
 */
import type { Handlers } from '#service/feature.ts'
import { CONSOLE_ADDRESS } from '#staff/admin-urls.ts'
import { healthJob } from './health.ts'
import { consoleCode } from './unlock.ts'

export const handlers: Handlers = {
  jobs: [healthJob],
  report: () => [`Staff console: ${CONSOLE_ADDRESS}`, `Staff console code: ${consoleCode()}`],
}
