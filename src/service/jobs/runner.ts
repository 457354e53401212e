import { randomUUID } from 'node:crypto'
import { setTimeout as delay } from 'node:timers/promises'
import type { JobStatus } from '#core/operations/poll-job.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { DAY_MS, MINUTE_MS } from '#locale/dates.ts'
import { duringWork } from '#service/current-work.ts'
import { asRefusal, logFailure } from '#service/failure.ts'
import { isDiskFull } from '#service/store/disk-full.ts'
import { SERVICE } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { requireUniqueNames } from '#service/unique-names.ts'
import { endedJobs, type JobKind, type OpenJob, openJobs } from './records.ts'

export const MAX_ATTEMPTS = 3

const KEEP_ENDED_MS = DAY_MS
const LONGEST_SLEEP_MS = 30_000
const STOP_GRACE_MS = 5000

const TOOK_TOO_LONG = { tr: 'İşlem çok uzun sürdü. Yeniden dene.', en: 'It took too long. Try again.' }

let kinds: Map<string, JobKind> | undefined
let timer: NodeJS.Timeout | undefined
const running = new Map<string, { job: OpenJob; work: Promise<void> }>()

export function startJobs(list: JobKind[]): void {
  requireUniqueNames(
    'job',
    list.map(({ name }) => name),
  )
  kinds = new Map(list.map((kind) => [kind.name, kind]))
  wakeJobs()
}

/** Lets running jobs finish; what takes too long is still in the store at the next start. */
export async function stopJobs(): Promise<void> {
  kinds = undefined
  clearTimeout(timer)
  const allEnded = Promise.all([...running.values()].map(({ work }) => work))
  await Promise.race([allEnded, delay(STOP_GRACE_MS, undefined, { ref: false })])
  // An orderly stop is not the job's fault, and costs it no attempt.
  for (const { job } of running.values()) if (isCurrent(job)) openJobs.put(job.owner, job.id, job)
}

export function wakeJobs(inMs = 0): void {
  clearTimeout(timer)
  // Or what a job does would count as part of the call that has woken it.
  const run = () => duringWork({ name: 'due jobs' }, runDueJobs)
  if (kinds) timer = setTimeout(run, Math.min(inMs, LONGEST_SLEEP_MS)).unref()
}

function scheduleRepeat({ name, nextTime }: JobKind): void {
  if (!nextTime) return
  const dueAt = nextTime(new Date()).toISOString()
  openJobs.put(SERVICE, name, {
    id: name,
    owner: SERVICE,
    input: null,
    locale: 'tr',
    dueAt,
    kind: name,
    run: randomUUID(),
  })
}

/**
 * A job that waits for another time than its next got it from an earlier release, or from a clock that ran ahead and has
 * been set right since. The minute spares those that have just run when a clock is put back by a little.
 */
function keepRepeating(kind: JobKind, now: Date): void {
  const soon = new Date(now.getTime() + MINUTE_MS)
  const next = kind.nextTime?.(soon).toISOString()
  const waiting = openJobs.get(SERVICE, kind.name)
  const isRight = waiting && (waiting.dueAt <= soon.toISOString() || waiting.dueAt === next)
  if (next && !isRight) scheduleRepeat(kind)
}

/** False once it was cancelled or started anew: the record is then no longer this run's. */
const isCurrent = (job: OpenJob) => openJobs.get(job.owner, job.id)?.run === job.run

/** Jobs that a crash interrupted run one after another, so that the guilty one does not use up the others' attempts. */
function hasRoomFor({ kind, attempts }: OpenJob): boolean {
  const others = [...running.values()].map(({ job }) => job)
  if (attempts && others.some((other) => other.attempts)) return false
  return others.filter((other) => other.kind === kind).length < (kinds?.get(kind)?.atOnce ?? 1)
}

function runDueJobs(): void {
  // First of all: the store may fail below, and the next round must come all the same.
  wakeJobs(LONGEST_SLEEP_MS)
  try {
    const now = new Date()
    for (const kind of kinds?.values() ?? []) keepRepeating(kind, now)
    beginDueJobs(now)
    forgetEndedJobs()
  } catch (error) {
    logFailure(error)
  }
}

function beginDueJobs(now: Date): void {
  const due = openJobs.everyone({ order: 'asc', upTo: now.toISOString() })
  for (const { value: job } of due) {
    const key = `${job.owner}/${job.id}`
    if (running.has(key) || !hasRoomFor(job) || !isCurrent(job)) continue
    const work = duringWork({ name: `job ${job.kind}`, shop: job.owner }, () =>
      // After a failure of the store the job waits for the next round, or it would run without a pause.
      perform(job, kinds?.get(job.kind)).then(() => wakeJobs(), logFailure),
    ).finally(() => running.delete(key))
    running.set(key, { job, work })
    // The service answers others before it begins the next.
    return wakeJobs()
  }

  const next = openJobs.everyone({ order: 'asc', offset: due.length, limit: 1 })[0]
  if (next) wakeJobs(Date.parse(next.value.dueAt) - now.getTime())
}

function forgetEndedJobs(): void {
  const upTo = new Date(Date.now() - KEEP_ENDED_MS).toISOString()
  for (const { owner, id } of endedJobs.everyone({ upTo })) endedJobs.remove(owner, id)
}

async function perform(job: OpenJob, kind: JobKind | undefined): Promise<void> {
  const outcome = await attempt(job, kind).then(
    (result): JobStatus => ({ status: 'completed', result }),
    (error: unknown): JobStatus => {
      // It has not ended: a later round finds it again, and perhaps room.
      if (isDiskFull(error)) throw error
      return { status: 'failed', error: asRefusal(error).sentence[job.locale] }
    },
  )
  if (!isCurrent(job)) return
  transaction(() => {
    openJobs.remove(job.owner, job.id)
    endedJobs.put(job.owner, job.id, { ...outcome, at: new Date().toISOString() })
    if (kind) scheduleRepeat(kind)
  })
}

async function attempt(open: OpenJob, kind: JobKind | undefined): Promise<unknown> {
  if (!kind) throw new Error(`No handler file lists the job "${open.kind}".`)
  const limit = new AbortController()
  const job = { ...open, signal: limit.signal }
  const attempts = (open.attempts ?? 0) + 1
  if (attempts > MAX_ATTEMPTS) {
    kind.onGivenUp?.(job)
    throw new Error(`The job "${kind.name}" was begun ${MAX_ATTEMPTS} times and never ended. It is given up.`)
  }
  openJobs.put(open.owner, open.id, { ...open, attempts })

  const overdue = Promise.withResolvers<never>()
  const deadline = setTimeout(() => {
    overdue.reject(new Refusal(TOOK_TOO_LONG, 504))
    limit.abort()
  }, kind.timeLimitMs).unref()
  try {
    return await Promise.race([overdue.promise, kind.run(job)])
  } finally {
    clearTimeout(deadline)
    if (limit.signal.aborted) kind.onGivenUp?.(job)
  }
}
