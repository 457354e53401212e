import { randomUUID } from 'node:crypto'
import type { Locale } from '#core/config/locale.ts'
import type { JobStatus } from '#core/operations/poll-job.ts'
import type { Owner, ServiceId, WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { endedJobs, type Job, type JobKind, type Limits, openJobs } from './records.ts'
import { wakeJobs } from './runner.ts'

export type { Job, JobKind }

interface KindOptions<Input, O extends Owner> extends Partial<Limits> {
  /** Tidies up after a job that ran out of time or of attempts, and so could not do it itself. */
  onGivenUp?(job: Job<Input, O>): void
}

interface StartOptions {
  /** An open job with this id is replaced: that is how a due time is moved. */
  id?: string
  dueAt?: Date
  locale?: Locale
}

const USUAL_LIMITS: Limits = { timeLimitMs: 5 * 60_000, atOnce: 16 }

/**
 * Work that is done later. A job stays in the store until it has ended, so one that a stop interrupts runs
 * again from its beginning: `run` must be safe to repeat. List the kind under `jobs` in the feature's handlers.
 */
export function defineJob<Input, O extends Owner = WorkspaceId>(
  name: string,
  run: (job: Job<Input, O>) => unknown,
  options: KindOptions<Input, O> = {},
) {
  return {
    ...USUAL_LIMITS,
    ...options,
    name,
    run,
    start(
      owner: O,
      input: Input,
      { id = randomUUID(), dueAt = new Date(), locale = 'tr' }: StartOptions = {},
    ): string {
      transaction(() => {
        endedJobs.remove(owner, id)
        openJobs.put(owner, id, {
          id,
          owner,
          input,
          locale,
          dueAt: dueAt.toISOString(),
          kind: name,
          run: randomUUID(),
        })
      })
      wakeJobs()
      return id
    },
    /** What a job that has not ended was started with. */
    openInput: (owner: O, id: string) => openJobs.get(owner, id)?.input as Input | undefined,
    cancel: (owner: O, id: string): boolean => openJobs.remove(owner, id),
  }
}

/**
 * The service's own job that comes again and again, also after a failure: listing it is enough. However many of its
 * times a stop has missed, it runs once, with the first of them as `dueAt`.
 */
export function defineRepeatingJob(
  name: string,
  nextTime: (after: Date) => Date,
  run: (job: Job<null, ServiceId>) => unknown,
): JobKind {
  return { ...USUAL_LIMITS, name, run, nextTime }
}

export function jobStatus(owner: Owner, id: string): JobStatus | undefined {
  if (openJobs.get(owner, id)) return { status: 'running' }
  const job = endedJobs.get(owner, id)
  return job && { status: job.status, result: job.result, error: job.error }
}
