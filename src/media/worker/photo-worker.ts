import { PHOTO_FAILURES } from '#media/failures.ts'
import { runJob } from './jobs.ts'
import type { JobReply, JobRequest } from './jobs.ts'

const reply = (message: JobReply) => self.postMessage(message)

// Assigned, not added: Safari runs this file once more when a part that is loaded later imports from it.
self.onmessage = async ({ data: { id, job, input } }: MessageEvent<JobRequest>) => {
  try {
    const result = await runJob(job, input, (stage, pct) => reply({ id, type: 'progress', stage, pct }))
    reply({ id, type: 'done', result })
  } catch (error) {
    reply({
      id,
      type: 'error',
      message: (error instanceof Error && error.message) || PHOTO_FAILURES.unreadable,
    })
  }
}
