import { anewAfterReturn } from '#core/browser/anew-after-return.ts'
import type { OnConvertProgress } from '#media/convert/convert-image.ts'
import { failAsNotLoaded, isUnreadableInput } from '#media/failures.ts'
import type { JobInput, JobName, JobOutput } from './jobs.ts'
import { startWorker, StuckWorker, type PhotoWorker } from './start-worker.ts'

let shared: PhotoWorker | undefined

const hasWorkers = () => typeof Worker !== 'undefined' && typeof OffscreenCanvas !== 'undefined'
const sharedWorker = () => (shared ??= startWorker(() => (shared = undefined)))

/** Fetches the worker's code now, for a screen that must still take photos once the connection is gone. */
export function preloadWorker(): void {
  try {
    if (hasWorkers()) sharedWorker()
  } catch {
    // The page will do the jobs.
  }
}

/** Runs a job in the page's one worker. Without a worker, or when it lets us down, the page does the job. */
export const runMediaJob = <Name extends JobName>(
  job: Name,
  input: JobInput<Name>,
  onProgress?: OnConvertProgress,
): Promise<JobOutput<Name>> => anewAfterReturn(() => runOnce(job, input, onProgress))

async function runOnce<Name extends JobName>(
  job: Name,
  input: JobInput<Name>,
  onProgress?: OnConvertProgress,
): Promise<JobOutput<Name>> {
  if (hasWorkers()) {
    try {
      return await sharedWorker().run(job, input, onProgress)
    } catch (error) {
      if (isUnreadableInput(error)) throw error
      // A file that may hold a thread for ever must not get the page's.
      if (error instanceof StuckWorker) {
        const own = startWorker()
        return own.run(job, input, onProgress).finally(own.end)
      }
    }
  }
  const { runJob } = await import('./jobs.ts').catch(failAsNotLoaded)
  return runJob(job, input, onProgress)
}
