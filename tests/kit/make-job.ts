/*
 * Wraps an owner and an input in a job whose signal never aborts, as its controller isn't kept.
 */
import type { Job } from '#service/jobs/jobs.ts'
import type { Owner } from '#service/store/owner.ts'

/** For calling a kind's `run` directly. */
export function makeJob<Input, O extends Owner>(owner: O, input: Input, id = ''): Job<Input, O> {
  return { id, owner, input, locale: 'tr', dueAt: '', signal: new AbortController().signal }
}
