import { pollJobResult } from '#core/operations/poll-job.ts'
import { startImageGenerationJob } from '#posts/operations.ts'

/** Each image is paid for, so a press after a lost answer asks for the same one. */
let unanswered: { prompt: string; wishId: string } | undefined

export async function generateImage(prompt: string): Promise<string> {
  if (unanswered?.prompt !== prompt) unanswered = { prompt, wishId: crypto.randomUUID() }
  const { jobId } = await startImageGenerationJob({ data: unanswered })
  unanswered = undefined
  return (await pollJobResult<{ dataUrl: string }>(jobId, { intervalMs: 2000, maxAttempts: 45 })).dataUrl
}
