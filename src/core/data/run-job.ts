import { pollJobResult, type PollOptions } from '#core/operations/poll-job.ts'
import { resendIfLost } from './lost-answer.ts'

/** Enough for a text, which takes some seconds. */
const FOR_A_TEXT = { intervalMs: 800, maxAttempts: 35 }

/** Has the service begin a job, also where its answer was lost, and waits for the result. */
export async function runJob<Result>(
  start: () => Promise<{ jobId: string }>,
  polling: PollOptions = FOR_A_TEXT,
): Promise<Result> {
  const { jobId } = await resendIfLost(start)
  return pollJobResult<Result>(jobId, polling)
}
