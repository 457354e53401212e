import { apiUrl } from '#core/config/build-env.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { fetchJson } from './fetch-json.ts'

export interface JobStatus<Result = unknown> {
  /** `completed`, `failed`; anything else is still running. */
  status?: string
  result?: Result
  error?: string
}

export interface PollOptions {
  intervalMs?: number
  maxAttempts?: number
  /** For a job that often ends at once. */
  firstWaitMs?: number
}

async function readJob<Result>(jobId: string): Promise<JobStatus<Result> | null> {
  const response = await fetchJson(apiUrl(`/api/jobs/${encodeURIComponent(jobId)}`), {
    credentials: 'include',
    cache: 'no-store',
    headers: bearerHeaders(),
  })
  return response.ok ? response.json() : null
}

/** Waits for a job. A request that fails says nothing about the job, so only the last one's failure counts. */
export async function pollJobResult<Result>(
  jobId: string,
  { intervalMs = 1000, maxAttempts = 30, firstWaitMs = intervalMs }: PollOptions = {},
): Promise<Result> {
  for (let attempt = 1; attempt <= maxAttempts; attempt++) {
    await new Promise((resolve) => setTimeout(resolve, attempt === 1 ? firstWaitMs : intervalMs))
    const job = await readJob<Result>(jobId).catch((error: unknown) => {
      if (attempt === maxAttempts) throw error
      return null
    })
    if (job?.status === 'completed') return job.result as Result
    if (job?.status === 'failed')
      throw new Error((typeof job.error === 'string' && job.error) || 'İşlem başarısız oldu')
  }
  throw new Error('İşlem zaman aşımına uğradı. Lütfen daha sonra tekrar deneyin.')
}
