import type { Locale } from '#core/config/locale.ts'
import type { JobStatus } from '#core/operations/poll-job.ts'
import type { Owner, WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

export interface Job<Input, O extends Owner = WorkspaceId> {
  id: string
  owner: O
  input: Input
  /** The language in which the job was asked for, and in which a refusal is told. */
  locale: Locale
  dueAt: string
  /** Aborted at the time limit, when the job has been closed as failed. */
  signal: AbortSignal
}

export interface Limits {
  timeLimitMs: number
  /** How many jobs of this kind run at once; the others wait in the order of their times. */
  atOnce: number
}

export interface JobKind extends Limits {
  name: string
  run(job: Job<unknown, Owner>): unknown
  onGivenUp?(job: Job<unknown, Owner>): void
  /** Of a repeating job. */
  nextTime?: (after: Date) => Date
}

export interface OpenJob extends Omit<Job<unknown, Owner>, 'signal'> {
  kind: string
  /** Differs each time a job is started under the same id. */
  run: string
  /** How often it was begun. It is counted beforehand, since a job that kills the process counts nothing. */
  attempts?: number
}

// Both are secret, because nobody knows what a job carries.
export const openJobs = collection<OpenJob, Owner>('job', { sortBy: (job) => job.dueAt, secret: true })

export const endedJobs = collection<JobStatus & { at: string }, Owner>('ended-job', {
  sortBy: (job) => job.at,
  secret: true,
})
