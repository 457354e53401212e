import type { OnConvertProgress } from '#media/convert/convert-image.ts'
import { PHOTO_FAILURES } from '#media/failures.ts'
import type { JobInput, JobName, JobOutput, JobReply, JobRequest } from './jobs.ts'

/** A damaged file can send a decoder round in circles. A slow phone reads its largest photo in less. */
const CONVERSION_LIMIT_MS = 60_000

/** The worker was ended at the time limit, and this photo may or may not have been the cause. */
export class StuckWorker extends Error {}

export type PhotoWorker = ReturnType<typeof startWorker>

interface OpenRequest {
  resolve: (result: unknown) => void
  reject: (error: Error) => void
  onProgress?: OnConvertProgress
  /** Only a conversion has one: the other jobs draw pictures that we made. */
  limit?: ReturnType<typeof setTimeout>
  hasBegun?: boolean
}

/** A worker and its open requests. When it ends, dies or never loads, they all fail. */
export function startWorker(onEnded?: () => void) {
  const worker = new Worker(new URL('./photo-worker.ts', import.meta.url), { type: 'module' })
  const openRequests = new Map<number, OpenRequest>()
  let lastId = 0

  function end(failureOf?: (request: OpenRequest) => Error | undefined): void {
    worker.terminate()
    onEnded?.()
    for (const request of openRequests.values()) {
      clearTimeout(request.limit)
      request.reject(failureOf?.(request) ?? new Error('The photo worker stopped'))
    }
    openRequests.clear()
  }

  /** Jobs run side by side, so a photo is blamed only when no other one had begun. */
  function endAtLimit(): void {
    const begun = [...openRequests.values()].filter((request) => request.hasBegun)
    end(({ limit, hasBegun }) => {
      if (hasBegun && begun.length === 1) return new Error(PHOTO_FAILURES.unreadable)
      return limit ? new StuckWorker() : undefined
    })
  }

  worker.onmessage = ({ data: reply }: MessageEvent<JobReply>) => {
    const request = openRequests.get(reply.id)
    if (!request) return
    request.hasBegun = true
    if (reply.type === 'progress') return request.onProgress?.(reply.stage, reply.pct)
    clearTimeout(request.limit)
    openRequests.delete(reply.id)
    if (reply.type === 'done') request.resolve(reply.result)
    else request.reject(new Error(reply.message))
  }
  worker.onerror = worker.onmessageerror = (event: Event) => {
    event.preventDefault()
    end()
  }

  function run<Name extends JobName>(job: Name, input: JobInput<Name>, onProgress?: OnConvertProgress) {
    return new Promise<unknown>((resolve, reject) => {
      const request: JobRequest = { id: ++lastId, job, input }
      worker.postMessage(request)
      const limit = job === 'convert' ? setTimeout(endAtLimit, CONVERSION_LIMIT_MS) : undefined
      openRequests.set(request.id, { resolve, reject, onProgress, limit })
    }) as Promise<JobOutput<Name>>
  }

  return { run, end: () => end() }
}
