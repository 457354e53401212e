import { createHash } from 'node:crypto'
import {
  type ClientErrorReport,
  maskEmailAddresses,
  MAX_MESSAGE_LENGTH,
  MAX_STACK_LENGTH,
} from '#core/errors/error-report.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'

/** The same report, however often it came. */
export interface ErrorLogEntry extends ClientErrorReport {
  id: string
  count: number
  lastSeen: string
  resolved: boolean
}

/** Anybody can send a report, so the log must not grow with them. */
export const MAX_ERROR_LOG_ENTRIES = 500
const MAX_CONTEXT_LENGTH = 200
const MAX_RELEASE_LENGTH = 20

export const errorLog = collection<ErrorLogEntry, ServiceId>('error-log', {
  sortBy: (entry) => entry.lastSeen,
})

/** E-mail addresses, and the places where tokens travel: the values of a query, an invitation's path, a header. */
function masked(text: string, maxLength: number): string {
  return maskEmailAddresses(text)
    .replace(/([?&#][\w.-]{1,40}=)[^\s&#]+/g, '$1…')
    .replace(/(\/davet\/|Bearer )\S+/g, '$1…')
    .slice(0, maxLength)
}

export function recordErrorReport(report: ClientErrorReport, now: Date): void {
  const fault = {
    message: masked(report.message, MAX_MESSAGE_LENGTH),
    context: masked(report.context, MAX_CONTEXT_LENGTH),
    platform: report.platform,
    release: masked(report.release, MAX_RELEASE_LENGTH),
  }
  const id = createHash('sha256').update(JSON.stringify(fault)).digest('hex')

  transaction(() => {
    errorLog.put(SERVICE, id, {
      ...fault,
      id,
      stack: masked(report.stack, MAX_STACK_LENGTH),
      count: (errorLog.get(SERVICE, id)?.count ?? 0) + 1,
      lastSeen: now.toISOString(),
      resolved: false,
    })
    errorLog.keepLatest(SERVICE, MAX_ERROR_LOG_ENTRIES)
  })
}
