import { randomUUID } from 'node:crypto'
import { setTimeout as delay } from 'node:timers/promises'
import type { Locale } from '#core/config/locale.ts'
import type { JobStatus } from '#core/operations/poll-job.ts'
import { asRefusal } from '#service/failure.ts'
import { collection, transaction } from '#service/store/store.ts'

export interface Job<Input> {
  id: string
  owner: string
  input: Input
  /** The language in which the job was asked for, and in which a refusal is told. */
  locale: Locale
  dueAt: string
}

export interface JobKind {
  name: string
  run(job: Job<unknown>): unknown
}

interface OpenJob extends Job<unknown> {
  kind: string
  /** Differs each time a job is started under the same id. */
  run: string
}

interface StartOptions {
  /** An open job with this id is replaced: that is how a due time is moved. */
  id?: string
  dueAt?: Date
  locale?: Locale
}

const KEEP_ENDED_MS = 24 * 60 * 60_000
const LONGEST_SLEEP_MS = 30_000
const STOP_GRACE_MS = 5000

const open = collection<OpenJob>('job', { sortBy: (job) => job.dueAt })
const ended = collection<JobStatus & { at: string }>('ended-job', { sortBy: (job) => job.at })

let kinds: Map<string, JobKind> | undefined
let timer: NodeJS.Timeout | undefined
const running = new Map<string, Promise<void>>()

/**
 * Work that is done later. A job stays in the store until it has ended, so one that a stop interrupts runs
 * again from its beginning: `run` must be safe to repeat. List the kind under `jobs` in the feature's handlers.
 */
export function defineJob<Input>(name: string, run: (job: Job<Input>) => unknown) {
  return {
    name,
    run,
    start(owner: string, input: Input, options: StartOptions = {}): string {
      const { id = randomUUID(), dueAt = new Date(), locale = 'tr' } = options
      transaction(() => {
        ended.remove(owner, id)
        open.put(owner, id, {
          id,
          owner,
          input,
          locale,
          dueAt: dueAt.toISOString(),
          kind: name,
          run: randomUUID(),
        })
      })
      wakeIn(0)
      return id
    },
    cancel: (owner: string, id: string): boolean => open.remove(owner, id),
  }
}

export function jobStatus(owner: string, id: string): JobStatus | undefined {
  if (open.get(owner, id)) return { status: 'running' }
  const job = ended.get(owner, id)
  return job && { status: job.status, result: job.result, error: job.error }
}

export function startJobs(list: JobKind[]): void {
  kinds = new Map(list.map((kind) => [kind.name, kind]))
  wakeIn(0)
}

/** Lets running jobs finish; what takes too long is still in the store at the next start. */
export async function stopJobs(): Promise<void> {
  kinds = undefined
  clearTimeout(timer)
  await Promise.race([Promise.all(running.values()), delay(STOP_GRACE_MS, undefined, { ref: false })])
}

function wakeIn(ms: number): void {
  clearTimeout(timer)
  if (kinds) timer = setTimeout(runDueJobs, Math.min(ms, LONGEST_SLEEP_MS)).unref()
}

function runDueJobs(): void {
  const now = new Date()
  const due = open.everyone({ order: 'asc', upTo: now.toISOString() })
  for (const { value: job } of due) {
    const key = `${job.owner}/${job.id}`
    if (running.has(key)) continue
    const work = perform(job)
      .catch(console.error)
      .finally(() => running.delete(key))
    running.set(key, work)
  }

  const forgetBefore = new Date(now.getTime() - KEEP_ENDED_MS).toISOString()
  for (const { owner, id } of ended.everyone({ upTo: forgetBefore })) ended.remove(owner, id)

  const next = open.everyone({ order: 'asc', offset: due.length, limit: 1 })[0]
  wakeIn(next ? Date.parse(next.value.dueAt) - now.getTime() : LONGEST_SLEEP_MS)
}

async function perform(job: OpenJob): Promise<void> {
  const outcome = await outcomeOf(job)
  // Cancelled or started anew meanwhile: the record is no longer this run's to close.
  if (open.get(job.owner, job.id)?.run !== job.run) return wakeIn(0)
  transaction(() => {
    open.remove(job.owner, job.id)
    ended.put(job.owner, job.id, { ...outcome, at: new Date().toISOString() })
  })
}

async function outcomeOf(job: OpenJob): Promise<JobStatus> {
  try {
    const kind = kinds?.get(job.kind)
    if (!kind) throw new Error(`No handler file lists the job "${job.kind}".`)
    return { status: 'completed', result: await kind.run(job) }
  } catch (error) {
    return { status: 'failed', error: asRefusal(error).sentence[job.locale] }
  }
}
