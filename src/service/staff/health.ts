/*
 * Runs the health checks every quarter of an hour, stores each result and works out how much of
 * the time the sites answered. checkHealth starts a run and puts its promise in latestRun, where
 * readHealthDesk waits for it and adds the stored runs as history. uptimePercent reads the stored
 * runs alone, so a run that could not be stored counts there as a missing one. The repeating job
 * and the desk both go through checkHealth and so share latestRun.
 */
import { randomUUID } from 'node:crypto'
import { DAY_MS } from '#locale/dates.ts'
import { logFailure } from '#service/failure.ts'
import { defineRepeatingJob } from '#service/jobs/jobs.ts'
import { everyMinutes } from '#service/jobs/times.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { type HealthDesk, type HealthReport, WARNING_MARK } from '#staff/health/health.ts'
import { HEALTH_CHECKS, type HealthCheck } from './health-checks.ts'

const PERIOD_MINUTES = 15
const PERIOD_MS = PERIOD_MINUTES * 60_000
/**
 * 30 days of 96 quarters are 2,880 periods.
 */
const MEASURED_PERIODS = (30 * DAY_MS) / PERIOD_MS
/** With room for the runs that starts add. */
const KEPT_RUNS = 2 * MEASURED_PERIODS
const SHOWN_REPORTS = 10

type Run = HealthReport & { siteOk: boolean }

const runs = collection<Run, ServiceId>('health-run', { sortBy: (run) => run.ranAt })

/** Held here too, since a run that finds the store broken cannot be stored. */
let latestRun: Promise<Run> | undefined

async function runChecks(): Promise<Run> {
  const ranAt = new Date().toISOString()
  const failed: HealthCheck[] = []
  // One check after another, so the failed ones keep the order of the list in the report.
  for (const check of HEALTH_CHECKS) {
    // Promise.try also turns a synchronous throw into a rejection, so a check that breaks counts
    // as failed and the others still run.
    if (!(await Promise.try(check.passes).catch(() => false))) failed.push(check)
  }
  const run = {
    id: randomUUID(),
    ranAt,
    ok: failed.length === 0,
    siteOk: !failed.some(({ isOfSite }) => isOfSite),
    passed: HEALTH_CHECKS.length - failed.length,
    total: HEALTH_CHECKS.length,
    lines: failed.map(({ fault, remedy }) => {
      const told = typeof fault === 'string' ? fault : fault()
      return `${WARNING_MARK} ${told}, yapılacak: ${remedy}`
    }),
  }
  // A store that cannot be written is one of the faults to report, so the error is logged and the
  // run still reaches its reader.
  try {
    runs.put(SERVICE, run.id, run)
    runs.keepLatest(SERVICE, KEPT_RUNS)
  } catch (error) {
    logFailure(error)
  }
  return run
}

/**
 * The promise is set before the run has finished, so a second reader joins it instead of starting
 * another.
 */
export const checkHealth = () => (latestRun = runChecks())

export const healthJob = defineRepeatingJob('check-health', everyMinutes(PERIOD_MINUTES), checkHealth)

export async function readHealthDesk(): Promise<HealthDesk> {
  // After a start no run is held yet, and the first reader sets one off.
  const latest = await (latestRun ?? checkHealth())
  // The latest run is normally stored as well, so it is taken out here and put in front by hand.
  // That way it shows once, and also when storing it failed.
  const earlier = runs.list(SERVICE, { limit: SHOWN_REPORTS }).filter(({ id }) => id !== latest.id)
  const { ranAt, siteOk, ok, lines } = latest
  const lastSuccess = runs.list(SERVICE, { where: { ok: true }, limit: 1 })[0]?.ranAt
  return { ranAt, siteOk, ok, lines, lastSuccess, reports: [latest, ...earlier].slice(0, SHOWN_REPORTS) }
}

const periodOf = (instant: number) => Math.floor(instant / PERIOD_MS)

/** The share of quarter hours in which the sites were seen to answer. One without a run counts against it. */
export function uptimePercent(now: number): number | null {
  const [first] = runs.list(SERVICE, { order: 'asc', limit: 1 })
  if (!first) return null
  // The quarter that has just begun counts once it has had its run.
  const current = periodOf(now)
  // At 09:20 without a run since 09:15, the last period counted is the one from 09:00. Once the
  // run is stored, the current one counts.
  const last = runs.count(SERVICE, { from: new Date(current * PERIOD_MS).toISOString() })
    ? current
    : current - 1
  // Adding 1 makes the window exactly 2,880 periods with both ends counted. It does not reach back
  // before the first run, so a new service is not marked down for time before it.
  const since = Math.max(periodOf(Date.parse(first.ranAt)), last - MEASURED_PERIODS + 1)
  const answered = runs.list(SERVICE, {
    where: { siteOk: true },
    from: new Date(since * PERIOD_MS).toISOString(),
  })
  // Several runs in one quarter count once, and one good run is enough for that quarter.
  const periods = new Set(answered.map(({ ranAt }) => periodOf(Date.parse(ranAt))))
  // The bounds keep the result within 100 and the divisor at 1 or more, even for a time before the
  // first run.
  return Math.min(100, (100 * periods.size) / Math.max(1, last - since + 1))
}
