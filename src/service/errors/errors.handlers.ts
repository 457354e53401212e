/*
 * Takes error reports from the clients and hands them to the log, without asking for a session, so
 * people who are signed out can report too.
 */
import { z } from 'zod'
import { CLIENT_PLATFORMS, ERROR_REPORT_PATH } from '#core/errors/error-report.ts'
import type { Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { readJson } from '#service/http/body.ts'
import { recordErrorReport } from './error-log.ts'

const MAX_REPORT_BYTES = 16 * 1024

const reportSchema = z.object({
  message: z.string(),
  stack: z.string(),
  platform: z.enum(CLIENT_PLATFORMS),
  release: z.string(),
  context: z.string(),
})

export const handlers: Handlers = {
  addresses: [
    openAddress('POST', ERROR_REPORT_PATH, async ({ request }) => {
      // The time is the service's own, as the order and trimming of the log depend on it.
      recordErrorReport(await readJson(request, reportSchema, MAX_REPORT_BYTES), new Date())
      return json({ ok: true })
    }),
  ],
}
