import type { ConvertProgress } from '#media/convert/convert-image.ts'
import { failAsNotLoaded, isUnreadableInput } from '#media/failures.ts'
import type { JobInput, JobName, JobOutput, JobReply, JobRequest } from './jobs.ts'

interface OpenRequest {
  resolve: (result: unknown) => void
  reject: (error: Error) => void
  onProgress?: ConvertProgress
}

let worker: Worker | undefined
let lastId = 0
const openRequests = new Map<number, OpenRequest>()

/** Runs a job in the page's one worker. Without a worker, or when it lets us down, the page does the job. */
export async function runMediaJob<Name extends JobName>(
  job: Name,
  input: JobInput<Name>,
  onProgress?: ConvertProgress,
): Promise<JobOutput<Name>> {
  if (typeof Worker !== 'undefined' && typeof OffscreenCanvas !== 'undefined') {
    try {
      return (await askWorker({ id: ++lastId, job, input }, onProgress)) as JobOutput<Name>
    } catch (error) {
      if (isUnreadableInput(error)) throw error
    }
  }
  const { runJob } = await import('./jobs.ts').catch(failAsNotLoaded)
  return runJob(job, input, onProgress)
}

function askWorker(request: JobRequest, onProgress?: ConvertProgress): Promise<unknown> {
  return new Promise((resolve, reject) => {
    worker ??= startWorker()
    worker.postMessage(request)
    openRequests.set(request.id, { resolve, reject, onProgress })
  })
}

function startWorker(): Worker {
  const started = new Worker(new URL('./photo-worker.ts', import.meta.url), { type: 'module' })
  started.onmessage = ({ data }: MessageEvent<JobReply>) => takeReply(data)
  started.onerror = started.onmessageerror = dropWorker
  return started
}

function takeReply(reply: JobReply): void {
  const request = openRequests.get(reply.id)
  if (reply.type === 'progress') return request?.onProgress?.(reply.stage, reply.pct)
  openRequests.delete(reply.id)
  if (reply.type === 'done') request?.resolve(reply.result)
  else request?.reject(new Error(reply.message))
}

/** The worker died or never loaded. Its jobs move to the page, and the next job starts a new one. */
function dropWorker(event: Event): void {
  event.preventDefault()
  worker?.terminate()
  worker = undefined
  for (const request of openRequests.values()) request.reject(new Error('The photo worker stopped'))
  openRequests.clear()
}
