import {
  type ClientErrorReport,
  maskEmailAddresses,
  MAX_ERROR_LENGTH,
  MAX_STACK_LENGTH,
} from '#core/errors/error-report.ts'
import { formatDateTime } from '#locale/dates.ts'
import { digestOf } from '#service/secrets.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import type { ErrorLog, ErrorLogEntry } from '#staff/errors/error-log.ts'

type Report = Omit<ClientErrorReport, 'platform'> & { platform: string }

/** Here `lastSeen` is an ISO instant. */
type StoredEntry = ErrorLogEntry & Report

/** Anybody can send a report, so the log must not grow with them. */
export const MAX_ERROR_LOG_ENTRIES = 500
const MAX_CONTEXT_LENGTH = 200
const MAX_RELEASE_LENGTH = 20

const byLastSeen = { sortBy: (entry: StoredEntry) => entry.lastSeen }

export const errorLog = collection<StoredEntry, ServiceId>('error-log', byLastSeen)
/** Apart from the reports, so that no flood of those pushes a failure of the service out. */
const serverErrorLog = collection<StoredEntry, ServiceId>('server-error-log', byLastSeen)
const LOGS = [errorLog, serverErrorLog]

/** A long run with a digit in it, unless it names a built file. Ids go too, so that one fault stays one entry. */
const withoutKeys = (text: string) =>
  text.replace(/[\w-]{20,}(?:\.(?:js|css)\b)?/g, (run) => (/\d/.test(run) && !run.includes('.') ? '…' : run))

/** E-mail addresses, keys, and the places where tokens travel: a query, an invitation's path, a header. */
function masked(text: string, maxLength: number): string {
  return withoutKeys(maskEmailAddresses(text))
    .replace(/([?&#][\w.-]{1,40}=)[^\s&#]+/g, '$1…')
    .replace(/((?:token|secret|password|key)"?[=:] ?"?)[^\s&#"]+/gi, '$1…')
    .replace(/(\/davet\/|Bearer )\S+/g, '$1…')
    .slice(0, maxLength)
}

function record(log: typeof errorLog, report: Report, now: Date, place?: string): void {
  const fault = {
    message: masked(report.message, MAX_ERROR_LENGTH),
    context: masked(report.context, MAX_CONTEXT_LENGTH),
    platform: report.platform,
    release: masked(report.release, MAX_RELEASE_LENGTH),
  }
  const id = digestOf(JSON.stringify(fault))

  transaction(() => {
    log.put(SERVICE, id, {
      ...fault,
      ...(place && { context: place }),
      id,
      stack: masked(report.stack, MAX_STACK_LENGTH),
      count: (log.get(SERVICE, id)?.count ?? 0) + 1,
      lastSeen: now.toISOString(),
      resolved: false,
    })
    log.keepLatest(SERVICE, MAX_ERROR_LOG_ENTRIES)
  })
}

export function recordErrorReport(report: ClientErrorReport, now: Date): void {
  record(errorLog, report, now)
}

/** The same fault is one entry, wherever it arose. It names the latest place. */
export function recordServerError(error: unknown, now: Date, place: string): void {
  const { message, stack = '' } = error instanceof Error ? error : { message: String(error) }
  record(serverErrorLog, { message, stack, context: '', platform: 'server', release: 'local' }, now, place)
}

/** Open entries first, the latest of them on top. */
export function readErrorLog(): ErrorLog {
  const entries = LOGS.flatMap((log) => log.list(SERVICE)).sort(
    (a, b) => Number(a.resolved) - Number(b.resolved) || b.lastSeen.localeCompare(a.lastSeen),
  )
  return {
    open: countOpenErrors(),
    rows: entries.map(({ stack: _stack, ...entry }) => ({
      ...entry,
      lastSeen: formatDateTime(entry.lastSeen),
    })),
  }
}

export function countOpenErrors(seenSince?: Date): number {
  const open = { where: { resolved: false }, from: seenSince?.toISOString() }
  return LOGS.reduce((sum, log) => sum + log.count(SERVICE, open), 0)
}

export function resolveError(id: string): { ok: boolean } {
  return { ok: LOGS.some((log) => log.update(SERVICE, id, (entry) => ({ ...entry, resolved: true }))) }
}
